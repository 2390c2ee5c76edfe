/*
 * Turns what the server pushes beside the play into changes of models, popups and counters.
 * ServiceEntity listens to the game link, starts its timer at the login, stops at a failure, and
 * passes packets on according to their sender. ServiceActionProcessor finds the class of an action
 * and calls the take() for it, which writes to dataModel_, asks for a popup or informs another
 * service. The PokerModel is held weakly and locked at each use, so whatever needs it is left out
 * once it is gone.
 */
#include "poker/app/ServiceEntity.h"

#include "platform/base/Log.h"
#include "poker/minigames/gacha/GachaSystem.h"
#include "poker/minigames/journey/ServiceUpdateJourneyMission.h"
#include "poker/model/Notifications.h"
#include "poker/model/SettingsModel.h"
#include "poker/model/TempModel.h"
#include "poker/model/UpdateControlPanelController.h"
#include "poker/popups/PopupManager.h"
#include "poker/popups/PopupTypes.h"
#include "poker/store/StoreSystem.h"
#include "poker/strings/Strings.h"
#include "poker/table/CroupierEntity.h"
#include "poker/table/IGameScreen.h"
#include "poker/table/PokerModel.h"
#include "poker/table/TableEntity.h"
#include "poker/table/kinds/ManagerEntity.h"
#include "poker/tracking/KtrAdapter.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

// A tracker that fails must not hold up what the server has pushed.
void track(std::string_view event, const Value& params) {
    loop::Loop::current().guard([&] { Tracker::track(event, {}, params); });
}

}  // namespace

ServiceEntity::ServiceEntity(PokerModel& model)
    : link_(model.gameLinkService()), processor_(make<ServiceActionProcessor>(model)) {
    for (const std::string_view event : {GameLinkService::PACKET, GameLinkService::SERVICE})
        link_->addEventListener(event, on(this, &ServiceEntity::onPacket));
    link_->addEventListener(GameLinkService::AUTH_OK, on(this, &ServiceEntity::start));
    for (const std::string_view event : GameLinkService::FAILURES)
        link_->addEventListener(event, on(this, &ServiceEntity::stop));
}

void ServiceEntity::start() {
    // A second login ends the earlier timer first, so that only one runs.
    stop();
    timer_.every(ACCOUNT_INTERVAL, on(this, &ServiceEntity::ask));
}

void ServiceEntity::onPacket(const Ref<const GameLinkPacket>& packet) {
    // Packets of GL_SERVICE are read as they are, those of ACCOUNT and PUB are parsed into an
    // action first. Other senders are passed over here without a log line.
    if (packet->from == GL_SERVICE) processor_->processPacket(*packet);
    if (packet->from == ACCOUNT || packet->from == PUB) processor_->process(link_->parse(*packet));
}

ServiceActionProcessor::ServiceActionProcessor(PokerModel& model) : pokerModel_(self(&model)) {}

void ServiceActionProcessor::processPacket(const GameLinkPacket& packet) {
    const auto model = pokerModel_.lock();
    if (model && packet.body == GLB_SERVICE_SOFT_TIMEOUT) model->gameLinkService()->account();
    else base::log("SocketServer", LogLevel::WARN, "[WARNING]", "Unknown service packet.", packet.toString());
}

void ServiceActionProcessor::process(const Ref<const ZrActionVO>& action) {
    // A new action needs its class in this list and a take() of its own. A class that derives from
    // another one listed must stand before it, since the first match wins.
    const bool isKnown =
        takeAs<ZrRateUsActionVO, ZrKtrPubActionVO, ZrAccountActionVO, ZrInvitePubActionVO, ZrPaymentCompletePubActionVO,
               ZrEventPubActionVO, ZrPromoPubActionVO, ZrInboxPubActionVO, ZrSysNotificationPubActionVO,
               ZrSpinsPubActionVO, ZrFriendPubActionVO, ZrNewStatusPubActionVO, ZrUserDeletePubActionVO,
               ZrSmPubActionVO, ZrChatDealerActionVO, ZrBraceletTournamentEndVO>(action);
    if (!isKnown) base::log("SocketServer", LogLevel::WARN, "[WARNING]", "Unknown service action.", action->toString());
}

// Tries the classes in the order given and stops at the first cast that works. For a
// ZrEventPubActionVO, the sixth in process(), five casts give null, the sixth calls its take() and
// returns true, and || skips the rest. With no match the result is false.
template <class... Actions> bool ServiceActionProcessor::takeAs(const Ref<const ZrActionVO>& action) {
    const auto tryOne = [&]<class Action>(std::type_identity<Action>) {
        const auto own = std::dynamic_pointer_cast<const Action>(action);
        if (own) take(own);
        return own != nullptr;
    };
    return (tryOne(std::type_identity<Actions>()) || ...);
}

void ServiceActionProcessor::take(const Ref<const ZrKtrPubActionVO>& action) {
    inject<KtrAdapter>()->customEvent(action->param);
}

// Whether the hand that ends may be one of this table. That of a table which he has left is shown to nobody.
static bool hasPlayed(const Ref<CroupierEntity>& croupier) {
    // Without a croupier, a table or the player at it the answer is false, and READY_STATE counts
    // as not having played.
    const auto table = croupier ? croupier->table() : nullptr;
    const auto you = table ? table->getPlayerById(PlayerEntity::YOU) : nullptr;
    return you && you->state() != PlayerEntity::READY_STATE;
}

// The control panel is held back before the new balance is written, so that it does not follow the
// change yet. This happens for UNLOCK at a Sng tournament and for GAME_END after a hand the player
// was in; otherwise the panel is left as it is.
void ServiceActionProcessor::take(const Ref<const ZrAccountActionVO>& action) {
    const auto model = pokerModel_.lock();
    if (!model) return;
    const auto controlPanel = inject<UpdateControlPanelController>();
    const auto croupier = model->currentCroupier();
    if (action->reason == AccountReason::UNLOCK && croupier && croupier->table() &&
        croupier->table()->isSngTournamentPoker()) {
        inject<TempModel>()->waitAwardForSngTournament = true;
        controlPanel->setCanUpdateChips(false);
    }
    if (action->reason == AccountReason::GAME_END && hasPlayed(croupier)) controlPanel->setCanUpdateChips(false);

    // NaN counts as 0, and the difference must be taken before chips is overwritten. From 5000 to
    // 4800 it is -200; a first balance of 5000 gives 5000.
    const double previous = std::isnan(dataModel_->chips) ? 0 : dataModel_->chips;
    dataModel_->chips = action->chips;
    trackBalance(action->chips - previous, action->reason);
    model->responseManagerAndCroupier(action->locks);
}

// Reports a gain as get_chips_event and a loss as removal_chips_event, with the amount made
// positive: -200 is sent as a bet of 200. No change, or NaN, sends nothing.
void ServiceActionProcessor::trackBalance(double difference, const Text& reason) const {
    const auto model = pokerModel_.lock();
    if (difference == 0 || std::isnan(difference) || !model) return;
    Value params = Value::map({{"event", orNull(reason)}});
    // Only these reasons have to do with a table, so only they carry its blind and, if there is
    // one, its manager.
    if (reason == "buyin" || reason == "rebuy" || reason == AccountReason::UNLOCK || reason == "addon") {
        if (const auto& manager = model->currentManager()) params.set("manager", manager->id);
        params.set("blind", model->tableSettings.bigBlind);
    }
    if (difference > 0) return track("get_chips_event", params.set("win_amount", difference));
    params.set("bet", -difference);
    if (reason == "rebuy") params.set("event_type", model->tableSettings.autoRebuy ? "auto" : "by user");
    track("removal_chips_event", params);
}

void ServiceActionProcessor::take(const Ref<const ZrInvitePubActionVO>& action) {
    if (const auto model = pokerModel_.lock()) model->invitation(action);
}

// The puzzle piece that came with it is shown once the player has been thanked.
void ServiceActionProcessor::take(const Ref<const ZrPaymentCompletePubActionVO>& action) {
    if (const Value& sold = action->payload; sold.has("gacha"))
        inject<GachaSystem>()->puzzleVO = parsePuzzle(sold["gacha"]);
    inject<StoreSystem>()->onPaid(action);
}

void ServiceActionProcessor::take(const Ref<const ZrEventPubActionVO>& action) {
    dataModel_->eventPubVO =
        std::make_shared<EventPubVO>(EventPubVO{action->title, action->text, action->textId, action->image,
                                                action->style, action->gn, action->userData, action->action});
}

void ServiceActionProcessor::take(const Ref<const ZrPromoPubActionVO>& action) {
    dataModel_->addPromo(parsePromo(action->promo));
}

void ServiceActionProcessor::take(const Ref<const ZrInboxPubActionVO>& action) {
    // Four kinds of request have an effect of their own, INVITE_CONFIRM only while the model
    // lives. Whatever the kind, even an unknown one, InboxNotifications is told at the end, except
    // for INVITE_BY_TABLE.
    const Value& attributes = action->attributes;
    const auto popups = inject<PopupManager>();
    const auto model = pokerModel_.lock();
    if (action->requestType == RequestType::LEADERBOARD) {
        popups->addRequest("leaderboard-congratulation-popup",
                           LeaderboardCongratulationPopupParamsVO{base::integer(attributes, "place"),
                                                                  base::real(attributes, "amount")});
    } else if (action->requestType == RequestType::INVITE_CONFIRM && model) {
        auto confirm = std::make_shared<ZrInviteConfirmPubActionVO>();
        confirm->userSenderId = base::text(attributes, "userId");
        confirm->friendRecipientId = base::text(attributes, "friendId");
        confirm->userSenderName = base::text(attributes, "first_name");
        confirm->giftId = action->id;
        confirm->payload = attributes["payload"];
        model->inviteAddToFriendConfirm(confirm);
    } else if (action->requestType == RequestType::BONUS_AUTORECHARGE) {
        auto& requests = dataModel_->requestVOs.edit();
        auto request = std::make_shared<RequestVO>();
        request->id = action->id;
        request->userId = base::text(attributes, "userId");
        request->type = action->requestType;
        // The place in the list, taken before the push: with three requests there, the new one
        // gets 3.
        request->orderId = static_cast<int>(requests.size());
        requests.push_back(request);
    } else if (action->requestType == RequestType::SM_NEW_STAR) {
        // The popup gets the star less one: an sm_star of 3 becomes 2.
        const int star = base::integer(attributes["payload"], "sm_star") - 1;
        popups->addRequest("get-star-popup",
                           GetStarPopupParamsVO{star, base::real(attributes, "amount"), action->id.value_or("")});
    }
    if (action->requestType != RequestType::INVITE_BY_TABLE) inject<InboxNotifications>()->addRequest();
}

void ServiceActionProcessor::take(const Ref<const ZrSysNotificationPubActionVO>& action) {
    // Other system notifications are dropped without a log line.
    if (action->requestType != "confirm_you") return;
    const auto friendship = std::make_shared<AddToFriendsInvitationComplete>(AddToFriendsInvitationComplete{action});
    inject<PopupManager>()->addRequest("add-to-friends-complete-popup", AddToFriendCompletePopupsParamsVO{friendship});
}

void ServiceActionProcessor::take(const Ref<const ZrSpinsPubActionVO>& action) {
    // Both numbers replace the old ones and are not added to them.
    dataModel_->spins = base::toInt32(action->spins);
    dataModel_->freeSpins = base::toInt32(action->freeSpins);
}

void ServiceActionProcessor::take(const Ref<const ZrFriendPubActionVO>& action) {
    const auto friends = inject<FriendsNotifications>();
    action->isOnline ? friends->addOnlineFriend() : friends->removeOnlineFriend();
}

void ServiceActionProcessor::take(const Ref<const ZrUserDeletePubActionVO>& action) {
    // Lowers the same count as a friend going offline, but only if status is set.
    if (action->status) inject<FriendsNotifications>()->removeOnlineFriend();
}

void ServiceActionProcessor::take(const Ref<const ZrNewStatusPubActionVO>& action) {
    dataModel_->status = action->status;
}

void ServiceActionProcessor::take(const Ref<const ZrSmPubActionVO>& action) {
    dataModel_->missionVO = action->missionVO;
    inject<ServiceUpdateJourneyMission>()->cleanUpdateStarsJourney();
}

void ServiceActionProcessor::take(const Ref<const ZrChatDealerActionVO>& action) {
    // Only one line is kept, so a newer one replaces one that still waits.
    dealerMessage_ = action;
    showDealerMessage();
}

// Between two hands; a line that comes in the middle of one waits for the next.
void ServiceActionProcessor::showDealerMessage() {
    const auto screen = inject<IGameScreen>();
    const auto table = screen->table();
    // If the player has turned these lines off, balloons are disabled, a popup is open or there is
    // no table, the method returns without arranging another try.
    if (!inject<SettingsModel>()->dealerMessages || inject<TempModel>()->disableBalloons ||
        inject<PopupManager>()->isOpenPopup() || !table)
        return;
    const Handler again = on(this, &ServiceActionProcessor::showDealerMessage);
    // Taken off first, so that at most one call waits. If two lines come in the middle of a hand,
    // the second overwrites dealerMessage_ and the next START shows it once. If the dealer's queue
    // is not empty at that moment, the line waits for the START after.
    table->removeEventListener(TableToViewEvent::START, again);
    if (table->gameState() == GameState::START_GAME && screen->isDealerQueueEmpty())
        screen->showDealerMessage(Strings::getChatDealerText(dealerMessage_->textId, dealerMessage_->data));
    else table->once(TableToViewEvent::START, again);
}

void ServiceActionProcessor::take(const Ref<const ZrBraceletTournamentEndVO>& action) {
    // Tickets come as a total and replace the old ones, bracelets as a gain: 3 owned and 2 won
    // make 5.
    dataModel_->braceletsTickets = std::make_shared<BraceletsTicketsVO>(BraceletsTicketsVO{action->braceletTickets});
    dataModel_->bracelets = dataModel_->bracelets + action->gotBracelets;  // until the server tells them anew
    const auto model = pokerModel_.lock();
    const auto croupier = model ? model->currentCroupier() : nullptr;
    // With a croupier on an active game screen, the result joins the croupier's actions and is not
    // shown from here. Elsewhere the popup is asked for at once, unless braceletResult() has
    // nothing to show.
    if (croupier && inject<IGameScreen>()->isActive()) croupier->actions().push_back(action);
    else if (const auto result = braceletResult(action))
        inject<PopupManager>()->addRequest(result->popup, result->params);
}

}  // namespace poker
