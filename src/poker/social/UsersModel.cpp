/*
 * Keeps one UserVO for each uid and fills it in two stages: first the info, then the pictures
 * whose addresses it holds. Each request for a user starts a load, also when he is known already.
 */
#include "poker/social/UsersModel.h"

#include "platform/gpu/bitmap/Bitmap.h"

namespace poker {

void UserVO::load(bool getSmallPhoto, bool getMediumPhoto) {
    // Wishes add up: load(true, false) and then load(false, true) leave both set. They are noted
    // before the request, so that onInfo() finds them however soon it comes.
    wantsSmallPhoto_ |= getSmallPhoto;
    wantsMediumPhoto_ |= getMediumPhoto;
    loader_->loadUserSNInfo(socId, on(this, &UserVO::onInfo));
}

void UserVO::onInfo(const Ref<const UserSNInfoVO>& info) {
    snInfoPromise->complete(info);
    if (wantsSmallPhoto_) loader_->loadImage(info->photo_small_url, on(this, &UserVO::onSmallPhoto));
    if (wantsMediumPhoto_) loader_->loadImage(info->photo_medium_url, on(this, &UserVO::onMediumPhoto));
}

Ref<UserVO> UsersModel::getUserVO(const std::string& uid, bool getSmallPhoto, bool getMediumPhoto) {
    Ref<UserVO>& user = users_[uid];
    if (!user) user = make<UserVO>(uid);
    user->load(getSmallPhoto, getMediumPhoto);
    return user;
}

UsersModel::Users UsersModel::getUserVOs(const std::vector<std::string>& uids, bool getSmallPhoto,
                                         bool getMediumPhoto) {
    Users users;
    // The result has the order and length of uids; a uid that stands twice gives the same object
    // twice.
    for (const std::string& uid : uids) users.push_back(getUserVO(uid, getSmallPhoto, getMediumPhoto));
    return users;
}

}  // namespace poker
