/*
 * Turns the text of a command, pocket cards, a space and then the board, into a map of figures
 * about that hand. The words become cards, the number and the difference of the cards are checked,
 * and then the figures and the share of wins against one opponent are worked out. Cards that
 * cannot be a hand give an empty Value.
 */
#include "backend/tables/HandParam.h"

#include "backend/dealer/HandFigures.h"
#include "backend/players/Strength.h"
#include "platform/base/Texts.h"
#include "poker/server/protocol/Names.h"

namespace backend {

Value handParam(const Command& command, Chance& chance) {
    const std::string pocket = command.text.substr(0, command.text.find(' '));
    // Without a space pocket is the whole text, and min() keeps the start inside it; substr()
    // would throw beyond the end.
    const std::string board = command.text.substr(std::min(command.text.size(), pocket.size() + 1));
    std::vector<Card> cards;
    for (const std::string& word : base::split(board.empty() ? pocket : pocket + "," + board, ","))
        if (const auto card = cardOf(word)) cards.push_back(*card);
    // The size is unsigned, so min() keeps one card or none from wrapping round to a huge number.
    const std::size_t shown = cards.size() - std::min<std::size_t>(2, cards.size());
    // A card named twice makes the set smaller than the list.
    if (CardSet(cards).size() != static_cast<int>(cards.size()) || !std::set{0UL, 3UL, 4UL, 5UL}.contains(shown) ||
        cards.size() < 2)
        return {};

    const std::array hole{cards[0], cards[1]};
    const std::span<const Card> open = std::span(cards).subspan(2);
    const HandFigures figures = figuresOf(hole, open);
    return Value::map({{"a", poker::ZrIncomingAction::HANDPARAM},
                       {"pocket", pocket},
                       {"board", board},
                       {"bd", figures.draw},
                       {"cb", figures.board},
                       {"ebh_hand", figures.hand},
                       {"ebh_level", figures.level},
                       {"odds", std::round(winningShare(hole, open, 1, chance) * 100) / 100}});
}

}  // namespace backend
