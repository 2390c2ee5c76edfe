// Times as players read them.
#pragma once

namespace poker {

// Seconds are rounded up. The mode names the fields: "hms", "dhms", "hm", "ms", "h", "m", "s"; hours may exceed 23
// where there are no days, and minutes 59 where there are no hours. None for another mode.
std::optional<std::string> durationText(double ms, std::string_view separator, std::string_view mode);
inline std::string convertMilliseconds(double ms, std::string_view separator = ":", std::string_view mode = "hms") {
    return durationText(ms, separator, mode).value_or("");
}
std::string convertSeconds(double seconds, std::string_view delimiter = ":");  // only the fields that it needs
std::string countdownText(double seconds);                                     // of an offer; none without an end
std::string getTimeAgoFormatString(double seconds);                            // "2 days ago"
std::string getDateForProfile(double unixSeconds);                             // month/day/year
std::string addZero(std::string_view value, std::size_t digits = 2);

}  // namespace poker
