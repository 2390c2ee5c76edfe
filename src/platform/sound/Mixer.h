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

    // The channel, or -1 when every other one is a loop. The oldest effect gives way.
    int play(const Ref<Sound>& sound, double startSeconds, int loops, double volume);
    void setVolume(int channel, double volume);
    void pause(int channel);
    void resume(int channel);
    void stop(int channel);

private:
    struct Channel {
        Ref<Sound> sound;
        Mix_Chunk* part = nullptr;  // begins later than the sound
        std::uint64_t order = 0;
        bool endless = false;
    };
    std::array<Channel, VOICES> channels_;
    std::uint64_t played_ = 0;
};

}  // namespace sound
