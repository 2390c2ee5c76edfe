/*
 * Serves a device rather than a signed-in player: the store, the partner, waiting messages, and a
 * small social network made of the people in a data file. answerDevice replaces the device id by
 * its hash and picks the service. A social sign-in ties the device to one person and returns a
 * token, which later graph requests must bring. tellDevice puts messages aside for a device until
 * it fetches them, which empties the list.
 */
#include "backend/api/Device.h"

#include "backend/api/Call.h"
#include "backend/api/Purchases.h"
#include "platform/base/Codecs.h"
#include "platform/base/Convert.h"
#include "platform/base/Texts.h"

namespace backend {

namespace {

constexpr std::size_t MOST_MESSAGES = 20;
constexpr std::ptrdiff_t MOST_RECEIVERS = 50;  // the game names no more at a time

// Read once, at the first use, and shared from then on; who wants to change an entry has to copy
// it, as socialPerson does.
const Value& people() {
    static const Value all = dataFile("people.json");
    return all;
}

// Who has signed in on this device before. Empty: nobody.
std::string ownerOf(Casino& casino, const std::string& device) {
    const auto own = casino.database.run("SELECT social FROM sign_ins WHERE device = ?", device);
    return own.empty() ? "" : own[0].text(0);
}

// Half of them play already; whoever signs in is one of the others, always the same one. Empty: none is left.
std::string personOf(Casino& casino, const std::string& device) {
    // A device keeps its person through later sign-ins; each of them adds a row with the same one.
    if (const std::string owner = ownerOf(casino, device); !owner.empty()) return owner;
    for (const Value& person : people().items()) {
        const std::string id = base::linkText(person, "id");
        if (base::flag(person, "plays")) continue;
        // Skips those whom another device has taken.
        if (casino.database.run("SELECT 1 FROM sign_ins WHERE social = ?", id).empty()) return id;
    }
    return "";
}

Value friendsOf(const Casino& casino, const std::string& id, bool play) {
    Value list = Value::list();
    for (const Value& person : people().items())
        if (base::flag(person, "plays") == play && !(person["id"] == Value(id)))
            list.add(socialPerson(casino, base::linkText(person, "id")));
    return Value::map({{"data", list}});
}

Value graph(Casino& casino, const Value& request) {
    const std::string me = socialIdOf(casino, base::linkText(request, "token")), path = base::linkText(request, "path");
    if (me.empty()) return Value::map({{"error", "unknown token"}});
    if (path == "/me/friends") return friendsOf(casino, me, true);
    if (path == "/me/invitable_friends") return friendsOf(casino, me, false);
    // Nothing is posted; the game only gets a new id back.
    if (path == "/me/feed") return Value::map({{"id", casino.newId("p")}});
    if (path == "/me") return socialPerson(casino, me);
    const Value fields = base::mapInText(request, "fields");
    Value found = Value::map();
    // Any other path is a look-up by ids, and ids that nobody has are left out of the map.
    for (const std::string& id : idsIn(fields["ids"]))
        if (const Value person = socialPerson(casino, id); person.isMap()) found.set(id, person);
    return found;
}

// The player sends it to all whom the game names, or chooses two himself.
Value dialog(const Casino& casino, const Value& request, bool asks) {
    const Value fields = base::mapInText(request, "fields");
    const base::List& named = base::list(fields, "to");
    // Takes the shorter of the list and 50, so the copy does not run past the end.
    base::List to(named.begin(), named.begin() + std::min(std::ssize(named), MOST_RECEIVERS));
    if (to.empty()) to = {"11", "22"};
    if (asks) {
        std::vector<std::string> names;
        for (const Value& id : to)
            names.push_back(base::linkText(socialPerson(casino, base::linkText(id)), "first_name"));
        return Value::map({{"question", Value::map({{"request", fields["title"]}, {"to", base::join(names, ", ")}})}});
    }
    std::string params = "request=1";
    // For 11 and 22 this gives request=1&to[0]=11&to[1]=22.
    for (std::size_t i = 0; i < to.size(); ++i) params += "&to[" + std::to_string(i) + "]=" + base::linkText(to[i]);
    return Value::map({{"params", params}});
}

Value social(Casino& casino, const Value& request, const std::string& address) {
    const std::string will = casino.settings.text("social"), what = base::linkText(request, "do");
    if (what == "graph") return graph(casino, request);
    // With "ask", a request without "confirmed" can get a question back instead of its result.
    const bool isOpen = will == "ask" || will == "sign_in", asks = will == "ask" && !request.has("confirmed");
    if (what == "dialog") return isOpen ? dialog(casino, request, asks) : Value::map();
    const std::string device = base::linkText(request, "device"), person = personOf(casino, device);
    // A device that already has an owner is not asked again.
    if (asks && !person.empty() && ownerOf(casino, device).empty())
        return Value::map({{"question", Value::map({{"name", socialPerson(casino, person)["first_name"]}})}});
    // admit comes last, so it is asked only about a sign-in that could otherwise go through.
    if (!isOpen || person.empty() || !casino.newcomers.admit(address))
        return Value::map({{"error", will == "cancel" ? "cancelled" : "failed"}});
    const std::string token = base::hex(base::secureRandomBytes(16));
    // Only the digest of the token is stored, so socialIdOf has to hash the token it gets before
    // it searches.
    casino.database.run("INSERT INTO sign_ins VALUES(?, ?, ?)", base::sha256(token), device, person);
    return Value::map({{"token", token}});
}

Value messages(Casino& casino, const Value& request) {
    const std::string device = base::linkText(request, "device");
    const Value waiting = casino.messages[device];
    // Each message is handed out once, so the list has to be taken before it is erased.
    casino.messages.erase(device);
    return Value::map({{"messages", waiting.isList() ? waiting : Value::list()}});
}

// Who brought the player; what is not known about him stays out.
Value partner(const Casino& casino) {
    Value known = Value::map();
    for (const auto& [key, value] : casino.settings["partner"].entries())
        if (base::flag(value)) known.set(key, value);
    return known;
}

}  // namespace

// An empty id stays empty, as its hash would look like a real device and tellDevice would collect
// messages for it.
std::string deviceKey(std::string_view id) { return id.empty() ? "" : base::sha256(id); }

std::string socialIdOf(Casino& casino, std::string_view token) {
    const auto rows = casino.database.run("SELECT social FROM sign_ins WHERE digest = ?", base::sha256(token));
    return rows.empty() ? "" : rows[0].text(0);
}

Value socialPerson(const Casino& casino, std::string_view id) {
    const auto& all = people().items();
    const auto person = std::ranges::find_if(all, [&](const Value& one) { return one["id"] == Value(id); });
    if (person == all.end()) return {};
    const std::string picture = "cdn/poker-global/avatar/pka_" + base::linkText(*person, "avatar") + ".png";
    // A copy, or the picture would be written into the shared list.
    Value result = person->deepCopy();
    return result.set("picture", Value::map({{"data", Value::map({{"url", casino.address(picture)}})}}));
}

void tellDevice(Casino& casino, const std::string& account, std::string_view title, std::string_view text) {
    const Account& receiver = casino.accounts.get(account);
    const std::string device = receiver.text("device");
    if (device.empty() || !receiver.flag("pushOn")) return;
    Value waiting = casino.messages[device];
    // When 20 are waiting, the new one is dropped and the old ones stay.
    if (waiting.size() >= MOST_MESSAGES) return;
    waiting.add(Value::map({{"u", account}, {"s", casino.newId("")}, {"title", title}, {"text", text}}));
    casino.messages.set(device, waiting);
}

void notifyDevice(Casino& casino, const std::string& account, std::string_view title, std::string_view text) {
    if (!casino.links.isOnline(account)) tellDevice(casino, account, title, text);
}

Value answerDevice(Casino& casino, std::string_view service, const net::Fields& form, const std::string& address) {
    Value request = Value::map();
    // Messages reach their device only if the account holds the same hash under "device".
    for (const auto& [name, value] : form) request.set(name, name == "device" ? deviceKey(value) : value);
    if (service == "store") return deviceStore(casino, request, address);
    if (service == "partner") return partner(casino);
    // A service with any other name gets the waiting messages.
    return service == "social" ? social(casino, request, address) : messages(casino, request);
}

}  // namespace backend
