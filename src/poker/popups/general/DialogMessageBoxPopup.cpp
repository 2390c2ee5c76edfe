/*
 * Asks a question and passes the answer to whoever asked. The mediator fills the view from its
 * params and sends both buttons through answer(), which runs the chosen function and then closes.
 * The asker's closeFunction is reached from hideNotify() and from free(), but the first of them
 * takes it out of the params, so it runs once.
 */
#include "poker/popups/general/DialogMessageBoxPopup.h"

#include "poker/toolkit/controls/Pieces.h"

namespace poker {

static constexpr double WIDTH = 470;

void DialogMessageBoxView::initializePopup() {
    initBg("popups/dialog-message-box/bg", display::Grid::three(10, 2), {.width = WIDTH});
    initCloseButton("BasePurpleStylePopupView.CLOSE_BUTTON_STYLE");
    messageLabel->addStyleName("LABEL_MULLER_BOLD_FONT_30_FFAA00_CENTER");
    addPiece(*contentLayer_, messageLabel, {.width = WIDTH});
    // Two buttons of 200 in a width of 470: the first ends at 225, the second goes from 240 to
    // 440, with 15 between them.
    for (const auto& [button, x] : {std::pair(noButton, 25.0), {yesButton, 240}}) {
        ButtonFactory::prepare(button, {}, {}, "BasePurpleStylePopupView.PURPLE_58_BUTTON_STYLE");
        addPiece(*contentLayer_, button, {.x = x, .y = 180, .width = 200});
    }
}

void DialogMessageBoxView::drawPopup() {
    BasePurpleStylePopupView::drawPopup();
    // Changes a copy of the present properties, so the rest of the label's look stays as it is.
    kit::LabelProperties wrapped = messageLabel->properties();
    wrapped.wrap = true;
    messageLabel->setProperties(wrapped);
    // The height depends on how the text wraps, so it has to be worked out before the label is
    // centred on 100. At scale 1, a label 60 high lands at 70.
    messageLabel->validate();
    messageLabel->setY(std::trunc(scaleValue(100) - messageLabel->height() / 2));
}

void DialogMessageBoxMediator::initialize() {
    PopupOf::initialize();
    view_->messageLabel->setText(params_.messageText);
    view_->yesButton->setLabel(params_.yesText);
    view_->noButton->setLabel(params_.noText);
    const Handler answer = on(this, &DialogMessageBoxMediator::answer);
    view_->yesButton->addEventListener(kit::TRIGGERED, answer.with(params_.yesFunction));
    view_->noButton->addEventListener(kit::TRIGGERED, answer.with(params_.noFunction));
}

void DialogMessageBoxMediator::answer(Handler answer) {
    // The asker's function runs while the popup is still open; closeFunction follows from
    // hideNotify().
    answer();
    hideNotify();
}

void DialogMessageBoxMediator::hideNotify() {
    PopupOf::hideNotify();
    tellClosed();
}

void DialogMessageBoxMediator::free() {
    tellClosed();
    PopupOf::free();
}

}  // namespace poker
