/*
 * Sends each line from the game thread through the filter and then to one place: the sink if one
 * is set, else printLog(). logOnce() goes the same way after a check against the lines seen in
 * this run. filter and sink have no lock, so writeLog() throws on another thread.
 */
#include "platform/base/Log.h"

#include <cxxabi.h>
#include <spdlog/sinks/stdout_color_sinks.h>
#include <spdlog/spdlog.h>

#include <thread>

namespace base {

namespace {

std::function<std::string(std::string_view)> filter;
LogSink sink;
const std::thread::id gameThread = std::this_thread::get_id();

}  // namespace

void printLog(std::string_view channel, LogLevel level, std::string_view line) {
    static const auto logger = [] {
        auto made = spdlog::stderr_color_mt("game");
        made->set_pattern("%H:%M:%S.%e %^%L%$ %v");
        made->set_level(spdlog::level::trace);
        return made;
    }();
    // In the order of LogLevel, which is the index: LOG is 0 and gives trace, DEBUG is 2 and gives
    // debug.
    constexpr spdlog::level::level_enum LEVELS[] = {spdlog::level::trace, spdlog::level::info, spdlog::level::debug,
                                                    spdlog::level::warn,  spdlog::level::err,  spdlog::level::critical};
    logger->log(LEVELS[static_cast<std::size_t>(level)], "{}: {}", channel, line);
}

void writeLog(std::string_view channel, LogLevel level, std::string line) {
    if (std::this_thread::get_id() != gameThread)  // filter and sink belong to the game
        throw std::logic_error("A log line from work beside the loop: " + line);
    if (filter) line = filter(line);
    if (sink) sink(channel, level, line);
    else printLog(channel, level, line);
}

void logOnce(std::string_view channel, LogLevel level, std::string line) {
    static std::set<std::string> seen;
    if (seen.insert(std::string(channel) + ' ' + line).second) writeLog(channel, level, std::move(line));
}

std::string typeText(const char* type) {
    int failed = 0;
    // The readable name comes from malloc, so free() is its deleter. It is null when type is no
    // mangled name, and then type itself is the answer.
    const std::unique_ptr<char, void (*)(void*)> name(abi::__cxa_demangle(type, nullptr, nullptr, &failed), free);
    return name ? name.get() : type;
}

void setLogFilter(std::function<std::string(std::string_view)> newFilter) { filter = std::move(newFilter); }
void setLogSink(LogSink newSink) { sink = std::move(newSink); }

}  // namespace base
