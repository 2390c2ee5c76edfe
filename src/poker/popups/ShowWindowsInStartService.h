// Remembers which windows the player has seen, on the server, so that each comes once a loading, once a day or once
// ever on all of his devices.
#pragma once

#include "platform/base/Convert.h"
#include "poker/server/answers/FlashParamsService.h"

namespace poker {

// Keeps two kinds of memory: plain members for the present loading, and flags in
// FlashParamsService for what must last longer. Asking changes nothing, so whoever shows a window
// must also call its onShow method, or the same window is due again at the next question.
class ShowWindowsInStartService : public Object {
public:
    // Flags that others read too.
    static constexpr std::string_view DATE_OF_LOGIN = "DATE_OF_LOGIN",
                                      COUNTS_OF_LOGIN_IN_THIS_DATE = "COUNTS_OF_LOGIN_IN_THIS_DATE",
                                      SHOW_RATE_US_DATE = "SHOW_RATE_US_DATE",
                                      SHOW_DAILY_EVENT_POPUP_IN_LOBBY_DATE = "SHOW_DAILY_EVENT_POPUP_IN_LOBBY_DATE",
                                      SHOW_GACHA_POPUP_IN_LOBBY_DATE = "SHOW_GACHA_POPUP_IN_LOBBY_DATE",
                                      SHOW_GET_STATUS_POPUP_IN_LOBBY = "SHOW_GET_STATUS_POPUP_IN_LOBBY",
                                      SHOW_BRACELET_HELLO_DATE = "SHOW_BRACELET_HELLO_DATE",
                                      AUTO_FILL_IN = "AUTO_FILL_IN", AUTO_BUY_IN = "AUTO_BUY_IN";

    // Runs whenever the lobby is shown or the game server answers, once both have happened in this loading.
    Handler showStartWindowsFunction;
    // Until this has run, needShowWindowInStart_ is false and no start window counts as due.
    void onStartLoading();
    void onShowWindowInStart() { needShowWindowInStart_ = false; }
    void onServerIsJustLoaded();
    void onLobbyIsJustLoaded();
    bool isLoaded() const { return serverIsJustLoaded_ && lobbyIsJustLoaded_; }
    bool isNeedShowStartWindowOnShowLobby() const { return needShowWindowInStart_; }  // not shown in this loading

    void onLogin();  // counts the logins of the day
    // Reads the count without comparing its date, so it stands for today once onLogin() has run
    // today.
    double getLoginCountsInThisDay() { return base::real(flashParams_->flag(COUNTS_OF_LOGIN_IN_THIS_DATE)); }
    bool isPayUser() const { return dataModel_->payCount > 0; }
    bool isNeedShowWaitHandPopup() const;

    // Once a day.
    bool isNeedShowRateUs();
    // Stores today's date under the key. Nothing has to be reset later: on the next day isToday()
    // no longer matches and the question answers yes again.
    void onShowRateUs() { flashParams_->setToday(SHOW_RATE_US_DATE); }
    bool isNeedShowDailyEventPopupInLobby() { return !flashParams_->isToday(SHOW_DAILY_EVENT_POPUP_IN_LOBBY_DATE); }
    void onShowDailyEventPopupInLobby() { flashParams_->setToday(SHOW_DAILY_EVENT_POPUP_IN_LOBBY_DATE); }
    bool isNeedShowGachaPopupInLobby() { return !flashParams_->isToday(SHOW_GACHA_POPUP_IN_LOBBY_DATE); }
    void onShowGachaPopupInLobby() { flashParams_->setToday(SHOW_GACHA_POPUP_IN_LOBBY_DATE); }
    // Leaves a mark without a question of its own here; the key is public for those who need to
    // ask.
    void onShowBraceletTournamentHello() { flashParams_->setToday(SHOW_BRACELET_HELLO_DATE); }

    // Once ever.
    bool isNeedShowGetStatusPopupInLobby();
    // Nothing in this class takes such a flag back, so after this the popup stays away for good.
    void onShowGetStatusPopupInLobby() { set(SHOW_GET_STATUS_POPUP_IN_LOBBY); }
    // The welcome questions run the other way round from the isNeedShow ones: true means that the
    // popup has been seen, so it is due on false.
    bool isStarsJourneyWelcomePopupShow() { return isSet(STARS_JOURNEY); }
    void onStarsJourneyWelcomePopupShow() { set(STARS_JOURNEY); }
    bool isRushPokerWelcomePopupShow() { return isSet(RUSH_POKER); }
    void onRushPokerWelcomePopupShow() { set(RUSH_POKER); }
    bool isBraceletTournamentWelcomePopupShow() { return isSet(BRACELET_TOURNAMENT); }
    void onBraceletTournamentWelcomePopupShow() { set(BRACELET_TOURNAMENT); }
    // Separate from SHOW_BRACELET_HELLO_DATE, which wears off after its day, while this one stays.
    void onShowBraceletTournamentCabinetFromHello() { set(COMPLETE_BRACELET_HELLO); }

private:
    // These texts are the keys that the flags are stored under. With a changed text the old flag
    // is no longer found, and players would get that welcome again.
    static constexpr std::string_view STARS_JOURNEY = "STARS_JOURNEY_WELCOME_POPUP_SHOW",
                                      RUSH_POKER = "RUSH_POKER_WELCOME_POPUP_SHOW",
                                      BRACELET_TOURNAMENT = "BRACELET_TOURNAMENT_WELCOME_POPUP_SHOW",
                                      COMPLETE_BRACELET_HELLO = "HAS_SHOW_COMPLETE_BRACELET_HELLO";

    bool isSet(std::string_view key) { return base::flag(flashParams_->flag(key)); }
    void set(std::string_view key) { flashParams_->setFlashParams(Value::map({{std::string(key), true}})); }
    void showWindows() const;

    Inject<DataModel> dataModel_;
    Inject<FlashParamsService> flashParams_;
    Inject<FlashVars> flashVars_;
    bool needShowWindowInStart_ = false, serverIsJustLoaded_ = false, lobbyIsJustLoaded_ = false;
};

}  // namespace poker
