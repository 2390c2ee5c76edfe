// Users of the social network with their pictures, which arrive one after the other.
#pragma once

#include "poker/core/files/CoreLoaderFacade.h"

namespace poker {

// One user whose info and pictures can be waited for separately. He is handed out while still
// loading, so callers should wait on the promises.
class UserVO : public Object {
public:
    explicit UserVO(std::string id) : socId(std::move(id)) {}
    void load(bool getSmallPhoto, bool getMediumPhoto);

    const std::string socId;
    const Ref<Promise<Ref<const UserSNInfoVO>>> snInfoPromise = make<Promise<Ref<const UserSNInfoVO>>>();
    // A picture is loaded, and its promise completed, only if some load() asked for that size.
    const Ref<PicturePromise> smallPhotoPromise = make<PicturePromise>(), mediumPhotoPromise = make<PicturePromise>();

private:
    void onInfo(const Ref<const UserSNInfoVO>& info);
    void onSmallPhoto(const Ref<Picture>& photo) { smallPhotoPromise->complete(photo); }
    void onMediumPhoto(const Ref<Picture>& photo) { mediumPhotoPromise->complete(photo); }

    // Once true they stay true, so a later load() without pictures still fetches those wanted
    // before.
    bool wantsSmallPhoto_ = false, wantsMediumPhoto_ = false;
    Inject<ICoreLoaderFacade> loader_;
};

class UsersModel : public Object {
public:
    using Users = std::vector<Ref<UserVO>>;
    Ref<UserVO> getUserVO(const std::string& uid, bool getSmallPhoto = true, bool getMediumPhoto = true);
    Users getUserVOs(const std::vector<std::string>& uids, bool getSmallPhoto = true, bool getMediumPhoto = true);

private:
    // Nothing is removed from it, so everyone who asks for a uid shares the same UserVO and its
    // promises.
    std::map<std::string, Ref<UserVO>> users_;
};

}  // namespace poker
