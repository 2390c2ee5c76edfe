// Gathers for a moment what all the rows of a list ask, and asks the social network once.
#pragma once

#include "platform/loop/Loop.h"
#include "poker/core/files/IUserSNInfoService.h"
#include "poker/core/files/UserSNInfoVO.h"
#include "poker/social/SNBatchController.h"

namespace poker {

class UserSNInfoService : public IUserSNInfoService {
public:
    void getUserSNInfo(std::string_view uid, const Handler& info) override;

private:
    using Askers = std::map<std::string, Signal<Ref<const UserSNInfoVO>>, std::less<>>;  // by social id
    void askForAll();
    void onUsers(const Askers& askers);

    Askers waiting_;
    loop::Timer timer_;
    Inject<UserSNInfoModel> users_;
    Inject<SNBatchController> batch_;
};

}  // namespace poker
