#include "poker/social/FbFriendDescription.h"

#include "platform/gpu/bitmap/Bitmap.h"

namespace poker {

void FbFriendDescription::getName(const Handler& name) {
    nameReceiver_ = name;
    if (!name) return;
    if (info_) name(info_->first_name, info_->last_name);
    else loadUserInfo();
}

void FbFriendDescription::getUserSNInfoVO(const Handler& info) {
    infoReceiver_ = info;
    if (!info) return;
    if (info_) info(info_);
    else loadUserInfo();
}

void FbFriendDescription::getPhoto(const Handler& photo) {
    photoReceiver_ = photo;
    if (!photo) return;
    if (photo_) photo(photo_);
    else loadUserInfo();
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
