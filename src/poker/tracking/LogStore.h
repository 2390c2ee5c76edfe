// The last lines of the log, from the game and from the platform below it.
#pragma once

#include "platform/base/EventDispatcher.h"
#include "platform/base/Log.h"
#include "platform/loop/Loop.h"

namespace poker {

struct LogLine {
    std::uint64_t number;  // from 1
    double unixTime;
    LogLevel level;
    std::string channel, text;

    std::string write() const;  // with its time, on one line
};

// Every line has passed Secrets before it comes here. Raises "change" after each one.
class LogStore : public EventDispatcher {
public:
    static constexpr std::size_t MOST = 5000;
    static LogStore& current() { return loop::shared<LogStore>(); }
    LogStore();
    ~LogStore() override;

    const std::deque<LogLine>& lines() const { return lines_; }
    std::string html() const;  // a page of its own

private:
    void add(std::string_view channel, LogLevel level, std::string_view text);

    std::deque<LogLine> lines_;
    std::uint64_t count_ = 0;
};

}  // namespace poker
