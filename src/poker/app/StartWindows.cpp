/*
 * start() hands show() to the start window service and subscribes the other handlers to game,
 * screen, store and daily event notices. show() runs the greeting in a fixed order, first windows,
 * then daily event, then inbox, and some steps end it early. Many windows are queued with a
 * priority instead of being opened at once, and the service is told what has been put forward.
 * What must survive a restart lies in the shared Greeting; TempModel carries the marks of a visit
 * to the table.
 */
#include "poker/app/StartWindows.h"

#include "poker/app/Connection.h"
#include "poker/app/PokerApp.h"
#include "poker/app/TableEntry.h"
#include "poker/core/Constants.h"
#include "poker/events/IDailyEventsSystem.h"
#include "poker/minigames/gacha/GachaSystem.h"
#include "poker/model/IVipClubSystem.h"
#include "poker/model/TempModel.h"
#include "poker/model/TutorialModel.h"
#include "poker/model/records/PromoUtil.h"
#include "poker/popups/PopupParams.h"
#include "poker/popups/PopupTypes.h"
#include "poker/popups/waiting/DynamicScreen.h"
#include "poker/server/answers/FlagLists.h"
#include "poker/server/answers/FlashParamsService.h"
#include "poker/table/RateUsService.h"

namespace poker {

namespace {

constexpr double SUPER_SALE_DELAY = 7000;
constexpr std::string_view AUTO{TrackerEventsReason::GAME_EVENT_AUTO};
constexpr std::string_view DAILY_EVENT = "daily-event-popup", DAILY_REWARD = "daily-event-reward-popup";

// Which queued window comes first.
enum Priority { OFFER = -2, TABLE_DESIGN = -3, VIP = -5, DESIGN_AFTER_GAME = -6, EVENT = -8, INBOX = -10 };

struct Greeting : Object {  // outlives a restart
    // Used up by the next show() that gets past its first check.
    bool isSkipped = false;
    // Logins to be taken off loginCount again; show() subtracts them and sets this back to 0.
    int forgottenLogins = 0;
};

const DailyEventPopupParamsVO AUTO_EVENT{std::string(AUTO)};

bool isConnected() { return inject<Connection>()->state() == Connection::State::NORMAL; }

bool isOfferedOnReturn(std::string_view type) {
    return std::ranges::count(PromoType::welcomePromos, type) + std::ranges::count(PromoType::paidPromos, type) > 0;
}

// In which the player collects what he has won; none when nothing waits, or when he sees it already.
std::string_view rewardPopup(const DailyEventVO& event, const PopupManager& popups) {
    const auto& missions = event.easterDailyEventMissionItemVOs;
    // In these two views the reward is collected in the event window itself, so no separate reward
    // window is named for them.
    const bool isOnPath = event.view == "independenceDay" || event.view == "laborDay";
    const bool hasReward =
        event.pendingReward > 0 || (event.type == "missionBurst" && !missions.empty() && missions.front()->isCompleted);
    // The order of these checks matters. An open reward window rules out everything else. A
    // pending box then wins even over an open event window, while an ordinary reward gives way to
    // it. With view "laborDay", a pending reward of 5, no box and neither window open, the result
    // is DAILY_EVENT; with a box it is DAILY_REWARD.
    if (popups.isOpenPopup(DAILY_REWARD)) return {};
    if (event.pendingBox) return DAILY_REWARD;
    if (!hasReward || popups.isOpenPopup(DAILY_EVENT)) return {};
    return isOnPath ? DAILY_EVENT : DAILY_REWARD;
}

}  // namespace

void StartWindows::skipNextTime() { loop::shared<Greeting>().isSkipped = true; }
void StartWindows::forgetLastLogin() { ++loop::shared<Greeting>().forgottenLogins; }

void StartWindows::start() {
    windows_->showStartWindowsFunction = on(this, &StartWindows::show);
    pokerModel_->addEventListener(PokerEvent::INVITATION, on(this, &StartWindows::onInvitation));
    pokerModel_->addEventListener(PokerEvent::INVITE_ADD_TO_FRIEND, on(this, &StartWindows::onFriendRequest));
    pokerModel_->addEventListener(PokerEvent::START_GAME, on(this, &StartWindows::onStartGame));
    app_->navigator()->addEventListener(kit::CHANGE, on(this, &StartWindows::onScreen));
    storeSystem_->addEventListener(StoreSystemEventType::NEW_PROMO, on(this, &StartWindows::onNewPromo));
    inject<IDailyEventsSystem>()->addEventListener(IDailyEventsSystem::DAILY_EVENT_JUDGED,
                                                   on(this, &StartWindows::onDailyEvent));
}

void StartWindows::show() {
    // This check comes before the Greeting is touched, so a call that is turned away leaves the
    // skip mark and the forgotten logins for the next one.
    if (!app_->isShown(ScreenID::LOBBY) || !isConnected() || tempModel_->preventPopupsOnExitToLobby) return;
    Greeting& greeting = loop::shared<Greeting>();
    // With a loginCount of 7 and 2 forgotten logins the count becomes 5, and the exchange to 0
    // keeps a later call from subtracting them again. It stands before the skip check so that a
    // skipped greeting still corrects the count.
    dataModel_->loginCount = dataModel_->loginCount - std::exchange(greeting.forgottenLogins, 0);
    // A skipped greeting is reported to the service like one that took place, and the mark is
    // cleared so that it works once.
    if (std::exchange(greeting.isSkipped, false)) return windows_->onShowWindowInStart();
    if (windows_->isNeedShowStartWindowOnShowLobby()) {
        // False means that the tutorial or the status window has just been opened; the daily event
        // and the inbox then stay away.
        if (!showFirstWindows()) return;
    } else if (inject<RateUsService>()->gameTableHasShow && windows_->isNeedShowRateUs() &&
               flashVars_->getBoolean("show_change_tables_after_game")) {
        // The way back from a table: the first windows are not due, a table has been shown, and
        // both the service and the flag allow the offer of another design.
        popupManager_->addRequest("change-table-popup", ChangeTableVO{std::string(ChangeTableVO::AUTO_OPEN_AFTER_GAME)},
                                  DESIGN_AFTER_GAME);
        windows_->onShowRateUs();
    }
    showDailyEvent();
    showInbox();
}

bool StartWindows::isInterrupted() const {
    const auto notice = dataModel_->noticeVO();
    return notice && notice->disable;
}

// An interruption of the service holds the tutorial back, and so does a table that has already
// been shown.
bool StartWindows::isTutorialDue() const {
    return !isInterrupted() && inject<TutorialModel>()->isAvailableTutorial() &&
           !inject<RateUsService>()->gameTableHasShow;
}

bool StartWindows::showFirstWindows() {
    // The notice does not end the greeting. It makes isTutorialDue() false below, but the
    // remaining windows can still follow it.
    if (isInterrupted()) {
        popupManager_->addRequest("service-notification-popup");
        windows_->onShowWindowInStart();
    }
    if (isTutorialDue()) {
        popupManager_->openPopup("lobby-tutorial");
        windows_->onShowWindowInStart();
        // Arranged now for the table the player will reach later, where TableEntry::onTable()
        // makes the offer.
        inject<TableEntry>()->offerNextHand();
        app_->setLocked(false);
        return false;
    }
    // Like the tutorial, this window is opened directly and ends the greeting, where the later
    // ones go into the queue.
    if (windows_->isNeedShowGetStatusPopupInLobby()) {
        popupManager_->openPopup("status-get-popup", StatusGetPopupParamsVO{true, "first_status"});
        windows_->onShowGetStatusPopupInLobby();
        return false;
    }
    if (dataModel_->noticePopup()) {
        popupManager_->addRequest("notice-popup", AUTO_EVENT);
        windows_->onShowWindowInStart();
    }
    const std::string_view gacha = inject<GachaSystem>()->state();
    if (gacha != GachaSystem::STATE_NONE && gacha != GachaSystem::STATE_DONE &&
        windows_->isNeedShowGachaPopupInLobby()) {
        popupManager_->addRequest("gacha-popup", GachaPopupParamsVO{std::string(AUTO)});
        // Two separate reports: one for the start windows in general, one for the gacha window's
        // own condition.
        windows_->onShowWindowInStart();
        windows_->onShowGachaPopupInLobby();
    }
    offer();
    showVipClub();
    return true;
}

// One of the three.
void StartWindows::offer() {
    // A current promotion comes before the other two. Its reason carries the promotion's name, so
    // one called "spring" is reported as "login_spring".
    if (const auto promo = storeSystem_->getCurrentPromoVO()) {
        openPromo(promo->type.value_or(""), "login_" + promo->name.value_or(""), OFFER);
        windows_->onShowWindowInStart();
    } else if (windows_->isPayUser() && !inject<RateUsService>()->gameTableHasShow) {
        // For paying players who have not yet been at a table; anyone else may get the change of
        // table design instead.
        popupManager_->addRequest("buy-chips-popup",
                                  BuyChipsPopupParamsVO{true, std::string(TrackerEventsReason::BUY_MENU_AUTO_LOGIN)},
                                  OFFER);
        windows_->onShowWindowInStart();
    } else if (windows_->isNeedShowRateUs() && flashVars_->getBoolean("show_change_tables_on_load")) {
        popupManager_->addRequest("change-table-popup",
                                  ChangeTableVO{std::string(ChangeTableVO::AUTO_OPEN_AFTER_LOADER)}, TABLE_DESIGN);
        windows_->onShowRateUs();
    }
}

void StartWindows::showVipClub() {
    const auto club = inject<IVipClubSystem>();
    const bool isNewToday = club->needShowPopupInLobby();
    if (club->isActive()) {
        const double now = inject<IServerTimeModel>()->getServerTime(), left = dataModel_->vipExpiration - now;
        // Under 24 hours left is enough by itself, while under three days counts just when the
        // club window is new today. With two days left and the window not new, it still appears if
        // the next bonus is less than an hour away.
        const bool endsSoon = left < MeasurementUnits::SECONDS_IN_24HOURS ||
                              (left < 3 * MeasurementUnits::SECONDS_IN_24HOURS && isNewToday);
        if (!endsSoon && !(dataModel_->vipNextBonus - now < MeasurementUnits::SECONDS_IN_HOUR)) return;
    } else {
        // The days without membership must lie from first up to, but not including, end. A player
        // on his first day in the game with no expiration on record gets 2 and 4, so days 2 and 3
        // qualify; one who has played longer and was a member before gets days 1 to 4.
        const int days = club->nonActiveDayInCount(), first = dataModel_->daysInGame > 1 ? 1 : 2,
                  end = dataModel_->vipExpiration > 0 ? 5 : 4;
        if (!isNewToday || days < first || days >= end) return;
    }
    popupManager_->addRequest("vip-club-popup", VipClubPopupVO{"lobby_vip"}, VIP);
    // Reached just when the window has been queued, so the early returns above do not use up
    // today's showing.
    club->popupHasShowInLobby();
}

void StartWindows::showDailyEvent() {
    const std::string_view state = inject<IDailyEventsSystem>()->state();
    const auto event = dataModel_->dailyEventVO();
    if (state == IDailyEventsSystem::NONE || !event) return;
    // Three ways to be due: the event asks for every login, its state is DISABLE, or it is ENABLE
    // and the service still wants the window shown. The service is not asked in the first two
    // cases.
    const bool isDue = event->displayOnEveryLogin || state == IDailyEventsSystem::DISABLE ||
                       (state == IDailyEventsSystem::ENABLE && windows_->isNeedShowDailyEventPopupInLobby());
    if (!isDue) return;
    popupManager_->addRequest(DAILY_EVENT, AUTO_EVENT, EVENT);
    windows_->onShowWindowInStart();
    windows_->onShowDailyEventPopupInLobby();
}

void StartWindows::showInbox() {
    const auto bonus = dataModel_->dailyBonusVO();
    // The flag holds the bonus step whose animation has been played. The inbox is queued as long
    // as it differs from the present step, and the loose comparison allows the flag to be of
    // another type than the step.
    const Value& seen = inject<FlashParamsService>()->flag("DAILY_BONUS_ANIMATION_STEP");
    if (bonus && !base::looseEquals(seen, bonus->step)) popupManager_->addRequest("inbox-popup", {}, INBOX);
}

// Promotions.

void StartWindows::openPromo(const std::string& type, const std::string& reason, int priority) {
    const std::string popup = promoPopupType(type);
    // A type without a window gives an empty name and is dropped. A window already asked for is
    // not queued twice, though promotions can come from the login, the store and the return to the
    // lobby.
    if (popup.empty() || popupManager_->queue().isAskedFor(popup)) return;
    // The condition travels with the request, so that an offer which has ended while it waited can
    // be told from one that still stands. It holds its own store reference and name because it
    // outlives this call.
    popupManager_->addRequest(popup, PromoPopupParamsVO{reason, true}, priority,
                              [store = storeSystem_, popup] { return store->isOffered(popup); });
    if (const auto promo = storeSystem_->getCurrentPromoVO()) PromoUtil::sendPromoPopupOpenEvent(*promo, reason);
}

// What the login itself brings is offered among the windows of the start.
void StartWindows::onNewPromo(std::string type) {
    if (isConnected()) openPromo(type, std::string(TrackerEventsReason::PROMO_NEW_PROMO));
}

void StartWindows::onScreen() {
    if (!app_->isShown(ScreenID::LOBBY)) {
        // Cleared on any screen but the lobby, so the ban covers one arrival there and has to be
        // set anew for another.
        tempModel_->preventPopupsOnExitToLobby = false;
        return;
    }
    const auto promo = storeSystem_->getCurrentPromoVO();
    const bool isBack = tempModel_->gameScreenHasOpen && !tempModel_->preventPopupsOnExitToLobby && isConnected();
    if (!isBack || !promo || !isOfferedOnReturn(promo->type.value_or(""))) return;
    openPromo(*promo->type, "exit_to_lobby_" + promo->name.value_or(""));
    // Cleared once a promotion has greeted the player, so the same return does not bring it twice.
    // showReward() reads this mark too, and from then on queues its window instead of opening it.
    tempModel_->gameScreenHasOpen = false;
}

void StartWindows::onStartGame() { superSale_.after(SUPER_SALE_DELAY, on(this, &StartWindows::askForSuperSale)); }

void StartWindows::askForSuperSale() {
    // Dropped before the request goes out, so that an earlier sale cannot be mistaken for the
    // answer.
    dataModel_->superSalePromoVO = nullptr;
    inject<ServerConnector>()->triggerActions_call(std::string(PromoType::SUPER_SALE));
}

// Undoes both halves of the sale: the promotion already received and the request still waiting for
// its delay of 7000 ms.
void StartWindows::cancelSuperSale() {
    dataModel_->superSalePromoVO = nullptr;
    superSale_.cancel();
}

// Friends.

void StartWindows::onInvitation(Ref<Invitation> invitation) {
    const std::string sender = base::text(invitation->VO()->payload, "id").value_or("");
    const bool isReady = app_->isShown(ScreenID::LOBBY) || app_->isShown(ScreenID::GAME);
    // An invitation that arrives on another screen is dropped without recording a time, so it does
    // not count against the sender's next one.
    if (!isReady || !invitations_.isCanShowInviteFromUser(sender)) return;
    invitations_.setShowInviteTime(sender);
    // The map keeps the newest invitation of each sender. The one it pushes out is marked as
    // replaced, and its queued request, which still holds it, sees that mark.
    if (const auto last = std::exchange(latest_[sender], invitation)) last->isReplaced = true;
    popupManager_->addRequest("invitation-popup", InvitationPopupParamsVO{invitation}, 0,
                              [invitation] { return invitation->isWanted(); });
}

void StartWindows::onFriendRequest(AddToFriendsInvitation invitation) {
    popupManager_->addRequest("confirmation-add-to-friends-popup",
                              AddToFriendPopupsParamsVO{std::make_shared<AddToFriendsInvitation>(invitation)});
}

// The daily event goes on while the player plays.

// Behind the offer, when one has greeted him on his way back from the table.
void StartWindows::showReward(std::string_view popup) {
    // While the mark of the game screen stands, the window opens at once. Otherwise it is queued,
    // provided that a table has been shown and the window has not been asked for yet.
    if (tempModel_->gameScreenHasOpen) return void(popupManager_->openPopup(popup, AUTO_EVENT));
    if (!inject<RateUsService>()->gameTableHasShow || popupManager_->queue().isAskedFor(popup)) return;
    // The reward is judged again through rewardPopup(), since it may have been collected, or its
    // window opened, while the request waited.
    popupManager_->addRequest(popup, AUTO_EVENT, EVENT, [data = dataModel_, popups = popupManager_] {
        const auto event = data->dailyEventVO();
        return event && !rewardPopup(*event, *popups).empty();
    });
}

void StartWindows::onDailyEvent() {
    const auto event = dataModel_->dailyEventVO();
    if (!event) return;
    if (const std::string_view popup = rewardPopup(*event, *popupManager_); !popup.empty()) showReward(popup);
    // After a purchase the ladder event opens its window if its animation has not been shown yet.
    // This stands after the reward step because that step may itself have opened or queued the
    // event window, which the last two checks then find.
    if (event->type == "ladder" && tempModel_->hasBuyComplete &&
        !inject<NeedAnimationsModel>()->hasAnimated(event->name.value_or("")) &&
        !popupManager_->isOpenPopup(DAILY_EVENT) && !popupManager_->queue().isInQueue(DAILY_EVENT))
        popupManager_->openPopup(DAILY_EVENT, AUTO_EVENT);
}

}  // namespace poker
