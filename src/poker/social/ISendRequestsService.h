// Sends requests of the social network to friends who play.
#pragma once

#include "platform/base/Object.h"

namespace poker {

struct FriendType {
    static constexpr std::string_view FB = "fb";
    static constexpr std::string_view getCurrentUserType() { return FB; }  // the network that this game runs on
};

struct ISendRequestsService : Object {
    virtual void sendRequests(const std::vector<std::string>& socIds, const std::string& title,
                              const std::string& message) = 0;
};

}  // namespace poker
