/*
 * Turns up, hides and folds the two cards of a player. The plain way of each command sets the end
 * state at once, while the animated way goes there in steps passed to play(). To open or hide
 * cards, the last step is execute() itself, so both ways end alike. The user's own cards move into
 * a container of their own while they turn, and must be back with the player at the end.
 */
#include "poker/tableview/commands/PlayerCardCommands.h"

#include "platform/display/Properties.h"
#include "poker/core/sound/Sounds.h"
#include "poker/tableview/commands/BoardCommands.h"
#include "poker/tableview/seats/SeatView.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

using display::ALPHA;

namespace {

constexpr double FOLDED = 0.7;  // how dark the user's own cards are then

// Without a player the list is empty, so loops over it do nothing and need no check of their own.
CardPair cardsOf(const Ref<PlayerView>& player) {
    return player ? CardPair{player->card1(), player->card2()} : CardPair();
}

void setFaces(const CardPair& cards, const CardFaces& faces) {
    // A missing face leaves that card as it is.
    for (std::size_t i = 0; i < cards.size(); ++i)
        if (faces[i]) cards[i]->setFace(faces[i]);
}

}  // namespace

PlayerYouShowCardsAnimationCommand::PlayerYouShowCardsAnimationCommand(const Ref<PlayerView>& playerYou,
                                                                       const CardFaces& faces)
    : player_(playerYou), cards_(cardsOf(playerYou)) {
    setFaces(cards_, faces);
}

void PlayerYouShowCardsAnimationCommand::execute() {
    if (!hasSeat()) return complete();
    // If the turn was cut short, the cards are still in the container. They go back to the player
    // first; otherwise this does nothing.
    takeCardsBack();
    layOpen();
    BaseCardAnimationCommand::execute();
}

void PlayerYouShowCardsAnimationCommand::executeWithAnimation() {
    if (!hasSeat()) return complete();
    // The angle and the face-up side are set between the two moves, while the pair has no width,
    // so the jump is not seen.
    play({[this] { squeeze(); },
          [this] {
              layOpen();
              move(pair_, 0.25, "easeOut").to(display::SCALE_X, 1).to(display::SCALE_Y, 1);
              moveAll(cards_, 0.25, BLACKOUT, 0, "easeOut");
          },
          [this] { takeCardsBack(); }});
}

void PlayerYouShowCardsAnimationCommand::squeeze() {
    // Position and pivot are the same point, so at full scale the cards stay where they were. With
    // the pivot at 40, a card at 30 is drawn at 30, and at half scale at 35: the pair closes
    // towards the second card.
    pair_ = addAt(*player_, make<display::Container>(), display::Point{cards_[1]->x(), cards_[1]->y()});
    pair_->setPivotX(cards_[1]->x());
    pair_->setPivotY(cards_[1]->y());
    for (const auto& card : cards_) pair_->addChild(card);
    move(pair_, 0.25, "easeIn").to(display::SCALE_X, 0).to(display::SCALE_Y, 0.8);
    moveAll(cards_, 0.25, BLACKOUT, 0.8, "easeIn");
}

void PlayerYouShowCardsAnimationCommand::layOpen() {
    using Deal = DistributeCardsAnimationCommand;
    const SeatInfo& seat = player_->seat()->info;
    // The cards are children of the player, so his position is taken off: a seat point of 500 and
    // a player at 460 give 40.
    const double x = seat.cardForYouPosX - player_->x(), y = seat.cardForYouPosY - player_->y();
    setPosition(*cards_[0], x, y);
    setPosition(*cards_[1], x - Deal::youCard1XGap(), y + Deal::youCard1YGap());
    cards_[0]->setRotation(0);
    // The angle is kept in degrees, but the rotation is set in radians.
    cards_[1]->setRotation(-Deal::YOU_CARD_1_ANGLE * std::numbers::pi / 180);
    for (const auto& card : cards_) card->setRotationY(180);
}

void PlayerYouShowCardsAnimationCommand::takeCardsBack() {
    if (!pair_) return;
    // The cards leave the container before it is removed, so that they do not go with it. Clearing
    // the field makes a second call harmless.
    for (const auto& card : cards_) {
        player_->addChild(card);
        card->setBlackout(0);
    }
    std::exchange(pair_, nullptr)->removeFromParent(true);
}

PlayerOpenCardsAnimationCommand::PlayerOpenCardsAnimationCommand(const Ref<PlayerView>& player, const CardFaces& faces)
    : player_(player), cards_(faces[0] ? cardsOf(player) : CardPair()), faces_(faces) {}

void PlayerOpenCardsAnimationCommand::execute() {
    lay();
    for (const auto& card : cards_) card->setRotationY(180);
}

void PlayerOpenCardsAnimationCommand::executeWithAnimation() {
    if (cards_.empty()) return complete();
    // The cards fade out, get their faces and places while they can't be seen, fade in and then
    // turn over.
    play({[this] { moveAll(cards_, 0.25, ALPHA, 0); },
          [this] {
              player_->setChildIndexForShowCard();
              lay();
              for (const auto& card : cards_) card->setRotation(0);
              moveAll(cards_, 0.25, ALPHA, 1);
          },
          [this] { moveAll(cards_, 0.5, ROTATION_Y, 180, "easeInOut"); }, [this] { execute(); }});
}

void PlayerOpenCardsAnimationCommand::lay() {
    setFaces(cards_, faces_);
    // The exchange gives the first card the negative gap and the next one the positive: with a gap
    // of 13, they lie at -13 and 13.
    double x = -xGap();
    for (const auto& card : cards_) setPosition(*card, std::exchange(x, xGap()), 0);
}

void PlayerHideCardsAnimationCommand::execute() {
    if (!player_) return;
    player_->setChildIndexForHideCard();
    player_->setCardsBackTexture();
}

void PlayerHideCardsAnimationCommand::executeWithAnimation() {
    // The backs are put on only after the fade, so the change of texture is not seen.
    play({[this] { moveAll(cardsOf(player_), 0.2, ALPHA, 0); }, [this] { execute(); }});
}

void PlayerFoldAnimationCommand::execute() {
    if (!player_) return;
    for (const auto& card : cardsOf(player_)) isYou_ ? card->setBlackout(FOLDED) : card->setAlpha(0);
    player_->fold();
}

void PlayerFoldAnimationCommand::executeWithAnimation() {
    if (!player_) return complete();
    play({[this] {
              if (isYou_) moveAll(cardsOf(player_), 0.2, BLACKOUT, FOLDED);
              else moveAll(cardsOf(player_), 0.2, ALPHA, 0);
              // Called as the fade starts, not after it, so the player's view shows the fold at
              // once.
              player_->fold();
              soundManager_->play(Sounds::ZRPOKER_FOLD_PASS);
          },
          [this] {
              // The timer reports to this step when it ends, which holds the command back. With no
              // delay the step has nothing to wait for.
              if (completeDelay_ > 0) loop::after(completeDelay_, arrival());
          }});
}

}  // namespace poker
