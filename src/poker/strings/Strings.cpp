/*
 * Gives the rest of the game its texts in the chosen language. init() settles the language and
 * keeps a pointer to its table, and the lookups go through that pointer, so they throw until
 * init() has run. On top of the plain lookup stand helpers that build keys from ids, choose plural
 * words, fill in values and decide between the game's own text and the one the server sent.
 */
#include "poker/strings/Strings.h"

#include "platform/base/Convert.h"
#include "platform/base/Injector.h"
#include "platform/base/Random.h"
#include "platform/base/Texts.h"
#include "platform/device/Application.h"
#include "platform/loop/Loop.h"
#include "poker/core/FlashVars.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Keys.h"

namespace poker {

namespace {

// Shared state of the class: the locale asked for, if any, and the table that init() chose. The
// table pointer is null until then.
struct Choice : Object {
    std::optional<std::string> preferred;
    StringTable* table = nullptr;
};

// Without a list of locales the current table serves. With one, its code must be in the list:
// {"ru", "en"} sends a German player to English, and an empty list sends everybody there.
StringTable& tableFor(const std::optional<Strings::Locales>& locales) {
    StringTable& current = Strings::stringStorage();
    const bool isOpen = !locales || std::ranges::find(*locales, current.locale()) != locales->end();
    return isOpen ? current : StringTable::english();
}

std::string joined(std::string_view prefix, std::string_view id) { return std::string(prefix) + std::string(id); }

// The flag is read at each call, so the text follows its present value.
std::string ofFreeSpins(std::string_view withSpins, std::string_view without) {
    return Strings::getString(inject<FlashVars>()->getBoolean("free_spins_enabled") ? withSpins : without);
}

}  // namespace

void Strings::init(std::optional<std::string> preferredLocale) {
    auto& choice = loop::shared<Choice>();
    // Stored first, because getLocale() on the next line reads it. The table is chosen only here;
    // a later change of the device language needs another init().
    choice.preferred = std::move(preferredLocale);
    choice.table = &StringTable::of(getLocale());
}

// A preferred locale comes back as it was given, even if no language has that code; the table is
// then the English one.
std::string Strings::getLocale() {
    const auto& preferred = loop::shared<Choice>().preferred;
    return preferred ? *preferred : std::string(languageOfDevice(device::Application::current().language()));
}

StringTable& Strings::stringStorage() {
    StringTable* table = loop::shared<Choice>().table;
    if (!table) throw std::logic_error("Strings::init() comes first.");
    return *table;
}

std::string Strings::getString(std::string_view key, const std::optional<Locales>& locales) {
    return tableFor(locales).getString(key);
}

std::string Strings::getUpperCaseString(std::string_view key) { return base::upperCase(getString(key)); }

std::string Strings::getStringAt(std::string_view listKey, std::size_t index) {
    const std::vector<std::string> list = getStrings(listKey);
    // A missing list arrives as one entry, the key in brackets, so index 0 shows the same as an
    // index past the end.
    return index < list.size() ? list[index] : "[" + std::string(listKey) + "]";
}

// Translates the outer name into the type that countWord() knows: "hands_plural" becomes "hand".
// An unknown name comes back in brackets. "mm_currency_plural" throws unless the table used is
// Russian.
std::string Strings::getPluralString(std::string_view type, double value, const std::optional<Locales>& locales) {
    static constexpr std::pair<std::string_view, std::string_view> WORDS[] = {{"chips_plural", "chips"},
                                                                              {"spins_plural", "spins"},
                                                                              {"hands_plural", "hand"},
                                                                              {"buddies_plural", "buddies"},
                                                                              {"packages_plural", "packages"},
                                                                              {"votes_plural", "votes"},
                                                                              {"mm_currency_plural", "mm_currency"},
                                                                              {"tickets_plural", "tickets"},
                                                                              {"players_plural", "players"}};
    const auto word = std::ranges::find(WORDS, type, &std::pair<std::string_view, std::string_view>::first);
    if (word == std::end(WORDS)) return "[" + std::string(type) + "]";
    const bool isOwn = word->second == "players";  // whatever the languages
    return (isOwn ? stringStorage() : tableFor(locales)).countWord(word->second, value);
}

// Goes through two tables: "packs" becomes "packages_plural" here and "packages" in
// getPluralString(). Unlike there, an unknown product throws.
std::string Strings::getProductPlural(std::string_view product, double value, const std::optional<Locales>& locales) {
    static constexpr std::pair<std::string_view, std::string_view> TYPES[] = {{"chips", "chips_plural"},
                                                                              {"spins", "spins_plural"},
                                                                              {"packs", "packages_plural"},
                                                                              {"ticket", "tickets_plural"}};
    const auto type = std::ranges::find(TYPES, product, &std::pair<std::string_view, std::string_view>::first);
    if (type == std::end(TYPES))
        throw std::invalid_argument("Missing plural for product '" + std::string(product) + "'.");
    return getPluralString(type->second, value, locales);
}

std::optional<std::string> Strings::getLocaleNameBy(std::string_view code) {
    const Language* language = findLanguage(code);
    return language ? std::optional(std::string(language->name)) : std::nullopt;
}

Strings::Locales Strings::locales() {
    Locales codes;
    for (const Language& language : languages()) codes.emplace_back(language.code);
    return codes;
}

std::string Strings::getAvatarName(std::string_view avatarId) {
    const std::string key = joined("pka_", avatarId), withBlank = key + " ";  // one key ends in a blank
    const bool hasKey = stringStorage().hasString(key) || StringTable::english().hasString(key);
    // The key with the blank is used only if neither table has the plain one and English has the
    // blank one. If all fail, the plain key shows in brackets.
    return getString(hasKey || !StringTable::english().hasString(withBlank) ? key : withBlank);
}

// The game's own title wins over the sent one only if the current language has it. hasString()
// does not look into English, so the sent title is preferred to an English one.
std::string Strings::getServerStringTitle(std::string_view textId, std::string_view sent, const Value& userData) {
    const std::string key = joined(keys::SERVER_TITLE, textId);
    const bool isLevel = textId == "level_up";
    const auto level = base::text(userData, "level");
    // The title for "level_up" has a place for the level; without a level in the data the sent
    // title is shown instead of an unfilled one.
    if (!stringStorage().hasString(key) || (isLevel && !level)) return std::string(sent);
    return isLevel ? fill(getString(key), *level) : getString(key);
}

// The same choice as for titles: own text of the current language, else the sent one.
std::string Strings::getServerStringText(std::string_view textId, std::string_view sent) {
    const std::string key = joined(keys::SERVER_TEXT, textId);
    return stringStorage().hasString(key) ? getString(key) : std::string(sent);
}

// Here no sent text stands in: a missing key shows in brackets. Data that is not a map leaves the
// text as it was found, and without html the values go in unchanged.
std::string Strings::getChatDealerText(std::string_view textId, const Value& data, bool html) {
    const std::string text = getString(joined(keys::SERVER_TEXT, textId));
    if (!data.isMap() || !html) return data.isMap() ? fillNamed(text, data) : text;
    // A copy, since the data is const. Each value is turned into markup before the font tag goes
    // around the first name, so the tag itself is not converted.
    Value safe = Value::map();
    for (const auto& [name, value] : data.entries()) {
        const std::string markup = markupOf(base::linkText(value));
        safe.set(name, name == "first_name" ? "<font color='#2fdf00'>" + markup + "</font>" : markup);
    }
    return fillNamed(text, safe);
}

std::string Strings::getJourneyMissionDescription(std::string_view ident, std::string_view target) {
    return fill(getString(joined(keys::STARS_JOURNEY_MISSION_TEXT, ident)), target);
}

std::string Strings::getFriendsPopupSendGiftText() {
    return ofFreeSpins("friends_popup_send_gift_text", "friends_popup_send_gift_chips_text");
}
std::string Strings::getInboxSendBonus() { return ofFreeSpins("inbox_send_bonus", "inbox_send_bonus_chips"); }
std::string Strings::getInboxSendGiftButton() { return ofFreeSpins("free_spins", "free_chips"); }

// The whole message must equal one entry of the list, which is one text split at ";". A smile
// within a longer message does not count.
bool Strings::messageIsSmile(std::string_view message) {
    const std::vector<std::string> smiles = base::split(getString(keys::SMILES_LIST), ";");
    return std::ranges::find(smiles, message) != smiles.end();
}

// The tag counts anywhere in the message, not only at its start.
bool Strings::messageHasBanTag(std::string_view message) {
    return message.find(getString(keys::BANS_KEY)) != message.npos;
}
// Cuts from the first tag to the end, so text after the tag goes too. Without a tag find() gives
// npos, and substr() keeps the whole message.
std::string Strings::removeBanTag(std::string_view message) {
    return std::string(message.substr(0, message.find(getString(keys::BANS_KEY))));
}

// Draws a key, not a place in a list, and remembers nothing, so the same hint can come twice in a
// row.
std::string Strings::getRandomFullscreenHintLabel() {
    return getString(base::random().pick(keys::FULL_SCREEN_HINTS_LIST));
}

}  // namespace poker
