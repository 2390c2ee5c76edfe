// The log, as all features write it.
#pragma once

#include "platform/base/EventDispatcher.h"
#include "platform/base/Log.h"

namespace poker {

// One call makes one line, its values joined by blanks; the forms with "ch" put it into a channel. Raises "change"
// after each line. Nothing here fails.
class ILoggerService : public EventDispatcher {
public:
    // The templates below do not emit it: that is the duty of whoever implements write().
    static constexpr std::string_view CHANGE = "change";

    // The forms without a channel hand an empty one to write().
    template <class... Values> void log(const Values&... values) { say(LogLevel::LOG, {}, values...); }
    template <class... Values> void info(const Values&... values) { say(LogLevel::INFO, {}, values...); }
    template <class... Values> void debug(const Values&... values) { say(LogLevel::DEBUG, {}, values...); }
    template <class... Values> void error(const Values&... values) { say(LogLevel::ERROR, {}, values...); }
    template <class... Values> void fatal(const Values&... values) { say(LogLevel::FATAL, {}, values...); }
    template <class... Values> void warn(const Values&... values) { say(LogLevel::WARN, {}, values...); }

    using Channel = std::string_view;
    // The name stays apart from the line: logch("Shop", "sold", 5) calls write() with the channel
    // "Shop" and the line "sold 5".
    template <class... Values> void logch(Channel name, const Values&... values) {
        say(LogLevel::LOG, name, values...);
    }
    template <class... Values> void infoch(Channel name, const Values&... values) {
        say(LogLevel::INFO, name, values...);
    }
    template <class... Values> void debugch(Channel name, const Values&... values) {
        say(LogLevel::DEBUG, name, values...);
    }
    template <class... Values> void errorch(Channel name, const Values&... values) {
        say(LogLevel::ERROR, name, values...);
    }
    template <class... Values> void fatalch(Channel name, const Values&... values) {
        say(LogLevel::FATAL, name, values...);
    }
    template <class... Values> void warnch(Channel name, const Values&... values) {
        say(LogLevel::WARN, name, values...);
    }

    // Templates cannot be virtual, so all forms come down to this one call, the only one to
    // implement for a new log. The channel is a view of the caller's text: copy it if it is to be
    // kept after the return. The line is handed over and may be moved.
    virtual void write(LogLevel level, std::string_view channel, std::string line) = 0;

private:
    // The line is put together before write() sees the level, so even a line that write() drops
    // has cost its making.
    template <class... Values> void say(LogLevel level, std::string_view channel, const Values&... values) {
        write(level, channel, base::logLine(values...));
    }
};

}  // namespace poker
