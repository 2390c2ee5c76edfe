// What the user's action panel offers at one table: buttons on the user's turn, pre-selections before it.
#pragma once

namespace poker {

struct PossibleActionsEntity {
    static constexpr std::string_view CHANGE = "change";

    bool act = false;   // the user's turn
    bool play = false;  // the user takes part in the hand
    bool needOpenRaise = false;

    // Buttons.
    bool showFold = false, showCheck = false, showCall = false, showRaise = false, showBet = false, showAllin = false;
    double amount = 0;                    // to call
    double minAmount = 0, maxAmount = 0;  // of the slider: the user's whole bet of the street

    // Pre-selections on offer, and the one that is switched on.
    bool showFoldOption = false, showCheckOption = false, showCallOption = false, showCallAnyOption = false,
         showCheckFoldOption = false, showAllinOption = false;
    bool selectFoldOption = false, selectCheckOption = false, selectCallOption = false, selectCallAnyOption = false,
         selectCheckFoldOption = false, selectAllinOption = false;

    void reset();
    void unselectAll();
    void hideAll();
    std::string toJson() const;  // for the log
    std::string toString() const;
};

}  // namespace poker
