#include "platform/sound/Mixer.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include "platform/base/Log.h"

namespace sound {

namespace {

constexpr int RATE = 44100, BYTES_A_FRAME = 4;  // two channels of 16 bits

struct Device {
    Device() {
        if (open()) return;
        SDL_QuitSubSystem(SDL_INIT_AUDIO);  // or the same driver would be tried again
        SDL_SetHint(SDL_HINT_AUDIODRIVER, "dummy");
        if (!open()) base::log("Sound", LogLevel::WARN, "No sound:", SDL_GetError());
    }
    ~Device() {
        Mix_CloseAudio();
        SDL_QuitSubSystem(SDL_INIT_AUDIO);
    }
    static bool open() {
        // SDL chooses its converters at the first use, which fails when two threads come at once.
        SDL_AudioCVT converter;
        SDL_BuildAudioCVT(&converter, AUDIO_S16SYS, 1, RATE, AUDIO_S16SYS, 2, RATE);
        return Mix_OpenAudioDevice(RATE, AUDIO_S16SYS, 2, 1024, nullptr, 0) == 0 && Mix_AllocateChannels(Mixer::VOICES);
    }
};

void openOnce() { static const Device device; }

}  // namespace

Sound::Sound(std::string file) : file_(std::move(file)) {
    openOnce();
    decoding_ = std::async(std::launch::async, [this] {
        Mix_Chunk* chunk = Mix_LoadWAV_RW(SDL_RWFromConstMem(file_.data(), static_cast<int>(file_.size())), 1);
        SDL_TLSCleanup();  // SDL does this only for threads of its own
        return chunk;
    });
}

Sound::~Sound() {
    if (Mix_Chunk* decoded = chunk()) Mix_FreeChunk(decoded);
}

Mix_Chunk* Sound::chunk() const {
    if (decoding_.valid()) chunk_ = decoding_.get();
    return chunk_;
}

double Sound::seconds() const { return chunk() ? chunk()->alen / static_cast<double>(RATE * BYTES_A_FRAME) : 0; }

Mixer::Mixer() { openOnce(); }

Mixer::~Mixer() {
    for (int i = 0; i < VOICES; ++i) halt(i);
}

Mixer::Voice Mixer::play(const Ref<Sound>& sound, double startSeconds, int loops, double volume) {
    Mix_Chunk* chunk = sound->chunk();
    const auto skipped = static_cast<Uint32>(std::clamp(startSeconds, 0.0, 3600.0) * RATE) * BYTES_A_FRAME;
    if (!chunk || skipped >= chunk->alen) return NONE;
    int chosen = -1;
    for (int i = 0; i < VOICES; ++i) {
        const Channel& channel = channels_[static_cast<std::size_t>(i)];
        if (!Mix_Playing(i)) {
            chosen = i;
            break;
        }
        if (!channel.endless && (chosen < 0 || channel.voice < channels_[static_cast<std::size_t>(chosen)].voice))
            chosen = i;
    }
    if (chosen < 0) return NONE;
    halt(chosen);
    Channel& channel = channels_[static_cast<std::size_t>(chosen)];
    channel = {sound, nullptr, ++last_, loops < 0};
    if (skipped > 0) chunk = channel.part = Mix_QuickLoad_RAW(chunk->abuf + skipped, chunk->alen - skipped);
    Mix_PlayChannel(chosen, chunk, loops);
    setVolume(last_, volume);
    return last_;
}

int Mixer::channelOf(Voice voice) const {
    const auto found = voice == NONE ? channels_.end() : std::ranges::find(channels_, voice, &Channel::voice);
    return found == channels_.end() ? -1 : static_cast<int>(found - channels_.begin());
}

void Mixer::setVolume(Voice voice, double volume) {
    if (const int channel = channelOf(voice); channel >= 0)
        Mix_Volume(channel, static_cast<int>(std::lround(volume * MIX_MAX_VOLUME)));
}

void Mixer::pause(Voice voice) {
    if (const int channel = channelOf(voice); channel >= 0) Mix_Pause(channel);
}

void Mixer::resume(Voice voice) {
    if (const int channel = channelOf(voice); channel >= 0) Mix_Resume(channel);
}

void Mixer::stop(Voice voice) {
    if (const int channel = channelOf(voice); channel >= 0) halt(channel);
}

void Mixer::halt(int channel) {
    Mix_HaltChannel(channel);
    Channel& stopped = channels_[static_cast<std::size_t>(channel)];
    if (stopped.part) Mix_FreeChunk(stopped.part);
    stopped = {};
}

}  // namespace sound
