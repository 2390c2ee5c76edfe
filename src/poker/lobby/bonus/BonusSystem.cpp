/*
 * Checks the server's bonus record and passes it on to one HourlyBonus. A claim there comes back
 * as an event, goes to the server, and the answer leads to update(), which reads the record again.
 */
#include "poker/lobby/bonus/BonusSystem.h"

namespace poker {

namespace {

// Without a step nothing fills up, and the views would show nonsense.
bool isBonus(const Ref<const HourlyBonusVO>& vo) {
    return vo && vo->time >= 1 && vo->time_per_step >= 1 && vo->amount_per_step >= 1 && vo->max_time >= 1;
}

}  // namespace

void BonusSystem::initialize() {
    if (!isBonus(dataModel_->hourlyBonusVO())) return;
    // A later login keeps the object, so collect() is subscribed once and a claim sends one
    // request.
    if (!hourlyBonus) {
        hourlyBonus = make<HourlyBonus>();
        hourlyBonus->addEventListener(HourlyBonus::CLAIM, on(this, &BonusSystem::collect));
    }
    // Filled before the event, so that listeners read real values.
    update();
    initialized = true;
    emit(INITIALIZE);
}

void BonusSystem::collect() { serverConnector_->claimHourlyBonus({.callback = on(this, &BonusSystem::update)}); }

void BonusSystem::update() {
    if (const auto& bonusVO = dataModel_->hourlyBonusVO(); isBonus(bonusVO)) hourlyBonus->update(*bonusVO);
}

}  // namespace poker
