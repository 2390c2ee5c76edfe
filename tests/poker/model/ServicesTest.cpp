/*
 * Drives the models behind friends, counters, muted players, settings and start-up variables, and
 * checks what they report. The fixture serves a fake HTTP server under a host name, so that
 * requests made by the models reach it while a test lets time pass with advance(). Two records
 * show the outcome: the server's notes of what it was asked, and the diary of events and counts.
 * Reading the diary empties it, so a later expectation covers just what came after the earlier
 * one. The last two tests do without the fixture and look at the start-up variables as plain data.
 */
#include "ModelWorld.h"
#include "platform/base/Codecs.h"
#include "platform/net/Server.h"
#include "poker/model/MobileModel.h"
#include "poker/model/Notifications.h"
#include "poker/model/PokerFlashVars.h"
#include "poker/model/SettingsModel.h"
#include "poker/model/TempModel.h"
#include "poker/model/TutorialModel.h"
#include "poker/server/WireServer.h"
#include "poker/server/answers/FlagLists.h"
#include "poker/social/GameFriendsModel.h"

namespace poker::servicesTest {
namespace {

// Knows three pages of friends and keeps what it is asked.
struct HttpServer : net::Server {
    // The path is looked at first, then the JSON object that the first form field carries in
    // base64. The note kept is "count ", the page number or the written values. Each note ends in
    // a space, so the notes together read as the order of the requests.
    void request(const net::HttpRequest& request, const Ref<Promise<net::HttpAnswer>>& promise) override {
        const Value fields =
            Value::tryParse(base::fromBase64(net::decodeForm(request.body).at(0).second).value()).value();
        const bool isCount = request.path == "/friendsV2/countFriendsOnline";
        asked += isCount              ? "count "
                 : fields.has("page") ? fields["page"].write() + " "
                                      : fields["values"].write() + " ";
        const std::string page = std::to_string(base::integer(fields, "page"));
        // User 7 is on each page with the page number as his status, while p0, p1 and p2 are on
        // one page each. A test can thus tell which copy of a repeated friend was kept.
        promise->complete({200, isCount ? R"({"response":{"friends_online":4}})"
                                        : R"({"response":{"pages":3,"profiles":[{"userId":"7","status":)" + page +
                                              R"(},{"userId":"p)" + page + R"("}]}})"});
    }
    void connected(int, const Ref<net::Peer>&) override {}
    std::string asked;
};

struct ServicesTest : ModelWorld {
    ServicesTest() {
        wireServer(*injector, {});
        injector->map<GameFriendsModel>();
        net::serve("poker.invalid", server);
    }
    // Members are initialised before the constructor body runs, so the server already exists when
    // net::serve() receives it.
    Ref<HttpServer> server = make<HttpServer>();
};

TEST_F(ServicesTest, FriendsComePageByPage) {
    const auto friends = inject<GameFriendsModel>();
    diary->listen(*friends, GameFriendsModel::EVENT_UPDATE_FRIENDS_DATA, GameFriendsModel::EVENT_UPDATE_FRIENDS_ONLINE);
    friends->updateFriendsData();
    friends->updateFriendsData();
    advance(1000);
    // Both calls ask for page 0, yet pages 1 and 2 are asked for once, and the online count comes
    // after the last page.
    EXPECT_EQ(server->asked, "0 0 1 2 count ");
    EXPECT_EQ(diary->read(), "EVENT_UPDATE_FRIENDS_DATA=0 EVENT_UPDATE_FRIENDS_ONLINE=4 ");
    // Three pages of two profiles make six, but user 7 counts once, which leaves 7, p0, p1 and p2
    // in the order of their arrival.
    EXPECT_EQ(friends->friendsCount(), 4);
    EXPECT_EQ(friends->getFriendVO(3)->userId, "p2");
    EXPECT_EQ(friends->getFriendVOById("7")->statusFriend, 0);  // as he came first
}

TEST_F(ServicesTest, TheInboxCountsWhatWaits) {
    const auto inbox = inject<InboxNotifications>();
    inbox->addToSignal(on(diary.get(), &ModelDiary::onCount));
    inbox->initRequestCount(1200);
    inbox->removeRequest();
    // The count of 1200 is reported as 999, and the removal after it brings no further report.
    EXPECT_EQ(diary->read(), "unset 999 ");
    model->requestVOs = parseRequests(json(R"([{"type":"collect_gift","attributes":{}},
        {"type":"collect_gift","collected":true,"attributes":{}},{"type":"invite_by_table","attributes":{}}])"));
    model->promoInboxVO = parsePromoInbox(json("{}"));
    inbox->initRequestCount(UNSET);
    model->promoInboxVO = nullptr;
    inbox->removeRequest();
    inbox->addRequest();
    // The three requests come to 1 and the promo inbox adds 1, so the count reaches 2. Dropping
    // the promo inbox gives 1, the removal 0 and the addition 1 again. Setting the model's fields
    // is enough for a report; initRequestCount(UNSET) adds none of its own.
    EXPECT_EQ(diary->read(), "1 2 1 0 1 ");
}

TEST_F(ServicesTest, SpinsAreNotCountedBehindANotice) {
    const auto slot = inject<SlotNotifications>();
    slot->addToSignal(on(diary.get(), &ModelDiary::onCount));
    model->spins = 3;
    model->freeSpins = 2;
    // From here a change of the spins stays silent. startUpdate() then reports the sum as it is by
    // that time, 9 + 2 = 11, and not the steps in between.
    slot->stopUpdate();
    model->spins = 9;
    EXPECT_EQ(diary->read(), "unset 3 5 ");
    slot->startUpdate();
    EXPECT_EQ(diary->read(), "11 ");
    model->userId = "1";
    // A counter made when the model is already filled tells a new listener the current sum at
    // once, where the first one began with "unset".
    make<SlotNotifications>()->addToSignal(on(diary.get(), &ModelDiary::onCount));
    EXPECT_EQ(diary->read(), "11 ");
}

TEST_F(ServicesTest, FriendsOnlineAreUnsetUntilTheFirstCount) {
    const auto friends = inject<FriendsNotifications>();
    friends->addToSignal(on(diary.get(), &ModelDiary::onCount));
    // Adding a friend before a count is known reports "unset" again and is not remembered: the
    // server's 4 is taken as it is, and the removal then makes it 3.
    friends->addOnlineFriend();
    inject<GameFriendsModel>()->getFriendsOnline();
    advance(100);
    friends->removeOnlineFriend();
    EXPECT_EQ(diary->read(), "unset unset 4 3 ");
}

TEST_F(ServicesTest, MutedPlayersAreKeptOnTheServer) {
    const auto bans = inject<BansUsersModel>();
    inject<MobileModel>()->userId = "1";
    bans->addUserToBan("8");
    bans->addUserToBan("9");
    // Muting the same player twice must leave one entry, so the list written below holds "9" once.
    bans->addUserToBan("9");
    bans->removeUserFromBan("8");
    EXPECT_TRUE(bans->userIsBanned("9"));
    EXPECT_FALSE(bans->userIsBanned("8"));
    EXPECT_EQ(model->flashParamsVO->data.write(), R"({"USERS_BANS_LIST":["9"]})");
    advance(1000);
    // Just the end is compared, so the test leaves open how many requests the four changes make.
    // The last one has to carry the whole remaining list, not a single change.
    EXPECT_TRUE(server->asked.ends_with(R"({"USERS_BANS_LIST":["9"]} )"));
}

TEST_F(ServicesTest, SettingsStayOnTheDevice) {
    const auto fresh = make<SettingsModel>();
    EXPECT_TRUE(fresh->dealerMessages && fresh->playersMessages && fresh->highlightCombinations && fresh->handStrength);
    EXPECT_FALSE(fresh->tableSoundsMute);
    fresh->highlightCombinations = false;
    fresh->preferredLocale = "ru";
    // A second model made while the first still lives can know the changed values only through the
    // storage, which is how a restart is imitated.
    const auto later = make<SettingsModel>();
    EXPECT_TRUE(later->handStrength);
    EXPECT_FALSE(later->highlightCombinations);
    EXPECT_EQ(later->preferredLocale, "ru");
    // The stored entry of this name reads "false" while the property handStrength is true, so the
    // key must not be taken for the value of the property with the same name.
    EXPECT_EQ(inject<IVeltoStorage>()->getData("handStrength"), "false");
}

TEST_F(ServicesTest, TheTutorialIsForTheFirstLogin) {
    const auto tutorial = inject<TutorialModel>();
    EXPECT_FALSE(tutorial->isAvailableTutorial());
    model->loginCount = 1;
    model->split = json(R"({"tutorial":"1"})");
    EXPECT_TRUE(tutorial->isAvailableTutorial());
    // The login count is still 1 here, so the split alone turns the answer. Its value may be text,
    // as "1" above, or a number.
    model->split = json(R"({"tutorial":2})");
    EXPECT_FALSE(tutorial->isAvailableTutorial());
}

TEST_F(ServicesTest, CardAnimationsBeginAndEndOnce) {
    const auto notes = inject<TempModel>();
    diary->listen(*notes, TempModelEventType::STARTED_CARD_ANIMATION, TempModelEventType::COMPLETED_CARD_ANIMATION);
    // The first false changes nothing, as no animation is running, and the second true repeats the
    // state, so four calls make two events.
    for (const bool isRunning : {false, true, true, false}) notes->setRunningCardAnimation(isRunning);
    EXPECT_EQ(diary->read(), "startedCardAnimation completedCardAnimation ");
}

TEST(PokerFlashVars, TheDeploymentFillsWhatIsNotBuiltIn) {
    // The three entries with the value "s" are handed in like the others but must not be found
    // afterwards. The list is there to show that text() gives a structured value as its JSON text.
    const auto vars = make<FlashVars>(pokerDefaults("1.2.3", Value::map({{"server_main", "https://a.b/"},
                                                                         {"signing_salt", "s"},
                                                                         {"console_password", "s"},
                                                                         {"panel_sequence", "s"},
                                                                         {"add_banner_settings", Value::list({1})}})));
    EXPECT_EQ(vars->text("server_main"), "https://a.b/");
    EXPECT_EQ(vars->number("poker_port", 0), 5588);
    EXPECT_TRUE(vars->getBoolean("hd_enabled"));
    EXPECT_EQ(vars->text("hd_graphics_path"), "{cdn}/poker-fb/textures-hd-android/1.2.3/");
    EXPECT_EQ(vars->text("add_banner_settings"), "[1]");
    for (const char* secret : {"signing_salt", "console_password", "panel_sequence"})
        EXPECT_FALSE(vars->find(secret)) << secret;
}

TEST(PokerFlashVars, ALinkCannotTurnTheGameToAnotherServer) {
    // The keys refused here include the server, the host and the session; those accepted below may
    // be set by a link that starts the game.
    for (const char* key :
         {"server_main", "poker_host", "google_play_key", "settings_root", "sessionkey", "trackingInfo", "warning"})
        EXPECT_FALSE(isOpenToInvoke(key)) << key;
    for (const char* key : {"ref", "target_url", "default_sng_num_seats"}) EXPECT_TRUE(isOpenToInvoke(key)) << key;
}

}  // namespace
}  // namespace poker::servicesTest
