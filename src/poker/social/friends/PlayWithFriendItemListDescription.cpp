/*
 * Tells where a friend is and whether the player can sit down with him, and fetches name and photo
 * of a social friend on demand.
 */
#include "poker/social/friends/PlayWithFriendItemListDescription.h"

#include "platform/gpu/bitmap/Bitmap.h"
#include "poker/table/CroupierEntity.h"

namespace poker {

PlayWithFriendType PlayWithFriendItemListDescription::playWithFriendType() const {
    using enum PlayWithFriendType;
    // Comes first, so the online flag of a profile is not asked for somebody who does not play.
    if (!socUserId.empty()) return NOT_IN_GAME;
    if (isAtTable()) return ON_TABLE;
    return friendProfileVO()->online ? ON_LOBBY : OFFLINE;
}

bool PlayWithFriendItemListDescription::canJoin() const {
    const auto here = pokerModel_->currentCroupier();
    // If the player sits at no table himself, there is nothing to compare and the friend's table
    // counts as another one.
    return isAtTable() && friendProfileVO()->sitinAllowed && !(here && here->id() == friendProfileVO()->croupier);
}

void PlayWithFriendItemListDescription::loadSocialUser() {
    if (socialUser_ || socUserId.empty()) return;
    socialUser_ = friendDescriptions_->getDescription(socUserOrderNumber_);
    if (!socialUser_) return;
    socialUser_->getName(on(this, &PlayWithFriendItemListDescription::onName));
    socialUser_->getPhoto(on(this, &PlayWithFriendItemListDescription::setPhoto));
}

void PlayWithFriendItemListDescription::onName(const std::string& firstName) {
    name = firstName;
    changed();
}

}  // namespace poker
