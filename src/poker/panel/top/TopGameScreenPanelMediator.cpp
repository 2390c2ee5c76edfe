/*
 * Joins the top panel to the rest of the game. Taps arrive as events of the panel and open popups,
 * the table menu or the chat, several of them with a tracking report first. In the other
 * direction, updates of the data model are turned into progress and passed to the panel. Whether
 * the event button looks active is worked out apart from its progress, because it also depends on
 * the table and must be renewed when that changes.
 */
#include "poker/panel/top/TopGameScreenPanelMediator.h"

#include "poker/core/Constants.h"
#include "poker/core/sound/Sounds.h"
#include "poker/panel/TableActionViewMediator.h"
#include "poker/panel/chat/ChatAndDealerViewForMobileResize.h"
#include "poker/panel/top/TopGameEventButtonComponent.h"
#include "poker/popups/PopupParams.h"
#include "poker/table/PokerModel.h"
#include "poker/table/kinds/Catalogues.h"
#include "poker/table/kinds/Managers.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

constexpr double LIGHTENED_MS = 30000;  // after it has blinked, the slot button still counts as lightened

// 3 of 10 gives 0.3. A target of 0 gives infinity or no number at all, and both become 0 so that
// the bar gets a usable value.
double share(double current, double target) {
    const double ratio = current / target;
    return std::isfinite(ratio) ? ratio : 0;
}

// An event without a type is on no list.
bool isListed(std::span<const std::string_view> types, const Text& type) {
    return type && std::ranges::find(types, *type) != types.end();
}

// None: the bar does not show this kind of event.
std::optional<double> progressOf(const DailyEventVO& event) {
    // Here progress is a place in a ranking: place 1 gives 6/6 = 1, place 4 gives 0.5 and place 7
    // gives 0. A place of 0 or less also counts as no progress.
    if (isListed(DailyEventsConstants::FOOLS_DAY_EVENTS, event.type))
        return event.tablePosition > 0 ? (7 - event.tablePosition) / 6.0 : 0;
    double done = 0;
    for (const auto& mission : event.easterDailyEventMissionItemVOs) done += mission->progress();
    if (event.isMissionBustLogic()) return done;  // it has one mission
    // The mean of three missions: 1, 0.5 and 0 make 0.5. The bust test has to come before this, as
    // its single mission must not be divided by 3.
    if (isListed(DailyEventsConstants::EASTER_EVENTS, event.type)) return done / 3;
    return {};
}

}  // namespace

void TopGameScreenPanelMediator::init() {
    using Bar = TopGameScreenPanelView;
    using Self = TopGameScreenPanelMediator;
    panel_->addEventListener(Bar::TABLE_ACTION_MENU, on(this, &Self::onMenu));
    panel_->addEventListener(Bar::SLOT, on(this, &Self::onSlot));
    panel_->addEventListener(Bar::GET_CHIPS, on(this, &Self::onGetChips));
    panel_->addEventListener(Bar::SETTINGS, on(this, &Self::onSettings));
    panel_->addEventListener(Bar::MISSIONS, on(this, &Self::onMissions));
    panel_->addEventListener(Bar::EASTER, on(this, &Self::onEvent));
    // Set before setView, so the moment when the panel reaches the stage cannot be missed.
    panel_->once(display::ADDED_TO_STAGE, on(this, &Self::onShown));
    setView(panel_);
    dataModel_->addEventListener(DataModelEventType::MISSION_UPDATED, on(this, &Self::refreshMissions));
    dataModel_->addEventListener(DataModelEventType::DAILY_EVENT_UPDATED, on(this, &Self::refreshEvent));
}

void TopGameScreenPanelMediator::onShown() {
    inject<ISoundManager>()->play(Sounds::ZRPOKER_POP_UP_OPEN);
    // The model may have been filled before the listeners were added, so both displays are brought
    // up to date on showing.
    refreshMissions();
    refreshEvent();
}

// What the buttons do.

void TopGameScreenPanelMediator::onMenu(const gpu::Point& place) { menu_->show(place.x, place.y); }

void TopGameScreenPanelMediator::onSlot(double lastBlink) {
    // A blink 12 seconds ago counts as lightened, one 31 seconds ago does not. A button that has
    // never blinked reports minus infinity, which makes the difference infinite and the mode dark.
    const bool isLightened = loop::now() - lastBlink <= LIGHTENED_MS;
    const std::string_view mode = isLightened ? "lightened" : "dark ";  // the reports know it by this name
    Tracker::track("jackpot_slot_menu_open", {}, pokerModel_->lastTableParams().set("mode", mode));
    popupManager_->openPopup("slot-popup");
}

void TopGameScreenPanelMediator::onGetChips() {
    constexpr std::string_view REASON = TrackerEventsReason::BUY_MENU_BTN_CLICK;
    Tracker::track("buy_menu_open_btn_click", {},
                   Value::map({{"reason", REASON}, {"buy_menu_set", dataModel_->buyMenuSet()}}));
    popupManager_->openPopup("buy-chips-popup", BuyChipsPopupParamsVO{true, std::string(REASON)});
}

// Phones have their chat there.
void TopGameScreenPanelMediator::onSettings() {
    // Away from the table the tap does nothing.
    if (chat_->isYouAtTable()) make<ChatAndDealerViewForMobileResize>(chat_);
}

void TopGameScreenPanelMediator::onMissions() {
    Tracker::track("stars_journey_open");
    popupManager_->openPopup("stars-journey-popup");
}

void TopGameScreenPanelMediator::onEvent() {
    Tracker::track("daily_event_open");
    popupManager_->openPopup("daily-event-popup", DailyEventPopupParamsVO{"table_btn_click_game_event"});
}

// What they show.

void TopGameScreenPanelMediator::refreshMissions() {
    const Ref<const JourneyMissionVO> journey = dataModel_->missionVO;
    // Without a journey, or with no mission under way in it, the button is disabled and its star
    // set to 0.
    const auto mission = journey ? journey->subMissionVO : nullptr;
    panel_->setMissionsProgress(mission != nullptr, mission ? share(mission->identsCurrent, mission->identsMust) : 0);
}

void TopGameScreenPanelMediator::refreshEvent() {
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    const auto progress = event ? progressOf(*event) : std::nullopt;
    // No event and an event of a kind without progress look the same to the panel: disabled, with
    // 0.
    panel_->setEasterProgress(progress.has_value(), progress.value_or(0));
    // A new event can bring other stakes, so the active look is worked out again as well.
    refreshActivity();
}

void TopGameScreenPanelMediator::refreshActivity() {
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    // Two kinds of "no" meet here: without an event the answer is a plain false, which greys the
    // button, while an empty answer from isActive leaves the look as it was.
    const auto active = event ? isActive(*event) : false;
    // The layout may have no event button. The optional is tested for having a value, so a false
    // inside it still gets through.
    if (active && panel_->eventBtn()) panel_->eventBtn()->setActive(*active);
}

// The first mission alone sets the limit. The table is looked up by the last active id, first
// among the cash tables, then among the tournaments; if neither fits the event, the answer is
// false.
std::optional<bool> TopGameScreenPanelMediator::isActive(const DailyEventVO& event) const {
    if (event.easterDailyEventMissionItemVOs.empty()) return false;
    const auto& mission = *event.easterDailyEventMissionItemVOs.front();
    const bool isByBuyin = event.view == "minBuyin";
    const std::string& id = pokerModel_->lastActiveManagerId();
    const auto cash = inject<Managers>()->getManagerById(id);
    if (cash && event.isMissionBustLogic())
        return isByBuyin ? std::nullopt : std::optional(cash->bigBlind >= mission.minBB);
    const auto& tournaments = pokerModel_->tableOfSngManagers();
    // The list of tournaments may be absent.
    const auto tournament = tournaments ? tournaments->findById(id) : nullptr;
    if (tournament && event.type == "missionBurst")
        return isByBuyin ? std::optional(tournament->buyin >= mission.minBuyIn) : std::nullopt;
    return false;
}

}  // namespace poker
