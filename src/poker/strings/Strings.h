// The one door to the texts that players see.
#pragma once

#include "platform/base/Value.h"
#include "poker/strings/StringTable.h"

namespace poker {

// Call init() first, at every start. Looks in the table of the player's language, then in English, and gives "[key]"
// when nobody has the text. A lookup that is limited to some languages answers in English in all others.
struct Strings {
    using Locales = std::vector<std::string>;
    // A string_view does not turn into std::string by itself, so a Locales list takes these
    // constants only through an explicit conversion.
    static constexpr std::string_view LOCALE_EN = "en", LOCALE_RU = "ru", LOCALE_CN = "cn", LOCALE_DE = "de",
                                      LOCALE_DA = "da", LOCALE_ES = "es", LOCALE_FI = "fi", LOCALE_FR = "fr",
                                      LOCALE_IT = "it", LOCALE_JA = "ja", LOCALE_KO = "ko", LOCALE_NO = "no",
                                      LOCALE_PT = "pt", LOCALE_SV = "sv", LOCALE_TR = "tr";

    static void init(std::optional<std::string> preferredLocale = {});
    static std::string getLocale();  // the preference as it is, else the device's language
    // The storage is handed out by mutable reference. The inline getters below ask it anew at each
    // call and keep no text themselves, so nothing here needs a refresh.
    static StringTable& stringStorage();

    // Leaving out locales, or passing {}, gives an empty optional, which sets no limit. With
    // RU_EN_LOCALES() a player whose language is "de" reads the English text.
    static std::string getString(std::string_view key, const std::optional<Locales>& locales = {});
    static std::string getUpperCaseString(std::string_view key);
    static std::vector<std::string> getStrings(std::string_view key) { return stringStorage().getStrings(key); }
    static std::string getStringAt(std::string_view listKey, std::size_t index);  // "[key]" when the list is too short
    static std::string getRandomString(std::string_view key) { return stringStorage().getRandomString(key); }

    // The word alone, for "chips_plural", "players_plural" and the like.
    static std::string getPluralString(std::string_view type, double value, const std::optional<Locales>& locales = {});
    static std::string getProductPlural(std::string_view product, double value,
                                        const std::optional<Locales>& locales = {});
    // The time words hand a unit's key to timeWord() and leave its third argument at the default.
    // Only getDayPlural() passes it on. The value stays a double, so a fraction reaches the table
    // unrounded.
    static std::string getYearsPlural(double value) { return stringStorage().timeWord("year", value); }
    static std::string getMonthsPlural(double value) { return stringStorage().timeWord("month", value); }
    static std::string getWeekPlural(double value) { return stringStorage().timeWord("week", value); }
    static std::string getDayPlural(double value, bool returnNumber = true) {
        return stringStorage().timeWord("day", value, returnNumber);
    }
    static std::string getHoursPlural(double value) { return stringStorage().timeWord("hour", value); }
    static std::string getMinutesPlural(double value) { return stringStorage().timeWord("minute", value); }
    // Spins go through countWord() and the bar texts through barWord(), so a key moved from one to
    // the other is handled by a different method of the table.
    static std::string getSpinsPlural(double value) { return stringStorage().countWord("spins", value); }
    static std::string getBarsPlural(double value) { return stringStorage().barWord("bar", value); }
    static std::string getCanHaveBarsPlural(double value) { return stringStorage().barWord("can_have_bars", value); }
    static std::string getHaveBarsPlural(double value) { return stringStorage().barWord("you_have_bars", value); }
    // Although it speaks of days, this text takes the road of the bars, barWord(), and not that of
    // timeWord().
    static std::string getLeftDays(double value) { return stringStorage().barWord("left_day", value); }
    static std::string getDateStringFromSeconds(double seconds) { return stringStorage().date(seconds); }

    // getLocale() makes a temporary string that dies once this call is over, so getLocaleNameBy()
    // must answer with a string of its own. The result can be empty and has to be tested before
    // use.
    static std::optional<std::string> getLocaleName() { return getLocaleNameBy(getLocale()); }
    static std::optional<std::string> getLocaleNameBy(std::string_view code);
    static Locales locales();
    static Locales availableLocales() { return locales(); }  // what the language chooser offers
    static Locales RU_EN_LOCALES() { return {"ru", "en"}; }
    // Compares the whole code and asks getLocale() each time. As a preference comes back
    // unchanged, one such as "en-US" equals none of the constants, and every check below is then
    // false.
    static bool isLocale(std::string_view code) { return getLocale() == code; }
    static bool isEnLocale() { return isLocale(LOCALE_EN); }
    static bool isRuLocale() { return isLocale(LOCALE_RU); }
    static bool isCnLocale() { return isLocale(LOCALE_CN); }
    static bool isDeLocale() { return isLocale(LOCALE_DE); }
    static bool isDaLocale() { return isLocale(LOCALE_DA); }
    static bool isEsLocale() { return isLocale(LOCALE_ES); }
    static bool isFiLocale() { return isLocale(LOCALE_FI); }
    static bool isFrLocale() { return isLocale(LOCALE_FR); }
    static bool isItLocale() { return isLocale(LOCALE_IT); }
    static bool isJaLocale() { return isLocale(LOCALE_JA); }
    static bool isKoLocale() { return isLocale(LOCALE_KO); }
    static bool isNoLocale() { return isLocale(LOCALE_NO); }
    static bool isPtLocale() { return isLocale(LOCALE_PT); }
    static bool isSvLocale() { return isLocale(LOCALE_SV); }
    static bool isTrLocale() { return isLocale(LOCALE_TR); }

    // Texts that need more than a lookup.
    static std::string getAvatarName(std::string_view avatarId);
    // The view is copied into a string because a literal and a view cannot be joined with +. The
    // id "de" asks for "flag_de"; without a text the player sees "[flag_de]".
    static std::string getFlagName(std::string_view flagId) { return getString("flag_" + std::string(flagId)); }
    static std::string getServerStringTitle(std::string_view textId, std::string_view sent, const Value& userData);
    static std::string getServerStringText(std::string_view textId, std::string_view sent);
    static std::string getChatDealerText(std::string_view textId, const Value& data, bool html = true);
    static std::string getJourneyMissionDescription(std::string_view ident, std::string_view target);
    static std::string getFriendsPopupSendGiftText();
    static std::string getInboxSendBonus();
    static std::string getInboxSendGiftButton();
    static bool messageIsSmile(std::string_view message);
    static bool messageHasBanTag(std::string_view message);
    // The message comes in as a view and stays as it is, so the caller has to go on with the
    // returned string.
    static std::string removeBanTag(std::string_view message);
    static std::string getRandomFullscreenHintLabel();
};

}  // namespace poker
