/*
 * Reads the rating lists from the texts into maps once, in the constructors, and later answers
 * from those maps. Before the flop the key is the kind of hand made from the two cards; after it,
 * the board's combination and the ebh in tenths. A hand that no list names gets 0 bars. The test
 * for the nuts uses fixed numbers instead of lists.
 */
#include "poker/panel/strength/HandStrengthServices.h"

#include "platform/base/Numbers.h"
#include "platform/base/Texts.h"
#include "poker/panel/strength/CardCombination.h"
#include "poker/strings/Strings.h"

namespace poker {

namespace {

// Lists and lookups both pass through here, so 5.2 is key 52 on both sides. Without the rounding,
// a product a hair below the whole number would be cut to the wrong key.
int tenths(double ebh) { return base::toInt32(base::roundHalfUp(ebh * 10)); }
int tenths(std::string_view ebh) { return tenths(base::toNumber(ebh)); }

}  // namespace

HandPreFlopStrengthService::HandPreFlopStrengthService() {
    // Goes from the best list down, and rate overwrites, so a hand named in two lists keeps the
    // lower bars.
    for (int bars = 20; bars > 0; bars -= 2) {
        const std::string list = Strings::getString("PREFLOP_COMBINATIONS_LIST_" + std::to_string(bars) + "_BAR");
        for (const std::string& item : base::split(list, ",")) rate(item, bars);
    }
}

// "98o" alone, "A8s-A4s" down to the second, "A9s+" up to the last that is no pair; "77+" up to the aces.
void HandPreFlopStrengthService::rate(const std::string& item, int bars) {
    const std::size_t sign = item.find_first_of("-+");
    CardCombination hand(item.substr(0, sign));
    bars_[hand.combination()] = bars;
    if (sign == item.npos) return;
    const bool isUp = item[sign] == '+', isPair = hand.isPair();
    const std::string last = item.substr(sign + 1);
    // The end is checked before a step and the bars are written after it, so "A8s-A4s" still rates
    // A4s itself.
    while (hand.combination() != last && (isUp ? hand.increaseCombination() : hand.decreaseCombination()) &&
           hand.isPair() == isPair)
        bars_[hand.combination()] = bars;
}

int HandPreFlopStrengthService::getHandStrengthByCards(std::string_view card1, std::string_view card2) const {
    const auto found = bars_.find(CardCombination::of(card1, card2).combination());
    return found == bars_.end() ? 0 : found->second;
}

HandPostFlopStrengthService::HandPostFlopStrengthService()
    : equal_(read("POSTFLOP_COMBINATIONS_BARS_LIST_EQUAL")),
      notEqual_(read("POSTFLOP_COMBINATIONS_BARS_LIST_NOT_EQUAL")) {}

// Groups as "8,1.4,2.1-2.3;3.1,,": the bars, then for each board what gives them.
HandPostFlopStrengthService::Table HandPostFlopStrengthService::read(std::string_view key) {
    Table table;
    for (const std::string& group : base::split(Strings::getString(key), "+")) {
        const std::vector<std::string> fields = base::split(group, ",");
        const int bars = base::toInt32(base::toNumber(fields.front()));
        // Field 0 holds the bars, so boards count from 1: in "8,1.4,2.1-2.3;3.1" board 2 gets 8
        // bars at keys 21, 22, 23 and 31. Fields past board 10 are ignored.
        for (std::size_t board = 1; board < std::min(fields.size(), table.size()); ++board)
            for (const std::string& item : base::split(fields[board], ";")) {
                if (item.empty()) continue;
                const std::vector<std::string> ends = base::split(item, "-");
                for (int ebh = tenths(ends.front()); ebh <= tenths(ends.back()); ++ebh) table[board][ebh] = bars;
            }
    }
    return table;
}

int HandPostFlopStrengthService::getHandStrengthByEBH(int combinationPlayer, int combinationBoards, double ebh) const {
    const Table& table = combinationPlayer == combinationBoards ? equal_ : notEqual_;
    // Must come before the indexing below. Board 0 passes, but its map stays empty, so the answer
    // is 0 as well.
    if (combinationBoards < 0 || combinationBoards >= static_cast<int>(table.size())) return 0;
    const auto found = table[combinationBoards].find(tenths(ebh));
    return found == table[combinationBoards].end() ? 0 : found->second;
}

bool HandPostFlopStrengthService::getIsNuts(double ebh, int cb, std::string_view bd) const {
    const bool isFlushDraw = bd == "3fd" || bd == "4fd", isStraightDraw = bd == "3sd" || bd == "4sd";
    const int hand = tenths(ebh);
    if (hand >= 91) return true;
    // Below 9.1 the hand must equal the board's one number. For cb 1 a flush draw goes before a
    // straight draw: "4fd" asks for 6.4, "3sd" for 5.2, no draw for 4.5.
    switch (cb) {
        case 1: return hand == (isFlushDraw ? 64 : isStraightDraw ? 52 : 45);
        case 5: return hand == (isFlushDraw ? 64 : 52);
        case 6: return hand == 64;
        case 2:
        case 3:
        case 4:
        case 7:
        case 8: return hand == 82;
        default: return false;
    }
}

}  // namespace poker
