/*
 * Opens the friends window from the lobby, sends chips to all friends and then deletes a friend.
 * After each of the two steps the window is closed and opened again, to see that the change has
 * lasted and was not only made in the open list.
 */
#include "headless/GameOnScreen.h"
#include "poker/lobby/controlpanel/ControlPanelView.h"
#include "poker/toolkit/controls/BaseListItem.h"

namespace poker::friendsOnScreenTest {
namespace {

struct FriendsOnScreenTest : GameOnScreen {
    // List items may exist without being visible, so only the seen ones count as friends.
    static std::size_t rows() {
        return std::size_t(std::ranges::count_if(find<BaseListItem>(), [](const auto& row) { return isSeen(*row); }));
    }
};

TEST_F(FriendsOnScreenTest, SendsGiftsAndEndsAFriendship) {
    closePopups();
    press(ControlPanelView::FRIENDS_BUTTON_STYLE);
    ASSERT_TRUE(runUntil([&] { return rows() == 3; }));
    // The tab must be open before its button can be pressed.
    press("SEND GIFTS");
    press("Send free chips to all");
    closePopups();
    press(ControlPanelView::FRIENDS_BUTTON_STYLE);
    press("SEND GIFTS");
    advance(500);
    EXPECT_EQ(rows(), 3u);
    EXPECT_FALSE(button("Send"));  // not before tomorrow

    press("FRIENDS");
    for (const auto& check : find<kit::Check>()) tap(*check);
    press("Delete");
    ASSERT_TRUE(runUntil([&] { return rows() == 2; }));
    closePopups();
    press(ControlPanelView::FRIENDS_BUTTON_STYLE);
    advance(2000);
    EXPECT_EQ(rows(), 2u);
}

}  // namespace
}  // namespace poker::friendsOnScreenTest
