/*
 * Loads the friends one page after the other: each answer asks for the next page, and the last one
 * announces the list and then asks for the number online. page_ is the page now awaited, counted
 * from 0.
 */
#include "poker/social/GameFriendsModel.h"

#include "poker/model/Notifications.h"
#include "poker/server/http/ServerConnector.h"

namespace poker {

void GameFriendsModel::updateFriendsData() {
    // The pending answer is dropped before page_ goes back to 0; otherwise an old page could be
    // taken for the first one.
    serverConnector_->clearResponse(pageRequest_);
    page_ = 0;
    askForPage();
}

void GameFriendsModel::askForPage() {
    pageRequest_ =
        serverConnector_->friendsService_getListFriendsProfiles(page_, {on(this, &GameFriendsModel::onPage)});
}

// Who comes twice is kept as he came first.
void GameFriendsModel::onPage(const Value& answer) {
    const Value& response = answer["response"];
    // An answer without a map ends the loading without an event; what has been gathered stays.
    if (!response.isMap()) return;
    // The old list is kept until the first new page is here. The number of pages is read from that
    // page alone.
    if (page_ == 0) {
        friends_.clear();
        pages_ = integer(response, "pages");
    }
    for (const auto& profile : parseAll(response["profiles"], parseFriendProfile))
        if (!getFriendVOById(profile->userId)) friends_.push_back(profile);

    // With 3 pages, page_ becomes 1 and 2 and asks again, then 3 and stops. With 0 or 1 page the
    // first answer is also the last.
    if (++page_ < pages_) return askForPage();
    emit(EVENT_UPDATE_FRIENDS_DATA, friends_);
    getFriendsOnline();
}

void GameFriendsModel::getFriendsOnline() {
    serverConnector_->friendsService_countFriendsOnline({on(this, &GameFriendsModel::onCount)});
}

void GameFriendsModel::onCount(const Value& answer) {
    const Value& response = answer["response"];
    if (!response.isMap()) return;
    friendsOnlineCount_ = integer(response, "friends_online");
    inject<FriendsNotifications>()->initFriendsOnlineCount(friendsOnlineCount_);
    emit(EVENT_UPDATE_FRIENDS_ONLINE, friendsOnlineCount_);
}

Ref<const FriendProfileVO> GameFriendsModel::getFriendVOById(std::string_view userId) const {
    const auto found = std::ranges::find(friends_, userId, &FriendProfileVO::userId);
    return found == friends_.end() ? nullptr : *found;
}

}  // namespace poker
