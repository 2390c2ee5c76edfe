/*
 * Takes over the platform's log: each line is filtered by Secrets, printed, numbered and put into
 * a queue of limited length, and then "change" is emitted. html() draws whatever the queue holds
 * at that moment.
 */
#include "poker/tracking/LogStore.h"

#include <fmt/format.h>

#include "platform/base/Texts.h"
#include "poker/tracking/Secrets.h"

namespace poker {

std::string LogLine::write() const {
    const double seconds = std::floor(unixTime);
    const std::tm time = loop::localDate(static_cast<std::int64_t>(seconds));
    return fmt::format("{} {}:{:02}:{:02}:{:03} {}: {}", number, time.tm_hour, time.tm_min, time.tm_sec,
                       static_cast<int>((unixTime - seconds) * 1000), channel, text);
}

LogStore::LogStore() {
    base::setLogFilter(&Secrets::clean);
    base::setLogSink([this](std::string_view channel, LogLevel level, std::string_view text) {
        base::printLog(channel, level, text);
        add(channel, level, text);
    });
}

// The sink holds a pointer to this object, so it has to go first.
LogStore::~LogStore() { base::setLogSink({}); }

void LogStore::add(std::string_view channel, LogLevel level, std::string_view text) {
    // The oldest line makes room, but the count runs on: after 5001 lines the queue begins with
    // number 2, so a reader can continue by number.
    if (lines_.size() == MOST) lines_.pop_front();
    lines_.push_back({++count_, loop::unixTime(), level, std::string(channel), std::string(text)});
    emit("change");
}

std::string LogStore::html() const {
    // Indexed by the level's number: a new LogLevel needs its colour here, in the order of the
    // enum.
    static constexpr std::string_view COLOURS[] = {"#333", "#06c", "#777", "#b60", "#c00", "#f0f"};
    std::string page = "<!DOCTYPE html><html><head><meta charset=\"utf-8\"><title>Log</title></head><body><pre>\n";
    for (const LogLine& line : lines_)
        page += fmt::format("<span style=\"color:{}\">{}</span>\n", COLOURS[static_cast<std::size_t>(line.level)],
                            base::escapeMarkup(line.write()));
    return page + "</pre></body></html>\n";
}

}  // namespace poker
