/*
 * Moves cards by lists of steps given to play(). Dealing puts the cards on their final places,
 * then sends them back to the dealer and lets tweens return them. Flop, turn and river set the
 * faces on building, fade the cards in, and turn them by CardView::openWith(). The execute()
 * methods set their values directly, without tweens or sound.
 */
#include "poker/tableview/commands/BoardCommands.h"

#include "platform/display/Properties.h"
#include "poker/core/sound/Sounds.h"
#include "poker/tableview/seats/SeatView.h"

namespace poker {

namespace {

using display::ALPHA, display::X, display::Y;

constexpr double DEGREE = std::numbers::pi / 180;
constexpr double BETWEEN_CARDS = 0.05, FLIGHT = 0.25;  // seconds

// Both cards in the player's view: the second one on its place, the first beside it to the side of the seat's text.
void layDealtCards(const PlayerView& player) {
    using Deal = DistributeCardsAnimationCommand;
    const SeatInfo& seat = player.seat()->info;
    const bool isYou = player.model()->isYou();
    const double side = seat.betTextPosition == BetView::LEFT ? -1 : 1;
    CardView &first = *player.card1(), &second = *player.card2();

    // Seat coordinates less the player's own give a place within his view; the first card is then
    // measured from this second one.
    setPosition(second, (isYou ? seat.cardForYouPosX : seat.cardPosX) - player.x(),
                (isYou ? seat.cardForYouPosY : seat.cardPosY) - player.y());
    setPosition(first, second.x() + (isYou ? Deal::youCard1XGap() : side * scaleValue(17)),
                second.y() + Deal::youCard1YGap());
    first.setRotation(DEGREE * (isYou ? Deal::YOU_CARD_1_ANGLE : side * 12));
    if (!isYou) second.setRotation(DEGREE * side * 5);
}

}  // namespace

// Starts from the small blind, or from the big blind if there is no small one; with neither, the
// seat order stays.
std::vector<Ref<PlayerView>> DistributeCardsAnimationCommand::dealingOrder() const {
    auto players = players_->playersSortBySeats();
    auto first = players.end();
    for (const auto isBlind : {&PlayerEntity::smallBlind, &PlayerEntity::bigBlind})
        if (first == players.end())
            first = std::ranges::find_if(players, [&](const auto& player) { return ((*player->model()).*isBlind)(); });
    // Seats A B C D with the blind on C become C D A B. This comes before the erasing, which could
    // make the iterator invalid and might remove the blind himself.
    if (first != players.end()) std::ranges::rotate(players, first);
    std::erase_if(players, [](const auto& player) { return !player->model()->isPlay() || !player->seat(); });
    return players;
}

void DistributeCardsAnimationCommand::executeWithAnimation() {
    play({[this] {
              soundManager_->play(Sounds::ZRPOKER_NEW_CARDS_RAZDACHA);
              const auto players = dealingOrder();
              for (const auto& player : players) {
                  layDealtCards(*player);
                  if (player->model()->isYou()) player->setChildIndexForShowCard();
              }
              // Everyone gets a first card before anyone gets a second. With three players they
              // leave at 0, 0.05 and 0.1 s, then at 0.15, 0.2 and 0.25 s.
              double delay = 0;
              for (const auto card : {&PlayerView::card1, &PlayerView::card2})
                  for (const auto& player : players)
                      deal(((*player).*card)(), *player, std::exchange(delay, delay + BETWEEN_CARDS));
          },
          [this] { players_->eachPlayer(layAgain); }});  // whoever sat down meanwhile has turned the table
}

// What lies open, or is the user's, has a place that does not depend on the chair.
void DistributeCardsAnimationCommand::layAgain(PlayerView& player) {
    if (player.seat() && !player.model()->isYou() && player.card1()->rotationY() == 0) layDealtCards(player);
}

void DistributeCardsAnimationCommand::deal(const Ref<CardView>& card, const PlayerView& player, double delay) {
    // The tween must read x and y while the card still lies on its final place; after the jump to
    // the dealer it would have nowhere to fly.
    move(card, FLIGHT, "easeOut").delay(delay).to(ALPHA, 1).to(X, card->x()).to(Y, card->y());
    setPosition(*card, positions_->dealerCardPosX - player.x(), positions_->dealerCardPosY - player.y());
    card->setScale(1);
}

void DistributeCardsAnimationCommand::execute() {
    for (const auto& player : players_->playersSortBySeats()) {
        if (!player->model()->isPlay() || !player->model()->hasCards || !player->seat()) continue;
        for (const auto& card : {player->card1(), player->card2()}) card->setAlpha(1), card->setScale(1);
        if (!player->model()->isYou()) {
            layDealtCards(*player);
            continue;
        }
        player->setChildIndexForShowCard();
        setPosition(*player->card1(), player->card1PosX(), player->cardYouPosY());
        setPosition(*player->card2(), player->card2PosX(), player->cardYouPosY());
        player->card2()->setRotation(0);
    }
}

FlopAnimationCommand::FlopAnimationCommand(const Face& one, const Face& two, const Face& three,
                                           const Ref<CardViewsManager>& board)
    : cards_{board->one(), board->two(), board->three()} {
    board->one()->setFace(one);
    board->two()->setFace(two);
    board->three()->setFace(three);
}

void FlopAnimationCommand::execute() {
    for (const auto& card : cards_) card->setRotationY(180);
    BaseCardAnimationCommand::execute();
}

void FlopAnimationCommand::executeWithAnimation() {
    play({[this] { moveAll(cards_, 0.2, ALPHA, 1); },
          [this] {
              // Cards open at 0, 0.4 and 0.8 s. open() passes no handler, so only the wait holds
              // the step: with the default 0.3 + 0.5 s per card the last one is done at 1.6 s.
              for (int i = 0; i < 3; ++i) after(0.4 * i, on(this, &FlopAnimationCommand::open).with(i));
              wait(1.6);
          }});
}

void FlopAnimationCommand::open(int index) {
    soundManager_->play(Sounds::getRandomSoundIdForTurnCard());
    cards_[index]->openWith();
}

void BoardCardAnimationCommand::execute() {
    card_->setRotationY(180);
    BaseCardAnimationCommand::execute();
}

// Completion hangs on the handler from arrival(), which openWith() gets, and not on a fixed time
// as in the flop.
void BoardCardAnimationCommand::executeWithAnimation() {
    play({[this] {
              soundManager_->play(Sounds::getRandomSoundIdForTurnCard());
              move(card_, 0.2).to(ALPHA, 1);
          },
          [this] { card_->openWith(arrival()); }});
}

void HideCardsOnTableAnimationCommand::executeWithAnimation() {
    // Fades the container and leaves the cards' own alpha alone, so start() has to restore the
    // row.
    play({[this] { move(board_, 0.5, "easeOut").to(ALPHA, 0); }});
}

}  // namespace poker
