/*
 * Keeps the puzzles that a player fills with pieces from his purchases, and pays for each full
 * puzzle and for the full collection. A collection is known by the time it ends: stateOf returns
 * the player's state if its "until" matches and otherwise builds a fresh one from the catalogue,
 * which is stored only when newPiece or collect puts it into the account. Values are shared, so a
 * puzzle taken out of the state and changed is changed in the state, too.
 */
#include "backend/api/Gacha.h"

#include "backend/api/Paths.h"
#include "backend/api/Rewards.h"
#include "backend/api/Season.h"
#include "platform/base/Convert.h"

namespace backend {

namespace {

constexpr int PIECES = 9;  // of each puzzle
constexpr double COLLECTION_TIME = 7 * DAY;

const Value& catalogueOf(const Casino& casino) { return casino.catalogue["store_v2"]["gacha"]; }

bool isOpen(const Casino& casino, const Account& account) {
    // The setting opens the puzzles to everybody; a season opens them only to those who are no
    // longer newcomers.
    return casino.settings.flag("gacha") || (seasonOf(casino).hasPuzzles && !isNewcomer(casino, account));
}

// Of the collection that runs. Where the setting wants it, the next one follows at once.
double endOf(Casino& casino) {
    if (!casino.settings.flag("gacha")) return static_cast<double>(seasonOf(casino).to);
    const double now = static_cast<double>(casino.time());
    double end = casino.fact("gacha").asNumber().value_or(0);
    // The new end is stored at once, because all players' states are compared with it. It counts
    // from now and not from the old end.
    if (end <= now) casino.setFact("gacha", end = now + COLLECTION_TIME);
    return end;
}

struct Piece {
    Value gacha;
    int number;
};

// Each entry holds the puzzle itself and not a copy, which lets add write into the state through
// it.
std::vector<Piece> missingIn(const Value& state) {
    std::vector<Piece> missing;
    for (const Value& gacha : state["gachas"].items())
        for (int piece = 1; piece <= PIECES; ++piece)
            if (!std::ranges::count(gacha["progress"].items(), Value(piece))) missing.push_back({gacha, piece});
    return missing;
}

// A full puzzle has a reward for him, and so has the full collection.
void add(const Casino& casino, Value& state, Piece piece) {
    Value progress = piece.gacha["progress"];
    // The piece has to be one that missingIn found: the check below counts entries, so a duplicate
    // would complete the puzzle too early.
    progress.add(piece.number);
    if (progress.size() < PIECES) return;
    for (const Value& row : catalogueOf(casino)["gachasConfig"].items())
        if (row["id"] == piece.gacha["gachaId"])
            piece.gacha.set("isDone", true).set("uncollectedReward", row["reward"].deepCopy());
    // Can only become true with a piece that completes a puzzle, so it is enough to look here.
    if (missingIn(state).empty())
        state.set("collectionState",
                  Value::map({{"isDone", true},
                              {"uncollectedReward", catalogueOf(casino)["collection"]["reward"].deepCopy()}}));
}

// What he has of the collection that runs; shared, so it is set before it changes.
Value stateOf(Casino& casino, const Account& account) {
    const double end = endOf(casino);
    if (account["gacha"]["until"] == Value(end)) return account["gacha"];
    Value state = Value::map({{"until", end},
                              {"collectionState", catalogueOf(casino)["collectionState"].deepCopy()},
                              {"gachas", catalogueOf(casino)["gachas"].deepCopy()}});
    // Start pieces go to the first gap each time, so building the state again before it is stored
    // gives the same puzzles. The loop ends early when no gap is left.
    for (double given = casino.settings.number("start.puzzle_pieces"); given > 0 && !missingIn(state).empty(); --given)
        add(casino, state, missingIn(state).front());
    return state;
}

// What still waited for him when a collection was over lies in his inbox.
void closeCollection(Casino& casino, Account& account) {
    const Value last = account["gacha"];
    // A state whose end still matches belongs to the running collection and is left alone.
    if (!last.isMap() || last["until"] == Value(endOf(casino))) return;
    const auto waiting = [](const Value& owner) { return owner["uncollectedReward"]["chips"].asNumber().value_or(0); };
    double chips = waiting(last["collectionState"]);
    for (const Value& gacha : last["gachas"].items()) chips += waiting(gacha);
    if (chips > 0) announce(casino, account.id, {.type = "collect_system_gift", .amount = chips});
    // Removes the rewards together with the state, so they are sent once.
    account.set("gacha", nullptr);
}

// Pays what waits in the owner of "uncollectedReward", once.
void collect(Call& call, Value state, Value owner) {
    const double chips = base::real(owner["uncollectedReward"], "chips");
    if (!(chips > 0)) throw Refusal("Nothing is waiting.");
    // The state may be one that stateOf has just built, so it is stored before the owner inside it
    // changes. The emptied reward makes a second request fail the check above.
    call.me.set("gacha", state);
    owner.set("uncollectedReward", Value::map());
    reward(call.casino, call.me, "chips", chips);
}

void collectGacha(Call& call) {
    const Value state = stateOf(call.casino, call.me);
    for (const Value& gacha : state["gachas"].items())
        if (gacha["gachaId"] == call.fields["gachaId"]) return collect(call, state, gacha);
    throw Refusal("There is no such puzzle.");
}

void collectCollection(Call& call) {
    const Value state = stateOf(call.casino, call.me);
    collect(call, state, state["collectionState"]);
}

}  // namespace

Paths gachaPaths() {
    static constexpr Path PATHS[]{
        {"gacha/collectGachaReward", collectGacha, true},
        {"gacha/collectGachaCollectionReward", collectCollection, true},
    };
    return PATHS;
}

Value gachaOf(Casino& casino, Account& account) {
    // Comes before the question whether puzzles are open, so he gets his leftovers even when they
    // have closed.
    closeCollection(casino, account);
    if (!isOpen(casino, account)) return nullptr;
    Value result = Value::map();
    result.merge(catalogueOf(casino));
    // Merged after the catalogue, so that his own puzzles take the place of the empty ones there.
    result.merge(stateOf(casino, account));
    return result.set("collection", catalogueOf(casino)["collection"].deepCopy().set("date_to", endOf(casino)));
}

Value newPiece(Casino& casino, Account& account, const Value& price) {
    const auto& products = catalogueOf(casino)["collection"]["products"].items();
    // The ids of the catalogue are turned into text first, as the price carries its id as text.
    const bool brings =
        std::ranges::any_of(products, [&](const Value& id) { return Value(base::linkText(id)) == price["id"]; });
    if (!brings || !isOpen(casino, account)) return {};

    Value state = stateOf(casino, account);
    const std::vector<Piece> missing = missingIn(state);
    if (missing.empty()) return {};
    const Piece piece = casino.chance.pick(missing);
    // Stored before add changes it, as this may be his first piece of the collection.
    account.set("gacha", state);
    add(casino, state, piece);
    const Value won = Value::map({{"gachaId", piece.gacha["gachaId"]}, {"puzzleId", piece.number}});
    return Value::map({{"gachas", Value::list({won})}, {"displaySlot", true}});
}

}  // namespace backend
