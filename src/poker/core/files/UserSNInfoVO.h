// A user of the social network, as he shows himself there.
#pragma once

#include "platform/base/Object.h"
#include "platform/base/Value.h"

namespace poker {

struct UserSNInfoVO : Object {
    static constexpr std::string_view SEX_MALE = "male", SEX_FEMALE = "female", SEX_UNDEFINED = "undefined";

    std::string uid, first_name, last_name, sex, photo_small_url, photo_medium_url, city, country, birthday, email;
    int birth_d = 0, birth_m = 0, birth_y = 0;  // 0: not told
};

Ref<const UserSNInfoVO> parseUserSNInfo(const Value& info);

}  // namespace poker
