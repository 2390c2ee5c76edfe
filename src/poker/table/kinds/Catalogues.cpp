/*
 * Answers lookups in the dash, sit-and-go and bracelet lists by filtering them on each call;
 * nothing is cached. The list methods sort what passes, and the single-kind lookups take the first
 * match from such a sorted list. A seat number or round outside the offered ones gives an empty
 * list, and so a null kind.
 */
#include "poker/table/kinds/Catalogues.h"

namespace poker {

namespace {

bool isOffered(unsigned seats) { return seats == 5 || seats == 9; }

}  // namespace

Records<DashManagerVO> TableOfDashManagers::findByNumberOfSeats(unsigned seats) const {
    const auto has = [&](const DashManagerVO& kind) {
        return isOffered(seats) && kind.numSeats == static_cast<int>(seats);
    };
    return select(has, &DashManagerVO::bigBlind);
}

// The list rises by big blind, so reversed it yields the highest big blind whose buy-in is
// strictly below the amount. With buy-ins of 100, 200 and 500 in that order, an amount of 200
// finds 100.
Ref<const DashManagerVO> TableOfDashManagers::findManagerByBuyIn(unsigned seats, double amount) const {
    Records<DashManagerVO> kinds = findByNumberOfSeats(seats);
    std::ranges::reverse(kinds);
    return findIf(kinds, [&](const DashManagerVO& kind) { return kind.buyInValue < amount; });
}

Records<SngManagerVO> TableOfSngManagers::findByNumberOfSeats(unsigned seats) const {
    const auto has = [&](const SngManagerVO& kind) { return isOffered(seats) && kind.numberOfSeats == seats; };
    return select(has, &SngManagerVO::price);
}

Ref<const SngManagerVO> TableOfSngManagers::findByParams(unsigned seats, double buyin, double rake) const {
    return findIf(findByNumberOfSeats(seats),
                  [&](const SngManagerVO& kind) { return kind.buyin == buyin && kind.rakeX == rake; });
}

std::vector<BuyinRake> TableOfSngManagers::getBuyinRakeList() const {
    std::vector<BuyinRake> list;
    for (const auto& kind : managers())
        if (isOffered(kind->numberOfSeats) && getBuyinRakeIndex(list, kind->buyin, kind->rakeX) < 0)
            list.push_back({kind->buyin, kind->rakeX});
    // NaN never equals itself, so such pairs pass the duplicate check above. They must go before
    // the sort, which needs values that can all be ordered.
    std::erase_if(list, [](const BuyinRake& pair) { return std::isnan(pair.buyin) || std::isnan(pair.rake); });
    std::ranges::sort(list, [](const BuyinRake& a, const BuyinRake& b) { return a < b; });
    return list;
}

// Both numbers must match exactly, as no tolerance is applied.
int TableOfSngManagers::getBuyinRakeIndex(const std::vector<BuyinRake>& list, double buyin, double rake) {
    const auto found = std::ranges::find(list, BuyinRake{buyin, rake});
    return found == list.end() ? -1 : static_cast<int>(found - list.begin());
}

Records<BraceletManagerVO> TableOfBraceletManagers::managersOfRound(int round) const {
    const auto has = [&](const BraceletManagerVO& kind) { return round >= 0 && round <= 2 && kind.round == round; };
    return select(has, &BraceletManagerVO::tournamentLevel);
}

Ref<const BraceletManagerVO> TableOfBraceletManagers::getManagerVO(int round, int tournamentLevel) const {
    return findIf(managersOfRound(round),
                  [&](const BraceletManagerVO& kind) { return kind.tournamentLevel == tournamentLevel; });
}

}  // namespace poker
