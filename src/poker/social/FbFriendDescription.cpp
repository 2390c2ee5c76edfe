/*
 * Answers questions about one friend from what is already loaded, or keeps the asker until it
 * comes. The user info is loaded first, since it holds the address of the picture, and
 * onUserInfo() then starts the image. The three getters share isAnswered().
 */
#include "poker/social/FbFriendDescription.h"

#include "platform/gpu/bitmap/Bitmap.h"

namespace poker {

bool FbFriendDescription::isAnswered(Handler& receiver, const Handler& asker, bool isKnown) {
    // The receiver is stored even if it is answered at once, and it stays stored: a later load,
    // such as getPhoto() before the picture is there, calls the name and info receivers again.
    receiver = asker;
    if (asker && !isKnown) loadUserInfo();
    return asker && isKnown;
}

void FbFriendDescription::getName(const Handler& name) {
    if (isAnswered(nameReceiver_, name, info_ != nullptr)) name(info_->first_name, info_->last_name);
}

void FbFriendDescription::getUserSNInfoVO(const Handler& info) {
    if (isAnswered(infoReceiver_, info, info_ != nullptr)) info(info_);
}

void FbFriendDescription::getPhoto(const Handler& photo) {
    if (isAnswered(photoReceiver_, photo, photo_ != nullptr)) photo(photo_);
}

void FbFriendDescription::loadUserInfo() {
    loader_->loadUserSNInfo(socId_, on(this, &FbFriendDescription::onUserInfo));
}

void FbFriendDescription::onUserInfo(Ref<const UserSNInfoVO> info) {
    info_ = info;
    nameReceiver_(info->first_name, info->last_name);
    infoReceiver_(info);
    loader_->loadImage(info->photo_medium_url, on(this, &FbFriendDescription::onPhoto));
}

void FbFriendDescription::onPhoto(Ref<Picture> photo) {
    photo_ = photo;
    photoReceiver_(photo);
}

}  // namespace poker
