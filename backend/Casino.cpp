/*
 * Keeps the house consistent by running sign-ins, commands, changed settings and the daily work
 * through act, which wraps them in one database transaction. The features change accounts, book
 * and tables and queue messages for the links. When the transaction holds, those changes are kept
 * and the messages flushed; when it throws, undo takes the memory back to match the database.
 * Timers that renew themselves are armed before their work, so that a throw does not end them.
 */
#include "backend/Casino.h"

#include "backend/accounts/Moments.h"
#include "backend/api/Bonuses.h"
#include "backend/api/Dealer.h"
#include "backend/api/Device.h"
#include "backend/api/Ratings.h"
#include "backend/api/Rewards.h"
#include "backend/api/Slot.h"
#include "backend/api/Social.h"
#include "backend/api/Store.h"
#include "backend/tables/HandParam.h"
#include "platform/base/Convert.h"
#include "platform/files/Files.h"
#include "poker/server/protocol/Names.h"

namespace backend {

namespace {

constexpr double ADVERTS_MS = 600000, AGAIN_MS = 1000, PAUSE_MS = 50;
constexpr std::ptrdiff_t AT_ONCE = 50;  // persons who get the bonus of a new day

// A relative path lies in the game's storage; an empty or absolute one stays as it is.
std::string databasePath(const Settings& settings) {
    const std::string path = settings.text("data");
    return path.empty() || path.starts_with('/') ? path : files::path(files::Folder::STORAGE) + "/" + path;
}

}  // namespace

Casino::Casino(const Value& changes)
    : settings(changes),
      chance(static_cast<std::uint64_t>(settings.number("seed"))),
      database(databasePath(settings)) {}

Casino::~Casino() {
    adverts_.cancel();
    midnight_.cancel();
    payOut_.cancel();
}

void Casino::init() {
    act([&] {
        book.closeAll();
        regulars->open();
    });
    adverts_ = loop::every(ADVERTS_MS, on(this, &Casino::onAdvert));
    onMidnight();
}

void Casino::set(const Value& changes) {
    // push is copied deeply, since merge writes into a group in place and a shared one would
    // change along with it.
    const Value now = settings["now"], promo = settings["promo"], message = settings["push"].deepCopy();
    settings.merge(changes);
    const bool hasMessage = !(settings["push"] == message) && !settings.text("push.text").empty();
    act([&] {
        for (const std::string& person : links.online()) {
            const Value offer = settings["promo"] == promo ? Value() : promoOf(*this, accounts.get(person));
            if (offer.isMap()) push(*this, person, poker::ZrIncomingAction::PROMO_PUB, Value::map({{"promo", offer}}));
            if (hasMessage) tellDevice(*this, person, settings.text("push.title"), settings.text("push.text"));
            // Actions that are already set are not sent again when some other setting changes.
            if (settings["now"] == now) continue;
            for (const Value& action : settings["now"].items()) links.send(person, poker::PUB, action);
        }
    });
}

void Casino::act(const std::function<void()>& function) {
    // Within a running act the work joins the outer transaction, and is saved or undone with it.
    if (database.isInTransaction()) return function();
    try {
        database.inTransaction([&] {
            function();
            // Still inside the transaction, so that these messages are dropped too if saving
            // fails.
            tellBalances();
            accounts.save();
        });
    } catch (...) {
        undo();
        // Guests of broken tables are paid on a later turn of the loop, when this failure has been
        // passed on. Cancelling first leaves one payout timer at most.
        if (floor.breakOff()) {
            payOut_.cancel();
            payOut_ = loop::after(0, on(this, &Casino::payOut));
        }
        links.flush();
        throw;
    }
    accounts.keep();
    floor.keep();
    regulars->keep();
    links.flush();
}

void Casino::undo() {
    accounts.restore();
    regulars->undo();
    // Emptied without telling anybody, because these changes of chips did not happen.
    book.takeUntold();
    links.drop();
}

void Casino::payOut() {
    // Armed before the attempt: if floor.payOut throws, the timer stands and tries again after a
    // second.
    payOut_ = loop::after(AGAIN_MS, on(this, &Casino::payOut));  // should the disk still be full
    floor.payOut();
    payOut_.cancel();
}

std::int64_t Casino::time() const { return static_cast<std::int64_t>(std::floor(loop::unixTime())); }

std::string Casino::address(std::string_view path) const {
    const std::string root = settings.text("public_url");
    return (root.empty() ? "http://poker.invalid" : root) + "/" + std::string(path);
}

Value Casino::fact(std::string_view name) {
    const auto rows = database.run("SELECT value FROM facts WHERE name = ?", name);
    // A missing row and a text that cannot be parsed both give a missing value. An entry that
    // lateMoments returns under this name replaces the stored one.
    const Value fact = rows.empty() ? Value() : Value::tryParse(rows[0].text(0)).value_or(Value());
    const Value late = lateMoments(Value::map({{std::string(name), fact}}), loop::unixTime());
    if (!late.has(name)) return fact;
    setFact(name, late[name]);
    return late[name];
}

void Casino::setFact(std::string_view name, const Value& value) {
    database.run("REPLACE INTO facts VALUES(?, ?)", name, value.write());
}

// Time

void Casino::onAdvert() {
    act([&] {
        advertise(*this);
        letOthersWin(*this);
    });
    accounts.forget();
}

void Casino::onMidnight() {
    // Days are those of UTC: at second 90000 the division gives 1, so next is 172800 and the timer
    // waits 82800 seconds. The extra millisecond keeps it from firing just before midnight, when
    // time() would still give the old day.
    const double next = static_cast<double>((time() / DAY + 1) * DAY);
    midnight_ = loop::after((next - loop::unixTime()) * 1000 + 1, on(this, &Casino::onMidnight));
    // Runs on a later turn of the loop, so closeDays below comes before the first bonus.
    loop::after(0, on(this, &Casino::beginDay).with(links.online()));
    act([&] { closeDays(*this); });
}

// A few at a time, so that a full house need not wait.
void Casino::beginDay(std::vector<std::string> persons) {
    // Takes the last 50 and passes on the rest: 120 persons go as 50, 50 and 20. The rest is
    // scheduled before act, so a failure costs only its own group. Whoever has left in the
    // meantime is skipped.
    const auto first = persons.end() - std::min(AT_ONCE, std::ssize(persons));
    const std::vector<std::string> next(first, persons.end());
    persons.erase(first, persons.end());
    if (!persons.empty()) loop::after(PAUSE_MS, on(this, &Casino::beginDay).with(persons));
    act([&] {
        for (const std::string& person : next)
            if (links.isOnline(person)) payDailyBonus(*this, accounts.get(person), true);
    });
}

void Casino::acceptFriend(const std::string& asker, const std::string& other) {
    act([&] { becomeFriends(*this, asker, other); });
}

// The game link

void Casino::tellBalance(const std::string& account, std::string_view reason) {
    // Marked as told first, so that tellBalances at the end of the act does not repeat it.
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

void Casino::onSignedIn(const std::string& account) {
    // One act for the whole sign-in: if a later step throws, the bonus is undone as well.
    act([&] {
        regulars->wake();
        company.greet(account);
        payDailyBonus(*this, accounts.get(account), true);
        tellFriends(*this, account, true);
        if (settings.flag("table.restore_seat") && floor.tablesOf(account).empty()) restoreSeat(account);
    });
}

void Casino::restoreSeat(const std::string& account) {
    const Value& table = catalogue["managers"][std::size_t{0}];
    floor.command(account, base::linkText(table, "manager"), Command("# wannajumpin reserve buyin 200 0 0"));
}

void Casino::onLeft(const std::string& account) {
    act([&] {
        floor.lose(account);
        tellFriends(*this, account, false);
    });
}

void Casino::onCommand(const std::string& account, const std::string& to, const std::string& line) {
    const Command command(line);
    const auto obey = [&] {
        if (to == poker::ACCOUNT) return tellBalance(account, "");
        if (to != poker::HANDPARAM) return floor.command(account, to, command);
        const Value answer = handParam(command, chance);
        if (answer.isMap()) links.send(account, poker::HANDPARAM, answer);
    };
    try {
        // The first attempt is undone before the second, which meets the tables as that left them.
        // The first exception is still thrown on when the second attempt succeeds.
        act(obey);
    } catch (...) {
        if (command.verb == "wannajumpin") act(obey);  // he hears that there is no place now
        throw;
    }
}

}  // namespace backend
