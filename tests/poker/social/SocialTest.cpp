/*
 * Tests the social services without popups: signing in, loading friends, asking about users,
 * inviting, sending requests and posting. The services come from the injector that SocialWorld has
 * wired, and their requests end at its Network, whose log "asked" and list "dialogs" the tests
 * compare. Much of what is checked depends on time, such as questions gathered for a second or
 * answers that arrive after a newer login, so the calls to advance between the steps are part of
 * the tests.
 */
#include "poker/social/IMobileLoginManager.h"
#include "poker/social/ISendRequestsService.h"
#include "poker/social/InviteSNFriendToGameService.h"
#include "poker/social/SocialWorld.h"
#include "poker/social/UsersModel.h"

namespace poker::socialTest {
namespace {

struct SocialTest : SocialWorld {
    using SocialWorld::SocialWorld;
    // Runs one login to its end and gives back the outcome with its text, such as "SUCCESS_LOGIN "
    // or "ERROR=broken ". The diary is emptied before the login, and the result is cut just behind
    // the 10 characters of "EventType.". One of the three events has to arrive within the 500 ms,
    // because the cut relies on finding that prefix. A second event would stay in the string and
    // break an exact comparison.
    std::string login() {
        const auto manager = inject<IMobileLoginManager>();
        for (const std::string_view event :
             {MobileLoginEventType::SUCCESS_LOGIN, MobileLoginEventType::CANCELED_LOGIN, MobileLoginEventType::ERROR})
            diary->listen(*manager, event);
        diary->read();
        manager->login();
        advance(500);
        const std::string heard = diary->read();
        return heard.substr(heard.find("EventType.") + 10);
    }
    // Set up after the base constructor has finished, so the injector is already wired when the
    // model is asked for.
    const Ref<MobileModel> device = inject<MobileModel>();
};

TEST_F(SocialTest, KeepsWhoThePlayerIsOnceHeIsSignedIn) {
    EXPECT_EQ(login(), "SUCCESS_LOGIN ");
    EXPECT_TRUE(device->fbLogin);
    EXPECT_FALSE(device->canChangeFbUser);
    EXPECT_EQ(device->socId(), "me");
    EXPECT_EQ(device->fbAccessToken(), "secret");
    // Logging out keeps fbLogin as it is and only opens the way to another user.
    inject<IMobileLoginManager>()->logout();  // the next login may choose another account
    EXPECT_TRUE(device->fbLogin && device->canChangeFbUser);
}

TEST_F(SocialTest, OnlyTheLatestSignInCounts) {
    net::serve("device.invalid", network, 100);
    inject<IMobileLoginManager>()->login();
    advance(250);  // the network is asked who he is
    // The first login is still waiting for its answer when this one starts. The comparison is
    // exact, so a success told for the first login as well would fail here.
    EXPECT_EQ(login(), "SUCCESS_LOGIN ");
}

TEST_F(SocialTest, ARefusedLoginChangesNothing) {
    network->signIn = Value::map({{"error", "cancelled"}});
    EXPECT_EQ(login(), "CANCELED_LOGIN ");
    // The network's word "cancelled" has an event of its own. Another error is told as ERROR
    // together with its text.
    network->signIn = Value::map({{"error", "broken"}});
    EXPECT_EQ(login(), "ERROR=broken ");
    EXPECT_TRUE(!device->fbLogin && device->canChangeFbUser && device->socId().empty());
}

struct NoSocialNetworkTest : SocialTest {
    NoSocialNetworkTest() : SocialTest("") {}
};

TEST_F(NoSocialNetworkTest, SaysWhatALoginNeeds) {
    // The text of the outcome has to name the missing setting, so that whoever sets up the game
    // knows what to fill in.
    EXPECT_NE(login().find("appID"), std::string::npos);
    EXPECT_EQ(network->asked, "");
}

TEST_F(SocialTest, TheIdsOfOlderVersionsAreTakenOver) {
    for (const bool isSignedIn : {false, true}) {
        const auto storage = make<MemoryStorage>();
        // A new storage in each round keeps the ids of the round before out of the models made
        // below.
        injector->map<IVeltoStorage>(storage);
        storage->putData("fbLogin", isSignedIn);
        storage->putData("guestUserId", "3");
        storage->putData("fbUserId", "4");
        // Both old ids are stored, and fbLogin decides which one becomes the user id: 4 for a
        // signed-in player, 3 for a guest.
        EXPECT_EQ(make<MobileModel>()->userId(), isSignedIn ? "4" : "3");
        EXPECT_FALSE(storage->hasData("guestUserId") || storage->hasData("fbUserId"));
        // The old keys are gone by now, so the second model can only give the same id if the first
        // one has stored it in its new place.
        EXPECT_EQ(make<MobileModel>()->userId(), isSignedIn ? "4" : "3");
    }
}

TEST_F(SocialTest, ReadsWhatPeopleTellOfThemselves) {
    struct Case {
        const char* info;
        std::string sex;
        int day, month, year;
    };
    // The month comes first in a birthday: "12/31/1990" is day 31 of month 12. A birthday without
    // a year leaves the year at 0, and a missing birthday leaves all three numbers at 0.
    for (const Case& c : {Case{R"({"birthday":"12/31/1990","gender":"male"})", "male", 31, 12, 1990},
                          {R"({"birthday":"12/31"})", "undefined", 31, 12, 0},
                          {R"({"gender":""})", "undefined", 0, 0, 0}}) {
        const auto user = parseUserSNInfo(*Value::tryParse(c.info));
        EXPECT_EQ(std::tuple(user->sex, user->birth_d, user->birth_m, user->birth_y),
                  std::tuple(c.sex, c.day, c.month, c.year))
            << c.info;
    }
}

// The first login of a run asks twice, and an answer may come after the friends were forgotten.
TEST_F(SocialTest, EveryFriendIsKnownOnce) {
    const auto batch = inject<SNBatchController>();
    const auto friends = inject<FriendsModel>();
    for (const std::string_view event : {SNBatchController::GOT_FRIENDS_INFO, SNBatchController::INITIAL_SN_FINISHED})
        diary->listen(*batch, event);
    batch->initialize();
    // Forgets the friends while the first questions are still under way. loadFriends then asks
    // again, so the same people may be answered twice and must still be listed once.
    friends->reInit();
    loadFriends();
    EXPECT_EQ(base::join(friends->appFriends(), " "), "11 13");
    EXPECT_EQ(base::join(friends->notAppFriends(), " "), "12 14 16");
    // Two friends who play and three who can be invited. A friend entered twice would raise the
    // number.
    EXPECT_EQ(friends->friends().size(), 5u);
    EXPECT_EQ(inject<UserSNInfoModel>()->getUser("me")->first_name, "Friend me");
    // The diary may hold these events more than once and in any order, so the test only looks for
    // their names.
    const std::string heard = diary->read();
    EXPECT_NE(heard.find("gotFriendsInfo"), std::string::npos);
    EXPECT_NE(heard.find("initialSnFinished"), std::string::npos);
}

struct Names : Object {
    void add(Ref<const UserSNInfoVO> user) { all += user->uid + " "; }
    // The names contain spaces themselves, hence the semicolon between them.
    void addName(const std::string& name) { all += name + "; "; }
    std::string all;
};

// Questions are gathered for a second counted from the first one, and a later question does not
// prolong it. User 1 and "nobody" are asked for by 900 ms and go out together by 1100 ms. User 2
// is asked for after that and needs a second request.
TEST_F(SocialTest, ManyQuestionsOfOneSecondAreOneRequest) {
    const auto service = inject<IUserSNInfoService>();
    const auto first = make<Names>(), second = make<Names>();
    service->getUserSNInfo("1", on(first.get(), &Names::add));
    advance(900);
    service->getUserSNInfo("nobody", on(first.get(), &Names::add));
    service->getUserSNInfo("1", on(second.get(), &Names::add));
    EXPECT_EQ(network->asked, "");
    advance(200);
    service->getUserSNInfo("2", on(first.get(), &Names::add));
    advance(1200);
    // User 1 was wanted by two listeners but stands in the request once.
    EXPECT_EQ(network->asked, "/(1,nobody) /(2) ");
    // The first listener got 1 and 2, the second got 1. For "nobody" the network sends no entry,
    // and no listener is called.
    EXPECT_EQ(first->all + second->all, "1 2 1 ");
    // User 2 is known by now, so the listener is called inside this very call, without waiting for
    // the clock.
    service->getUserSNInfo("2", on(second.get(), &Names::add));
    EXPECT_EQ(second->all, "1 2 ");  // at once
}

TEST_F(SocialTest, TheNextHundredFriendsAreLoadedAhead) {
    const auto friends = inject<FriendsModel>();
    const auto list = inject<FbFriendDescriptionList>();
    for (int i = 0; i < 150; ++i) friends->addFriend(std::to_string(i), false);
    // The valid places are 0 to 149. On either side of them the list gives null.
    EXPECT_FALSE(list->getDescription(-1));
    EXPECT_FALSE(list->getDescription(150));
    const auto description = list->getDescription(0);
    const auto old = make<Names>(), names = make<Names>();
    description->getName(on(old.get(), &Names::addName));
    description->getName(on(names.get(), &Names::addName));  // takes its place
    advance(1500);
    // Both listeners together heard the name once, because the second getName replaced the
    // listener of the first.
    EXPECT_EQ(old->all + names->all, "Friend 0; ");
    // A hundred commas separate 101 ids: the friend who was wanted and the hundred after him.
    EXPECT_EQ(std::ranges::count(network->asked, ','), 100);
    // The same object comes back for the same place, so a listener set on it is not lost when the
    // list is asked again.
    EXPECT_EQ(list->getDescription(0), description);
    friends->reInit();  // another account
    EXPECT_FALSE(list->getDescription(0));
}

TEST_F(SocialTest, InvitationsGoOutFiftyAtATime) {
    std::vector<std::string> ids;
    for (int i = 0; i < 120; ++i) ids.push_back(std::to_string(i));
    const auto task = std::make_shared<FreeChipsVO>();
    task->type = "inviteFriends", task->complete = true, task->amount = 500;
    model->freeChipsVOs = {task};
    network->isCancelled = true;  // the first one only
    // Setting up the world has already sent requests and tracked events. They are dropped so that
    // the counts below belong to the invitations.
    server->paths.clear();
    diary->tracked.clear();
    inject<InviteSNFriendToGameService>()->sendRequests(ids);
    advance(3000);
    // 120 ids make two full dialogs of 50 and one with the remaining 20. The cancelled first
    // dialog does not stop the others.
    EXPECT_EQ(network->dialogs, (std::vector<std::size_t>{50, 50, 20}));
    // The server hears of the two dialogs that were confirmed, not of the cancelled one.
    EXPECT_EQ(std::ranges::count(server->paths, "/freeChips/incCountInviteFriends"), 2);
    EXPECT_EQ(std::ranges::count(server->paths, "/user/setUserInvite"), 2);
    EXPECT_NE(diary->tracked.find(R"("send_users_count":20)"), std::string::npos) << diary->tracked;
    // The first and the last place are equal if the word occurs once, but also if it does not
    // occur at all. The next check rules that out.
    EXPECT_EQ(diary->tracked.find("get_bonus"), diary->tracked.rfind("get_bonus"));  // told once
    EXPECT_NE(diary->tracked.find("get_bonus"), std::string::npos);
}

TEST_F(SocialTest, RequestsToFriendsNeedALogin) {
    const auto requests = inject<ISendRequestsService>();
    requests->sendRequests({"11"}, "A gift", "For you");
    advance(100);
    EXPECT_TRUE(network->dialogs.empty());
    // Setting the flag is enough for the service, so no login has to be played here.
    device->fbLogin = true;
    requests->sendRequests({"11", "13"}, "A gift", "For you");
    advance(100);
    EXPECT_EQ(network->dialogs, (std::vector<std::size_t>{2}));
}

TEST_F(SocialTest, APostLeadsBackToTheGame) {
    inject<FlashVars>()->merge(Value::map({{"app_link", "https://poker.invalid/app"}}));
    Value post = Value::map({{"title", "I won"}});
    inject<FBMobileController>()->publishToStream(post, "p7");
    // The caller's post must stay untouched: the fields for the network go into a copy, where
    // "title" is sent as "name".
    EXPECT_EQ(post.write(), R"({"title":"I won"})");
    advance(100);
    EXPECT_EQ(network->asked, "/me/feed() ");
    // The link is the app_link of the game with "?ref=ret_wallpost_" and the id given to
    // publishToStream, here p7.
    EXPECT_EQ(network->post.write(), R"({"caption":" ","action_links":[{"name":"Play",)"
                                     R"("link":"https://poker.invalid/app?ref=ret_wallpost_p7"}],"name":"I won"})");
}

TEST_F(SocialTest, OneRecordForEachUser) {
    loadFriends();
    const auto users = inject<UsersModel>();
    const auto all = users->getUserVOs(inject<FriendsModel>()->friends());
    EXPECT_EQ(all.size(), 5u);
    // The friends who play, 11 and 13, come before the ones to invite, so place 2 belongs to 12.
    // Asking for him alone has to give the same record and not an equal new one.
    EXPECT_EQ(users->getUserVO("12"), all[2]);
    EXPECT_EQ(all[2]->snInfoPromise->result()->first_name, "Friend 12");
    EXPECT_FALSE(all[2]->smallPhotoPromise->isComplete());  // he has none
}

}  // namespace
}  // namespace poker::socialTest
