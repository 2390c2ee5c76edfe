#include <SDL_mixer.h>

#include "Sounds.h"
#include "World.h"
#include "platform/base/Log.h"
#include "platform/sound/Library.h"

namespace {

struct LibraryTest : World {
    Ref<sound::Library> library = make<sound::Library>();
    void SetUp() override {
        for (const char* name : {"a", "b"}) library->add(make<sound::Sound>(wav(1)), name);
    }
};

TEST_F(LibraryTest, TheBackgroundResumesOnlyWhatItPaused) {
    library->playLoop("a");
    library->play("b");
    advance(400);
    library->pause("b");
    library->suspend();
    library->play("b");
    advance(5000);
    EXPECT_FALSE(library->isPlaying("a"));
    library->restore();
    EXPECT_TRUE(library->isPlaying("a"));
    EXPECT_TRUE(library->isPaused("b"));
    library->resumeAll();
    advance(590);
    EXPECT_TRUE(library->isPlaying("b"));
    advance(20);
    EXPECT_FALSE(library->isPlaying("b"));
    EXPECT_TRUE(library->isPlaying("a"));
}

TEST_F(LibraryTest, LoopsThatAreAskedForInTheBackgroundBeginAfterwards) {
    const struct {
        std::function<void()> before, meanwhile;
        bool isHeard;
    } cases[]{
        {[] {}, [&] { library->playLoop("a"); }, true},
        {[] {}, [&] { library->playLoop("a"), library->stop("a"); }, false},
        {[] {}, [&] { library->playLoop("a"), library->pause("a"); }, false},
        {[] {}, [&] { library->play("a"); }, false},
        {[&] { library->playLoop("a"), library->pause("a"); }, [&] { library->resume("a"); }, true},
        {[&] { library->playLoop("a"); }, [&] { library->pause("a"); }, false},
    };
    for (const auto& c : cases) {
        c.before();
        library->suspend();
        c.meanwhile();
        EXPECT_FALSE(library->isPlaying("a"));
        library->restore();
        EXPECT_EQ(library->isPlaying("a"), c.isHeard) << &c - cases;
        library->stopAll();
    }
}

TEST_F(LibraryTest, AFactorNeverChangesTheVolume) {
    library->setVolume(0.5);
    library->setFactor(0.2);
    library->setFactor(std::nan(""));
    EXPECT_DOUBLE_EQ(library->output(), 0.1);
    EXPECT_EQ(library->volume(), 0.5);
    library->setFactor(9);
    EXPECT_EQ(library->output(), 1);
}

TEST_F(LibraryTest, PlayingAgainStartsAnewUnlessToldOtherwise) {
    library->play("a");
    advance(600);
    library->play("a");
    advance(600);
    EXPECT_TRUE(library->isPlaying("a"));
    library->play("a", {.allowInterrupt = false});
    advance(600);
    EXPECT_FALSE(library->isPlaying("a"));
    base::setLogSink([](auto, auto, auto) {});
    library->play("unknown");
    library->stop("unknown");
    base::setLogSink(nullptr);
}

// Its samples come later; until then a voice is told what to do like every other.
TEST_F(LibraryTest, ASoundBeginsOnceItIsDecoded) {
    const auto loop = make<sound::Sound>(wav(1)), effect = make<sound::Sound>(wav(1));
    library->add(loop, "loop"), library->add(effect, "effect");
    library->playLoop("loop");
    library->play("effect");
    library->play("a"), library->pause("a");
    library->play("b"), library->stop("b");
    EXPECT_TRUE(library->isPlaying("effect"));
    EXPECT_EQ(Mix_Playing(-1), 0);
    advance(1);
    EXPECT_EQ(Mix_Playing(-1), 3);
    EXPECT_EQ(Mix_Paused(-1), 1);
    library->pauseAll();
    EXPECT_TRUE(loop->samples());
    library->stopAll();
    EXPECT_FALSE(loop->samples());
    EXPECT_TRUE(effect->samples());
}

TEST_F(LibraryTest, PreparedSoundsNeedNoDecoding) {
    base::setLogSink([](auto, auto, auto) {});
    const auto broken = make<sound::Sound>("no sound"), effect = make<sound::Sound>(wav(1));
    library->add(broken, "broken"), library->add(effect, "effect");
    for (const char* name : {"broken", "effect", "unknown"}) library->prepare(name);
    advance(1);
    library->play("broken"), library->play("effect");
    EXPECT_EQ(Mix_Playing(-1), 1);
    EXPECT_FALSE(library->isPlaying("broken"));
    base::setLogSink(nullptr);
}

TEST_F(LibraryTest, StopsNoVoiceOfAnother) {
    const auto other = make<sound::Library>();
    library->play("a");
    for (int i = 0; i < sound::Mixer::VOICES; ++i) {  // the last one takes the effect's place
        other->add(make<sound::Sound>(wav(0.1)), std::to_string(i));
        other->playLoop(std::to_string(i));
    }
    advance(1);
    library->stopAll();
    EXPECT_EQ(Mix_Playing(-1), sound::Mixer::VOICES);
}

}  // namespace
