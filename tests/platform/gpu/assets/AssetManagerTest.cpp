/*
 * Loads small files through an AssetManager and checks what can be found afterwards, what
 * listeners hear, and what happens when loads fail, overlap or end early. SetUp writes a red
 * picture, an atlas for it and bling.zip into the test's own folder and makes that folder the
 * package, so short addresses such as "a/one.png" are found there. A test queues addresses, starts
 * a load and lets time pass; by then the Diary has noted file events and ratios. Names drop folder
 * and ending, so "a/one.png" and "b/one.png" are both "one".
 */
#include "platform/gpu/assets/AssetManager.h"

#include <unistd.h>

#include <filesystem>

#include "OwnFolder.h"
#include "WebServer.h"
#include "World.h"
#include "platform/base/Log.h"
#include "platform/files/Files.h"
#include "platform/gpu/bitmap/Codec.h"
#include "platform/net/Server.h"

namespace {

struct AssetManagerTest : World {
    struct Diary : Object {
        // Writes 1 if the listener gets the file with its bytes, so one expected line checks
        // address, order and contents.
        void arrived(Ref<const gpu::ArrivedFile> file) {
            lines += "+" + file->address + " " + std::to_string(file->bytes.size() > 0) + "\n";
        }
        void failed(std::string address) { lines += "-" + address + "\n"; }
        void progress(double ratio) { ratios.push_back(ratio); }
        std::string lines;
        std::vector<double> ratios;
    };
    const OwnFolder folder;
    // At 0.5 a picture of 40 pixels is 40 / 0.5 = 80 units wide, while its bitmap keeps its 40
    // pixels.
    Ref<gpu::AssetManager> assets = make<gpu::AssetManager>(0.5);
    Ref<Diary> diary = make<Diary>();

    void SetUp() override {
        base::setLogSink([](auto, auto, auto) {});
        files::setPath(files::Folder::PACKAGE, folder);
        files::write(folder + "/a/one.png", gpu::encodePng(*make<gpu::Bitmap>(100, 50, 0xFFFF0000)));
        // x/out starts at 90 and is 20 wide, so it would end at 110, beyond the picture's 100
        // pixels, and gets no texture.
        files::write(folder + "/a/one.xml",
                     "<atlas imagePath='one.png'><picture name='x/b' x='2' y='2' width='40' height='20'/>"
                     "<picture name='x/a' x='0' y='0' width='10' height='10'/><picture name='x/out' x='90' y='0' "
                     "width='20' height='20'/></atlas>");
        files::write(folder + "/bling.zip", "bytes");
        assets->addEventListener(gpu::FILE_ARRIVED, on(diary.get(), &Diary::arrived));
        assets->addEventListener(gpu::FILE_FAILED, on(diary.get(), &Diary::failed));
    }
    void TearDown() override { base::setLogSink(nullptr); }
    void load(std::vector<std::string> addresses) {
        for (const auto& address : addresses) assets->enqueue(address);
        assets->load(on(diary.get(), &Diary::progress));
        advance(1000);
    }
};

TEST_F(AssetManagerTest, FindsWhatItLoadedByName) {
    load({"a/one.xml", "a/one.png", "bling.zip"});
    EXPECT_EQ(assets->texture("x/b")->width(), 80);
    EXPECT_EQ(assets->texture("x/b")->height(), 40);
    EXPECT_EQ(assets->texture("x/out"), nullptr);
    EXPECT_EQ(assets->textureNames("x/"), (std::vector<std::string>{"x/a", "x/b"}));
    EXPECT_EQ(*assets->bytes("bling"), "bytes");
    const Ref<gpu::Texture> shown = assets->texture("x/b");
    assets->removeAtlas("one");
    EXPECT_EQ(assets->texture("x/b"), nullptr);
    EXPECT_EQ(assets->texture("one"), nullptr);
    EXPECT_TRUE(shown->pixels());
}

TEST_F(AssetManagerTest, APictureOfDoubleSizeIsAsLargeAsOthers) {
    // A scale of 2 divides the size once more: 40 / (0.5 * 2) = 40. Empty, zero, negative,
    // overflowing or unreadable scales count as 1 and leave 40 / 0.5 = 80.
    for (const auto& [scale, width] : {std::pair{"2", 40}, {"", 80}, {"0", 80}, {"-2", 80}, {"1e999", 80}, {"x", 80}}) {
        files::write(folder + "/a/one.xml",
                     "<atlas imagePath='one.png'><picture name='x/b' x='2' y='2' width='40' "
                     "height='20' scale='" +
                         std::string(scale) + "'/></atlas>");
        load({"a/one.xml", "a/one.png"});
        EXPECT_EQ(assets->texture("x/b")->width(), width) << scale;
        EXPECT_EQ(assets->texture("x/b")->pixels()->width(), 40) << scale;
    }
}

TEST_F(AssetManagerTest, SmallScreensKeepHalfOfWhatIsDrawnAtDoubleSize) {
    const std::string plain = "<picture name='x/a' x='0' y='0' width='10' height='10'/>",
                      fine = "<picture name='x/b' x='20' y='0' width='10' height='10' scale='2'/>";
    struct Case {
        std::string pictures;
        double scale;
        bool isHalf;
    };
    // At scale 1 a page whose one picture has scale 2 keeps half. The same page at 1 / 1.6875,
    // about 0.59, stays whole, as does one that also holds a plain picture, and one with a plain
    // picture alone, even at scale 2.
    for (const auto& [pictures, scale, isHalf] :
         {Case{fine, 1, true}, {fine, 1 / 1.6875, false}, {fine + plain, 1, false}, {plain, 2, false}}) {
        files::write(folder + "/a/one.xml", "<atlas imagePath='one.png'>" + pictures + "</atlas>");
        assets->setScale(scale);
        load({"a/one.xml", "a/one.png"});
        EXPECT_EQ(assets->texture("one")->page().keepsHalf(), isHalf) << pictures << scale;
    }
}

TEST_F(AssetManagerTest, TellsEachFileBeforeItsRatio) {
    load({"a/one.png", "missing.png", "file://" + folder + "/bling.zip"});
    EXPECT_EQ(diary->lines, "+a/one.png 1\n-missing.png\n+file://" + folder + "/bling.zip 1\n");
    EXPECT_EQ(diary->ratios.size(), 3u);
    EXPECT_TRUE(std::ranges::is_sorted(diary->ratios));
    EXPECT_EQ(diary->ratios.back(), 1);
    // With nothing queued a load still reports its end, as a single 1, so a caller that waits for
    // it is not left hanging.
    diary->ratios.clear();
    assets->load(on(diary.get(), &Diary::progress));
    EXPECT_EQ(diary->ratios, std::vector<double>{1});
}

TEST_F(AssetManagerTest, KnowsAtlasesWhosePictureIsNotThere) {
    files::write(folder + "/broken/one.png", "no picture");
    // The picture is not loaded, its file is missing, or its bytes cannot be decoded. The atlas is
    // then not to be had by its name, but is listed under the names of its pictures.
    for (const std::vector<std::string>& files :
         {std::vector<std::string>{"a/one.xml"}, {"a/one.xml", "gone/one.png"}, {"broken/one.png", "a/one.xml"}}) {
        assets->purge();
        load(files);
        EXPECT_EQ(assets->atlasesWithoutImage().at("x/a")->name, "one");
        EXPECT_EQ(assets->texture("x/a"), nullptr);
        EXPECT_EQ(assets->atlas("one"), nullptr);
    }
    // The atlas of the last round is still waiting. Queued with true, the picture does not
    // complete it; queued again without, it does, and the entry in atlasesWithoutImage stays all
    // the same.
    assets->enqueue("a/one.png", true);
    load({});
    EXPECT_EQ(assets->texture("x/a"), nullptr);
    load({"a/one.png"});
    EXPECT_TRUE(assets->texture("x/a"));
    EXPECT_TRUE(assets->atlas("one"));
    EXPECT_TRUE(assets->atlasesWithoutImage().contains("x/a"));
}

TEST_F(AssetManagerTest, AnAtlasThatIsLoadedAgainReplacesTheOldOne) {
    files::write(folder + "/b/one.png", gpu::encodePng(*make<gpu::Bitmap>(20, 20, 0xFF00FF00)));
    files::write(folder + "/b/one.xml",
                 "<atlas imagePath='one.png'><picture name='x/a' x='0' y='0' width='20' height='20'/></atlas>");
    load({"a/one.png", "a/one.xml"});
    // The new scale holds for the second load: x/a is 20 / 1 = 20 wide, where 0.5 would give 40.
    // x/b was in the first atlas alone and goes with it.
    assets->setScale(1);
    load({"b/one.png", "b/one.xml"});
    EXPECT_EQ(assets->textureNames("x/"), std::vector<std::string>{"x/a"});
    EXPECT_EQ(assets->texture("x/a")->width(), 20);
}

TEST_F(AssetManagerTest, LoadsSideBySideEachHaveTheirEnd) {
    const auto other = make<Diary>();
    assets->enqueue("a/one.png");
    assets->enqueue("a/one.xml");
    assets->load(on(other.get(), &Diary::progress));
    // Starts a second load before the first has had time to run. Ratios count the files of their
    // own load: 1/2 and 2/2 for the first, 1/1 for the second.
    load({"bling.zip"});
    EXPECT_EQ(other->ratios, (std::vector<double>{0.5, 1}));
    EXPECT_EQ(diary->ratios, std::vector<double>{1});
}

TEST_F(AssetManagerTest, AnEndedLoadIsSilent) {
    assets->enqueue("a/one.png");
    assets->load(on(diary.get(), &Diary::progress));
    assets->end();
    advance(1000);
    EXPECT_TRUE(diary->ratios.empty());
    EXPECT_EQ(diary->lines, "");
}

TEST_F(AssetManagerTest, AFileCountsWhateverItsListenersDo) {
    struct Failing : Object {
        void hear() { throw std::runtime_error("full disk"); }
    };
    const auto failing = make<Failing>();
    for (const std::string_view type : {gpu::FILE_ARRIVED, gpu::FILE_FAILED})
        assets->addEventListener(type, on(failing.get(), &Failing::hear));
    // Three of the six exist and three do not, so the throwing listener hears both events. Its
    // exceptions may cost neither a file's ratio nor the files behind it, such as a/one.xml, which
    // x/a needs.
    load({"a/one.png", "missing.png", "missing.zip", "gone.zip", "a/one.xml", "bling.zip"});
    EXPECT_EQ(diary->ratios.size(), 6u);
    EXPECT_EQ(diary->ratios.back(), 1);
    EXPECT_TRUE(assets->texture("x/a"));
}

TEST_F(AssetManagerTest, PixelsMayComeAfterTheLoad) {
    struct Watcher : Object {
        // Looks at the page at ratio 1 alone, since before that the texture may not be there.
        // wasReady starts as true, so false proves that a call came.
        void progress(double ratio) { wasReady = ratio == 1 && assets->texture("one")->page().isReady(); }
        gpu::AssetManager* assets;
        bool wasReady = true;
    };
    const auto watcher = make<Watcher>();
    watcher->assets = assets.get();
    assets->enqueueForLater("a/one.png");
    assets->enqueue("a/one.xml");
    assets->load(on(watcher.get(), &Watcher::progress));
    EXPECT_TRUE(runUntil([&] { return assets->texture("x/b") != nullptr; }));
    EXPECT_FALSE(watcher->wasReady);
    EXPECT_EQ(assets->texture("x/b")->pixels()->at(0, 0), 0xFFFF0000);  // who wants them sooner has them at once
    advance(1000);
    EXPECT_TRUE(assets->texture("one")->page().isReady());
}

TEST_F(AssetManagerTest, PicturesOfTheWebAreMadeAgainFromTheirCopy) {
    const auto server = make<WebServer>();
    server->pages["/one.png"] = {.body = *files::read(folder + "/a/one.png")};
    net::serve("assets.invalid", server);
    load({"http://assets.invalid/one.png"});
    const auto colour = [&] { return assets->texture("one")->pixels()->at(0, 0); };
    EXPECT_EQ(colour(), 0xFFFF0000);
    files::write(folder + "/copies/one.png", gpu::encodePng(*make<gpu::Bitmap>(100, 50, 0xFF0000FF)));
    // From here on the picture is made from this file and turns from red to blue. The path ending
    // in .xml has the same name, "one", and must not take its place.
    assets->setCopy(folder + "/copies/one.png");
    assets->setCopy(folder + "/copies/one.xml");  // comes beside it and is none
    EXPECT_EQ(colour(), 0xFF0000FF);
}

TEST_F(AssetManagerTest, WhatTheGpuCannotTakeHasFailed) {
    gpu::limitPictures(64);
    load({"a/one.png"});
    // The limit is not the manager's but holds outside this test too, so it goes back before the
    // checks. Under 64, a picture 100 wide is told as failed though its file can be read.
    gpu::limitPictures(gpu::LARGEST_PICTURE);
    EXPECT_EQ(diary->lines, "-a/one.png\n");
}

}  // namespace
