/*
 * Holds three buttons and a friend card in one place and lets the state decide which of them is
 * seen. The seat can be used again: clear takes it off the table and strips what belonged to the
 * old one, while dispose ends it.
 */
#include "poker/tableview/seats/SeatView.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

SeatView::SeatView()
    : buttonInvite_(addButton(*this, {}, Strings::getString("seat_invite"), INVITE_BUTTON_STYLE, {}, 62)),
      buttonReserve_(addButton(*this, {}, Strings::getString("seat_reserved"), RESERVE_BUTTON_STYLE, {}, 80)),
      buttonSit_(addButton(*this, {}, Strings::getString("seat_sit"), SIT_BUTTON_STYLE, {}, 62)),
      fakeFriendView_(addPiece(*this, make<FakeFriendView>())) {
    for (const auto& button : {buttonInvite_, buttonReserve_, buttonSit_}) button->setAutoFlatten(false);
}

void SeatView::setState(std::string_view state) {
    if (state_ == state) return;
    state_ = state;
    const auto show = [this](const Ref<kit::Control>& control, std::string_view shownIn) {
        // The first state set on a new seat hides the controls that do not match. The invisible
        // state matches none, so all four vanish while the seat itself stays visible.
        control->setVisible(state_ == shownIn);
        control->setTouchable(state_ == shownIn);
    };
    show(buttonSit_, SIT_STATE);
    show(buttonInvite_, INVITE_STATE);
    show(buttonReserve_, RESERVED_STATE);
    show(fakeFriendView_, FAKE_FRIEND_INVITE_STATE);
    // Only this state changes the seat's own visibility; the others leave it as it was.
    if (state_ == RESERVED_STATE) setVisible(true);
}

void SeatView::setSitPos(double x, double y) {
    setPosition(*buttonSit_, x, y);
    setPosition(*buttonInvite_, x, y);
    // The card is centred on the seat's origin: a width of 110 puts its left edge at -55.
    setPosition(*fakeFriendView_, -fakeFriendView_->width() / 2, -fakeFriendView_->height() / 2);
}

void SeatView::clear() {
    removeFromParent();
    setState(INVITE_STATE);
    if (bet) bet->clear();
    // Without this the old table's listeners would still answer. The card's own call button is not
    // touched.
    for (const auto& button : {buttonSit_, buttonInvite_, buttonReserve_}) button->removeEventListeners(kit::TRIGGERED);
    info = {};
}

void SeatView::dispose() {
    if (bet) bet->dispose();
    info = {};
    Control::dispose();
}

}  // namespace poker
