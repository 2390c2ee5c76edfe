// Named sounds with a volume of their own: effects, music, or the table.
#pragma once

#include "platform/sound/Mixer.h"

namespace sound {

// Several libraries play side by side and never touch each other's sounds. An unknown name is logged once and does
// nothing. What plays is known by the clock, so that all is the same without a sound device.
class Library : public Object {
public:
    ~Library() override;

    void add(const Ref<Sound>& sound, std::string_view name) { sounds_[std::string(name)] = sound; }
    bool load(const std::string& path, std::string_view name);  // false when there is no such file, or nothing in it
    void prepare(std::string_view name);  // an effect that must be heard at once, also the first time
    void remove(std::string_view name);
    void removeAll();
    bool has(std::string_view name) const { return sounds_.contains(name); }

    struct Play {
        double volume = 1, startMs = 0;
        int loops = 0;               // more times than once; -1: for ever
        bool allowMultiple = false;  // a second copy sounds
        bool allowInterrupt = true;  // playing again starts anew; otherwise the running one stays
    };
    void play(std::string_view name, const Play& how);
    void play(std::string_view name, double volume = 1) { play(name, {.volume = volume}); }
    void playLoop(std::string_view name, double volume = 1) { play(name, {.volume = volume, .loops = -1}); }
    void playFx(std::string_view name, double volume = 1) { play(name, {.volume = volume, .allowMultiple = true}); }

    void pause(std::string_view name);
    void resume(std::string_view name);  // from its place
    void stop(std::string_view name);
    void pauseAll();
    void resumeAll();
    void stopAll();
    // For the background: nothing is heard until restore(), which resumes what suspend() paused, and begins the loops
    // that were asked for meanwhile. Single sounds are dropped.
    void suspend();
    void restore();
    bool isSuspended() const { return suspended_; }

    bool isPlaying(std::string_view name) const;
    bool isPaused(std::string_view name) const;
    std::size_t bytes(std::string_view name) const;  // 0 when unknown; a file is there as a whole or not at all

    // What is heard: the sound's volume times these two, at once also for what is playing.
    double volume() const { return volume_; }
    void setVolume(double volume);
    double factor() const { return factor_; }
    void setFactor(double factor);
    bool isMuted() const { return muted_; }
    void setMuted(bool muted);  // muted sounds keep running
    double output(double soundVolume = 1) const;

private:
    struct Voice {
        std::string name;
        Mixer::Voice playing;
        double volume, endsAt;                   // of the loop's clock
        double left = 0;                         // while it is paused
        bool paused = false, suspended = false;  // until restore()
    };
    template <class Action> void each(std::string_view name, Action&& action);
    void pause(Voice& voice);
    void suspend(Voice& voice);
    void resume(Voice& voice);
    void apply();

    std::map<std::string, Ref<Sound>, std::less<>> sounds_;
    std::vector<Voice> voices_;
    double volume_ = 1, factor_ = 1;
    bool muted_ = false, suspended_ = false;
};

}  // namespace sound
