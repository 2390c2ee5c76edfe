// The user's friends in the game, loaded page by page, and how many of them are online.
#pragma once

#include "platform/base/EventDispatcher.h"
#include "platform/base/Injector.h"
#include "poker/model/records/Inbox.h"

namespace poker {

class ServerConnector;

class GameFriendsModel : public EventDispatcher {
public:
    static constexpr std::string_view EVENT_UPDATE_FRIENDS_DATA = "EVENT_UPDATE_FRIENDS_DATA";      // the list
    static constexpr std::string_view EVENT_UPDATE_FRIENDS_ONLINE = "EVENT_UPDATE_FRIENDS_ONLINE";  // the count

    void updateFriendsData();  // from the first page on; what still comes of an earlier call is dropped
    void getFriendsOnline();
    int friendsCount() const { return static_cast<int>(friends_.size()); }
    int friendsOnlineCount() const { return friendsOnlineCount_; }
    Ref<const FriendProfileVO> getFriendVO(int position) const { return friends_.at(position); }
    Ref<const FriendProfileVO> getFriendVOById(std::string_view userId) const;

private:
    void askForPage();
    void onPage(const Value& answer);
    void onCount(const Value& answer);

    Inject<ServerConnector> serverConnector_;
    Records<FriendProfileVO> friends_;
    int friendsOnlineCount_ = 0, page_ = 0, pages_ = 0;
    std::uint32_t pageRequest_ = 0;
};

}  // namespace poker
