// Two lists among the user's flags on the server: animations already seen, and players whose chat is muted.
#pragma once

#include "platform/base/Object.h"

namespace poker {

struct NeedAnimationsModel : Object {
    bool hasAnimated(std::string_view animationId) const;
    void addAnimation(const std::string& animationId);
};

struct BansUsersModel : Object {
    bool userIsBanned(std::string_view userId) const;
    void addUserToBan(const std::string& userId);
    void removeUserFromBan(const std::string& userId);
};

}  // namespace poker
