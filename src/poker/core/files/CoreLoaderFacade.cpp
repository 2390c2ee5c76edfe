/*
 * Fetches pictures and user data and lets those who ask for the same thing share one request. A
 * picture comes from decoded pixels if they are kept, else from packed bytes, else from the net.
 * The model holds a promise for an address, while the facade holds the waiting handlers and gives
 * each its own copy. Handlers whose download got no answer stay listed until retryImages asks
 * again.
 */
#include "poker/core/files/CoreLoaderFacade.h"

#include "platform/gpu/bitmap/Codec.h"
#include "platform/net/PictureLoader.h"
#include "poker/core/files/WebPictures.h"

namespace poker {

Ref<PicturePromise> UnsecureImageLoaderService::loadImage(const std::string& url) {
    const auto promise = make<PicturePromise>();
    net::loadPicture(url, on(this, &UnsecureImageLoaderService::loaded).with(promise, url));
    return promise;
}

void UnsecureImageLoaderService::loaded(Ref<Picture> picture, Any packed, Any, bool isRefused,
                                        Ref<PicturePromise> promise, std::string url) {
    // The two errors differ in what follows: forgetUnanswered drops NO_ANSWER so that it can be
    // tried again, but leaves NO_PICTURE in place.
    if (!picture) return promise->fail(std::string(isRefused ? NO_PICTURE : NO_ANSWER));
    // Stored before the promise completes, so whoever it wakes can already find the picture.
    WebPictures::current().add(url, packed.as<Ref<std::string>>(), picture);
    promise->complete(picture);
}

Ref<PicturePromise> ImageLoaderModel::getImage(const std::string& url) {
    if (const auto pixels = WebPictures::current().pixels(url)) {
        const auto known = make<PicturePromise>();
        known->complete(pixels);
        return known;
    }
    // A later asker gets the promise of the first, and no second download starts.
    if (const auto asked = pictures_.find(url); asked != pictures_.end()) return asked->second;
    const auto packed = WebPictures::current().packed(url);
    const auto promise = packed ? make<PicturePromise>() : imageLoader_->loadImage(url);
    // Decoding runs beside the loop so that a large picture doesn't hold up a frame. The lambda
    // keeps its own hold on the bytes.
    if (packed)
        loop::Loop::current().beside([packed] { return Any(gpu::decodeOnThread(*packed)); },
                                     on(this, &ImageLoaderModel::decoded).with(promise, url));
    pictures_[url] = promise;
    promise->then(on(this, &ImageLoaderModel::arrived).with(url));
    return promise;
}

void ImageLoaderModel::decoded(Ref<Picture> picture, Ref<PicturePromise> promise, std::string url) {
    WebPictures::current().add(url, WebPictures::current().packed(url), picture);
    promise->complete(picture);
}

void ImageLoaderModel::deleteImage(const std::string& url) {
    WebPictures::current().remove(url);
    // The promise leaves the map before it is cancelled, so nothing that the cancelling sets off
    // can find it there.
    if (const auto found = pictures_.extract(url)) found.mapped()->cancel();
}

std::vector<std::string> ImageLoaderModel::forgetUnanswered() {
    std::vector<std::string> forgotten;
    // Collects first and erases afterwards, since erasing inside the loop would invalidate its
    // iterator.
    for (const auto& [url, promise] : pictures_)
        if (promise->isFailed() && promise->error() == UnsecureImageLoaderService::NO_ANSWER) forgotten.push_back(url);
    for (const std::string& url : forgotten) pictures_.erase(url);
    return forgotten;
}

// True tells the caller to start the request. If two handlers ask for one key, the first gets true
// and the second false. A list emptied by remove still counts as present.
bool CoreLoaderFacade::Askers::add(std::string_view key, const Handler& handler) {
    const auto [place, isFirst] = waiting.try_emplace(std::string(key));
    place->second.add(handler);
    return isFirst;
}

// Takes the whole list out before anyone is called. A handler that asks for the same key again
// then starts a new list and doesn't join the one being visited.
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
    const auto promise = imageStorage_->getImage(address);
    // A picture at hand is passed on at once, before loadImage returns.
    if (promise->isComplete()) return picture(promise->result()->copy());
    // Only the first asker listens to the promise, as loadedImage serves the whole list.
    if (images_.add(url, picture)) promise->then(on(this, &CoreLoaderFacade::loadedImage).with(address));
}

void CoreLoaderFacade::retryImages() {
    for (const std::string& url : imageStorage_->forgetUnanswered()) {
        const auto askers = images_.waiting.find(url);
        if (askers == images_.waiting.end()) continue;
        // Nobody waits any more. The empty list has to go, or the next loadImage would not count
        // as the first and would never listen to its promise.
        if (askers->second.isEmpty()) images_.waiting.erase(askers);
        else imageStorage_->getImage(url)->then(on(this, &CoreLoaderFacade::loadedImage).with(url));
    }
}

void CoreLoaderFacade::loadedImage(Ref<PicturePromise> promise, std::string url) {
    images_.take(url).visit([&](const Handler& picture) { picture(promise->result()->copy()); });
}

}  // namespace poker
