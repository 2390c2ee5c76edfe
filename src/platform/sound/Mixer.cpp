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
        return Mix_OpenAudio(RATE, AUDIO_S16SYS, 2, 1024) == 0 && Mix_AllocateChannels(Mixer::VOICES);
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
    for (int i = 0; i < VOICES; ++i) stop(i);
}

int Mixer::play(const Ref<Sound>& sound, double startSeconds, int loops, double volume) {
    Mix_Chunk* chunk = sound->chunk();
    if (!chunk) return -1;
    int chosen = -1;
    for (int i = 0; i < VOICES; ++i) {
        const Channel& channel = channels_[static_cast<std::size_t>(i)];
        if (!Mix_Playing(i)) {
            chosen = i;
            break;
        }
        if (!channel.endless && (chosen < 0 || channel.order < channels_[static_cast<std::size_t>(chosen)].order))
            chosen = i;
    }
    if (chosen < 0) return -1;
    stop(chosen);
    Channel& channel = channels_[static_cast<std::size_t>(chosen)];
    channel = {sound, nullptr, ++played_, loops < 0};
    const auto skipped = static_cast<Uint32>(startSeconds * RATE) * BYTES_A_FRAME;
    if (skipped > 0 && skipped < chunk->alen)
        chunk = channel.part = Mix_QuickLoad_RAW(chunk->abuf + skipped, chunk->alen - skipped);
    Mix_PlayChannel(chosen, chunk, loops);
    setVolume(chosen, volume);
    return chosen;
}

void Mixer::setVolume(int channel, double volume) {
    if (channel >= 0) Mix_Volume(channel, static_cast<int>(std::lround(volume * MIX_MAX_VOLUME)));
}

void Mixer::pause(int channel) {
    if (channel >= 0) Mix_Pause(channel);
}

void Mixer::resume(int channel) {
    if (channel >= 0) Mix_Resume(channel);
}

void Mixer::stop(int channel) {
    if (channel < 0) return;
    Mix_HaltChannel(channel);
    Channel& stopped = channels_[static_cast<std::size_t>(channel)];
    if (stopped.part) Mix_FreeChunk(stopped.part);
    stopped = {};
}

}  // namespace sound
