/*
 * Shows one table model at a time and can be given another without being rebuilt. setTableEntity()
 * stops listening to the old table, draws the new one as it stands with commands executed
 * directly, and only then listens to its events, whose commands mostly go through the animation
 * queue that update() drives. The pieces are made on the first entry to the stage, so the view
 * must be there before it gets a table. clear() empties the felt, end() also releases the chip
 * display, and dispose() lets the table go before the queue.
 */
#include "poker/tableview/TableView.h"

#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"
#include "poker/core/Mediator.h"
#include "poker/model/TempModel.h"
#include "poker/panel/chat/ChatWithDealerMediator.h"
#include "poker/popups/PopupParams.h"
#include "poker/tableview/commands/BoardCommands.h"
#include "poker/tableview/commands/ChipCommands.h"
#include "poker/tableview/commands/CombinationCommands.h"
#include "poker/tableview/commands/TableCommands.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

void TableView::enterStage() {
    Container::enterStage();
    // The queue marks a view that is already built, so one that leaves the stage and comes back in
    // a later slide keeps its pieces and listeners.
    if (!queue_) build();
}

void TableView::build() {
    queue_ = make<AnimationCommandQueue>();
    felt_ = addPiece(*this, make<TableBackgroundView>(), {.y = 10});
    dealer_ = addPiece(*this, make<DealerView>(), {.y = -193});
    seats_ = addPiece(*this, make<SeatViewsManager>());
    board_ = addPiece(*this, make<CardViewsManager>());
    dealerButton_ =
        addPiece(*this, make<DealerButtonView>(inject<AssetsProxy>()->getTexture(AssetID::DEALER_BUTTON_TEXTURE)));
    players_ = addPiece(*this, make<PlayerViewsManager>());
    pots_ = make<PotViewsManager>(addPiece(*this, make<display::Container>()));
    meter_ = addPiece(*this, make<HandStrengthLiteView>(), {.x = -102, .y = 135});
    friend_ = make<FakeFriendOffer>(seats_);
    dealer_->validate();
    offer_ = addPiece(*dealer_, make<DealerOffer>(self(this)));
    dealer_->setVisible(false), meter_->setVisible(false);

    addEventListener(SeatViewsManager::RESERVE_SEAT, on(this, &TableView::onReserveSeat));
    addEventListener(PlayerView::SHOW_SEND_GIFT_POPUP_CLICK_EVENT, on(this, &TableView::onSendGift));
    Context::eventDispatcher().addEventListener(GlobalEvents::ADD_USERS_XP, on(this, &TableView::onXP));
}

void TableView::setTableEntity(const Ref<TableEntity>& table) {
    // Both listenings end first, so no event of the old table reaches the pieces while they are
    // being refilled.
    heard_.end(), dealerChat_.end();
    dealer_->setVisible(false);
    // The waiting view belongs to the old table. Being given the same table again leaves it open.
    if (table && table != table_) endWaiting();
    table_ = table;
    offer_->setTableEntity(table);
    if (!table_) return;
    leavers_.setModel(table_);
    leavers_.clean();
    restore();
    // Followed only after restore(), so events add to a complete picture.
    heard_.follow(table, listeners());
    dealerChat_.follow(table->chatWithDealer(),
                       {{ChatWithDealerMessageList::CHANGE, on(this, &TableView::onDealerChat)}});
    dealer_->setVisible(true);
    meter_->setVisible(false);  // until the next hand
    meter_->setProgressBars(0);
}

void TableView::update(double passedTime) { queue_->update(passedTime); }

void TableView::hideAllBallons() {
    players_->eachPlayer([](PlayerView& player) { player.hideChatMessage(); });
}

void TableView::createPopup(std::string_view type, const Any& params) {
    // Results open even from a view that has been slid away, since the player has to learn how the
    // tournament ended.
    const bool isResult = type == "tournament-end-popup" || type.starts_with("bracelet-tournament-result-");
    if (opensPopups || isResult) popupManager_->openPopup(type, params);
}

// The table as it stands.

void TableView::clear() {
    friend_->cancel();
    queue_->clear();
    seats_->clear();
    pots_->clear();
    players_->removeAll();
    board_->start();
}

void TableView::end() {
    clear();
    releaseBalance();
}

// Unless the player is still to be told of a prize.
void TableView::releaseBalance() { controlPanel_->setCanUpdateChips(!tempModel_->waitAwardForSngTournament); }

void TableView::restore() {
    // The order matters: the seats are made before players are put on them, and addPlayers() goes
    // over all players before seatPlayers(), because the user's own seat decides where the others
    // appear.
    clear();
    seats_->setTableModel(table_);
    seats_->add(table_->numSits());
    felt_->setTableEntity(table_);
    addPlayers();
    seatPlayers();
    if (table_->gameState() != GameState::NO_GAME) dealAtOnce();
    showBoard();
    if (chat_) chat_->refresh(*table_->chatWithDealer());
    applyTableState();
}

// The seats stay.
void TableView::startHand() {
    queue_->clear();
    players_->removeAll();
    seats_->clearBets();
    pots_->clear();
    board_->start();
    leavers_.clean();
    addPlayers();
    seatPlayers();
}

void TableView::addPlayers() {
    for (const auto& player : table_->players) addPlayer(player);
    settleMeter();
}

Ref<PlayerView> TableView::addPlayer(const Ref<PlayerEntity>& player) {
    constexpr double HIGH_STAKES = 2000000;
    if (player->isYou()) {
        // Makes the user's seat the zero point for getSeat(). It must be set before any player is
        // given a seat view.
        seats_->setZero(player->seatNumber);
        friend_->restart();
    }
    // The same id can come back with a new model object. The old view would go on showing the old
    // object, so it is removed and a new one made below; an unchanged player keeps his view.
    if (const auto before = viewOf(player); before && before->model() != player) players_->remove(player->id);
    const auto known = viewOf(player), view = known ? known : players_->add(player);
    // A small blind of 1,999,999 still gives a precision of 12; from 2,000,000 on it is 6.
    view->stackCounterController().setPrecision(table_->smallBlind() < HIGH_STAKES ? 12 : 6);
    view->refreshStack();
    return view;
}

// Draws bets and folds by executing their commands directly, past the queue, so they stand at
// once. The bets get no sound id here, unlike those in onBlinds() and onBet().
void TableView::seatPlayers() {
    for (const auto& player : table_->players) {
        const auto view = viewOf(player);
        view->setSeat(seats_->getSeat(player->seatNumber));
        if (player->dealerButton) dealerButton_->setPlayer(view);
        if (player->bet > 0) make<PlayerMakeBetAnimationCommand>(view, pots_)->execute();
        if (player->isFold()) make<PlayerFoldAnimationCommand>(view)->execute();
    }
}

void TableView::dealAtOnce() {
    players_->sortPlayersBySeats();
    make<DistributeCardsAnimationCommand>(players_)->execute();
    const auto player = you();
    // Unless both of the user's cards are known, the hand stays as it was dealt, with nothing
    // turned up.
    if (!player || player->card1.empty() || player->card2.empty()) return;
    make<PlayerYouShowCardsAnimationCommand>(viewOf(player), faces(player->card1, player->card2))->execute();
}

void TableView::showBoard() {
    std::vector<Ref<gpu::Texture>> cards;
    for (const std::string& card : table_->cards) cards.push_back(face(card));
    board_->showCardsOnTable(cards);
    pots_->setPots(*table_);
}

void TableView::settleMeter() {
    meter_->setVisible(you() != nullptr);
    if (!you()) emptyMeter();
}

// Comes many times a hand.
void TableView::applyTableState() {
    const std::string& state = table_->tableState();
    const bool isWatching = state == TableEntity::WATCH_STATE;
    // Leaves chat, seats and offer untouched in this state.
    if (state == TableEntity::STANDUP_STATE) return;
    // Equal values mean that the input is in the wrong state: while watching, an enabled input
    // gives true == true and is switched off. When it is right already, nothing is called.
    if (chat_ && chat_->chatInputEnabled() == isWatching) chat_->setChatInputEnabled(!isWatching);
    if (state == TableEntity::IN_GAME_STATE) seats_->inviteFriendState();
    // Sitting out leaves the offer as it was; the other states that get here set it.
    if (state != TableEntity::SITOUT_STATE) offer_->setIsPlaying(!isWatching);
    seats_->setEnable(!isWatching);
    if (!isWatching) return;
    updatePanel({}, true);
    add<TableGoToWatchStateAnimationCommand>(seats_);
}

Ref<gpu::Texture> TableView::face(std::string_view card) const {
    return inject<AssetsProxy>()->getTextureWithPrefix(AssetID::CARD_FACE_TEXTURE_PREFIX, card);
}

// What the player touches.

void TableView::onReserveSeat(int seatNumber) {
    if (table_) table_->doReserveSeat(seatNumber);
}

void TableView::onSendGift(const Ref<PlayerEntity>& player) {
    // Only a seated user can send gifts. The table is tested first because you() looks him up in
    // it.
    if (!table_ || !you()) return;
    std::vector<std::string> all;
    for (const auto& other : table_->players) all.push_back(other->userId().value_or(""));
    popupManager_->openPopup("gifts", GiftPopupParamsVO{player->userId().value_or(""), all});
}

void TableView::endWaiting() {
    if (!waiting_) return;
    // waiting_ is null before the view and its mediator are taken down, so a repeated call finds
    // nothing to do.
    const auto waiting = std::exchange(waiting_, nullptr);
    if (const auto view = waiting->view()) view->removeFromParent(true);
    waiting->free();
}

void TableView::dispose() {
    // Without a queue the view was never built, and there are no pieces to release.
    if (isDisposed() || !queue_) return Container::dispose();
    const auto kept = self(this);  // popups that still wait ask for it
    endWaiting();
    releaseBalance();
    setTableEntity(nullptr);
    // The result of a bracelet tournament may still be waiting in the queue. It is forced out
    // before the queue goes, or the player would not see it; an id of 0 means that there was none.
    if (braceletResultId_) queue_->forceExecute(braceletResultId_);
    queue_->dispose();
    friend_->cancel();
    pots_->free();
    chat_ = nullptr;
    Container::dispose();
}

}  // namespace poker
