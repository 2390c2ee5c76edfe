/*
 * Brings the start windows up once two independent signals have arrived, and answers whether some
 * of them are due. The server and the lobby each set their own flag and then try to show, so their
 * order does not matter. onStartLoading() has to come first in a loading, since it clears both
 * flags.
 */
#include "poker/popups/ShowWindowsInStartService.h"

#include "poker/table/RateUsService.h"

namespace poker {

void ShowWindowsInStartService::onStartLoading() {
    needShowWindowInStart_ = true;
    serverIsJustLoaded_ = lobbyIsJustLoaded_ = false;
}

void ShowWindowsInStartService::onServerIsJustLoaded() {
    serverIsJustLoaded_ = true;
    showWindows();
}

void ShowWindowsInStartService::onLobbyIsJustLoaded() {
    lobbyIsJustLoaded_ = true;
    showWindows();
}

// needShowWindowInStart_ is not looked at here. A repeated signal runs the function again, which
// has to ask isNeedShowStartWindowOnShowLobby() itself.
void ShowWindowsInStartService::showWindows() const {
    if (isLoaded()) showStartWindowsFunction();
}

void ShowWindowsInStartService::onLogin() {
    // The stored count belongs to the stored date. On a new day it is taken as 0, so 1 is written
    // together with the new date; the third login of a day reads 2 and writes 3.
    const int count =
        flashParams_->isToday(DATE_OF_LOGIN) ? base::integer(flashParams_->flag(COUNTS_OF_LOGIN_IN_THIS_DATE)) : 0;
    Value flags = Value::map({{std::string(COUNTS_OF_LOGIN_IN_THIS_DATE), count + 1}});
    if (!flashParams_->isToday(DATE_OF_LOGIN)) flags.set(DATE_OF_LOGIN, flashParams_->today());
    flashParams_->setFlashParams(flags);
}

bool ShowWindowsInStartService::isNeedShowWaitHandPopup() const {
    // The limit counts too: with the default of 10, the tenth login still gets the popup and the
    // eleventh does not.
    return dataModel_->loginCount <= flashVars_->number("count_sessions_for_wait_next_handler", 10);
}

bool ShowWindowsInStartService::isNeedShowRateUs() {
    return !flashParams_->isToday(SHOW_RATE_US_DATE) && !inject<RateUsService>()->hasRated() &&
           dataModel_->daysInGame > flashVars_->number("show_change_tables_days_in", 1);
}

bool ShowWindowsInStartService::isNeedShowGetStatusPopupInLobby() {
    return !isSet(SHOW_GET_STATUS_POPUP_IN_LOBBY) && dataModel_->loginCount > 1;
}

}  // namespace poker
