/*
 * Writes durations, ages and dates as text. durationText splits the time into fields and picks
 * them by mode; convertSeconds and countdownText reach it through convertMilliseconds, which turns
 * an unknown mode into an empty text. Ages take their words from Strings instead.
 */
#include "poker/toolkit/format/Durations.h"

#include <fmt/format.h>

#include "platform/base/Texts.h"
#include "platform/loop/Loop.h"
#include "poker/strings/Strings.h"

namespace poker {

namespace {

// All in seconds. Months and years have fixed lengths, so ages in them are approximate.
constexpr double MINUTE = 60, HOUR = 60 * MINUTE, DAY = 24 * HOUR, WEEK = 7 * DAY, MONTH = 30 * DAY, YEAR = 365 * DAY;

// Two is the least width, not the most: 100 stays "100".
std::string two(double number) { return fmt::format("{:02.0f}", number); }

}  // namespace

std::string addZero(std::string_view value, std::size_t digits) {
    // Length is counted in UTF-16 units, not bytes. "7" becomes "07", and a value already long
    // enough is returned as it is.
    const std::size_t length = base::utf16Length(value);
    return std::string(digits > length ? digits - length : 0, '0') + std::string(value);
}

std::optional<std::string> durationText(double ms, std::string_view separator, std::string_view mode) {
    // Negative and non-finite times count as zero, while a single millisecond left still shows as
    // one second.
    const double all = std::isfinite(ms) ? std::max(0.0, std::ceil(ms / 1000)) : 0;
    // These are whole totals, not remainders: 90061 seconds hold 1 day, 25 hours and 1501 minutes.
    // "hms" therefore gives 25:01:01 and "dhms" 1:01:01:01.
    const double days = std::floor(all / DAY), hours = std::floor(all / HOUR), minutes = std::floor(all / MINUTE);
    const std::string second = two(all - minutes * MINUTE), minute = two(minutes - hours * 60);
    const auto joined = [&](std::vector<std::string> fields) { return base::join(fields, separator); };
    if (mode == "hms") return joined({two(hours), minute, second});
    if (mode == "dhms") return joined({fmt::format("{:.0f}", days), two(hours - days * 24), minute, second});
    if (mode == "hm") return joined({two(hours), minute});
    if (mode == "ms") return joined({two(minutes), second});
    if (mode == "h") return two(hours);
    if (mode == "m") return two(minutes);
    if (mode == "s") return fmt::format("{:.0f}", all);
    return {};
}

std::string convertSeconds(double seconds, std::string_view delimiter) {
    // 90 seconds give 01:30; hours appear from one hour on and days from one day on.
    return convertMilliseconds(seconds * 1000, delimiter, seconds < HOUR ? "ms" : seconds < DAY ? "hms" : "dhms");
}

std::string countdownText(double seconds) {
    // Infinity must be caught here, because durationText would show it as zeros.
    return std::isinf(seconds) ? "" : convertMilliseconds(std::max(seconds, 0.0) * 1000);
}

std::string getTimeAgoFormatString(double seconds) {
    struct Unit {
        double seconds;
        std::string (*plural)(double count);
    };
    // Longest first, since the loop takes the first unit that fits at least once: ten days are
    // counted as one week.
    static constexpr Unit UNITS[] = {{YEAR, [](double n) { return Strings::getYearsPlural(n); }},
                                     {MONTH, [](double n) { return Strings::getMonthsPlural(n); }},
                                     {WEEK, [](double n) { return Strings::getWeekPlural(n); }},
                                     {DAY, [](double n) { return Strings::getDayPlural(n); }},
                                     {HOUR, [](double n) { return Strings::getHoursPlural(n); }}};
    const std::string ago = " " + Strings::getString("ago");
    for (const auto& [length, plural] : UNITS) {
        const double count = std::trunc(seconds / length);
        if (count < 1) continue;
        // "yesterday" stands alone, without the word for ago.
        return length == DAY && count == 1 ? Strings::getString("yesterday") : plural(count) + ago;
    }
    // Under an hour the count is at least one minute, which also covers times that lie ahead.
    return Strings::getMinutesPlural(std::max(1.0, std::trunc(seconds / MINUTE))) + ago;
}

std::string getDateForProfile(double unixSeconds) {
    const std::tm date = loop::localDate(static_cast<std::int64_t>(unixSeconds));
    // std::tm counts months from 0 and years from 1900.
    return fmt::format("{:02}/{:02}/{}", date.tm_mon + 1, date.tm_mday, date.tm_year + 1900);
}

}  // namespace poker
