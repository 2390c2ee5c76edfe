// A sound library behind a gate.
#pragma once

#include "platform/sound/Library.h"
#include "poker/core/sound/ISoundManager.h"

namespace poker {

struct DefaultVolumeValues {  // where the player has stored none
    static constexpr double DEFAULT_SOUND_VOLUME = 0.75, DEFAULT_MUSIC_VOLUME = 0.5;
};

// One class for the three interfaces; each mapping makes a manager of its own.
template <class Interface> class BasicSoundManager : public Object, public Interface {
public:
    void addSound(const Ref<sound::Sound>& sound, std::string_view name) override { library_->add(sound, name); }
    // The buffer of the interface is ignored here.
    void loadSound(const std::string& path, std::string_view name, int) override { library_->load(path, name); }
    void removeSound(std::string_view name) override { library_->remove(name); }
    void removeAll() override { library_->removeAll(); }

    // While the gate is closed the call is dropped and not kept for later.
    void play(std::string_view name, double volume, double startTime, int loops, bool allowMultiple,
              bool allowInterrupt) override {
        if (gate_) library_->play(name, {volume, startTime, loops, allowMultiple, allowInterrupt});
    }
    // Goes through play, so the gate holds for loops too. Without allowMultiple, unlike playFx.
    void playLoop(std::string_view name, double volume, double startTime) override {
        play(name, volume, startTime, -1, false, true);
    }
    void playFx(std::string_view name, double volume, double startTime, int loops) override {
        play(name, volume, startTime, loops, true, true);
    }

    // From here to stopAll the gate is not asked: what already plays can still be paused, resumed
    // or stopped while it is closed.
    void pause(std::string_view name) override { library_->pause(name); }
    void pauseAll() override { library_->pauseAll(); }
    void resume(std::string_view name) override { library_->resume(name); }
    void resumeAll() override { library_->resumeAll(); }
    void stop(std::string_view name) override { library_->stop(name); }
    void stopAll() override { library_->stopAll(); }
    // A name counts as existing when the library reports more than zero bytes for it.
    bool isExist(std::string_view name) const override { return library_->bytes(name) > 0; }
    bool isPlaying(std::string_view name) const override { return library_->isPlaying(name); }
    bool isPaused(std::string_view name) const override { return library_->isPaused(name); }

    bool mute() const override { return library_->isMuted(); }
    void setMute(bool mute) override { library_->setMuted(mute); }
    // For the table the factor is multiplied in: a volume of 0.8 at a factor of 0.25 gives 0.2.
    // setVolume takes the value without the factor, so do not feed this result back to it.
    double volume() const override {
        if constexpr (std::same_as<Interface, ITableSoundManager>) return library_->volume() * library_->factor();
        else return library_->volume();
    }
    void setVolume(double volume) override { library_->setVolume(volume); }
    // Needs both an open gate and a library that is not suspended, so it can be false right after
    // setPlayNewSounds(true).
    bool playNewSounds() const override { return gate_ && !library_->isSuspended(); }
    void setPlayNewSounds(bool play) override { gate_ = play; }

    // Leaves gate_ as it is: play still hands its calls to the suspended library.
    void fallAsleep() override { library_->suspend(); }
    // Opens the gate even if setPlayNewSounds(false) had closed it before the sleep.
    void wakeUp() override { library_->restore(), gate_ = true; }
    double factorVolume() const override { return library_->factor(); }
    void setFactorVolume(double factor) override { library_->setFactor(factor); }

private:
    // Made anew for each manager, so stopAll, mute or a factor set on one leaves the others alone.
    Ref<sound::Library> library_ = make<sound::Library>();
    // Closing it silences nothing that already plays.
    bool gate_ = true;
};
using SoundManager = BasicSoundManager<ISoundManager>;
using MusicManager = BasicSoundManager<IMusicManager>;
using TableSoundManager = BasicSoundManager<ITableSoundManager>;

}  // namespace poker
