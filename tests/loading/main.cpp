// The loader screen by itself, against the backend in this process or any file server: see tests/loader.
#include <fmt/format.h>

#include "backend/Backend.h"
#include "platform/base/Numbers.h"
#include "platform/device/Application.h"
#include "platform/display/Screen.h"
#include "platform/files/Files.h"
#include "platform/text/Fonts.h"
#include "poker/assets/WireAssets.h"
#include "poker/assets/catalogue/LoadingCdnInfoService.h"
#include "poker/assets/catalogue/LoadingSettingsJSONService.h"
#include "poker/assets/loader/LoaderScreen.h"
#include "poker/core/Context.h"
#include "poker/core/WireCore.h"
#include "poker/core/device/DeviceClass.h"
#include "poker/core/screen/RelativePlacer.h"
#include "poker/core/screen/Scaler.h"
#include "poker/model/PokerFlashVars.h"
#include "poker/strings/Strings.h"
#include "poker/tracking/WireTracking.h"

namespace {

using namespace poker;

struct Wish {
    double width = 1136, height = 640;
    bool tablet = false, hd = false;
    std::string login, content;  // login: empty is at once
};

// Options are applied in their order, so a later one wins: "--tablet --size 800x600" gives 800 by
// 600, the reverse order gives 1024 by 768. An unknown word throws, which main turns into exit
// code 1.
Wish read(const std::vector<std::string>& words) {
    Wish wish;
    for (std::size_t i = 0; i < words.size(); ++i) {
        // Moves the loop's own index on, so the value is not read as an option afterwards. A value
        // missing at the end becomes an empty string.
        const auto next = [&] { return ++i < words.size() ? words[i] : std::string(); };
        if (words[i] == "--tablet") wish.tablet = true, wish.width = 1024, wish.height = 768;
        else if (words[i] == "--hd") wish.hd = true;
        else if (words[i] == "--login") wish.login = next();
        else if (words[i] == "--content") wish.content = next();
        else if (words[i] == "--size") {
            const std::string size = next();
            // For "1024x768" by is 4, so the width is read from "1024" and the height from "768".
            const std::size_t by = std::min(size.find('x'), size.size());
            wish.width = base::toNumber(size.substr(0, by)), wish.height = base::toNumber(size.substr(by + 1));
        } else if (words[i] != "--phone") {
            throw std::invalid_argument("Unknown: " + words[i]);
        }
    }
    return wish;
}

// One start after the other, as long as the player gives up downloads.
struct Starts : Object {
    explicit Starts(Wish given) : wish(std::move(given)) {}

    // Runs for the first start and again as the callback that show hands to LoaderScreen. It
    // therefore builds a new injector, context and models instead of reusing those of the start
    // before. The placers come first because show reads their scale, and the services load last,
    // when the wiring is complete.
    void begin() {
        const Scaler scaler(wish.width, wish.height, device::Application::current().isTablet());
        RelativePlacer::initializeForTable(DESIGN_WIDTH, DESIGN_HEIGHT, scaler.scaleFactor());
        RelativePlacer::initializeForUI(wish.width, wish.height);
        Strings::init();
        const auto injector = make<Injector>();
        Context::begin(injector, make<EventDispatcher>());
        wireCore(*injector, make<FlashVars>(pokerDefaults(MobileUtil::getAppVersion(), deployment()),
                                            Value::map({{"hd_enabled", wish.hd}})));
        wireTracking(*injector);
        injector->map<AssetsProxy>(make<AssetsProxy>(0.5 / scaler.scaleFactor()));
        injector->map<MobileModel>();
        wireAssets(*injector);
        injector->map<DataModel>();
        // Reset before the two loads, so that a new start waits for its own two answers.
        loaded = 0;
        cdn->load(on(this, &Starts::onLoaded));
        settings->load(on(this, &Starts::onLoaded), "release", "android", MobileUtil::getAppVersion());
    }

    Value deployment() const {
        const auto file = files::read(files::inside(files::Folder::PACKAGE, "assets/deployment.json"));
        Value values = Value::tryParse(file.value_or("")).value_or(Value::map());
        if (wish.content.empty()) return values;
        // The content address is expected without a slash at its end: server_main gets one here,
        // default_cdn_server stays as given, and the settings path adds its own.
        values.set("server_main", wish.content + "/");
        values.set("default_cdn_server", wish.content);
        return values;
    }

    void onLoaded() {
        // The two services may answer in either order; the second answer opens the screen. The
        // delay of 0 makes show run from the loop and not inside that service's callback.
        if (++loaded == 2) loop::after(0, on(this, &Starts::show));
    }

    void show() {
        const double scale = RelativePlacer::forTable().scaleFactor();
        const auto preloader = make<FlashLoaderScreen>();
        preloader->fill(wish.width, wish.height, scale);
        preloader->progressBar->setCurrentFrame(15);
        display::Screen::current().overlay()->addChild(preloader);
        // An empty login completes at once and "never" leaves the state untouched. Other words
        // answer after 3000, "fails" with a connection error and the rest with a completed login.
        if (wish.login.empty()) signedIn(DataModelState::AUTH_LOGIN_COMPLETE);
        else if (wish.login != "never")
            loop::after(3000, on(this, &Starts::signedIn)
                                  .with(wish.login == "fails" ? DataModelState::CONNECTION_ERROR
                                                              : DataModelState::AUTH_LOGIN_COMPLETE));
        queueStartAssets(scale);
        // Passing begin as the callback closes the circle: the screen can ask for a whole new
        // start, which comes back to show with a new preloader.
        const auto screen = make<LoaderScreen>(preloader, on(this, &Starts::begin));
        // Both outcomes end the program through ended, which prints the type of the event to tell
        // them apart.
        for (const std::string_view event : {LoaderScreen::COMPLETE, LoaderScreen::ERROR})
            screen->addEventListener(event, on(this, &Starts::ended));
        // Kept for tell, which runs on a timer outside show. During a later start they still point
        // to the former preloader until show replaces them.
        bar = preloader->progressBar;
        download = preloader->textFieldUpdate;
        const auto stage = make<display::Stage>(wish.width, wish.height);
        stage->addChild(screen);
        display::Screen::current().setStage(stage);
    }

    // The DataModel is looked up at the time of the call, so a delayed login is written to the
    // model that is mapped then.
    void signedIn(std::string_view state) { inject<DataModel>()->initState = std::string(state); }
    void ended(Event& event) {
        // Prints the last progress before the event's type, since up to 250 may have passed since
        // the timer's last report.
        tell();
        fmt::print("{}\n", event.type);
        loop::Loop::current().quit();
    }
    void tell() {
        // bar is null until the first show, so earlier reports print nothing. The progress is
        // padded on the left to four places: "5%" becomes "  5%".
        if (bar) fmt::print("{:>4} {}\n", bar->text(), download->visible() ? download->text() : "");
        // Flushed by hand because output to a pipe or file is usually buffered, and the reports
        // would arrive late.
        std::fflush(stdout);
    }

    Wish wish;
    Ref<LoadingCdnInfoService> cdn = make<LoadingCdnInfoService>();
    // Depends on the same condition as the backend in main: without content the settings come by
    // way of the backend in this process.
    Ref<LoadingSettingsJSONService> settings = make<LoadingSettingsJSONService>(
        wish.content.empty() ? "http://poker.invalid/cdn/poker-fb/settings/" : wish.content + "/poker-fb/settings/");
    Ref<FlashProgressBar> bar;
    Ref<kit::Label> download;
    int loaded = 0;
};

}  // namespace

// The try covers the whole body, so bad options and failures during setup are both printed to
// stderr and give exit code 1.
int main(int count, char** words) try {
    const Wish wish = read({words + 1, words + count});
    const auto loop = make<loop::Loop>();
    // Must come before begin, which asks the Application whether this is a tablet in order to
    // choose the scale.
    device::Application::current().setSettings(
        {.screenWidth = wish.width, .screenHeight = wish.height, .tablet = wish.tablet});
    auto& screen = display::Screen::current();
    screen.open({.width = static_cast<int>(wish.width), .height = static_cast<int>(wish.height)});
    screen.setDrawing(true);
    text::Fonts::current().load(files::inside(files::Folder::PACKAGE, "assets/fonts"), Strings::getLocale());
    std::optional<backend::Backend> backend;
    if (wish.content.empty()) backend.emplace();
    const auto starts = make<Starts>(wish);
    const loop::Timer reports = loop::every(250, on(starts.get(), &Starts::tell));
    starts->begin();
    loop->run();
    return 0;
} catch (const std::exception& error) {
    fmt::print(stderr, "{}\n", error.what());
    return 1;
}
