/*
 * Turns changes of the daily event in the data model, and the passing of time, into a state and a
 * countdown for listeners. An update or the end of the countdown leads to evaluate(), which picks
 * the state. The clock compares the time left with the last value and announces only a change.
 */
#include "poker/events/DailyEventsSystem.h"

#include "platform/base/Changes.h"
#include "poker/events/EasterDailyEventsTrackerSystem.h"

namespace poker {

namespace {
constexpr double CLOCK_MS = 100;
}

void DailyEventsSystem::initialize() {
    dataModel_->addEventListener(DataModelEventType::DAILY_EVENT_UPDATED, on(this, &DailyEventsSystem::onUpdated));
    inject<EasterDailyEventsTrackerSystem>();  // hears of every hand from now on
    evaluate();
    clock_.every(CLOCK_MS, on(this, &DailyEventsSystem::countDown));
}

double DailyEventsSystem::remaining() const {
    const auto& event = dataModel_->dailyEventVO();
    return event ? event->dateTo - serverTime_->getServerTime() : UNSET;
}

void DailyEventsSystem::onUpdated() {
    evaluate();
    emit(DAILY_EVENT_JUDGED);
}

void DailyEventsSystem::evaluate() {
    // The negated test also catches NaN, which remaining() gives without an event, so the event
    // below is not null.
    if (!(remaining() > 0)) return setState(NONE);
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    if (event->id != lastId_) {
        setState(NONE);
        lastId_ = event->id;
    }
    setState(event->isEnabled ? ENABLE : DISABLE);
}

void DailyEventsSystem::setState(std::string_view state) {
    if (changes(state_, state)) emit(CHANGE_DAILY_EVENT_STATE);
}

void DailyEventsSystem::countDown() {
    if (state_ == NONE) return;
    const double left = remaining();
    if (left == leftTime_) return;
    // Stored before evaluate(), so that a listener of the state NONE can read from leftTime() that
    // the event ran out.
    leftTime_ = left;
    emit(CHANGE_DAILY_EVENT_TIME);
    if (left > 0) return;
    evaluate();
    serverConnector_->getActualPriceList();  // brings the next event too
}

}  // namespace poker
