/*
 * Builds the local picture of a table from the server's records and answers questions about it.
 * Both state() and start() wipe the old hand with clear(), take the limits from the info record if
 * there is one, set the buy-in bounds and then fill the players. The dealer button is given after
 * the players, because it is looked up among the positions just set. A closing event tells the
 * views once the data is complete. The kind of the table is settled once, in the constructor.
 */
#include "poker/table/TableEntity.h"

#include "poker/core/time/ServerTimeModel.h"
#include "poker/model/TempModel.h"
#include "poker/table/CroupierEntity.h"
#include "poker/table/PokerModel.h"
#include "poker/table/hand/BuyinEntity.h"
#include "poker/table/hand/ChatEntity.h"
#include "poker/table/hand/PokerCombinationCalculator.h"
#include "poker/table/hand/PotEntities.h"
#include "poker/table/hand/TableLogEntity.h"
#include "poker/table/kinds/Catalogues.h"
#include "poker/table/kinds/Managers.h"

namespace poker {

TableEntity::TableEntity(std::string managerId, const Ref<TableEventLogger>& logger, PokerModel& pokerModel)
    : pots(std::make_shared<PotEntities>()),
      chatEntity(std::make_shared<ChatEntity>()),
      possibleActions(std::make_shared<PossibleActionsEntity>()),
      managerId_(std::move(managerId)),
      betFact_(std::make_shared<BetFactEntity>()),
      buyinEntity_(make<BuyinEntity>()),
      history_(make<TableLogEntity>()),
      chatWithDealer_(make<ChatWithDealerMessageList>()),
      pokerCombinationCalculator_(std::make_shared<PokerCombinationCalculator>()),
      sitoutTimeoutEntity_(make<TimeoutEntity>()),
      logger_(logger),
      pokerModel_(self(&pokerModel)) {
    history_->addEventListener(TableLogEntity::CHANGE, on(this, &TableEntity::onHistory));
    tempModel_->addEventListener(TempModelEventType::COMPLETED_CARD_ANIMATION,
                                 on(this, &TableEntity::onCardAnimationCompleted));
    // Needs managerId_ and pokerModel_, so it can run only after the members have been built.
    findKind();
}

TableEntity::~TableEntity() = default;

// Asks the lists in a fixed order and stops at the first that knows the manager, so at most one
// flag is true. A list that is absent counts as not knowing it, and an ordinary table keeps all
// three false.
void TableEntity::findKind() {
    const auto model = pokerModel();
    const auto knows = [&](const auto& kinds) { return kinds && kinds->findById(managerId_); };
    isDashPoker_ = knows(model->tableOfDashManagers());
    isSngTournamentPoker_ = !isDashPoker_ && knows(model->tableOfSngManagers());
    isBraceletTournamentPoker_ = !isDashPoker_ && !isSngTournamentPoker_ && knows(model->tableOfBraceletManagers());
}

// Tournament lists are asked first, then the ordinary managers, then dash. A count of 0 from a
// tournament list means "not found here" and passes the question on, while a kind found among the
// ordinary managers is final. The result is 0 when no list knows the table.
int TableEntity::currentTableNumberSits() const {
    const auto model = pokerModel();
    const auto seats = [&](const auto& kinds) {
        const auto kind = kinds ? kinds->findById(managerId_) : nullptr;
        // The kinds name their seat count differently, so the compiler picks numberOfSeats for
        // types that have it and numSeats for the rest.
        if constexpr (requires { kind->numberOfSeats; }) return kind ? static_cast<int>(kind->numberOfSeats) : 0;
        else return kind ? kind->numSeats : 0;
    };
    if (!model) return 0;
    if (const int count = seats(model->tableOfSngManagers())) return count;
    if (const int count = seats(model->tableOfBraceletManagers())) return count;
    if (const auto kind = inject<Managers>()->getManagerById(managerId_)) return kind->numSeats;
    return seats(model->tableOfDashManagers());
}

int TableEntity::currentTableBackgroundId() const {
    const auto model = pokerModel();
    return model ? model->currentBackgroundTableId() : 0;
}

Ref<PlayerEntity> TableEntity::getPlayerById(std::string_view id) const {
    const auto player = std::ranges::find(players, id, &PlayerEntity::id);
    return player == players.end() ? nullptr : *player;
}

Ref<PlayerEntity> TableEntity::find(const Ref<const ZrPlayerVO>& player) const {
    return player ? getPlayerById(player->id) : nullptr;
}

// Follows the order of ids, not of the seats. Unknown ids are dropped, so the result can be
// shorter than the list passed in and must not be matched to it by index.
std::vector<Ref<PlayerEntity>> TableEntity::findAll(const std::vector<std::string>& ids) const {
    std::vector<Ref<PlayerEntity>> found;
    for (const std::string& id : ids)
        if (const auto player = getPlayerById(id)) found.push_back(player);
    return found;
}

// Searches from the back, so the latest to come wins if two entries share a user id. An unset id
// finds nobody, else it would match players whose own id is unset.
Ref<PlayerEntity> TableEntity::findByUserId(const Text& userId) const {
    const auto has = [&](const Ref<PlayerEntity>& player) { return userId && player->userId() == userId; };
    const auto player = std::find_if(players.rbegin(), players.rend(), has);
    return player == players.rend() ? nullptr : *player;
}

// Players who sit out or have no defined state still count. Whoever is in a state outside this
// list is left out, so a new player state has to be added here if it should count.
std::vector<Ref<PlayerEntity>> TableEntity::participants() const {
    static constexpr std::array STATES{PlayerEntity::PLAY_ACTION_TIMEOUT_STATE, PlayerEntity::PLAY_NO_GAME_STATE,
                                       PlayerEntity::PLAY_WAIT_ACTION_STATE,    PlayerEntity::READY_STATE,
                                       PlayerEntity::UNDEFINED_STATE,           PlayerEntity::SITOUT_STATE};
    std::vector<Ref<PlayerEntity>> found;
    std::ranges::copy_if(players, std::back_inserter(found), [](const Ref<PlayerEntity>& player) {
        return std::ranges::find(STATES, player->state()) != STATES.end();
    });
    return found;
}

// Seats are numbered from 1: with seats 1, 2 and 4 of 5 taken, the answer is 3. After clear()
// numSits_ is 0, so the answer is -1 until gameInfo() has run.
int TableEntity::getFirstEmptySeatNumber() const {
    for (int seat = 1; seat <= numSits_; ++seat)
        if (std::ranges::find(players, seat, &PlayerEntity::seatNumber) == players.end()) return seat;
    return -1;
}

void TableEntity::setTableState(std::string_view state) {
    if (tableState_ == state) return;
    tableState_ = state;
    // The standup command goes out only on the change into this state. Your running time to act is
    // ended and the choices are reset before the event below, so that its listeners read the new
    // values.
    if (state == STANDUP_STATE) {
        const auto you = getPlayerById(PlayerEntity::YOU);
        if (you && you->isActionTimeout()) you->setState(PlayerEntity::UNDEFINED_STATE);
        possibleActions->reset();
        if (const auto croupier = this->croupier()) croupier->standup();
    }
    emit(PossibleActionsEntity::CHANGE);
}

void TableEntity::setIsStart(bool isStart) {
    // Only the step from false to true is announced. A second hand that starts while the flag is
    // still true emits nothing.
    if (!std::exchange(isStart_, isStart) && isStart) emit(PokerEvent::START_GAME);
}

void TableEntity::update() {
    // Goes by index and reads the size anew each round, since an update that adds or removes
    // players would invalidate iterators.
    for (std::size_t i = 0; i < players.size(); ++i) players[i]->update();
    buyinEntity_->update();
    sitoutTimeoutEntity_->update();
}

// Leaves tableState_, isStart_, isTournamentStart_, the history and the listeners alone, as they
// outlast a hand. setIsStart() relies on the old isStart_ to notice a change.
void TableEntity::clear() {
    gameID_.clear();
    type_.clear();
    minBuyIn_ = maxBuyIn_ = bigBlind_ = smallBlind_ = sitoutTimeout_ = actionTimeout_ = 0;
    numSits_ = tournamentRank_ = 0;
    buyinFixedAmount_ = false;
    tournamentPrize_ = UNSET;
    gameState_ = GameState::NO_GAME;
    cards.clear();
    players.clear();
    pots->clear();
    possibleActions->unselectAll();
    possibleActions->hideAll();
    possibleActions->act = possibleActions->play = false;
    betFact_->clear();
    // Otherwise the end of a card animation could start the clock for a player of the previous
    // hand.
    deferredTurn_.reset();
}

void TableEntity::free() {
    // Listeners go first, so that nothing emitted during the teardown reaches them.
    removeEventListeners();
    history_->removeEventListeners();
    chatWithDealer_->removeEventListeners();
    release();
    clear();
    croupier_.reset();
}

void TableEntity::gameInfo(const ZrInfoVO& info) {
    type_ = info.type;
    minBuyIn_ = info.minBuyIn;
    maxBuyIn_ = info.maxBuyIn;
    smallBlind_ = info.smallBlind;
    bigBlind_ = info.bigBlind;
    sitoutTimeout_ = info.sitoutTimeout;
    actionTimeout_ = info.actionTimeout;
    numSits_ = info.numSeats;
    buyinFixedAmount_ = info.buyinFixedAmount;
}

// The limits count big blinds: 20 and 100 at a big blind of 50 give bounds of 1000 and 5000.
// Without an info record both are 0 after clear().
void TableEntity::setBuyinBounds() { buyinEntity_->setBounds(minBuyIn_ * bigBlind_, maxBuyIn_ * bigBlind_); }

// The player with this id, or a new one.
Ref<PlayerEntity> TableEntity::seat(const ZrPlayerStateVO& state) {
    auto player = find(state.player);
    if (!player) players.push_back(player = pool_->create());
    introduce(*player, state);
    return player;
}

// The user's level is known here.
void TableEntity::introduce(PlayerEntity& player, const ZrPlayerStateVO& state) {
    player.id = state.player->id;
    player.setProfile(state.player->payload);
    player.seatNumber = state.seatNumber;
    player.stack = state.stack;
    player.setActionTimeout(actionTimeout_);
    // Fills only a level that is still NaN, so one already set is kept.
    if (player.isYou() && std::isnan(player.level())) player.setLevel(dataModel_->level);
}

void TableEntity::setPosition(PlayerEntity& player, const ZrPlayerGameStateVO& state) {
    player.pos = state.pos;
    player.status = state.state;
    player.setServerState(state.state);
    // Only ever switched on here; clear() has switched it off before the players are filled.
    if (player.isYou() && state.state == ZrUserServerStates::PLAY) possibleActions->play = true;
}

void TableEntity::giveDealerButton() {
    // If nobody holds the button position, the small blind gets it, as in heads-up play, where the
    // dealer posts the small blind. With neither present no one is marked.
    for (const std::string_view position : {ZrPlayerPosition::BUTTON, ZrPlayerPosition::SMALL_BLIND}) {
        const auto has = [&](const Ref<PlayerEntity>& player) { return player->pos == position; };
        const auto player = std::find_if(players.rbegin(), players.rend(), has);
        if (player == players.rend()) continue;
        (*player)->dealerButton = true;
        return;
    }
}

void TableEntity::state(const ZrStateActionVO& action) {
    clear();
    gameID_ = action.gameID;
    if (action.info) gameInfo(*action.info);
    const bool isRunning = action.state == ZrRoomStates::PLAY || action.state == ZrRoomStates::SHOWDOWN;
    // START_GAME goes out here before any player has been added, unlike in start(), where it
    // follows them.
    setIsStart(isRunning);
    isTournamentStart_ = buyinFixedAmount_ && isRunning;
    setBuyinBounds();

    for (const auto& playerState : action.playersStates) {
        if (!playerState || !playerState->player) continue;
        const auto player = pool_->create();
        introduce(*player, *playerState);
        setPosition(*player, *playerState);
        player->setSitoutTimeout(sitoutTimeout_);
        // The server's pot of the player is the starting point for all three bets, so a table
        // joined in mid-street shows the chips already put in.
        player->bet = player->currentBet = player->snapshotBet = playerState->pot;
        player->hasCards = playerState->hasCards;
        player->setHole(playerState->hole);
        // Someone who plays but holds no cards gets no waiting state here.
        if (playerState->state != ZrUserServerStates::PLAY) player->setState(playerState->state);
        else if (player->hasCards) player->setState(PlayerEntity::PLAY_WAIT_ACTION_STATE);
        if (player->isYou() && player->isSitout()) beginSitout(player, playerState->sitoutTimeout);
        players.push_back(player);
    }
    giveDealerButton();

    cards = action.board;
    pots->setPots(createPotEntities(action.pots));
    // Indexed by the number of board cards: 0 is preflop, 3 flop, 4 turn, 5 river. One, two or
    // more than five cards give NO_GAME.
    static constexpr std::array PHASES{GameState::PREFLOP, GameState::NO_GAME, GameState::NO_GAME,
                                       GameState::FLOP,    GameState::TURN,    GameState::RIVER};
    gameState_ = cards.size() < PHASES.size() ? PHASES[cards.size()] : GameState::NO_GAME;

    // The exchange clears the request, so it is served once. It must come after the players are
    // filled, or seat 1 would always look free. At a full table the -1 is ignored by
    // doReserveSeat().
    if (std::exchange(tempModel_->autoReserve, false)) doReserveSeat(getFirstEmptySeatNumber());
    emit(TableToViewEvent::STATE);
}

void TableEntity::start(const ZrStartActionVO& action) {
    clear();
    gameID_ = action.gameID;
    if (action.info) gameInfo(*action.info);
    setBuyinBounds();
    gameState_ = GameState::START_GAME;
    for (const auto& playerState : action.playersStates) {
        if (!playerState || !playerState->player) continue;
        // The list was emptied above, so seat() finds an existing player only when one id comes
        // twice in this action.
        const auto player = seat(*playerState);
        setPosition(*player, *playerState);
        const bool plays = playerState->state == ZrUserServerStates::PLAY;
        player->setState(plays ? PlayerEntity::PLAY_WAIT_ACTION_STATE : std::string_view(playerState->state));
    }
    giveDealerButton();
    setIsStart(true);
    // An earlier true stays, whereas state() sets the flag anew.
    isTournamentStart_ |= buyinFixedAmount_;
    emit(TableToViewEvent::START);
}

void TableEntity::onHistory() {
    if (const auto entry = history_->lastEntry()) chatWithDealer_->add(entry);
}

}  // namespace poker
