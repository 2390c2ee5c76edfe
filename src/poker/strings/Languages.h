// The languages of the game: one row each.
#pragma once

#include "poker/strings/Plural.h"

namespace poker {

enum class DateOrder { MONTH_FIRST, DAY_FIRST, YEAR_FIRST };

struct Language {
    std::string_view code, name;                // the name in the language itself
    std::vector<std::string_view> deviceCodes;  // compared exactly
    PluralRule counts, players, times, bars;
    DateOrder date;
};

std::span<const Language> languages();
const Language* findLanguage(std::string_view code);
std::string_view languageOfDevice(std::string_view deviceCode);  // "en" for a code that no row names

}  // namespace poker
