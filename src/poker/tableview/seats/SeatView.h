// A chair that nobody sits on, and what it offers.
#pragma once

#include "poker/layout/SeatInfo.h"
#include "poker/tableview/bets/BetView.h"
#include "poker/tableview/seats/FakeFriendView.h"
#include "poker/toolkit/controls/MButton.h"

namespace poker {

// Shows exactly what its state names. Whoever holds the seats listens to the buttons.
class SeatView : public kit::Control {
public:
    static constexpr std::string_view SIT_STATE = "sit-state";
    static constexpr std::string_view RESERVED_STATE = "reserved-state";
    static constexpr std::string_view INVITE_STATE = "invite-state";
    static constexpr std::string_view FAKE_FRIEND_INVITE_STATE = "fake-friend-invite-state";
    static constexpr std::string_view INVISIBLE_STATE = "invisible-state";
    static constexpr std::string_view SIT_BUTTON_STYLE = "sit-button-style";
    static constexpr std::string_view INVITE_BUTTON_STYLE = "invite-button-style";
    static constexpr std::string_view RESERVE_BUTTON_STYLE = "reserve-button-style";

    SeatView();

    SeatInfo info;     // the chair's place in the layout
    Ref<BetView> bet;  // lies beside the seat

    const std::string& state() const { return state_; }  // empty: a new one, which shows everything
    void setState(std::string_view state);
    void setSitPos(double x, double y);

    const Ref<MButton>& buttonSit() const { return buttonSit_; }
    const Ref<MButton>& buttonInvite() const { return buttonInvite_; }
    const Ref<MButton>& buttonReserve() const { return buttonReserve_; }
    const Ref<FakeFriendView>& fakeFriendView() const { return fakeFriendView_; }

    void clear();  // ready to be another table's seat
    void dispose() override;

private:
    std::string state_;
    Ref<MButton> buttonInvite_, buttonReserve_, buttonSit_;
    Ref<FakeFriendView> fakeFriendView_;
};

}  // namespace poker
