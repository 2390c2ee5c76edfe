// Which form of a word goes with a number.
#pragma once

namespace poker {

enum class PluralRule {
    ENGLISH,   // first for 1, else second
    TURKISH,   // first for 0 and 1, else second
    JAPANESE,  // always the first
    RUSSIAN    // first for 1, 21, 101; second for 2 to 4, 22 to 24; else third
};

// The count is cut to whole and wraps at 2^32 before its magnitude chooses. With the number: "3 hours".
std::size_t pluralForm(double count, PluralRule rule);
std::string plural(double count, std::span<const std::string> forms, PluralRule rule, bool withNumber);

}  // namespace poker
