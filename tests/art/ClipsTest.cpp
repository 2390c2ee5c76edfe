// The animations as the build has made them, in the player of the game.
#include "OwnFolder.h"
#include "art/clips/Clips.h"

#include "BuildFolder.h"
#include "ScreenWorld.h"
#include "platform/clips/Clip.h"
#include "platform/files/Files.h"

#include <filesystem>

namespace {

struct ClipsTest : ScreenWorld {
    Ref<const clips::Timeline> load(const std::string& name, std::size_t timeline) {
        const auto bundle = make<clips::Bundle>();
        bundle->convert(files::read(BUILD_FOLDER + "/package/assets/gaf/" + name + ".zip").value_or(""));
        advance(20);
        return bundle->timeline(timeline);
    }
    // Clears the stage first, so the picture holds this one clip and two frames can be compared
    // pixel by pixel. Frames are counted from 1.
    Ref<gpu::Bitmap> frame(const Ref<const clips::Timeline>& timeline, double number, double scale = 1) {
        stage->removeChildren(true);
        const auto clip = make<clips::Clip>(timeline);
        clip->setScale(scale);
        clip->goTo(number);
        stage->addChild(clip);
        return picture();
    }
};

// The mean difference of the colours, in steps of 256.
double difference(const gpu::Bitmap& a, const gpu::Bitmap& b) {
    // Alpha is left out. Both pictures must have the same size, since b is read at the places of
    // a. If one colour differs by 30 everywhere and the others agree, the result is 10.
    double sum = 0;
    for (int y = 0; y < a.height(); ++y)
        for (int x = 0; x < a.width(); ++x)
            for (const int shift : {0, 8, 16})
                sum +=
                    std::abs(static_cast<int>(a.at(x, y) >> shift & 255) - static_cast<int>(b.at(x, y) >> shift & 255));
    return sum / (3 * a.width() * a.height());
}

// A popup that waits for the last frame, or looks for a part that is not there, never goes on.
TEST_F(ClipsTest, eachHasItsFramesAndPartsAndPlaysToItsEnd) {
    struct Expected {
        const char* name;
        std::size_t timeline;
        int frames;
        std::vector<std::string> parts;
    };
    std::vector<std::string> puzzle = {"mcBtnClose", "mcBottomPanel_ru", "mcBottomPanel_en", "mcFinalPanel_ru",
                                       "mcFinalPanel_en"};
    // Each group brings a name, a check mark and nine pieces, so with the five panels and buttons
    // above 38 parts are looked for.
    for (const std::string group : {"first", "second", "third"}) {
        puzzle.push_back("mcName_" + group), puzzle.push_back("mcCheck_" + group);
        for (const char piece : std::string("123456789")) puzzle.push_back("mcPuzzle_" + group + "_" + piece);
    }
    const Expected all[] = {
        {"get-bracelet-ani", 0, 95, {}},
        {"get-status-ani", 1, 40, {"mcBg", "mcTxtCongrats", "mcCard", "mcTxtNewStatus", "mcBtnBonuses", "mcBtnClose"}},
        {"slot-button-blink-ani", 0, 30, {}},
        {"halloween", 1, 2, puzzle},
        {"gacha-machine-ani", 0, 168, {"spinScreen"}},
        {"bling", 0, 24, {}},
        {"change-chest-ani", 0, 32, {}}};
    for (const auto& [name, index, frames, parts] : all) {
        const auto timeline = load(name, index);
        ASSERT_TRUE(timeline) << name;
        const auto clip = make<clips::Clip>(timeline);
        EXPECT_EQ(clip->frameCount(), frames) << name;
        for (const std::string& part : parts) EXPECT_TRUE(clip->child(part)) << name << ' ' << part;
        stage->addChild(clip);
        // Without this the clip would begin again after its last frame, and neither the frame nor
        // the stop could be checked below.
        clip->setLoop(false);
        clip->playAll();
        // At 24 frames a second, 95 frames take about 3958 ms; the 100 ms on top let the last
        // frame arrive.
        advance(frames * 1000 / 24.0 + 100);
        EXPECT_EQ(clip->currentFrame(), frames) << name;
        EXPECT_FALSE(clip->isPlaying()) << name;
    }
    // These parts lie deeper, winState inside spinScreen and both ends inside winState, so the
    // search by name above does not reach them. The assertion comes first because the next line
    // goes through both.
    const auto screen = make<clips::Clip>(load("gacha-machine-ani", 0))->child("spinScreen");
    ASSERT_TRUE(screen && screen->child("winState"));
    for (const char* end : {"animation_true", "animation_false"}) EXPECT_TRUE(screen->child("winState")->child(end));
}

// They lie on their buttons all the time.
TEST_F(ClipsTest, lightOnButtonsComesFromNothingAndGoes) {
    // Taken before any clip is on the stage, as the measure for a frame that shows nothing.
    const auto empty = picture();
    for (const char* name : {"slot-button-blink-ani", "bling"}) {
        const auto timeline = load(name, 0);
        EXPECT_EQ(difference(*frame(timeline, 1), *empty), 0) << name;
        // The middle frame has to be seen, or a clip that is empty throughout would pass the two
        // checks for nothing. The mean is taken over the whole stage, so a small clip gives a
        // small number.
        EXPECT_GT(difference(*frame(timeline, timeline->frames / 2), *empty), 0.5) << name;
        EXPECT_EQ(difference(*frame(timeline, timeline->frames), *empty), 0) << name;
    }
    EXPECT_EQ(difference(*frame(load("change-chest-ani", 0), 32), *empty), 0);
}

// The popup jumps from the last frame to the 35th for as long as it is open.
TEST_F(ClipsTest, theWonBraceletShinesWithoutAJump) {
    const auto timeline = load("get-bracelet-ani", 0);
    // Frame 35 is the measure, as it follows frame 95 when the popup jumps back. Frame 65, halfway
    // between them, must differ clearly; otherwise a clip that stands still would pass as well.
    const auto again = frame(timeline, 35, 0.2);
    EXPECT_LT(difference(*frame(timeline, 95, 0.2), *again), 0.3);
    EXPECT_GT(difference(*frame(timeline, 65, 0.2), *again), 0.6);
}

TEST_F(ClipsTest, twoRunsGiveTheSameBytes) {
    const OwnFolder folder;
    std::vector<std::string> runs;
    // Each run builds its film anew and writes to another name, so neither leftovers of the first
    // run nor the file's name may get into the bytes. A file that cannot be read throws at
    // value(), so two failures do not count as equal.
    for (const char* name : {"/first.zip", "/second.zip"}) {
        art::Film film;
        art::eventButton(film);
        const std::string file = folder + name;
        film.write(file);
        runs.push_back(files::read(file).value());
    }
    EXPECT_EQ(runs[0], runs[1]);
}

}  // namespace
