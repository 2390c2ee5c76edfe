// The sounds as the build has made them, in the player of the game.
#include "OwnFolder.h"
#include "art/sounds/Sounds.h"

#include <SDL_mixer.h>

#include <atomic>
#include <filesystem>
#include <thread>

#include "BuildFolder.h"
#include "World.h"
#include "art/Table.h"
#include "art/sounds/Effect.h"
#include "art/sounds/Level.h"
#include "platform/files/Files.h"
#include "platform/sound/Library.h"

namespace {

namespace fs = std::filesystem;

struct SoundsTest : World {
    // Plays it and gives both channels, between -1 and 1.
    art::Sound hear(const std::string& id) {
        const std::string file = BUILD_FOLDER + "/package/assets/sounds/" + id;
        // The ogg file is taken where there is one, else the wav. If that cannot be read, value()
        // throws and ends the test.
        const auto bytes = files::read(file + (fs::exists(file + ".ogg") ? ".ogg" : ".wav"));
        const auto sound = make<sound::Sound>(bytes.value());
        library->add(sound, id);
        library->play(id);
        EXPECT_TRUE(library->isPlaying(id)) << id;
        advance(1);
        const Ref<Mix_Chunk> chunk = sound->samples();
        library->stop(id);
        art::Sound channels(2);
        std::vector<std::int16_t> all;
        if (const auto stream = sound->stream()) {
            // Rounded, not cut off, since a length that falls just short of a whole number would
            // lose a frame and the loops are compared to the frame. Two samples, left and right,
            // make one frame.
            all.resize(static_cast<std::size_t>(std::lround(stream->seconds() * sound::Mixer::RATE)) * 2);
            stream->read(all.data(), all.size() * sizeof all[0]);
        } else if (chunk) {
            // alen counts bytes, and each sample has two of them.
            all.resize(chunk->alen / sizeof all[0]);
            std::memcpy(all.data(), chunk->abuf, chunk->alen);
        }
        // Left and right samples alternate, so even places go to the first channel. Dividing by
        // 32768 turns -32768 into -1 and 32767 into just under 1.
        for (std::size_t i = 0; i < all.size(); ++i) channels[i % 2].push_back(all[i] / 32768.0);
        return channels;
    }
    // The sum of the squares, as the wave is multiplied by itself.
    static double energy(const art::Wave& wave) {
        return std::inner_product(wave.begin(), wave.end(), wave.begin(), 0.0);
    }

    Ref<sound::Library> library = make<sound::Library>();
    const std::vector<art::SoundRow> rows = art::parseSounds(art::readTable("sounds.txt"));
};

TEST_F(SoundsTest, allAreHeardAndNoneHurts) {
    for (const art::SoundRow& row : rows) {
        const std::string& id = row.id;
        for (const art::Wave& wave : hear(id)) {
            const double all = energy(wave);
            // An empty wave has no energy and ends the test here, before the lines below ask for
            // its largest, first and last sample.
            ASSERT_GT(all, 0.01) << id;
            // The projection compares sizes without sign but the sample found keeps its own, hence
            // the second abs. The limit lies about 3 dB below full scale.
            EXPECT_LE(std::abs(*std::ranges::max_element(wave, {}, [](double at) { return std::abs(at); })), 0.709)
                << id;
            // soften changes the wave it gets, so it works on a copy. What it takes away may be at
            // most a twentieth of the whole energy.
            art::Wave low = wave;
            art::soften(low, 6000);
            EXPECT_LT(all - energy(low), 0.05 * all) << id;
            // Effects end in silence. A loop goes on at its start with a step like those inside it.
            double steps = 0;
            for (std::size_t i = 1; i < wave.size(); ++i) steps += std::abs(wave[i] - wave[i - 1]);
            // A loop whose samples differ by 0.01 on average may jump by 0.04 from its last sample
            // to its first.
            const double most = row.isLoop() ? 4 * steps / wave.size() : 0.001;
            EXPECT_LT(std::abs(wave.front() - wave.back()), most) << id;
        }
    }
    // A row that is added to the table or lost from it shows here, and this number has to change
    // with it.
    EXPECT_EQ(rows.size(), 69u);
}

// In frames. The first track of a song holds its tempo and its end.
std::size_t lengthOf(std::string_view midi) {
    // Unsigned, because bytes from 128 up would otherwise be negative and spoil the shifts below.
    const auto byte = [&](std::size_t place) { return static_cast<unsigned char>(midi.at(place)); };
    // tempo stands on the first of the three bytes after its mark, end on the mark itself. That
    // mark holds a zero byte, so its length is given.
    const std::size_t tempo = midi.find("\xff\x51\x03") + 3, end = midi.find(std::string_view("\xff\x2f\0", 3));
    // The wait before the end mark is read backwards, seven bits a byte, for as long as the byte
    // before has its top bit set: 0x87 0x40 gives 64 + 7 * 128 = 960 ticks. No other waits are
    // added, so the first track must have none.
    int ticks = byte(end - 1);
    for (std::size_t i = end - 2, shift = 7; byte(i) & 128; --i, shift += 7) ticks |= (byte(i) & 127) << shift;
    const int microseconds = byte(tempo) << 16 | byte(tempo + 1) << 8 | byte(tempo + 2);
    // Bytes 12 and 13 of the header hold the ticks of a quarter note. With 500000 microseconds a
    // quarter, 960 ticks at 480 a quarter last one second.
    return art::samples(1e-6 * microseconds * ticks / (byte(12) << 8 | byte(13)));
}

TEST_F(SoundsTest, loopsLastAsLongAsTheirSongsAndStayBehindTheGame) {
    for (const art::SoundRow& row : rows) {
        if (!row.isLoop()) continue;
        const art::Sound loop = hear(row.id);
        // Compared to the frame, without tolerance, since an error in the length would come back
        // with every round.
        EXPECT_EQ(loop[0].size(), lengthOf(art::readTable("music/" + row.voices[0].song() + ".mid"))) << row.id;
        // Loops that play in the room are held 2 lower than the others.
        EXPECT_NEAR(art::loudness(loop), row.plays("room") ? -22 : -20, 1) << row.id;
    }
}

TEST_F(SoundsTest, shortWordsAndChipsAreClear) {
    struct Short {
        std::string id;
        double level, tolerance = 1;
    };
    // Rows without a third number keep the tolerance of 1; the last four are allowed 3.
    for (const auto& [id, level, tolerance] : {Short{"ZRpoker_my_move_07", -16},
                                               {"ZRpoker_another_win_02", -16},
                                               {"ZRpoker_enter_to_lobby", -16},
                                               {"ZRpoker_my_win", -14},
                                               {"ZRpoker_round_2_win", -14},
                                               {"ZRpoker_big_win_braslet", -14},
                                               {"ZRpoker_jackpot_win_v2", -14},
                                               {"ZRpoker_new_cards_razdacha", -15, 3},
                                               {"ZRpoker_flop_tern_card_01", -15, 3},
                                               {"ZRpoker_call_bet", -15, 3},
                                               {"ZRpoker_allin_emotions", -15, 3}})
        EXPECT_NEAR(art::loudest(hear(id)), level, tolerance) << id;
}

// It is unpacked on the device's own thread.
TEST_F(SoundsTest, musicIsHeardAndEndsAfterItsRounds) {
    const auto music = make<sound::Sound>(BUILD_FOLDER + "/package/assets/sounds/ZRpoker_my_win.ogg", 1);
    // Reads a given time from a fresh stream that starts at from and plays so many rounds.
    const auto read = [&](double from, int rounds, double seconds) {
        std::vector<std::int16_t> samples(static_cast<std::size_t>(seconds * sound::Mixer::RATE) * 2);
        const auto stream = music->stream();
        stream->prepare(from, rounds);
        stream->read(samples.data(), samples.size() * sizeof samples[0]);
        return samples;
    };
    const double from = music->seconds() - 0.1;
    // 0.3 seconds are asked of two rounds that last 0.1 each, so all falls into three parts: the
    // end of the music, the same again, and silence. The second round thus starts at from and not
    // at the beginning.
    const auto once = read(from, 1, 0.1), all = read(from, 2, 0.3);
    // The music must not be silent here, or the comparison below would hold for zeros too.
    EXPECT_NE(std::ranges::count(once, 0), once.size());
    EXPECT_TRUE(std::ranges::equal(once, std::span(all).subspan(once.size(), once.size())));
    EXPECT_EQ(std::ranges::count(std::span(all).last(once.size()), 0), once.size());

    library->add(music, "music");
    library->playLoop("music");
    // Static, because a callback for C cannot capture anything, and atomic, because it is set on
    // the device's thread and read on this one.
    static std::atomic<bool> isHeard;
    Mix_SetPostMix(
        [](void*, Uint8* bytes, int count) { isHeard = isHeard || std::any_of(bytes, bytes + count, std::identity()); },
        nullptr);
    // Real time has to pass here, as advance() moves the loop's clock and not the device. It waits
    // five seconds at most and stops as soon as something is heard.
    for (int i = 0; i < 500 && !isHeard; ++i) std::this_thread::sleep_for(std::chrono::milliseconds(10));
    Mix_SetPostMix(nullptr, nullptr);
    EXPECT_TRUE(isHeard);
}

TEST_F(SoundsTest, twoRunsGiveTheSameBytes) {
    const OwnFolder folder;
    for (const char* id : {"ZRpoker_my_win", "ZRpoker_music_looped_for_lobby"}) {
        std::vector<std::string> runs;
        for (int run = 0; run < 2; ++run) {
            // The bytes are read before the next run starts, since both runs make the same sound
            // in the same folder.
            runs.push_back(files::read(art::makeSound(id, folder)).value());
        }
        EXPECT_EQ(runs[0], runs[1]) << id;
    }
}

}  // namespace
