// Loads what the game wants to know of the player and his friends in the social network.
#pragma once

#include "platform/base/EventDispatcher.h"
#include "poker/model/MobileModel.h"
#include "poker/social/FBMobileController.h"
#include "poker/social/FriendsModel.h"
#include "poker/social/UserSNInfoModel.h"

namespace poker {

class SNBatchController : public EventDispatcher {
public:
    static constexpr std::string_view GOT_USER_INFO = "gotUserInfo";        // Ref<const UserSNInfoVO>: the player
    static constexpr std::string_view GOT_APP_FRIENDS = "gotAppFriends";    // std::vector<std::string>: who play
    static constexpr std::string_view GOT_FRIENDS_INFO = "gotFriendsInfo";  // std::vector<std::string>: all friends
    static constexpr std::string_view INITIAL_SN_FINISHED = "initialSnFinished";  // all three, once a run

    void initialize();  // after each login
    // The handler is called without values when the users are in the UserSNInfoModel.
    void getUidsInfo(const std::vector<std::string>& uids, const Handler& done);

private:
    enum Step : std::uint32_t { OWN_INFO = 1, APP_FRIENDS = 2, FRIENDS_INFO = 4, ALL = 7 };
    void complete(Step step);
    void onOwnInfo(const Records<UserSNInfoVO>& users, int run);
    void onAppFriends(const std::vector<std::string>& uids, int run);
    void onFriendsInfo(const Records<UserSNInfoVO>& users, int run);
    void onUidsInfo(const Records<UserSNInfoVO>& users, Handler done);

    std::uint32_t steps_ = 0;
    int run_ = 0;  // what an earlier login asked for may concern another account
    Inject<FBMobileController> controller_;
    Inject<MobileModel> mobileModel_;
    Inject<FriendsModel> friendsModel_;
    Inject<UserSNInfoModel> users_;
};

}  // namespace poker
