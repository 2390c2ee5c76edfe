#include "poker/core/files/CoreLoaderFacade.h"

#include "platform/gpu/bitmap/Bitmap.h"
#include "platform/net/PictureLoader.h"

namespace poker {

Ref<PicturePromise> UnsecureImageLoaderService::loadImage(const std::string& url) {
    const auto promise = make<PicturePromise>();
    net::loadPicture(url, on(this, &UnsecureImageLoaderService::loaded).with(promise));
    return promise;
}

void UnsecureImageLoaderService::loaded(Ref<Picture> picture, Ref<PicturePromise> promise) {
    if (picture) promise->complete(picture);
    else promise->fail("The picture cannot be loaded.");
}

Ref<PicturePromise> ImageLoaderModel::getImage(const std::string& url) {
    Ref<PicturePromise>& picture = pictures_[url];
    if (!picture) picture = loader_->loadImage(url);
    return picture;
}

void ImageLoaderModel::deleteImage(const std::string& url) {
    if (const auto found = pictures_.extract(url)) found.mapped()->cancel();
}

bool CoreLoaderFacade::Askers::add(std::string_view key, const Handler& handler) {
    const auto [place, isFirst] = waiting.try_emplace(std::string(key));
    place->second.add(handler);
    return isFirst;
}

Signal<> CoreLoaderFacade::Askers::take(std::string_view key) {
    const auto found = waiting.find(key);
    return found == waiting.end() ? Signal<>() : waiting.extract(found).mapped();
}

void CoreLoaderFacade::Askers::remove(std::string_view key, const Handler& handler) {
    if (const auto found = waiting.find(key); found != waiting.end()) found->second.remove(handler);
}

void CoreLoaderFacade::Askers::removeFromAll(const Handler& handler) {
    for (const auto& [key, askers] : waiting) askers.remove(handler);
}

void CoreLoaderFacade::loadUserSNInfo(std::string_view userId, const Handler& info) {
    if (userId.empty() || !info) return;
    if (users_.add(userId, info)) userInfo_->getUserSNInfo(userId, on(this, &CoreLoaderFacade::loadedUser));
}

void CoreLoaderFacade::loadedUser(Ref<const UserSNInfoVO> user) {
    if (user) users_.take(user->uid).visit([&](const Handler& info) { info(user); });
}

void CoreLoaderFacade::loadImage(std::string_view url, const Handler& picture) {
    if (url.empty() || !picture) return;
    const std::string address(url);
    const auto promise = storage_->getImage(address);
    if (promise->isComplete()) return picture(promise->result()->copy());
    if (images_.add(url, picture)) promise->then(on(this, &CoreLoaderFacade::loadedImage).with(address));
}

void CoreLoaderFacade::loadedImage(Ref<PicturePromise> promise, std::string url) {
    images_.take(url).visit([&](const Handler& picture) { picture(promise->result()->copy()); });
}

}  // namespace poker
