/*
 * Keeps one table of texts and lists per language, built from its packaged file when first asked
 * for. Lookups try the table itself, then the English one, and end in the key in brackets. Words
 * for counts are found in two steps: the plural rule of the language picks one of several keys,
 * then that key goes through the normal lookup. Later string files write over the same table, so
 * references to it see the new texts.
 */
#include "poker/strings/StringTable.h"

#include <fmt/format.h>

#include "platform/base/Log.h"
#include "platform/base/Random.h"
#include "platform/base/Texts.h"
#include "platform/files/Files.h"
#include "platform/files/Xml.h"
#include "platform/loop/Loop.h"

namespace poker {

namespace {

struct Tables : Object {
    std::map<std::string_view, std::unique_ptr<StringTable>> byCode;
};

std::string bracketed(std::string_view key) { return "[" + std::string(key) + "]"; }

}  // namespace

StringTable& StringTable::of(std::string_view code) {
    const Language* language = findLanguage(code);
    if (!language) language = findLanguage("en");
    // Keyed by the code of the static row, not by the argument, because the map holds only a view
    // and the caller's characters may be gone later. An unknown code shares the English table.
    std::unique_ptr<StringTable>& table = loop::shared<Tables>().byCode[language->code];
    // The slot stays null if the constructor throws, so the next call tries again.
    if (!table) table = std::make_unique<StringTable>(*language);
    return *table;
}

// A file that cannot be read is only logged. The table then stays empty and its lookups go on to
// English; an empty English table answers with keys in brackets.
StringTable::StringTable(const Language& language) : language_(language) {
    const std::string path =
        files::inside(files::Folder::PACKAGE, "assets/strings/" + std::string(language.code) + ".xml");
    const auto root = files::readXml(files::read(path).value_or(""));
    if (root) mergeStrings(*root, *this, true);
    else base::log("Strings", LogLevel::ERROR, "Cannot read", path);
}

void StringTable::set(std::string_view key, std::string text) {
    // A text replaces a list of the same key, so getStrings() no longer finds the old list here.
    // The reverse does not hold: setList() leaves a text in place, and getString() prefers it.
    if (const auto list = lists_.find(key); list != lists_.end()) lists_.erase(list);
    texts_.insert_or_assign(std::string(key), std::move(text));
}

void StringTable::setList(std::string_view key, std::vector<std::string> list) {
    lists_.insert_or_assign(std::string(key), std::move(list));
}

const std::string* StringTable::find(std::string_view key) const {
    const auto found = texts_.find(key);
    return found == texts_.end() ? nullptr : &found->second;
}

const std::vector<std::string>* StringTable::findList(std::string_view key) const {
    const auto found = lists_.find(key);
    return found == lists_.end() ? nullptr : &found->second;
}

std::string StringTable::getString(std::string_view key) const {
    if (const std::string* text = find(key)) return *text;
    if (const auto* list = findList(key)) return base::join(*list, ",");
    const StringTable& english = StringTable::english();
    // The English table must stop here, or it would ask itself without end.
    return this == &english ? bracketed(key) : english.getString(key);
}

bool StringTable::hasString(std::string_view key) const { return find(key) || findList(key); }

std::vector<std::string> StringTable::getStrings(std::string_view key) const {
    if (const auto* list = findList(key)) return *list;
    const StringTable& english = StringTable::english();
    return this == &english ? std::vector{bracketed(key)} : english.getStrings(key);
}

// Not const, because the place drawn is remembered. It is remembered in this table even when the
// list came from the English one.
std::string StringTable::getRandomString(std::string_view key) {
    const std::vector<std::string> list = getStrings(key);
    if (list.empty()) return bracketed(key);
    if (list.size() == 1) return list.front();
    const auto last = drawn_.find(key);
    // Draws again until the place differs: after place 1 of three, only 0 or 2 can come. This ends
    // because lists with fewer than two entries have returned above.
    std::size_t index = base::random().below(list.size());
    while (last != drawn_.end() && index == last->second) index = base::random().below(list.size());
    drawn_.insert_or_assign(std::string(key), index);
    return list[index];
}

std::string StringTable::form(const std::vector<std::string>& keys, double count, PluralRule rule,
                              bool withNumber) const {
    // Only the chosen form is looked up; the others stay empty, as a language need not have them
    // all. plural() gets the same count, rule and number of forms, so it arrives at the same
    // place. The keys must not be empty.
    std::vector<std::string> forms(keys.size());
    const std::size_t chosen = std::min(pluralForm(count, rule), keys.size() - 1);
    forms[chosen] = getString(keys[chosen]);
    return plural(count, forms, rule, withNumber);
}

// For 5 "chips" Russian reads "plural_chips_3" and English "plural_chips_2". The rule is that of
// this table even if the text itself then comes from English.
std::string StringTable::countWord(std::string_view type, double count) const {
    const std::string prefix = type == "mm_currency" ? "mm_currency_" : "plural_" + std::string(type) + "_";
    if (type == "mm_currency" && language_.code != "ru")
        throw std::logic_error("Only Russian has a word for this currency.");
    // Every other language shows the whole English answer, even if a string file has put in words of its own.
    if (type == "tickets" && language_.code != "ru" && language_.code != "en") return english().countWord(type, count);
    const PluralRule rule = type == "players" ? language_.players : language_.counts;
    return form({prefix + "1", prefix + "2", prefix + "3"}, count, rule, false);
}

// "day" stands for the keys "day", "days" and "days_1": 5 days read "days_1" in Russian, "days" in
// English and "day" in Japanese.
std::string StringTable::timeWord(std::string_view unit, double count, bool withNumber) const {
    const std::string one(unit);
    return form({one, one + "s", one + "s_1"}, count, language_.times, withNumber);
}

// Two ways to name the keys: "bar" gives "bar", "bars", "bars_1", while "can_have_bars" gives
// "can_have_bars_1" to "can_have_bars_3".
std::string StringTable::barWord(std::string_view type, double count) const {
    const std::string one(type);
    if (type == "bar" || type == "left_day")
        return form({one, one + "s", one + "s_1"}, count, language_.bars, type == "bar");
    return form({one + "_1", one + "_2", one + "_3"}, count, language_.bars, false);
}

std::string StringTable::date(double unixSeconds) const {
    constexpr double FARTHEST = 1e11;  // some thousand years
    // NaN becomes 0 and the rest is clamped, since casting a double that is out of range to an
    // integer is undefined.
    const double seconds = std::isnan(unixSeconds) ? 0 : std::clamp(unixSeconds, -FARTHEST, FARTHEST);
    const std::tm date = loop::localDate(static_cast<std::int64_t>(seconds));
    // std::tm counts months from 0 and years from 1900. The fifth of March 2024 becomes
    // "2024-03-05", "03/05/2024" or "05/03/2024".
    const int day = date.tm_mday, month = date.tm_mon + 1, year = date.tm_year + 1900;
    if (language_.date == DateOrder::YEAR_FIRST) return fmt::format("{}-{:02}-{:02}", year, month, day);
    const bool isMonthFirst = language_.date == DateOrder::MONTH_FIRST;
    return fmt::format("{:02}/{:02}/{:02}", isMonthFirst ? month : day, isMonthFirst ? day : month, year);
}

// Sorted, because the maps have no order of their own. A key with both a text and a list appears
// twice.
std::vector<std::string> StringTable::keys() const {
    std::vector<std::string> all;
    for (const auto& [key, text] : texts_) all.push_back(key);
    for (const auto& [key, list] : lists_) all.push_back(key);
    std::ranges::sort(all);
    return all;
}

// Entries are written in file order, so the last of several with one id wins. Lists are skipped
// unless isOwn is set, yet a text can still remove a list through set().
void mergeStrings(const files::XmlElement& root, StringTable& table, bool isOwn) {
    for (const files::XmlElement& entry : root.children) {
        if (entry.name == "text") table.set(entry.text("id"), entry.text("text"));
        if (entry.name != "list" || !isOwn) continue;
        std::vector<std::string> list;
        for (const files::XmlElement& item : entry.children) list.push_back(item.text("text"));
        table.setList(entry.text("id"), std::move(list));
    }
}

}  // namespace poker
