/*
 * Sends gifts between players. A table gift is paid for in chips, stored on each receiver's
 * account and shown at the table; a free gift reaches a friend as an announcement. Both ways to
 * send free gifts choose their receivers and then share sendFree, which holds the limit of one a
 * day for each friend.
 */
#include "backend/api/Paths.h"
#include "backend/api/Rewards.h"
#include "backend/api/Social.h"
#include "platform/base/Convert.h"

namespace backend {

namespace {

void getTableGifts(Call& call) {
    for (const std::string_view key : {"table_gifts", "user_table_gifts", "table_gifts_default_tab"})
        call.answer.set(key, call.casino.catalogue[key]);
}

// The table where he and any receiver play.
Croupier* commonTable(const Call& call, const std::vector<std::string>& receivers) {
    for (Croupier* table : call.casino.floor.tablesOf(call.me.id))
        if (std::ranges::any_of(receivers, [&](const std::string& id) { return table->isPlaying(id); })) return table;
    return nullptr;
}

void sendTableGift(Call& call) {
    const auto& gifts = call.casino.catalogue["table_gifts"].items();
    const auto row = std::ranges::find_if(gifts, [&](const Value& gift) { return gift["_id"] == call.fields["_id"]; });
    std::vector<std::string> receivers = idsIn(call.fields["friendIds"]);
    // The table is looked for before the list is cut down, so at least one receiver is left once
    // the check below has passed. receivers[0] relies on that.
    Croupier* table = commonTable(call, receivers);
    if (row == gifts.end() || !table) throw Refusal("Gifts go to players at the same table.");
    std::erase_if(receivers, [&](const std::string& id) { return !table->isPlaying(id); });  // just gone
    // Counted only after those who do not play here were dropped: a gift of 50 chips for three
    // players costs 150.
    const auto price = static_cast<Chips>(base::real(*row, "price")) * static_cast<Chips>(receivers.size());
    if (!call.casino.take(call.me.id, price)) throw Refusal("Not enough chips.");

    Value ids = Value::list();
    for (const std::string& id : receivers) ids.add(id);
    const Value gift = Value::map({{"_id", (*row)["_id"]},
                                   {"enable", true},
                                   {"lifeTime", static_cast<double>(call.casino.time()) + base::real(*row, "lifeTime")},
                                   {"fromId", call.me.id},
                                   {"params", Value::map({{"friendIds", ids}, {"uniqid", call.casino.newId("g")}})}});
    // Replaces an earlier table gift of the receiver. publicProfile shows this one until lifeTime,
    // which is a point in time and not a duration.
    for (const std::string& id : receivers) call.casino.accounts.get(id).set("table_gift", gift);
    table->showProfile(receivers[0], Value::map({{"gift", gift}}));
    table->thank(receivers[0]);
    call.tellUser({"chips"});
}

void sendFree(Call& call, const std::vector<std::string>& receivers) {
    const bool isSpin = call.text("giftId") == "default";
    for (const std::string& id : receivers) {
        // The mark carries the receiver's id, so a second gift to the same friend today is skipped
        // without an error, while the others still get theirs.
        const std::string mark = "gift " + id;
        if (!mayToday(call.casino, call.me, mark)) continue;
        noteToday(call.casino, call.me, mark);
        sendFreeGift(call.casino, call.me.id, id, isSpin);
        call.casino.company.answerGift(call.me.id, id);
    }
}

void sendGift(Call& call) {
    std::vector<std::string> receivers = idsIn(call.fields["friendIds"]);
    // Ids that are no confirmed friends are dropped silently; an empty list sends nothing.
    std::erase_if(receivers, [&](const std::string& id) {
        return call.casino.friends.between(call.me.id, id) != Friendship::CONFIRMED;
    });
    sendFree(call, receivers);
}

void sendGiftToAll(Call& call) { sendFree(call, call.casino.friends.confirmed(call.me.id)); }

}  // namespace

Paths giftPaths() {
    static constexpr Path PATHS[]{
        {"simpleGift/getUserGifts", getTableGifts},
        {"simpleGift/send", sendTableGift, true},
        {"gifts/sendGift", sendGift, true},
        {"gifts/sendGiftAllFriends", sendGiftToAll, true},
    };
    return PATHS;
}

void sendFreeGift(Casino& casino, const std::string& sender, const std::string& receiver, bool isSpin) {
    announce(casino, receiver,
             {.type = "collect_gift",
              .product = isSpin ? "spins" : "chips",
              .amount = isSpin ? 1.0 : 100.0,
              .sender = sender});
}

}  // namespace backend
