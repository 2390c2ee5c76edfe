/*
 * Builds the popup and switches its pages with the tabs. All three pages stay children of the
 * content layer, and a change of tab only alters which one is visible. New data goes to every
 * page, but only the current one is asked to refill its list; another is asked when its tab is
 * chosen.
 */
#include "poker/leaderboard/LeaderboardView.h"

#include "poker/popups/PopupParams.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

void LeaderboardView::initialize() {
    initBg("popups/_stuff/style5/popup_background");
    initRoundCloseButton();
    initWaitingAnimationMC();
    const auto addPicture = [this](std::string_view id) { return addImage(*contentLayer_, id, {.x = 554, .y = 2}); };
    cup_ = addPicture("popups/leaderboard/cup");
    bracelet_ = addPicture("popups/leaderboard/bracelet");

    tabs->useFinalTab = true;
    tabs->setFrame({.x = 18, .y = 84, .width = 528, .height = 462});
    tabs->setTabsStart(22, 22);
    contentLayer_->addChild(tabs);
    // Added after the tabs, so the pages are drawn over the tab frame.
    for (const auto& page : pages_) contentLayer_->addChild(page);
    tabs->addEventListener(kit::CHANGE, on(this, &LeaderboardView::onTab));
    hideDuringAnimation();
}

// The captions must keep the order of pages_, since the selected index picks the page.
void LeaderboardView::openTab(int index) {
    tabs->addTabs({Strings::getString("leaderboard_biggest_pot"), Strings::getString("leaderboard_hands_won"),
                   Strings::getString("leaderboard_bracelets_won")},
                  index);
}

// Both lists of a day show the same day, as it was chosen on the page that the player comes from.
void LeaderboardView::onTab() {
    const int index = tabs->selectedTabIndex();
    const bool lastWinners = (index == 0 ? handsWon : biggestPot)->lastWinnersState();
    for (const auto& page : {biggestPot, handsWon}) page->setLastWinnersState(lastWinners);
    // Pages are compared by address, so exactly one is left visible.
    for (const auto& page : pages_) page->setVisible(page.get() == &currentPage());
    const bool isBracelets = index == LeaderboardPopupParamsVO::BRACELET_TOURNAMENT_FRAME_INDEX;
    bracelet_->setVisible(isBracelets);
    cup_->setVisible(!isBracelets);
    currentPage().updateList();
}

void LeaderboardView::showLeaderboard(const LeaderboardVO& leaderboard) {
    biggestPot->setLeaderboardResultsVO(leaderboard.biggestWin);
    handsWon->setLeaderboardResultsVO(leaderboard.handsWon);
    bracelets->setBraceletRatingVOs(leaderboard.braceletsWon);
    // This comes last, because the page fills its list from the results it has just been given.
    currentPage().updateList();
}

}  // namespace poker
