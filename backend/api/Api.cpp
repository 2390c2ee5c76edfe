#include "backend/api/Api.h"

#include "backend/api/Login.h"
#include "backend/api/Paths.h"
#include "platform/base/Log.h"

namespace backend {

namespace {

constexpr std::size_t LONGEST_FORM = 1 << 20;
constexpr std::int64_t REPEATS_FOR = 10;  // seconds in which a client may send the same form again
constexpr std::array BALANCES{"chips",   "spins",    "free_spins",    "level",         "points",      "status_points",
                              "sp_step", "vipLevel", "vipExpiration", "vipDailyBonus", "vipNextBonus"};

const Path* findPath(std::string_view name) {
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

net::HttpAnswer Api::request(std::string_view name, std::string_view form) {
    if (name == "ping") return answer(true, Value::map({{"pingModel", Value::map({{"id", "p1"}})}}));
    if (form.size() > LONGEST_FORM) return {.status = 413, .body = ""};
    const auto envelope = openEnvelope(form, salt_);
    if (!envelope) return {.status = 400, .body = ""};
    const Value& fields = envelope->fields;
    const Path* path = findPath(name);
    if (!path || withoutSlash(fields["method"].asText() ? *fields["method"].asText() : "") != name)
        return refuse(404, "There is no such call.");

    std::erase_if(remembered_, [&](const auto& old) { return old.second.until < casino_.time(); });
    if (const auto repeated = remembered_.find(envelope->signature); repeated != remembered_.end())
        return repeated->second.answer;

    if (name != "auth/login" && isSignedIn(fields) && !casino_.sessions.mayAsk(*fields["userId"].asText()))
        return refuse(1, "Too many calls at once.");

    net::HttpAnswer result{.status = 401, .body = ""};
    try {
        casino_.act([&] {
            if (Account* account = find(*path, fields)) result = run(*path, *account, fields);
        });
    } catch (const Refusal& refusal) {
        result = refuse(1, refusal.what());
    } catch (const std::exception& error) {
        base::log("Backend", LogLevel::ERROR, path->name, error.what());
        return refuse(500, "Something went wrong.");
    }
    if (path->changes && result.status == 200)
        remembered_[envelope->signature] = {casino_.time() + REPEATS_FOR, result};
    return result;
}

bool Api::isSignedIn(const Value& fields) const {
    const std::string *id = fields["userId"].asText(), *key = fields["sessionkey"].asText();
    return id && key && !casino_.settings.flag("http.unknown_session") && casino_.sessions.isValid(*id, *key);
}

Account* Api::find(const Path& path, const Value& fields) {
    if (path.name == "auth/login") return &whoSignsIn(casino_, fields, nullptr);
    Account* account = isSignedIn(fields) ? casino_.accounts.find(*fields["userId"].asText()) : nullptr;
    return account && path.name == "user/getLoginData" ? &whoSignsIn(casino_, fields, account) : account;
}

net::HttpAnswer Api::run(const Path& path, Account& account, const Value& fields) {
    Call call{casino_, account, fields};
    const Chips chips = casino_.book.balance(account.id);
    path.run(call);
    if (call.answer.has("changed")) return answer(true, call.answer);  // the slot tells them in its own way
    if (!call.answer["user"].has("chips") && casino_.book.balance(account.id) != chips) call.tellUser({"chips"});
    for (const std::string_view key : BALANCES)
        if (account.changed().contains(key) && !call.answer["user"].has(key)) call.tellUser({key});
    return answer(true, call.answer);
}

}  // namespace backend
