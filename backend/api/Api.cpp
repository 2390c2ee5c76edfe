/*
 * Answers the game's HTTP calls. request() opens the signed form, finds the path by its name,
 * returns the remembered answer if the same form came before, and otherwise checks the session and
 * runs the call inside casino_.act(). run() lets the path fill in the answer and then adds the
 * balances that changed on the way. remembered_ holds answers by signature and ends_ their expiry
 * times, so the two must be filled and emptied together.
 */
#include "backend/api/Api.h"

#include <ranges>

#include "backend/api/Bonuses.h"
#include "backend/api/Events.h"
#include "backend/api/Login.h"
#include "backend/api/Paths.h"
#include "backend/api/Store.h"
#include "platform/base/Convert.h"
#include "platform/base/Log.h"

namespace backend {

namespace {

constexpr std::size_t LONGEST_FORM = 1 << 20;  // also within the process
// How long the game may send a form again: four times 15 s, and the pauses between them. Its first sign-in is the same
// at each start.
constexpr double REPEATS_MS = 61000, SIGN_IN_MS = 10000;
constexpr std::array BALANCES{"chips",   "spins",    "free_spins",    "level",         "points",      "status_points",
                              "sp_step", "vipLevel", "vipExpiration", "vipDailyBonus", "vipNextBonus"};

const Path* findPath(std::string_view name) {
    // Built at the first call. It keeps pointers to the paths and views of their names, so the
    // lists from paths() have to outlive it. Of two paths with one name the later counts.
    static const auto all = [] {
        std::map<std::string_view, const Path*> found;
        for (const auto paths : ALL_PATHS)
            for (const Path& path : paths()) found[path.name] = &path;
        return found;
    }();
    const auto path = all.find(name);
    return path == all.end() ? nullptr : path->second;
}

std::string_view withoutSlash(std::string_view path) { return path.starts_with('/') ? path.substr(1) : path; }

}  // namespace

// Takes a list or a text with commas and keeps the order of first appearance: "7,,7,9" gives 7 and
// 9. The limit counts pieces before empty and repeated ones are dropped.
std::vector<std::string> idsIn(const Value& list) {
    constexpr std::size_t MOST = 500;
    std::vector<std::string> ids;
    const auto add = [&](std::string id) {
        if (!id.empty() && !std::ranges::count(ids, id)) ids.push_back(std::move(id));
    };
    for (const Value& id : list.items() | std::views::take(MOST)) add(base::linkText(id));
    if (list.isText())
        for (const auto piece : *list.asText() | std::views::split(',') | std::views::take(MOST))
            add({piece.begin(), piece.end()});
    return ids;
}

// Adds to a user that the answer already has. Chips come from the book, the other values from the
// account.
void Call::tellUser(std::initializer_list<std::string_view> keys) {
    Value user = answer["user"].isMap() ? answer["user"] : Value::map();
    for (const std::string_view key : keys) user.set(key, key == "chips" ? Value(casino.book.balance(me.id)) : me[key]);
    answer.set("user", user);
}

net::HttpAnswer Api::answer(bool success, const Value& response) const {
    return {.body = wrapAnswer(static_cast<double>(casino_.time()), success, response)};
}

net::HttpAnswer Api::refuse(int code, std::string_view why) const {
    return answer(false, Value::map({{"error", Value::map({{"code", code}, {"message", why}})}}));
}

net::HttpAnswer Api::request(std::string_view name, std::string_view form, const std::string& address) {
    if (name == "ping") return answer(true, Value::map({{"pingModel", Value::map({{"id", "p1"}})}}));
    if (form.size() > LONGEST_FORM) return {.status = 413, .body = ""};
    const auto envelope = openEnvelope(form, salt_);
    if (!envelope) return {.status = 400, .body = ""};
    const Value& fields = envelope->fields;
    const Path* path = findPath(name);
    // The form names its call too, and both names must agree, apart from a slash in front.
    if (!path || withoutSlash(fields["method"].asText() ? *fields["method"].asText() : "") != name)
        return refuse(404, "There is no such call.");

    // ends_ is sorted by time, so the first entry that is still valid ends the clearing.
    for (; !ends_.empty() && ends_.begin()->first < loop::now(); ends_.erase(ends_.begin()))
        remembered_.erase(ends_.begin()->second);
    // Stands before the session check and the allowance: a repeated form costs no request and
    // doesn't run its call a second time.
    if (const auto repeated = remembered_.find(envelope->signature); repeated != remembered_.end())
        return repeated->second;

    const bool isNew = path->name == "auth/login";
    const std::string id = isNew ? "" : whoAsks(fields);
    net::HttpAnswer result{.status = 401, .body = ""};
    if (!isNew && id.empty()) return result;
    // Asked only after whoAsks() has found a valid key, since mayAsk() would make a session for
    // any name.
    if (!isNew && !casino_.sessions.mayAsk(id)) return refuse(1, "Too many calls at once.");
    try {
        casino_.act([&] {
            Account* account = casino_.accounts.find(id);
            if (isNew || (account && path->name == "user/getLoginData"))
                account = &whoSignsIn(casino_, fields, account, address);
            // If the account isn't found, the 401 from above remains the answer.
            if (account) result = run(*path, *account, fields);
        });
    } catch (const Refusal& refusal) {
        result = refuse(1, refusal.what());
    } catch (const std::exception& error) {
        base::log("Backend", LogLevel::ERROR, path->name, error.what());
        // Leaves before the answer is remembered, so the same form sent again gets a new try.
        return refuse(500, "Something went wrong.");
    }
    // Calls that change nothing may simply run again, so their answers aren't kept.
    if (path->changes && result.status == 200)
        ends_.emplace(loop::now() + (isNew ? SIGN_IN_MS : REPEATS_MS),
                      remembered_.emplace(envelope->signature, result).first);
    return result;
}

// An empty id means nobody. The setting http.unknown_session turns every caller into nobody.
std::string Api::whoAsks(const Value& fields) const {
    const std::string id = fields["userId"].asText() ? *fields["userId"].asText() : "";
    const std::string key = fields["sessionkey"].asText() ? *fields["sessionkey"].asText() : "";
    return !casino_.settings.flag("http.unknown_session") && casino_.sessions.isValid(id, key) ? id : "";
}

net::HttpAnswer Api::run(const Path& path, Account& account, const Value& fields) {
    Call call{casino_, account, fields};
    // Read before the path runs, to tell afterwards whether the call moved chips.
    const Chips chips = casino_.book.balance(account.id);
    path.run(call);
    if (call.answer.has("changed")) return answer(true, call.answer);  // the slot tells them in its own way
    addBonusNews(call);
    if (casino_.book.balance(account.id) != chips) {
        if (!call.answer["user"].has("chips")) call.tellUser({"chips"});
        if (easeMission(casino_, account)) tellStore(call);
    }
    // Values that the path has put into the user itself stay as they are; only changed ones that
    // are still absent are added.
    for (const std::string_view key : BALANCES)
        if (account.changed().contains(key) && !call.answer["user"].has(key)) call.tellUser({key});
    return answer(true, call.answer);
}

}  // namespace backend
