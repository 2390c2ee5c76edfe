#include "backend/accounts/People.h"

#include "backend/api/Device.h"
#include "backend/api/Rewards.h"
#include "platform/base/Convert.h"

namespace backend {

namespace {

// The catalogue shows a new guest; his chips are in the book, his passwords nowhere.
Value newcomer(const Casino& casino) {
    Value data = casino.catalogue["user"].deepCopy();
    data.merge(casino.catalogue["profile"].deepCopy());
    for (const std::string_view key : {"chips", "password", "photo"}) data.erase(key);
    data.set("created", casino.time()).set("hourly_since", casino.time()).set("mission", casino.catalogue["mission"]);
    data.set("avatar", "face_lilly").set("avatars", Value::list({"face_lilly"}));
    return data;
}

}  // namespace

Account& newGuest(Casino& casino, std::string_view device) {
    Value data = newcomer(casino);
    data.set("device", device);
    data.set("login_count", 0);
    const double points = casino.settings.number("start.status_points");
    data.set("status_points", points).set("sp_step", tierWith(casino, points));
    const auto vipLevels = static_cast<double>(casino.catalogue["vipConfig"].size());
    data.set("vipLevel", std::clamp(casino.settings.number("start.vip_level"), 1.0, vipLevels));
    Account& guest = casino.accounts.create(data);
    reward(casino, guest, "vip", casino.settings.number("start.vip_days"));
    casino.pay(guest.id, static_cast<Chips>(casino.settings.number("start.chips")));
    const double friends = std::clamp(std::ceil(casino.settings.number("start.friends")), 0.0, 100.0);
    for (const std::string& player : casino.floor.company(static_cast<std::size_t>(friends)))
        casino.friends.confirm(guest.id, player);
    return guest;
}

Account* findSocialPlayer(Casino& casino, const std::string& socialId) {
    if (Account* known = casino.accounts.findSocial(socialId)) return known;
    const Value person = socialPerson(casino, socialId);
    if (!base::flag(person, "plays")) return nullptr;
    Account& player = casino.accounts.get(casino.floor.hire());
    for (const std::string_view key : {"first_name", "last_name", "avatar"}) player.set(key, person[key]);
    player.set("socId", socialId);
    return &player;
}

Account& newComputerPlayer(Casino& casino) {
    static const Value players = dataFile("players.json");
    Chance& chance = casino.chance;
    const base::List &names = players["names"].items(), &levels = casino.catalogue["levels"].items();
    const std::size_t level = chance.below(levels.size());
    const double played = std::floor(chance.between(50, 300) * static_cast<double>(level + 1));
    const double share = chance.between(0.12, 0.3);

    Value data = newcomer(casino);
    data.set("temper", Value::map({{"loose", chance.unit()}, {"bold", chance.unit()}}));
    data.set("guest", false).set("first_name", chance.pick(names));
    data.set("last_name", std::string(1, static_cast<char>('A' + chance.below(26))));
    data.set("country", chance.pick(players["countries"].items()));
    data.set("avatar", chance.pick(casino.catalogue["allAvatars"].items())["_id"]);
    data.set("level", level + 1).set("points", level ? base::real(levels[level - 1], "points") : 0);
    data.set("hands_played", played).set("hands_won", std::floor(played * share));
    data.set("win_ratio", std::floor(share * 100)).set("likes", chance.below(40));
    data.set("bracelets", level / 4).set("goldbars", level * 3 % 10);
    data.set("biggest_win", std::floor(chance.between(1, 40)) * 500 * static_cast<double>(level + 1));
    Account& player = casino.accounts.create(data);
    casino.pay(player.id, static_cast<Chips>(chance.between(20, 400)) * 1000 * static_cast<Chips>(level + 1));
    return player;
}

Temper temperOf(const Casino& casino, const Account& computer) {
    const std::string wanted = casino.settings.text("computer_players.temper");
    Temper temper{base::real(computer["temper"], "loose"), base::real(computer["temper"], "bold")};
    if (wanted == "tight" || wanted == "loose") temper.loose = wanted == "loose";
    if (wanted == "calm" || wanted == "bold") temper.bold = wanted == "bold";
    return temper;
}

}  // namespace backend
