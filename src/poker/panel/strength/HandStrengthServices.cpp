#include "poker/panel/strength/HandStrengthServices.h"

#include "platform/base/Numbers.h"
#include "platform/base/Texts.h"
#include "poker/panel/strength/CardCombination.h"
#include "poker/strings/Strings.h"

namespace poker {

namespace {

int tenths(double ebh) {
    return std::isfinite(ebh) ? static_cast<int>(std::round(std::clamp(ebh, 0.0, 99.0) * 10)) : 0;
}

// "a-b" as its two ends, anything else as one end twice.
std::pair<std::string, std::string> ends(std::string_view item) {
    const auto parts = base::split(item, "-");
    return {parts.front(), parts.back()};
}

}  // namespace

HandPreFlopStrengthService::HandPreFlopStrengthService() {
    for (int bars = 20; bars > 0; bars -= 2) {
        const std::string key = "PREFLOP_COMBINATIONS_LIST_" + std::to_string(bars) + "_BAR";
        for (const std::string& item : base::split(Strings::getString(key), ",")) read(item, bars);
    }
}

// "AJs", "A8s-A4s" downwards, or "A9s+" upwards.
void HandPreFlopStrengthService::read(std::string_view item, int bars) {
    const bool isUpwards = item.ends_with('+');
    const auto [from, to] = ends(item.substr(0, item.size() - isUpwards));
    CardCombination hand(from);
    const bool arePairs = hand.isPair();
    do {
        bars_[hand.combination()] = bars;
    } while (isUpwards ? hand.increaseCombination() && hand.isPair() == arePairs
                       : hand.combination() != to && hand.decreaseCombination());
}

int HandPreFlopStrengthService::getHandStrengthByCards(std::string_view card1, std::string_view card2) const {
    const auto found = bars_.find(CardCombination::ofCards(card1, card2).combination());
    return found == bars_.end() ? 0 : found->second;
}

HandPostFlopStrengthService::HandPostFlopStrengthService()
    : equal_(read("POSTFLOP_COMBINATIONS_BARS_LIST_EQUAL")),
      notEqual_(read("POSTFLOP_COMBINATIONS_BARS_LIST_NOT_EQUAL")) {}

// Groups of bars, each with a field for every combination of the board: "2,1.2,2.1;3,,+3,1.3-1.5,...".
HandPostFlopStrengthService::Table HandPostFlopStrengthService::read(std::string_view key) {
    Table table;
    for (const std::string& group : base::split(Strings::getString(key), "+")) {
        const auto fields = base::split(group, ",");
        const int bars = tenths(base::toNumber(fields[0])) / 10;
        for (std::size_t board = 1; board < fields.size(); ++board)
            for (const std::string& item : base::split(fields[board], ";")) {
                if (item.empty()) continue;
                const auto [from, to] = ends(item);
                for (int hand = tenths(base::toNumber(from)); hand <= tenths(base::toNumber(to)); ++hand)
                    table[{static_cast<int>(board), hand}] = bars;
            }
    }
    return table;
}

int HandPostFlopStrengthService::getHandStrengthByEBH(int combinationPlayer, int combinationBoards, double ebh) const {
    const Table& table = combinationPlayer == combinationBoards ? equal_ : notEqual_;
    const auto found = table.find({combinationBoards, tenths(ebh)});
    return found == table.end() ? 0 : found->second;
}

bool HandPostFlopStrengthService::getIsNuts(double ebh, int cb, std::string_view bd) const {
    const bool isFlushBoard = bd == "3fd" || bd == "4fd", isStraightBoard = bd == "3sd" || bd == "4sd";
    const int hand = tenths(ebh);
    if (hand >= 91) return true;
    switch (cb) {
        case 1: return hand == (isFlushBoard ? 64 : isStraightBoard ? 52 : 45);
        case 5: return hand == (isFlushBoard ? 64 : 52);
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
