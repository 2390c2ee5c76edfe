/*
 * Runs the loading screen from a fresh start to its "complete" or "error" event and checks what
 * was fetched, kept and shown on the way. Each start builds a new injector and wires the services
 * again, while the folder on disk and the fake server last for the whole test, so a later start
 * meets what an earlier one stored. Disks that refuse or delay their work can be put in the place
 * of the real one. The last tests cover the services that complete the configuration and the
 * choice of texture files for a device.
 */
#include "Fonts.h"
#include "Found.h"
#include "OwnFolder.h"
#include "ScreenWorld.h"
#include "platform/files/Files.h"
#include "platform/net/Server.h"
#include "poker/assets/AssetsUtil.h"
#include "poker/assets/AtlasLease.h"
#include "poker/assets/WireAssets.h"
#include "poker/assets/catalogue/LoadingCdnInfoService.h"
#include "poker/assets/catalogue/LoadingSettingsJSONService.h"
#include "poker/assets/loader/LoaderScreen.h"
#include "poker/core/Context.h"
#include "poker/core/WireCore.h"
#include "poker/core/files/FileStreamManager.h"
#include "poker/strings/Strings.h"
#include "poker/tracking/WireTracking.h"

namespace loaderTest {

using namespace poker;

// The real textures, from the folder that the build has filled.
struct ContentServer : net::Server {
    // The name is written down before the answer is chosen, so failed requests count too. Entries
    // in answers win over the files on disk, and a file that cannot be read becomes a 404 with an
    // empty body.
    void request(const net::HttpRequest& request, const Ref<Promise<net::HttpAnswer>>& answer) override {
        const std::string name = request.path.substr(request.path.rfind('/') + 1);
        asked.push_back(name);
        if (const auto given = answers.find(name); given != answers.end()) return answer->complete(given->second);
        // Static, so the package path is looked up at the first request and kept, even if a test
        // later points the package folder elsewhere.
        static const std::string root = files::path(files::Folder::PACKAGE) + "/../cdn/poker-fb/textures-hd-android/";
        const auto content = files::read(root + files::list(root).back() + "/1x/" + name);
        answer->complete({content ? 200 : 404, content.value_or("")});
    }
    void connected(int, const Ref<net::Peer>&) override {}
    std::map<std::string, net::HttpAnswer> answers;
    std::vector<std::string> asked;
};

// Fails each write with an exception; the other calls still go to the real manager.
struct FullDisk : FileStreamManager {
    void writeToFile(std::string_view, std::string_view, const Handler&, std::string_view) override {
        throw std::runtime_error("No space left on device");
    }
};

// Reports success only after 60000 on the loop's clock, so whoever does not wait for the answer is
// found out.
struct SlowDisk : FileStreamManager {
    void sync(const Handler& done) override { loop::after(60000, done.with(true)); }
};

struct Tap : Object {
    void restart() { ++restarts; }
    void done() { ++restarts; }
    int restarts = 0;
};

struct LoaderTest : ScreenWorld {
    // A folder for each test. All starts within one test share it, which is what makes the
    // repeated starts below meaningful.
    const OwnFolder folder;
    Ref<ContentServer> server = make<ContentServer>();
    Ref<Injector> injector;
    Ref<FlashVars> flashVars;
    Ref<Tap> shell = make<Tap>();
    Ref<FlashLoaderScreen> preloader;
    Ref<Diary> diary;
    bool isDiskFull = false, isDiskSlow = false;

    LoaderTest() : ScreenWorld(1136, 640) {
        files::setRoot(folder);
        loadFonts();
        device::Application::current().setSettings({.screenWidth = 1136, .screenHeight = 640, .tablet = false});
        net::serve("content.invalid", server);
    }
    ~LoaderTest() override {
        net::stop("content.invalid");
        // The injector member is released after this body, so the global pointer to it is cleared
        // first.
        Injector::setCurrent(nullptr);
    }

    void begin(bool hasHd) {  // as every start does
        Strings::init("en");
        injector = make<Injector>();
        Context::begin(injector, make<EventDispatcher>());
        // The picture address holds a {cdn} placeholder, which stays open until a CDN base is
        // known.
        flashVars = make<FlashVars>(Value::map({{"hd_enabled", hasHd},
                                                {"hd_graphics_path", "http://content.invalid/textures/"},
                                                {"server_main", "http://content.invalid/api/"},
                                                {"default_cdn_server", "http://standby"},
                                                {"picture", "{cdn}/a.png"}}));
        wireCore(*injector, flashVars);
        wireTracking(*injector);
        // The special disks are mapped after wireCore(), so that they take the place of the file
        // manager it has set up.
        if (isDiskFull) injector->map<IFileStreamManager, FullDisk>();
        if (isDiskSlow) injector->map<IFileStreamManager, SlowDisk>();
        injector->map<AssetsProxy>();
        injector->map<MobileModel>();
        wireAssets(*injector);
        injector->map<DataModel>();
    }
    // The login state is set before the screen exists, so the screen meets it from its first step.
    // The request record is emptied here, so each start is counted alone.
    void start(bool hasHd, std::string_view login = DataModelState::AUTH_LOGIN_COMPLETE) {
        begin(hasHd);
        inject<DataModel>()->initState = std::string(login);
        queueStartAssets(1);
        server->asked.clear();
        preloader = make<FlashLoaderScreen>();
        preloader->progressBar->setCurrentFrame(15);
        display::Screen::current().overlay()->addChild(preloader);
        const auto screen = make<LoaderScreen>(preloader, on(shell.get(), &Tap::restart));
        diary = make<Diary>();
        // The diary listens before the screen goes on the stage, so an event sent early is not
        // missed.
        diary->listen(*screen, {LoaderScreen::COMPLETE, LoaderScreen::ERROR});
        // Takes the screen of an earlier start away before the new one is added, since a test may
        // start several times.
        stage->removeChildren(true);
        stage->addChild(screen);
    }
    // Plays one start to its end and returns the event names, each followed by a space, as in
    // "complete ". A start that sends neither event leaves nothing to return.
    std::string outcome(bool hasHd) {
        start(hasHd);
        runUntil([&] { return !diary->lines.empty(); });
        return diary->lines;
    }
    std::size_t pictures() const {
        return static_cast<std::size_t>(
            std::ranges::count_if(server->asked, [](const std::string& name) { return name.ends_with(".png"); }));
    }
};

TEST_F(LoaderTest, TheBarWaitsForTheLogin) {
    const struct {
        std::string_view state;
        const char* outcome;
    } logins[] = {{DataModelState::AUTH_LOGIN_COMPLETE, "complete "}, {DataModelState::CONNECTION_ERROR, "error "}};
    for (const auto& [state, outcome] : logins) {
        start(false, DataModelState::WAITING_AUTH_LOGIN);
        advance(20000);
        // The bar may run up to frame 434 without the login, but stays there, even after 20000,
        // until the state changes.
        EXPECT_EQ(preloader->progressBar->currentFrame(), 434);
        EXPECT_EQ(diary->lines, "");
        inject<DataModel>()->initState = std::string(state);
        advance(20000);
        // A failed connection fills the bar as well; the two cases differ only in the event that
        // follows.
        EXPECT_EQ(preloader->progressBar->currentFrame(), 480);
        EXPECT_EQ(diary->lines, outcome);
    }
    // The last round ended with "error", and its injector is the current one. The textures are
    // there all the same, since a failed login does not undo their loading.
    EXPECT_TRUE(inject<AssetsProxy>()->getTexture("cards/back"));
}

// A broken package still shows the bar.
TEST_F(LoaderTest, TheStartDoesWithoutItsPicture) {
    const std::string package = files::path(files::Folder::PACKAGE), broken = files::path(files::Folder::CACHE);
    begin(false);
    // Measures the first child of a new screen each time, because the picture is chosen when the
    // screen is made.
    const auto width = [] { return make<FlashLoaderScreen>()->getChildAt(0)->width(); };
    EXPECT_EQ(width(), 2880);
    // These six bytes are just the beginning of the PNG signature, so the file exists but cannot
    // be decoded.
    files::write(broken + "/assets/pictures/entrance-small.png", "\x89PNG\r\n");
    files::setPath(files::Folder::PACKAGE, broken);
    const double plain = width();
    // The package path is shared by the whole program, so it is put back before the expectation is
    // checked.
    files::setPath(files::Folder::PACKAGE, package);
    EXPECT_GT(plain, 2880);
}

TEST_F(LoaderTest, FineTexturesAreFetchedOnceAndRepaired) {
    EXPECT_EQ(outcome(true), "complete ");
    EXPECT_EQ(server->asked.size(), getTextureFilesCount(true, true));
    // The slot atlas has been downloaded with the others, but it becomes a texture only when a
    // lease asks for it.
    EXPECT_FALSE(inject<AssetsProxy>()->getTexture("texture-atlas-dl-slot-1"));
    const auto popup =
        make<AtlasLease>(std::vector<std::string_view>{"mini-games/slot/arrow"}, std::vector<std::string>(), Handler());
    runUntil([&] { return popup->isReady(); });
    EXPECT_TRUE(inject<AssetsProxy>()->getTexture("mini-games/slot/arrow")) << "in the run of the download";

    EXPECT_EQ(outcome(true), "complete ");
    // Everything now comes from the files that the first start stored.
    EXPECT_EQ(server->asked.size(), 0u);

    // The nine bytes do not match the listed size of the picture, which is how the next start
    // notices the damage.
    inject<IFileStreamManager>()->writeToFile("cut short", "phone-1.png");
    inject<HDModel>()->setAutoUpdate(false);
    EXPECT_EQ(outcome(true), "complete ");
    EXPECT_EQ(pictures(), 1u);
    // Pictures and descriptions come in pairs, so half the count is the number of descriptions.
    // One damaged picture costs one picture and that half, not the full set.
    EXPECT_EQ(server->asked.size(), 1 + getTextureFilesCount(true, true) / 2) << "and all descriptions";
    EXPECT_EQ(outcome(true), "complete ");
    EXPECT_EQ(server->asked.size(), 0u);

    inject<IFileStreamManager>()->writeToFile("<broken", "phone-1.xml");  // nobody compares its size
    // The damage shows only when the description is parsed, too late for this start. The start
    // fails, but the next one fetches the file again instead of failing for ever.
    EXPECT_EQ(outcome(true), "error ");
    EXPECT_EQ(outcome(true), "complete ") << "fetched again";
}

// For the game may begin anew in this very moment, as after a change of the window.
TEST_F(LoaderTest, TheEndWaitsUntilTheDownloadIsNoted) {
    isDiskSlow = true;
    EXPECT_EQ(outcome(true), "complete ");
    // The disk confirms its work late, yet no update is needed once "complete" has been heard. The
    // event must therefore come after the confirmation, or a restart at that moment would download
    // everything again.
    EXPECT_FALSE(inject<HDModel>()->isNeedUpdate());
}

TEST_F(LoaderTest, AServerWithoutAFileDoesNotLockAnybodyOut) {
    // The missing file makes two starts fail. The third gives up the fine textures and completes
    // with hdMode off, although hd_enabled is still true.
    server->answers["phone-1.png"] = {404, ""};
    EXPECT_EQ(outcome(true), "error ");
    EXPECT_EQ(outcome(true), "error ");
    EXPECT_EQ(outcome(true), "complete ");
    EXPECT_FALSE(inject<HDModel>()->hdMode);
}

TEST_F(LoaderTest, OnAFullDiskThePicturesStayInMemory) {
    isDiskFull = true;
    for (int i = 0; i < 3; ++i) {
        EXPECT_EQ(outcome(true), "complete ");
        EXPECT_TRUE(inject<HDModel>()->hdMode);
        // Nothing could be stored, so each start downloads the full set and does not fall back to
        // the coarse textures.
        EXPECT_EQ(server->asked.size(), getTextureFilesCount(true, true)) << "at each start";
        // No file on disk can serve this lease, so the atlas must come from what the download left
        // in memory.
        const auto popup = make<AtlasLease>(std::vector<std::string_view>{"mini-games/slot/arrow"},
                                            std::vector<std::string>(), Handler());
        runUntil([&] { return popup->isReady(); });
        EXPECT_TRUE(inject<AssetsProxy>()->getTexture("mini-games/slot/arrow"));
    }
}

TEST_F(LoaderTest, TheDownloadCanBeGivenUp) {
    net::serve("content.invalid", server, 50);  // slow enough to be given up
    start(true);
    // The cancel button is not there from the beginning; the test waits until the screen offers
    // it.
    runUntil([&] { return preloader->btnCancel->visible(); });
    // The text shows the total number of files after a slash.
    EXPECT_TRUE(preloader->textFieldUpdate->text().find("/" + std::to_string(getTextureFilesCount(true, true))) !=
                std::string::npos)
        << preloader->textFieldUpdate->text();
    preloader->btnCancel->trigger();
    advance(20);
    const auto& overlay = *display::Screen::current().overlay();
    // The question has just been opened, so it is the last child of the overlay and lies on top.
    const auto alert = std::dynamic_pointer_cast<display::Container>(overlay.getChildAt(overlay.numChildren() - 1));
    const auto buttons = find<kit::Button>(*alert);
    ASSERT_EQ(buttons.size(), 2u);
    // The second button confirms. Only then is the restart handler called, not at the first press
    // of cancel.
    buttons[1]->trigger();
    advance(20);
    EXPECT_EQ(shell->restarts, 1);
    // The decision outlasts the restart: the next start finishes without fine textures and asks
    // the server for nothing.
    EXPECT_EQ(outcome(true), "complete ");
    EXPECT_FALSE(inject<HDModel>()->hdMode);
    EXPECT_EQ(server->asked.size(), 0u);
}

TEST_F(LoaderTest, TheConfigurationCompletesItselfFromTheNetwork) {
    const auto tap = make<Tap>();
    // Only an answer with a url that is not empty sets the CDN. A missing or empty url, a list
    // instead of an object, broken JSON and a 404 all end at default_cdn_server.
    const struct {
        const char* answer;
        int status;
        const char* picture;
    } cases[] = {{R"({"response":{"url":"http://cdn"}})", 200, "http://cdn/a.png"},
                 {R"({"response":{}})", 200, "http://standby/a.png"},
                 {R"({"response":{"url":""}})", 200, "http://standby/a.png"},
                 {R"([1])", 200, "http://standby/a.png"},
                 {"{", 200, "http://standby/a.png"},
                 {"", 404, "http://standby/a.png"}};
    for (const auto& [answer, status, picture] : cases) {
        begin(false);
        server->answers["getCdn"] = {status, answer};
        const auto service = make<LoadingCdnInfoService>();
        service->load(on(tap.get(), &Tap::done));
        EXPECT_TRUE(runUntil([&] { return service->isLoaded(); }));
        EXPECT_EQ(flashVars->text("picture"), picture) << answer;
        // begin() makes new variables with the placeholder open again. The service that has
        // already loaded must fill them within the call, as nothing runs the loop here.
        begin(false);
        service->load(on(tap.get(), &Tap::done));
        EXPECT_EQ(flashVars->text("picture"), picture) << "after a restart";
    }
    // Six cases with two loads each, so the handler is called exactly once for each load, failed
    // ones included.
    EXPECT_EQ(tap->restarts, 12);

    begin(false);
    // The file named with the version is asked for first. It is no JSON, so the one without the
    // version follows, which makes two requests.
    server->answers["android_2.0_release.json"] = {200, "not JSON"};
    server->answers["android_release.json"] = {200, R"({"picture":"{cdn}/b.png","new":{"a":1}})"};
    server->asked.clear();
    const auto settings = make<LoadingSettingsJSONService>("http://content.invalid/poker-fb/settings/");
    settings->load(on(tap.get(), &Tap::done), "release", "android", "2.0");
    EXPECT_TRUE(runUntil([&] { return settings->isLoaded(); }));
    EXPECT_EQ(server->asked.size(), 2u);
    // The base arrives after the settings were merged, and still fills the placeholder they
    // brought.
    flashVars->setCdnBase("http://late");
    EXPECT_EQ(flashVars->text("picture"), "http://late/b.png");
}

TEST(AssetsUtilTest, EachDeviceGetsItsOwnFiles) {
    const auto has = [](const TextureFiles& files, std::string_view name) {
        return std::ranges::find(files, name, &TextureFile::name) != files.end();
    };
    for (const bool isTablet : {false, true}) {
        const TextureFiles packaged = selectTextureFiles(Android1xAssetList, isTablet, "de");
        // Phone and tablet get equally many packaged files. They differ in which ones, as with
        // phone-1.png, and only the chosen language is included.
        EXPECT_EQ(packaged.size(), 24u);
        EXPECT_TRUE(has(packaged, "de.png") && has(packaged, "texture-atlas-dl-after-payment-1.png"));
        EXPECT_FALSE(has(packaged, "en.xml") || has(packaged, "texture-atlas-dl-slot-1.png"));
        EXPECT_EQ(has(packaged, "phone-1.png"), !isTablet);
        EXPECT_EQ(selectTextureFiles(Mobile1xAssetList, isTablet, "en", true).size(), isTablet ? 48u : 50u);
    }
}

}  // namespace loaderTest
