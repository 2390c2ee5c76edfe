// The user's friends in the game, loaded page by page, and how many of them are online.
#pragma once

#include "platform/base/EventDispatcher.h"
#include "poker/model/records/Inbox.h"

namespace poker {

class GameFriendsModel : public EventDispatcher {
public:
    static constexpr std::string_view EVENT_UPDATE_FRIENDS_DATA = "EVENT_UPDATE_FRIENDS_DATA";      // the list
    static constexpr std::string_view EVENT_UPDATE_FRIENDS_ONLINE = "EVENT_UPDATE_FRIENDS_ONLINE";  // the count

    void updateFriendsData();
    void getFriendsOnline();
    int friendsCount() const { return static_cast<int>(friends_.size()); }
    int friendsOnlineCount() const { return friendsOnlineCount_; }
    Ref<const FriendProfileVO> getFriendVO(int position) const { return friends_.at(position); }
    Ref<const FriendProfileVO> getFriendVOById(std::string_view userId) const;

private:
    Records<FriendProfileVO> friends_;
    int friendsOnlineCount_ = 0;
};

}  // namespace poker
