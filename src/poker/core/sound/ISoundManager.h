// Effects, music and the sounds of the table: three managers with their own sounds, volume and gate.
#pragma once

#include "platform/base/Object.h"

namespace sound {
class Sound;
}

namespace poker {

// Everybody plays sounds by the names of Sounds.h.
class ISoundManager {
public:
    virtual ~ISoundManager() = default;
    virtual void addSound(const Ref<sound::Sound>& sound, std::string_view name) = 0;
    virtual void loadSound(const std::string& path, std::string_view name, int buffer = 100) = 0;
    virtual void removeSound(std::string_view name) = 0;
    virtual void removeAll() = 0;

    // These three start nothing while the gate is closed.
    virtual void play(std::string_view name, double volume = 1, double startTime = 0, int loops = 0,
                      bool allowMultiple = false, bool allowInterrupt = true) = 0;
    virtual void playLoop(std::string_view name, double volume = 1, double startTime = 0) = 0;
    virtual void playFx(std::string_view name, double volume = 1, double startTime = 0, int loops = 0) = 0;

    virtual void pause(std::string_view name) = 0;
    virtual void pauseAll() = 0;
    virtual void resume(std::string_view name) = 0;
    virtual void resumeAll() = 0;
    virtual void stop(std::string_view name) = 0;
    virtual void stopAll() = 0;
    virtual bool isExist(std::string_view name) const = 0;
    virtual bool isPlaying(std::string_view name) const = 0;
    virtual bool isPaused(std::string_view name) const = 0;

    virtual bool mute() const = 0;
    virtual void setMute(bool mute) = 0;
    virtual double volume() const = 0;  // the player's own
    virtual void setVolume(double volume) = 0;
    virtual bool playNewSounds() const = 0;
    virtual void setPlayNewSounds(bool play) = 0;

    virtual void fallAsleep() = 0;  // pauses what plays, closes the gate but for loops, which wait
    virtual void wakeUp() = 0;      // resumes and begins these, opens the gate
    virtual double factorVolume() const = 0;
    virtual void setFactorVolume(double factor) = 0;  // beside the player's volume: ducking, ambience
};

class IMusicManager : public ISoundManager {};       // a manager of its own for music
class ITableSoundManager : public ISoundManager {};  // volume() gives what is heard

}  // namespace poker
