/*
 * Turns the events of the table model into what is seen and heard. The model has already changed
 * when an event comes, so stacks, statuses and most sounds follow at once, while chips, cards and
 * popups are queued and play in the order in which they were added. A hand runs from onStart()
 * through onCards(), the moves and onStreet() to onEnd(), and onState() draws a hand that is
 * already running. On dash tables leavers_ keeps track of players who have gone but whose folds
 * are still to be shown, so the moves report the current place to it.
 */
#include "platform/base/Texts.h"
#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"
#include "poker/core/Mediator.h"
#include "poker/panel/chat/ChatWithDealerMediator.h"
#include "poker/panel/strength/HandStrengthServices.h"
#include "poker/popups/PopupParams.h"
#include "poker/popups/PopupTypes.h"
#include "poker/strings/Strings.h"
#include "poker/table/PokerModel.h"
#include "poker/table/hand/BuyinEntity.h"
#include "poker/table/hand/PokerCombinationCalculator.h"
#include "poker/table/hand/PotEntities.h"
#include "poker/table/kinds/Catalogues.h"
#include "poker/tableview/MessageBox.h"
#include "poker/tableview/TableView.h"
#include "poker/tableview/commands/BoardCommands.h"
#include "poker/tableview/commands/ChipCommands.h"
#include "poker/tableview/commands/CombinationCommands.h"
#include "poker/tableview/commands/GenericCommands.h"
#include "poker/tableview/commands/RewardCommands.h"
#include "poker/tableview/commands/TableCommands.h"
#include "poker/tournaments/waiting/WaitingStartTournamentMediator.h"

namespace poker {

std::vector<Listening::To> TableView::listeners() {
    using namespace TableToViewEvent;
    // One handler serves call, bet and raise, with the sound and the raise flag bound behind the
    // player. Call and bet share a sound and differ only in the flag.
    const Handler onBet = on(this, &TableView::onBet);
    return {{"change", on(this, &TableView::onChange)},
            {START, on(this, &TableView::onStart)},
            {STATE, on(this, &TableView::onState)},
            {BLINDS, on(this, &TableView::onBlinds)},
            {CARDS, on(this, &TableView::onCards)},
            {ACT, on(this, &TableView::onAct)},
            {CALL, onBet.with(Sounds::ZRPOKER_CALL_BET, false)},
            {BET, onBet.with(Sounds::ZRPOKER_CALL_BET, true)},
            {RAISE, onBet.with(Sounds::ZRPOKER_RAISE, true)},
            {ALLIN, on(this, &TableView::onAllin)},
            {CHECK, on(this, &TableView::onCheck)},
            {FOLD, on(this, &TableView::onFold)},
            {FLOP, on(this, &TableView::onFlop)},
            {TURN, on(this, &TableView::onTurn)},
            {RIVER, on(this, &TableView::onRiver)},
            {END, on(this, &TableView::onEnd)},
            {SITIN, on(this, &TableView::onSitin)},
            {LEAVE, on(this, &TableView::onLeave)},
            {FREE_SEAT, on(this, &TableView::onFreeSeat)},
            {SITOUT, on(this, &TableView::onSitout)},
            {BR, on(this, &TableView::onBr)},
            {RESERVED, on(this, &TableView::onReserved)},
            {CHAT, on(this, &TableView::onChat)},
            {REBUY_AFTER_END_GAME, on(this, &TableView::onRebuyOffer)},
            {ERROR, on(this, &TableView::onError)},
            {SNG_TOURNAMENT_AWARD, on(this, &TableView::onSngAward)},
            {BRACELET_TOURNAMENT_END, on(this, &TableView::onBraceletEnd)},
            {RECEIVE_GIFT, on(this, &TableView::onGift)},
            {RECEIVE_RESPECT, on(this, &TableView::onRespect)},
            {TIP_DEALER, on(this, &TableView::onTip)},
            {HAND_PARAM, on(this, &TableView::onHandParam)}};
}

// Commands that come again and again.

void TableView::deal() {
    // The sorting happens now and the dealing in its turn, so the command finds the players in
    // seat order.
    players_->sortPlayersBySeats();
    add<DistributeCardsAnimationCommand>(players_);
}

// Queues only the newest cards of a street: 3 turns up the first three, 4 only the fourth, 5 only
// the fifth. The table must hold at least that many cards. The faces are looked up now, so the
// command no longer depends on the list.
void TableView::turnUp(std::size_t cards) {
    const Cards& all = table_->cards;
    if (cards == 3) add<FlopAnimationCommand>(face(all[0]), face(all[1]), face(all[2]), board_);
    if (cards == 4) add<TurnAnimationCommand>(face(all[3]), board_);
    if (cards == 5) add<RiverAnimationCommand>(face(all[4]), board_);
}

// Copies the first cards of the board, so a street can be shown as it was although the model may
// hold more by now. The count must not exceed the cards on the table.
Cards TableView::board(std::size_t count) const {
    return {table_->cards.begin(), table_->cards.begin() + static_cast<std::ptrdiff_t>(count)};
}

void TableView::updatePanel(const Cards& board, bool onlyHide) {
    add<UpdateCombinationPanelAnimationCommand>(table_, board, onlyHide);
}
void TableView::highlight(const Cards& board) {
    add<HighlightCombinationAnimationCommand>(board_, players_, table_, board);
}
void TableView::endHighlight() { add<HideHighlightCombinationAnimationCommand>(board_, players_); }
void TableView::emptyMeter() { add<HandStrengthAnimationCommand>(meter_, 0, true); }

// A hand begins.

void TableView::onStart() {
    emptyMeter();
    // onEnd() puts this same command at the end of its queue, and startHand() clears the queue
    // below. Run outside the queue, it takes effect even if the last hand had not finished
    // playing.
    queue_->executeNow(make<LockChipsAnimationCommand>(false));
    inject<ILoggerService>()->logch(AnimationCommandQueue::CC_CHANNEL, "> onStart : " + queue_->toString());
    endHighlight();
    startHand();
    const auto player = you();
    // When the user plays, onCards() deals together with his own cards. Dealing here as well would
    // show it twice.
    const bool isDealtLater = table_->isInGameState() && player && player->isPlay();  // with the user's cards
    if (!isDealtLater && table_->tableState() != TableEntity::STANDUP_STATE) deal();
    endWaiting();
    friend_->check();
}

void TableView::onState() {
    seats_->add(table_->numSits());
    felt_->setTableEntity(table_);
    startHand();
    dealAtOnce();
    showBoard();
    // Seats count from 1. On a table with 9 seats and players on 1 and 4, the other seven become
    // invisible; where seats do not vanish, the loop ends before its first step.
    for (int seat = 1; seatsVanish() && seat <= table_->numSits(); ++seat)
        if (std::ranges::find(table_->players, seat, &PlayerEntity::seatNumber) == table_->players.end())
            seats_->makeSeatInvisible(seat);
    // Made once per wait: a repeated state finds waiting_ set, and endWaiting() clears it when a
    // hand starts or another table comes.
    if (table_->isTournament() && !table_->isTournamentStart() && !waiting_) {
        waiting_ = make<WaitingStartTournamentMediator>(table_);
        addChild(waiting_->view());
    }
    friend_->check();
    endHighlight();
    // Empty cards mean that there is nothing of the user's own to judge yet, so panel, highlight
    // and meter are left alone.
    if (const auto player = you(); player && player->isPlay() && !player->card1.empty()) {  // back in a running hand
        updatePanel(table_->cards);
        highlight(table_->cards);
        if (table_->cards.empty()) judgePocket(*player);  // later the server judges
    }
}

void TableView::onBlinds(const BlindsPosted& posted) {
    for (const auto& player : posted.blindPlayers) {
        const auto view = viewOf(player);
        // The stack shows the new amount at once; the chips move when the queue reaches them.
        if (view) view->refreshStack();
        add<PlayerMakeBetAnimationCommand>(view, pots_, Sounds::ZRPOKER_CALL_BET);
    }
}

void TableView::onCards(const Ref<PlayerEntity>& player) {
    // The cards have to be dealt before they can be opened, and the panel and highlight come after
    // both. Their empty board means that the pocket cards alone are judged.
    deal();
    add<PlayerYouShowCardsAnimationCommand>(viewOf(player), faces(player->card1, player->card2));
    updatePanel({});
    highlight({});
    if (player->isYou()) judgePocket(*player);
}

void TableView::judgePocket(const PlayerEntity& player) {
    const int bars = inject<HandPreFlopStrengthService>()->getHandStrengthByCards(player.card1, player.card2);
    add<HandStrengthAnimationCommand>(meter_, bars);
}

// The players' moves. Words and sounds come at once, chips and cards in their turn.

void TableView::onAct(const Ref<PlayerEntity>& player) {
    leavers_.setCurrentStepPlace(player);
    // For another player's turn only the table noise goes back to full; the sound of one's own
    // move and the event are for the user.
    if (!player->isYou()) return noise_->fullVolume();
    if (const auto view = viewOf(player)) view->clearStatus();
    soundManager_->play(Sounds::ZRPOKER_MY_MOVE_07);
    noise_->halfVolume();
    Context::eventDispatcher().emit(GlobalEvents::PLAYER_DO_ACT);
}

void TableView::onBet(const Ref<PlayerEntity>& player, std::string_view soundId, bool isRaise) {
    leavers_.setCurrentStepPlace(player);
    // A raise makes the earlier moves out of date, so all statuses go before the raiser gets his
    // own below. A call leaves the others standing.
    if (isRaise) players_->eachPlayer([](PlayerView& view) { view.clearStatus(); });
    const auto view = viewOf(player);
    if (view) view->refreshStack(), view->refreshStatus();
    noise_->fullVolume();
    add<PlayerMakeBetAnimationCommand>(view, pots_, soundId);
}

void TableView::onAllin(const Ref<PlayerEntity>& player) {
    constexpr double EXCITING = 40;  // big blinds
    // Passed as no raise, so the statuses of the other players stay.
    onBet(player, Sounds::ZRPOKER_ALLIN_EMOTIONS, false);
    // With a big blind of 100 the extra sound begins at a bet of 4000. It is queued after the
    // chips, while onBet() takes care of the ordinary all-in sound.
    if (player->currentBet >= EXCITING * table_->bigBlind()) add<SoundAnimationCommand>(Sounds::ZRPOKER_ALL_IN);
}

void TableView::onCheck(const Ref<PlayerEntity>& player) {
    leavers_.setCurrentStepPlace(player);
    if (const auto view = viewOf(player)) view->refreshStatus();
    soundManager_->play(Sounds::getRandomSoundIdForCheck());
    noise_->fullVolume();
    if (player->isYou()) Context::eventDispatcher().emit(GlobalEvents::PLAYER_DO_ACT);
}

void TableView::onFold(const Ref<PlayerEntity>& player) {
    constexpr double LEAVERS_REST = 1000;         // milliseconds
    // The fold of a player who has already left only needs to be seen. It must not move the
    // current place, the noise or the highlight, which belong to the hand still going on.
    if (leavers_.isInLeavePlayersList(player)) {  // the turn has passed him
        add<PlayerFoldAnimationCommand>(viewOf(player), LEAVERS_REST);
        return;
    }
    leavers_.setCurrentStepPlace(player);
    noise_->fullVolume();
    if (player->isYou()) {
        // Queued before the fold, so the highlight is gone when the cards leave.
        endHighlight();
        Context::eventDispatcher().emit(GlobalEvents::PLAYER_DO_ACT);
    }
    add<PlayerFoldAnimationCommand>(viewOf(player));
}

void TableView::onStreet(std::size_t cards) {
    // The bets of the finished round are collected even if the cards for this street are not there
    // yet.
    add<CollectBetsAnimationCommand>(table_, pots_, seats_);
    noise_->fullVolume();
    // turnUp() and board() read up to this count without a test. A river event with only four
    // cards on the table therefore stops here.
    if (table_->cards.size() < cards) return;
    turnUp(cards);
    updatePanel(board(cards));
    if (you() && you()->isPlay()) highlight(board(cards));
}

// A hand ends.

void TableView::onEnd(const HandEnded& ended) {
    // Folds of players who left earlier must be shown before the bets are collected and the
    // winners appear.
    if (table_->isDashPoker()) leavers_.showAllFolds();
    add<CollectBetsAnimationCommand>(table_, pots_, seats_);
    // Money that goes back to a player leaves before the pots are given out, so it is not seen as
    // part of a win.
    for (const auto& player : table_->players)
        if (player->moneyReturn > 0) add<MoneyReturnAnimationCommand>(player->id, player->moneyReturn, players_);
    showHands();
    runOutBoard();
    endHighlight();
    const auto& pots = table_->pots->winPots();
    for (std::size_t i = 0; i < pots.size(); ++i) {
        // Pots and winner entries are matched by index. With three pots and two entries, the third
        // pot is still shown, with an empty list of winners.
        const auto lines =
            i < ended.winnerEntries.size() ? ended.winnerEntries[i] : std::vector<Ref<const PlayerWon>>();
        add<ShowWinPotAnimationCommand>(pots[i], players_, board_, table_->cards, pots_, lines, chat_);
    }
    // Gathered into one group, so hiding the hands takes one step of the queue instead of one for
    // each player.
    std::vector<Ref<AnimationCommand>> hidden;
    for (const auto& player : table_->players)
        if (player->hasCards) hidden.push_back(make<PlayerHideCardsAnimationCommand>(viewOf(player)));
    add<MacroAnimationCommand>(hidden);
    add<HideCardsOnTableAnimationCommand>(board_);
    updatePanel({}, true);
    emptyMeter();
    add<GetPointsAnimationCommand>(inject<ServerConnector>());
    // Last in the queue, so the chips are released only after pots, cards and points have been
    // shown.
    add<LockChipsAnimationCommand>(false);
    noise_->fullVolume();
}

// The user's cards lie open already, and the last command ends the group: so his never is the last.
void TableView::showHands() {
    std::vector<Ref<AnimationCommand>> shown;
    for (const auto& player : table_->players) {
        const Cards& hole = player->hole();
        // A player whose cards were not revealed has an empty hand here and is left out.
        if (!player->hasCards || hole.empty()) continue;
        const auto view = viewOf(player);
        if (view) view->resetStatus();
        // Goes to the front whatever his place at the table: players A, user, B give the order
        // user, A, B.
        if (player->isYou()) shown.insert(shown.begin(), make<PlayerYouOpenCardsAnimationCommand>());
        else
            shown.push_back(
                make<PlayerOpenCardsAnimationCommand>(view, faces(hole[0], hole.size() > 1 ? hole[1] : "")));
    }
    // With nothing revealed there is no pause either, and the queue goes straight on to the pots.
    if (shown.empty()) return;
    add<MacroAnimationCommand>(shown);
    add<PauseAnimationCommand>(0.5);
}

// The cards that nobody has seen because all were all in.
void TableView::runOutBoard() {
    static constexpr std::string_view BEFORE[] = {GameState::PREFLOP, GameState::FLOP, GameState::TURN};
    // Once true it stays true, because every later street is unseen as well. All in on the flop: 3
    // cards compare with PREFLOP and are skipped, 4 match FLOP and turn up the turn card, and 5
    // follow with the river. A hand that ended on the river matches nothing.
    bool isMissing = table_->gameState() == GameState::START_GAME;  // all in by the blinds alone
    // The size of the board bounds the loop, so a hand won by folds before the flop turns up no
    // cards.
    for (std::size_t cards = 3; cards <= 5 && cards <= table_->cards.size(); ++cards) {
        isMissing |= table_->gameState() == BEFORE[cards - 3];
        if (!isMissing) continue;
        turnUp(cards);
        updatePanel(board(cards));
        highlight(board(cards));
    }
}

// Players come and go.

bool TableView::seatsVanish() const {
    // Free seats are hidden where nobody can choose one: at dash tables, and at tables with a
    // fixed buy-in once the tournament has started.
    return table_->isDashPoker() || (table_->buyinFixedAmount() && table_->isTournamentStart());
}

void TableView::freeSeat(int seatNumber) {
    if (seatsVanish()) seats_->makeSeatInvisible(seatNumber);
    else seats_->refreshSeatState(seatNumber);
}

void TableView::onSitin(const Ref<PlayerEntity>& player) {
    MessageBox::hide();
    const auto view = addPlayer(player);
    freeSeat(player->seatNumber);  // it was reserved for him
    // addPlayer() has just made the user's seat the zero point, which changes the place of
    // everyone. Another player changes nothing for the rest and only needs his own seat.
    if (player->isYou()) turnTable();
    else view->setSeat(seats_->getSeat(player->seatNumber));
    settleMeter();
    friend_->check();
}

// The user comes to the bottom, and all others move with him.
void TableView::turnTable() {
    // All players give up their seats first. Otherwise one could be moved to a seat whose holder
    // has not moved on yet.
    players_->eachPlayer([](PlayerView& view) { view.setSeat(nullptr); });
    // seatPlayers() lays the bets again at the new places, so the old ones have to go first.
    seats_->clearBets();
    seatPlayers();
    // The cards already dealt are laid again, since their owners have moved.
    players_->eachPlayer(DistributeCardsAnimationCommand::layAgain);
}

void TableView::onLeave(const Ref<PlayerEntity>& player) {
    settleMeter();
    // At a dash table after the preflop another player may leave before his turn has come. He
    // stays visible and is noted in leavers_, so his fold can still be shown. A player who timed
    // out, or who is noted already, is removed through the queue like everyone else.
    const bool mayStay = table_->isDashPoker() && table_->gameState() != GameState::PREFLOP && !player->isYou();
    if (mayStay && !player->isActionTimeout() && !leavers_.isInLeavePlayersList(player))
        return leavers_.addLeavePlayer(player);
    add<RemovePlayerAnimationCommand>(players_, player);
    if (seatsVanish()) seats_->makeSeatInvisible(player->seatNumber);
    noise_->fullVolume();
    friend_->check();
}

void TableView::onFreeSeat(const SeatFreed& freed) {
    settleMeter();
    // A noted leaver still occupies his seat on the screen, so neither his view nor the seat is
    // touched yet.
    if (freed.player && leavers_.isInLeavePlayersList(freed.player)) return;
    // A seat can become free without a player, for example after a reservation; then only the seat
    // itself is refreshed.
    if (freed.player) add<RemovePlayerAnimationCommand>(players_, freed.player);
    freeSeat(freed.seatNumber);
    friend_->check();
}

void TableView::onSitout(const Ref<PlayerEntity>& player) {
    if (player->isYou()) endHighlight();
    add<PlayerSitoutAnimationCommand>(players_, player);
}

void TableView::onBr(const Ref<PlayerEntity>& player) {
    if (!player->isPlayNoGame()) add<BrAnimationCommand>(viewOf(player));
}

// What players say.

void TableView::onChat() {
    const auto line = table_->chatEntity->last();
    const auto view = line ? players_->getPlayerById(line->playerId) : nullptr;
    // A line from someone without a view at the table has no place to appear, and balloons are
    // also held back by the player's setting or an open popup.
    if (!view || !inject<SettingsModel>()->playersMessages || popupManager_->isOpenPopup()) return;
    if (Strings::messageIsSmile(line->message)) {
        view->showSmile(line->message);
        return;
    }
    const bool isCovered = tempModel_->disableBalloons;  // by the whole chat
    if (isCovered && line->playerId != PlayerEntity::YOU) return;
    // Players write this text themselves, so markup in it is escaped and shown as plain
    // characters.
    const auto balloon = view->showChatMessage(base::escapeMarkup(line->message));
    auto* layer = balloon ? balloon->parent() : nullptr;
    // Puts the balloon just below the topmost child: of five children it takes index 3. With a
    // single child there is no such place, and the index would fall below zero.
    if (isCovered && layer && layer->numChildren() > 1) layer->setChildIndex(balloon, layer->numChildren() - 2);
}

void TableView::onDealerChat() {
    const auto* entry = table_->chatWithDealer()->last();
    // Lines about winners are left out because ShowWinPotAnimationCommand gets them together with
    // the chat. Added here, they would tell the result before the queue has shown the pot.
    if (chat_ && entry && !std::holds_alternative<Ref<const PlayerWon>>(*entry)) chat_->add(*entry);
}

// Money, tournaments.

void TableView::onRebuyOffer() {
    const BuyinEntity& buyin = *table_->buyinEntity();
    // The minimum itself is enough: with a minimum of 2000, 2000 chips lead to the rebuy popup,
    // while 1999 lead to the other one and make the player stand up. Automatic rebuy takes the
    // first way whatever he has.
    if (buyin.autoRebuy() || dataModel_->chips() >= buyin.minimum()) {
        add<ShowRebuyPopupAnimationCommand>(self(this));
        return;
    }
    add<ShowBuyChipsOrBonusOutOfChipsPopupAnimationCommand>(self(this));
    // Standing up reaches the model at once, although the popup waits for its turn.
    table_->doStandup();
}

void TableView::onError(const Ref<const ZrErrorActionVO>& error) {
    using namespace ZrErrorCodes;
    // Only the two errors about missing chips are shown at the table; other codes are passed over.
    if (error->code != NOT_ENOUGH_CHIPS_TO_BUYIN && error->code != NOT_ENOUGH_CHIPS_TO_REBUY) return;
    if (table_->isDashPoker()) add<ShowPopupAnimationCommand>(self(this), "dash_settings_popup");
    else add<ShowBuyChipsOrBonusOutOfChipsPopupAnimationCommand>(self(this));
}

void TableView::onSngAward() {
    // Leaving comes before the popup in the queue. Rank and prize are copied into the parameters
    // now, so the popup does not depend on the table still being there.
    add<DoLeaveAnimationCommand>(table_);
    add<ShowPopupAnimationCommand>(self(this), "tournament-end-popup",
                                   TournamentEndPopupParamsVO{table_->tournamentRank(), table_->tournamentPrize()});
}

void TableView::onBraceletEnd(const Ref<const ZrBraceletTournamentEndVO>& end) {
    // The id is kept so that dispose() can still force the popup out of the queue. An end without
    // a result adds no command and leaves the id alone.
    if (const auto result = braceletResult(end))
        braceletResultId_ = add<ShowPopupAnimationCommand>(self(this), result->popup, result->params);
}

// Beside the hand.

void TableView::onGift(const GiftReceived& gift) {
    // Both ends of the flight are needed. The command runs at once, so a gift does not wait for
    // the hand or hold it up.
    if (gift.receiver && gift.sender)
        queue_->executeNow(
            make<FlyReceivedGiftAnimationCommand>(gift.sender, gift.receiver, gift.tableGiftVO, players_));
}

void TableView::onRespect(const RespectReceived& respect) {
    if (respect.receiver && respect.sender)
        queue_->executeNow(make<FlyReceivedRespectAnimationCommand>(respect.sender, respect.receiver, players_));
}

void TableView::onTip(const Ref<const DealerTipVO>& tip) {
    queue_->executeNow(make<GetDealerTipAnimationCommand>(tip, players_, pots_, dealer_,
                                                          on(offer_.get(), &DealerOffer::setIsTipOver)));
}

void TableView::onHandParam(const Ref<const ZrHandParamVO>& hand) {
    const auto service = inject<HandPostFlopStrengthService>();
    const double ebh = hand->ebh_hand + hand->ebh_level / 10;
    // Board and pocket are joined with a comma into one list: "a,b,c" and "d,e" become five cards
    // from which the combination is found.
    const Cards cards = base::split(hand->board.value_or("") + "," + hand->pocket.value_or(""), ",");
    const int combination = PokerCombinationCalculator::findCombinationId(cards);
    // The best possible hand gives 20 bars directly; only other hands are measured by combination
    // and strength.
    const int bars = service->getIsNuts(ebh, hand->cb, hand->bd.value_or(""))
                         ? 20
                         : service->getHandStrengthByEBH(combination, hand->cb, ebh);
    // Run at once, so the meter can change before the queued cards of the street are turned up.
    queue_->executeNow(make<HandStrengthAnimationCommand>(meter_, bars));
}

void TableView::onXP(double points) { add<AddXPAnimationCommand>(points, players_); }

}  // namespace poker
