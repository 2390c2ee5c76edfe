/*
 * Polls the membership and the reward, compares them with what was told last and emits an event
 * when one has changed. Starting up also counts the days without a membership, at most once a day.
 * That count and the marks of what has been done live in the player's flags, so they outlast a
 * session. A change of membership goes through chooseFelt before its event is sent, so listeners
 * find the felt already chosen.
 */
#include "poker/vip/VipClubSystem.h"

#include "platform/base/Changes.h"
#include "poker/server/answers/FlashParamsService.h"
#include "poker/table/RateUsService.h"
#include "poker/tracking/ILoggerService.h"

namespace poker {

namespace {

constexpr double POLL = 100;
constexpr char LAST_NON_ACTIVE_DATE[] = "LAST_NON_ACTIVE_DATE", NON_ACTIVE_DAY_IN_COUNT[] = "NON_ACTIVE_DAY_IN_COUNT",
               SHOW_POPUP_IN_LOBBY_DATA[] = "SHOW_POPUP_IN_LOBBY_DATA",
               UPDATE_TABLE_FOR_ACTIVE_VIP[] = "UPDATE_TABLE_FOR_ACTIVE_VIP",
               UPDATE_TABLE_FOR_NON_ACTIVE_VIP[] = "UPDATE_TABLE_FOR_NON_ACTIVE_VIP";

}  // namespace

void VipClubSystem::initialize() {
    poll_.every(POLL, on(this, &VipClubSystem::onTimer));
    if (isActive()) return forgetInactiveDays();
    if (flashParams_->isToday(LAST_NON_ACTIVE_DATE)) return;
    // The first start of a day without a membership raises the count and clears the lobby popup's
    // mark. With a count of 1 a former member still gets the cabinet; from 2 on he is treated as a
    // stranger.
    flashParams_->setFlashParams(Value::map({{SHOW_POPUP_IN_LOBBY_DATA, ""},
                                             {LAST_NON_ACTIVE_DATE, flashParams_->today()},
                                             {NON_ACTIVE_DAY_IN_COUNT, nonActiveDayInCount() + 1}}));
}

void VipClubSystem::onTimer() {
    const bool isMember = isActive(), hasReward = isMember && isBonusComplete();
    // isMember_ is empty before the first look, so that look counts as a change too. The new value
    // has to be stored by now, as chooseFelt reads it.
    if (changes(isMember_, isMember)) {
        chooseFelt();
        emit(CHANGE_VIP_STATE_EVENT);
    }
    if (changes(hasReward_, hasReward)) emit(CHANGE_REWARD_STATE_EVENT);
}

// The club's own felt comes and goes with the membership, once each; then the player's choice stands.
void VipClubSystem::chooseFelt() {
    const bool isMember = *isMember_;
    if (isMember) forgetInactiveDays();
    // Setting one mark clears the other: a member who picks another felt keeps it until the
    // membership has ended and begun again.
    if (base::flag(flashParams_->flag(isMember ? UPDATE_TABLE_FOR_ACTIVE_VIP : UPDATE_TABLE_FOR_NON_ACTIVE_VIP)))
        return;
    // When a membership ends, the default felt comes back only if the club's own is still in use.
    if (isMember || rateUsService_->getCurrentTable() == RateUsService::VIP_TABLE) {
        logger_->debugch("crash_vip", "onVipStateChange", isMember ? "isActive" : "not isActive");
        rateUsService_->setCurrentTable(isMember ? RateUsService::VIP_TABLE : RateUsService::DEFAULT_TABLE);
    }
    flashParams_->setFlashParams(
        Value::map({{UPDATE_TABLE_FOR_ACTIVE_VIP, isMember}, {UPDATE_TABLE_FOR_NON_ACTIVE_VIP, !isMember}}));
}

void VipClubSystem::forgetInactiveDays() {
    // Already forgotten, which spares a write to the flags.
    if (flashParams_->flag(LAST_NON_ACTIVE_DATE) == Value("")) return;
    flashParams_->setFlashParams(Value::map({{LAST_NON_ACTIVE_DATE, ""}, {NON_ACTIVE_DAY_IN_COUNT, 0}}));
}

bool VipClubSystem::needShowPopupInLobby() const { return !flashParams_->isToday(SHOW_POPUP_IN_LOBBY_DATA); }
void VipClubSystem::popupHasShowInLobby() { flashParams_->setToday(SHOW_POPUP_IN_LOBBY_DATA); }
int VipClubSystem::nonActiveDayInCount() const { return base::integer(flashParams_->flag(NON_ACTIVE_DAY_IN_COUNT)); }

}  // namespace poker
