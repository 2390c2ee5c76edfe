// The popups of the daily events, as the local backend would describe them.
#include "PopupPages.h"
#include "backend/api/EventKind.h"
#include "poker/app/PokerApp.h"
#include "poker/core/Context.h"
#include "poker/events/boxes/ChristmasDailyEventRewardMediator.h"
#include "poker/events/bust/MissionBustDailyEventMediator.h"
#include "poker/events/chest/GachaDailyEventMediator.h"
#include "poker/events/missions/MissionsDailyEventMediator.h"
#include "poker/events/rewards/DailyEventRewardMediator.h"
#include "poker/events/roads/RoadDailyEventMediator.h"
#include "poker/events/simple/DailyEventBuyNowPopup.h"
#include "poker/events/simple/FoolsDayDailyEventPopup.h"
#include "poker/events/simple/LadderDailyEventPopup.h"
#include "poker/strings/StringTable.h"

namespace {

using namespace poker;

// A fixed start for the event's end, so that the date does not depend on the day on which the
// pictures are drawn.
constexpr double NOW = 1000;

// The player is in the middle of its third step.
void begin(std::string_view type, std::string_view view = {}, const std::function<void(Value&)>& change = {}) {
    // The kind supplies the missions and the params, so a picture has to name only what differs. A
    // call needs the game to be running already, as the end of the function injects the model and
    // the events system.
    const backend::EventKind kind{std::string(type), std::string(view)};
    Value state =
        Value::map({{"step", 3}, {"missions", kind.missions(3)}, {"chooseId", "0"}, {"pendingReward", 15000}});
    // share grows by 0.35 with each mission, so three missions stand at 35, 70 and 105 percent,
    // rounded down. With a goal of 9 the progress is 3, 6 and 9: two are under way and the third
    // has reached its goal.
    double share = 0;
    for (Value mission : state["missions"].items())
        mission.set("progress", std::floor((share += 0.35) * *mission["goal"].asNumber()));
    Value params = kind.params(state);
    // Runs after the kind has derived the params from state, so that a picture's own values have
    // the last word over those of the kind.
    if (change) change(params);
    // The event goes through the same parser as an answer of the server, so the keys here have to
    // be those that parseDailyEvent reads. The end lies 49 hours, 5 minutes and 10 seconds after
    // NOW, more than two days. The name "spring" is used again in drawRoad.
    inject<DataModel>()->dailyEventVO = parseDailyEvent(Value::map({{"id", "1"},
                                                                    {"name", "spring"},
                                                                    {"image_id", kind.pictures()},
                                                                    {"type", type},
                                                                    {"view", view},
                                                                    {"date_to", NOW + 49 * 3600 + 310},
                                                                    {"isEnabled", true},
                                                                    {"event_step", 3},
                                                                    {"rightButtonType", "playNow"},
                                                                    {"clientProgressId", "heroMove_1"},
                                                                    {"products", Value::list({701, 702, 703})},
                                                                    {"params", params}}));
    // Comes after the model has its event, so that the system starts with this one.
    inject<IDailyEventsSystem>()->initialize();
}

// Passes the look, where there is one, in front of the params. Mediators without a look are opened
// with empty brackets and receive the params alone.
template <class Mediator, class... Look> Ref<PopupMediator> open(const Look&... look) {
    return make<Mediator>(look..., DailyEventPopupParamsVO{"btn_click_game_event"});
}

// The pattern of the functions below: start the game with its catalogue, begin the event, then
// open the popups. The order matters, as begin writes into the running game's model and the popups
// are made for the event found there.
Ref<display::DisplayObject> drawDefault(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    begin("party");
    return pictures::pagesOf(setting, {open<DailyEventMediator>(DEFAULT_LOOK)});
}
Ref<display::DisplayObject> drawBurst(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    // Replaces the choice "0" that begin puts into the state.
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
// The same mediator as for Easter; the view given to begin and the look given to open make the
// difference, and the two have to belong together.
Ref<display::DisplayObject> drawThanksgiving(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    begin("missions", "thanksgiving");
    return pictures::pagesOf(setting, {open<MissionsDailyEventMediator>(THANKSGIVING_LOOK)});
}
// After the last chips there is still the menu's profit to win.
Ref<display::DisplayObject> drawLastStep(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    begin("missions", "thanksgiving", [](Value& params) {
        // Puts a reward with nothing but the menu's profit of 30 in place of what the kind gives.
        // Both looks are then drawn from this one event.
        params.set("missionsReward", Value::map({{"buyMenuProfit", 30}}));
    });
    return pictures::pagesOf(
        setting, {open<MissionsDailyEventMediator>(THANKSGIVING_LOOK), open<MissionsDailyEventMediator>(EASTER_LOOK)});
}
Ref<display::DisplayObject> drawReward(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    begin("missions");
    return pictures::pagesOf(setting, {open<EasterDailyEventRewardMediator>(EASTER_REWARD)});
}
Ref<display::DisplayObject> drawRoadReward(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    // The view is that of the road, but only the reward is opened, with the look that has just a
    // background.
    begin("missions", "heroMove");
    return pictures::pagesOf(setting, {open<EasterDailyEventRewardMediator>(ONLY_BACKGROUND_REWARD)});
}

// The marker has arrived where the player's first mission has brought it.
Ref<display::DisplayObject> drawRoad(const pictures::Setting& setting, const RoadLook& look, std::string_view view,
                                     const std::string& owner, int progress = 31) {
    pictures::startWithCatalogue(setting);
    // With no reward pending the road itself is the subject; begin had set 15000.
    begin("missions", view, [](Value& params) { params.set("pendingReward", 0); });
    // Has to be the name that begin gives the event, since the animation is asked for by name.
    inject<NeedAnimationsModel>()->addAnimation("spring");
    // The key is made from the owner: "OLYMPIC" gives OLYMPIC_DAILY_EVENT_ANIMATION_PROGRESS with
    // 31. It must be set before the popup opens, so that the marker's progress is already known
    // when the road is built.
    inject<FlashParamsService>()->setFlashParams(Value::map({{owner + "_DAILY_EVENT_ANIMATION_PROGRESS", progress}}));
    return pictures::pagesOf(setting, {open<RoadDailyEventMediator>(look)});
}

Ref<display::DisplayObject> drawOneMission(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    // The popup with one mission is given the navigator of a PokerApp made just for this. The
    // mapping has to stand before the popup is opened. drawHalloween, which opens the same
    // mediator, does likewise.
    Context::injector().map<kit::Navigator>(make<PokerApp>()->navigator());
    begin("missionBurst");
    return pictures::pagesOf(setting, {open<MissionBustDailyEventMediator>(MISSION_BUST_LOOK),
                                       open<EasterDailyEventRewardMediator>(BUST_REWARD)});
}
Ref<display::DisplayObject> drawHalloween(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    Context::injector().map<kit::Navigator>(make<PokerApp>()->navigator());
    begin("missions", "halloween2016");
    return pictures::pagesOf(setting, {open<MissionBustDailyEventMediator>(HALLOWEEN_LOOK),
                                       open<EasterDailyEventRewardMediator>(HALLOWEEN_REWARD)});
}
Ref<display::DisplayObject> drawChristmas(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    begin("missions", "christmas");
    // The boxes appear here still closed, next to the missions; drawBoxes shows them opened.
    return pictures::pagesOf(
        setting, {open<MissionsDailyEventMediator>(CHRISTMAS_LOOK), open<ChristmasDailyEventRewardMediator>()});
}

// The middle one was taken.
struct OpenBoxes : ChristmasDailyEventRewardView {
    void initializePopup() override {
        // The base class must go first: it creates the buttons that are collected below.
        ChristmasDailyEventRewardView::initializePopup();
        // The two figures are chips and discount; UNSET marks a box that has no discount.
        const auto box = [](double chips, double discount) {
            return std::make_shared<ChristmasDailyEventBoxResultItemVO>(chips, discount);
        };
        auto result = std::make_shared<ChristmasDailyEventBoxResultVO>();
        // One box won and two left over make up the three on the screen.
        result->won = box(5000, 10);
        result->remains = {box(1000, UNSET), box(2000, 15)};
        std::vector<Ref<MButton>> buttons;
        // The buttons are found by type among all descendants, in the order of the display tree.
        // Index 1 below is the middle box only as long as the three boxes are the first buttons in
        // that order.
        for (const auto& object : contentLayer_->descendants())
            if (const auto button = std::dynamic_pointer_cast<MButton>(object)) buttons.push_back(button);
        // Pressed before the results are shown, so that the view knows which box was taken and can
        // give it the won prize.
        buttons[1]->trigger();
        lockBoxes();
        showResults(result);
        // Moves the animations on by 2, so that the picture shows the opened boxes and not the
        // first moment of the opening.
        motion::mainClock().advance(2);
    }
};
Ref<display::DisplayObject> drawBoxes(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    begin("missions", "christmas");
    // A plain PopupMediator carries the view, so the result comes from OpenBoxes alone and not
    // from an answer to the mediator of the event.
    const auto popup = make<PopupMediator>();
    popup->setView(make<OpenBoxes>());
    return pictures::pagesOf(setting, {popup});
}
Ref<display::DisplayObject> drawChest(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    // Chooses the chest's kind for both pages, the machine and the reward, as they share one
    // event.
    begin("gacha", {}, [](Value& params) { params.set("chestType", "rare"); });
    return pictures::pagesOf(setting, {open<GachaDailyEventMediator>(), open<DailyEventRewardMediator>()});
}
struct Contest : FoolsDayDailyEventView {
    void build() override {
        // The base class builds the contents first; the background and the update need them to be
        // there.
        FoolsDayDailyEventView::build();
        loadBackground();
        update();  // as if the server had answered
    }
};
Ref<display::DisplayObject> drawContest(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    begin("tableReward", {},
          [](Value& params) { params.set("chipsBalance", 123456).set("chipsReward", 10000).set("tablePosition", 3); });
    const auto popup = make<PopupMediator>();
    popup->setView(make<Contest>());
    // The same popup twice: first with the server's answer played by Contest, then as its own
    // mediator opens it.
    return pictures::pagesOf(setting, {popup, open<FoolsDayDailyEventMediator>()});
}
Ref<display::DisplayObject> drawLadder(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    begin("ladder");
    return pictures::pagesOf(setting, {open<LadderDailyEventMediator>()});
}

const pictures::Picture DEFAULT{"event-default", drawDefault}, BURST{"event-burst", drawBurst},
    MATCH{"event-match", drawMatch}, BUY_NOW{"event-buy-now", drawBuyNow}, MISSIONS{"event-missions", drawMissions},
    THANKSGIVING{"event-thanksgiving", drawThanksgiving}, LAST_STEP{"event-last-step", drawLastStep},
    REWARD{"event-reward", drawReward}, ROAD_REWARD{"event-road-reward", drawRoadReward},
    ONE_MISSION{"event-one-mission", drawOneMission}, HALLOWEEN{"event-halloween", drawHalloween},
    CHRISTMAS{"event-christmas", drawChristmas}, BOXES{"event-boxes", drawBoxes}, CHEST{"event-chest", drawChest},
    CONTEST{"event-contest", drawContest}, LADDER{"event-ladder", drawLadder};

using Setting = pictures::Setting;
// The looks are named inside the lambdas, so they are read when a picture is drawn and not while
// this array is initialised. The owner must fit the event: for the hero it equals the
// clientProgressId that begin sets. Labor Day alone replaces the default progress of 31, with 30.
const pictures::Picture ROADS[]{
    {"event-independence",
     [](const Setting& s) { return drawRoad(s, INDEPENDENCE_DAY_ROAD, "independenceDay", "INDEPENDENCE_DAY"); }},
    {"event-olympic", [](const Setting& s) { return drawRoad(s, OLYMPIC_GAMES_ROAD, "olympicGames", "OLYMPIC"); }},
    {"event-columbus", [](const Setting& s) { return drawRoad(s, COLUMBUS_DAY_ROAD, "columbusDay", "COLUMBUS"); }},
    {"event-labor", [](const Setting& s) { return drawRoad(s, LABOR_DAY_ROAD, "laborDay", "LABOR", 30); }},
    {"event-hero", [](const Setting& s) { return drawRoad(s, HERO_ROAD, "heroMove", "heroMove_1"); }}};

}  // namespace
