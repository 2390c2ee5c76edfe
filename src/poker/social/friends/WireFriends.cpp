/*
 * Registers the popups about friends under the names by which they are opened. Those made with
 * told take a parameter object, whose type must match the one in the mediator's constructor; the
 * popup for playing with friends needs none and uses plain.
 */
#include "poker/social/friends/WireFriends.h"

#include "poker/popups/PopupDefinitions.h"
#include "poker/social/friends/AddToFriendPopups.h"
#include "poker/social/friends/FriendsPopup.h"
#include "poker/social/friends/InvitationPopup.h"
#include "poker/social/friends/PlayWithFriendsPopup.h"

namespace poker {

void wireFriends(Injector& injector) {
    definePopups(
        injector,
        {
            {"friends-popup", told<FriendsPopupMediator, FriendsPopupParamsVO>},
            {"play-with-friends", plain<PlayWithFriendsPopupMediator>},
            {"invitation-popup", told<InvitationMediator, InvitationPopupParamsVO>},
            {"confirmation-add-to-friends-popup", told<AddToFriendConfirmationMediator, AddToFriendPopupsParamsVO>},
            {"add-to-friends-complete-popup", told<AddToFriendCompleteMediator, AddToFriendCompletePopupsParamsVO>},
        });
}

}  // namespace poker
