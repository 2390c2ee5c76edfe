/*
 * Keeps the rows of the free gifts tab and carries out what their buttons ask for. setData()
 * builds rows_ from the requests, and showRows() passes them to the tab after a change. Collecting
 * and helping go through take(), which removes the requests from rows_ and the model and reports
 * them to the server; if it answers false, nothing is tracked or given. sendBack() comes after it,
 * gives each sender one gift and withdraws the offer to give from the rows that remain.
 */
#include "poker/inbox/InboxFreeGiftsTabMediator.h"

#include "poker/core/Constants.h"
#include "poker/core/sound/Sounds.h"
#include "poker/inbox/RequestUtil.h"
#include "poker/model/records/PriceUtil.h"
#include "poker/social/FriendGifts.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

constexpr std::string_view PLACE = "inbox_popup";

// "spins" becomes "bonus_spins_amount", the key under which the amount is tracked.
std::string amountName(std::string_view product) { return "bonus_" + std::string(product) + "_amount"; }

}  // namespace

void InboxFreeGiftsTabMediator::init() {
    Mediator::init();
    using Item = InboxFreeGiftsListItem;
    using Self = InboxFreeGiftsTabMediator;
    tab_->addEventListener(Item::COLLECT, on(this, &Self::onCollect));
    tab_->addEventListener(Item::COLLECT_AND_SEND_BACK, on(this, &Self::onCollectAndSendBack));
    tab_->addEventListener(Item::HELP, on(this, &Self::onHelp));
    tab_->addEventListener(Item::BUY, on(this, &Self::onBuy));
    tab_->addEventListener(InboxFreeGiftsTabView::COLLECT_ALL, on(this, &Self::onCollectAll));
    dataModel_->addEventListener(DataModelEventType::FREE_SPINS_UPDATED, on(this, &Self::onFreeSpins));
}

// The rows.

void InboxFreeGiftsTabMediator::setData(const Records<RequestVO>& requests) {
    // A new set of requests replaces the old rows entirely, and canSendBack is worked out afresh
    // for each. Requests of the social types get no row here.
    rows_.clear();
    for (const auto& request : requests)
        if (!std::ranges::count(RequestType::socialTypes, request->type.value_or(""))) rows_.push_back(rowOf(request));
    // Moves the VELTO_USER_GIFT requests to the front and keeps the order within both groups. It
    // has to run before the offer is put in, because it reads requestVO, which is null on the
    // offer's row.
    std::ranges::stable_partition(rows_,
                                  [](const Row& row) { return row->requestVO->type == RequestType::VELTO_USER_GIFT; });
    if (const auto& offer = dataModel_->promoInboxVO(); offer && !offer->priceVOs.empty())
        rows_.insert(rows_.begin(), std::make_shared<InboxFreeGiftsVO>(InboxFreeGiftsVO{.promoInboxVO = offer}));
    showRows();
}

InboxFreeGiftsTabMediator::Row InboxFreeGiftsTabMediator::rowOf(const Ref<const RequestVO>& request) const {
    // Other types of request don't look for a sender. Without one, or with one who is not among
    // the friends, canSendBack ends up false.
    const auto sender = request->type == RequestType::COLLECT_GIFT
                            ? gameFriends_->getFriendVOById(RequestUtil::getSenderId(*request))
                            : nullptr;
    // At a server time of 1000, a giftNextSend of 999 allows a gift and one of 1000 does not yet.
    const bool canSendBack = sender && sender->giftNextSend < serverTime_->getServerTime();
    return std::make_shared<InboxFreeGiftsVO>(InboxFreeGiftsVO{.requestVO = request, .canSendBack = canSendBack});
}

void InboxFreeGiftsTabMediator::showRows() {
    tab_->setRows(rows_);
    // The offer's row has no request, hence the test for null. One collectable row is enough to
    // enable the button.
    tab_->setCollectAllButtonEnabled(std::ranges::any_of(
        rows_, [](const Row& row) { return row->requestVO && RequestUtil::isCollectable(*row->requestVO); }));
}

// Taking and giving.

bool InboxFreeGiftsTabMediator::take(const std::vector<Row>& rows) {
    // Collects the ids of those rows that were still there. If one of two rows is already gone,
    // the other is still sent; if both are, the answer is false and the server hears nothing.
    std::vector<std::string> ids;
    // The argument must be a list of its own and not rows_, which shrinks inside this loop.
    for (const Row& row : rows) {
        if (std::erase(rows_, row) == 0) continue;  // a second tap
        std::erase(dataModel_->requestVOs.edit(), row->requestVO);
        ids.push_back(row->requestVO->id.value_or(""));
        inboxNotifications_->removeRequest();
    }
    if (ids.empty()) return false;
    serverConnector_->inbox_collectRequest(ids);
    showRows();
    return true;
}

// One gift for each friend, however many he has sent.
void InboxFreeGiftsTabMediator::sendBack(const std::vector<Row>& rows) {
    std::vector<std::string> ids;
    Records<FriendProfileVO> friends;
    for (const Row& row : rows) {
        const std::string id = RequestUtil::getSenderId(*row->requestVO);
        // Three gifts from one friend leave a single id, and a request without a sender leaves
        // none.
        if (id.empty() || std::ranges::count(ids, id)) continue;
        ids.push_back(id);
        // A sender who is not found among the friends still gets his gift by id, but tellOfGifts()
        // does not receive him.
        if (const auto sender = gameFriends_->getFriendVOById(id)) friends.push_back(sender);
    }
    tellOfGifts(friends);
    if (!ids.empty()) serverConnector_->gifts_sendGift(ids, freeGiftId());
    // Other requests of the same friends may still be waiting, and they lose the offer to give in
    // return at once. canSendBack is true only on rows with a request, so the offer's row is
    // passed over.
    for (const Row& row : rows_)
        if (row->canSendBack) row->canSendBack = !std::ranges::count(ids, RequestUtil::getSenderId(*row->requestVO));
    showRows();
    gameFriends_->updateFriendsData();  // they tell when the next gift is due
}

bool InboxFreeGiftsTabMediator::collect(const Row& row, std::string_view button) {
    // Guards the tracking and the sound as well: a second tap finds the row gone and must not
    // count the bonus twice.
    if (!take({row})) return false;
    const RequestVO& request = *row->requestVO;
    const std::string product = RequestUtil::getProduct(request) == "spins" ? "spins" : "chips";
    Tracker::track("get_bonus", PLACE,
                   Value::map({{"type", RequestUtil::getTrackerType(request)},
                               {amountName(product), RequestUtil::getAmount(request)},
                               {"btn_type", button}}));
    soundManager_->play(Sounds::ZRPOKER_BUY_SCRAB_COINS);
    return true;
}

void InboxFreeGiftsTabMediator::onCollectAndSendBack(const Row& row) {
    // The gift in return depends on the collecting, so a repeated tap sends no second one.
    if (collect(row, "CollectAndSendBack")) sendBack({row});
}

// Somebody asks for a gift.
void InboxFreeGiftsTabMediator::onHelp(const Row& row) {
    // Goes past collect(), so there is neither a tracked bonus nor the sound of coins. The gift
    // leaves only if the request was still there.
    if (take({row})) sendBack({row});
}

void InboxFreeGiftsTabMediator::onCollectAll() {
    std::vector<Row> taken, answered;
    Value positions = Value::list(), all = Value::map();
    // The sums start at 0, so each of the three is reported even if nothing of its kind was
    // collected.
    for (const std::string_view product : {"chips", "spins", "vip"}) all.set(amountName(product), 0);
    // This loop only gathers. Taking a row inside it would erase from rows_ while it is being
    // walked through.
    for (const Row& row : rows_) {
        if (!row->requestVO || !RequestUtil::isCollectable(*row->requestVO)) continue;
        taken.push_back(row);
        if (row->canSendBack) answered.push_back(row);
        const std::string name = amountName(RequestUtil::getProduct(*row->requestVO));
        const double amount = RequestUtil::getAmount(*row->requestVO);
        positions.add(Value::map({{"type", RequestUtil::getTrackerType(*row->requestVO)}, {name, amount}}));
        // Gifts of 100 and 250 chips make a bonus_chips_amount of 350, while positions keeps the
        // two apart.
        all.set(name, base::real(all, name) + amount);
    }
    if (!take(taken)) return;
    Tracker::track("get_bonus", PLACE, all.set("positions", positions).set("btn_type", "CollectAll"));
    soundManager_->play(Sounds::ZRPOKER_BUY_SCRAB_COINS);
    // Comes after take(), so the rows that sendBack() goes over and shows are those that could not
    // be collected, besides the offer.
    sendBack(answered);
}

void InboxFreeGiftsTabMediator::onBuy(const Row& row) {
    // Relies on setData(), which admits an offer only if it has a price.
    const auto& price = row->promoInboxVO->priceVOs.front();
    const std::string reason(TrackerEventsReason::PROMO_INBOX_BTN_CLICK);
    storeSystem_->buy(price, reason);
    Value params = PriceUtil::getPriceTrackerParams(*price);
    params.set("promo_name", row->promoInboxVO->id.value_or("")).set("promo_type", "promoInbox").set("reason", reason);
    Tracker::track("buy_promo_btn_click", PLACE, params);
}

// Hangs on the model's FREE_SPINS_UPDATED and not on a button, so it reports the change when the
// model announces it, whichever button was pressed.
void InboxFreeGiftsTabMediator::onFreeSpins(int change) {
    Tracker::track("get_spin_event", PLACE,
                   Value::map({{"add_free_spins_count", change}, {"reason", "collect_in_inbox"}}));
}

}  // namespace poker
