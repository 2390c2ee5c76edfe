/*
 * Runs the start of the game from the queued files to one closing event, moving the preloader's
 * bar meanwhile. queueStartAssets() fills the queue beforehand and initialize() starts the load.
 * The load ratio and the login state set a target, onFrame() samples it, and aim() lets a tween
 * run loaderProgress towards it; the tween to 1 ends in finish(). A download adds a step: its
 * files are checked and stored as they arrive, and finish() holds back until the result is saved.
 */
#include "poker/assets/loader/LoaderScreen.h"

#include "platform/base/Log.h"
#include "platform/loop/Loop.h"
#include "platform/motion/Clock.h"
#include "poker/core/device/NativeAlert.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/tracking/ILoggerService.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

constexpr double SAMPLE_MS = 100, BEFORE_LOGIN = 0.9, MEGABYTE = 1 << 20;
constexpr int FRAMES_PER_DOT = 20;
constexpr std::pair PROGRESS{&LoaderScreen::loaderProgress, &LoaderScreen::setLoaderProgress};

bool isFromWeb(std::string_view address) { return address.starts_with("http"); }
// Without a slash rfind gives npos, which wraps to 0 with the 1 added, so the whole address is
// returned.
std::string_view fileName(std::string_view address) { return address.substr(address.rfind('/') + 1); }

}  // namespace

void queueStartAssets(double scaleFactor) {
    const auto assets = inject<AssetsProxy>();
    const auto hdModel = inject<HDModel>();
    const auto files = inject<IFileStreamManager>();
    const TextureQueue queue = startTextures(*hdModel, textureLists(), *files, *inject<ILoggerService>());
    for (const std::string& address : queue.addresses)  // an old one could stay beside its new neighbours for good
        if (isFromWeb(address)) files->deleteScreenCache(fileName(address));
    assets->assetManager().setScale(queue.textureScale / scaleFactor);
    if (hdModel->hdMode)
        assets->textureLoader().setHdFolder("file://" + files->getSubFolderPath(FileStreamFolder::SCREENS));
    assets->setAssetList(queue.addresses);
    for (const std::string& bundle : getGAFAssets()) assets->setAssetList({"assets/gaf/" + bundle});
}

void LoaderScreen::initialize() {
    // The bar may have moved already; setLoaderProgress() spreads its progress over the frames
    // that remain.
    startFrame_ = preloader_->progressBar->currentFrame();
    preloader_->textField->setText(Strings::getString("loading"));
    preloader_->btnCancel->addEventListener(kit::TRIGGERED, on(this, &LoaderScreen::askToCancel));
    gpu::AssetManager& manager = assets_->assetManager();
    manager.addEventListener(gpu::FILE_ARRIVED, on(this, &LoaderScreen::onFile));
    manager.addEventListener(gpu::FILE_FAILED, on(this, &LoaderScreen::onFailed));
    dataModel_->addEventListener(DataModelEventType::STATE_UPDATED, on(this, &LoaderScreen::onState));
    addEventListener(display::ENTER_FRAME, on(this, &LoaderScreen::onFrame));
    const std::string& state = dataModel_->initState();
    // The login may have ended before the listener above was added, so the present state is looked
    // at as well.
    if (state != DataModelState::WAITING_AUTH_LOGIN) endWait(state == DataModelState::CONNECTION_ERROR);
    startTime_ = sampleTime_ = loop::now();
    // Has to be filled before the load starts, since onFile() looks up arriving files in it.
    if (hdModel_->hdLoadingFromServer) expected_ = getTextureFiles(true, true);
    Tracker::trackForLoadingProcess("loading_tracker_assets_loading_start", "start load assets");
    assets_->load(on(this, &LoaderScreen::onProgress));
    queued_ = manager.filesPending();
}

void LoaderScreen::onState() {
    const std::string& state = dataModel_->initState();
    const bool hasFailed = state == DataModelState::CONNECTION_ERROR;
    // Only the first end counts, so a connection lost after the login does not turn it into a
    // failure.
    if (!loggedIn_ && (hasFailed || state == DataModelState::AUTH_LOGIN_COMPLETE)) endWait(hasFailed);
}

void LoaderScreen::endWait(bool hasFailed) {
    // Means that the wait is over, even by failure: the bar may then run to its end, where
    // finish() raises the error.
    loggedIn_ = true;
    loginFailed_ = hasFailed;
    Tracker::trackForLoadingProcess("loading_tracker_crm_login_complete", "data model update");
}

void LoaderScreen::onProgress(double ratio) {
    ratio_ = ratio;
    // The exchange lets this branch run once per download and gives the text back to onFrame().
    if (ratio >= 1 && std::exchange(hdModel_->hdLoadingFromServer, false)) {
        hdModel_->downloadEnded(!fileFailed_);
        // Set before the call: if the answer came at once, setting it afterwards would block
        // finish() for good.
        isSaving_ = true;
        files_->sync(on(this, &LoaderScreen::onSaved));
    }
    if (hdModel_->hdLoadingFromServer) tellDownload(ratio);
}

void LoaderScreen::onSaved(bool isSaved) {
    hdModel_->onDownloadSaved(isSaved);
    isSaving_ = false;
    // With a full bar the tween has ended and its finish() was turned away, so it is called again
    // here. Otherwise the tween will call it.
    if (shown_ >= 1) finish();
}

// Counts the textures alone; the queue holds a few other files.
void LoaderScreen::tellDownload(double ratio) {
    const double all = static_cast<double>(queued_), textures = static_cast<double>(expected_.size());
    const double others = all - textures, done = all - static_cast<double>(assets_->assetManager().filesPending());
    const double bytes = getTextureFilesSize(true, true);
    // Takes the other files as loaded first. With 100 files, 80 of them textures, a ratio of 0.6
    // gives (0.6 - 0.2) / 0.8, half of the bytes.
    const double loaded = std::max(ratio - others / all, 0.0) / (textures / all) * bytes;
    // Without expected textures, or while queued_ is still 0, the division gives no finite number.
    if (!std::isfinite(loaded)) return preloader_->showUpdate(false);
    const auto megabytes = [](double count) { return base::fixedText(count / MEGABYTE, 2); };
    preloader_->textFieldUpdate->setText(fill(Strings::getString("loading_hd_update"), std::max(0.0, done - others),
                                              textures, megabytes(loaded), megabytes(bytes)));
    preloader_->showUpdate(true);
}

void LoaderScreen::onFile(const Ref<const gpu::ArrivedFile>& file) {
    if (file->extension == "png")
        Tracker::trackForLoadingProcess("loading_tracker_atlas_loading_complete_" + std::to_string(++pictures_),
                                        "complete load texture file", file->address);
    if (!hdModel_->hdLoadingFromServer || !isFromWeb(file->address) || file->extension == "mp3") return;
    const std::string_view name = fileName(file->address);
    const auto listed = std::ranges::find(expected_, name, &TextureFile::name);
    // Pictures must match the listed length to the byte; for other files the name is enough. A
    // file that is not listed counts as failed.
    const bool isWhole = listed != expected_.end() && (file->extension != "png" || listed->size == file->bytes.size());
    if (isWhole) save(*file);
    else fileFailed_ = true;
}

// On a full disk the pictures stay in memory. What popups ask for later comes from the server, too, and the next start
// fetches it all again.
void LoaderScreen::save(const gpu::ArrivedFile& file) {
    const std::string_view name = fileName(file.address);
    try {
        files_->writeToFile(file.bytes, name);
        // Follows the write, so that a file which could not be written is not registered as a
        // copy.
        assets_->assetManager().setCopy(files_->getSubFolderPath(FileStreamFolder::SCREENS) + '/' + std::string(name));
    } catch (const std::exception& error) {
        base::log("Assets", LogLevel::WARN, error.what());
        assets_->textureLoader().setHdFolder(file.address.substr(0, file.address.rfind('/')));
    }
}

void LoaderScreen::onFailed(const std::string& address) {
    fileFailed_ = true;
    if (hdModel_->hdMode) files_->deleteScreenCache(fileName(address));  // so that the next start fetches it again
}

void LoaderScreen::onFrame() {
    ++frames_;
    // Until the login ends, a full load aims at 0.9 only, which keeps the closing tween from
    // starting.
    const double target = loggedIn_ ? ratio_ : ratio_ * BEFORE_LOGIN;
    // Once the closing tween runs, a new aim would remove it along with its call to finish(). A
    // target of 0 would be a divisor in aim().
    if (!isLast_ && target > 0 && loop::now() - sampleTime_ > SAMPLE_MS) aim(target);
    if (hdModel_->hdLoadingFromServer) return;
    preloader_->showUpdate(false);
    if (frames_ % FRAMES_PER_DOT == 0) {
        // One dot more every 20 frames, up to three, and none again at frame 80.
        const auto dots = static_cast<std::size_t>(frames_ / FRAMES_PER_DOT % 4);
        preloader_->textField->setText(Strings::getString("loading") + std::string(dots, '.'));
    }
}

// As fast as the files have come so far.
void LoaderScreen::aim(double target) {
    sampleTime_ = loop::now();
    isLast_ = target >= 1;
    // With 3000 ms gone, a target of 0.6 and 0.4 shown: 0.75 * 3000 / 0.6 * 0.2 / 1000 = 0.75
    // seconds. A target behind the bar gives a negative time, which is raised to 0 below.
    const double seconds = 0.75 * (sampleTime_ - startTime_) / target * (target - shown_) / 1000;
    // Otherwise the earlier tween would go on setting the same progress.
    motion::mainClock().removeTweens(self(this));
    auto& tween = motion::animate(self(this), std::max(seconds, 0.0)).to(PROGRESS, target);
    if (isLast_) tween.onComplete(on(this, &LoaderScreen::finish));
}

void LoaderScreen::setLoaderProgress(double progress) {
    if (progress == shown_) return;
    shown_ = progress;
    constexpr int LAST = FlashProgressBar::TOTAL_FRAMES;
    // From start frame 48, a progress of 0.5 gives 216 + 1 + 48 = 265, shown as 55%; a progress of
    // 1 gives 480 from any start frame.
    const int frame = static_cast<int>(std::round(progress * (LAST - 1 - startFrame_))) + 1 + startFrame_;
    preloader_->progressBar->setCurrentFrame(frame);
    preloader_->progressBar->setText(std::to_string(frame * 100 / LAST) + "%");
}

void LoaderScreen::finish() {
    if (isSaving_) return;  // it comes again
    Tracker::trackForLoadingProcess("loading_tracker_loader_animation_complete", "progress bar animation complete");
    removeEventListener(display::ENTER_FRAME, on(this, &LoaderScreen::onFrame));
    preloader_->removeFromParent(true);
    emit(loginFailed_ || fileFailed_ ? ERROR : COMPLETE);
}

void LoaderScreen::askToCancel() {
    NativeAlert::show(Strings::getString("hd_cancel_title"), Strings::getString("hd_cancel_text"),
                      Strings::getString("hd_cancel_no"), {}, Strings::getString("hd_cancel_yes"),
                      on(this, &LoaderScreen::cancel));
}

void LoaderScreen::cancel() {
    // The question may be answered late, when the download has ended and the button is hidden, or
    // when this screen is gone; the answer then changes nothing.
    if (!preloader_->btnCancel->visible() || isDisposed()) return;
    hdModel_->setAutoUpdate(false);
    assets_->assetManager().purge();
    preloader_->removeFromParent(true);
    // Deferred, so that this method has returned before the restart runs.
    loop::after(0, restart_);  // which ends this screen
}

void LoaderScreen::dispose() {
    // A tween left in the clock would go on setting the progress of a disposed screen.
    motion::mainClock().removeTweens(self(this));
    kit::Control::dispose();
}

}  // namespace poker
