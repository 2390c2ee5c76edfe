/*
 * Runs the gift shop at a table. The popup waits for the user's gifts, then build shows the last
 * shelf and restores its scroll position. Every shelf change goes through showTab and every choice
 * through select, which keeps selected_, the mark on the gift and the buttons in step. Both ways
 * of sending end in send, which works on selected_. The last shelf and scroll position live in
 * tempModel_, outside this popup.
 */
#include "poker/inbox/gifts/GiftsMediator.h"

#include "platform/base/Texts.h"
#include "poker/core/Constants.h"
#include "poker/tracking/Tracker.h"

namespace poker {

static constexpr std::string_view GIFTS = "gifts_popup";

void GiftsMediator::free() {
    // Gives up the answer to getUserGifts, whose callback belongs to this object.
    serverConnector_->clearResponse(request_);
    PopupOf::free();
}

void GiftsMediator::initialize() {
    PopupOf::initialize();
    view_->addEventListener(GiftsView::BUY_FOR_TABLE_EVENT, on(this, &GiftsMediator::sendToTable));
    view_->addEventListener(GiftsView::BUY_GIFT_EVENT, on(this, &GiftsMediator::sendToPlayer));
    view_->addEventListener(GiftsView::CHANGE_TAB_EVENT, on(this, &GiftsMediator::onTab));
    view_->addEventListener(GiftListItem::SELECT, on(this, &GiftsMediator::select));
    view_->addEventListener(GiftListItem::SELECT_AND_BUY_EVENT, on(this, &GiftsMediator::onSelectAndBuy));
    view_->setWaitingAnimation(true);
    request_ = serverConnector_->getUserGifts({.callback = on(this, &GiftsMediator::build)});
    // No gift is chosen yet, so this switches both buttons off; send would otherwise read an empty
    // selected_.
    select(nullptr);
    // Must come before the tracking call, which reads lastTab without a check.
    if (tempModel_->lastTab.value_or("").empty()) tempModel_->lastTab = defaultTab();
    Tracker::track("send_gifts_menu_open", GIFTS, Value::map({{"gift_type", *tempModel_->lastTab}}));
}

void GiftsMediator::build() {
    if (!view_->initialized()) return view_->addToCallAfterInitialise(on(this, &GiftsMediator::build));
    // value_or returns a copy that lives until showTab is done. A view of lastTab itself would
    // break there, as showTab assigns to it and then still uses tab.
    showTab(tempModel_->lastTab.value_or(""));
    // showTab has just given the list new data, so the list is validated before the scroll
    // position is put back.
    view_->giftList()->validate();
    view_->giftList()->setVerticalScrollPosition(tempModel_->lastScrollPosition);
    view_->stopWaiting(300);
}

// The shelves.

std::string GiftsMediator::defaultTab() const {
    // The server's choice counts only if it is one of TABS; otherwise it is the first, "popular".
    const std::string tab = dataModel_->tableGiftsDefaultTab().value_or("");
    return std::ranges::count(GiftsView::TABS, tab) ? tab : std::string(GiftsView::TABS.front());
}

std::vector<GiftsMediator::Gift> GiftsMediator::giftsOf(std::string_view tab) const {
    std::vector<Gift> gifts;
    const auto& shelves = dataModel_->userTableGiftsVO();
    if (!shelves) return gifts;
    const Records<TableGiftVO>& catalogue = dataModel_->giftVOs;
    // Keeps the order of the shelf. An id that the catalogue lacks is left out, so ids 3, 8, 5
    // without an 8 give two gifts.
    for (const Value& id : shelves->data[tab].items()) {
        const auto gift = std::ranges::find(catalogue, base::text(id), &TableGiftVO::id);
        if (gift != catalogue.end()) gifts.push_back(make<TableGiftData>(*gift));
    }
    return gifts;
}

void GiftsMediator::showTab(std::string_view tab) {
    const auto gifts = giftsOf(tab);
    tempModel_->lastTab = std::string(tab);
    view_->setTab(tab, gifts);
    // Each call makes new TableGiftData, so the old choice is not on the new shelf and the first
    // gift is taken, or none if it is empty.
    select(gifts.empty() ? nullptr : gifts.front());
}

void GiftsMediator::onTab(const std::string& tab) {
    Tracker::track("gift_type_btn_click", GIFTS, pokerModel_->lastTableParams().set("gift_type", tab));
    showTab(tab);
}

void GiftsMediator::select(const Gift& gift) {
    // The old gift is released first. In the other order, choosing the same gift again would leave
    // it unselected.
    if (selected_) selected_->setSelected(false);
    selected_ = gift;
    if (gift) gift->setSelected(true);
    view_->setButtons(gift != nullptr, gift && gift->isEnabled());
}

// Sending.

void GiftsMediator::sendToPlayer() {
    send({params_.currentUserId}, "buy_gifts_for_user_btn_click", {"userId", params_.currentUserId});
}

void GiftsMediator::sendToTable() {
    send(params_.allUserIds, "buy_gifts_for_table_btn_click", {"usersIds", base::join(params_.allUserIds, ",")});
}

// Everybody's gift is paid.
void GiftsMediator::send(const std::vector<std::string>& receivers, std::string_view event, const base::Entry& told) {
    // Needs a selected gift: the buttons are off without one, and onSelectAndBuy selects before it
    // sends.
    const TableGiftVO& gift = *selected_->tableGiftVO;
    const std::string id = gift.id.value_or("");
    hideNotify();
    // A gift of 50 for 3 receivers needs 150 chips. With 140 nothing is sent, and the popup for
    // buying chips opens instead.
    if (gift.price * static_cast<double>(receivers.size()) <= dataModel_->chips)
        serverConnector_->sendGifts(id, receivers);
    else
        popupManager_->openPopup("buy-chips-popup",
                                 BuyChipsPopupParamsVO{true, std::string(TrackerEventsReason::BUY_MENU_BTN_CLICK)});
    Tracker::track(event, GIFTS,
                   Value::map({{"gift_type", *tempModel_->lastTab}, {"chips_amount", gift.price}, {"name", id}, told}));
    // Reset only after tracking, which reports the shelf the gift was on. It happens whether or
    // not the chips were enough.
    tempModel_->lastTab = defaultTab();
    tempModel_->lastScrollPosition = 0;
}

void GiftsMediator::onSelectAndBuy(const Gift& gift) {
    // Must come first, as send takes the gift from selected_.
    select(gift);
    sendToPlayer();
}

void GiftsMediator::closeHandler() {
    // Read before the base class closes the popup, while the list still has its position.
    tempModel_->lastScrollPosition = view_->giftList()->verticalScrollPosition();
    PopupOf::closeHandler();
}

}  // namespace poker
