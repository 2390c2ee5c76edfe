/*
 * Starts whole backends on files in a folder of their own and looks at what survives: changed or
 * faulty settings, a lost login, a crash, damaged accounts. A test writes the files first, then
 * makes a Backend, which reads them, and lets a Player talk to it. Time passes only while the loop
 * runs, so a test either waits for a message or advances the clock before it looks. To play a
 * restart, the Backend ends with its block and another one opens the same folder.
 */
#include "backend/Backend.h"

#include <filesystem>

#include "OwnFolder.h"
#include "Player.h"
#include "backend/SettingsFile.h"
#include "platform/base/Texts.h"

namespace backend::backendTest {
namespace {

// As the game starts it: without settings, with all files in its own folders.
struct BackendTest : World {
    // The folder is a member and exists before this body runs. The root must be set before a
    // Backend is made, which looks for its files below it.
    BackendTest() { files::setRoot(folder); }
    // Who names no account is the guest who was here last.
    static Ref<Player> newcomer(const std::string& device) {
        // An empty id would be left out of the call, and the backend would answer with the last
        // guest's account. With "0" an account is named that is not his, so he gets a new one.
        const auto player = make<Player>(device);
        player->id = "0";
        return player;
    }
    const OwnFolder folder;
    std::string settings = folder + "/storage/backend.json";
};

TEST_F(BackendTest, AChangedSettingsFileCountsAtOnce) {
    files::write(settings, R"({"start":{"chips":777,"friends":1},"slot_event_s":60})");
    Backend backend;
    const auto first = make<Player>("d1"), second = newcomer("d2"), third = newcomer("d3");
    first->signIn();
    EXPECT_EQ(first->chips, 777);
    EXPECT_TRUE(first->call("user/getActualPriceList")["slotEvent"].has("date_to")) << "it runs from the start";
    first->connect();
    // Written while the backend runs. No advance is needed here, because hear() runs the loop
    // until the messages arrive.
    files::write(settings, R"({"start":{"chips":888},"now":[{"a":"ktr_pub","param":"x"}],"promo":"whale_chips"})");
    EXPECT_EQ(first->hear("promo_pub")["promo"]["type"], Value("whale_chips"));
    EXPECT_EQ(first->hear("ktr_pub")["param"], Value("x"));
    files::write(settings, R"({"start":{"chips":888},"push":{"title":"Tonight","text":"A new tournament"}})");
    advance(2000);
    // Asks anew at each use: the comma runs the post first and then hands out its messages. So the
    // second use shows that a message is delivered once.
    const auto messages = [&] { return first->post("device/push", "device=d1"), first->answer["messages"]; };
    EXPECT_EQ(messages()[0]["text"], Value("A new tournament"));
    EXPECT_EQ(messages().size(), 0u);
    second->signIn();
    EXPECT_EQ(second->chips, 888);
    EXPECT_EQ(second->call("friendsV2/countFriendsOnline")["friends_online"], Value(2))
        << "what is gone falls back to three friends, of whom one is away";
    // No JSON, an empty file, and a good value beside an unknown name. The last one shows that a
    // running backend drops such a file as a whole: the chips stay 888 and do not become 999.
    for (const char* slip : {"{ broken", "", R"({"start":{"chips":999},"stor":"fail"})"}) {
        files::write(settings, slip);
        advance(2000);
    }
    files::remove(settings);
    advance(2000);
    third->signIn();
    EXPECT_EQ(third->chips, 888) << "the last good ones stay";
}

TEST_F(BackendTest, WhoHasLostHisFilesIsStillTheOneWhoPlaysHere) {
    const Backend backend;
    const auto player = make<Player>("d1");
    player->signIn();
    const std::string id = player->id;
    // No id on the known device, no id on a new one, then the known id on another device, twice.
    // All of them must lead to the same account.
    for (const auto& [user, device] : {std::pair{"", "d1"}, {"", "d2"}, {id.c_str(), "d3"}, {id.c_str(), "d3"}}) {
        const auto again = make<Player>(device);
        again->id = user;
        again->signIn();
        EXPECT_EQ(again->id, id) << user << device;
    }
}

TEST_F(BackendTest, NoSlipInTheSettingsEndsTheStart) {
    // At the start there are no earlier settings to keep. Unreadable text leaves the 20000 chips
    // of the defaults, while a wrong number of friends does not keep the 777 chips beside it from
    // counting.
    const std::pair<const char*, double> slips[]{{"{,}", 20000}, {R"({"start":{"chips":777,"friends":-1}})", 777}};
    for (const auto& [slip, chips] : slips) {
        files::write(settings, slip);
        Backend backend;
        // The text of the slip serves as the device's name, so each round has a device of its own.
        const auto player = newcomer(slip);
        player->signIn();
        EXPECT_EQ(player->chips, chips);
    }
}

TEST(SettingsFile, NamesEachSlip) {
    const auto clock = make<loop::Loop>(loop::ClockKind::JUMPING);
    const OwnFolder folder;
    const std::string path = folder + "/s.json";
    const std::pair<const char*, const char*> slips[]{
        {"{\"hd\":false,\n\"seed\":1,\n}", "Cannot read PATH: line 3."},
        {"[1]", "Cannot read PATH: line 1."},
        {R"({"stor":"fail"})", R"(PATH: There is no setting "stor".)"},
        {R"({"start":{"chip":5}})", R"(PATH: There is no setting "start.chip".)"},
        {R"({"start":{"chips":"5000"}})",
         R"(PATH: "start.chips" must be a number from 0 to 1000000000000, not "5000".)"},
        {R"({"start":5000})", R"(PATH: "start" must be a group of settings, not 5000.)"},
        {R"({"store":"FAIL"})",
         R"(PATH: "store" must be one of "ask", "confirm", "cancel", "fail", "lose", not "FAIL".)"},
        {R"({"hd":1})", R"(PATH: "hd" must be true or false, not 1.)"},
        {R"({"table":{"cards":["As","10h"]}})",
         R"(PATH: "table.cards" must be a list of cards like "Ah", not ["As","10h"].)"},
        {R"({"season":"easter","event":null,"seed":1e12,"now":[{"a":"x"}],"table":{"cards":["As"]}})", ""},
        {"{}", ""}};
    for (const auto& [text, fault] : slips) {
        files::write(path, text);
        const auto file = make<SettingsFile>(path);
        EXPECT_EQ(base::join(file->faults(), " "), base::replaceAll(fault, "PATH", path));
    }
}

// Whoever sat at a table when the backend died finds his chips again.
TEST_F(BackendTest, NothingIsLostInACrash) {
    const auto player = make<Player>("d1");
    {
        // Ends with the block while 5000 chips still lie at the table, without the player having
        // left.
        Backend backend;
        player->signIn();
        player->connect();
        player->say("cash_9_15_100", "# wannajumpin reserve buyin 5000 0 0");
        player->hear("act");
        EXPECT_EQ(backend.account(player->id)["stack"], Value(5000));
    }
    Backend backend;
    const std::string id = player->id;
    // The call below names the account itself. With an empty id, Player::call adds neither the id
    // nor the old session key.
    player->id.clear();
    player->key.clear();
    const Value info = Value::map({{"deviceInfo", R"({"UID":"d1"})"}, {"userId", id}});
    EXPECT_EQ(player->call("auth/login", info)["userId"], Value(id));
    // The 5000 from the table are back with the rest, and the stack is gone.
    EXPECT_EQ(backend.account(id)["chips"], Value(20000));
    EXPECT_EQ(backend.account(id)["stack"], Value(0));
}

// Otherwise the next writer does it, and everybody waits for the disk.
TEST_F(BackendTest, TheLogIsTakenIntoTheAccountsBesideTheLoop) {
    const std::string accounts = folder + "/accounts.db";
    Database database(accounts);
    // Each round writes 20000 characters, about 20 MB in all. The log can stay below 8 MB only if
    // it is emptied into the accounts in between. The advance gives the loop a turn for it.
    for (int i = 0; i < 1000; ++i) {
        database.run("REPLACE INTO facts VALUES('long', hex(randomblob(10000)))");
        advance(1);
    }
    EXPECT_LT(std::filesystem::file_size(accounts + "-wal"), 8u << 20);
}

// Accounts on the disk, of which single pages can be wiped while no backend runs.
struct DamagedTest : BackendTest {
    const std::string accounts = folder + "/storage/backend.db";
    const Ref<Player> player = make<Player>("d1");

    void SetUp() override {
        {
            const Backend backend;
            player->signIn();
        }
        // 9000 random bytes are 18000 characters in hex. That doesn't fit into a page of 4096
        // bytes, so SQLite continues the text in overflow pages, which the tests can hit apart
        // from the row itself.
        Database(accounts).run(
            "UPDATE accounts SET data = json_set(data, '$.long', hex(randomblob(9000))) WHERE id = 1001");
    }
    // The page that the statement finds reads as nothing.
    void damage(const char* statement) {
        // The connection is closed at the end of this statement, before the file is read and
        // written as plain bytes.
        const std::int64_t page = Database(accounts).run(statement)[0].number(0);
        std::string bytes = *files::read(accounts);
        // SQLite counts pages from 1, so page 3 begins at byte 8192. The sum holds for pages of
        // 4096 bytes.
        std::fill_n(bytes.begin() + (page - 1) * 4096, 4096, '\0');
        files::write(accounts, bytes);
    }
};

constexpr const char* ACCOUNTS = "SELECT MIN(pageno) FROM dbstat WHERE name = 'accounts' AND pagetype = 'leaf'";
constexpr const char* TEXT_OF_ACCOUNT =
    "SELECT MAX(pageno) FROM dbstat WHERE name = 'accounts' AND pagetype = 'overflow'";
constexpr const char* BOOK = "SELECT MIN(pageno) FROM dbstat WHERE name = 'book'";
// Leads to page 1, which holds the file's header and its schema. Without it nothing can be read.
constexpr const char* ALL = "SELECT 1";

// Each round damages the file that the round before has left behind, so the backend must have
// written a usable one each time.
TEST_F(DamagedTest, TheGameGoesOnWithWhatCanBeRead) {
    for (const char* page : {TEXT_OF_ACCOUNT, ACCOUNTS, BOOK, ALL}) {
        damage(page);
        const std::string before = *files::read(accounts);
        {
            const Backend backend;
            // The chips come from the book, not from the account's text. So they outlast damage to
            // the accounts, but not the loss of the book.
            const Value chips = backend.account(player->id)["chips"];
            EXPECT_EQ(chips, Value(page == BOOK || page == ALL ? 0 : 20000)) << page;
            make<Player>(page)->signIn();
        }
        // The damaged file is put aside byte for byte.
        EXPECT_EQ(files::read(accounts + ".damaged"), before);
        Database saved(accounts);
        // Chips pass from one owner to another, the house included, so all balances together make
        // 0. A repair must keep that.
        EXPECT_EQ(saved.run("SELECT SUM(chips) FROM book")[0].number(0), 0) << page;
        EXPECT_EQ(std::filesystem::status(accounts).permissions(), std::filesystem::perms(0600));
    }
}

TEST_F(DamagedTest, AServerLeavesThemToItsOperator) {
    // Put back after each round, because here nothing repairs the file.
    const std::string whole = *files::read(accounts);
    for (const char* page : {TEXT_OF_ACCOUNT, ALL}) {
        damage(page);
        const std::string before = *files::read(accounts);
        // With a path of its own for the data, the doors refuse to open and leave the file as it
        // was.
        EXPECT_THROW(make<Doors>(Value::map({{"data", accounts}})), DamagedFile);
        EXPECT_EQ(files::read(accounts), before);
        files::write(accounts, whole);
    }
}

}  // namespace
}  // namespace backend::backendTest
