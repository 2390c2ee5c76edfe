/*
 * Turns what a player sees into a move and a time to think. outlookOf() gathers the view from the
 * table, and decide() hands it to a Mind that lives for this one decision. Before the flop the
 * cards are ranked among all hands; later their share of wins is estimated and weighed against the
 * price of staying. Both ways end in raise(), call(), goAllIn() or giveUp(), which fit the wish to
 * the moves on offer.
 */
#include "backend/players/Mind.h"

#include "backend/players/Strength.h"

namespace backend {

namespace {

constexpr Chips SHORT_STACK = 8;  // big blinds; in a tournament they go in at once, or not at all

class Mind {
public:
    Mind(const Outlook& outlook, const Temper& temper, Chance& chance) : o_(outlook), temper_(temper), chance_(chance) {
        for (const Choice& choice : o_.choices) {
            // If neither is on offer call_ stays 0, which everything below reads as nothing to
            // pay.
            if (choice.act == Act::CALL || choice.act == Act::ALLIN) call_ = choice.least;
            if (choice.act == Act::BET || choice.act == Act::RAISE) raise_ = choice;
        }
    }

    Answer decide() {
        Answer answer = o_.board.empty() ? beforeFlop() : afterFlop();
        // A fold counts as half the call it avoids. After the flop, folding to 200 with 300 behind
        // and a big blind of 20 makes a risk of 100: 400 > 300 and 100 > 40, so he may think for
        // up to 6 seconds.
        const Chips risk = std::max(answer.amount, answer.act == Act::FOLD ? call_ / 2 : call_);
        const bool isBig = risk * 4 > o_.stack && risk > 2 * o_.bigBlind;
        // Eight may do so before a person's turn.
        const bool isThrownAway = answer.act == Act::FOLD && o_.board.empty();
        answer.seconds = chance_.between(0.8, isThrownAway ? 1.8 : isBig ? 6 : call_ ? 3.5 : 2.5);
        return answer;
    }

private:
    Answer beforeFlop() {
        // 0 is the best rank. The misjudged one steers most choices; the real one only decides
        // whether the cards are worth the whole stack.
        const double real = preflopRank(o_.hole, o_.rivals), rank = std::max(0.0, real + error(0.3));
        if (o_.isTournament && o_.stack < SHORT_STACK * o_.bigBlind) return rank < 1.0 / 3 ? goAllIn() : giveUp();
        if (o_.allIns > 0.2 && rank < 0.5 * o_.allIns) return call();  // he cannot have a good hand every time
        const double bigBlinds = static_cast<double>(call_) / static_cast<double>(o_.bigBlind);
        // The share of hands he plays. With loose at 0.5 and one rival it is 0.31 * 2.5 = 0.775. A
        // call of 4 big blinds at no special price divides that by 4^0.75 - 0.3, about 2.53, and
        // leaves 0.31. Calls of one big blind or less divide by 1.
        double range = (0.16 + 0.3 * temper_.loose) * (1 + 1.5 / o_.rivals);
        range *= price() < 0.25 ? 1.4 : 1;                                        // most of the call is already paid
        range /= std::max(1.0, std::pow(std::min(bigBlinds, 15.0), 0.75) - 0.3);  // every raise asks for better cards

        // The top of that range, to raise with. From 0.31, with bold at 0.5 and a raise before
        // him, 0.31 * 0.35 / 2 leaves about 0.054.
        const double best = range * (0.2 + 0.3 * temper_.bold) / (bigBlinds > 1 ? 2 : 1);
        const bool isWorthAll = real < 0.035;
        if (rank < best || (rank < range && bigBlinds <= 1 && chance_.happens(bluffs()))) {
            const Chips pot = o_.pot + call_;
            const Chips amount = call_ + static_cast<Chips>(static_cast<double>(pot) * chance_.between(0.5, 0.8));
            // A raise of a third of the stack or more needs really strong cards. Otherwise he
            // falls through to the question whether to call.
            if (isWorthAll || amount * 3 < o_.stack) return raise(amount);
        }
        const bool isDear = call_ * 3 > o_.stack && call_ > 2 * o_.bigBlind;
        return rank < range && (isWorthAll || !isDear || rank < range / 2) ? call() : giveUp();
    }

    Answer afterFlop() {
        const double real = winningShare(o_.hole, o_.board, o_.rivals, chance_);
        const double share = std::clamp(real + error(0.6), 0.0, 1.0);
        // With three rivals a fair share is 0.25, so a share of 0.55 is a lead of 0.3 / 0.75 =
        // 0.4. Below the fair share it is negative.
        const double fair = 1.0 / (o_.rivals + 1), lead = (share - fair) / (1 - fair);  // 1: nobody can win but he
        // The bet against the pot before it; the 1 keeps the divisor above zero.
        const double pressure = std::min(1.5, static_cast<double>(call_) / static_cast<double>(o_.pot - call_ + 1));
        // Who bets, and who stays while the pot grows, has more than any two cards.
        const double respect = 0.3 * pressure + 0.1 * std::log2(1 + static_cast<double>(o_.pot / o_.bigBlind) / 10);

        // With nothing to call, bold at 0.5 and a pot of ten big blinds, respect is 0.1 and the
        // bar 0.38 - 0.07 + 0.1 = 0.41.
        if (lead > (call_ ? 0.55 : 0.38) - 0.14 * temper_.bold + respect) return raise(bet(lead));
        if (!call_) return chance_.happens(bluffs()) && o_.rivals < 4 ? raise(bet(0.3)) : giveUp();
        const double needed = price() + 0.14 - 0.14 * temper_.loose + 0.5 * respect;
        // A beginner's bar is halved, so he calls far too much.
        return share > needed * (0.5 + 0.5 * temper_.skill) ? call() : giveUp();
    }

    // Beginners misjudge their cards by so much; a master does not.
    double error(double most) { return temper_.skill < 1 ? (1 - temper_.skill) * chance_.between(-most, most) : 0; }

    // From half a pot to a pot, of beginners half as much, and nothing that would leave a few chips behind.
    Chips bet(double lead) {
        const double courage = 0.5 * temper_.bold + 0.5 * lead + chance_.between(-0.25, 0.25);
        const double size = (0.5 + 0.5 * std::clamp(courage, 0.0, 1.0)) * (0.5 + 0.5 * temper_.skill);
        // The amount includes the call; only the part above it is measured by the pot.
        return call_ + static_cast<Chips>(static_cast<double>(o_.pot + call_) * size);
    }

    double price() const { return static_cast<double>(call_) / static_cast<double>(o_.pot + call_); }
    double bluffs() const { return 0.05 + 0.15 * temper_.bold; }

    // Rounds down to half big blinds: 137 becomes 130 at a big blind of 20. The max avoids
    // dividing by zero when the big blind is 1.
    Chips wholeBlinds(Chips amount) const { return amount - amount % std::max<Chips>(1, o_.bigBlind / 2); }

    Answer raise(Chips amount) {
        if (!raise_) return call();
        amount = std::clamp(wholeBlinds(amount), raise_->least, raise_->most);
        // Above four fifths of the stack he puts in the rest too: with 1000 chips, 810 becomes
        // all-in and 800 does not.
        return amount * 5 > o_.stack * 4 ? Answer{Act::ALLIN, o_.stack} : Answer{raise_->act, amount};
    }
    Answer goAllIn() const {
        const bool mayGo = std::ranges::count(o_.choices, Act::ALLIN, &Choice::act) || raise_;
        return mayGo ? Answer{Act::ALLIN, o_.stack} : call();
    }
    Answer call() const {
        if (!call_) return {Act::CHECK};
        return {call_ >= o_.stack ? Act::ALLIN : Act::CALL, call_};
    }
    // He does not fold when staying costs nothing.
    Answer giveUp() const { return {call_ ? Act::FOLD : Act::CHECK}; }

    const Outlook& o_;
    const Temper& temper_;
    Chance& chance_;
    Chips call_ = 0;
    std::optional<Choice> raise_;
};

}  // namespace

Outlook outlookOf(const Table& table) {
    // Needs a hand in play and somebody's turn, for both are used unchecked. Board and choices are
    // only views, so the outlook must be used before the table moves on.
    const Hand& hand = *table.hand();
    const Hand::Player& player = *hand.player(table.turn()->seat);
    const auto plays = [](const Hand::Player& other) { return !other.folded; };
    // He has not folded himself, hence one less.
    const auto rivals = static_cast<int>(std::ranges::count_if(hand.players(), plays)) - 1;
    return {player.hole,  hand.board(), table.turn()->choices,  rivals,
            hand.total(), player.stack, table.rules().bigBlind, table.rules().isTournament};
}

Answer decide(const Outlook& outlook, const Temper& temper, Chance& chance) {
    return Mind(outlook, temper, chance).decide();
}

}  // namespace backend
