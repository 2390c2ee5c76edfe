// The log: one line a call, in a named channel. Every line passes the game's filter before it goes anywhere.
#pragma once

#include "platform/base/Numbers.h"
#include "platform/base/Value.h"

namespace base {

enum class LogLevel { LOG, INFO, DEBUG, WARN, ERROR, FATAL };

template <std::convertible_to<std::string_view> T> std::string logText(const T& text) {
    return std::string(std::string_view(text));
}
template <class T>
requires std::is_arithmetic_v<T> std::string logText(T number) {
    if constexpr (std::same_as<T, bool>) return number ? "true" : "false";
    else return numberText(static_cast<double>(number));
}
template <std::same_as<Value> T> std::string logText(const T& value) {
    return value.isText() ? *value.asText() : value.write();
}

void writeLog(std::string_view channel, LogLevel level, std::string line);

// The values in one line, joined by blanks.
template <class... Values> std::string logLine(const Values&... values) {
    std::string line;
    ((line += line.empty() ? "" : " ", line += logText(values)), ...);
    return line;
}
template <class... Values> void log(std::string_view channel, LogLevel level, const Values&... values) {
    writeLog(channel, level, logLine(values...));
}
// For what is missing and asked for in every frame: the same line counts once a run.
void logOnce(std::string_view channel, LogLevel level, std::string line);

std::string typeText(const char* type);  // of an exception, as one reads it

using LogSink = std::function<void(std::string_view channel, LogLevel level, std::string_view line)>;
void setLogFilter(std::function<std::string(std::string_view)> filter);
void setLogSink(LogSink sink);                                                   // none: printLog()
void printLog(std::string_view channel, LogLevel level, std::string_view line);  // to the standard error stream

}  // namespace base

using base::LogLevel;
