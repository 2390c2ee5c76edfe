// The small values that the game keeps on the device between runs.
#pragma once

#include "platform/base/Injector.h"
#include "platform/base/Numbers.h"
#include "platform/base/Value.h"

namespace poker {

// Everything is kept as a text: flags as "true" and "false", numbers as their shortest text. What the disk does not
// take holds until the run ends.
class IVeltoStorage : public Object {
public:
    template <class T> void putData(std::string_view key, const T& value) {
        if constexpr (std::same_as<T, bool>) write(key, value ? "true" : "false");
        else if constexpr (std::is_arithmetic_v<T>) write(key, base::numberText(static_cast<double>(value)));
        else write(key, value);
    }
    virtual std::optional<std::string> getData(std::string_view key) const = 0;
    bool getFlag(std::string_view key, bool missing) const;        // only "true" counts as set
    double getNumber(std::string_view key, double missing) const;  // also for what is no number

    virtual bool hasData(std::string_view key) const = 0;
    virtual void deleteData(std::string_view key) = 0;
    virtual void clear() = 0;  // all that the application has stored, whoever did

protected:
    virtual void write(std::string_view key, std::string_view text) = 0;
};

// The keys that several share.
struct VeltoStorageKeys {
    static constexpr std::string_view MUTE_MUSIC = "muteMusic", MUTE_SOUNDS = "muteSounds",
                                      MUSIC_VOLUME = "musicVolume", SOUND_VOLUME = "soundVolume",
                                      CAN_CHANGE_FB_USER = "canChangeFbUser", USER_ID = "userId", SOC_ID = "socId",
                                      FB_LOGIN = "fbLogin", SESSION_KEY = "sessionKey",
                                      PUSH_NOTIFICATIONS = "pushNotifications", DEVICE_TOKEN = "deviceToken",
                                      FB_ACCESS_TOKEN = "fbAccessToken", PARAMS = "params",
                                      GUEST_USER_ID = "guestUserId", FB_USER_ID = "fbUserId", ERROR_EXIT = "errorExit";
};

struct StorageUtil {
    static Value getStorageData(const IVeltoStorage& storage);  // for the log: never a token or a session key
};

}  // namespace poker
