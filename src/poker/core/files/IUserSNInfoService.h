// Names, pictures and birthdays of users of the social network.
#pragma once

#include "platform/base/Handler.h"
#include "poker/core/files/UserSNInfoVO.h"

namespace poker {

// The handler gets a Ref<const UserSNInfoVO>, at once when the user is known, and is never called for one who is not
// found.
struct IUserSNInfoService : Object {
    virtual void getUserSNInfo(std::string_view uid, const Handler& info) = 0;
};

}  // namespace poker
