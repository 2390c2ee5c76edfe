/*
 * Builds the model's properties and turns new values into events. A property without SURVIVES
 * enters itself in the model's list when it is built, and resetting it writes the first value back
 * silently. Where a setter here dispatches, it stores first, so a listener that reads the model
 * finds the new state. The record lookups work on what the properties hold and answer null or an
 * empty list when nothing fits. reset() ends with RESET, which stands for all the silent changes.
 */
#include "poker/model/DataModel.h"

#include "platform/base/Numbers.h"
#include "platform/base/Texts.h"
#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"
#include "poker/model/records/PriceUtil.h"
#include "poker/model/records/PromoUtil.h"
#include "poker/tracking/Tracker.h"
#include "poker/tracking/reports/ErrorsLogger.h"

namespace poker {

template <class T> Property<T>::Property(PropertyModel* model, std::string_view event, unsigned rules, T first)
    : event_(event), rules_(rules), first_(first), value_(std::move(first)), model_(*model) {
    if (!(rules_ & SURVIVES)) model_.properties_.push_back(this);
}

// A floating-point property starts as NaN, so a balance that is not known yet differs from a
// balance of 0. Other types start from T{}, an int at 0.
template <class T> Property<T>::Property(PropertyModel* model, std::string_view event, unsigned rules)
    : Property(model, event, rules, [] {
          if constexpr (std::floating_point<T>) return std::numeric_limits<T>::quiet_NaN();
          else return T{};
      }()) {}

template <class T> void Property<T>::reset() { value_ = first_; }

// Defined here because the property templates above have their bodies only in this source file.
// Inlined in the header, this constructor would make other sources need Property constructors that
// they cannot instantiate.
DataModel::DataModel() = default;
DataModel::~DataModel() = default;

// A tracker may throw, so it always comes last.

void DataModel::setGuest(bool isGuest) {
    // After a reset the flag is false again, so setting it to false would look like no change.
    // announcesGuest_ lets that first call through; later calls with the same value stay silent.
    if (guest == isGuest && !announcesGuest_) return;
    announcesGuest_ = false;
    guest.store(isGuest);
    dispatchProperty(DataModelEventType::USER_STATUS_UPDATED, isGuest);
}

void DataModel::setFlashParamsVO(Ref<FlashParamsVO> flags) {
    if (flags && flashParamsVO) flashParamsVO->data.merge(flags->data);
    else flashParamsVO.store(flags);
}

void DataModel::setPoints(double count) {
    const double before = points;
    if (count == before) return;
    points.store(count);
    dispatchProperty(DataModelEventType::POINTS_UPDATED, count);
    // Before the first load the old value is NaN, and the whole total is no gain. Going from
    // unknown to 500 emits no XP, from 500 to 620 emits 120.
    if (!std::isnan(before)) Context::eventDispatcher().emit(GlobalEvents::ADD_USERS_XP, count - before);
}

void DataModel::setSpins(int count) {
    const double before = spins;
    spins.store(count);
    if (count != before) dispatchProperty(DataModelEventType::SPINS_UPDATED, count - before);
    checkSpins();
}

void DataModel::setFreeSpins(int count) {
    const double before = freeSpins;
    freeSpins.store(count);
    if (count != before) dispatchProperty(DataModelEventType::FREE_SPINS_UPDATED, count - before);
    checkSpins();
}

void DataModel::checkSpins() const {
    ErrorsManager::callTest([] { return make<FullErrorReport>(); },
                            [&] { return TestingFunctionsForCatchErrors::wrongSpinsCount(freeSpins, spins); });
}

// Only who had a level before has risen.
void DataModel::setLevel(int reached) {
    if (level == reached) return;
    // Taken before the store below overwrites it, so listeners can compare both levels. From 0 to
    // 5, as after a login, only LEVEL_UPDATED goes out; from 5 to 6 LEVEL_UP goes first, then
    // LEVEL_UPDATED, then the tracker.
    previousLevel = level();
    level.store(reached);
    const bool hasRisen = previousLevel > 0;
    if (hasRisen) dispatchProperty(DataModelEventType::LEVEL_UP, reached);
    dispatchProperty(DataModelEventType::LEVEL_UPDATED, reached);
    if (hasRisen) Tracker::track("level_up", {}, Value::map({{"level", reached}}));
}

void DataModel::setStoreVO(Ref<const StoreVO> store) {
    const auto before = std::exchange(storeVO.edit(), store);
    const auto promo = store ? store->promoVO : nullptr;
    if (before && promo && !promo->equals(before->promoVO.get()))
        Tracker::track("change_current_promo_event", {}, PromoUtil::getPromoTrackerParams(*promo));
}

void DataModel::setMissionVO(Ref<const JourneyMissionVO> mission) {
    const auto before = std::exchange(missionVO.edit(), mission);
    if (mission == before) return;
    dispatchProperty(DataModelEventType::MISSION_UPDATED);
    // A star change needs a mission on both sides: the first mission and a cleared one announce
    // only MISSION_UPDATED.
    if (before && mission && mission->starId != before->starId)
        dispatchProperty(DataModelEventType::MISSION_STAR_CHANGE);
}

void DataModel::reset() {
    resetProperties();
    snapshot = Value::map();
    announcesGuest_ = true;
    dispatchProperty(DataModelEventType::RESET);
}

void DataModel::addPromo(const Ref<const PromoVO>& promoVO) {
    storeVO = std::make_shared<const StoreVO>(storeVO ? storeVO->priceVOs : Records<PokerPriceVO>(), promoVO);
    dispatchProperty(DataModelEventType::PROMO_ADDED);
}

bool DataModel::isInSplit(std::string_view test, int group) const { return base::looseEquals(split()[test], group); }

Value DataModel::buyMenuSet() const { return storeVO() ? orNull(storeVO()->buyMenuSet) : Value(nullptr); }

bool DataModel::banChat() const { return banChatTime - serverTime_->getServerTime() > 0; }

Ref<const UserLevelVO> DataModel::findLevel(double id) const {
    const auto found = std::ranges::find(userLevelVOs(), id, &UserLevelVO::id);
    return found == userLevelVOs.end() ? nullptr : *found;
}

double DataModel::getLevelProgress() const {
    // If level 4 has 100 points, level 5 has 200 and the player is at level 5 with 150, the result
    // is (150 - 100) / (200 - 100) = 0.5. A missing lower level counts as 0 points, and equal
    // bounds give 0 instead of a division by zero.
    const auto below = findLevel(level - 1.0), current = findLevel(level);
    const double low = below ? below->points : 0, high = current ? current->points : 0;
    return high == low ? 0 : (points - low) / (high - low);
}

Ref<const FreeChipsVO> DataModel::getFreeChipsVO(std::string_view type) const {
    const auto found = std::ranges::find_if(freeChipsVOs, [&](const auto& task) { return task->type == type; });
    return found == freeChipsVOs.end() ? nullptr : *found;
}

Records<PokerPriceVO> DataModel::getPriceVOs(std::string_view product, bool inMenu) const {
    Records<PokerPriceVO> prices;
    if (!storeVO) return prices;
    std::ranges::copy_if(storeVO->priceVOs, std::back_inserter(prices),
                         [&](const auto& price) { return price->product == product && price->inMenu == inMenu; });
    return prices;
}

Ref<const PokerPriceVO> DataModel::getPriceVO(int serviceId) const {
    return storeVO ? PriceUtil::getPriceVO(storeVO->priceVOs, serviceId) : nullptr;
}

Records<PokerPriceVO> DataModel::getSortedHoldemTablesPopupPriceVOs() const {
    Records<PokerPriceVO> prices;
    for (const std::string& id : holdemTablesPopupPriceIds)
        if (const auto price = getPriceVO(base::integer(id))) prices.push_back(price);
    // A NaN price compares false with everything, which breaks the ordering that sorting requires.
    // It counts as infinity and goes last: 9.99, NaN, 4.99 become 4.99, 9.99, NaN. Equal prices
    // keep the order of the ids.
    std::ranges::stable_sort(prices, {}, [](const auto& price) {
        return std::isnan(price->price) ? std::numeric_limits<double>::infinity() : price->price;
    });
    return prices;
}

Ref<const PokerPriceVO> DataModel::getMinHoldemTablesPopupPriceVO(double needed) const {
    // The list runs from the cheapest price up, so the first match is the cheapest that suffices,
    // not the one with the smallest amount. An amount of 1000 with a bonus of 0.5 counts as 1500.
    for (const auto& price : getSortedHoldemTablesPopupPriceVOs())
        if (price->amount * (1 + price->bonus) >= needed) return price;
    return nullptr;
}

Records<RequestVO> DataModel::getRequestVOs(RequestTypes types, bool excludeCollected) const {
    Records<RequestVO> requests;
    std::ranges::copy_if(requestVOs, std::back_inserter(requests), [&](const auto& request) {
        if (excludeCollected && request->collected) return false;
        return std::ranges::any_of(types, [&](std::string_view type) { return request->type == type; });
    });
    return requests;
}

std::string DataModel::getRequestIds(RequestTypes types, bool excludeCollected) const {
    std::vector<std::string> ids;
    for (const auto& request : getRequestVOs(types, excludeCollected)) ids.push_back(request->id.value_or(""));
    return base::join(ids, ",");
}

Ref<const TablesConfigVO> DataModel::getCurrentTablesConfigVO() const {
    const auto found = managersConfig->find(status().value_or(""));
    return found == managersConfig->end() ? nullptr : found->second;
}

Ref<const GachaVO> DataModel::getGachaVO(std::string_view gachaId) const {
    if (!gachaCollectionVO) return nullptr;
    for (const auto& gacha : gachaCollectionVO->gachaVOs)
        if (gacha->gachaId == gachaId) return gacha;
    return nullptr;
}

}  // namespace poker
