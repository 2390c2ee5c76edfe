/*
 * Holds one fixed table of languages and answers from it. One search takes the game's own code and
 * gives the row or null; the other takes the code of a device and gives the code of a row. Both
 * compare exactly, and the first row that fits wins.
 */
#include "poker/strings/Languages.h"

namespace poker {

// The array is static, so pointers and references to its rows stay valid after the call; string
// tables keep such a reference.
std::span<const Language> languages() {
    using enum PluralRule;
    using enum DateOrder;
    // The four rules stand in the order counts, players, times, bars: Turkish bars, for example,
    // follow the English rule.
    static const Language ALL[] = {
        {"en", "English", {}, ENGLISH, ENGLISH, ENGLISH, ENGLISH, MONTH_FIRST},
        {"ru", "Русский", {"ru", "ru_RU"}, RUSSIAN, RUSSIAN, RUSSIAN, RUSSIAN, DAY_FIRST},
        {"cn", "中文", {"zh-TW", "zh-CN"}, ENGLISH, ENGLISH, ENGLISH, ENGLISH, YEAR_FIRST},
        {"de", "Deutsch", {"de", "de_DE"}, ENGLISH, ENGLISH, ENGLISH, ENGLISH, DAY_FIRST},
        {"da", "Dansk", {"da", "da_DK"}, ENGLISH, ENGLISH, ENGLISH, ENGLISH, DAY_FIRST},
        {"es", "Español", {"es", "es_ES", "es_LA"}, ENGLISH, ENGLISH, ENGLISH, ENGLISH, DAY_FIRST},
        {"fi", "Suomi", {"fi", "fi_FI"}, ENGLISH, ENGLISH, ENGLISH, ENGLISH, DAY_FIRST},
        {"fr", "Français", {"fr", "fr_CA", "fr_FR"}, ENGLISH, ENGLISH, ENGLISH, ENGLISH, DAY_FIRST},
        {"it", "Italiano", {"it", "it_IT"}, ENGLISH, ENGLISH, ENGLISH, ENGLISH, DAY_FIRST},
        {"ja", "日本語", {"ja"}, JAPANESE, ENGLISH, JAPANESE, ENGLISH, DAY_FIRST},
        {"ko", "한국어", {"ko"}, JAPANESE, ENGLISH, JAPANESE, ENGLISH, DAY_FIRST},
        {"no", "Norsk", {"no", "nb_NO"}, ENGLISH, ENGLISH, ENGLISH, ENGLISH, DAY_FIRST},
        {"pt", "Português", {"pt", "pt_BR", "pt_PT"}, ENGLISH, ENGLISH, ENGLISH, ENGLISH, DAY_FIRST},
        {"sv", "Svenska", {"sv", "sv_SE"}, ENGLISH, ENGLISH, ENGLISH, ENGLISH, DAY_FIRST},
        {"tr", "Türkçe", {"tr", "tr_TR"}, TURKISH, TURKISH, TURKISH, ENGLISH, DAY_FIRST}};
    return ALL;
}

const Language* findLanguage(std::string_view code) {
    const auto found = std::ranges::find(languages(), code, &Language::code);
    return found == languages().end() ? nullptr : &*found;
}

std::string_view languageOfDevice(std::string_view deviceCode) {
    // "pt_BR" gives "pt". English lists no device codes, so "en_US" fits no row and ends at the
    // fallback.
    for (const Language& language : languages())
        if (std::ranges::find(language.deviceCodes, deviceCode) != language.deviceCodes.end()) return language.code;
    return "en";
}

}  // namespace poker
