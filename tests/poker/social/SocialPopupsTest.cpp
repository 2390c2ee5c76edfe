/*
 * Plays the invite popup and the Facebook login popup through their views, against the pretended
 * network of SocialWorld. A test opens a popup, triggers buttons or bubbles list events, moves the
 * clock with advance, and then compares the lists, the digits and the dialogs the network was
 * asked for. The clock matters: taps that follow a move of the lists too closely are not counted,
 * so the tests wait between them.
 */
#include "poker/social/IMobileLoginManager.h"
#include "poker/social/SocialWorld.h"
#include "poker/social/invite/InviteFbFriendListItem.h"
#include "poker/social/invite/InviteFbFriendsPopupMediator.h"
#include "poker/social/login/FBLoginForFeaturesView.h"
#include "poker/social/login/FBLoginMediator.h"

namespace poker::socialPopupsTest {
namespace {

struct SocialPopupsTest : SocialWorld {};

// The friends have to be loaded before the popup opens, because its lists are filled from them.
// With 500 chips for a confirmed invitation, the digits show 500 times the number of picked
// friends.
struct InviteFriendsPopupTest : SocialPopupsTest {
    void SetUp() override {
        loadFriends();
        model->bonusUserInviteConfirm = 500;
        popup = open<InviteFbFriendsPopupMediator>();
        view = std::static_pointer_cast<InviteFbFriendsPopupView>(popup->view());
        advance(600);
    }
    // Left list first, then the right one, with a bar after each. "|012|" means that nobody is on
    // the left and all three invitable friends are picked on the right.
    std::string lists() const {
        std::string all;
        for (const auto& list : {view->left, view->right}) {
            for (int i = 0; i < list->length(); ++i) all += std::to_string(list->at(i).as<int>());
            all += "|";
        }
        return all;
    }
    // Hidden digits are skipped, so a sum that is not shown adds nothing to the string.
    std::string chips() const {
        std::string digits;
        for (const auto& digit : find<InviteAwardsDigit>())
            if (digit->visible()) digits += std::to_string(digit->digit());
        return digits;
    }
    void tap(const Ref<MList>& list, int listId) { list->bubble(InviteFbFriendListItem::SELECT, listId); }
    Ref<InviteFbFriendsPopupMediator> popup;
    Ref<InviteFbFriendsPopupView> view;
};

TEST_F(InviteFriendsPopupTest, PicksAllAtFirstAndCountsWhatTheyAreWorth) {
    // Three picked friends at 500 chips make 1500.
    EXPECT_EQ(lists() + chips(), "|012|1500");
    EXPECT_TRUE(view->selectAllBtn->isSelected());
    EXPECT_EQ(view->selectAllBtn->label(), "Unselect All");
    view->selectAllBtn->trigger();
    EXPECT_EQ(lists() + chips(), "012||");
    EXPECT_FALSE(view->sendNowButton->isEnabled());
    tap(view->leftList, 1);  // the lists have just moved under his finger
    EXPECT_EQ(lists(), "012||");
    advance(600);
    tap(view->leftList, 1);
    EXPECT_EQ(lists() + chips(), "02|1|500");
    advance(600);
    tap(view->leftList, 0);
    advance(600);
    tap(view->rightList, 1);
    // Friend 1 comes back behind friend 2, so a returning friend joins the end of the list instead
    // of his old place.
    EXPECT_EQ(lists() + chips(), "21|0|500");
}

TEST_F(InviteFriendsPopupTest, InvitesThePickedOnesAndStaysOpen) {
    tap(view->rightList, 1);
    view->sendNowButton->trigger();
    advance(200);
    // The network notes the size of a dialog: three friends less the one just unpicked. The lists
    // stay as they were after sending.
    EXPECT_EQ(network->dialogs, (std::vector<std::size_t>{2}));
    EXPECT_EQ(lists(), "1|02|");
    EXPECT_TRUE(view->stage());
}

TEST_F(SocialPopupsTest, WithoutFriendsThereIsNothingToSend) {
    const auto popup = open<InviteFbFriendsPopupMediator>();
    advance(600);
    const auto view = std::static_pointer_cast<InviteFbFriendsPopupView>(popup->view());
    EXPECT_FALSE(view->selectAllBtn->visible() || view->sendNowButton->isEnabled());
    EXPECT_FALSE(sees("HURRAY", *popup->view()));
}

TEST_F(SocialPopupsTest, TheLoginPopupClosesWhenTheLoginSucceeds) {
    const auto reward = std::make_shared<FbConnectVO>();
    reward->defaultPrise = 1000;
    model->fbConnectVO = reward;
    const auto popup = open<FBLoginMediator>();
    EXPECT_TRUE(sees("+ $1,000 BONUS!", *popup->view())) << shownTexts(*popup->view());
    diary->listen(*popup, PopupMediator::HIDE_VIEW);
    // Drops what was heard up to here, so that the later reads tell what the two sign-ins caused.
    diary->read();
    // A cancelled sign-in must leave the popup open for another try, which then succeeds with a
    // token.
    network->signIn = Value::map({{"error", "cancelled"}});
    popup->view()->emit(FBLoginForFeaturesView::FB_LOGIN_EVENT);
    advance(300);
    EXPECT_EQ(diary->read(), "");
    network->signIn = Value::map({{"token", "secret"}});
    popup->view()->emit(FBLoginForFeaturesView::FB_LOGIN_EVENT);
    advance(300);
    EXPECT_EQ(diary->read(), "hide-view ");
}

}  // namespace
}  // namespace poker::socialPopupsTest
