/*
 * Brings the game up, ends it and brings it up again within one process. begin() builds the
 * framework, the injector and a loader picture and starts the loads; completeAction() gathers them
 * in bits_, wires the game after the last one and fetches the texts. start() is tried after
 * several events, goes through only when nothing is missing, and then hands over to the root of
 * the framework. reset() is end(), a refit of the screen and begin(), while resized_ and the
 * listeners of init() outlive it.
 */
#include "poker/app/PokerBase.h"

#include "platform/device/Application.h"
#include "platform/files/Files.h"
#include "platform/motion/Clock.h"
#include "platform/text/Fonts.h"
#include "poker/app/PokerApp.h"
#include "poker/app/StartWindows.h"
#include "poker/app/WireGame.h"
#include "poker/app/debug/DebugTools.h"
#include "poker/assets/loader/LoaderScreen.h"
#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"
#include "poker/core/device/DeviceClass.h"
#include "poker/core/screen/RelativePlacer.h"
#include "poker/core/sound/ISoundManager.h"
#include "poker/core/time/DeluxeTouchProcessor.h"
#include "poker/model/PokerFlashVars.h"
#include "poker/model/SettingsModel.h"
#include "poker/popups/waiting/DynamicScreen.h"
#include "poker/strings/Strings.h"
#include "poker/tableview/player/PlayerView.h"
#include "poker/tableview/player/RoundedRectTimer.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"

namespace poker {

namespace {

constexpr std::string_view SETTINGS_FILE_PREF = "release", SETTINGS_FILE_OS = "android";
constexpr double PRELOADER_STEP = 100;                        // ms
constexpr double WINDOW_RESTS = 500;                          // ms without a new size
constexpr int FIRST_FRAME = 15, WAITING_FRAME = 100;          // of the preloader's bar
constexpr double RESTORE_SECONDS = 10, UPDATES_PER_DOT = 20;  // after a lost GPU context

void showPercent(FlashProgressBar& bar, double (*round)(double)) {
    bar.setText(base::numberText(round(bar.currentFrame() * 100.0 / FlashProgressBar::TOTAL_FRAMES)) + "%");
}

}  // namespace

PokerBase::PokerBase(const Value& deployment)
    : deployment_(deployment),
      settings_(make<LoadingSettingsJSONService>(base::text(deployment, "settings_root").value_or(""))) {}

PokerBase::~PokerBase() {
    instance_ = nullptr;
    end();
    Context::begin(nullptr, nullptr);
}

void PokerBase::init() {
    instance_ = this;
    auto& application = device::Application::current();
    application.addEventListener(device::ACTIVATE, on(this, &PokerBase::onActivate));
    application.addEventListener(device::DEACTIVATE, on(this, &PokerBase::onDeactivate));
    display::Screen::current().addEventListener(display::WINDOW_RESIZED, on(this, &PokerBase::onWindowResized));
    begin();
}

// The order matters: the locale is settled before the fonts are loaded for it, scaler_ and
// RelativePlacer are ready before addFlashLoader() measures with them, and the picture exists
// before onPreloaderTimer() moves its bar.
void PokerBase::begin() {
    auto& screen = display::Screen::current();
    const double width = screen.overlay()->width(), height = screen.overlay()->height();
    const auto injector = make<Injector>();
    Context::begin(injector, make<EventDispatcher>());
    Context::eventDispatcher().addEventListener(GlobalEvents::RESTART, on(this, &PokerBase::reset));
    framework_ = make<display::Framework>([] { return make<PokerApp>(); });
    screen.setTouchProcessor(make<DeluxeTouchProcessor>(screen.layers()));
    framework_->once(display::ROOT_CREATED, on(this, &PokerBase::start));
    framework_->once(display::CONTEXT_CREATED, on(this, &PokerBase::completeAction).with(GPU_CONTEXT_CREATE));
    if (!resized_) framework_->stage()->addEventListener(display::RESIZE, on(this, &PokerBase::onResize));

    wireCore(*injector, deployment_);
    const std::string chosen = make<SettingsModel>()->preferredLocale;
    Strings::init(chosen.empty() ? std::nullopt : std::optional(chosen));
    text::Fonts::current().load(files::inside(files::Folder::PACKAGE, "assets/fonts"), Strings::getLocale());
    scaler_.emplace(width, height, PokerDeviceCapabilities::isTablet());
    RelativePlacer::initializeForTable(DESIGN_WIDTH, DESIGN_HEIGHT, scaler_->scaleFactor());
    RelativePlacer::initializeForUI(width, height);
    addFlashLoader();
    auto& tools = loop::shared<DebugTools>();
    injector->map<DebugTools>(self(&tools));
    tools.start(deployment_);
    onPreloaderTimer();
    preloaderTimer_.every(PRELOADER_STEP, on(this, &PokerBase::onPreloaderTimer));
    framework_->start();

    assets_ = make<AssetsProxy>(0.5 / scaler_->scaleFactor());
    strings_ = make<LoadingStringsXMLService>(), englishStrings_ = make<LoadingStringsXMLService>();
    // These loads begin after assets_ and strings_ are made, because the last bit to arrive leads
    // to wireGame() and loadStrings(), which use them.
    cdnInfo_->load(on(this, &PokerBase::completeAction).with(GOT_CDN_INFO));
    settings_->load(on(this, &PokerBase::completeAction).with(GOT_SETTINGS), SETTINGS_FILE_PREF, SETTINGS_FILE_OS,
                    MobileUtil::getAppVersion());
}

void PokerBase::onResize() {
    resized_ = true;
    start();
}

// The native-looking picture before everything else.

void PokerBase::addFlashLoader() {
    const RelativePlacer& screen = RelativePlacer::forUI();
    preloader_ = make<FlashLoaderScreen>();
    preloader_->fill(screen.baseWidth(), screen.baseHeight(), scaler_->scaleFactor());
    preloader_->progressBar->setCurrentFrame(FIRST_FRAME);
    preloader_->textField->setText(Strings::getString("loading"));  // built in: the texts of the server come later
    display::Screen::current().overlay()->addChild(preloader_);
}

void PokerBase::onPreloaderTimer() {
    FlashProgressBar& bar = *preloader_->progressBar;
    if (bar.currentFrame() < WAITING_FRAME) bar.setCurrentFrame(bar.currentFrame() + 1);
    showPercent(bar, std::floor);
}

// The three loads may end in any order.

void PokerBase::completeAction(std::uint32_t bit) {
    // Each bit counts once, so the wiring below runs once per start. Settings first give 2, the
    // CDN address makes it 6, and the GPU context completes 7.
    if (hasFlag(bits_, bit)) return;
    bits_ |= bit;
    if (bits_ != ALL) return;
    wireGame(Context::injector(), deployment_, PokerDeviceCapabilities::isTablet(), assets_);
    queueStartAssets(scaler_->scaleFactor());
    loadStrings();
}

void PokerBase::loadStrings() {
    // With a text_path of "texts/" and the locale de, this loads texts/text_en.xml for the English
    // table and texts/text_de.xml for the main one. An English locale needs only the second load.
    // Both end in start(), which waits for the slower.
    const std::string path = inject<FlashVars>()->text("text_path") + "text_", locale = Strings::getLocale();
    const Handler done = on(this, &PokerBase::start);
    if (!Strings::isEnLocale()) englishStrings_->load(done, path + "en.xml", StringTable::english());
    strings_->load(done, path + locale + ".xml", Strings::stringStorage());
}

// bits_ is tested before strings_ on purpose: until all bits are there, strings_ may be null or
// still be the loaded one of the previous start.
bool PokerBase::isCanNotStart() const {
    return !resized_ || !framework_->root() || bits_ != ALL || !strings_->isLoaded() ||
           !(Strings::isEnLocale() || englishStrings_->isLoaded());
}

// Called for ROOT_CREATED, for RESIZE and after each text load. Calls that come too early return
// without effect, and app_ stops those that come after the game runs. If the window no longer fits
// the layout by then, everything starts over in the new size.
void PokerBase::start() {
    if (app_ || isCanNotStart()) return;
    if (!display::Screen::current().isFitted()) return reset();  // costs nothing before the login
    preloaderTimer_.cancel();
    app_ = std::static_pointer_cast<PokerApp>(framework_->root());
    Context::injector().map<PokerApp>(app_);
    Context::injector().map<kit::Navigator>(app_->navigator());
    // Registered only now, when the first GPU context has already been counted in bits_, so that
    // onContextCreated() hears of later ones only.
    framework_->addEventListener(display::CONTEXT_CREATED, on(this, &PokerBase::onContextCreated));
    device::Application::current().wishes().staysAwake = true;
    app_->start();
}

// A restart runs inside a callback of the game that it ends.

void PokerBase::reset() {
    end();
    // Has to stand between the two, as begin() takes the size of its layout from the overlay.
    display::Screen::current().fit();
    begin();
}

void PokerBase::end() {
    preloaderTimer_.cancel();
    display::Screen::current().overlay()->removeChildren(true);
    assets_->assetManager().purge();
    PlayerView::clearIconCache();
    RoundedRectTimer::clearQuartersCache();
    DynamicTextureFactory::reset();
    Context::eventDispatcher().removeEventListeners();
    framework_->dispose();
    // Without this and the next line, start() would return at once and completeAction() would
    // ignore the loads of the next start.
    app_ = nullptr;
    bits_ = 0;
}

// The layout is made for one size: until a restart costs the player nothing, the game is only drawn larger or smaller.

void PokerBase::onWindowResized() { window_.after(WINDOW_RESTS, on(this, &PokerBase::followWindow)); }

// Asks again after WINDOW_RESTS while the game is still loading or the lobby is not free. A window
// that fits by then, perhaps through the reset in start(), ends the asking.
void PokerBase::followWindow() {
    if (display::Screen::current().isFitted()) return;
    if (!app_ || !app_->isLobbyFree()) return onWindowResized();
    StartWindows::skipNextTime();
    reset();
}

// Away and back.

void PokerBase::onDeactivate() {
    inject<ISoundManager>()->fallAsleep();
    inject<IMusicManager>()->fallAsleep();
}

void PokerBase::onActivate() {
    inject<ISoundManager>()->wakeUp();
    inject<IMusicManager>()->wakeUp();
}

// Every other loss of the GPU covers the screen while all textures come back.
void PokerBase::onContextCreated() {
    // A context that comes back under the loader screen is not counted. Any other flips the flag,
    // even if a picture is still up, so the first is covered, the second is not, and the third is
    // again.
    if (app_->navigator()->activeScreenId() == ScreenID::LOADER) return;
    coversLoss_ = !coversLoss_;
    if (!coversLoss_ || preloader_->parent()) return;
    addFlashLoader();
    updates_ = 0;
    const auto& bar = preloader_->progressBar;
    bar->setCurrentFrame(1);
    // The bar runs for a fixed 10 seconds and does not follow the textures.
    motion::animate(bar, RESTORE_SECONDS)
        .to(std::pair(&FlashProgressBar::currentFrame, &FlashProgressBar::setCurrentFrame),
            FlashProgressBar::TOTAL_FRAMES)
        .onUpdate(on(this, &PokerBase::onRestoring))
        .onComplete(on(this, &PokerBase::onRestored));
}

void PokerBase::onRestoring() {
    showPercent(*preloader_->progressBar, std::round);
    // One more dot for every 20 updates, and none again after three: update 19 gives 0 dots, 20
    // gives 1, 60 gives 3, and 80 gives 4 % 4 = 0.
    const auto dots = static_cast<std::size_t>(++updates_ / UPDATES_PER_DOT) % 4;
    preloader_->textField->setText(Strings::getString("loading") + std::string(dots, '.'));
}

}  // namespace poker
