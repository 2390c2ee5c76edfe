// What the loudspeaker plays. All libraries share it; without a sound device it is silent and nobody notices.
#pragma once

#include <future>

#include "platform/loop/Loop.h"

struct Mix_Chunk;

namespace sound {

// One decoded sound. Large ones are decoded beside the game; who plays one too early waits for it.
class Sound : public Object {
public:
    explicit Sound(std::string file);
    ~Sound() override;
    Mix_Chunk* chunk() const;  // none for a broken file
    double seconds() const;
    std::size_t bytes() const { return file_.size(); }

private:
    std::string file_;
    mutable std::future<Mix_Chunk*> decoding_;
    mutable Mix_Chunk* chunk_ = nullptr;
};

class Mixer : public Object {
public:
    static constexpr int VOICES = 32;
    static Mixer& current() { return loop::shared<Mixer>(); }
    Mixer();
    ~Mixer() override;

    // A number for the calls below, which do nothing once the voice has ended or given way to another. None: every
    // channel plays a loop, and the oldest effect gives way to a new one.
    using Voice = std::uint64_t;
    static constexpr Voice NONE = 0;
    Voice play(const Ref<Sound>& sound, double startSeconds, int loops, double volume);
    void setVolume(Voice voice, double volume);
    void pause(Voice voice);
    void resume(Voice voice);
    void stop(Voice voice);

private:
    struct Channel {
        Ref<Sound> sound;
        Mix_Chunk* part = nullptr;  // begins later than the sound
        Voice voice = NONE;         // a later one has a higher number
        bool endless = false;
    };
    int channelOf(Voice voice) const;  // -1: none
    void halt(int channel);

    std::array<Channel, VOICES> channels_;
    Voice last_ = NONE;
};

}  // namespace sound
