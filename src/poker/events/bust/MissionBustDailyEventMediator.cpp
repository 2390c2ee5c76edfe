/*
 * Runs the popup of an event with a single mission: one button buys chips, the other closes the
 * popup and may first send the player to a table. offersTable decides whether there is a table to
 * offer, once for the button's label and again at the tap. The mission and its blinds are read
 * from the data model at each use, so after an update of the event refreshMission only has to
 * redraw the row.
 */
#include "poker/events/bust/MissionBustDailyEventMediator.h"

#include "platform/kit/Navigator.h"
#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"
#include "poker/events/EasterDailyEventsTrackerSystem.h"
#include "poker/popups/waiting/DynamicScreen.h"
#include "poker/strings/Strings.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

constexpr int SEATS = 5;
constexpr double LEAST_BLINDS = 10, MOST_BLINDS = 60;  // with which the player sits down at the mission's own table

// How the player comes to a table, by what he has.
struct TableWay {
    std::string_view event, gameType, noChips;
};
constexpr TableWay WATCH{GlobalEvents::SIT_AS_WATCHER, Tracker::GAME_TYPE_HOLDEM_TABLES, "1"},
    SIT{GlobalEvents::SIT_AS_WATCHER_WITH_AUTO_RESERVE, Tracker::GAME_TYPE_HOLDEM_TABLES, "0"},
    PLAY_NOW{GlobalEvents::SIT_BY_PLAY_NOW, Tracker::GAME_TYPE_PLAY_NOW, "0"};

// With a big blind of 100, less than 1,000 chips means watching, 1,000 to 6,000 sitting down, and
// more than that play now. A NaN blind fails both comparisons and so ends at PLAY_NOW. The result
// refers to one of the three constants above, and goOn tells them apart by address, so it must not
// become a copy.
const TableWay& wayFor(double chips, double bigBlind) {
    if (chips < LEAST_BLINDS * bigBlind) return WATCH;
    return chips <= MOST_BLINDS * bigBlind ? SIT : PLAY_NOW;
}

}  // namespace

void MissionBustDailyEventMediator::initialize() {
    view_->yesButton->addEventListener(kit::TRIGGERED, on(this, &MissionBustDailyEventMediator::buyChips));
    view_->noButton->addEventListener(kit::TRIGGERED, on(this, &MissionBustDailyEventMediator::goOn));
    if (offersTable()) view_->noButton->setLabel(Strings::getString("MISSION_BUST_PLAY_NOW"));
    PopupOf::initialize();
    if (isLeaving()) return;
    dataModel_->addEventListener(DataModelEventType::DAILY_EVENT_UPDATED,
                                 on(this, &MissionBustDailyEventMediator::refreshMission));
    inject<EasterDailyEventsTrackerSystem>()->onPopupMissionOpen();
}

void MissionBustDailyEventMediator::refresh() {
    // A newly celebrated event goes first: the reward is then neither checked nor opened in this
    // pass.
    if (!celebrateNewEvent() && hasReward()) openRewardSoon();
    refreshMission();
}

Ref<const EasterDailyEventMissionItemVO> MissionBustDailyEventMediator::mission() const {
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    return event && !event->easterDailyEventMissionItemVOs.empty() ? event->easterDailyEventMissionItemVOs.front()
                                                                   : nullptr;
}

double MissionBustDailyEventMediator::bigBlind() const {
    const auto wanted = mission();
    return wanted ? wanted->minBB : UNSET;
}

// Events of type "missions" go by the pending reward, the others by the completed flag of their
// first mission.
bool MissionBustDailyEventMediator::hasReward() const {
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    if (event->type == "missions") return event->pendingReward > 0;
    return mission() && mission()->isCompleted;
}

bool MissionBustDailyEventMediator::offersTable() const {
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    if (!event || event->rightButtonType != "playNow") return false;
    if (inject<kit::Navigator>()->activeScreenId() != ScreenID::GAME) return true;
    // During a game the look must allow the offer, and the mission must ask for a higher big blind
    // than the table last active. A NaN blind compares as false, so a mission that counts anywhere
    // moves nobody.
    return look_.leavesSmallTables &&
           bigBlind() > pokerModel_->getBigBlindByManagerId(pokerModel_->lastActiveManagerId());
}

void MissionBustDailyEventMediator::refreshMission() {
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    if (isLeaving() || !event) return;
    // renew returns the progress from which the row starts to fill; its first entry belongs to the
    // first mission.
    const std::vector<double> before = shown_.renew(*event);
    if (const auto shown = mission()) view_->setMissionVO(*shown, before.front());
}

void MissionBustDailyEventMediator::goOn() {
    if (isLeaving()) return;
    const double chips = dataModel_->chips(), blind = bigBlind();
    // Null means that the tap just closes the popup, which is tracked as "continue" with nochips
    // "2".
    const TableWay* way = offersTable() ? &wayFor(chips, blind) : nullptr;
    if (way == &SIT) pokerModel_->defaultTable = {blind, chips, SEATS, true};
    if (way) {
        const Ref<const PresetsVO> table = std::make_shared<PresetsVO>(
            PresetsVO{.numberOfSeats = SEATS, .fastSpeed = true, .bigBlind = blind, .buyinMultiplier = LEAST_BLINDS});
        Context::eventDispatcher().emit(way->event, way == &PLAY_NOW ? Any() : Any(table));
        Tracker::setCashGameType(way->gameType);
    }
    Tracker::track("onemission_click", PLACE,
                   Value::map({{"reason", way ? "play_now" : "continue"}, {"nochips", way ? way->noChips : "2"}}));
    closeHandler();
}

}  // namespace poker
