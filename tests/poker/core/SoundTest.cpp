/*
 * Checks the volume, gating and looping rules of the sound managers, first on managers made
 * directly and then through an injector. The injector tests make theirs the current one before
 * they call the static functions of Sounds, then read the effect off the music manager it holds.
 * Simulated time drives the service that lowers the music. The last test compares the sound names
 * with the files in the build folder.
 */
#include <filesystem>

#include "BuildFolder.h"
#include "Sounds.h"
#include "World.h"
#include "platform/base/Injector.h"
#include "poker/core/sound/MuteMusicService.h"
#include "poker/core/sound/SoundManager.h"
#include "poker/core/sound/Sounds.h"

namespace poker::soundTest {
namespace {

using SoundTest = World;

TEST_F(SoundTest, TheTableIsAsLoudAsVolumeTimesFactor) {
    TableSoundManager table;
    struct Case {
        double volume, factor, heard;
    };
    for (const Case& c : {Case{0.75, 0.25, 0.1875}, Case{0.75, 0.1, 0.075}, Case{0.5, 0.1, 0.05}}) {
        table.setVolume(c.volume);
        table.setFactorVolume(c.factor);
        // The product can miss the decimal literal by a rounding error, as with 0.75 times 0.1, so
        // this compares within a few units in the last place.
        EXPECT_DOUBLE_EQ(table.volume(), c.heard);
    }
    MusicManager music;
    music.setVolume(0.5);
    music.setFactorVolume(0.2);
    EXPECT_EQ(music.volume(), 0.5);  // what is stored as the player's choice
}

TEST_F(SoundTest, AClosedGateStartsNothingAndStillResumes) {
    SoundManager effects;
    ISoundManager& manager = effects;
    for (const char* name : {"a", "b", "c"}) manager.addSound(make<sound::Sound>(wav(1)), name);
    manager.playLoop("a");
    manager.playLoop("b");
    manager.pause("b");
    // Sleep holds back new starts and keeps the state of old sounds: "a" plays again after waking,
    // "b" is still paused, and "c" is dropped rather than queued.
    manager.fallAsleep();
    manager.play("c");
    manager.playFx("c");
    manager.wakeUp();
    EXPECT_TRUE(manager.isPlaying("a"));
    EXPECT_TRUE(manager.isPaused("b"));
    EXPECT_FALSE(manager.isPlaying("c"));
    manager.setPlayNewSounds(false);
    // Barring new sounds does not bar resuming, because "b" had already been started.
    manager.resume("b");
    EXPECT_TRUE(manager.isPlaying("b"));
}

TEST_F(SoundTest, TheLobbyPlaysOneLoopAtATime) {
    const auto injector = make<Injector>();
    Injector::setCurrent(injector.get());
    injector->map<IMusicManager, MusicManager>();
    const auto music = injector->get<IMusicManager>();
    const std::vector<std::string_view> loops = Sounds::getMusic();
    for (const std::string_view id : loops) music->addSound(make<sound::Sound>(wav(1)), id);
    const auto playing = [&] {
        std::string all;
        // Joins the indices of the playing loops, so two at once would read "01".
        for (std::size_t i = 0; i < loops.size(); ++i) all += music->isPlaying(loops[i]) ? std::to_string(i) : "";
        return all;
    };
    Sounds::setLobbyMusic(loops[0], false);
    EXPECT_EQ(playing(), "");
    Sounds::setLobbyMusic(loops[0], true);
    // With false, a new loop starts only if the former one was playing. Loop 1 therefore takes
    // over from loop 0, while loop 2, set after a pause, is remembered but stays silent.
    Sounds::setLobbyMusic(loops[1], false);
    EXPECT_EQ(playing(), "1");
    music->pause(loops[1]);
    Sounds::setLobbyMusic(loops[2], false);
    EXPECT_EQ(playing(), "");
    EXPECT_EQ(Sounds::lobbyMusic(), loops[2]);
}

TEST_F(SoundTest, TheLobbysMusicStaysLowUntilTheLatestEnd) {
    const auto injector = make<Injector>();
    Injector::setCurrent(injector.get());
    injector->map<IMusicManager, MusicManager>();
    injector->map<MuteMusicService>();
    const auto music = injector->get<IMusicManager>();
    const auto service = injector->get<MuteMusicService>();
    const std::string_view loop = Sounds::getMusic().front();
    music->addSound(make<sound::Sound>(wav(1)), loop);
    service->muteOnTime(1000);
    EXPECT_EQ(music->factorVolume(), 1);  // nothing plays
    Sounds::setLobbyMusic(loop, true);
    service->muteOnTime(10000);
    advance(2000);
    // This ends at 6000 ms, before the 10000 already asked for, so the music is still low at 9900.
    // The next request moves the end to 10900: low at 10800, back to full at 11000.
    service->muteOnTime(4000);
    advance(7900);
    EXPECT_EQ(music->factorVolume(), 0.2);
    service->muteOnTime(1000);
    advance(900);
    EXPECT_EQ(music->factorVolume(), 0.2);
    advance(200);
    EXPECT_EQ(music->factorVolume(), 1);
}

TEST_F(SoundTest, EveryNameHasItsFile) {
    std::set<std::string> files, names;
    // Comparing sets catches both a file without a name and a name without a file; the extension
    // does not count.
    for (const auto& entry : std::filesystem::directory_iterator(BUILD_FOLDER + "/package/assets/sounds"))
        files.insert(entry.path().stem());
    for (const std::string_view id : Sounds::getSounds()) names.emplace(id);
    EXPECT_EQ(files, names);
}

}  // namespace
}  // namespace poker::soundTest
