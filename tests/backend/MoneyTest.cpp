// Chips when something goes wrong: the disk is full, or the backend ends.
#include <filesystem>

#include "OwnFolder.h"
#include "Player.h"
#include "platform/base/Convert.h"

namespace backend::moneyTest {
namespace {

// When it is full, whatever changes accounts or chips fails in the very moment in which it is to be written.
struct FullDiskTest : CasinoTest {
    // The table of rooms stays empty, so a row in "written" that names room 1 breaks its foreign
    // key. As the key is deferred, SQLite objects at the commit, not at the insert. The foreign
    // keys must be switched on first: without that SQLite doesn't check them.
    void SetUp() override {
        run("PRAGMA foreign_keys = ON");
        run("CREATE TABLE room(id INTEGER PRIMARY KEY)");
        run("CREATE TABLE written(id REFERENCES room DEFERRABLE INITIALLY DEFERRED)");
        me->signIn();
        me->connect();
    }
    void run(const char* statement) { casino.database.run(statement); }
    // From here on, an update of an account or of the book also adds a row that cannot be
    // committed, and the whole transaction fails. Reading still works.
    void fill() {
        run("CREATE TRIGGER full_accounts AFTER UPDATE ON accounts BEGIN INSERT INTO written VALUES(1); END");
        run("CREATE TRIGGER full_book AFTER UPDATE ON book BEGIN INSERT INTO written VALUES(1); END");
    }
    // Then lets a little more than a second pass, in which the casino can catch up on what it
    // could not write.
    void clean() {
        run("DROP TRIGGER full_accounts");
        run("DROP TRIGGER full_book");
        advance(1100);
    }
    // Returns the name of the table, or nothing when the handoff leads to none.
    std::string askForASeat(const char* kind = "cash_9_9_100") {
        me->say(kind, "# wannajumpin reserve buyin 5000 0 0");
        return base::linkText(me->hear("handoff"), "to");
    }
    // What he has in hand and what lies at tables, so a buy-in does not change the sum.
    Chips all() const { return casino.book.balance(me->id) + casino.book.locked(me->id); }
};

TEST_F(FullDiskTest, ATableThatCannotBeWrittenClosesWithTheChipsOfTheLastHand) {
    for (const char* kind : {"cash_9_9_100", "sng_5_250"}) {
        const std::string table = askForASeat(kind);
        // Between two hands the book agrees with the table. The chips of this moment are the ones
        // that must come back.
        me->hear("end");
        const Chips chips = all();
        fill();
        // Emptied so that the count below sees just what is said after the disk was full.
        me->log.clear();
        EXPECT_EQ(me->hear("leave")["sender"], Value(table));
        EXPECT_FALSE(std::ranges::count(me->log, Value("account"), [](const Value& one) { return one["a"]; }))
            << "nobody hears of what did not happen";
        EXPECT_EQ(askForASeat(), "") << "no place";
        clean();
        EXPECT_EQ(casino.floor.find(table), nullptr);
        EXPECT_EQ(chipsOf(me), chips);
    }
    EXPECT_NE(askForASeat(), "");
    me->hear("end");
    EXPECT_EQ(difference(casino), "");
}

TEST_F(FullDiskTest, WhoWasHiredInVainPlaysForNobody) {
    fill();
    EXPECT_EQ(askForASeat(), "");
    const auto guest = make<Player>("d2");
    guest->call("auth/login");
    EXPECT_FALSE(guest->succeeded());
    clean();
    std::vector<Ref<Player>> guests;
    // These accounts are made after the hiring that failed. They sign in and ask for no seat, so
    // none of them may turn up at a table as somebody the house has hired.
    for (int i = 0; i < 10; ++i) guests.emplace_back(make<Player>("guest" + std::to_string(i)))->signIn();
    askForASeat();
    advance(60000);
    for (const Ref<Player>& one : guests) EXPECT_TRUE(casino.floor.tablesOf(one->id).empty()) << one->id;
}

TEST_F(FullDiskTest, WhatWasNotWrittenDoesNotComeBack) {
    // The same object is used before and after the failure, so its memory must have been set back,
    // not just the database.
    Account& account = casino.accounts.get(me->id);
    fill();
    EXPECT_THROW(casino.act([&] { account.set("likes", 77); }), std::exception);
    clean();
    EXPECT_EQ(account.number("likes"), 0);
    // A later write saves the account again. If the 77 were still in memory, it would reach the
    // disk now.
    casino.act([&] { account.set("level", 2); });
    const Row saved = casino.database.run(
        "SELECT json_extract(data, '$.likes'), json_extract(data, '$.level') FROM accounts WHERE id = ?", me->id)[0];
    EXPECT_EQ(saved.number(0), 0);
    EXPECT_EQ(saved.number(1), 2);
}

// What pays and notes something for ever must do both or nothing, wherever the write fails.
TEST_F(FullDiskTest, ARewardWhoseWriteFailedWaitsForTheNextTry) {
    const auto complete = [&](const char* task) {
        me->call("freeChips/completeItem", Value::map({{"itemType", task}}));
    };
    const auto invite = [&](const char* id) {
        me->call("user/setUserInvite", Value::map({{"socIds", Value::list({id})}}));
    };
    complete("rateUs");
    invite("s1");
    const Chips chips = chipsOf(me);
    // Other than with fill(), the statement itself fails here, in the middle of the transaction.
    run("CREATE TRIGGER broken BEFORE UPDATE ON book BEGIN SELECT RAISE(FAIL, 'full'); END");
    // The first round meets the trigger and wins nothing, then drops it. The second does the same
    // task again and wins the 500, which shows that the failed try was not noted as done.
    for (const Chips won : {0, 500}) {
        complete("like");
        EXPECT_EQ(chipsOf(me), chips + won);
        run("DROP TRIGGER IF EXISTS broken");
    }
    run("CREATE TRIGGER broken BEFORE INSERT ON invited BEGIN SELECT RAISE(FAIL, 'full'); END");
    // "s1" is there already. The first try with "s2" fails and leaves 1, the second makes it 2.
    for (const std::size_t invited : {1, 2}) {
        invite("s2");
        EXPECT_EQ(casino.accounts.get(me->id)["invited"].size(), invited);
        run("DROP TRIGGER IF EXISTS broken");
    }
}

// Opens the same accounts again and again, each time with the same seed.
struct RestartTest : World {
    // The doors are known to the network by name and must be taken out before the next test.
    ~RestartTest() override { net::stop("poker.invalid"); }
    Ref<Doors> open() const { return make<Doors>(Value::map({{"seed", 7}, {"data", folder + "/accounts"}})); }
    const OwnFolder folder;
};

TEST_F(RestartTest, ATournamentThatBreaksOffCostsNothing) {
    Ref<Doors> doors = open();
    for (const std::string kind : {"sng_5_250", "br1_r1", "br1_r2"}) {
        net::serve("poker.invalid", doors, 40);
        const auto player = make<Player>(kind);
        player->signIn();
        player->connect();
        const Value ticket = Value::map({{"br1_r2", true}});
        doors->casino().act([&] { doors->casino().accounts.get(player->id).set("bracelet_tickets", ticket); });
        player->say(kind, "# wannajumpin reserve buyin 0 0 0");
        player->hear("start");
        EXPECT_THROW(open(), std::exception) << "these accounts are in use";
        player->hear("act");

        // The order counts. The network must let go of the doors first, and the old ones must be
        // gone before open(), or the accounts would still be in use.
        net::stop("poker.invalid");
        doors = nullptr;
        doors = open();
        // The round was never finished, so the entry fee is back.
        EXPECT_EQ(doors->casino().book.balance(player->id), 20000) << kind;
        // The ticket, too, must be there again after the tournament that it opens.
        EXPECT_EQ(doors->casino().accounts.get(player->id)["bracelet_tickets"], ticket);
    }
}

TEST(Book, WhoIsStillAtATableSharesItsPot) {
    const struct {
        std::vector<Chips> stacks;
        // Of 3001 chips the two who still have some get 1500 each, and the odd one goes to the
        // house; who has 0 left shares nothing. With nobody left, the house takes all 700.
        Chips pot, each, house;
    } cases[]{{{1100, 1100, 0}, 3001, 1500, 1}, {{0}, 700, 0, 700}, {{5000, 20}, 0, 0, 0}};
    for (const auto& [stacks, pot, each, house] : cases) {
        Database database("");
        Book book(database);
        book.pass(HOUSE, {"c1"}, pot);
        for (std::size_t i = 0; i < stacks.size(); ++i) book.pass(HOUSE, {std::to_string(i), "c1"}, stacks[i]);
        // Taken after the stacks and the pot were handed out, so the difference is just what
        // closing brings.
        const Chips before = book.in(HOUSE);
        book.closeAll();
        EXPECT_EQ(book.in(HOUSE)-before, house);
        for (std::size_t i = 0; i < stacks.size(); ++i)
            EXPECT_EQ(book.balance(std::to_string(i)), stacks[i] ? stacks[i] + each : 0);
    }
}

}  // namespace
}  // namespace backend::moneyTest
