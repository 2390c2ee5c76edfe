/*
 * Registers the event services and defines two popups, one for the event and one for its reward.
 * When a popup is opened, its function reads the event from the data model, and build() searches a
 * table for the mediator that suits the type and view. The choice is thus made at the opening, not
 * when the popup was requested.
 */
#include "poker/events/WireEvents.h"

#include "poker/events/DailyEventsSystem.h"
#include "poker/events/EasterDailyEventsTrackerSystem.h"
#include "poker/events/boxes/ChristmasDailyEventRewardMediator.h"
#include "poker/events/bust/MissionBustDailyEventMediator.h"
#include "poker/events/chest/GachaDailyEventMediator.h"
#include "poker/events/missions/MissionsDailyEventMediator.h"
#include "poker/events/rewards/DailyEventRewardMediator.h"
#include "poker/events/roads/RoadDailyEventMediator.h"
#include "poker/events/simple/DailyEventBuyNowPopup.h"
#include "poker/events/simple/FoolsDayDailyEventPopup.h"
#include "poker/events/simple/LadderDailyEventPopup.h"
#include "poker/popups/PopupDefinitions.h"

namespace poker {

namespace {

// Which popup an event has. The first row that fits counts; an empty column fits every event.
struct EventPopup {
    std::string_view type, view;
    // A plain function pointer, so a row can carry no data of its own; run and with make one
    // function for each mediator or look.
    Ref<PopupMediator> (*build)(const DailyEventPopupParamsVO&);
};

template <class Mediator> Ref<PopupMediator> run(const DailyEventPopupParamsVO& params) {
    return make<Mediator>(params);
}
// The look is a template argument by reference, so it has to be an object with static storage. It
// goes to the constructor before the parameters.
template <class Mediator, const auto& LOOK> Ref<PopupMediator> with(const DailyEventPopupParamsVO& params) {
    return make<Mediator>(LOOK, params);
}

// Special rows must stand before general ones. An event "missions" with the view "christmas" stops
// at its own row, and one with an unlisted view falls to the Easter look. The type "burst" with
// the view "euro2016" gets the burst look, because that row comes first. The last row fits
// everything.
const EventPopup EVENTS[] = {
    {"missions", "thanksgiving", with<MissionsDailyEventMediator, THANKSGIVING_LOOK>},
    {"missions", "halloween2016", with<MissionBustDailyEventMediator, HALLOWEEN_LOOK>},
    {"missions", "christmas", with<MissionsDailyEventMediator, CHRISTMAS_LOOK>},
    {"missions", "independenceDay", with<RoadDailyEventMediator, INDEPENDENCE_DAY_ROAD>},
    {"missions", "olympicGames", with<RoadDailyEventMediator, OLYMPIC_GAMES_ROAD>},
    {"missions", "columbusDay", with<RoadDailyEventMediator, COLUMBUS_DAY_ROAD>},
    {"missions", "laborDay", with<RoadDailyEventMediator, LABOR_DAY_ROAD>},
    {"missions", "heroMove", with<RoadDailyEventMediator, HERO_ROAD>},
    {"missions", "", with<MissionsDailyEventMediator, EASTER_LOOK>},
    {"missionBurst", "minBuyin", with<MissionBustDailyEventMediator, MIN_BUY_IN_LOOK>},
    {"missionBurst", "", with<MissionBustDailyEventMediator, MISSION_BUST_LOOK>},
    {"gacha", "", run<GachaDailyEventMediator>},
    {"tableReward", "", run<FoolsDayDailyEventMediator>},
    {"ladder", "", run<LadderDailyEventMediator>},
    {"buyNow", "", run<DailyEventBuyNowMediator>},
    {"burst", "", with<DailyEventMediator, BURST_LOOK>},
    {"", "euro2016", with<DailyEventMediator, EURO_2016_LOOK>},
    {"", "", with<DailyEventMediator, DEFAULT_LOOK>},
};

// The second column is compared with rewardView here, not with the view of the event. A "gacha"
// event matches no named type and reaches the last row.
const EventPopup REWARDS[] = {
    {"missions", "onlyBackground", with<EasterDailyEventRewardMediator, ONLY_BACKGROUND_REWARD>},
    {"missions", "halloween2016", with<EasterDailyEventRewardMediator, HALLOWEEN_REWARD>},
    {"missions", "christmas", run<ChristmasDailyEventRewardMediator>},
    {"missions", "", with<EasterDailyEventRewardMediator, EASTER_REWARD>},
    {"missionBurst", "", with<EasterDailyEventRewardMediator, BUST_REWARD>},
    {"", "", run<DailyEventRewardMediator>},
};

// The rows must end with one that is empty in both columns, because the result of the search is
// used without a check for the end.
Ref<PopupMediator> build(std::span<const EventPopup> rows, const Text& type, const Text& view,
                         const PopupOpening& opening) {
    const auto fits = [](std::string_view wanted, const Text& own) { return wanted.empty() || own == wanted; };
    const auto row = std::ranges::find_if(
        rows, [&](const EventPopup& popup) { return fits(popup.type, type) && fits(popup.view, view); });
    return row->build(opening.params.as<DailyEventPopupParamsVO>());
}

// A queued popup may come after its event.
Ref<PopupMediator> eventPopup(const PopupOpening& opening) {
    const Ref<const DailyEventVO> event = inject<DataModel>()->dailyEventVO;
    // The model can still hold an event whose time has run out, so the state is asked as well. In
    // that case no mediator is built.
    const bool isOver = !event || inject<IDailyEventsSystem>()->state() == IDailyEventsSystem::NONE;
    return isOver ? nullptr : build(EVENTS, event->type, event->view, opening);
}

Ref<PopupMediator> rewardPopup(const PopupOpening& opening) {
    const Ref<const DailyEventVO> event = inject<DataModel>()->dailyEventVO;
    // The state is not asked here: a reward can be built after the event has ended, as long as the
    // model holds it.
    return event ? build(REWARDS, event->type, event->rewardView, opening) : nullptr;
}

}  // namespace

void wireEvents(Injector& injector) {
    injector.map<IDailyEventsSystem, DailyEventsSystem>();
    injector.map<EasterDailyEventsTrackerSystem>();
    // Requests name the popups by these strings, and EventPopupMediator repeats the one for the
    // reward, so both places must change together.
    definePopups(injector, {{.type = "daily-event-popup", .build = eventPopup, .overlay = 0.7},
                            {.type = "daily-event-reward-popup", .build = rewardPopup}});
}

}  // namespace poker
