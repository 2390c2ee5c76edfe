#include "backend/api/Purchases.h"

#include "backend/api/Events.h"
#include "backend/api/Gacha.h"
#include "backend/api/Journey.h"
#include "backend/api/Rewards.h"
#include "backend/api/Store.h"
#include "platform/base/Codecs.h"
#include "platform/base/Convert.h"
#include "poker/server/protocol/Names.h"

namespace backend {

namespace {

namespace Action = poker::ZrIncomingAction;

Value receiptOf(const Row& order) {
    const Value data =
        Value::map({{"productId", order.text(3)}, {"orderId", order.text(0)}, {"purchaseToken", order.text(1)}});
    return Value::map({{"receipt", Value::map({{"signedData", data.write()}, {"signature", "S"}})}});
}

Value sell(Casino& casino, const Value& request, const std::string& device, const std::string& address) {
    const std::string will = casino.settings.text("store"), bundle = base::text(request, "bundleId").value_or("");
    if (!(findPrice(casino, bundle)["bundleId"] == Value(bundle)) || will == "fail")
        return Value::map({{"error", "failed"}});
    if (will == "ask" && !request.has("confirmed"))
        return Value::map({{"question", Value::map({{"bundleId", bundle}})}});
    if (will == "cancel") return Value::map({{"error", "cancelled"}});
    if (!casino.newcomers.admit(address)) return Value::map({{"error", "failed"}});
    const std::string id = "O-" + base::hex(base::secureRandomBytes(8)), token = base::hex(base::secureRandomBytes(16));
    const auto orders =
        casino.database.run("INSERT INTO orders VALUES(?, ?, ?, ?, 1, 0) RETURNING *", id, token, device, bundle);
    return will == "lose" ? Value::map({{"error", "lost"}}) : receiptOf(orders[0]);
}

// What stands in the payload of the message that ends a purchase.
using Deliver = void (*)(Call& call, const Value& price, Value& payload);

double bought(const Value& price) {
    const auto share = [&](std::string_view key) { return price[key].asNumber().value_or(0); };
    const double profit = share("eventProfit");
    return std::round(share("amount") / (1 + profit) * (1 + share("ownProfit") + profit) * (1 + share("bonus")));
}

void deliverChips(Call& call, const Value& price, Value& payload) {
    const double chips = bought(price);
    reward(call.casino, call.me, "chips", chips);
    payload.set("get_chips", chips);
}

void tellSpins(Call& call) {
    push(call.casino, call.me.id, Action::SPINS_PUB,
         Value::map({{"spins", call.me["spins"]}, {"free_spins", call.me["free_spins"]}}));
}

void deliverSpins(Call& call, const Value& price, Value&) {
    reward(call.casino, call.me, "spins",
           std::round(base::real(price, "amount") * (1 + price["bonus"].asNumber().value_or(0))));
    tellSpins(call);
}

void deliverPack(Call& call, const Value& price, Value& payload) {
    for (const Value& part : price["params"]["includes"].items()) {
        const double amount = std::round(base::real(part, "amount") * (1 + base::real(part, "bonus")));
        reward(call.casino, call.me, base::linkText(part, "type"), amount);
        if (part["type"] == Value("chips")) payload.set("get_chips", amount);
    }
    tellSpins(call);
}

void deliverSkip(Call& call, const Value&, Value&) { skipMission(call.casino, call.me); }

void deliverVip(Call& call, const Value& price, Value& payload) {
    const Value& params = price["params"];
    const double now = static_cast<double>(call.casino.time());
    const double end = std::max(now, call.me.number("vipExpiration")) + base::real(params, "vipDuration");
    call.me.set("vipLevel", params["vipLevel"]);
    call.me.set("vipDailyBonus", params["vipDailyBonus"]);
    call.me.set("vipExpiration", end);
    call.me.set("vipNextBonus", now);
    for (const std::string_view key : {"vipLevel", "vipExpiration", "vipDailyBonus", "vipNextBonus"})
        payload.set(key, call.me[key]);
}

void deliverTicket(Call& call, const Value& price, Value&) {
    Value tickets = call.me.edit("bracelet_tickets");
    for (const Value& round : call.casino.catalogue["braceletManagers"].items())
        if (Value(base::linkText(round, "ticket_product_id")) == price["id"])
            tickets.set(base::linkText(round, "manager"), true);
}

void deliverAvatar(Call& call, const Value& price, Value&) {
    Value owned = call.me.edit("avatars", Value::list());
    for (const Value& avatar : call.casino.catalogue["allAvatars"].items())
        if (Value(base::linkText(avatar, "serviceId")) == price["id"]) owned.add(avatar["_id"]);
}

const std::map<std::string_view, Deliver> PRODUCTS{
    {"chips", deliverChips}, {"spins", deliverSpins},   {"packs", deliverPack},    {"skip", deliverSkip},
    {"vip", deliverVip},     {"ticket", deliverTicket}, {"avatar", deliverAvatar},
};

void deliver(Call& call, const Value& price) {
    const std::string product = base::linkText(price, "product");
    const double points = base::real(price, "status_points");
    Value payload = Value::map();
    PRODUCTS.at(product)(call, price, payload);
    addStatusPoints(call.casino, call.me, points);
    call.me.add("pay_count", 1);
    call.me.add("money", base::real(price["prices"], "USD"));
    fillEvent(call.casino, call.me, base::real(price["params"], "fillsChest"));

    payload.set("status_points", Value::map({{"got", points}, {"total", call.me["status_points"]}}));
    if (const Value piece = newPiece(call.casino, call.me, price); piece.isMap()) payload.set("gacha", piece);
    call.casino.tellBalance(call.me.id, "");
    push(call.casino, call.me.id, Action::PAYMENT_COMPLETE_PUB,
         Value::map({{"type", product},
                     {"payload", payload},
                     {"user", Value::map({{"chips", call.casino.book.balance(call.me.id)}})}}));
}

// With all that it gives him at this moment; missing when it is no longer sold.
Value priceNow(Call& call, std::string_view bundle) {
    const Value store = storeOf(call.casino, call.me);
    for (Value price : store["prices"].items())
        if (price["bundleId"] == Value(bundle)) return price.set("eventProfit", eventProfit(call.casino, call.me));
    return {};
}

// What he saw when he bought, however late his order comes.
Value priceSeen(Call& call, const std::string& bundle) {
    const Value now = priceNow(call, bundle);
    if (!call.me["selected"].has(bundle)) return now;
    Value selected = call.me.edit("selected");
    const Value seen = selected[bundle];
    selected.erase(bundle);
    return seen;
}

}  // namespace

void selectProduct(Call& call) {
    const Value& price = findPrice(call.casino, base::linkText(call.fields, "productId"));
    if (price.isMissing() || !(price["bundleId"] == call.fields["bundleId"])) throw Refusal("This is not for sale.");
    const std::string bundle = base::linkText(price, "bundleId");
    call.me.edit("selected").set(bundle, priceNow(call, bundle));
}

void verifyPurchase(Call& call) {
    const std::string id = call.text("orderId"), bundle = call.text("productId");
    const auto orders = call.casino.database.run("SELECT * FROM orders WHERE id = ?", id);
    const bool isSold =
        !orders.empty() && isSame(orders[0].text(1), call.text("purchaseToken")) && orders[0].text(3) == bundle;
    call.answer.set("result", isSold);
    if (!isSold || orders[0].number(5)) return;  // or credited already
    call.casino.database.run("UPDATE orders SET is_credited = 1 WHERE id = ?", id);
    const Value price = priceSeen(call, bundle);
    if (price.isMissing()) throw Refusal("This is no longer sold.");  // the order stays as it is
    deliver(call, price);
}

Value deviceStore(Casino& casino, const Value& request, const std::string& address) {
    const std::string device = base::text(request, "device").value_or(""),
                      what = base::text(request, "do").value_or("");
    if (what == "sell") return sell(casino, request, device, address);
    if (what == "consume") {
        casino.database.run("UPDATE orders SET is_open = 0 WHERE device = ? AND id = ?", device,
                            base::text(request, "orderId").value_or(""));
        return Value::map();
    }
    Value purchases = Value::list();
    for (const Row& order : casino.database.run("SELECT * FROM orders WHERE device = ? AND is_open", device))
        purchases.add(receiptOf(order));
    return Value::map({{"purchases", purchases}});
}

}  // namespace backend
