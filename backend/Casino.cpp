#include "backend/Casino.h"

#include "backend/tables/HandParam.h"
#include "platform/files/Files.h"
#include "poker/server/protocol/Names.h"

namespace backend {

namespace {

std::string databasePath(const Settings& settings) {
    const std::string path = settings.text("data");
    return path.empty() || path.starts_with('/') ? path : files::path(files::Folder::STORAGE) + "/" + path;
}

Settings settingsWith(const Value& changes) {
    Settings settings;
    settings.merge(changes);
    return settings;
}

}  // namespace

Casino::Casino(const Value& changes)
    : settings(settingsWith(changes)),
      chance(static_cast<std::uint64_t>(settings.number("seed"))),
      database(databasePath(settings)) {
    act([&] { book.closeAll(); });
}

std::int64_t Casino::time() const { return static_cast<std::int64_t>(std::floor(loop::unixTime())); }

std::string Casino::address(std::string_view path) const {
    const std::string root = settings.text("public_url");
    return (root.empty() ? "http://poker.invalid" : root) + "/" + std::string(path);
}

bool Casino::pay(const std::string& account, Chips chips) { return book.move(HOUSE, {account}, chips); }
bool Casino::take(const std::string& account, Chips chips) { return book.move({account}, HOUSE, chips); }

void Casino::tellBalance(const std::string& account, std::string_view reason) {
    book.setTold(account);
    Value locks = Value::list();
    for (const Croupier* table : floor.tablesOf(account))
        locks.add(Value::map({{"manager", table->kind.id}, {"croupier", table->id}}));
    links.send(account, poker::ACCOUNT,
               Value::map({{"a", poker::ZrIncomingAction::ACCOUNT},
                           {"chips", book.balance(account)},
                           {"locked_chips", book.locked(account)},
                           {"payload", "{}"},
                           {"reason", reason},
                           {"locks", locks}}));
}

void Casino::tellBalances() {
    for (const std::string& account : book.takeUntold())
        if (links.isOnline(account)) tellBalance(account, "");
}

bool Casino::mayEnter(const std::string& account, std::string_view password) {
    return sessions.isPassword(account, password);
}

void Casino::onSignedIn(const std::string&) { links.flush(); }

void Casino::onLeft(const std::string& account) {
    act([&] { floor.lose(account); });
}

void Casino::onCommand(const std::string& account, const std::string& to, const std::string& line) {
    const Command command(line);
    act([&] {
        if (to == poker::ACCOUNT) tellBalance(account, "");
        else if (to == poker::HANDPARAM) {
            const Value answer = handParam(command, chance);
            if (answer.isMap()) links.send(account, poker::HANDPARAM, answer);
        } else floor.command(account, to, command);
    });
}

}  // namespace backend
