// Sends requests of the social network to friends who play.
#pragma once

#include "platform/base/Object.h"

namespace poker {

struct FriendType {
    static constexpr std::string_view FB = "fb";
    static constexpr std::string_view getCurrentUserType() { return FB; }  // the network that this game runs on
    static bool isOfSocialNetwork(std::string_view type) {                 // such friends are not ended here
        return type == FB || type == "ok" || type == "vk" || type == "mm";
    }
};

struct ISendRequestsService : Object {
    virtual void sendRequests(const std::vector<std::string>& socIds, const std::string& title,
                              const std::string& message) = 0;
};

}  // namespace poker
