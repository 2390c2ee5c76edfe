// What helps the user to read his hand: lit cards, the list of hands, the meter.
#pragma once

#include "poker/panel/IHandStrengthMeter.h"
#include "poker/table/TableEntity.h"
#include "poker/tableview/cards/CardViewsManager.h"
#include "poker/tableview/commands/AnimationCommand.h"
#include "poker/tableview/player/PlayerViewsManager.h"

namespace poker {

// Lights the cards that make the user's best hand with these board cards.
class HighlightCombinationAnimationCommand : public AnimationCommand {
public:
    HighlightCombinationAnimationCommand(const Ref<CardViewsManager>& board, const Ref<PlayerViewsManager>& players,
                                         const Ref<TableEntity>& table, const Cards& cards);
    void execute() override;

private:
    Ref<CardViewsManager> board_;
    Ref<PlayerViewsManager> players_;
    Ref<TableEntity> table_;
    Cards cards_;
    bool isOut_;  // the user had no part in the hand when it was built
};

class HideHighlightCombinationAnimationCommand : public AnimationCommand {
public:
    HideHighlightCombinationAnimationCommand(const Ref<CardViewsManager>& board, const Ref<PlayerViewsManager>& players)
        : board_(board), players_(players) {}
    void execute() override;

private:
    Ref<CardViewsManager> board_;
    Ref<PlayerViewsManager> players_;
};

// Tells the list of hands what the user holds, and asks the server how strong it is. Skipped, it only ends a hand.
class UpdateCombinationPanelAnimationCommand : public AnimationCommand {
public:
    UpdateCombinationPanelAnimationCommand(const Ref<TableEntity>& table, const Cards& cards, bool onlyHide = false);
    void execute() override;
    void executeWithAnimation() override;

private:
    Ref<TableEntity> table_;
    Cards cards_;
    bool onlyHides_;
    Ref<PokerCombinationData> combination_;
};

class HandStrengthAnimationCommand : public AnimationCommand {
public:
    HandStrengthAnimationCommand(const Ref<IHandStrengthMeter>& meter, int bars, bool notAnimated = false)
        : meter_(meter), bars_(bars), notAnimated_(notAnimated) {}
    void execute() override { meter_->setProgressBars(bars_); }
    void executeWithAnimation() override;

private:
    Ref<IHandStrengthMeter> meter_;
    int bars_;  // 0 to 20
    bool notAnimated_;
};

}  // namespace poker
