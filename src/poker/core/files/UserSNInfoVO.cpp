/*
 * Builds a user from the network's answer, with an empty string for each text that is missing. The
 * result is handed out as const, so those who share it cannot change it.
 */
#include "poker/core/files/UserSNInfoVO.h"

#include "platform/base/Convert.h"
#include "platform/base/Texts.h"

namespace poker {

Ref<const UserSNInfoVO> parseUserSNInfo(const Value& info) {
    const auto text = [&](std::string_view key) { return base::text(info, key).value_or(""); };
    const auto user = std::make_shared<UserSNInfoVO>();
    user->uid = text("id");
    user->first_name = text("first_name");
    user->last_name = text("last_name");
    // A missing gender and an empty one both become SEX_UNDEFINED.
    user->sex = text("gender").empty() ? std::string(UserSNInfoVO::SEX_UNDEFINED) : text("gender");
    user->email = text("email");
    user->photo_small_url = user->photo_medium_url = base::text(info["picture"]["data"], "url").value_or("");
    user->country = text("locale");
    user->birthday = text("birthday");

    const auto parts = base::split(user->birthday, "/");  // a friend may keep the year, or all of it, to himself
    const auto part = [&](std::size_t i) { return i < parts.size() ? base::integer(Value(parts[i])) : 0; };
    // The order is month, day, year: "05/21/1990" gives 5, 21 and 1990, while "05/21" leaves the
    // year at 0.
    user->birth_m = part(0), user->birth_d = part(1), user->birth_y = part(2);
    return user;
}

}  // namespace poker
