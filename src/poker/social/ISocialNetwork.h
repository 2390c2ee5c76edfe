// The player and his friends in the social network. Nobody is signed in there.
#pragma once

#include "platform/base/EventDispatcher.h"
#include "poker/social/IUserSNInfoService.h"

namespace poker {

struct ISNController : Object {
    virtual void openSession() {}
};

// Loads the player's own data, then those of his friends.
struct ISNBatchController : EventDispatcher {
    static constexpr std::string_view GOT_USER_INFO = "gotUserInfo";  // Ref<const UserSNInfoVO>
    static constexpr std::string_view GOT_FRIENDS_INFO = "gotFriendsInfo";
    virtual void initialize() {}
};

struct IFriendsModel : Object {
    virtual void reInit() {}                                            // forgets all
    virtual std::vector<std::string> appFriends() const { return {}; }  // who play: their social ids
};

struct IUserSNInfoModel : Object {
    virtual Ref<const UserSNInfoVO> getUser(std::string_view /*socId*/) const { return nullptr; }
};

}  // namespace poker
