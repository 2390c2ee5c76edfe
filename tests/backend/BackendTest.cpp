#include "backend/Backend.h"

#include <filesystem>

#include "OwnFolder.h"
#include "Player.h"

namespace backend::backendTest {
namespace {

// As the game starts it: without settings, with all files in its own folders.
struct BackendTest : World {
    BackendTest() { files::setRoot(folder); }
    const OwnFolder folder;
    std::string settings = folder + "/storage/backend.json";
};

TEST_F(BackendTest, AChangedSettingsFileCountsAtOnce) {
    files::write(settings, R"({"start":{"chips":777,"friends":1},"slot_event_s":60})");
    Backend backend;
    const auto first = make<Player>("d1"), second = make<Player>("d2"), third = make<Player>("d3");
    first->signIn();
    EXPECT_EQ(first->chips, 777);
    EXPECT_TRUE(first->call("user/getActualPriceList")["slotEvent"].has("date_to")) << "it runs from the start";
    first->connect();
    files::write(settings, R"({"start":{"chips":888},"now":[{"a":"ktr_pub","param":"x"}],"promo":"whale_chips"})");
    EXPECT_EQ(first->hear("promo_pub")["promo"]["type"], Value("whale_chips"));
    EXPECT_EQ(first->hear("ktr_pub")["param"], Value("x"));
    files::write(settings, R"({"start":{"chips":888},"push":{"title":"Tonight","text":"A new tournament"}})");
    advance(2000);
    const auto messages = [&] { return first->post("device/push", "device=d1"), first->answer["messages"]; };
    EXPECT_EQ(messages()[0]["text"], Value("A new tournament"));
    EXPECT_EQ(messages().size(), 0u);
    second->id = third->id = "0";  // somebody else's account, or the first guest would be meant
    second->signIn();
    EXPECT_EQ(second->chips, 888);
    EXPECT_EQ(second->call("friendsV2/countFriendsOnline")["friends_online"], Value(2))
        << "what is gone falls back to three friends, of whom one is away";
    files::write(settings, "{ broken");
    advance(2000);
    third->signIn();
    EXPECT_EQ(third->chips, 888) << "the last good ones stay";
}

TEST_F(BackendTest, WhoHasLostHisFilesIsStillTheOneWhoPlaysHere) {
    const Backend backend;
    const auto player = make<Player>("d1");
    player->signIn();
    const std::string id = player->id;
    for (const auto& [user, device] : {std::pair{"", "d1"}, {"", "d2"}, {id.c_str(), "d3"}, {id.c_str(), "d3"}}) {
        const auto again = make<Player>(device);
        again->id = user;
        again->signIn();
        EXPECT_EQ(again->id, id) << user << device;
    }
}

// Whoever sat at a table when the backend died finds his chips again.
TEST_F(BackendTest, NothingIsLostInACrash) {
    const auto player = make<Player>("d1");
    {
        Backend backend;
        player->signIn();
        player->connect();
        player->say("cash_9_15_100", "# wannajumpin reserve buyin 5000 0 0");
        player->hear("act");
        EXPECT_EQ(backend.account(player->id)["stack"], Value(5000));
    }
    Backend backend;
    const std::string id = player->id;
    player->id.clear();
    player->key.clear();
    const Value info = Value::map({{"deviceInfo", R"({"UID":"d1"})"}, {"userId", id}});
    EXPECT_EQ(player->call("auth/login", info)["userId"], Value(id));
    EXPECT_EQ(backend.account(id)["chips"], Value(20000));
    EXPECT_EQ(backend.account(id)["stack"], Value(0));
}

}  // namespace
}  // namespace backend::backendTest
