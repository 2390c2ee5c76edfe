/*
 * Builds the popup's frame and puts both tab pages in the same place, so that switching tabs only
 * changes what is visible. The frame's CHANGE event runs showTab, which reads the selected index.
 * The badge appears only beside the daily bonus, since the request list is hidden then.
 */
#include "poker/inbox/InboxView.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

static constexpr PictureBox PAGE{.x = 16, .y = 80, .width = 796, .height = 462};

void InboxView::initialize() {
    initBg("popups/_stuff/style5/popup_background");
    initRoundCloseButton();
    initWaitingAnimationMC();

    tabFrame_ = make<TabFrame>(TabFrameInfo{.firstTabStyleName = "inbox-view-tab-frame-first-tab-style",
                                            .tabStyleName = "inbox-view-tab-frame-tab-style"});
    tabFrame_->setFrame(PAGE);
    tabFrame_->setTabsStart(20, 17);
    // The order must match the Tab enum, because showTab compares the selected index with
    // REQUESTS.
    tabFrame_->addTabs({Strings::getString("inbox_free_gifts"), Strings::getString("daily_reward")});
    tabFrame_->addEventListener(kit::CHANGE, on(this, &InboxView::showTab));
    contentLayer_->addChild(tabFrame_);
    freeGiftsTab_ = make<InboxFreeGiftsTabView>();
    dailyBonusTab_ = make<InboxDailyBonusTabView>();
    for (const Ref<BaseView>& tab : {Ref<BaseView>(freeGiftsTab_), Ref<BaseView>(dailyBonusTab_)})
        addPiece(*contentLayer_, tab, {.x = PAGE.x, .y = PAGE.y});
    badge_ = addPiece(*contentLayer_, make<BigBadge>(), {.x = 296, .y = 10});
    badge_->setMaxValue(999);
    // Sets the visibility for the first tab, since both pages start out on top of each other.
    showTab();
    hideDuringAnimation();
}

void InboxView::showTab() {
    const bool isRequests = tabFrame_->selectedTabIndex() == REQUESTS;
    freeGiftsTab_->setVisible(isRequests);
    dailyBonusTab_->setVisible(!isRequests);
    badge_->setVisible(!isRequests);
}

// The count must not be negative: -1 would turn into 4294967295.
void InboxView::setRequestCount(int count) { badge_->setValue(static_cast<std::uint32_t>(count)); }

}  // namespace poker
