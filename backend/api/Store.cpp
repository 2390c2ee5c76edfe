#include "backend/api/Store.h"

#include "backend/api/Events.h"
#include "backend/api/Gacha.h"
#include "backend/api/Paths.h"
#include "backend/api/Purchases.h"
#include "backend/api/Rewards.h"
#include "platform/base/Convert.h"

namespace backend {

namespace {

constexpr double OFFER_TIME = 86400;

struct Offer {
    std::string_view promo;
    std::initializer_list<std::string_view> prices;
};
const Offer OFFERS[]{
    {"welcome_offer", {"1101", "1102", "1103"}},
    {"welcome_sale_x2", {"1111"}},
    {"welcome_sale_x3", {"1112"}},
    {"welcome_sale_x5", {"1113"}},
    {"whale_chips", {"1121"}},
    {"paid_chips", {"1122"}},
    {"super_sale", {"1123"}},
    {"whale_spins_and_chips", {"1131"}},
    {"paid_pack", {"1132"}},
    {"promo_catch", {"801"}},
    {"OTHER_promo_2015", {"1141"}},
    {"USA_promo_2015", {"1142"}},
};

// What he sees is what he gets: his tier's and the event's share are in every amount.
class Prices {
public:
    Prices(Casino& casino, Account& account)
        : casino_(casino),
          chips_(base::real(tierOf(casino, account), "chipsMult") * (1 + eventProfit(casino, account))),
          spins_(base::real(tierOf(casino, account), "spinsMult")) {}

    Value all() const {
        Value prices = Value::list();
        for (const Value& price : casino_.catalogue["store_v2"]["prices"].items()) prices.add(shown(price));
        return prices;
    }
    Value of(std::string_view promo) const {
        Value products = Value::list();
        for (const Offer& offer : OFFERS)
            for (const std::string_view price : offer.prices)
                if (offer.promo == promo) products.add(shown(findPrice(casino_, price)));
        return products;
    }

private:
    Value shown(const Value& price) const {
        const Value& product = price["product"];
        const double share = product == Value("chips") ? chips_ : product == Value("spins") ? spins_ : 1;
        if (share == 1) return price;
        return price.deepCopy().set("amount", std::round(base::real(price, "amount") * share));
    }

    const Casino& casino_;
    double chips_, spins_;
};

// How long an offer runs: from the moment it was set, and then anew.
double offerEnd(Casino& casino, std::string_view name) {
    const std::string fact = "offer " + std::string(name);
    const double now = static_cast<double>(casino.time());
    double end = casino.fact(fact).asNumber().value_or(0);
    if (end <= now) casino.setFact(fact, end = now + OFFER_TIME);
    return end;
}

}  // namespace

Value promoOf(Casino& casino, Account& account) {
    const std::string type = casino.settings.text("promo");
    const Value products = Prices(casino, account).of(type);
    if (type.empty() || products.items().empty()) return nullptr;
    const double end = offerEnd(casino, type);
    return Value::map({{"type", type},
                       {"name", type + "_" + base::linkText(end)},
                       {"date_to", end},
                       {"packs", 1},
                       {"products", products}});
}

namespace {

Value offerOf(Casino& casino, Account& account, const std::string& id) {
    const Value products = Prices(casino, account).of(id);
    return products.items().empty() ? Value(nullptr) : Value::map({{"id", id}, {"products", products}});
}

void getActualPriceList(Call& call) {
    call.answer.set("store_v2", storeOf(call.casino, call.me));
    call.answer.set("slotEvent", slotEventOf(call.casino));
}

void callTrigger(Call& call) {
    if (call.text("type") != "super_sale" || !call.casino.settings.flag("super_sale")) return;
    const double end = offerEnd(call.casino, "super_sale");
    const Value sale = Value::map({{"type", "super_sale"},
                                   {"name", "super_sale_" + base::linkText(end)},
                                   {"time", end},
                                   {"products", Prices(call.casino, call.me).of("super_sale")}});
    call.answer.set("trigger_promos", Value::map({{"super_sale", sale}}));
}

void nothing(Call&) {}

constexpr Path PATHS[]{
    {"user/getActualPriceList", getActualPriceList},
    {"triggerActions/call", callTrigger},
    {"hints/displayPromoCatch", nothing},
    {"product/select", selectProduct},
    {"android/googlePlayVerifyPurchase", verifyPurchase},
};

}  // namespace

Paths storePaths() { return PATHS; }

const Value& findPrice(const Casino& casino, std::string_view id) {
    static const Value unknown;
    const auto& prices = casino.catalogue["store_v2"]["prices"].items();
    const auto price = std::ranges::find_if(
        prices, [&](const Value& row) { return row["id"] == Value(id) || row["bundleId"] == Value(id); });
    return price == prices.end() ? unknown : *price;
}

// From the moment it was set; its end is told for ever, since no answer clears it.
Value slotEventOf(Casino& casino) {
    const double seconds = casino.settings.number("slot_event_s");
    Value event = casino.fact("slot event");
    if (!event.isMap() && !seconds) return {};
    if (!(event["seconds"] == Value(seconds))) {
        event = Value::map({{"seconds", seconds}, {"end", static_cast<double>(casino.time()) + seconds}});
        casino.setFact("slot event", event);
    }
    return Value::map({{"id", "s1"}, {"customizationId", ""}, {"date_to", event["end"]}, {"payoutMultiplier", 2}});
}

Value storeOf(Casino& casino, Account& account) {
    const std::string inbox = casino.settings.text("promo_inbox");
    return Value::map(
        {{"prices", Prices(casino, account).all()},
         {"promo", promoOf(casino, account)},
         {"promoInbox", offerOf(casino, account, inbox)},
         {"promoCatch", offerOf(casino, account, casino.settings.flag("promo_catch") ? "promo_catch" : "")},
         {"buyMenuCustomization", casino.catalogue["store_v2"]["buyMenuCustomization"]},
         {"comfortMenu", casino.catalogue["store_v2"]["comfortMenu"]},
         {"gameEvent", gameEvent(casino, account)},
         {"gacha", gachaOf(casino, account)}});
}

}  // namespace backend
