/*
 * Shows the lost connection message with one button, which starts the handler that came with the
 * popup's parameters. The view builds and centres the pieces; the mediator fills in the texts and
 * reacts to the tap.
 */
#include "poker/popups/waiting/ConnectionLostPopup.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/tracking/Tracker.h"

namespace poker {

void ConnectionLostView::setMessage(std::string_view message) {
    message_->setText(message);
    // A new text changes the label's size, so draw() has to centre it again.
    invalidate();
}

void ConnectionLostView::initialize() {
    initBg("popups/_stuff/style5/popup_background", display::Grid::nine({20, 62, 666, 424}),
           {.width = 563, .height = 383});
    initTitle("base-popup-view-title-label-5-style", {}, 26);
    message_->addStyleName(LABEL_STYLE);
    // The background is 563 wide, so a limit of 520 leaves about 21 at each side.
    message_->mMaxWidth = scaleValue(520);
    passiveLayer_->addChild(message_);
    addPiece(*this, ButtonFactory::prepare(button, {}, {}, "BUTTON_YELLOW_386_136_STYLE"), {.width = 376});
}

void ConnectionLostView::draw() {
    BasePopupView::draw();
    centre(*message_, width(), 126);
    centre(*button, width(), 230);
}

void ConnectionLostMediator::initialize() {
    PopupOf::initialize();
    view_->setTitle(Strings::getString("disconnected_title"));
    view_->setMessage(Strings::getString("disconnected_text"));
    view_->button->setLabel(Strings::getString("disconnected_button_text"));
    view_->button->addEventListener(kit::TRIGGERED, on(this, &ConnectionLostMediator::onButton));
}

void ConnectionLostMediator::onButton() {
    Tracker::track("try_restore_connection", "lost_connection_popup");
    // Disabled before restore_ runs, so that a second tap cannot start another attempt.
    view_->button->setEnabled(false);
    restore_();
}

}  // namespace poker
