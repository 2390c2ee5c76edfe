// All texts of one language.
#pragma once

#include "poker/strings/Languages.h"

namespace files {
struct XmlElement;
}

namespace poker {

// Loaded from its file at first use. Lives as long as the loop, with whatever string files of the content server
// have added. Any other language than English asks the English table for what it lacks; an empty text is a text.
class StringTable {
public:
    static StringTable& of(std::string_view code);  // English for a code that no language has
    static StringTable& english() { return of("en"); }

    explicit StringTable(const Language& language);

    std::string getString(std::string_view key) const;                // "[key]" when nobody has it
    bool hasString(std::string_view key) const;                       // here, not in English
    std::vector<std::string> getStrings(std::string_view key) const;  // a list; "[key]" alone when it is none
    std::string getRandomString(std::string_view key);                // never the same place twice in a row
    void set(std::string_view key, std::string text);
    void setList(std::string_view key, std::vector<std::string> list);

    // The form of a word for a count, without the number.
    std::string countWord(std::string_view type, double count) const;  // "chips", "spins", "hand", "players" ...
    // A unit of time with its number: "year", "month", "week", "day", "hour", "minute".
    std::string timeWord(std::string_view unit, double count, bool withNumber = true) const;
    // "bar" with its number; "can_have_bars", "you_have_bars" and "left_day" without.
    std::string barWord(std::string_view type, double count) const;
    std::string date(double unixSeconds) const;

    std::string_view locale() const { return language_.code; }
    std::size_t size() const { return texts_.size() + lists_.size(); }
    std::vector<std::string> keys() const;

private:
    struct Hash : std::hash<std::string_view> {
        using is_transparent = void;
    };
    template <class T> using Map = std::unordered_map<std::string, T, Hash, std::equal_to<>>;
    const std::string* find(std::string_view key) const;
    const std::vector<std::string>* findList(std::string_view key) const;
    std::string form(const std::vector<std::string>& keys, double count, PluralRule rule, bool withNumber) const;

    const Language& language_;
    Map<std::string> texts_;
    Map<std::vector<std::string>> lists_;
    Map<std::size_t> drawn_;  // the last place of each list
};

// Writes the entries of a string file over those of the table. Lists count only in the game's own files.
void mergeStrings(const files::XmlElement& root, StringTable& table, bool isOwn = false);

}  // namespace poker
