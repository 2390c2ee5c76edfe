/*
 * Makes new guests and computer players and keeps the latter looking alive. Both start from the
 * catalogue's template, become an account, and only then get chips and other things that need an
 * id. A computer player's big blind decides his level, wealth and past; refresh later tops up his
 * chips and moves him along the journey. Settings of the house shape new guests and can override
 * the temper of computer players.
 */
#include "backend/accounts/People.h"

#include "backend/api/Device.h"
#include "backend/api/Progress.h"
#include "backend/api/Rewards.h"
#include "platform/base/Convert.h"

namespace backend {

namespace {

constexpr double LEAST_WEALTH = 400;  // big blinds
constexpr int ALL_STEPS = 30, STEPS_OF_STAR = 10;
constexpr std::string_view NEWCOMERS_FACE = "face_lilly";  // a fox

// The catalogue shows a new guest; his chips are in the book, his passwords nowhere.
Value newcomer(const Casino& casino) {
    // A copy, since merging and erasing would otherwise change the catalogue for everyone.
    Value data = casino.catalogue["user"].deepCopy();
    data.merge(casino.catalogue["profile"].deepCopy());
    for (const std::string_view key : {"chips", "password", "photo"}) data.erase(key);
    data.set("created", casino.time()).set("hourly_since", casino.time()).set("mission", casino.catalogue["mission"]);
    data.set("avatar", NEWCOMERS_FACE).set("avatars", Value::list({NEWCOMERS_FACE}));
    return data;
}

// Twelve levels and thirty places of the journey lie beside each other.
void setJourneyStep(const Casino& casino, Account& account, int step) {
    // Counted from 0 to split it: step 12 is place 11, so star 2 and step 2. Anything over 30
    // stays at star 3, step 10. journeyStep turns this back into 12.
    const int place = std::clamp(step, 1, ALL_STEPS) - 1;
    account.set("mission", casino.catalogue["mission"]
                               .deepCopy()
                               .set("starId", place / STEPS_OF_STAR + 1)
                               .set("stepId", place % STEPS_OF_STAR + 1));
}

Chips wealthFor(Casino& casino, Chips bigBlind) {
    // From 400 to 2000 big blinds, cut to a whole number before multiplying: 20000 to 100000 chips
    // at a big blind of 50.
    return static_cast<Chips>(casino.chance.between(LEAST_WEALTH, 5 * LEAST_WEALTH)) * bigBlind;
}

// The hands that he played before anybody met him. They take nothing from the chance of the house.
void recall(Account& player, double share, Chips bigBlind) {
    // Seeded with the number of hands played, so the same number gives the same past again.
    Chance luck(static_cast<std::uint64_t>(player.number("hands_played")));
    base::List wins;
    for (std::size_t hand = 0; hand < RECENT_HANDS; ++hand) {
        // A lost hand counts as 0. A win is 2 to 20 whole big blinds, but no more than the biggest
        // win in his profile.
        const double gain = luck.happens(share) ? std::floor(luck.between(2, 20)) * static_cast<double>(bigBlind) : 0;
        wins.emplace_back(std::min(gain, player.number("biggest_win")));
        // Hands 0, 5, 10 and so on are dealt, seven cards each from a fresh deck, and may become
        // his best hand.
        if (hand % 5) continue;  // the others he did not show
        Deck deck(luck);
        std::vector<Card> cards;
        while (cards.size() < 7) cards.push_back(deck.deal());
        keepBestHand(player, CardSet(cards));
    }
    player.set("recent_wins", Value::list(wins));
}

}  // namespace

Account& newGuest(Casino& casino, std::string_view device) {
    Value data = newcomer(casino);
    data.set("device", device);
    data.set("login_count", 0);
    const double points = casino.settings.number("start.status_points");
    data.set("status_points", points).set("sp_step", tierWith(casino, points));
    const auto vipLevels = static_cast<double>(casino.catalogue["vipConfig"].size());
    // The catalogue needs at least one VIP level, as the upper bound of clamp must not lie below
    // the lower one.
    data.set("vipLevel", std::clamp(casino.settings.number("start.vip_level"), 1.0, vipLevels));
    Account& guest = casino.accounts.create(data);
    reward(casino, guest, "vip", casino.settings.number("start.vip_days"));
    casino.pay(guest.id, static_cast<Chips>(casino.settings.number("start.chips")));
    // Rounded up, so 2.3 means 3 friends; a negative setting means none, and 100 is the most.
    const double friends = std::clamp(std::ceil(casino.settings.number("start.friends")), 0.0, 100.0);
    // Read after the payment, as the friends are chosen by what the guest now has.
    const Chips chips = casino.book.balance(guest.id);
    for (const std::string& player : casino.regulars->friendsFor(chips, static_cast<std::size_t>(friends)))
        casino.friends.confirm(guest.id, player);
    return guest;
}

// An account that already has the social id comes first. Otherwise a person marked as playing is
// given a newly hired computer player, who takes over the name, face and social id.
Account* findSocialPlayer(Casino& casino, const std::string& socialId) {
    if (Account* known = casino.accounts.findSocial(socialId)) return known;
    const Value person = socialPerson(casino, socialId);
    if (!base::flag(person, "plays")) return nullptr;
    Account& player = casino.accounts.get(casino.regulars->hire(casino.floor.stakes()[0]));
    for (const std::string_view key : {"first_name", "last_name", "avatar"}) player.set(key, person[key]);
    player.set("socId", socialId);
    return &player;
}

// The highest stakes of which the chips cover 400 big blinds. With stakes of 10, 50 and 100, 25000
// chips lead to 50, since 100 would need 40000. Too few chips for any still give the first. The
// stakes must be in rising order and not empty.
Chips suitableStakes(const Casino& casino, Chips chips) {
    const std::vector<Chips> stakes = casino.floor.stakes();
    const auto tooHigh = [&](Chips bigBlind) { return static_cast<double>(bigBlind) * LEAST_WEALTH > chips; };
    const auto found = std::ranges::find_if(stakes, tooHigh);
    return found == stakes.begin() ? stakes[0] : *std::prev(found);
}

void chooseFace(Casino& casino, Account& computer, const std::set<std::string>& worn) {
    const bool hasFlag = casino.chance.happens(0.1);  // all others a face
    std::vector<std::string> all, free;
    for (const Value& avatar : casino.catalogue["allAvatars"].items()) {
        const std::string id = base::linkText(avatar, "_id");
        // Leaves either the flags or the faces, and never the newcomers' face, by which refresh
        // knows who has yet to choose.
        if (id == NEWCOMERS_FACE || id.starts_with("flags_") != hasFlag) continue;
        all.push_back(id);
        if (!worn.contains(id)) free.push_back(id);
    }
    // When all are worn, one is worn twice.
    computer.set("avatar", casino.chance.pick(free.empty() ? all : free));
}

Account& newComputerPlayer(Casino& casino, Chips bigBlind, const std::set<std::string>& names) {
    static const Value players = dataFile("players.json");
    Chance& chance = casino.chance;
    const base::List& levels = casino.catalogue["levels"].items();
    base::List free = players["names"].items();
    std::erase_if(free, [&](const Value& name) { return names.contains(*name.asText()); });
    const std::vector<Chips> stakes = casino.floor.stakes();
    // The big blind must be one of the stakes; any other would get a rank past the last and a
    // level beyond the list.
    const auto rank = static_cast<double>(std::ranges::find(stakes, bigBlind) - stakes.begin());
    // The third of four stakes has rank 2; with a draw of 0.5 the height is 0.625. Of twelve
    // levels that is index 7, stored as level 8 with the points of index 6, and he has played 400
    // to 2400 hands.
    const double height = (rank + chance.unit()) / static_cast<double>(stakes.size());  // from 0 to 1
    const auto level = static_cast<std::size_t>(height * static_cast<double>(levels.size()));
    const double played = std::floor(chance.between(50, 300) * static_cast<double>(level + 1));
    const double share = chance.between(0.12, 0.3), now = static_cast<double>(casino.time());

    Value data = newcomer(casino);
    data.set("temper", Value::map({{"loose", chance.unit()}, {"bold", chance.unit()}})).set("big_blind", bigBlind);
    // When every first name is taken, all of them are open again.
    data.set("guest", false).set("first_name", chance.pick(free.empty() ? players["names"].items() : free));
    data.set("last_name", std::string(1, static_cast<char>('A' + chance.below(26))));
    data.set("country", chance.pick(players["countries"].items()));
    data.set("level", level + 1).set("points", level ? base::real(levels[level - 1], "points") : 0);
    data.set("hands_played", played).set("hands_won", std::floor(played * share));
    // A whole percentage, which refresh divides by 100 when it has to recall his hands.
    data.set("win_ratio", std::floor(share * 100)).set("likes", chance.below(40));
    data.set("bracelets", level / 4).set("goldbars", level * 3 % 10);
    data.set("biggest_win", std::floor(chance.between(5, 80)) * static_cast<double>(bigBlind)).set("max_bb", bigBlind);
    data.set("lastlog", now - std::floor(chance.between(0.1, 0.4) * DAY));
    if (chance.happens(0.125)) data.set("vipExpiration", now + 3650 * DAY);
    Account& player = casino.accounts.create(data);
    // Needs the finished account, as it reads hands_played and biggest_win from it.
    recall(player, share, bigBlind);
    // A height of 0.625 gives 2 + 18, step 20. Below a height of 1 the result stays within 2 to
    // 30.
    setJourneyStep(casino, player, 2 + static_cast<int>(height * (ALL_STEPS - 1)));
    casino.pay(player.id, wealthFor(casino, bigBlind));
    return player;
}

int journeyStep(const Account& account) {
    const Value& mission = account["mission"];
    return (base::integer(mission, "starId") - 1) * STEPS_OF_STAR + base::integer(mission, "stepId");
}

void refresh(Casino& casino, Account& computer) {
    const double now = static_cast<double>(casino.time());
    const auto bigBlind = static_cast<Chips>(computer.number("big_blind"));
    computer.set("lastlog", now);
    // Only for a player without a best hand so far; for the others the past stays as it is.
    if (!computer.number("best_value")) recall(computer, computer.number("win_ratio") / 100, bigBlind);
    if (computer["avatar"] == Value(NEWCOMERS_FACE)) chooseFace(casino, computer, {});
    // He gets chips only below 40 big blinds, under 2000 at a big blind of 50, and then enough to
    // reach a newly drawn wealth.
    if (const Chips missing = wealthFor(casino, bigBlind) - casino.book.balance(computer.id);
        missing > 0 && casino.book.balance(computer.id) < LEAST_WEALTH / 10 * static_cast<double>(bigBlind))
        casino.pay(computer.id, missing);
    if (computer.number("next_step") > now) return;
    // The first call only sets the date. Later there is one step for each date passed, and a
    // single one even after a long pause; the last step is kept by the clamp in setJourneyStep.
    if (computer.number("next_step")) setJourneyStep(casino, computer, journeyStep(computer) + 1);
    // At most two days ahead, which is the limit for next_step in MOMENTS; a longer wait has to be
    // allowed there too.
    computer.set("next_step", now + std::floor(casino.chance.between(1, 2) * DAY));
}

Temper temperOf(const Casino& casino, const Account& computer) {
    // The setting fixes one trait at 0 or 1 and leaves the other his own: "tight" makes loose 0,
    // "bold" makes bold 1. Any other text changes nothing.
    const std::string wanted = casino.settings.text("computer_players.temper");
    Temper temper{base::real(computer["temper"], "loose"), base::real(computer["temper"], "bold")};
    if (wanted == "tight" || wanted == "loose") temper.loose = wanted == "loose";
    if (wanted == "calm" || wanted == "bold") temper.bold = wanted == "bold";
    return temper;
}

}  // namespace backend
