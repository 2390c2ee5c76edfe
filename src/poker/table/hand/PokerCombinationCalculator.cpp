/*
 * Sorts cards into groups by rank and suit and tests them for a combination by its id, from 1 for
 * a high card to 10 for a royal flush. findCombinationId tries the ids from the top and takes the
 * first that fits, while run tests just the id it is given. Both go through find, where an empty
 * result means that the cards do not make it.
 */
#include "poker/table/hand/PokerCombinationCalculator.h"

#include "poker/strings/Strings.h"

namespace poker {

namespace {

constexpr std::string_view RANKS = "23456789TJQKA", SUITS = "schd";
constexpr int ACE = 12, SMALLEST_TOP = 3;  // the five is the top of the lowest straight

constexpr std::array<std::string_view, 11> TEXTS{
    "",      "High Card",  "One Pair",       "Two Pair",       "Three Of A Kind", "Straight",
    "Flush", "Full House", "Four Of A Kind", "Straight Flush", "Royal Flush"};

bool isCard(std::string_view card) {
    return card.size() == 2 && RANKS.find(card[0]) != RANKS.npos && SUITS.find(card[1]) != SUITS.npos;
}
int rankOf(std::string_view card) { return static_cast<int>(RANKS.find(card[0])); }

Cards highestFirst(Cards cards) {
    std::ranges::stable_sort(cards, std::greater(), rankOf);
    return cards;
}

Cards first(Cards cards, std::size_t count) {
    cards.resize(std::min(cards.size(), count));
    return cards;
}

// Cards by rank and by suit, each group in the order in which they came.
struct Groups {
    explicit Groups(const Cards& cards) {
        for (const std::string& card : cards) {
            if (!isCard(card)) continue;
            all.push_back(card);
            ranks[rankOf(card)].push_back(card);
            suits[SUITS.find(card[1])].push_back(card);
        }
    }

    // The highest groups of exactly this size.
    Cards groups(std::size_t size, std::size_t count) const {
        // Exactly this size, so three kings are no pair here. From K K 9 9 4 4, two groups of two
        // give K K 9 9; too few groups give nothing.
        Cards found;
        for (int rank = ACE; rank >= 0 && found.size() < size * count; --rank)
            if (ranks[rank].size() == size) found.insert(found.end(), ranks[rank].begin(), ranks[rank].end());
        return found.size() == size * count ? found : Cards();
    }

    Cards suited() const {
        const auto suit = std::ranges::find_if(suits, [](const Cards& cards) { return cards.size() >= 5; });
        return suit == suits.end() ? Cards() : *suit;
    }

    Cards straight(int lowestTop = SMALLEST_TOP) const {
        for (int top = ACE; top >= lowestTop; --top) {
            Cards found;
            for (int rank = top; rank > top - 5; --rank) {
                // Rank -1 is the ace below the two: top 3 takes 3, 2, 1, 0 and -1, which is 5 4 3
                // 2 A.
                const Cards& group = ranks[rank < 0 ? ACE : rank];
                if (!group.empty()) found.push_back(group.front());
            }
            if (found.size() == 5) return found;
        }
        return {};
    }

    Cards highCard() const { return all.empty() ? all : Cards{*std::ranges::max_element(all, {}, rankOf)}; }

    Cards pair() const {
        // Goes by the order of the cards, not by rank: 4 K 4 K gives the fours. Two out of three
        // equal cards will do as well.
        for (const std::string& card : all)
            if (const Cards& group = ranks[rankOf(card)]; group.size() > 1) return first(group, 2);
        return {};
    }

    Cards fullHouse() const {
        Cards found = groups(3, 1);
        // The pair may come from a second set: K K K 9 9 9 gives K K K 9 9. Four of a kind fill
        // neither place.
        for (int rank = ACE; rank >= 0 && found.size() == 3; --rank)
            if (const Cards& group = ranks[rank]; (group.size() == 2 || group.size() == 3) && group != found)
                found.insert(found.end(), group.begin(), group.begin() + 2);
        return found.size() == 5 ? found : Cards();
    }

    Cards all;
    std::array<Cards, 13> ranks;
    std::array<Cards, 4> suits;
};

Cards find(int id, const Groups& groups) {
    switch (id) {
        case 1: return groups.highCard();
        case 2: return groups.pair();
        case 3: return groups.groups(2, 2);
        case 4: return groups.groups(3, 1);
        case 5: return groups.straight();
        case 6: return first(highestFirst(groups.suited()), 5);
        case 7: return groups.fullHouse();
        case 8: return groups.groups(4, 1);
        // Grouping the flush suit alone keeps out a straight of mixed suits. A royal flush passes
        // here too, so 10 must be tried before 9.
        case 9: return Groups(groups.suited()).straight();
        case 10: return Groups(groups.suited()).straight(ACE);
        default: return {};
    }
}

}  // namespace

std::string PokerCombinationData::name() const {
    return Strings::getString(PokerCombinationCalculator::COMBINATION_NAMES[static_cast<std::size_t>(index)]);
}

int PokerCombinationCalculator::findCombinationId(const Cards& cards) {
    const Groups groups(cards);
    for (int id = 10; id > 1; --id)
        if (!find(id, groups).empty()) return id;
    return 1;
}

std::string PokerCombinationCalculator::findCombinationString(const Cards& cards) {
    std::string name(TEXTS[findCombinationId(cards)]);
    // The first letter stays: "Three Of A Kind" becomes "Three of a kind". The id is at least 1,
    // so the name is never empty.
    std::transform(name.begin() + 1, name.end(), name.begin() + 1,
                   [](char c) { return c < 'a' && c != ' ' ? c + 32 : c; });
    return name;
}

Ref<PokerCombinationData> PokerCombinationCalculator::run(int handId, const Cards& bestHand) const {
    const Cards found = find(handId, Groups(bestHand));
    // Also catches ids outside 1 to 10, before TEXTS is indexed with them.
    if (found.empty()) return nullptr;
    return std::make_shared<PokerCombinationData>(
        PokerCombinationData{highestFirst(found), {}, std::string(TEXTS[handId]), handId});
}

Cards PokerCombinationCalculator::getAdditions(const Cards& cards, const Cards& bestHand) const {
    Cards rest = Groups(cards).all;
    std::erase_if(rest, [&](const std::string& card) { return std::ranges::count(bestHand, card) > 0; });
    // Fills up to five: a pair leaves room for three kickers. The min keeps the unsigned
    // difference from wrapping when bestHand has more than five.
    return first(highestFirst(rest), 5 - std::min<std::size_t>(5, bestHand.size()));
}

}  // namespace poker
