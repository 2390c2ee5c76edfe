#include "backend/api/Gacha.h"

#include "backend/api/Paths.h"
#include "backend/api/Rewards.h"
#include "platform/base/Convert.h"

namespace backend {

namespace {

constexpr std::size_t PIECES = 9;
constexpr double COLLECTION_TIME = 7 * 86400;

const Value& catalogueOf(const Casino& casino) { return casino.catalogue["store_v2"]["gacha"]; }

// What he has of the collection; shared, so that it may be changed and set again.
Value stateOf(const Casino& casino, const Account& account) {
    if (account["gacha"].isMap()) return account["gacha"];
    return Value::map({{"collectionState", catalogueOf(casino)["collectionState"].deepCopy()},
                       {"gachas", catalogueOf(casino)["gachas"].deepCopy()}});
}

// Pays what waits in the owner of "uncollectedReward", once.
void collect(Call& call, Value state, Value owner) {
    const double chips = base::real(owner["uncollectedReward"], "chips");
    if (!(chips > 0)) throw Refusal("Nothing is waiting.");
    reward(call.casino, call.me, "chips", chips);
    owner.set("uncollectedReward", Value::map());
    call.me.set("gacha", state);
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

constexpr Path PATHS[]{
    {"gacha/collectGachaReward", collectGacha, true},
    {"gacha/collectGachaCollectionReward", collectCollection, true},
};

}  // namespace

Paths gachaPaths() { return PATHS; }

Value gachaOf(Casino& casino, Account& account) {
    if (!casino.settings.flag("gacha")) return nullptr;
    const double now = static_cast<double>(casino.time());
    double end = casino.fact("gacha").asNumber().value_or(0);
    if (end <= now) casino.setFact("gacha", end = now + COLLECTION_TIME);
    Value result = Value::map();
    result.merge(catalogueOf(casino));
    result.merge(stateOf(casino, account));
    return result.set("collection", catalogueOf(casino)["collection"].deepCopy().set("date_to", end));
}

Value newPiece(Casino& casino, Account& account, const Value& price) {
    const auto& products = catalogueOf(casino)["collection"]["products"].items();
    const bool brings =
        std::ranges::any_of(products, [&](const Value& id) { return Value(base::linkText(id)) == price["id"]; });
    if (!brings || !casino.settings.flag("gacha")) return {};

    Value state = stateOf(casino, account);
    std::vector<std::pair<Value, int>> missing;
    for (const Value& gacha : state["gachas"].items())
        for (int piece = 1; piece <= static_cast<int>(PIECES); ++piece)
            if (!std::ranges::count(gacha["progress"].items(), Value(piece))) missing.emplace_back(gacha, piece);
    if (missing.empty()) return {};
    auto [gacha, piece] = casino.chance.pick(missing);
    Value progress = gacha["progress"];
    gacha.set("progress", progress.add(piece));
    if (progress.size() == PIECES) {
        const auto& rewards = catalogueOf(casino)["gachasConfig"].items();
        const auto reward =
            std::ranges::find_if(rewards, [&](const Value& row) { return row["id"] == gacha["gachaId"]; });
        gacha.set("isDone", true).set("uncollectedReward", (*reward)["reward"].deepCopy());
    }
    if (missing.size() == 1)
        state.set("collectionState",
                  Value::map({{"isDone", true},
                              {"uncollectedReward", catalogueOf(casino)["collection"]["reward"].deepCopy()}}));
    account.set("gacha", state);
    const Value won = Value::map({{"gachaId", gacha["gachaId"]}, {"puzzleId", piece}});
    return Value::map({{"gachas", Value::list({won})}, {"displaySlot", true}});
}

}  // namespace backend
