/*
 * Lays a chat over the whole stage and passes what the user says to the mediator. init() puts the
 * view on the stage, initialize() builds the controls once, and draw() arranges them again
 * whenever the keyboard changes the free height. Typed text leaves through onSend() and a picked
 * phrase or smile through onPick(); both end in close(), which fades the view out and then removes
 * it. The mediator is told of the opening and the closing, so the two calls must stay paired.
 */
#include "poker/panel/chat/ChatAndDealerViewForMobileResize.h"

#include "platform/display/Properties.h"
#include "platform/display/Screen.h"
#include "platform/motion/Clock.h"
#include "poker/assets/AssetID.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

namespace {

constexpr double SIDE_X = 289;  // where the columns at both sides end

}  // namespace

void ChatAndDealerViewForMobileResize::init() {
    ChatWithDealerView::init();
    display::Screen::current().stage()->addChild(self(this));
}

void ChatAndDealerViewForMobileResize::initialize() {
    // Matched by onMobileChatClosed() in dispose().
    mediator_->onMobileChatOpened();
    const RelativePlacer& screen = RelativePlacer::forUI();
    // A black sheet at three quarters opacity dims the table behind the chat.
    const auto overlay = make<display::Quad>(screen.baseWidth(), screen.baseHeight(), 0);
    overlay->setAlpha(0.75);
    addChild(overlay);
    panel_ = addPiece(*this, ImageFactory::createSlicedByTextureId(
                                 AssetID::GAME_RESIZE_CHAT_CHAT_TEXTURE,
                                 display::Grid::nine({scaleValue(SIDE_X), scaleValue(74), scaleValue(11), 11})));
    panel_->setAlpha(0.75);

    input_->addStyleName(INPUT_STYLE);
    input_->setReturnLabel("done");
    input_->setMaxChars(MAX_INPUT_CHARS);
    input_->addEventListener(kit::CHANGE, on(this, &ChatAndDealerViewForMobileResize::onInput));
    input_->addEventListener(kit::ENTER, on(this, &ChatAndDealerViewForMobileResize::onSend));
    input_->addEventListener(kit::FOCUS_OUT, on(this, &ChatAndDealerViewForMobileResize::onLeaveInput));
    addChild(input_);
    sendButton_ = addButton(*this, on(this, &ChatAndDealerViewForMobileResize::onSend), Strings::getString("chat_send"),
                            SEND_BUTTON_STYLE);
    backButton_ = addButton(*this, on(this, &ChatAndDealerViewForMobileResize::close), Strings::getString("chat_back"),
                            BACK_BUTTON_STYLE);
    for (const auto& button : {sendButton_, backButton_}) button->setAlpha(0.75);
    for (const auto& list : std::initializer_list<Ref<kit::Control>>{phrases_, smiles_}) {
        list->addEventListener(SELECT, on(this, &ChatAndDealerViewForMobileResize::onPick));
        addChild(list);
    }
    log_->addStyleName(TEXT_AREA_STYLE);
    log_->textArea().setNumberOfString(20);

    for (const std::string_view event : {kit::SOFT_KEYBOARD_ACTIVATE, kit::SOFT_KEYBOARD_DEACTIVATE})
        addEventListener(event, on(this, &ChatAndDealerViewForMobileResize::onKeyboard));
    // Listens first and then applies the present state by hand, since no event reports what was
    // already so. onInput() leaves the send button disabled while the input is empty.
    addMediatorListeners();
    onChangeInputEnabled();
    onInput();
    input_->setFocus();
}

void ChatAndDealerViewForMobileResize::draw() {
    const double width = RelativePlacer::forUI().baseWidth();
    // The panel and everything aligned to its lower edge depend on this height, so they move up
    // when the soft keyboard opens.
    const double height = heightAboveKeyboard(10);
    panel_->setY(scaleValue(10));
    panel_->setWidth(width), panel_->setHeight(height);

    setPosition(*input_, scaleValue(SIDE_X) - scaleValue(65), panel_->y() + height - scaleValue(103));
    input_->setWidth(width - 2 * (scaleValue(SIDE_X) - scaleValue(70)));
    input_->setHeight(scaleValue(103));
    // The buttons must be validated before their sizes are used to align them to the edges.
    sendButton_->validate(), backButton_->validate();
    const double bottom = height + scaleValue(10);
    setPosition(*backButton_, scaleValue(6), bottom - backButton_->height());
    setPosition(*sendButton_, width - sendButton_->width() - scaleValue(7), bottom - backButton_->height());
    setPosition(*smiles_, width - scaleValue(200), scaleValue(10));

    log_->textArea().setWidth(std::trunc(input_->width()));
    log_->textArea().setHeight(std::trunc(height - scaleValue(197)));
    // The clip follows the width and height just set, so it is updated after both.
    log_->textArea().updateClipRect();
    setPosition(*log_, input_->x(), scaleValue(30));
    addChild(log_);
    log_->invalidate();
    // Fills the log anew from the mediator's messages, as its lines have to fit the new size. Once
    // the input has lost its focus, layouts leave the log's content alone.
    if (isOpening_) setData(mediator_->messages());
}

void ChatAndDealerViewForMobileResize::onRefreshMessages(const Lines& lines) {
    log_->clear();
    log_->addTexts(lines);
}

// The lists are controls of their own, so they are invalidated along with this view to be laid out
// for the new height.
void ChatAndDealerViewForMobileResize::onKeyboard() {
    for (kit::Control* control : std::initializer_list<kit::Control*>{this, phrases_.get(), smiles_.get()})
        control->invalidate();
}

// Reached by the send button and by the enter key. Enter can arrive with an empty input, and then
// nothing is sent but the chat still closes.
void ChatAndDealerViewForMobileResize::onSend() {
    if (!input_->text().empty()) mediator_->sendMessage(input_->text());
    input_->setText({});
    close();
}

void ChatAndDealerViewForMobileResize::onPick(const std::string& text) {
    mediator_->sendMessage(text);
    close();
}

void ChatAndDealerViewForMobileResize::close() {
    setTouchable(false);  // or a second tap would say it twice
    // Giving up the focus also ends isOpening_ through onLeaveInput(), so a layout during the fade
    // doesn't refill the log.
    input_->clearFocus();
    motion::animate(self(this), 0.25)
        .to(display::ALPHA, 0)
        .onComplete(on(this, &ChatAndDealerViewForMobileResize::leave));
}

void ChatAndDealerViewForMobileResize::dispose() {
    // The check keeps a repeated dispose() from reporting the closing twice.
    if (!isDisposed()) mediator_->onMobileChatClosed();
    ChatWithDealerView::dispose();
}

}  // namespace poker
