/*
 * Shows the user what his two cards make with the board: lights the cards of his best hand, puts
 * lights out, announces the combination and moves the strength meter. The highlight and the panel
 * command both join the board cards given to them with the user's two and let the table's
 * calculator find the best hand. The panel command does this when it is built, the highlight
 * command only when it runs.
 */
#include "poker/tableview/commands/CombinationCommands.h"

#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"
#include "poker/table/hand/PokerCombinationCalculator.h"

namespace poker {

namespace {

// A missing player counts as waiting, so the pointer may be used only after this has returned
// false.
bool isWaiting(const Ref<PlayerEntity>& you) { return !you || you->isPlayNoGame() || you->isReady2(); }

// The board cards and the user's own.
Cards handOf(const PlayerEntity& you, Cards cards) {
    // The list came in by value, so the caller's board stays as it was. Three board cards give
    // five here, the user's own last.
    cards.insert(cards.end(), {you.card1, you.card2});
    return cards;
}

Ref<PokerCombinationData> bestHand(const TableEntity& table, const Cards& hand) {
    return table.pokerCombinationCalculator()->run(PokerCombinationCalculator::findCombinationId(hand), hand);
}

void hideHighlight(const CardViewsManager& board) {
    for (const auto& card : board.cards()) card->hideHighlight();
}

void hideHighlight(PlayerView& player) {
    player.card1()->hideHighlight();
    player.card2()->hideHighlight();
}

}  // namespace

HighlightCombinationAnimationCommand::HighlightCombinationAnimationCommand(const Ref<CardViewsManager>& board,
                                                                           const Ref<PlayerViewsManager>& players,
                                                                           const Ref<TableEntity>& table,
                                                                           const Cards& cards)
    : board_(board), players_(players), table_(table), cards_(cards) {
    const auto you = table->getPlayerById(PlayerEntity::YOU);
    // Fixed when the command is built. A fold after that does not stop the highlight, since
    // execute() asks again only whether the user is waiting.
    isOut_ = isWaiting(you) || you->isFold();
}

void HighlightCombinationAnimationCommand::execute() {
    const auto you = table_->getPlayerById(PlayerEntity::YOU);
    const auto view = players_->playerYouView();
    // Leaves before anything is touched, so lights that are on stay on.
    if (isOut_ || isWaiting(you) || !view) return;
    hideHighlight(*board_);
    hideHighlight(*view);
    // Comes after the old lights have gone out: without a hand to show, nothing stays lit.
    if (!table_->isInGameState() || you->card1.empty() || you->card2.empty()) return;
    const auto best = bestHand(*table_, handOf(*you, cards_));
    if (!best) return;

    std::map<std::string, Ref<CardView>> shown;
    // Cards and views are paired by index, up to the shorter list: with four cards and three
    // views, the fourth card has no entry and is passed over below.
    for (std::size_t i = 0; i < std::min(table_->cards.size(), board_->cards().size()); ++i)
        shown.emplace(table_->cards[i], board_->cards()[i]);
    shown.emplace(you->card1, view->card1());
    shown.emplace(you->card2, view->card2());
    for (const std::string& card : best->cards)
        if (const auto found = shown.find(card); found != shown.end()) found->second->showHighlight();
}

void HideHighlightCombinationAnimationCommand::execute() {
    hideHighlight(*board_);
    players_->eachPlayer([](PlayerView& player) { hideHighlight(player); });
}

UpdateCombinationPanelAnimationCommand::UpdateCombinationPanelAnimationCommand(const Ref<TableEntity>& table,
                                                                               const Cards& cards, bool onlyHide)
    : table_(table), cards_(cards), onlyHides_(onlyHide) {
    const auto you = table->getPlayerById(PlayerEntity::YOU);
    // The combination stays null on this way out, and listeners are then sent null.
    if (onlyHide || !you || you->card1.empty() || you->card2.empty()) return;
    const Cards hand = handOf(*you, cards);
    combination_ = bestHand(*table, hand);
    if (combination_)
        combination_->addCards = table->pokerCombinationCalculator()->getAdditions(hand, combination_->cards);
}

void UpdateCombinationPanelAnimationCommand::execute() {
    // An only-hide command has a null combination, so this sends null even when the animation is
    // skipped.
    if (onlyHides_) Context::eventDispatcher().emit(GlobalEvents::UPDATE_CARDS_COMBINATION, combination_);
}

void UpdateCombinationPanelAnimationCommand::executeWithAnimation() {
    Context::eventDispatcher().emit(GlobalEvents::UPDATE_CARDS_COMBINATION, combination_);
    // The server is asked only once there are board cards; before that the combination alone is
    // announced.
    if (!cards_.empty()) table_->getHandParam(cards_);
    complete();
}

void HandStrengthAnimationCommand::executeWithAnimation() {
    if (notAnimated_) return AnimationCommand::executeWithAnimation();
    play({[this] {
        constexpr std::pair BARS{&IHandStrengthMeter::progressBars, &IHandStrengthMeter::setProgressBars};
        move(std::dynamic_pointer_cast<Object>(meter_), 0.5).to(BARS, bars_);
    }});
}

}  // namespace poker
