// The popup of the leaderboard: three pages under their tabs.
#pragma once

#include "poker/leaderboard/BraceletLeaderboardTabView.h"
#include "poker/leaderboard/LeaderboardTabView.h"
#include "poker/popups/view/BasePopupView.h"
#include "poker/toolkit/widgets/TabFrame.h"

namespace poker {

// Holds the tabs and the pages they switch between. All are created with the object, so a mediator
// can add listeners to them or hand them data directly. The selected tab is the only record of
// which page is current.
class LeaderboardView : public BasePopupView {
public:
    void openTab(int index);  // the first one; a change is told by the tabs

    const Ref<TabFrame> tabs =
        make<TabFrame>(TabFrameInfo{.firstTabStyleName = "LeaderboardView.TAB_FRAME_FIRST_TAB_STYLE",
                                    .tabStyleName = "LeaderboardView.TAB_FRAME_TAB_STYLE"});
    const Ref<LeaderboardTabView> biggestPot = make<LeaderboardTabView>(LeaderboardTabView::BIGGEST_POT_TYPE),
                                  handsWon = make<LeaderboardTabView>(LeaderboardTabView::HANDS_WON_TYPE);
    const Ref<BraceletLeaderboardTabView> bracelets = make<BraceletLeaderboardTabView>();

    void showLeaderboard(const LeaderboardVO& leaderboard);

protected:
    void initialize() override;

private:
    void onTab();
    // The index is not checked, so the tabs must have a selection from 0 to 2.
    LeaderboardPage& currentPage() const { return *pages_[static_cast<std::size_t>(tabs->selectedTabIndex())]; }

    // Must stay declared after the pages: members are initialised in order of declaration, and
    // earlier the array would copy references not yet set.
    const std::array<Ref<LeaderboardPage>, 3> pages_{biggestPot, handsWon, bracelets};
    Ref<display::DisplayObject> cup_, bracelet_;
};

}  // namespace poker
