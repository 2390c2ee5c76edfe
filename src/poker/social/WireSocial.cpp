/*
 * Tells the injector which social classes exist, three of them behind an interface, so that other
 * code can ask for them. It then registers two popups by the names under which they are opened. At
 * the end it fetches one object early instead of leaving that to its first user.
 */
#include "poker/social/WireSocial.h"

#include "poker/popups/PopupDefinitions.h"
#include "poker/social/FBMobileLoginManager.h"
#include "poker/social/GameFriendsModel.h"
#include "poker/social/SendRequestsService.h"
#include "poker/social/UserSNInfoService.h"
#include "poker/social/UsersModel.h"
#include "poker/social/invite/InviteFbFriendsPopupMediator.h"
#include "poker/social/invite/InviteFriendsEventsService.h"
#include "poker/social/login/FBLoginMediator.h"

namespace poker {

void wireSocial(Injector& injector) {
    injector.map<GameFriendsModel>();
    injector.map<InviteFriendsEventsService>();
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
    definePopups(injector, {
                               {.type = "invite-fb-friends", .build = plain<InviteFbFriendsPopupMediator>},
                               {.type = "fb-login-for-features-popup", .build = plain<FBLoginMediator>},
                           });
    // The result is dropped, since only the early start matters. It stands after the mappings, so
    // whatever this function registers is already known when the object is fetched.
    injector.get<FBMobileController>();  // the network needs a moment until it is ready
}

}  // namespace poker
