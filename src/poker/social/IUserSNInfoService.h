// Names, pictures and birthdays of users of the social network.
#pragma once

#include "platform/base/Handler.h"

namespace poker {

struct UserSNInfoVO : Object {
    static constexpr std::string_view SEX_MALE = "male", SEX_FEMALE = "female", SEX_UNDEFINED = "undefined";

    std::string uid, first_name, last_name, sex, photo_small_url, photo_medium_url, city, country, birthday, email;
    int birth_d = 0, birth_m = 0, birth_y = 0;  // 0: not told
};

// The handler gets a Ref<const UserSNInfoVO>, at once when the user is known, and is never called for one who is not
// found. This one knows nobody.
struct IUserSNInfoService : Object {
    virtual void getUserSNInfo(std::string_view, const Handler&) {}
};

}  // namespace poker
