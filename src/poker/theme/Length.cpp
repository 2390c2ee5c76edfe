/*
 * Reads the words for lengths, plain numbers and colours, and turns a length into pixels once
 * scale and room are known. The readers cut known beginnings off a string view step by step, and a
 * word with anything left over is refused as a whole.
 */
#include "poker/theme/Length.h"

#include "platform/base/Numbers.h"

namespace poker {

namespace {

// The number that the word begins with, which is taken off.
std::optional<double> takeNumber(std::string_view& word) {
    double number = 0;
    // The fixed format takes no exponent, so "1e5" yields 1 and leaves "e5" for the caller to
    // refuse. from_chars also accepts "inf" and "nan", which the next check turns away. On failure
    // the word stays uncut.
    const auto [end, error] = std::from_chars(word.data(), word.data() + word.size(), number, std::chars_format::fixed);
    if (error != std::errc() || !std::isfinite(number)) return {};
    word.remove_prefix(static_cast<std::size_t>(end - word.data()));
    return number;
}

bool takeStart(std::string_view& word, std::string_view beginning) {
    if (!word.starts_with(beginning)) return false;
    word.remove_prefix(beginning.size());
    return true;
}

}  // namespace

double Length::pixels(const LookScale& scale, double room) const {
    const double chosen = large && scale.design > 1 ? *large : value;
    const auto inPixels = [&] {
        switch (unit) {
            case Unit::EXACT: return chosen * scale.design;
            case Unit::PIXELS: return chosen;
            case Unit::TEXT: return base::roundHalfUp(chosen * scale.font * scale.design);
            case Unit::CENTER: return std::trunc(room / 2);
            // For "middle-2" in a room of 25 at design scale 1.5 this is 12.5 - 3 = 9.5: the half
            // pixel stays, while "center" would give 12.
            case Unit::MIDDLE: return std::trunc(room) / 2 + base::roundHalfUp(chosen * scale.design);
            case Unit::DESIGN: break;
        }
        return base::roundHalfUp(chosen * scale.design);
    };
    // The factor works on the rounded result: f36*1.2 at design scale 0.5 and font scale 1 is 18 *
    // 1.2 = 21.6.
    return inPixels() * times / by;
}

std::optional<Length> readLength(std::string_view word) {
    Length length;
    if (word == "center") return Length{.unit = Length::Unit::CENTER};
    // The bare word needs its own case, since after "middle" is taken off a number must follow.
    if (word == "middle") return Length{.unit = Length::Unit::MIDDLE};
    if (takeStart(word, "middle")) length.unit = Length::Unit::MIDDLE;
    else if (takeStart(word, "f")) length.unit = Length::Unit::TEXT;

    const std::optional<double> value = takeNumber(word);
    if (!value) return {};
    length.value = *value;
    if (takeStart(word, "px")) length.unit = Length::Unit::PIXELS;
    else if (takeStart(word, "~")) length.unit = Length::Unit::EXACT;

    if (takeStart(word, ":")) {
        length.large = takeNumber(word);
        if (!length.large) return {};
    } else if (takeStart(word, "*")) {
        // A missing number becomes 0 and is refused by the last check, which also keeps pixels()
        // from dividing by zero.
        length.times = takeNumber(word).value_or(0);
    } else if (takeStart(word, "/")) {
        length.by = takeNumber(word).value_or(0);
    }
    if (!word.empty() || length.times == 0 || length.by == 0) return {};
    return length;
}

std::optional<double> readNumber(std::string_view word) {
    const std::optional<double> number = takeNumber(word);
    if (!number || word.empty()) return number;
    const std::optional<double> by = takeStart(word, "/") ? takeNumber(word) : std::nullopt;
    if (!by || *by == 0 || !word.empty()) return {};
    return *number / *by;
}

std::optional<std::uint32_t> readColour(std::string_view word) {
    std::uint32_t colour = 0;
    const auto [end, error] = std::from_chars(word.data(), word.data() + word.size(), colour, 16);
    // All six characters must be hex digits; from_chars stops quietly at the first that is not, so
    // its end is compared too.
    if (word.size() != 6 || error != std::errc() || end != word.data() + word.size()) return {};
    return colour;
}

}  // namespace poker
