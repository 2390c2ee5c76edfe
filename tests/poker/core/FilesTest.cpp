/*
 * Checks how files reach the game and how they are kept: loaders that try again, pictures shared
 * between views, stored values, the folders of the cache, and the choice of where textures come
 * from. A fake web server holds the pages and counts the requests, and each test has a folder of
 * its own on disk. Handlers write down what they receive, and the tests move the clock to let
 * answers, pauses and deadlines pass.
 */
#include <filesystem>

#include "OwnFolder.h"
#include "WebServer.h"
#include "World.h"
#include "platform/files/Files.h"
#include "platform/files/Xml.h"
#include "platform/gpu/bitmap/Codec.h"
#include "poker/assets/TextureQueue.h"
#include "poker/core/FlashVars.h"
#include "poker/core/WireCore.h"
#include "poker/core/files/CoreLoaderFacade.h"
#include "poker/core/files/FileLoader.h"
#include "poker/core/files/IFileStreamManager.h"
#include "poker/core/files/IVeltoStorage.h"
#include "poker/core/files/WebPictures.h"
#include "poker/tracking/CcLoggerService.h"

namespace poker::filesTest {
namespace {

struct FilesTest : World {
    const OwnFolder folder;
    Ref<Injector> injector = make<Injector>();
    Ref<WebServer> server = make<WebServer>();
    CcLoggerService logger;

    FilesTest() {
        // Several tests provoke failures on purpose, so the log is silenced here and given back in
        // the destructor.
        base::setLogSink([](auto, auto, auto) {});
        files::setRoot(folder);
        Injector::setCurrent(injector.get());
        wireCore(*injector, make<FlashVars>());
        net::serve("cdn.invalid", server);
    }
    ~FilesTest() override { base::setLogSink({}); }
};

// Writes down when and how a file came.
struct Asker : Object {
    // Success and failure raise the same counter, so a count of one also shows that the other was
    // not called.
    void complete(Any what) { outcome = "complete", result = what, time = loop::now(), ++calls; }
    void fail(std::string reason) { outcome = reason, time = loop::now(), ++calls; }
    std::string outcome;
    Any result;
    double time = 0;
    int calls = 0;
};

TEST_F(FilesTest, LoadersTryAgainAndGiveUpInTime) {
    server->pages = {{"/silent", {.status = 0}}, {"/broken", {.status = 500}}, {"/bad.json", {.body = "[1,"}}};
    struct Case {
        const char* path;
        int repeats;
        double pause, deadline, time;
        std::size_t asked;
        std::string outcome;
    };
    // "/silent" lets two deadlines pass with one pause between them: 3000 + 100 + 3000 = 6100.
    // "/broken" fails at once four times with three pauses, 3 * 333 = 999. A 404 and broken JSON
    // are not tried again, even with three repeats allowed.
    for (const Case& c :
         {Case{"/silent", 1, 100, 3000, 6100, 2, "Connection timeout."},
          Case{"/broken", 3, 333, 5000, 999, 4, "Status 500"}, Case{"/broken", 0, 333, 5000, 0, 1, "Status 500"},
          Case{"/missing", 3, 333, 5000, 0, 1, "Status 404"},
          Case{"/bad.json", 3, 333, 5000, 0, 1, "The file is no JSON."}}) {
        server->asked.clear();
        const auto asker = make<Asker>();
        const double start = loop::now();
        injector->get<JSONFileLoader>()->load(std::string("http://cdn.invalid") + c.path,
                                              on(asker.get(), &Asker::complete), on(asker.get(), &Asker::fail),
                                              c.repeats, c.pause, c.deadline);
        // Nothing is reported inside load() itself, so a caller can finish its own work before a
        // handler runs.
        EXPECT_EQ(asker->calls, 0);
        advance(60000);
        EXPECT_EQ(asker->outcome, c.outcome) << c.path;
        EXPECT_NEAR(asker->time - start, c.time, 1) << c.path;
        EXPECT_EQ(server->countOf(c.path), c.asked) << c.path;
        EXPECT_EQ(asker->calls, 1);
    }
}

TEST_F(FilesTest, LoadersGiveWhatTheFileHolds) {
    server->pages = {{"/a.json", {.body = "[1, 2]"}}, {"/a.xml", {.body = "<a b='c'/>"}}};
    const auto json = make<Asker>(), xml = make<Asker>();
    const auto load = [](FileLoader& loader, const char* path, Asker* asker) {
        loader.load(std::string("http://cdn.invalid") + path, on(asker, &Asker::complete), on(asker, &Asker::fail));
    };
    load(*injector->get<JSONFileLoader>(), "/a.json", json.get());
    load(*injector->get<XMLFileLoader>(), "/a.xml", xml.get());
    advance(100);
    EXPECT_EQ(json->result.as<Value>().size(), 2u);
    EXPECT_EQ(xml->result.as<Ref<const files::XmlElement>>()->text("b"), "c");
}

struct View : Object {
    void show(Ref<Picture> shown) { pictures.push_back(shown); }
    std::vector<Ref<Picture>> pictures;
};

TEST_F(FilesTest, APictureIsFetchedOnceForAllViews) {
    server->pages["/a.png"] = {.body = gpu::encodePng(gpu::Bitmap(2, 2, 0xffff0000))};
    const auto facade = injector->get<ICoreLoaderFacade>();
    const std::vector views{make<View>(), make<View>(), make<View>(), make<View>()};
    const auto ask = [&](std::size_t view) {
        facade->loadImage("http://cdn.invalid/a.png", on(views[view].get(), &View::show));
    };
    // The first view asks twice with the same handler and still gets one picture.
    for (const std::size_t view : {0, 0, 1, 2}) ask(view);
    // This handler is made anew, so removal has to recognise it by its object and method.
    facade->removeLoadImageHandlerForAllUrls(on(views[2].get(), &View::show));
    advance(100);
    EXPECT_TRUE(views[2]->pictures.empty());
    ask(3);
    // The fourth view asked after the arrival and has its picture already, without a turn of the
    // loop.
    for (const std::size_t view : {0, 1, 3}) ASSERT_EQ(views[view]->pictures.size(), 1u);
    EXPECT_EQ(server->asked.size(), 1u);
    *views[0]->pictures[0]->edit() = 0;
    // Each view has pixels of its own as soon as one of them edits: the change made for the first
    // view must not show in the others.
    EXPECT_EQ(views[1]->pictures[0]->at(0, 0), 0xffff0000);
    EXPECT_EQ(views[3]->pictures[0]->at(0, 0), 0xffff0000);

    for (int i = 0; i < 2; ++i) {  // what failed once is not asked for again
        facade->loadImage("http://cdn.invalid/none.png", on(views[3].get(), &View::show));
        advance(100);
    }
    EXPECT_EQ(server->countOf("/none.png"), 1u);
    EXPECT_EQ(views[3]->pictures.size(), 1u);
}

TEST_F(FilesTest, PicturesTakeTheirShareOfTheMemory) {
    const std::string first = "http://cdn.invalid/1.png", second = "http://cdn.invalid/2.png";
    for (const char* path : {"/1.png", "/2.png"})
        server->pages[path] = {.body = gpu::encodePng(gpu::Bitmap(100, 100, 0xffff0000))};
    // At four bytes a pixel, a picture of 100 by 100 takes 40000 bytes, so two fit with 80000.
    // Once the first has a texture as well, the second pushes the total over the limit.
    WebPictures::current().setMostBytes(100000);  // two pictures, or one that is shown
    const auto facade = injector->get<ICoreLoaderFacade>();
    const auto view = make<View>();
    const auto ask = [&](const std::string& url) { facade->loadImage(url, on(view.get(), &View::show)); };
    ask(first);
    advance(100);
    ask(first);
    ASSERT_EQ(view->pictures.size(), 2u) << "at once";
    const auto shown = WebPictures::current().texture(first, view->pictures[0]);
    // Asking again for the texture of the same address gives the same object, not a second upload.
    EXPECT_EQ(shown, WebPictures::current().texture(first, view->pictures[1]));
    ask(second);
    advance(100);

    ask(first);
    // The count stays at three because this request cannot be answered at once. The picture comes
    // a little later, and the server is not asked a second time for it.
    EXPECT_EQ(view->pictures.size(), 3u) << "its pixels have gone";
    advance(100);
    ASSERT_EQ(view->pictures.size(), 4u);
    EXPECT_EQ(view->pictures[3]->at(50, 50), 0xffff0000);
    EXPECT_EQ(server->countOf("/1.png"), 1u);
    // A texture in use can still give its pixels after the memory for them was taken back.
    EXPECT_EQ(shown->pixels()->at(50, 50), 0xffff0000);
}

TEST_F(FilesTest, PicturesThatANetworkCostComeWhenItIsBack) {
    server->pages = {{"/slow.png", {.status = 0}}};
    const auto facade = injector->get<ICoreLoaderFacade>();
    const auto view = make<View>();
    for (const char* name : {"slow", "none"})
        facade->loadImage(std::string("http://cdn.invalid/") + name + ".png", on(view.get(), &View::show));
    // Long enough for the silent page to run into its deadline, while the missing one is refused
    // right away.
    advance(60000);
    for (const char* path : {"/slow.png", "/none.png"})
        server->pages[path] = {.body = gpu::encodePng(gpu::Bitmap(2, 2))};
    // Only the picture that got no answer is asked for again. The refused one stays refused,
    // although the server has it by now.
    injector->get<CoreLoaderFacade>()->retryImages();
    advance(100);
    EXPECT_EQ(view->pictures.size(), 1u);
    EXPECT_EQ(server->countOf("/slow.png"), 2u);
    EXPECT_EQ(server->countOf("/none.png"), 1u) << "the server has said no";
}

TEST_F(FilesTest, StoredValuesComeBackAsTextsInAnotherRun) {
    const auto storage = injector->get<IVeltoStorage>();
    storage->putData("fbLogin", true);
    storage->putData("soundVolume", 0.75);
    storage->putData("openCont", 7);
    storage->putData("fbAccessToken", "token");
    // Gives the loop time to write the values before another run reads them.
    advance(20);
    // A new loop and a new injector stand for the next run; only the files on disk connect it with
    // this one.
    const auto nextRun = make<loop::Loop>(loop::ClockKind::JUMPING);
    const auto next = make<Injector>();
    wireCore(*next, make<FlashVars>());
    const auto read = next->get<IVeltoStorage>();
    EXPECT_EQ(read->getData("fbLogin"), "true");
    EXPECT_EQ(read->getData("openCont"), "7");
    EXPECT_EQ(read->getNumber("soundVolume", 0), 0.75);
    // The stored text "true" is no number, so the fallback is returned.
    EXPECT_EQ(read->getNumber("fbLogin", 0.5), 0.5);
    EXPECT_TRUE(read->getFlag("absent", true));
    // Only some of the keys are passed on, all as texts: neither the access token nor openCont is
    // among them.
    EXPECT_EQ(StorageUtil::getStorageData(*read).write(), R"({"soundVolume":"0.75","fbLogin":"true"})");
    read->clear();
    EXPECT_FALSE(read->hasData("openCont"));
}

TEST_F(FilesTest, AFullDiskStopsNobody) {
    files::setRoot("/dev/full/poker");  // no folder can be made there
    const auto storage = injector->get<IVeltoStorage>();
    storage->putData("userId", "42");
    // The value could not be written but is still there for this run.
    EXPECT_EQ(storage->getData("userId"), "42");
    EXPECT_THROW(storage->clear(), std::runtime_error);  // whoever wants a token gone must know that it is not
}

TEST_F(FilesTest, TheCacheKeepsItsFoldersApart) {
    const auto manager = injector->get<IFileStreamManager>();
    manager->writeToFile("one", "a.png");
    manager->writeToFile("other", "a.png");
    manager->writeToFile("kept", "deep/b.png");
    manager->writeToFile("mine", "c.json", {}, FileStreamFolder::SYSTEM);
    EXPECT_EQ(manager->readFromFile("a.png"), "other");
    // The second write replaced the first file, so the size is that of "other".
    EXPECT_EQ(manager->checkFileSize("a.png"), 5);
    EXPECT_TRUE(files::exists(folder + "/documents/Cache/system/c.json"));
    // Removes the files directly in the folder and leaves those in folders below it, such as
    // deep/b.png.
    manager->removeAllFilesFromDirectory(FileStreamFolder::SCREENS);
    EXPECT_FALSE(manager->checkFileExists("a.png"));
    EXPECT_TRUE(manager->checkFileExists("deep/b.png"));
    manager->deleteCache();
    // deleteCache() also clears the system folder, which lies under documents and not beside the
    // screens.
    EXPECT_FALSE(manager->checkFileExists("c.json", FileStreamFolder::SYSTEM));
    EXPECT_THROW(manager->readFromFile("a.png"), std::runtime_error);
    // A name that leads out of its folder is refused before anything is written.
    EXPECT_THROW(manager->writeToFile("", "../../a"), files::NameError);
}

struct Hd : HdState {
    bool isHdEnabled() const override { return enabled; }
    bool autoUpdate() const override { return updates; }
    std::string hdGraphicsPath() const override { return "http://cdn.invalid/hd/"; }
    // An empty path is unequal to any text, so a state without an installation needs an update.
    bool isNeedUpdate() const override { return path != hdGraphicsPath(); }
    void setPathToGraphics(const std::optional<std::string>& newPath) override { path = newPath; }
    bool enabled = true, updates = true;
    std::optional<std::string> path;
};

TEST_F(FilesTest, TexturesComeFromThePackageTheServerOrTheCache) {
    const TextureFile png{"a.png", 3}, loaded{"dl.png", 3}, xml{"a.xml", 3};
    // First the small packaged textures, then the fine ones needed at the start, then all fine
    // ones. Only the last list has dl.png, so a download fetches it but a start from the cache
    // does not load it.
    const TextureLists lists{{{"small.png", 1}}, {png, xml}, {png, xml, loaded}};
    const auto manager = injector->get<IFileStreamManager>();
    const std::string cache = "file://" + folder + "/cache/Cache/screens/", server = "http://cdn.invalid/hd/1x/";
    // Three bytes each, the size in the lists, so all files count as whole until a case damages
    // one.
    for (const char* name : {"a.png", "a.xml", "dl.png"}) manager->writeToFile("123", name);

    struct Case {
        const char* name;
        bool enabled, updates, isInstalled;
        std::string damaged;
        std::vector<std::string> addresses;
        double scale;
        bool fromServer;
    };
    // With one damaged picture the queue begins with that picture from the server, then takes the
    // descriptions from there too, and reads the whole picture from the cache. A description of
    // the wrong size changes nothing.
    for (const Case& c :
         {Case{"no finer textures here", false, true, true, {}, {"assets/textures/small.png"}, 0.5, false},
          Case{"outdated, no update wanted", true, false, false, {}, {"assets/textures/small.png"}, 0.5, false},
          Case{"outdated", true, true, false, {}, {server + "a.png", server + "a.xml", server + "dl.png"}, 1, true},
          Case{"whole", true, false, true, {}, {cache + "a.png", cache + "a.xml"}, 1, false},
          Case{"a description may have any size",
               true,
               false,
               true,
               "a.xml",
               {cache + "a.png", cache + "a.xml"},
               1,
               false},
          Case{"one is damaged",
               true,
               false,
               true,
               "dl.png",
               {server + "dl.png", server + "a.xml", cache + "a.png"},
               1,
               true}}) {
        Hd state;
        state.enabled = c.enabled;
        state.updates = c.updates;
        if (c.isInstalled) state.path = state.hdGraphicsPath();
        // Two bytes instead of three make the file look cut short.
        if (!c.damaged.empty()) manager->writeToFile("12", c.damaged);
        const TextureQueue queue = startTextures(state, lists, *manager, logger);
        EXPECT_EQ(queue.addresses, c.addresses) << c.name;
        EXPECT_EQ(queue.textureScale, c.scale) << c.name;
        EXPECT_EQ(state.hdLoadingFromServer, c.fromServer) << c.name;
        // Puts the full size back, since the cases share one cache.
        if (!c.damaged.empty()) manager->writeToFile("123", c.damaged);
    }
}

}  // namespace
}  // namespace poker::filesTest
