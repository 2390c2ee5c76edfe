/*
 * Holds what the game knows of its device and passes the system's calls on as events. invoke()
 * only queues; deliver() runs in the input step of the frame and sends what waits once somebody
 * listens. Values from the settings go before those of the system. Addresses are sorted by
 * pageOf() before SDL gets them.
 */
#include "platform/device/Application.h"

#include <SDL.h>
#include <sys/utsname.h>

#include "platform/base/Log.h"
#include "platform/base/Texts.h"
#include "platform/loop/Loop.h"
#include "platform/net/Server.h"

namespace device {

namespace {

// What the system may open in place of an address. No browser reaches a server within this process, but the files
// behind it. Empty: nothing.
std::string pageOf(const std::string& address) {
    const auto web = net::parseAddress(address);
    if (const auto server = web ? net::serverOf(web->host) : nullptr) {
        const std::string file = server->fileOf(web->path);
        // The slashes are put back after encoding, as they separate the folders of the path.
        return file.empty() ? "" : "file://" + base::replaceAll(net::percentEncode(file), "%2F", "/");
    }
    // Plain http passes only to this machine; what does not parse as a web address needs one of
    // the two other schemes.
    const bool isAllowed = web ? web->isSecure() || net::isOwnMachine(web->host)
                               : address.starts_with("market://") || address.starts_with("mailto:");
    return isAllowed ? address : "";
}

}  // namespace

// Cuts off encoding and variant first, then the region: "de_DE.UTF-8" becomes "de_DE" and then
// "de". "zh_HK" gives "zh-TW", and a name such as "C", which has not two letters, gives "en".
std::string tableLanguage(std::string_view system) {
    const std::string_view bare = system.substr(0, system.find_first_of(".@"));
    if (bare.starts_with("zh")) return bare.find("TW") != bare.npos || bare.find("HK") != bare.npos ? "zh-TW" : "zh-CN";
    const std::string two(bare.substr(0, bare.find_first_of("_-")));
    if (two == "nb" || two == "nn") return "no";
    return two.size() == 2 ? two : "en";
}

Application& Application::current() { return loop::shared<Application>(); }

void Application::init() {
    loop::atFrame(loop::FrameStep::INPUT).add(on(this, &Application::deliver));
    loop::Loop::current().atDispose().add(on(this, &Application::started));
    started();
}

void Application::invoke(std::string reason, std::vector<std::string> arguments) {
    waiting_.push_back({std::move(reason), std::move(arguments)});
}

void Application::deliver() {
    // Asked again in each round, because a listener may remove itself while it handles an
    // invocation.
    while (!waiting_.empty() && hasEventListener(INVOKE)) {
        const auto invocation = std::make_shared<const Invocation>(std::move(waiting_.front()));
        // Taken out before the event is sent, so that a listener can call invoke() without
        // disturbing the entry in hand.
        waiting_.pop_front();
        emit(INVOKE, invocation);
    }
}

void Application::activate() {
    // The exchange stores the new state and returns the old, so a repeated call neither reaches
    // the loop nor raises the event.
    if (std::exchange(active_, true)) return;
    loop::Loop::current().setInBackground(false);
    emit(ACTIVATE);
}

void Application::deactivate() {
    if (!std::exchange(active_, false)) return;
    loop::Loop::current().setInBackground(true);
    emit(DEACTIVATE);
}

void Application::exit() {
    emit(EXITING);
    loop::Loop::current().quit();
}

std::string Application::systemText() const {
    utsname system{};
    uname(&system);
    return std::string(system.sysname) + " " + system.release;
}

std::string Application::platformText() const { return "LNX " + settings_.version; }

std::string Application::language() const {
    if (!settings_.language.empty()) return tableLanguage(settings_.language);
    // LC_ALL overrides the others, as is usual for locales; a variable that is set but empty
    // counts as not set.
    for (const char* name : {"LC_ALL", "LC_MESSAGES", "LANG"})
        if (const char* value = std::getenv(name); value && *value) return tableLanguage(value);
    return "en";
}

double Application::screenWidth() const {
    SDL_DisplayMode mode{};
    if (settings_.screenWidth > 0) return settings_.screenWidth;
    // 0 while SDL's video is not started or the display gives no answer.
    return SDL_WasInit(SDL_INIT_VIDEO) && SDL_GetDesktopDisplayMode(0, &mode) == 0 ? mode.w : 0;
}

double Application::screenHeight() const {
    SDL_DisplayMode mode{};
    if (settings_.screenHeight > 0) return settings_.screenHeight;
    return SDL_WasInit(SDL_INIT_VIDEO) && SDL_GetDesktopDisplayMode(0, &mode) == 0 ? mode.h : 0;
}

bool Application::isTablet() const {
    constexpr double TABLET_INCHES = 6;
    // 1920 pixels at 320 dpi are exactly 6 inches and count as a tablet, 1280 are 4 and do not. An
    // unknown size of 0 does not either.
    return settings_.tablet.value_or(std::max(screenWidth(), screenHeight()) / dpi() >= TABLET_INCHES);
}

void Application::setAcceleration(double g) {
    acceleration_ = g;
    emit(ACCELERATION, g);
}

// False both for a refused address and when SDL cannot open the page.
bool Application::openAddress(const std::string& address) {
    const std::string page = pageOf(address);
    if (page.empty()) base::log("Device", LogLevel::WARN, "An address of another kind is not opened.");
    return !page.empty() && SDL_OpenURL(page.c_str()) == 0;
}

void Application::setClipboard(const std::string& text) { SDL_SetClipboardText(text.c_str()); }

std::string Application::clipboard() const {
    // SDL hands over memory that must go back through SDL_free; the text is copied into the result
    // before that happens.
    const std::unique_ptr<char, void (*)(void*)> text(SDL_GetClipboardText(), SDL_free);
    return text ? text.get() : "";
}

}  // namespace device
