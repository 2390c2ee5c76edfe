/*
 * Turns the slot event's end date into an on/off flag, checked on data updates and every 100 ms,
 * since time runs out without an update. Only a change is announced and fetches the prices again.
 */
#include "poker/minigames/slot/SlotEventsSystem.h"

namespace poker {

namespace {

constexpr double POLL_MS = 100;

}  // namespace

void SlotEventsSystem::initialize() {
    dataModel_->addEventListener(DataModelEventType::SLOT_EVENT_UPDATED, on(this, &SlotEventsSystem::evaluate));
    poll_.every(POLL_MS, on(this, &SlotEventsSystem::evaluate));
    evaluate();
}

void SlotEventsSystem::evaluate() {
    const auto& event = dataModel_->slotEventVO();
    const bool isOn = event && event->dateTo - serverTime_->getServerTime() > 0;
    if (enabled_ == isOn) return;
    enabled_ = isOn;
    emit(CHANGE_SLOT_EVENT_STATE);
    serverConnector_->getActualPriceList();
}

}  // namespace poker
