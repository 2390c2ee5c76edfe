#include "platform/base/Numbers.h"

#include <fmt/format.h>

namespace base {

std::uint32_t toUint32(double x) {
    if (!std::isfinite(x)) return 0;
    const double wrapped = std::fmod(std::trunc(x), 4294967296.0);
    return static_cast<std::uint32_t>(static_cast<std::int64_t>(wrapped));
}

std::int32_t toInt32(double x) { return static_cast<std::int32_t>(toUint32(x)); }

std::string numberText(double x) {
    if (std::isnan(x)) return "NaN";
    if (std::isinf(x)) return x < 0 ? "-Infinity" : "Infinity";
    if (x == 0) return "0";  // also -0
    char text[400];
    return {text, std::to_chars(text, std::end(text), x, std::chars_format::fixed).ptr};
}

std::string fixedText(double x, int digits) {
    if (!std::isfinite(x)) return numberText(x);
    // A tie is an odd number of halves of the last digit: only then does the next double round away from zero.
    const double halves = std::ldexp(x, digits + 1);
    const bool isTie = std::abs(std::fmod(halves, 2)) == 1;
    std::string text = fmt::format("{:.{}f}", isTie ? std::nextafter(x, x * INFINITY) : x, digits);
    const bool isZero = text.find_first_of("123456789") == std::string::npos;
    return isZero && text.starts_with('-') ? text.substr(1) : text;
}

double toNumber(std::string_view text) {
    constexpr double NOT_A_NUMBER = std::numeric_limits<double>::quiet_NaN();
    if (text.starts_with('+')) text.remove_prefix(1);
    if (text.empty() || text.find_first_not_of("0123456789.eE+-") != std::string_view::npos) return NOT_A_NUMBER;
    double result = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), result);
    if (end != text.data() + text.size() || error == std::errc::invalid_argument) return NOT_A_NUMBER;
    return error == std::errc() ? result : NOT_A_NUMBER;  // too large or too small for a double
}

}  // namespace base
