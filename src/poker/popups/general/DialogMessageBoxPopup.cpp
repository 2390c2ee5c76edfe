#include "poker/popups/general/DialogMessageBoxPopup.h"

#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

namespace {

constexpr double WIDTH = 470;

}  // namespace

void DialogMessageBoxView::initializePopup() {
    initBg("popups/dialog-message-box/bg", display::Grid::three(10, 2), {.width = WIDTH});
    initCloseButton("BasePurpleStylePopupView.CLOSE_BUTTON_STYLE");
    messageLabel->addStyleName("LABEL_MULLER_BOLD_FONT_30_FFAA00_CENTER");
    messageLabel->setWidth(scaleValue(WIDTH));
    contentLayer_->addChild(messageLabel);
    const auto add = [this](const Ref<MButton>& button, double x) {
        ButtonFactory::prepare(button, {}, {}, "BasePurpleStylePopupView.PURPLE_58_BUTTON_STYLE");
        button->setWidth(scaleValue(200));
        addPiece(*contentLayer_, button, {.x = x, .y = 180});
    };
    add(noButton, 25);
    add(yesButton, 240);
}

void DialogMessageBoxView::drawPopup() {
    BasePurpleStylePopupView::drawPopup();
    kit::LabelProperties wrapped = messageLabel->properties();
    wrapped.wrap = true;
    messageLabel->setProperties(wrapped);
    messageLabel->validate();
    messageLabel->setY(std::trunc(scaleValue(100) - messageLabel->height() / 2));
}

void DialogMessageBoxMediator::initialize() {
    PopupMediator::initialize();
    const auto box = std::static_pointer_cast<DialogMessageBoxView>(view());
    box->messageLabel->setText(params_.messageText);
    box->yesButton->setLabel(params_.yesText);
    box->noButton->setLabel(params_.noText);
    const Handler answer = on(this, &DialogMessageBoxMediator::answer);
    box->yesButton->addEventListener(kit::TRIGGERED, answer.with(params_.yesFunction));
    box->noButton->addEventListener(kit::TRIGGERED, answer.with(params_.noFunction));
}

void DialogMessageBoxMediator::answer(Handler answer) {
    answer();
    hideNotify();
}

void DialogMessageBoxMediator::hideNotify() {
    PopupMediator::hideNotify();
    params_.closeFunction();
}

}  // namespace poker
