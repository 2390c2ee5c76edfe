// Brings together those who ask for the same thing.
#pragma once

#include "platform/base/Injector.h"
#include "platform/base/Promise.h"
#include "poker/core/files/ICoreLoaderFacade.h"
#include "poker/core/files/IUserSNInfoService.h"

namespace poker {

using PicturePromise = Promise<Ref<Picture>>;

struct IImageLoaderService : Object {
    virtual Ref<PicturePromise> loadImage(const std::string& url) = 0;
};
// Despite its name it checks certificates like everybody else.
class UnsecureImageLoaderService : public IImageLoaderService {
public:
    Ref<PicturePromise> loadImage(const std::string& url) override;

    static constexpr std::string_view NO_ANSWER = "No answer.", NO_PICTURE = "There is no such picture.";

private:
    void loaded(Ref<Picture> picture, Any packed, Any reason, bool isRefused, Ref<PicturePromise> promise,
                std::string url);
};

// What the promise holds is shared: copy it before you hand it on.
struct IImageStorageModel : Object {
    virtual Ref<PicturePromise> getImage(const std::string& url) = 0;
    virtual void deleteImage(const std::string& url) = 0;
    virtual std::vector<std::string> forgetUnanswered() = 0;  // gives their addresses
};
// Keeps every picture of the run packed, and every failure too, so that nobody asks again.
class ImageLoaderModel : public IImageStorageModel {
public:
    Ref<PicturePromise> getImage(const std::string& url) override;
    void deleteImage(const std::string& url) override;
    std::vector<std::string> forgetUnanswered() override;

private:
    void decoded(Ref<Picture> picture, Ref<PicturePromise> promise, std::string url);
    void arrived(Ref<PicturePromise>, std::string url) { pictures_.erase(url); }

    Inject<IImageLoaderService> imageLoader_;
    std::map<std::string, Ref<PicturePromise>, std::less<>> pictures_;  // on their way, or failed
};

class CoreLoaderFacade : public ICoreLoaderFacade {
public:
    void loadUserSNInfo(std::string_view userId, const Handler& info) override;
    void removeUserSNInfoHandler(std::string_view userId, const Handler& info) override { users_.remove(userId, info); }
    void removeUserSNInfoHandlerForAllUids(const Handler& info) override { users_.removeFromAll(info); }
    void loadImage(std::string_view url, const Handler& picture) override;
    void removeLoadImageHandler(std::string_view url, const Handler& picture) override { images_.remove(url, picture); }
    void removeLoadImageHandlerForAllUrls(const Handler& picture) override { images_.removeFromAll(picture); }
    void retryImages();  // those that failed without an answer, when the network is back

private:
    struct Askers {                                              // by what they wait for
        bool add(std::string_view key, const Handler& handler);  // true for the first one
        Signal<> take(std::string_view key);
        void remove(std::string_view key, const Handler& handler);
        void removeFromAll(const Handler& handler);
        std::map<std::string, Signal<>, std::less<>> waiting;
    };
    void loadedUser(Ref<const UserSNInfoVO> user);
    void loadedImage(Ref<PicturePromise> promise, std::string url);

    Inject<IImageStorageModel> imageStorage_;
    Inject<IUserSNInfoService> userInfo_;
    Askers users_, images_;
};

}  // namespace poker
