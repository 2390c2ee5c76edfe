/*
 * Sells the products of the event and shows how each purchase makes the chest grow. Before buying,
 * the chips that each product gives are stored as a flag; after the step has moved on, showItems
 * reads them back as the old numbers. A chest waiting to be opened holds the growth back, and the
 * refresh after the reward popup closes can then play it.
 */
#include "poker/events/chest/GachaDailyEventMediator.h"

#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"

namespace poker {

namespace {

constexpr std::string_view CHEST_BEFORE = "fillsChests";  // what each product gave, in their order
constexpr std::array GROWTH{4u, 7u, 11u};                 // steps at which the chest changes

}  // namespace

void GachaDailyEventMediator::initialize() {
    view_->addEventListener(PurchaseItem::PRESS_BUTTON_EVENT, on(this, &GachaDailyEventMediator::buy));
    storeSystem_->addEventListener(StoreSystemEventType::PAYMENT_COMPLETED, on(this, &GachaDailyEventMediator::onPaid));
    PopupOf::initialize();
    if (isLeaving()) return;
    Context::eventDispatcher().addEventListener(GlobalEvents::CLOSE_DAILY_REWARD_POPUP,
                                                on(this, &GachaDailyEventMediator::onChestOpened));
    dataModel_->addEventListener(DataModelEventType::DAILY_EVENT_UPDATED,
                                 on(this, &GachaDailyEventMediator::onEventUpdated));
}

void GachaDailyEventMediator::refresh() {
    const bool isNew = celebrateNewEvent();
    step_ = dataModel_->dailyEventVO()->step;
    // Listens before showStep starts the loading, so that the start of the animation cannot be
    // missed.
    view_->once(GachaPicturesItem::START_ANIMATION_EVENT, on(this, &GachaDailyEventMediator::openChestSoon));
    view_->showStep(isNew);
    showItems();
}

bool GachaDailyEventMediator::hasChest() const {
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    return event && !event->chestType.value_or("").empty() && !seen_->hasAnimated(seenName() + "reward");
}

void GachaDailyEventMediator::openChestSoon() {
    if (hasChest()) openRewardSoon();
}

// While a full chest waits to be opened, it does not grow.
void GachaDailyEventMediator::showItems() {
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    const Value before = flashParams_->flag(CHEST_BEFORE);
    const std::string change = seenName() + "animation" + std::to_string(event->step);
    // Growth is news only at a step in GROWTH, with remembered numbers to start from, and if it
    // has not been played for this step.
    const bool isNews = std::ranges::count(GROWTH, event->step) && before.isList() && !seen_->hasAnimated(change);
    const bool isHeldBack = isNews && hasChest(), changes = isNews && !isHeldBack;
    // Not marked while held back, or the growth would never be played after the chest is opened.
    if (changes) markSeen(change);
    for (std::size_t i = 0; i < event->products.size(); ++i) {
        const auto price = dataModel_->getPriceVO(event->products[i]);
        // The slot is skipped but the index still counts, so slots, products and remembered
        // numbers keep matching.
        if (!price) continue;
        const double old = before.isList() && i < before.size() ? before[i].asNumber().value_or(0) : 0;
        view_->setPriceVO(i, price, {old, price->fillsChest, static_cast<int>(event->step), changes, isHeldBack});
    }
}

// What a purchase has changed waits until the player has seen what he bought.
void GachaDailyEventMediator::onEventUpdated() {
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    // An update that leaves the step as shown redraws nothing.
    if (!isLeaving() && event && event->step != step_ && !popupManager_->isOpenPopup("buy-complete-popup")) refresh();
}

void GachaDailyEventMediator::onChestOpened() {
    if (!isLeaving() && dataModel_->dailyEventVO()) refresh();
}

void GachaDailyEventMediator::buy(Ref<const PokerPriceVO> price) {
    if (!price || isLeaving() || !dataModel_->dailyEventVO()) return;
    view_->setEnabledBuyButtons(false);
    // Has to come before the purchase, which may change the very numbers to be kept.
    rememberChest();
    storeSystem_->buy(price, params_.reason);
}

void GachaDailyEventMediator::rememberChest() {
    Value chest = Value::list();
    for (const int product : dataModel_->dailyEventVO()->products) {
        const auto price = dataModel_->getPriceVO(product);
        // A product without a price still adds a 0, since showItems finds the old numbers by
        // position.
        chest.add(price ? price->fillsChest : 0);
    }
    flashParams_->setFlashParams(Value::map({{std::string(CHEST_BEFORE), chest}}));
}

}  // namespace poker
