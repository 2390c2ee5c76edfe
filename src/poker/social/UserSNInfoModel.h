// All users of the social network whom the game has met in this run.
#pragma once

#include "platform/base/EventDispatcher.h"
#include "poker/core/files/UserSNInfoVO.h"

namespace poker {

class UserSNInfoModel : public EventDispatcher {
public:
    static constexpr std::string_view USER_SAVED = "userSaved";  // Ref<const UserSNInfoVO>

    Ref<const UserSNInfoVO> getUser(std::string_view uid) const {
        const auto found = users_.find(uid);
        return found == users_.end() ? nullptr : found->second;
    }
    void addUser(const Ref<const UserSNInfoVO>& user) {
        users_[user->uid] = user;
        emit(USER_SAVED, user);
    }

private:
    std::map<std::string, Ref<const UserSNInfoVO>, std::less<>> users_;
};

}  // namespace poker
