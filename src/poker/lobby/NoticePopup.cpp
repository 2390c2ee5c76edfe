/*
 * Shows a notice whose texts, picture, button and action all come from one record. makeView()
 * takes that record from the data model, and the view and the mediator share it, so both work from
 * the same notice. The counters of chips and spins are held while the popup is open and released
 * on hiding or on free(), whichever comes first. The record's behavior decides what the button
 * does: close, open another popup, or send a request and perhaps wait for the list of friends.
 */
#include "poker/lobby/NoticePopup.h"

#include "poker/popups/UsersProfileStartInfoVO.h"
#include "poker/social/FriendGifts.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Texts.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

constexpr double WIDTH = 700, HEIGHT = 558;
constexpr double SMALLEST = 0.3;    // of the size that a text asks for
constexpr double PATIENCE = 10000;  // with a server that does not answer
constexpr std::string_view PLACE = "NOTICE_POPUP", ALL_FRIENDS = "gifts/sendGiftAllFriends";
constexpr std::array<std::string_view, 4> BUTTONS{"ok", "collect", "view", "send"};

// A missing type counts as unknown, just like one that is not in the list.
bool isKnown(const Text& buttonType) { return buttonType && std::ranges::count(BUTTONS, *buttonType); }

std::string valueOf(const std::string& variable) {
    // Only a value that is exactly "$NAME" is replaced; the same word inside a longer text is left
    // alone.
    if (variable != "$NAME") return variable;
    return limit(inject<DataModel>()->firstName().value_or(""), 13, "...", 2);
}

}  // namespace

void NoticePopupView::initializePopup() {
    initBackground(WIDTH, HEIGHT);
    initWaitingAnimationMC();
    loadPicture();
    addText(notice_->headerId, notice_->headerVars, {95, 30, 522, 66});
    addText(notice_->bodyId, notice_->bodyVars, {95, 105, 513, 330});

    // An unknown or missing type falls back to "ok", so the caption is looked up as "notice_ok".
    const std::string type = isKnown(notice_->buttonType) ? *notice_->buttonType : std::string(BUTTONS[0]);
    ButtonFactory::prepare(yesButton, {}, Strings::getString("notice_" + type),
                           "BasePurpleStylePopupView.GREEN_H55PX_BUTTON_STYLE");
    yesButton->setWidth(scaleValue(255));
    addPiece(*contentLayer_, yesButton, {.x = 223, .y = 427});
    // Only "hidden" leaves out the cross; a missing type or any other value shows it.
    if (notice_->crossType == "hidden") return;
    initCloseButton("BasePurpleStylePopupView.CLOSE_BUTTON_STYLE", display::Point{3, 40});
    contentLayer_->addChild(closeBtn_);
}

void NoticePopupView::loadPicture() {
    const double width = scaleValue(WIDTH), height = scaleValue(HEIGHT);
    // Added before the texts, so the picture lies beneath them. The empty texture gives it the
    // full size while the loader works.
    const auto image =
        addPiece(*contentLayer_, ImageFactory::create(DynamicTextureFactory::getTextureEmpty(width, height)));
    const std::string id = notice_->backgroundId.value_or("");
    waitFor({make<ImageLoader>(image, inject<UrlFactory>()->getNoticeImageUrl(id, "background"))}, PATIENCE);
}

// In the middle of its box, in letters that are small enough for it.
void NoticePopupView::addText(const Text& id, const std::vector<std::string>& values, const display::Rectangle& box) {
    std::vector<std::string> parts;
    // The finished text is laid out as markup, so each value goes through markupOf() before it is
    // filled in.
    for (const std::string& value : values) parts.push_back(markupOf(valueOf(value)));
    const std::string text = fillAll(Strings::getString(id.value_or("")), parts);

    const double width = scaleValue(box.width), height = scaleValue(box.height);
    text::TextFormat format;
    format.font = "Helvetica-7-Bold", format.colour = 0xFFFFFF, format.align = text::Align::CENTER;
    text::Layout lines;
    // Each round is 5% smaller until the text fits: 28, then 26.6, then 25.27 units. The loop
    // stops above 0.3 of the full size, after at most 24 rounds, and a text that still does not
    // fit keeps the last size tried.
    for (double unit = scaleValue(1, false); unit > SMALLEST * scaleValue(1, false); unit *= 0.95) {
        format.markupUnit = unit, format.size = 28 * unit;
        lines = text::layout(
            text,
            {.format = std::make_shared<const text::TextFormat>(format), .width = width, .wrap = true, .markup = true});
        if (lines.textWidth <= width && lines.textHeight <= height) break;
    }
    const auto view = make<kit::TextView>();
    // The view gets the format of the last round, the one that lines was measured with, so the
    // centring below agrees with what is drawn.
    view->setProperties({.format = std::make_shared<const text::TextFormat>(format), .wrap = true, .markup = true});
    view->setBoxWidth(width);
    view->setText(text);
    // Half of the spare height goes above the text: at scale 1, a text 200 high in a box at 105
    // with height 330 starts at 170. Truncating keeps it on a whole pixel.
    setPosition(*view, scaleValue(box.x), std::trunc(scaleValue(box.y) + (height - lines.textHeight) / 2));
    contentLayer_->addChild(view);
}

Ref<NoticePopupView> NoticePopupMediator::makeView() {
    notice_ = dataModel_->noticePopup();
    // An empty record takes the place of a missing one, so the view and the mediator can read its
    // fields without a null check.
    if (!notice_) notice_ = std::make_shared<const NoticePopupVO>();
    return make<NoticePopupView>(notice_);
}

void NoticePopupMediator::initialize() {
    PopupOf::initialize();
    view_->yesButton->addEventListener(kit::TRIGGERED, on(this, &NoticePopupMediator::onButton));
    Tracker::track("notice_popup_open_event", PLACE, trackingData());
    // Held before the server is told, so whatever the call brings about finds the counters already
    // still.
    holdCounters(true);
    serverConnector_->displayNotice(notice_->noticeId.value_or(""));
}

Value NoticePopupMediator::trackingData() const {
    const bool hasChips = notice_->chips > 0, hasSpins = notice_->spins > 0;
    return Value::map({{"popup_id", notice_->noticeId.value_or("")},
                       {"chips", notice_->chips},
                       {"spins", notice_->spins},
                       {"behavior", notice_->behaviorType.value_or("")},
                       {"present_type", hasChips && hasSpins ? "chips&spins"
                                        : hasChips           ? "chips"
                                                             : "spins"}});
}

void NoticePopupMediator::holdCounters(bool isHeld) {
    // Passes only a real change of state, so a release in free() after one in hideNotify() does
    // nothing and each stop is matched by one start.
    if (!changes(isHolding_, isHeld)) return;
    // The two senses are opposite: holding means that chips may not be updated. The second
    // argument tells which holder is meant.
    controlPanel_->setCanUpdateChips(!isHeld, ChipsHolder::NOTICE);
    isHeld ? slotNotifications_->stopUpdate() : slotNotifications_->startUpdate();
}

void NoticePopupMediator::onButton() {
    act(notice_->behaviorType.value_or(""));
    // Tracked by the record's own type, so a button that only fell back to "ok" sends no click
    // event.
    if (isKnown(notice_->buttonType)) Tracker::track(*notice_->buttonType + "_btn_click", {}, trackingData());
}

// "close" passes through to hideNotify() at the end, as do the two that open a popup first. An
// empty or unknown behavior returns early and leaves the notice open.
void NoticePopupMediator::act(std::string_view behavior) {
    if (behavior == "send_request_and_close") return sendRequest();
    if (behavior == "close_and_go_to_inbox") popupManager_->openPopup("inbox-popup");
    else if (behavior == "close_and_go_to_profile")
        popupManager_->openPopup("user-profile-popup",
                                 make<UsersProfileStartInfoVO>(dataModel_->userId().value_or(""), std::string(PLACE)));
    else if (behavior != "close") return;
    hideNotify();
}

void NoticePopupMediator::sendRequest() {
    if (!notice_->behaviorData.isMap()) return;
    // The popup may stay open while the friends are fetched, and a second tap must not send the
    // request again.
    view_->yesButton->setEnabled(false);
    const std::string url = base::text(notice_->behaviorData, "url").value_or("");
    serverConnector_->sendRequest(url, notice_->behaviorData["params"]);
    // Only the gift to all friends, with the flag set, waits for the friends' data; any other
    // request closes the popup at once.
    if (url != ALL_FRIENDS || !flashVars_->getBoolean("send_friends_requests_in_notice")) return hideNotify();
    // The listener and the time limit are both in place before the update is asked for, so an
    // immediate answer is not missed and a missing one still closes the popup.
    gameFriends_->addEventListener(GameFriendsModel::EVENT_UPDATE_FRIENDS_DATA,
                                   on(this, &NoticePopupMediator::sendToFriends));
    loop::after(PATIENCE, on(this, &NoticePopupMediator::hideNotify));
    gameFriends_->updateFriendsData();
}

void NoticePopupMediator::sendToFriends() {
    if (isLeaving()) return;  // the player has closed it meanwhile
    Records<FriendProfileVO> friends;
    // The list is copied in full before it is passed on, and the popup closes only after that.
    for (int i = 0; i < gameFriends_->friendsCount(); ++i) friends.push_back(gameFriends_->getFriendVO(i));
    tellOfGifts(friends);
    hideNotify();
}

void NoticePopupMediator::hideNotify() {
    PopupOf::hideNotify();
    // Released as soon as hiding is asked for, without waiting for free().
    holdCounters(false);
}

void NoticePopupMediator::free() {
    holdCounters(false);  // it may have been taken away from outside
    PopupOf::free();
}

}  // namespace poker
