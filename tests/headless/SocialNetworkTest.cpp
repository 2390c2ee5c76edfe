/*
 * Follows a guest who links his account to the social network and then invites friends. After the
 * login at the network the link is closed and he signs in again, which must lead to the same id
 * and chips but no longer to a guest. The progress of the invitation bonus then shows which
 * invitations were counted.
 */
#include "headless/HeadlessWorld.h"
#include "platform/device/Application.h"
#include "poker/social/IMobileLoginManager.h"
#include "poker/social/InviteSNFriendToGameService.h"
#include "poker/social/SNBatchController.h"

namespace poker::socialNetworkTest {
namespace {

struct SocialNetworkTest : HeadlessWorld {
    SocialNetworkTest() { device::Application::current().setSettings({.server = "http://poker.invalid/"}); }
};

// A guest signs in at the network, keeps his account, meets his friends and is paid for those whom he invites.
TEST_F(SocialNetworkTest, AGuestFindsHisFriendsAndInvitesThem) {
    signIn();
    const std::string id = *player->model().userId();
    const double before = player->model().chips();
    EXPECT_TRUE(player->model().guest);
    inject<IMobileLoginManager>()->login();
    ASSERT_TRUE(runUntil([] { return bool(inject<MobileModel>()->fbLogin); }));
    player->session().gameLinkService()->close("Another account");
    signIn();
    EXPECT_EQ(*player->model().userId(), id);
    EXPECT_FALSE(player->model().guest);
    EXPECT_EQ(player->model().chips(), before);

    const auto friends = inject<FriendsModel>();
    inject<SNBatchController>()->initialize();
    ASSERT_TRUE(runUntil([&] { return !friends->notAppFriends().empty(); }));
    inject<InviteSNFriendToGameService>()->sendRequests({friends->notAppFriends().front()});
    // Asks the model anew at each call, so it follows the progress as it changes.
    const auto counted = [&] { return player->model().getFreeChipsVO("inviteFriends")->currentProgress; };
    ASSERT_TRUE(runUntil([&] { return counted() > 0; }));
    EXPECT_EQ(counted(), 1);
    // The list includes the friend invited above. With three friends the progress goes 1, 3, 3,
    // where a count of requests would give 1, 4, 7.
    for (int time = 0; time < 2; ++time) {  // each friend counts once
        inject<InviteSNFriendToGameService>()->sendRequests(friends->notAppFriends());
        advance(5000);
        EXPECT_EQ(counted(), std::ssize(friends->notAppFriends()));
    }
    EXPECT_EQ(loggedErrors(), "");
}

}  // namespace
}  // namespace poker::socialNetworkTest
