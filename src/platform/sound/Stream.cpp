/*
 * Unpacks Vorbis files piece by piece into 16 bit samples. open() accepts just what fits the
 * device unconverted, prepare() sets the start and the number of rounds, and then read() fills
 * buffers, going back to the start at an end until the rounds are used up.
 */
#include "platform/sound/Stream.h"

#include <SDL.h>
#include <vorbis/vorbisfile.h>

#include "platform/sound/Mixer.h"

namespace sound {

namespace {

SDL_RWops* opened(void* file) { return static_cast<SDL_RWops*>(file); }

constexpr ov_callbacks READS{
    [](void* to, std::size_t size, std::size_t count, void* file) { return SDL_RWread(opened(file), to, size, count); },
    [](void* file, ogg_int64_t offset, int from) { return SDL_RWseek(opened(file), offset, from) < 0 ? -1 : 0; },
    [](void* file) { return SDL_RWclose(opened(file)); },
    [](void* file) { return static_cast<long>(SDL_RWtell(opened(file))); }};

}  // namespace

struct Stream::File : OggVorbis_File {
    ~File() { ov_clear(this); }
};

Ref<Stream> Stream::open(SDL_RWops* file) {
    if (!file) return nullptr;
    const auto vorbis = std::make_shared<File>();
    if (ov_open_callbacks(file, vorbis.get(), nullptr, 0, READS) != 0) {
        // After a failure vorbisfile leaves the file open, so it is closed here; otherwise
        // ov_clear() closes it through READS.
        SDL_RWclose(file);
        return nullptr;
    }
    const vorbis_info* info = ov_info(vorbis.get(), -1);
    const bool isPlayable = info && info->rate == Mixer::RATE && info->channels == 2;
    return isPlayable ? Ref<Stream>(new Stream(vorbis)) : nullptr;
}

double Stream::seconds() const { return std::max(0.0, ov_time_total(file_.get(), -1)); }

void Stream::prepare(double startSeconds, int rounds) {
    start_ = startSeconds, rounds_ = rounds;
    ov_time_seek(file_.get(), start_);
}

void Stream::read(void* samples, std::size_t bytes) noexcept {
    auto* to = static_cast<char*>(samples);
    bool isNewRound = false;
    while (bytes > 0 && rounds_ != 0) {
        const long got =
            ov_read(file_.get(), to, static_cast<int>(bytes), SDL_BYTEORDER == SDL_BIG_ENDIAN, 2, 1, nullptr);
        if (got > 0) {
            to += got, bytes -= static_cast<std::size_t>(got);
            isNewRound = false;
        } else if (got != OV_HOLE) {
            // With 2 rounds the first end leaves 1 and seeks back, the second leaves 0 and ends
            // the loop; -1 is not counted down.
            if (rounds_ > 0) --rounds_;
            // A second end without a sample in between would repeat for ever, so the rounds are
            // cut short.
            if (std::exchange(isNewRound, true) || ov_time_seek(file_.get(), start_) != 0) rounds_ = 0;  // it is broken
        }
    }
    std::memset(to, 0, bytes);
}

}  // namespace sound
