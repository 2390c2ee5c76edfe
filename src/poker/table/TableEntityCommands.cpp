// The user's side: what he may do, what he has chosen beforehand, and what he does.
#include "platform/base/Log.h"
#include "platform/base/Texts.h"
#include "poker/core/Context.h"
#include "poker/core/FlashVars.h"
#include "poker/core/GlobalEvents.h"
#include "poker/model/TempModel.h"
#include "poker/strings/Strings.h"
#include "poker/table/CroupierEntity.h"
#include "poker/table/TableEntity.h"
#include "poker/table/hand/BuyinEntity.h"
#include "poker/table/hand/PotEntities.h"
#include "poker/table/hand/TableEventLogger.h"
#include "poker/table/kinds/TimeInGameService.h"

namespace poker {

template <class... Params, class... Args>
void TableEntity::send(void (CroupierEntity::*command)(Params...), Args... args) {
    // Without a croupier the command is dropped silently, yet the callers still log the decision
    // and change the choices.
    if (const auto croupier = this->croupier()) (*croupier.*command)(args...);
}

void TableEntity::act(const ZrActActionVO& action) {
    // The first act of a hand ends the starting phase, even if its player is not known here.
    if (gameState_ == GameState::START_GAME) gameState_ = GameState::PREFLOP;
    const auto player = find(action.player);
    if (!player) return;
    player->acts = action.acts;
    // offer() reads every act without a null check, so empty records must go first.
    std::erase(player->acts, nullptr);
    player->status = ZrPlayerStatus::NONE;
    startTimer(player, action.timeToAct);
    possibleActions->needOpenRaise = false;
    // Set before offer(), because an automatic move there switches it off again. In the other
    // order the turn would still look open after the move had been sent.
    possibleActions->act = player->isYou();
    if (player->isYou()) offer(*player);
    emit(TableToViewEvent::ACT, player);
    notifyPossibleActionsObservers();
}

// While the cards are still being dealt on the screen, the time to act waits for them.
void TableEntity::startTimer(const Ref<PlayerEntity>& player, double timeToAct) {
    // A new turn replaces one that still waits, so the clock of an earlier player cannot start
    // late.
    deferredTurn_.reset();
    if (tempModel_->isRunningCardAnimation()) deferredTurn_ = {player, timeToAct, loop::now()};
    else player->startTimeoutToAct(timeToAct);
}

void TableEntity::onCardAnimationCompleted() {
    // The player may have left the hand while the cards were moving; then no clock starts.
    if (!deferredTurn_ || !deferredTurn_->player->isPlay()) return;
    // The wait counts against the player. With 15 seconds to act and 2600 ms of animation, 2.6
    // rounds to 3 and 12 seconds are left. If nothing is left, no clock is started.
    const double waited = base::roundHalfUp((loop::now() - deferredTurn_->since) / 1000);
    const double left = deferredTurn_->timeToAct - waited;
    if (left > 0) deferredTurn_->player->startTimeoutToAct(left);
}

// Buttons for what the server allows. What was chosen beforehand is done at the first act that fits.
void TableEntity::offer(const PlayerEntity& you) {
    // Walks through the allowed acts, shows a button for each and compares it with the choices
    // made ahead. A choice that has led to a move is cleared at once where a later act in the same
    // list could fire on it again.
    PossibleActionsEntity& choice = *possibleActions;
    choice.hideAll();
    choice.amount = choice.minAmount = choice.maxAmount = 0;
    // A copy, so the loop stays valid if an automatic move changes the player's acts.
    const Records<ZrActVO> acts = you.acts;
    const auto allows = [&](std::string_view type) {
        return std::ranges::any_of(acts, [&](const auto& act) { return act->type == type; });
    };
    // "Call any" turns into an all-in only when neither check nor call is open, that is, when the
    // stack is all that can still be put in.
    const auto callsAllIn = [&] { return choice.selectCallAnyOption && !allows("check") && !allows("call"); };
    const auto setBounds = [&](const ZrActVO& act, double streetBet) {
        // The server's amounts come on top of what already lies there, while the panel works with
        // the whole bet: with 50 in and a minimum of 100 it shows 150. raiseTo() takes the 50 off
        // again. An all-in passes 0 and keeps the bare amount.
        choice.minAmount = act.minAmount + streetBet;
        choice.maxAmount = act.maxAmount + streetBet;
    };

    for (const auto& act : acts) {
        const std::string_view type = act->type ? *act->type : std::string_view();
        if (type == "check") {
            choice.showCheck = true;
            // All three choices accept a free check, including "call any".
            if (!choice.selectCheckOption && !choice.selectCheckFoldOption && !choice.selectCallAnyOption) continue;
            doCheck(true);
            choice.selectCallAnyOption = choice.needOpenRaise = false;
        } else if (type == "call") {
            choice.showCall = true;
            // doCall() logs this amount, so it has to be set before the automatic call.
            choice.amount = act->minAmount;
            if (!choice.selectCallAnyOption && !choice.selectCallOption) continue;
            doCall(true);
            choice.selectCallAnyOption = choice.selectCallOption = choice.needOpenRaise = false;
        } else if (type == "fold") {
            choice.showFold = true;
            // "Check or fold" folds only if no check is allowed anywhere in the list, whatever the
            // order of the acts.
            if (!choice.selectFoldOption && !(choice.selectCheckFoldOption && !allows("check"))) continue;
            doFold(true);
            choice.needOpenRaise = false;
        } else if (type == "raise" && act->minAmount == act->maxAmount) {
            // Equal bounds leave a single possible amount, so an all-in button takes the place of
            // a raise with a range.
            choice.showAllin = true;
            setBounds(*act, 0);
            if (!callsAllIn()) continue;
            doAllin(true);
            choice.selectCallAnyOption = false;
        } else if (type == "raise" || type == "bet") {
            (type == "raise" ? choice.showRaise : choice.showBet) = true;
            setBounds(*act, you.bet);
            choice.needOpenRaise = true;
        } else if (type == "allin") {
            // With a raise or bet on offer its bounds must stay; setting them here would overwrite
            // them with the single all-in amount.
            if (!allows("raise") && !allows("bet")) {
                choice.showAllin = true;
                setBounds(*act, 0);
            }
            if (callsAllIn() || choice.selectAllinOption) {
                doAllin(true);
                choice.selectCallAnyOption = choice.selectAllinOption = false;
            }
            choice.needOpenRaise = true;
        }
    }
    // Choices hold for one turn only: those that did not fit are dropped and do not carry over to
    // the next.
    choice.unselectAll();
}

double TableEntity::getMaxPlayerBet() const {
    double highest = 0;
    for (const auto& player : players) highest = std::max(highest, player->bet);
    // A blind posted short still has to be matched in full: if the highest bet is 30 and the big
    // blind 100, the result is 100. With no bets it stays 0, so that a check remains possible.
    return highest > 0 ? std::max(highest, bigBlind_) : 0;
}

// What the user may choose while others act. The panel shows it at the next "change".
void TableEntity::changePots() {
    static constexpr std::array IDLE{ZrPlayerStatus::WAIT, ZrPlayerStatus::FOLD, ZrPlayerStatus::OUT,
                                     ZrPlayerStatus::ALLIN};
    const auto you = getPlayerById(PlayerEntity::YOU);
    // Returns before hideAll(), so in these cases the panel's flags stay as they were.
    if (!isInGameState() || !you || std::ranges::find(IDLE, you->status) != IDLE.end()) return;

    PossibleActionsEntity& choice = *possibleActions;
    choice.hideAll();
    choice.showFoldOption = true;
    // With 200 as the highest bet, 50 already in and a stack of 120, 150 is missing and only the
    // all-in is offered next to the fold. A stack of exactly 150 still gets the call.
    const double toCall = getMaxPlayerBet() - you->bet;
    if (toCall > you->stack) {
        choice.showAllinOption = true;
    } else {
        choice.showCallOption = toCall > 0;
        choice.showCallAnyOption = true;
        choice.showCheckOption = choice.showCheckFoldOption = !choice.showCallOption;
    }
    // Once someone else has bet, checking is no longer free, so "check or fold" becomes a plain
    // fold.
    if (betFact_->isBet && !betFact_->isYou && choice.selectCheckFoldOption) {
        choice.selectCheckFoldOption = false;
        choice.selectFoldOption = true;
    }
    // Comes last to overrule the flags set above: without chips or out of play there is nothing to
    // choose.
    if (!you->isPlay() || you->stack == 0) choice.hideAll();
    base::log("ActionButtons", LogLevel::LOG,
              R"({"possibleActions":)" + choice.toJson() + R"(,"betFact":)" + betFact_->toString() + "}");
}

// Carries the choices along, whereas setTableState() emits the same event without them, so a
// listener must cope with both.
void TableEntity::notifyPossibleActionsObservers() { emit(PossibleActionsEntity::CHANGE, possibleActions); }

void TableEntity::doFold(bool isAuto) {
    possibleActions->play = possibleActions->act = false;
    const auto plays = [](const Ref<PlayerEntity>& player) { return player->isPlay(); };
    // The user himself is still counted, as the fold has not been sent yet. More than two means
    // that at least two others play on and he has time to look at something else.
    if (gameState_ == GameState::PREFLOP && std::ranges::count_if(players, plays) > 2) {
        // The offer needs a promo and enough time in the game, 300 seconds unless the flash vars
        // say otherwise; else the slot button gets the hint.
        const bool showsOffer = dataModel_->promoCatchVO && inject<FlashVars>()->number("promo_hint_play_time", 300) <=
                                                                inject<TimeInGameService>()->countInGameSeconds();
        Context::eventDispatcher().emit(showsOffer ? GlobalEvents::PLAYER_FOLDER_FOR_SHOW_PROMO_NOTIFICATION
                                                   : GlobalEvents::PLAYER_FOLDER_FOR_SLOT_BUTTON_ANIMATION);
    }
    send(&CroupierEntity::fold);
    logger_->player_decision_btn_click("fold", isAuto);
}

void TableEntity::doDash(bool isAuto) {
    possibleActions->play = possibleActions->act = false;
    send(&CroupierEntity::fold);
    logger_->player_decision_btn_click("dash", isAuto);
}

void TableEntity::doCheck(bool isAuto) {
    possibleActions->act = false;
    send(&CroupierEntity::check);
    logger_->player_decision_btn_click("check", isAuto);
}

void TableEntity::doCall(bool isAuto) {
    possibleActions->act = false;
    send(&CroupierEntity::call);
    logger_->player_decision_btn_click("call", isAuto, possibleActions->amount);
}

void TableEntity::doAllin(bool isAuto, bool isAutoRaise) {
    const auto you = getPlayerById(PlayerEntity::YOU);
    if (!you) return;
    possibleActions->hideAll();
    possibleActions->act = false;
    send(&CroupierEntity::allin);
    // Logs the stack as it is now, since it is not touched here.
    logger_->player_decision_btn_click(isAutoRaise ? TableEventLogger::AUTO_ALLIN : "allin", isAuto, you->stack);
    // Tells the panel at once that the buttons are gone, without waiting for the server's action.
    notifyPossibleActionsObservers();
}

void TableEntity::doRaise(double amount, bool isAutoRaise) {
    raiseTo(amount, &CroupierEntity::raise, isAutoRaise ? TableEventLogger::AUTO_RAISE : "raise");
}

void TableEntity::doBet(double amount, bool isAutoRaise) {
    raiseTo(amount, &CroupierEntity::bet, isAutoRaise ? TableEventLogger::AUTO_BET : "bet");
}

void TableEntity::raiseTo(double amount, void (CroupierEntity::*command)(double), MoveName decision) {
    const auto you = getPlayerById(PlayerEntity::YOU);
    if (!you) return;
    possibleActions->act = false;
    // With 50 already in, a raise to 200 sends 150, and the log gets the same difference.
    send(command, amount - you->bet);
    logger_->player_decision_btn_click(decision, false, amount - you->bet);
}

// These three only set a flag. The move itself follows in offer(), at the user's next turn, if the
// acts allow it.
void TableEntity::doFoldAny() { possibleActions->selectFoldOption = true; }
void TableEntity::doCheckAny() { possibleActions->selectCheckOption = true; }
void TableEntity::doCallAny() { possibleActions->selectCallAnyOption = true; }
void TableEntity::doState() { send(&CroupierEntity::state); }
void TableEntity::doSitout() { send(&CroupierEntity::sitout); }
void TableEntity::doBack() { send(&CroupierEntity::back); }
void TableEntity::doLeave() { send(&CroupierEntity::leave); }
void TableEntity::doPong() { send(&CroupierEntity::pong); }
void TableEntity::doCancel() { send(&CroupierEntity::cancel); }

// Others do not see the lines of a player whose chat is banned: they carry a mark.
void TableEntity::doChat(const std::string& message) {
    send(&CroupierEntity::chat, dataModel_->banChat() ? message + Strings::getString("bans_key") : message);
    // The log gets the text as typed, without the mark.
    logger_->chat_message_send_event(message);
}

void TableEntity::doReserveSeat(int seatNumber) {
    if (seatNumber < 1 || seatNumber > numSits_) return;
    // With a fixed buy-in there is no amount to ask for, so another command is used than for an
    // ordinary reservation.
    send(buyinFixedAmount_ ? &CroupierEntity::jumpinToSeat : &CroupierEntity::reserveWith, seatNumber);
}

void TableEntity::doStandup() {
    if (isWatchState()) return;  // his seat is gone, and no answer would come
    // Must come before the state changes, as the test needs the old state to know that a sit-out
    // was going on.
    if (tableState_ == SITOUT_STATE) sitoutTimeoutEntity_->end();
    setTableState(STANDUP_STATE);
}

void TableEntity::doBuyin(double value, bool autoRebuy, bool autoFillin) {
    takeBuyin(&CroupierEntity::buyinWith, value, autoRebuy, autoFillin);
}

void TableEntity::doRebuy(double value, bool autoRebuy, bool autoFillin) {
    takeBuyin(&CroupierEntity::rebuyWith, value, autoRebuy, autoFillin);
}

void TableEntity::takeBuyin(void (CroupierEntity::*command)(double, bool, bool), double value, bool autoRebuy,
                            bool autoFillin) {
    // The entity gets the values before the command leaves, and end() closes the offer only after
    // both.
    buyinEntity_->value = value;
    buyinEntity_->setAutoRebuy(autoRebuy);
    buyinEntity_->setAutoFillin(autoFillin);
    send(command, value, autoRebuy, autoFillin);
    buyinEntity_->end();
}

void TableEntity::getHandParam(const Cards& board) {
    const auto you = getPlayerById(PlayerEntity::YOU);
    if (!you || you->card1.empty() || you->card2.empty()) return;
    // The user's two cards go as one text joined by a comma, and the board in the same form. An
    // empty board gives an empty text.
    send(&CroupierEntity::handparam, you->card1 + "," + you->card2, base::join(board, ","));
}

}  // namespace poker
