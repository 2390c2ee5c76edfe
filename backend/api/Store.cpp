/*
 * Builds the store as one player sees it: prices with his shares worked in, and the offers that
 * run for him. An offer comes from a setting, with a clock for the whole house, or from the
 * player's own turn, which is kept in his account. Running carries its type and end, and Prices
 * turns the type into products; a type without products is left out of the answer. Asking is not
 * free of effects, since the first look at an offer starts its clock. The event that doubles the
 * slot is kept here as well, and spin reads it.
 */
#include "backend/api/Store.h"

#include "backend/api/Events.h"
#include "backend/api/Gacha.h"
#include "backend/api/Paths.h"
#include "backend/api/Purchases.h"
#include "backend/api/Rewards.h"
#include "backend/api/Season.h"
#include "platform/base/Convert.h"

namespace backend {

namespace {

constexpr int FIRST_OFFER = 4;  // on this day of his

// On every second day after the first offer, in turn. The last ones are for those who have paid before.
constexpr std::array TURNS{"OTHER_promo_2015", "promo_catch", "super_sale", "paid_chips", "paid_pack"};
// Cuts TURNS after its third entry, so an offer meant for everybody has to stand before
// paid_chips.
constexpr std::size_t TURNS_FOR_ALL = 3;

// Packs with more chips in a season, and the numbers of their marks.
constexpr std::array<std::pair<std::string_view, int>, 2> MARKED{{{"101", 3}, {"103", 4}}};
constexpr double MARKED_PROFIT = 0.25;

// An initializer_list owns nothing; the price ids live as long as the array OFFERS in which they
// are written.
struct Offer {
    std::string_view promo;
    std::initializer_list<std::string_view> prices;
};
// A promo that is not listed here has no products and so is never shown, even if a setting wants
// it.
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
    // The shares are worked out once and hold for all prices of this object. A chipsMult of 1.5
    // with an event of 0.2 gives 1.5 * 1.2 = 1.8, so 1000 chips become 1800. Spins get no share
    // from events.
    Prices(Casino& casino, Account& account)
        : casino_(casino),
          chips_(base::real(tierOf(casino, account), "chipsMult") * (1 + eventProfit(casino, account))),
          spins_(base::real(tierOf(casino, account), "spinsMult")),
          points_(base::real(tierOf(casino, account), "pointsMult") * (1 + eventPointsProfit(casino, account))),
          isSeason_(!seasonOf(casino).name.empty()) {}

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
    void raise(Value& goods, const Value& product) const {
        // Goods other than chips and spins have the share 1 and are left untouched, so none gets
        // an amount that it did not have.
        const double share = product == Value("chips") ? chips_ : product == Value("spins") ? spins_ : 1;
        if (share != 1) goods.set("amount", std::round(base::real(goods, "amount") * share));
    }
    Value shown(const Value& price) const {
        // The amounts are raised in a deep copy, or the catalogue's own would grow with every look
        // at the store.
        Value result = price.deepCopy();
        raise(result, price["product"]);
        // A pack can hold several goods, and each is raised by the share of its own type.
        for (Value part : result["params"]["includes"].items()) raise(part, part["type"]);
        result.set("status_points", std::round(base::real(price, "status_points") * points_));
        for (const auto& [id, mark] : MARKED)
            if (isSeason_ && price["id"] == Value(id)) result.set("ownProfit", MARKED_PROFIT).set("best", mark);
        return result;
    }

    const Casino& casino_;
    double chips_, spins_, points_;
    bool isSeason_;
};

// How long an offer runs: from the moment it was set, and then anew.
double offerEnd(Casino& casino, std::string_view name) {
    const std::string fact = "offer " + std::string(name);
    const double now = static_cast<double>(casino.time());
    double end = casino.fact(fact).asNumber().value_or(0);
    if (end <= now) casino.setFact(fact, end = now + OFFER_TIME);
    return end;
}

struct Running {
    std::string type;  // empty: nothing runs
    double end = 0;
};

// The house's own offer to this player, for a day from the moment when he first sees it.
Running ownOffer(const Casino& casino, Account& account) {
    const double now = static_cast<double>(casino.time()), day = account.number("days_in");
    const bool isPayer = account.number("pay_count") > 0;
    Value offer = account["offer"];
    // A new offer needs both: none still running and none begun on this day. So one that runs on
    // into the next day is not cut off, and one that has ended is not followed by another on the
    // same day.
    if (!(base::real(offer, "end") > now) && !(offer["day"] == Value(day))) {
        const std::size_t turns = isPayer ? TURNS.size() : TURNS_FOR_ALL;
        // Day 4 gives 0 and the welcome offer, for those who have not paid; odd distances give
        // nothing.
        const int later = static_cast<int>(day) - FIRST_OFFER;
        if (later < 0 || later % 2 || (!later && isPayer)) return {};
        // Day 6 gives 2 / 2 - 1 = 0, the first turn, and day 12 gives 3: paid_chips for a payer,
        // while for others 3 % 3 leads back to the first.
        const char* type = later ? TURNS[static_cast<std::size_t>(later / 2 - 1) % turns] : "welcome_offer";
        offer = Value::map({{"day", day}, {"type", type}, {"end", now + OFFER_TIME}});
        account.set("offer", offer);
    }
    const std::string type = base::text(offer, "type").value_or("");
    // The first purchase ends the welcome offer at once, though its time is not up.
    const bool isOver = !(base::real(offer, "end") > now) || (type == "welcome_offer" && isPayer);
    return isOver ? Running() : Running{type, base::real(offer, "end")};
}

// What a setting wants, else his own offer if it is one of these.
Running running(Casino& casino, Account& account, const std::string& wanted,
                std::initializer_list<std::string_view> own) {
    // A setting overrules the player's days and his purchases.
    if (!wanted.empty()) return {wanted, offerEnd(casino, wanted)};
    // This may start the player's offer even if it is not among those asked for. The lists of the
    // callers have no type in common, so his own offer shows up in one place only.
    const Running offer = ownOffer(casino, account);
    return std::ranges::count(own, offer.type) ? offer : Running();
}

}  // namespace

Value promoOf(Casino& casino, Account& account) {
    const auto [type, end] = running(casino, account, casino.settings.text("promo"), {"paid_chips", "paid_pack"});
    const Value products = Prices(casino, account).of(type);
    if (products.items().empty()) return nullptr;
    // The end is part of the name, so each run of the same offer has a name of its own.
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

// An offer that an answer brings beside the store.
void tellOffer(Call& call, std::string_view key, const Running& offer) {
    const Value products = Prices(call.casino, call.me).of(offer.type);
    if (products.items().empty()) return;
    // Continues the map if the answer has one already, so that offers under other keys stay in it.
    Value offers = call.answer["trigger_promos"].isMap() ? call.answer["trigger_promos"] : Value::map();
    call.answer.set("trigger_promos",
                    offers.set(key, Value::map({{"type", offer.type},
                                                {"name", offer.type + "_" + base::linkText(offer.end)},
                                                {"time", offer.end},
                                                {"products", products}})));
}

void getActualPriceList(Call& call) {
    tellStore(call);
    call.answer.set("slotEvent", slotEventOf(call.casino));
}

void callTrigger(Call& call) {
    // With the flag set the sale runs for everybody, else only for those whose turn it is. Other
    // types get no offer in the answer.
    const std::string wanted = call.casino.settings.flag("super_sale") ? "super_sale" : "";
    if (call.text("type") == "super_sale")
        tellOffer(call, "super_sale", running(call.casino, call.me, wanted, {"super_sale"}));
}

void nothing(Call&) {}

}  // namespace

Paths storePaths() {
    static constexpr Path PATHS[]{
        {"user/getActualPriceList", getActualPriceList},
        {"triggerActions/call", callTrigger},
        {"hints/displayPromoCatch", nothing},
        {"product/select", selectProduct},
        {"android/googlePlayVerifyPurchase", verifyPurchase},
    };
    return PATHS;
}

// Takes the id or the bundleId, and the first match wins. Without one it returns a static empty
// value, as a reference needs something that outlives the call.
const Value& findPrice(const Casino& casino, std::string_view id) {
    static const Value unknown;
    const auto& prices = casino.catalogue["store_v2"]["prices"].items();
    const auto price = std::ranges::find_if(
        prices, [&](const Value& row) { return row["id"] == Value(id) || row["bundleId"] == Value(id); });
    return price == prices.end() ? unknown : *price;
}

// From the moment it was set, or as long as the season; its end is told for ever, since no answer clears it.
Value slotEventOf(Casino& casino) {
    const Season season = seasonOf(casino);
    const double seconds = casino.settings.number("slot_event_s"), now = static_cast<double>(casino.time());
    // Both the key of the event and its kind: a length from the setting, which goes first, or the
    // start of a season that doubles the slot. Zero means that none is wanted.
    const double wanted = seconds ? seconds : season.doublesSlot ? static_cast<double>(season.from) : 0;
    Value event = casino.fact("slot event");
    if (!event.isMap() && !wanted) return {};
    // Only a changed wish sets a new end, so repeated calls do not prolong the event. The same
    // length runs anew only after a call that saw another wish.
    if (!(event["wanted"] == Value(wanted))) {
        // A setting of 600 at second 5000 ends at 5600. If nothing is wanted any more, both
        // numbers are 0 and the end is now, which closes the event.
        const double end = wanted == seconds ? now + seconds : static_cast<double>(season.to);
        event = Value::map({{"wanted", wanted}, {"end", end}});
        casino.setFact("slot event", event);
    }
    return Value::map({{"id", "s1"}, {"customizationId", ""}, {"date_to", event["end"]}, {"payoutMultiplier", 2}});
}

namespace {

// An event's percentage takes the place of the season's labels: the game shows it where they have no id.
Value lookOf(Casino& casino, Account& account) {
    Value look = seasonOf(casino).look.deepCopy();
    if (eventProfit(casino, account) > 0)
        for (const std::string label : {"buyLabel", "buyMenuLabel"}) look.set(label, true).set(label + "Id", "");
    return look;
}

}  // namespace

// The four places for offers each ask for the player's own one. The first to ask may start it, and
// the others then find the same one in his account.
Value storeOf(Casino& casino, Account& account) {
    const Settings& settings = casino.settings;
    const std::string caught = settings.flag("promo_catch") ? "promo_catch" : "";
    const Running inbox = running(casino, account, settings.text("promo_inbox"), {"OTHER_promo_2015"});
    return Value::map({{"prices", Prices(casino, account).all()},
                       {"promo", promoOf(casino, account)},
                       {"promoInbox", offerOf(casino, account, inbox.type)},
                       {"promoCatch", offerOf(casino, account, running(casino, account, caught, {"promo_catch"}).type)},
                       {"buyMenuCustomization", lookOf(casino, account)},
                       {"comfortMenu", casino.catalogue["store_v2"]["comfortMenu"]},
                       {"gameEvent", gameEvent(casino, account)},
                       {"gacha", gachaOf(casino, account)}});
}

// The store goes into the answer first, and the welcome offer or the one from the setting beside
// it, under trigger_promos.
void tellStore(Call& call) {
    call.answer.set("store_v2", storeOf(call.casino, call.me));
    const std::string wanted = call.casino.settings.text("special_offer");
    tellOffer(call, "special_offer", running(call.casino, call.me, wanted, {"welcome_offer"}));
}

}  // namespace backend
