/*
 * Shows a fixed message and button along with two lines about the table. Those lines are empty at
 * first, so the owner has to call setPlayers and setBlinds, and may do so again whenever the table
 * changes.
 */
#include "poker/entry/waitnexthand/WaitNextHandView.h"

#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

// Completes a style name from its varying part, so "BUTTON" ends in "-BUTTON_STYLE".
std::string styleOf(std::string_view part) {
    return "poker.view.popup.wait_next_hand.WaitNextHandView-" + std::string(part) + "_STYLE";
}

}  // namespace

WaitNextHandView::WaitNextHandView()
    : message_(addPiece(*contentLayer_,
                        LabelFactory::create(Strings::getString("wait_next_hand_popup_message"), styleOf("MESSAGE")))),
      players_(addPiece(*contentLayer_, LabelFactory::create({}, styleOf("LABEL_LEFT")), {.x = 35, .y = 160})),
      blinds_(addText<kit::Label>(*contentLayer_, {}, styleOf("LABEL_RIGHT"), 220, 160, 305)),
      okBtn_(addButton(*contentLayer_, emitting(kit::TRIGGERED),
                       Strings::getString("wait_next_hand_popup_button_label"), styleOf("BUTTON"))) {}

void WaitNextHandView::initialize() {
    initBg("popups/wait-next-hand/bg");
    hideDuringAnimation();
}

void WaitNextHandView::draw() {
    BasePopupView::draw();
    // Only the message and the button are centred here; the two table lines keep the positions
    // given in the constructor.
    centre(*message_, width(), 40);
    centre(*okBtn_, width(), 216);
}

void WaitNextHandView::setPlayers(std::size_t players, int seats) {
    // The count and the seats go into the translated text in this order, as its first and second
    // values.
    players_->setText(fillHtml(Strings::getString("wait_next_hand_popup_players"), players, seats));
}

void WaitNextHandView::setBlinds(double smallBlind, double bigBlind) {
    blinds_->setText(fillHtml(Strings::getString("wait_next_hand_popup_blinds"), numberToSmartFormat(smallBlind),
                              numberToSmartFormat(bigBlind)));
}

}  // namespace poker
