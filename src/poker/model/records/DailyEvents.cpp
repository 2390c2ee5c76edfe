/*
 * Turns the server's data for the seasonal event, the slot event and the customization into
 * records. Each public parser fills a fresh record and hands it out as const, so readers share it
 * and replace it rather than change it. parseDailyEvent is the large one: it reads the outer
 * fields itself and leaves the nested parameters, missions, rewards and box results to the
 * helpers, which run only when their part is there. Flags and numbers that the data lacks take
 * what the readers give for a missing key, not the defaults of the struct.
 */
#include "poker/model/records/DailyEvents.h"

namespace poker {

namespace {

Records<EasterDailyEventMissionItemVO> parseMissions(const Value& data) {
    Records<EasterDailyEventMissionItemVO> missions;
    for (const Value& mission : data.items()) {
        auto vo = std::make_shared<EasterDailyEventMissionItemVO>();
        // The size before the push is the place in the list: the first mission gets "0", the third
        // "2". The id therefore changes when the server reorders the missions.
        vo->id = std::to_string(missions.size());
        vo->textId = text(mission, "textId");
        vo->currentValue = real(mission, "progress");
        vo->targetValue = real(mission, "goal");
        vo->goalParam = text(mission, "goalParam");
        vo->minBB = real(mission, "minBB");
        vo->type = text(mission, "type");
        vo->isCompleted = flag(mission, "isCompleted");
        vo->minBuyIn = real(mission, "minBuyin");
        missions.push_back(vo);
    }
    return missions;
}

Ref<const EasterDailyEventMissionRewardVO> parseMissionReward(const Value& data) {
    auto vo = std::make_shared<EasterDailyEventMissionRewardVO>();
    vo->buyMenuProfit = real(data, "buyMenuProfit");
    vo->chips = real(data, "chips");
    vo->vip = real(data, "vip");
    return vo;
}

Ref<const ChristmasDailyEventBoxResultItemVO> parseBox(const Value& data) {
    auto vo = std::make_shared<ChristmasDailyEventBoxResultItemVO>();
    vo->chips = real(data, "chips");
    vo->discount = real(data, "discount");
    return vo;
}

Ref<const ChristmasDailyEventBoxResultVO> parseBoxResult(const Value& data) {
    auto vo = std::make_shared<ChristmasDailyEventBoxResultVO>();
    // The box that was won has to be in the data, hence require; the boxes that remain are looked
    // up without that demand.
    vo->won = parseBox(require(data, "won"));
    vo->remains = parseEach(data["remains"], parseBox);
    return vo;
}

// Without parameters the numbers of an event are 0, with empty ones they are unset.
void fillParams(DailyEventVO& vo, const Value& params) {
    // Each line overwrites the default of the struct, even when its key is missing. A new field
    // whose default must survive needs its own check for presence, as missionsReward has below.
    vo.profit = real(params, "profit");
    vo.statusProfit = real(params, "statusPoints_profit");
    // Several fields are spelled differently from their keys: displayShips reads displayChips,
    // displayChose reads displayChoose and choose reads chooseId. Search for both names before
    // changing one.
    vo.displayShips = flag(params, "displayChips");
    vo.displayShipsAmount = real(params, "chipsAmount");
    vo.displayChose = flag(params, "displayChoose");
    vo.choose = text(params, "chooseId");
    vo.displayOnEveryLogin = flag(params, "displayOnEveryLogin");
    vo.chestType = text(params, "chestType");
    vo.pendingReward = real(params, "pendingReward");
    vo.easterDailyEventMissionItemVOs = parseMissions(params["missions"]);
    // Left null when the event has no common reward, so readers must test it first.
    if (isThere(params["missionsReward"])) vo.missionsReward = parseMissionReward(params["missionsReward"]);
    vo.chipsBalance = real(params, "chipsBalance");
    vo.chipsReward = real(params, "chipsReward");
    vo.tablePosition = integer(params, "tablePosition");
    vo.extraReward = real(params, "extraReward");
    vo.productId = integer(params, "productId");
    vo.pendingBox = flag(params, "pendingBox");
}

}  // namespace

double EasterDailyEventMissionItemVO::progress() const {
    // 3 of 12 gives 0.25 and 15 of 10 gives 1.5, which is not capped here. A goal of 0 divides to
    // infinity or NaN; both fail isfinite and become 0, so that a progress bar never gets such a
    // number.
    const double share = currentValue / targetValue;
    return std::isfinite(share) ? share : 0;
}

bool DailyEventVO::isMissionBustLogic() const {
    // Two kinds of event share this logic: type "missionBurst" with whatever view, and type
    // "missions" only with the view "halloween2016". Other "missions" events are left out.
    return type == "missionBurst" || (type == "missions" && view == "halloween2016");
}

Ref<const DailyEventVO> parseDailyEvent(const Value& data) {
    auto vo = std::make_shared<DailyEventVO>();
    vo->id = text(data, "id");
    vo->imageId = text(data, "image_id");
    vo->conditions = data["conditions"];
    vo->dateFrom = real(data, "date_from");
    vo->dateTo = real(data, "date_to");
    vo->isEnabled = flag(data, "isEnabled");
    // Derived from the conditions themselves, not sent by the server: one entry is enough to make
    // it true, an empty or missing list makes it false.
    vo->conditionsEnabled = vo->conditions.size() > 0;
    // The guard keeps the defaults of the struct for an event without parameters, such as a profit
    // of 0 instead of an unset one.
    if (isThere(data["params"])) fillParams(*vo, data["params"]);
    vo->hasState = flag(data, "hasState");
    vo->type = text(data, "type");
    vo->products = integers(data, "products");
    vo->step = unsignedInteger(data, "event_step");
    vo->buyLabel = flag(data, "buyLabel");
    vo->buyMenuLabel = flag(data, "buyMenuLabel");
    vo->customBuyMenu = flag(data, "customBuyMenu");
    vo->lobbyMusic = flag(data, "lobbyMusic");
    vo->name = text(data, "name");
    vo->rightButtonType = text(data, "rightButtonType");
    vo->view = text(data, "view");
    vo->rewardView = text(data, "view_reward");
    vo->isActivatable = flag(data, "isActivatable");
    vo->clientProgressId = text(data, "clientProgressId");
    // Stays null until the server reports an opened box.
    if (isThere(data["boxResult"])) vo->boxResult = parseBoxResult(data["boxResult"]);
    return vo;
}

Ref<const SlotEventVO> parseSlotEvent(const Value& data) {
    auto vo = std::make_shared<SlotEventVO>();
    vo->id = text(data, "id");
    vo->customizationId = text(data, "customizationId");
    vo->dateTo = real(data, "date_to");
    vo->payoutMultiplayer = real(data, "payoutMultiplier");
    return vo;
}

Ref<const CustomizationVO> parseCustomization(const Value& data) {
    auto vo = std::make_shared<CustomizationVO>();
    vo->buyLabel = flag(data, "buyLabel");
    vo->buyLabelId = text(data, "buyLabelId");
    vo->buyMenuLabel = flag(data, "buyMenuLabel");
    vo->buyMenuLabelId = text(data, "buyMenuLabelId");
    vo->customDeckId = text(data, "customDeckId");
    // The plain "id" of a customization is the id of its buy menu; deck, music and labels have
    // keys of their own.
    vo->customBuyMenuId = text(data, "id");
    vo->musicId = text(data, "musicId");
    return vo;
}

}  // namespace poker
