// The player's friends in the social network, by their social ids. Those whom he made in the game are in
// GameFriendsModel.
#pragma once

#include "platform/base/Object.h"

namespace poker {

class FriendsModel : public Object {
public:
    void addFriend(const std::string& uid, bool hasApp);
    bool isFriend(std::string_view uid) const { return std::ranges::count(friends_, uid) > 0; }
    bool isAppFriend(std::string_view uid) const { return std::ranges::count(appFriends_, uid) > 0; }
    void reInit();  // forgets all

    const std::vector<std::string>& friends() const { return friends_; }
    const std::vector<std::string>& appFriends() const { return appFriends_; }        // who play
    const std::vector<std::string>& notAppFriends() const { return notAppFriends_; }  // whom he can invite

private:
    std::vector<std::string> friends_, appFriends_, notAppFriends_;
};

}  // namespace poker
