/*
 * Chooses what computer players say and when. The end of a hand, a person's words or a gift lead
 * to say(), which draws a speaker and a phrase and keeps it as the one line that waits; take()
 * hands it out once it is due. The counters of hands and remarks keep the talk sparse.
 */
#include "backend/tables/Talk.h"

namespace backend {

namespace {

using Word = std::string_view;
constexpr std::array<Word, 3> PRAISE{"Nice hand!", "Well played!", "smile13"};
constexpr std::array<Word, 3> JOY{"Yesss!", "smile3", "smile12"};
constexpr std::array<Word, 5> PAIN{"Ouch!", "No way!", "Bad beat story!", "smile6", "smile7"};
constexpr std::array<Word, 4> DOUBT{"You bluffed!", "Why did I fold?", "smile8", "smile14"};
constexpr std::array<Word, 4> ANSWERS{"Ha-ha!", "smile1", "smile2", "smile4"};
constexpr std::array<Word, 3> SMILES{"smile1", "smile3", "smile9"};
constexpr std::array<Word, 1> THANKS{"Thanks!"};

constexpr Chips BIG_POT = 30, LARGE_BET = 8;  // big blinds
constexpr int FEW_HANDS = 5;                  // in which there are one or two remarks

}  // namespace

std::optional<Talk::Line> Talk::take() {
    if (nextMoment() > table_.now()) return std::nullopt;
    return std::exchange(next_, std::nullopt);
}

// Draws among the computer players at the table who pass the test. A new line replaces one that
// still waits; when nobody passes, the old one stays and the answer is false.
bool Talk::say(Words words, const Test& isSpeaker) {
    std::vector<std::string> speakers;
    for (const Seat& seat : table_.seats())
        if (players_.has(seat.player) && isSpeaker(seat)) speakers.push_back(seat.player);
    if (speakers.empty()) return false;
    next_ = Line{chance_.pick(speakers), std::string(chance_.pick(words)), table_.now() + chance_.between(1, 3)};
    return true;
}

void Talk::hear() {
    if (++heard_ % 2 == 0) say(ANSWERS, [](const Seat&) { return true; });
}

void Talk::thank(const std::string& player) {
    say(THANKS, [&](const Seat& seat) { return seat.player == player; });
}

// Calls do not count: remark() wants the last move that put others under pressure.
void Talk::onMove(const Move& move) {
    if (move.act == Act::BET || move.act == Act::RAISE || move.act == Act::ALLIN) lastBet_ = move;
}

void Talk::onEnd(const Hand::Result& result) {
    ++hands_;
    // remarks_[0] is the last but one. After remarks in hands 3 and 4 the next can come in hand 8,
    // so no five hands in a row have more than two.
    if (hands_ - remarks_[0] < FEW_HANDS) return;
    // The last remark was in hand 4 and this is hand 8: now something is said, a smile if the hand
    // offers nothing.
    const bool isSilent = hands_ - remarks_[1] >= FEW_HANDS - 1;
    const bool hasSpoken = (isSilent || chance_.happens(0.5)) && remark(result);
    if (hasSpoken || (isSilent && say(SMILES, [](const Seat&) { return true; }))) remarks_ = {remarks_[1], hands_};
}

// Tries the strongest feeling first and answers whether anybody spoke.
bool Talk::remark(const Hand::Result& result) {
    Chips pot = 0;
    std::set<int> winners;
    for (const Pot& one : result.pots) {
        pot += one.amount;
        winners.insert(one.winners.begin(), one.winners.end());
    }
    const Chips bigBlind = table_.rules().bigBlind;
    const auto hasWon = [&](const Seat& seat) { return winners.contains(seat.number); };
    // He showed three of a kind or better and won none of the pots; a side pot is enough not to
    // count as beaten.
    const auto isBeaten = [&](const Seat& seat) {
        const auto stake = std::ranges::find(result.stakes, seat.number, &Stake::seat);
        return stake != result.stakes.end() && !stake->folded && stake->value.made() >= Made::THREE && !hasWon(seat);
    };
    const auto hasFolded = [&](const Seat& seat) { return seat.inHand && !hasWon(seat); };

    // Nobody had to show, so the last bet may have been a bluff. At a big blind of 100 it has to
    // add 800 chips.
    if (!result.shown) return lastBet_.added >= LARGE_BET * bigBlind && say(DOUBT, hasFolded);
    if (say(PAIN, isBeaten)) return true;
    if (pot < BIG_POT * bigBlind) return false;
    // If no computer player is among the winners, say() fails and the praise of the losers follows
    // instead.
    return chance_.happens(0.5) && say(JOY, hasWon) ? true : say(PRAISE, hasFolded);
}

}  // namespace backend
