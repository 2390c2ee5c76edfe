/*
 * Provides the small chat windows in the table's panel and picks the one the layout asks for. Both
 * take their place and size from the layout, fill themselves with the mediator's present messages
 * and then follow its events. One shows the log as a text area with a button, the other as a list
 * that reacts to a tap; either way the large chat opens with the same mediator, so both show the
 * same conversation.
 */
#include "poker/panel/chat/ChatInPanel.h"

#include "poker/assets/AssetID.h"
#include "poker/layout/IPositions.h"
#include "poker/panel/chat/ChatAndDealerViewForMobileResize.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

namespace {

// As large as its picture.
void settle(kit::Control& chat, std::string_view pictureId, const Point& place) {
    const auto picture = addImage(chat, pictureId);
    setPosition(chat, place.x, place.y);
    chat.setWidth(picture->width()), chat.setHeight(picture->height());
}

// A list row for one chat line. The label is prepared once, while draw() sets the text from the
// row's current data.
class ChatAndDealerMessageRenderer : public kit::Row {
    void initialize() override {
        addChild(label_);
        kit::LabelProperties look = label_->properties();
        // Lets the label interpret tags in a line instead of printing them.
        look.markup = true;
        label_->setProperties(look);
    }
    void draw() override {
        // Every row has the same size, whatever the length of its text.
        setMeasuredSize(scaleValue(310), scaleValue(20));
        label_->setText(data().as<std::string>());
    }
    const Ref<kit::Label> label_ = LabelFactory::create({}, "chat-and-dealer-message-renderer-label-style");
};

}  // namespace

void ChatWithDealerViewInPanelForTabletResize::initialize() {
    const auto& [place, button, area] = inject<IPositions>()->chatDescription.smallWindow;
    settle(*this, AssetID::GAME_CHAT_SMALL_WINDOW_BG_TEXTURE, place);

    MStringPoolTextArea& text = log_->textArea();
    log_->addStyleName(TEXT_AREA_STYLE);
    setPosition(text, area.x, area.y);
    text.setWidth(area.width), text.setHeight(area.height);
    text.setNumberOfString(static_cast<std::size_t>(area.numberOfStrings));
    // Must follow the size set above, from which the clip is taken.
    text.updateClipRect();
    // The padding is the part of the area below the button's upper edge: an area from 10 to 110
    // with a button at 90 gives 20.
    log_->setMaximumPadding(area.y + area.height - button.y);  // the thumb stays above the button
    addChild(log_);

    addAt(*this, ButtonFactory::create(on(this, &ChatWithDealerViewInPanelForTabletResize::openChat), {}, BUTTON_STYLE),
          button);
    // Listeners report only later changes, so the messages already there are fetched right after.
    addMediatorListeners();
    onRefreshMessages(mediator_->messages());
}

void ChatWithDealerViewInPanelForTabletResize::onRefreshMessages(const Lines& lines) {
    log_->clear();
    log_->addTexts(lines);
}

void ChatWithDealerViewInPanelForTabletResize::openChat() {
    // Opens only for a user who sits at the table. The reference is kept so that dispose() can
    // find the chat again.
    if (mediator_->isYouAtTable()) largeChat_ = make<ChatAndDealerViewForMobileResize>(mediator_);
}

void ChatWithDealerViewInPanelForTabletResize::dispose() {
    // The large chat hangs on the stage and not in this view, so it wouldn't go along by itself.
    // lock() gives nothing if it has already gone.
    if (const auto chat = largeChat_.lock()) chat->removeFromParent(true);
    ChatWithDealerView::dispose();
}

void ChatWithDealerViewInPanelForTablet::initialize() {
    const auto& [place, button, area] = inject<IPositions>()->chatDescription.smallWindow;
    settle(*this, AssetID::GAME_CHAT_BG_TEXTURE, place);

    const auto list = makeList([] { return make<ChatAndDealerMessageRenderer>(); }, kit::BarDisplay::FIXED,
                               "chat-and-dealer-view-for-mobile-scroll-bar-style");
    // A sample line from which the list can measure its rows.
    list->setTypicalItem("Message");
    // The list stays bound to lines_, so onRefreshMessages() only has to replace the collection's
    // content.
    list->setDataProvider(lines_);
    addAt(*this, list, area);
    list->setWidth(area.width), list->setHeight(area.height);

    addEventListener(display::TOUCH, on(this, &ChatWithDealerViewInPanelForTablet::onTouch));
    addMediatorListeners();
    onRefreshMessages(mediator_->messages());
}

void ChatWithDealerViewInPanelForTablet::onRefreshMessages(const Lines& lines) {
    lines_->replace(std::vector<Any>(lines.begin(), lines.end()));
}

void ChatWithDealerViewInPanelForTablet::onTouch(display::TouchEvent& event) {
    const display::Touch* ended = event.touch(this, display::TouchPhase::ENDED);
    // Counts as a tap only if the finger is lifted over the window; sliding off it first opens
    // nothing.
    if (ended && ended->isOver(*this)) make<ChatAndDealerViewForMobileResize>(mediator_);
}

// Returns null when the layout hides the chat, so the caller must check. Every type other than
// IN_PANEL_FOR_TABLET gets the window with the button.
Ref<ChatWithDealerView> createChatInPanel(const Ref<ChatWithDealerMediator>& mediator) {
    const ChatWithDealerExtra& wish = inject<IPositions>()->chatWithDealerDisplayInfo.extra;
    if (!wish.visible) return nullptr;
    if (wish.type == ChatWithDealerType::IN_PANEL_FOR_TABLET) return make<ChatWithDealerViewInPanelForTablet>(mediator);
    return make<ChatWithDealerViewInPanelForTabletResize>(mediator);
}

}  // namespace poker
