#include "poker/social/WireSocial.h"

#include "poker/social/FBMobileLoginManager.h"
#include "poker/social/InviteSNFriendToGameService.h"
#include "poker/social/SendRequestsService.h"
#include "poker/social/UserSNInfoService.h"
#include "poker/social/UsersModel.h"

namespace poker {

void wireSocial(Injector& injector) {
    injector.map<FBMobileController>();
    injector.map<IMobileLoginManager, FBMobileLoginManager>();
    injector.map<SNBatchController>();
    injector.map<UserSNInfoModel>();
    injector.map<IUserSNInfoService, UserSNInfoService>();
    injector.map<FriendsModel>();
    injector.map<UsersModel>();
    injector.map<FbFriendDescriptionList>();
    injector.map<ISendRequestsService, SendRequestsService>();
    injector.map<InviteSNFriendToGameService>();
    injector.get<FBMobileController>();  // the network needs a moment until it is ready
}

}  // namespace poker
