// The sounds as the build has made them, in the player of the game.
#include "art/sounds/Sounds.h"

#include <SDL_mixer.h>

#include <filesystem>

#include "BuildFolder.h"
#include "World.h"
#include "art/Table.h"
#include "art/sounds/Effect.h"
#include "platform/files/Files.h"
#include "platform/sound/Library.h"

namespace {

namespace fs = std::filesystem;

struct SoundsTest : World {
    // Both channels, between -1 and 1.
    static std::array<art::Wave, 2> read(const Ref<Mix_Chunk>& chunk) {
        std::array<art::Wave, 2> channels;
        if (!chunk) return channels;
        const std::span<const std::int16_t> all(reinterpret_cast<const std::int16_t*>(chunk->abuf), chunk->alen / 2);
        for (std::size_t i = 0; i < all.size(); ++i) channels[i % 2].push_back(all[i] / 32768.0);
        return channels;
    }
    static double energy(const art::Wave& wave) {
        return std::inner_product(wave.begin(), wave.end(), wave.begin(), 0.0);
    }
};

TEST_F(SoundsTest, allAreHeardAndNoneHurts) {
    const auto library = make<sound::Library>();
    std::set<std::string> ids;
    for (const auto& entry : fs::directory_iterator(BUILD_FOLDER + "/package/assets/sounds")) {
        const std::string id = entry.path().stem();
        const bool isLoop = entry.path().extension() == ".ogg";
        ids.insert(id);
        const auto sound = make<sound::Sound>(files::read(entry.path()).value());
        library->add(sound, id);
        library->play(id);
        EXPECT_TRUE(library->isPlaying(id)) << id;
        advance(1);
        const auto channels = read(sound->samples());
        library->stop(id);
        for (const art::Wave& wave : channels) {
            const double all = energy(wave);
            ASSERT_GT(all, 0.01) << id;
            EXPECT_LE(std::abs(*std::ranges::max_element(wave, {}, [](double at) { return std::abs(at); })), 0.709)
                << id;
            art::Wave low = wave;
            art::soften(low, 6000);
            EXPECT_LT(all - energy(low), 0.05 * all) << id;
            // Effects end in silence. A loop goes on at its start with a step like those inside it.
            double steps = 0;
            for (std::size_t i = 1; i < wave.size(); ++i) steps += std::abs(wave[i] - wave[i - 1]);
            const double most = isLoop ? 4 * steps / wave.size() : 0.001;
            EXPECT_LT(std::abs(wave.front() - wave.back()), most) << id;
        }
    }
    EXPECT_EQ(ids.size(), 69u);
    for (const art::SoundRow& row : art::parseSounds(art::readTable("sounds.txt"))) EXPECT_TRUE(ids.contains(row.id));
}

TEST_F(SoundsTest, twoRunsGiveTheSameBytes) {
    for (const char* id : {"ZRpoker_my_win", "ZRpoker_music_pirats_loop"}) {
        std::vector<std::string> runs;
        for (int run = 0; run < 2; ++run) {
            const std::string file = art::makeSound(id, testing::TempDir());
            runs.push_back(files::read(file).value());
            fs::remove(file);
        }
        EXPECT_EQ(runs[0], runs[1]) << id;
    }
}

}  // namespace
