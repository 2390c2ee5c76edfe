// The first screen: loads what the start has queued and waits for the login.
#pragma once

#include "platform/kit/Control.h"
#include "poker/assets/AssetsProxy.h"
#include "poker/assets/AssetsUtil.h"
#include "poker/assets/HDModel.h"
#include "poker/assets/loader/FlashLoaderScreen.h"
#include "poker/model/DataModel.h"

namespace poker {

// Moves the bar of the preloader, which is there already, and takes it away at the end. Then raises "complete", or
// "error" when a file or the login failed, once. Downloaded files are written to the cache as they arrive, and the end
// waits until it is noted that they are there: the game may begin anew right behind it.
class LoaderScreen : public kit::Control {
public:
    static constexpr std::string_view COMPLETE = "complete", ERROR = "error";

    // The second is called when the player gives up the download: the game has to begin anew.
    LoaderScreen(Ref<FlashLoaderScreen> preloader, const Handler& restart)
        : preloader_(std::move(preloader)), restart_(restart) {}

    double loaderProgress() const { return shown_; }  // 0 to 1
    void setLoaderProgress(double progress);
    void dispose() override;

protected:
    void initialize() override;

private:
    void onProgress(double ratio);
    void onSaved(bool isSaved);
    void save(const gpu::ArrivedFile& file);
    void onFile(const Ref<const gpu::ArrivedFile>& file);
    void onFailed(const std::string& address);
    void onState();
    void endWait(bool hasFailed);
    void onFrame();
    void aim(double target);
    void tellDownload(double ratio);
    void finish();
    void askToCancel();
    void cancel();

    Ref<FlashLoaderScreen> preloader_;
    Handler restart_;
    Inject<AssetsProxy> assets_;
    Inject<HDModel> hdModel_;
    Inject<DataModel> dataModel_;
    Inject<IFileStreamManager> files_;
    TextureFiles expected_;  // of a download

    double shown_ = 0, ratio_ = 0, startTime_ = 0, sampleTime_ = 0;
    int startFrame_ = 1, frames_ = 0, pictures_ = 0;
    std::size_t queued_ = 0;
    bool loggedIn_ = false, loginFailed_ = false, fileFailed_ = false, isLast_ = false, isSaving_ = false;
};

// Chooses the textures of this start and queues them with the animations.
void queueStartAssets(double scaleFactor);

}  // namespace poker
