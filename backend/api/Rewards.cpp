#include "backend/api/Rewards.h"

#include "backend/api/Profile.h"
#include "backend/api/Store.h"
#include "platform/base/Convert.h"
#include "poker/server/protocol/Names.h"

namespace backend {

namespace Action = poker::ZrIncomingAction;

void push(Casino& casino, const std::string& account, std::string_view action, Value message) {
    Value named = Value::map({{"a", action}});
    named.merge(message);
    casino.links.send(account, poker::PUB, named);
}

void reward(Casino& casino, Account& account, std::string_view product, double amount) {
    if (!(amount > 0)) return;
    if (product == "chips") casino.pay(account.id, static_cast<Chips>(amount));
    if (product == "spins") account.add("spins", amount);
    if (product != "vip") return;
    const double now = static_cast<double>(casino.time());
    account.set("vipExpiration", std::max(now, account.number("vipExpiration")) + amount * DAY);
    if (account.number("vipDailyBonus")) return;
    const Value& level = casino.catalogue["vipConfig"][static_cast<std::size_t>(account.number("vipLevel")) - 1];
    const Value& price = findPrice(casino, base::linkText(level, "subscriptionId"));
    account.set("vipDailyBonus", base::real(price["params"], "vipDailyBonus"));
}

void collect(Casino& casino, Account& account, const Request& gift) {
    reward(casino, account, base::linkText(gift.attributes, "product"), base::real(gift.attributes, "amount"));
}

const Value& tierOf(const Casino& casino, const Account& account) {
    const auto& tiers = casino.catalogue["statusConfig"].items();
    const auto tier = std::ranges::find(tiers, account["sp_step"], [](const Value& row) { return row["id"]; });
    return tier == tiers.end() ? tiers[0] : *tier;
}

std::string tierWith(const Casino& casino, double points) {
    std::string tier;
    for (const Value& status : casino.catalogue["statusConfig"].items())
        if (points >= base::real(status, "points")) tier = base::linkText(status, "id");
    return tier;
}

void addStatusPoints(Casino& casino, Account& account, double points) {
    account.add("status_points", points);
    const std::string tier = tierWith(casino, account.number("status_points"));
    if (tier == account.text("sp_step")) return;
    account.set("sp_step", tier);
    push(casino, account.id, Action::NEW_STATUS_PUB, Value::map({{"sp_step", tier}}));
}

namespace {

Value attributesOf(Casino& casino, const Gift& gift) {
    Value attributes = Value::map({{"amount", gift.amount}, {"product", gift.product}});
    if (!gift.sender.empty()) {
        const Value sender = publicProfile(casino, casino.accounts.get(gift.sender));
        attributes.set("payload", Value::map({{"id", gift.sender},
                                              {"photo", sender["photo"]},
                                              {"first_name", sender["first_name"]},
                                              {"vipExpiration", sender["vipExpiration"]}}));
    }
    attributes.merge(gift.more);
    return attributes;
}

}  // namespace

std::string give(Casino& casino, const std::string& account, const Gift& gift) {
    while (const std::optional<Request> old = casino.inbox.takeSurplus(account)) {
        if (old->type == FRIEND_REQUEST) casino.friends.refuse(account, old->sender);
        else collect(casino, casino.accounts.get(account), *old);
    }
    return casino.inbox.add({"", account, gift.sender.empty() ? account : gift.sender, std::string(gift.type),
                             casino.time(), attributesOf(casino, gift)});
}

void announce(Casino& casino, const std::string& account, const Gift& gift) {
    const std::string id = give(casino, account, gift);
    push(casino, account, Action::INBOX_PUB,
         Value::map({{"type", gift.type}, {"id", id}, {"attributes", attributesOf(casino, gift)}}));
}

void congratulate(Casino& casino, const std::string& account, const News& news) {
    const Value message = Value::map({{"title", news.title},
                                      {"text", "Find free bonus in your inbox!"},
                                      {"text_id", news.textId},
                                      {"image", news.image.empty() ? std::string(news.textId) + ".png" : news.image},
                                      {"style", news.style},
                                      {"gn", news.hand},
                                      {"userdata", news.userdata},
                                      {"action", news.action}});
    push(casino, account, Action::EVENT_PUB, message);
    announce(casino, account,
             {.type = "share_system",
              .amount = news.chips,
              .more = Value::map({{"event_pub", message}, {"action", news.action}, {"userdata", news.userdata}})});
}

void note(Casino& casino, const std::string& account, std::string_view textId, std::string_view title,
          std::string_view text) {
    push(casino, account, Action::EVENT_PUB,
         Value::map({{"title", title},
                     {"text", text},
                     {"text_id", textId},
                     {"image", "new_blinds.png"},
                     {"style", 1},
                     {"gn", ""},
                     {"userdata", Value::map()},
                     {"action", ""}}));
}

std::string grouped(Chips amount) {
    std::string text = std::to_string(amount);
    for (std::size_t end = text.size(); end > 3; end -= 3) text.insert(end - 3, ",");
    return text;
}

namespace {

std::int64_t dayOf(const Casino& casino) { return casino.time() / DAY; }

}  // namespace

int countToday(const Casino& casino, const Account& account, std::string_view what) {
    const Value& today = account["today"];
    return today["day"] == Value(dayOf(casino)) ? static_cast<int>(today[what].asNumber().value_or(0)) : 0;
}

bool mayToday(const Casino& casino, const Account& account, std::string_view what, int limit) {
    return countToday(casino, account, what) < limit;
}

void noteToday(const Casino& casino, Account& account, std::string_view what) {
    const int count = countToday(casino, account, what);
    if (!(account["today"]["day"] == Value(dayOf(casino)))) account.set("today", Value::map({{"day", dayOf(casino)}}));
    account.edit("today").set(what, count + 1);
}

}  // namespace backend
