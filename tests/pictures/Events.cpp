// The popups of the daily events, as the local backend would describe them.
#include "PopupPages.h"
#include "backend/api/EventKind.h"
#include "poker/events/missions/MissionsDailyEventMediator.h"
#include "poker/events/rewards/EasterDailyEventRewardMediator.h"
#include "poker/events/simple/DailyEventBuyNowPopup.h"
#include "poker/events/simple/DailyEventMediator.h"

namespace {

using namespace poker;

constexpr double NOW = 1000;

// The player is in the middle of its third step.
void begin(std::string_view type, std::string_view view = {}, const std::function<void(Value&)>& change = {}) {
    const backend::EventKind kind{std::string(type), std::string(view)};
    Value state =
        Value::map({{"step", 3}, {"missions", kind.missions(3)}, {"chooseId", "0"}, {"pendingReward", 15000}});
    double share = 0;
    for (Value mission : state["missions"].items())
        mission.set("progress", std::floor((share += 0.35) * *mission["goal"].asNumber()));
    Value params = kind.params(state);
    if (change) change(params);
    inject<DataModel>()->dailyEventVO = parseDailyEvent(Value::map({{"id", "1"},
                                                                    {"name", "spring"},
                                                                    {"image_id", kind.pictures()},
                                                                    {"type", type},
                                                                    {"view", view},
                                                                    {"date_to", NOW + 49 * 3600 + 310},
                                                                    {"isEnabled", true},
                                                                    {"event_step", 3},
                                                                    {"params", params}}));
    inject<IDailyEventsSystem>()->initialize();
}

template <class Mediator, class... Look> Ref<PopupMediator> open(const Look&... look) {
    return make<Mediator>(look..., DailyEventPopupParamsVO{"btn_click_game_event"});
}

Ref<display::DisplayObject> drawDefault(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    begin("party");
    return pictures::pagesOf(setting, {open<DailyEventMediator>(DEFAULT_LOOK)});
}
Ref<display::DisplayObject> drawBurst(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    begin("burst", {}, [](Value& params) { params.set("chooseId", "1"); });
    return pictures::pagesOf(setting, {open<DailyEventMediator>(BURST_LOOK)});
}
Ref<display::DisplayObject> drawMatch(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    begin("party", "euro2016", [](Value& params) { params.set("chooseId", "2"); });
    return pictures::pagesOf(setting, {open<DailyEventMediator>(EURO_2016_LOOK)});
}
Ref<display::DisplayObject> drawBuyNow(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    begin("buyNow");
    return pictures::pagesOf(setting, {open<DailyEventBuyNowMediator>()});
}
Ref<display::DisplayObject> drawMissions(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    begin("missions");
    return pictures::pagesOf(setting, {open<MissionsDailyEventMediator>(EASTER_LOOK)});
}
Ref<display::DisplayObject> drawThanksgiving(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    begin("missions", "thanksgiving");
    return pictures::pagesOf(setting, {open<MissionsDailyEventMediator>(THANKSGIVING_LOOK)});
}
// After the last chips there is still the menu's profit to win.
Ref<display::DisplayObject> drawLastStep(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    begin("missions", "thanksgiving", [](Value& params) {
        params.set("missionsReward", Value::map({{"buyMenuProfit", 30}}));
    });
    return pictures::pagesOf(
        setting, {open<MissionsDailyEventMediator>(THANKSGIVING_LOOK), open<MissionsDailyEventMediator>(EASTER_LOOK)});
}
Ref<display::DisplayObject> drawRewards(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    begin("missions");
    return pictures::pagesOf(setting, {open<EasterDailyEventRewardMediator>(EASTER_REWARD),
                                       open<EasterDailyEventRewardMediator>(ONLY_BACKGROUND_REWARD)});
}

const pictures::Picture DEFAULT{"event-default", drawDefault}, BURST{"event-burst", drawBurst},
    MATCH{"event-match", drawMatch}, BUY_NOW{"event-buy-now", drawBuyNow}, MISSIONS{"event-missions", drawMissions},
    THANKSGIVING{"event-thanksgiving", drawThanksgiving}, LAST_STEP{"event-last-step", drawLastStep},
    REWARDS{"event-rewards", drawRewards};

}  // namespace
