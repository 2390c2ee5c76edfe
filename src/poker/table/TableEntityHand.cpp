// What happens at the table between two snapshots, but for the turns and the end of a hand.
#include "platform/base/Log.h"
#include "poker/core/time/ServerTimeModel.h"
#include "poker/model/TempModel.h"
#include "poker/server/answers/FlagLists.h"
#include "poker/strings/Strings.h"
#include "poker/table/PokerEvent.h"
#include "poker/table/TableEntity.h"
#include "poker/table/hand/BuyinEntity.h"
#include "poker/table/hand/ChatEntity.h"
#include "poker/table/hand/EventPubDispatcher.h"
#include "poker/table/hand/PotEntities.h"
#include "poker/table/hand/TableEventLogger.h"
#include "poker/table/hand/TableLogEntity.h"

namespace poker {

// Seats the player and makes him ready, whoever he is; what follows the event concerns the user
// alone, who goes from watching to being in the game.
void TableEntity::sitin(const ZrSitinActionVO& action) {
    if (!action.playerState || !action.playerState->player) return;
    if (action.info) gameInfo(*action.info);
    const auto player = seat(*action.playerState);
    player->status = ZrPlayerStatus::NONE;
    player->setState(PlayerEntity::READY_STATE);
    player->setSitoutTimeout(sitoutTimeout_);
    emit(TableToViewEvent::SITIN, player);
    if (!player->isYou()) return;
    if (isWatchState()) setTableState(IN_GAME_STATE);
    logger_->take_a_sit();
}

// Enters a bet that the server has accepted. The pots take the amount first, because the player's
// total is then read back from them: a snapshotBet of 20 and 30 in the pots give a bet of 50,
// while currentBet holds just the latest amount. The stack is the server's figure, not a
// subtraction.
void TableEntity::book(PlayerEntity& player, double amount, double stack) {
    pots->addBet(player.id, amount);
    player.bet = player.snapshotBet + pots->getPlayerBets(player.id);
    player.currentBet = amount;
    player.stack = stack;
}

void TableEntity::blinds(const ZrBlindsActionVO& action) {
    BlindsPosted posted;
    // Blinds of players who are not seated are passed over, so blindPlayers may be shorter than
    // the server's list, or empty.
    const auto post = [&](const Ref<const ZrBlindVO>& blind, std::string_view status) {
        const auto player = blind ? find(blind->player) : nullptr;
        if (!player) return;
        book(*player, blind->amount, blind->stack);
        player->status = status;
        posted.blindPlayers.push_back(player);
    };
    // The small blind has to be posted first: BlindsPosted promises that order, and the check
    // below looks at the last entry.
    post(action.smallBlind, "SB");
    for (const auto& bigBlind : action.bigBlinds) post(bigBlind, "BB");
    betFact_->isBet = true;
    // The status is tested too, since the last entry is the small blind when no big blind was
    // found.
    if (!posted.blindPlayers.empty() && posted.blindPlayers.back()->isYou() &&
        posted.blindPlayers.back()->status == "BB")
        betFact_->isYou = betFact_->isMyBet = true;
    changePots();
    emit(TableToViewEvent::BLINDS, posted);
    logger_->game_start_event();
}

// Hole cards come one per action. The first is stored silently, and CARDS is emitted with the
// second, when the pair is complete. Which of the two it is depends on card1 being empty, so card1
// must have been cleared before a new deal.
void TableEntity::card(const ZrCardActionVO& action) {
    const auto player = find(action.player);
    if (!player) return;
    if (player->card1.empty()) {
        player->card1 = action.card;
        return;
    }
    player->card2 = action.card;
    emit(TableToViewEvent::CARDS, player);
    logger_->cards_get_event();
}

void TableEntity::fold(const ZrFoldActionVO& action) {
    const auto player = find(action.player);
    if (!player) return;
    player->status = ZrPlayerStatus::FOLD;
    player->setState(PlayerEntity::PLAY_NO_GAME_STATE);
    if (player->isYou()) {
        // The user has nothing left to decide in this hand, and observers must hear of it before
        // the FOLD event.
        possibleActions->play = possibleActions->act = false;
        notifyPossibleActionsObservers();
    }
    emit(TableToViewEvent::FOLD, player);
}

// What the other moves have in common. None when the player is not seated.
Ref<PlayerEntity> TableEntity::takeMove(const ZrBasePlayerActionVO& action, MoveName status) {
    // Finds the player, then sets status, bets and state, so the callers need only add what is
    // special to their move. They must check the result, because nothing has been changed when it
    // is null.
    const auto player = find(action.player);
    if (!player) return nullptr;
    player->status = status;
    // A check puts no chips in, so bets and stack stay untouched.
    if (status != ZrPlayerStatus::CHECK) book(*player, action.bet, action.stack);
    player->setState(PlayerEntity::PLAY_WAIT_ACTION_STATE);
    if (player->isYou()) betFact_->isYou = true;
    return player;
}

void TableEntity::check(const ZrCheckActionVO& action) {
    if (const auto player = takeMove(action, ZrPlayerStatus::CHECK))
        changePots(), emit(TableToViewEvent::CHECK, player);
}

void TableEntity::call(const ZrCallActionVO& action) {
    if (const auto player = takeMove(action, ZrPlayerStatus::CALL)) changePots(), emit(TableToViewEvent::CALL, player);
}

void TableEntity::allin(const ZrAllinActionVO& action) {
    const auto player = takeMove(action, ZrPlayerStatus::ALLIN);
    if (!player) return;
    // A call chosen beforehand no longer holds once somebody is all in, just as after a raise.
    possibleActions->selectCallOption = false;
    if (player->isYou()) possibleActions->reset();
    else changePots();
    emit(TableToViewEvent::ALLIN, player);
}

void TableEntity::raise(const ZrRaiseActionVO& action) {
    const auto player = takeMove(action, ZrPlayerStatus::RAISE);
    if (!player) return;
    // Has to come before takeRaise(), which sets isBet: read afterwards, each raise would count as
    // a re-raise. Since blinds() sets isBet as well, a raise right after the blinds is already a
    // re-raise here.
    betFact_->isReRaise = betFact_->isBet;
    takeRaise(*player);
    emit(TableToViewEvent::RAISE, player);
}

// Shares the RAISE status with raise(), but emits its own event and leaves isReRaise alone.
void TableEntity::bet(const ZrBetActionVO& action) {
    const auto player = takeMove(action, ZrPlayerStatus::RAISE);
    if (!player) return;
    takeRaise(*player);
    emit(TableToViewEvent::BET, player);
}

void TableEntity::takeRaise(const PlayerEntity& player) {
    betFact_->isBet = true;
    // Assigned, not merely switched on: when another player raises, the user's earlier move and
    // bet no longer count as the latest.
    betFact_->isYou = betFact_->isMyBet = player.isYou();
    possibleActions->selectCallOption = false;
    changePots();
}

void TableEntity::flop(const ZrFlopActionVO& action) { street(action, GameState::FLOP); }
void TableEntity::turn(const ZrTurnActionVO& action) { street(action, GameState::TURN); }
void TableEntity::river(const ZrRiverActionVO& action) { street(action, GameState::RIVER); }

// Phase and event have the same name.
void TableEntity::street(const ZrStreetActionVO& action, std::string_view name) {
    // The new phase is in place before the event, so a listener that asks the table sees the
    // street it is told about.
    gameState_ = name;
    // A street brings just its new cards, so they are appended: three on the flop, then one and
    // one make five.
    cards.insert(cards.end(), action.cards.begin(), action.cards.end());
    // These pots come from the server and replace the ones held so far, whereas book() adds single
    // bets in between.
    pots->setPots(createPotEntities(action.pots));
    // snapshotBet is cleared with the others because book() starts from it; left standing, it
    // would be counted again in the new street's bets.
    for (const auto& player : players) player->bet = player->currentBet = player->snapshotBet = 0;
    betFact_->clear();
    emit(name);
    changePots();
    logger_->table_cards_change_event();
}

std::vector<PotEntity> TableEntity::createPotEntities(const Records<ZrPotVO>& records) const {
    std::vector<PotEntity> entities;
    // Empty records are skipped, so the result can be shorter than the list received.
    for (const auto& pot : records)
        if (pot) entities.push_back({pot->id, pot->potGross, findAll(pot->participants)});
    return entities;
}

void TableEntity::sitout(const ZrSitoutActionVO& action) {
    const auto player = find(action.player);
    if (!player) return;
    player->status = ZrPlayerStatus::OUT;
    beginSitout(player, sitoutTimeout_);
}

// Everybody gets a countdown of his own; for the user the table's countdown and state change too,
// before SITOUT is emitted.
void TableEntity::beginSitout(const Ref<PlayerEntity>& player, double seconds) {
    player->sitout(seconds);
    if (player->isYou()) {
        sitoutTimeoutEntity_->begin(seconds);
        setTableState(SITOUT_STATE);
    }
    emit(TableToViewEvent::SITOUT, player);
}

void TableEntity::back(const ZrBackActionVO& action) {
    const auto player = find(action.player);
    if (!player) return;
    player->status = ZrPlayerStatus::WAIT;
    player->back();
    // The countdown and the table state below belong to the user, so another player's return emits
    // no BACK.
    if (!player->isYou()) return;
    sitoutTimeoutEntity_->end();
    emit(TableToViewEvent::BACK);
    setTableState(IN_GAME_STATE);
}

void TableEntity::leave(const ZrLeaveActionVO& action) {
    // An action without a player means the user himself. That test stands first, since the two
    // after it read through the pointer.
    const bool isOwn = !action.player || action.player->isCurrentUser() || dataModel_->userId == action.player->id;
    const auto player = isOwn ? getPlayerById(PlayerEntity::YOU) : find(action.player);
    if (!player && !isOwn) {
        base::log("Table", LogLevel::WARN, "Player cannot be null.");  // he has stood up before
        return;
    }
    // The user has already stood up, so his leave frees the seat, if he still has one, and does
    // not close the table.
    if (tableState_ == STANDUP_STATE && isOwn) {
        if (player) freeSeatOf(player);
        return;
    }
    if (!isWatchState() && tableState_ != STANDUP_STATE && !isTournamentStart_)
        tempModel_->waitAwardForSngTournament = false;
    // dispatchLeave() needs a player, which the check above ensures for others. leaveTable() can
    // take null: removing it from the list changes nothing.
    isOwn ? leaveTable(player) : dispatchLeave(player);
}

// The table may be gone afterwards.
void TableEntity::leaveTable(const Ref<PlayerEntity>& you) {
    removePlayer(you);
    chatEntity->clear();
    history_->clear();
    chatWithDealer_->clear();
    // Must stay the last statement, as a listener may do away with the table; leave() likewise
    // touches no member after this call.
    emit(PokerEvent::YOU_PLAYER_LEAVE_TABLE);
}

void TableEntity::standup(const ZrStandupActionVO& action) {
    const auto player = find(action.player);
    if (!player) return;
    // For another player standing up and leaving are the same. The user gives up his seat but
    // stays on as a watcher.
    if (!player->isYou()) return dispatchLeave(player);
    freeSeatOf(player);
    setTableState(WATCH_STATE);
}

void TableEntity::freeSeat(const ZrFreeActionVO& action) {
    const int seatNumber = static_cast<int>(action.seatNumber);
    const auto found = std::ranges::find(players, seatNumber, &PlayerEntity::seatNumber);
    // A copy of the pointer, because the list entry is gone after removal while the player is
    // still needed for the event and the last check.
    const auto player = found == players.end() ? nullptr : *found;
    if (player) removePlayer(player);
    // Emitted even when nobody sat there; the seat number tells the listener which place is meant.
    emit(TableToViewEvent::FREE_SEAT, SeatFreed{player, seatNumber});
    if (player && player->isYou()) setTableState(WATCH_STATE);
}

// Compares pointers and does nothing if the player is not listed, so it may be called twice. Pass
// a copy of the pointer, not a reference into players: erasing shifts the elements while it still
// compares with the argument.
void TableEntity::removePlayer(const Ref<PlayerEntity>& player) { std::erase(players, player); }

// The player is off the list before LEAVE is emitted, so listeners get him from the event and not
// from players. The second removal in freeSeatOf() then finds nothing.
void TableEntity::dispatchLeave(const Ref<PlayerEntity>& player) {
    removePlayer(player);
    emit(TableToViewEvent::LEAVE, player);
    freeSeatOf(player);
}

void TableEntity::freeSeatOf(const Ref<PlayerEntity>& player) {
    removePlayer(player);
    emit(TableToViewEvent::FREE_SEAT, SeatFreed{player, player->seatNumber});
}

void TableEntity::chat(const ZrChatActionVO& action) {
    const auto player = find(action.player);
    const Text userId = action.player ? base::text(action.player->payload, "id") : std::nullopt;
    const bool isMarked = Strings::messageHasBanTag(action.message);
    // A message with the ban tag is shown to its own sender and dropped for the rest of the table.
    if (!player || (isMarked && !player->isYou())) return;
    // Without a user id there is nothing to look up, and the message goes through.
    if (userId && inject<BansUsersModel>()->userIsBanned(*userId)) return;

    const std::string message = Strings::removeBanTag(action.message);
    chatEntity->add(player->id, player->name().value_or(player->pos), message, player->isVip());
    // Smiles stay in the table chat; the dealer's chat takes over the other messages, and a marked
    // one is followed by a ban entry.
    if (!Strings::messageIsSmile(message)) {
        chatWithDealer_->add(chatEntity->last());
        if (isMarked) chatWithDealer_->add(BanChatEntryVO());
    }
    emit(TableToViewEvent::CHAT);
}

void TableEntity::br(const ZrBrActionVO& action) {
    const auto player = find(action.player);
    if (!player) return;
    player->stack = action.stack;
    emit(TableToViewEvent::BR, player);
}

void TableEntity::buyin(const ZrBuyinActionVO& action) {
    if (action.info) offerBuyin(PlayerEntity::BUYIN_STATE, *action.info, action.info->reserveTimeout);
}

void TableEntity::rebuy(const ZrRebuyActionVO& action) {
    if (!action.info) return;
    // Differs from buyin() in the time limit, poorTimeout instead of reserveTimeout, and in the
    // event that follows.
    offerBuyin(PlayerEntity::REBUY_STATE, *action.info, action.info->poorTimeout);
    emit(TableToViewEvent::REBUY_AFTER_END_GAME);
}

void TableEntity::offerBuyin(std::string_view state, const ZrInfoVO& info, double seconds) {
    if (const auto you = getPlayerById(PlayerEntity::YOU)) {
        you->setState(state);
        possibleActions->reset();
    }
    // Outside the condition, so observers are told even when the user has no seat yet.
    notifyPossibleActionsObservers();
    // The limits arrive in big blinds and are turned into chips: 20 and 100 at a big blind of 50
    // give 1000 and 5000. begin() also preselects the maximum.
    buyinEntity_->begin(info.minBuyIn * info.bigBlind, info.maxBuyIn * info.bigBlind, seconds);
}

void TableEntity::reserved(const ZrReservedActionVO& action) { emit(TableToViewEvent::RESERVED, action.seatNumber); }

void TableEntity::info(const ZrInfoActionVO& action) { emit(TableToViewEvent::INFO, std::to_string(action.msgId)); }

void TableEntity::error(const ZrErrorActionVO& action) { emit(TableToViewEvent::ERROR, shared(action)); }

void TableEntity::ping(const ZrPingActionVO&) {
    if (isWatchState()) doPong();
}

void TableEntity::account(const ZrAccountActionVO&) {}  // is taken where the balance is

void TableEntity::blindsChange(const ZrBlindsChangeVO& action) {
    if (!action.info) return;
    // Both blinds are stored before the event and the dispatcher, which is handed the table
    // itself, so the new values can be read from it.
    smallBlind_ = action.info->smallBlind;
    bigBlind_ = action.info->bigBlind;
    emit(TableToViewEvent::BLINDS_CHANGE);
    inject<EventPubDispatcher>()->dispatchChangedBlindsEventPub(*this);
}

void TableEntity::payload(const ZrPayloadActionVO& action) {
    const auto player = action.playerState ? find(action.playerState->player) : nullptr;
    if (player) {
        Value profile = action.playerState->player->payload.deepCopy();  // others read the same action
        // Gifts and tips are left out of the profile; they are taken from fields of their own by
        // the methods called below.
        profile.set("gift", nullptr).set("tip", nullptr);
        player->setProfile(profile);
    }
    // Runs even when no player was found, as each of the three checks for itself whether the
    // action holds something for it.
    receiveLike(action);
    receiveGift(action);
    receiveTip(action);
}

void TableEntity::receiveLike(const ZrPayloadActionVO& action) {
    if (!action.playerState || !action.playerState->player) return;
    // A like counts while it is younger than 5: sent at 100, it is taken at 104 and dropped at
    // 105. Written as a negation so that a NaN is dropped too.
    if (!(serverTime_->getServerTime() - base::real(action.likeData, "sendTime") < 5)) return;
    const auto receiver = findByUserId(base::text(action.playerState->player->payload, "id"));
    const auto sender = findByUserId(base::text(action.likeData, "from"));
    // The insertion stands last, so a pair is remembered only once both are found at the table.
    // The key has a direction: a like returned from receiver to sender is a different one.
    if (!receiver || !sender || !uniqueProfileIds_.insert(receiver->id + "_" + sender->id).second) return;
    emit(TableToViewEvent::RECEIVE_RESPECT, RespectReceived{receiver, sender});
}

void TableEntity::receiveGift(const ZrPayloadActionVO& action) {
    const auto& gift = action.tableGiftVO;
    if (!gift || !gift->enable || serverTime_->getServerTime() > static_cast<double>(gift->lifeTime)) return;
    // The ids are kept in an injected object and not in the table, and are recorded before the
    // receivers are looked up.
    if (!inject<SeenGifts>()->ids.insert(action.uniqId.value_or("")).second) return;
    const auto sender = findByUserId(action.idSender);
    // Listeners may change players while the events go out, so the loop runs over a copy.
    const std::vector<Ref<PlayerEntity>> seated = players;
    for (const auto& player : seated)
        if (const Text id = player->userId(); id && std::ranges::count(action.idsReceivers, *id))
            emit(TableToViewEvent::RECEIVE_GIFT, GiftReceived{player, sender, gift});
}

void TableEntity::receiveTip(const ZrPayloadActionVO& action) {
    const auto& tip = action.dealerTipVO;
    if (!tip || !(serverTime_->getServerTime() <= tip->lifeTime)) return;
    // The set refuses an id it already holds, so a tip repeated in later payloads is emitted once
    // per table.
    if (uniqueDealerTipIds_.insert(tip->uniqid.value_or("")).second) emit(TableToViewEvent::TIP_DEALER, tip);
}

void TableEntity::handParam(const ZrHandParamVO& action) { emit(TableToViewEvent::HAND_PARAM, shared(action)); }

}  // namespace poker
