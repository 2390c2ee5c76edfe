// The game as the system of the phone sees it: started, sent away, brought back; and what it may know of its device.
#pragma once

#include "platform/base/EventDispatcher.h"

namespace device {

inline constexpr std::string_view INVOKE = "invoke";  // data: Ref<const Invocation>
inline constexpr std::string_view ACTIVATE = "activate";
inline constexpr std::string_view DEACTIVATE = "deactivate";
inline constexpr std::string_view EXITING = "exiting";
inline constexpr std::string_view ACCELERATION = "acceleration";  // the sideways pull in g

struct Invocation {
    std::string reason;  // "standard", "openUrl" or "notification"
    std::vector<std::string> arguments;
};

// What a desktop cannot know, and what a test wants otherwise.
struct Settings {
    std::string name = "Poker", version = "1.0.0";
    std::string language = {};                 // empty: the system's
    double screenWidth = 0, screenHeight = 0;  // 0: the display's
    double dpi = 160;
    std::optional<bool> tablet = {};  // large enough for one; none: as dpi and size say
    std::string server = {};          // asked by the stand-ins for store, social network and push messages
};

// The language as the string tables know it: "zh-CN", "zh-TW", "no" for every Norwegian, else the bare two letters.
std::string tableLanguage(std::string_view systemLanguage);

// An invocation waits until somebody listens, and is sent again, as "standard", after a restart in place.
class Application : public EventDispatcher {
public:
    static Application& current();
    void init() override;

    const Settings& settings() const { return settings_; }
    void setSettings(Settings settings) { settings_ = std::move(settings); }

    void invoke(std::string reason, std::vector<std::string> arguments = {});
    void activate();
    void deactivate();
    // The game was started by a link, "a=1&b=2": the first listener hears of it in place of "standard".
    void startWith(std::string link) { waiting_ = {{"openUrl", {std::move(link)}}}; }
    bool isActive() const { return active_; }
    void exit();  // raises "exiting", then ends the loop

    std::string systemText() const;    // holds "Linux" on a desktop
    std::string platformText() const;  // holds "LNX" there
    std::string language() const;
    double screenWidth() const;  // the full screen in pixels, read at each call
    double screenHeight() const;
    void setScreenSize(double width, double height) {  // the part of it that the game has
        settings_.screenWidth = width, settings_.screenHeight = height;
    }
    double dpi() const { return settings_.dpi; }
    bool isTablet() const;  // by its size: the longer side measures at least 6 inches

    bool openAddress(const std::string& address);  // web pages, the store and mail only
    void setClipboard(const std::string& text);
    std::string clipboard() const;

    // The sideways pull in g; the test value of a device without a sensor.
    double acceleration() const { return acceleration_; }
    void setAcceleration(double g);

    // What only a phone can grant. Kept, so that it can be read back.
    struct Wishes {
        bool staysAwake = false, showsStatistics = false;
        std::string audioMode = "media";  // "ambient": other apps go on playing
    };
    Wishes& wishes() { return wishes_; }

private:
    void deliver();
    void started() { invoke("standard"); }

    Settings settings_;
    std::deque<Invocation> waiting_;
    bool active_ = true;
    double acceleration_ = 0;
    Wishes wishes_;
};

}  // namespace device
