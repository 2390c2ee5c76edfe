/*
 * Joins the two pages of the friends popup and supplies them with data. The popup mediator makes
 * one mediator for each page, asks the friends model for an update and shows a waiting animation
 * meanwhile. When the friends arrive it wraps each of them in a description and hands these to the
 * pages. Tab changes and taps on a friend's profile are handled here, as they concern both pages.
 */
#include "poker/social/friends/FriendsPopup.h"

#include "poker/social/friends/BaseFriendListItem.h"
#include "poker/strings/Strings.h"
#include "poker/tracking/Tracker.h"
#include "poker/tracking/reports/ErrorInfo.h"
#include "poker/tracking/reports/ErrorsLogger.h"

namespace poker {

void FriendsPopupView::initialize() {
    initBg("popups/_stuff/style5/popup_background");
    initRoundCloseButton();
    initWaitingAnimationMC();
    tabFrame->setFrame({.x = 14, .y = 76, .width = 800, .height = 386});
    tabFrame->setTabsStart(24, 12);
    hideDuringAnimation();
}

void FriendsPopupMediator::initialize() {
    PopupOf::initialize();
    checkParams();
    // Both page mediators must exist before the tabs are added, because onTab uses them.
    friendsList_ = make<FriendsListMediator>(view_->friendsListView, params_.joinCallback);
    gifts_ = make<SendGiftFriendListMediator>(view_->sendGiftFriendListView);
    // Added before the tabs, so that a change raised while they are being added is heard.
    view_->tabFrame->addEventListener(kit::CHANGE, on(this, &FriendsPopupMediator::onTab));
    view_->tabFrame->addTabs(
        {Strings::getString("friends_popup_friends_label"), Strings::getString("friends_popup_send_gifts_label")});
    view_->setWaitingAnimation(true);
    view_->addEventListener(BaseFriendListItem::SHOW_FRIEND_INFO_EVENT, on(this, &FriendsPopupMediator::onProfile));
    gameFriends_->addEventListener(GameFriendsModel::EVENT_UPDATE_FRIENDS_DATA,
                                   on(this, &FriendsPopupMediator::onFriends));
    // Comes last, so the listener is in place however soon the answer arrives.
    gameFriends_->updateFriendsData();
}

// Without the way to their tables no friend can be joined.
void FriendsPopupMediator::checkParams() const {
    // The check returns null when all is well and otherwise the details for the report. The
    // friends page copes with a missing callback by ignoring the tap.
    ErrorsManager::callTest([] { return make<BaseErrorReport>(); },
                            [this]() -> Ref<IErrorInfo> {
                                if (params_.joinCallback) return nullptr;
                                return make<FriendsListInitializeErrorsInfo>("FriendsPopupView", "TabFrame", "null",
                                                                             "ICoreLoaderFacade", "MobileModel");
                            });
}

void FriendsPopupMediator::onTab(const std::string& label) {
    Tracker::track("change_tab", FRIENDS_PLACE, Value::map({{"tab", label}}));
    const bool isFirst = view_->tabFrame->selectedTabIndex() == 0;
    // Only the page about to be seen is refreshed, and that happens before it becomes visible.
    isFirst ? friendsList_->refreshViewPort() : gifts_->refreshViewPort();
    view_->friendsListView->setVisible(isFirst);
    view_->sendGiftFriendListView->setVisible(!isFirst);
}

void FriendsPopupMediator::onFriends() {
    // If the friends come before the view is built, the method puts itself off until then and
    // reads the model afresh at that time.
    if (!view_->initialized()) return view_->addToCallAfterInitialise(on(this, &FriendsPopupMediator::onFriends));
    // Read once, so that gifts, VIP status and last visits of all friends are judged by the same
    // moment.
    const double now = serverTime_->getServerTime();
    FriendDescriptions all, confirmed;
    for (int i = 0; i < gameFriends_->friendsCount(); ++i) {
        // Each update makes new descriptions, so the marks of what was sent from the former list
        // do not carry over.
        all.push_back(make<FriendDescription>());
        all.back()->setFriendProfileVO(gameFriends_->getFriendVO(i), now);
        // Both pages hold the same object, so a photo loaded once serves both. Open requests stay
        // off the gifts page.
        if (all.back()->isConfirmed()) confirmed.push_back(all.back());
    }
    friendsList_->setFriendDescriptions(std::move(all));
    gifts_->setFriendDescriptions(std::move(confirmed));
    friendsList_->refreshViewPort();
    view_->stopWaiting(300);
}

void FriendsPopupMediator::onProfile(const Ref<FriendDescription>& who) { openFriendProfile(*who, FRIENDS_PLACE); }

}  // namespace poker
