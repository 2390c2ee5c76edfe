/*
 * Draws chips on the layer of PotViewsManager and moves them with the steps of play(). The last
 * method of each way is also within reach of clear(): settle() for a bet, execute() for the
 * collecting, putAway() for a won pot and land() for the user's tip. Bets and pots therefore end
 * alike whether the way was finished or cut short.
 */
#include "poker/tableview/commands/ChipCommands.h"

#include "platform/base/Texts.h"
#include "platform/display/Properties.h"
#include "poker/core/sound/Sounds.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/table/hand/PokerCombinationCalculator.h"
#include "poker/table/hand/TableLogEntity.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

using display::ALPHA, display::X, display::Y;

namespace {

// With their amount, above the players; transparent at first.
Ref<BetView> createFlyingChips(const PotViewsManager& pots, double amount, double x, double y) {
    const auto factory = inject<BetViewFactory>();
    const auto flying = addAt(*pots.layer(), factory->createBetView(), {x, y});
    flying->setAlpha(0);
    flying->setView(addPiece(*flying, factory->createChipsView(amount)));
    flying->setValue(numberToSmartFormat(amount));
    flying->setTextPosition(BetView::RIGHT);
    flying->showBG();
    flying->layout();
    return flying;
}

}  // namespace

// Null when the player or his seat is missing; asked for anew each time, as he can lose the seat
// while the command waits or runs.
Ref<BetView> PlayerMakeBetAnimationCommand::place() const {
    return player_ && player_->seat() ? player_->seat()->bet : nullptr;
}

void PlayerMakeBetAnimationCommand::execute() {
    if (!place()) return;
    show();
    place()->showBG();
    place()->setAlpha(1);
}

void PlayerMakeBetAnimationCommand::executeWithAnimation() {
    // play() runs the first step before it returns, so this check covers it too; settle() comes
    // later and checks again.
    if (!place()) return complete();
    play({[this] {
              show();
              soundManager_->play(soundId_);
              // A visible background means a bet already lies here: just its chips and amount
              // change, without a fade.
              if (place()->bg()->visible()) return;
              place()->showBG();
              place()->setAlpha(0);
              move(place(), 0.4).to(ALPHA, 1);
          },
          [this] { settle(); }});
}

void PlayerMakeBetAnimationCommand::show() {
    // bet_ dates from building, so a command that had to wait shows the bet of its own moment.
    place()->setView(addAt(*pots_->layer(), chips_->createChipsView(bet_), {place()->x(), place()->y()}));
    place()->setValue(numberToSmartFormat(bet_));
    place()->layout();
}

void PlayerMakeBetAnimationCommand::settle() {
    if (place()) place()->clear();
    execute();
}

void CollectBetsAnimationCommand::execute() {
    seats_->clearBets();
    pots_->setPots(*table_);
}

void CollectBetsAnimationCommand::executeWithAnimation() {
    play({[this] {
              for (const auto& seat : seats_->seats()) {
                  if (!seat->bet->view()) continue;
                  // The chips were added to the pots' layer and not to the bet, so they can fly
                  // for 0.8 s while the bet fades in 0.5.
                  move(seat->bet->view(), 0.8, "easeInOut").to(X, pots_->potsPosX()).to(Y, pots_->potsPosY());
                  move(seat->bet, 0.5).to(ALPHA, 0);
              }
          },
          [this] { execute(); }});
}

void ShowWinPotAnimationCommand::executeWithAnimation() {
    play({[this] { showCombination(); }, [this] { tellChat(), takeChips(); }, [this] { fly(); },
          [this] {
              for (const Flight& flight : flights_) move(flight.chips, 0.5).delay(0.1).to(ALPHA, 0);
          },
          [this] { land(); }});
}

void ShowWinPotAnimationCommand::showCombination() {
    // The first winner's combination stands for all. Without one nothing is started, so the next
    // step follows at once.
    const auto best = pot_.winners.empty() ? nullptr : pot_.winners.front()->combination;
    if (!best) return;
    for (std::size_t i = 0; i < std::min(cards_.size(), board_->cards().size()); ++i) {
        const bool wins = std::ranges::find(best->cards, cards_[i]) != best->cards.end();
        move(board_->cards()[i], 0.2, "easeOut").to(BLACKOUT, wins ? 0 : 0.7);  // lit again after another pot
    }
    bank().winCombination()->setText(base::upperCase(best->name()));
    wait(0.2);
}

void ShowWinPotAnimationCommand::tellChat() {
    logger_->log("ShowWinPotAnimationCommand.distributePot1");
    if (!chat_) return;
    for (const auto& line : lines_) {
        logger_->log("ShowWinPotAnimationCommand.distributePot2", line->player);
        chat_->add(line);
    }
}

void ShowWinPotAnimationCommand::takeChips() {
    const auto pot = bank().getPotViewById(pot_.id);
    const double x = pot ? pot->x() : pots_->potsPosX(), y = pot ? pot->y() : pots_->potsPosY();
    for (const auto& winner : pot_.winners) {
        const auto view = players_->getPlayerById(winner->id);
        if (!view) continue;
        view->winner();
        // Each winner's chips carry the whole pot_.gain, and land() adds as much to his stack: a
        // gain of 50 with two winners makes two flights of 50.
        flights_.push_back({winner, view, createFlyingChips(*pots_, pot_.gain, x, y)});
        move(flights_.back().chips, 0.2).to(ALPHA, 1);
    }
    if (pot && !flights_.empty()) move(pot, 0.2).to(ALPHA, 0);
}

void ShowWinPotAnimationCommand::fly() {
    for (const auto& [winner, view, chips] : flights_) {
        soundManager_->play(winner->isYou() ? Sounds::ZRPOKER_MY_WIN : Sounds::ZRPOKER_ANOTHER_WIN_02);
        bank().winCombination()->setText(fill(Strings::getString("winner"), winner->name().value_or("")));
        move(chips, 1, "easeInOut").to(X, view->winPotX()).to(Y, view->winPotY());
    }
}

void ShowWinPotAnimationCommand::land() {
    for (const Flight& flight : flights_) flight.view->addToStack(pot_.gain);
    putAway();
    // By the main clock: it goes on while the next command runs, and a new text ends it.
    motion::animate(bank().winCombination()->info(), 0.2, "easeOut").to(ALPHA, 0);
}

// The full way leaves the board cards outside the combination dark; here they are lit at once,
// together with the players' own.
void ShowWinPotAnimationCommand::clear() {
    stop();
    bank().winCombination()->setAlpha(0);
    for (const auto& card : board_->cards()) card->setBlackout(0);
    players_->eachPlayer([](PlayerView& player) {
        player.card1()->setBlackout(0);
        player.card2()->setBlackout(0);
    });
    putAway();
}

void ShowWinPotAnimationCommand::putAway() {
    // flights_ is emptied before the loop, so a second call disposes of no chips twice and just
    // asks the bank to remove the pot.
    for (const auto& [winner, view, chips] : std::exchange(flights_, {})) {
        view->active();
        chips->dispose();
    }
    execute();
}

void GetDealerTipAnimationCommand::executeWithAnimation() {
    const auto sender = players_->getPlayerById(tip_->senderId);
    if (!sender) return complete();
    // Kept for the thanks in land(), by when the sender may have left.
    name_ = sender->model()->name().value_or("");
    chips_ = createFlyingChips(*pots_, tip_->amount, sender->x() - scaleValue(30), sender->y());
    play({[this] { move(chips_, 0.5, "easeInOut").to(ALPHA, 1); },
          [this] {
              move(chips_, 1, "easeInOut").to(X, dealer_->x() - scaleValue(35)).to(Y, dealer_->y() + scaleValue(65));
          },
          [this] { move(chips_, 0.5, "easeInOut").to(ALPHA, 0); }, [this] { land(); }});
}

void GetDealerTipAnimationCommand::clear() {
    stop();
    // The user's own tip still lands, because land() is what frees the button; another's chips
    // simply vanish. With chips_ null the tip has not set off or has landed already.
    if (chips_ && isYours()) land();
    else if (chips_) chips_->dispose();
}

void GetDealerTipAnimationCommand::land() {
    // Emptied first, so that a later clear() does not thank a second time.
    std::exchange(chips_, nullptr)->dispose();
    if (isYours()) updateButton_(true);
    dealer_->addToQueue(fillHtml(Strings::getString(tip_->textId.value_or("")), name_),
                        isYours() ? DealerView::IF_YOU_PLAYER_PRIORITY : DealerView::IF_OTHER_PLAYER_PRIORITY);
}

}  // namespace poker
