/*
 * Reads the text clause of a look and lays one text over another. Words may come in any order
 * after the font, and each is told by its form: colour, number, flag or side. What is none of
 * these is kept as the name of a filter list and checked in LookReader::finish, when all lists are
 * known. A text with a font must be whole; one without holds only changes, which change() lays
 * over another text.
 */
#include "poker/theme/TextLook.h"

#include "platform/base/Numbers.h"

namespace poker {

namespace {

// Views of literals, which live as long as the program. TextLook::font and the keys of
// Looks::faces rely on this.
constexpr std::string_view FONT_PACKS[] = {"arial",
                                           "arial_bold",
                                           "arial_unicode_ms",
                                           "helvetica_neue",
                                           "helvetica_neue_cyr",
                                           "helvetica_ce",
                                           "helvetica_4_light",
                                           "helvetica_6_medium",
                                           "helvetica_neue_cyr_roman",
                                           "helvetica_7_bold",
                                           "helvetica_8_heavy",
                                           "helvetica_9_black",
                                           "muller_bold",
                                           "muller_bold_italic",
                                           "muller_extra_bold",
                                           "muller_heavy",
                                           "muller_black",
                                           "muller_black_italic",
                                           "tt_souses_black_italic",
                                           "lasco_bold"};

// Serves both read and change, so a flag added here is read and passed on alike.
constexpr std::pair<std::string_view, bool TextLook::*> FLAGS[] = {
    {"bold", &TextLook::bold},     {"italic", &TextLook::italic}, {"underline", &TextLook::underline},
    {"strict", &TextLook::strict}, {"html", &TextLook::html},     {"wrap", &TextLook::wrap}};

constexpr std::pair<std::string_view, text::Align> SIDES[] = {
    {"left", text::Align::LEFT}, {"center", text::Align::CENTER}, {"right", text::Align::RIGHT}};

// 24 follows the font scale, 31u does not.
std::optional<Length> readSize(std::string_view word) {
    // "24" turns from DESIGN into TEXT, "31u" stays DESIGN. Lengths in other units keep theirs.
    const bool isFixed = word.ends_with('u');
    if (isFixed) word.remove_suffix(1);
    std::optional<Length> size = readLength(word);
    if (size && size->unit == Length::Unit::DESIGN && !isFixed) size->unit = Length::Unit::TEXT;
    return size;
}

// Returns false when the word is not in the table, so that read can try the next table.
template <class T> bool pick(std::string_view word, const T& names, auto&& found) {
    const auto place = std::ranges::find(names, word, [](const auto& pair) { return pair.first; });
    if (place == std::end(names)) return false;
    found(place->second);
    return true;
}

// Says the thing twice? Then one of the two is a slip.
template <class T> bool set(std::optional<T>& field, std::optional<T> value) {
    if (field || !value) return false;
    field = std::move(value);
    return true;
}

}  // namespace

std::string_view fontPack(std::string_view name) {
    const auto pack = std::ranges::find(FONT_PACKS, name);
    return pack == std::end(FONT_PACKS) ? std::string_view() : *pack;
}

// Only the first word can be the font; a pack's name further on counts as a filter.
bool read(Words& words, TextLook& look) {
    if (words.atEnd()) return false;
    look.font = fontPack(words.peek());
    if (!look.font.empty()) words.next();
    while (!words.atEnd()) {
        const std::string_view word = words.next();
        if (const auto colour = readColour(word)) {
            if (!set(look.colour, colour)) return false;
        } else if (word == "leading") {
            if (!set(look.leading, readLength(words.next()))) return false;
        } else if (word == "alpha") {
            if (!set(look.alpha, readNumber(words.next()))) return false;
        } else if (word.front() >= '0' && word.front() <= '9') {
            if (!set(look.size, readSize(word))) return false;
        } else if (!pick(word, FLAGS, [&](auto flag) { look.*flag = true; }) &&
                   !pick(word, SIDES, [&](auto side) { look.align = side; })) {
            look.filters.emplace_back(word);
        }
    }
    // change() replaces everything when there is a font, so size and colour must come with it or
    // they would be lost.
    return look.font.empty() || look.isWhole();
}

// Filters are replaced as a whole list, not added to. Flags can only be switched on, never off.
// packScale stays with the font, so a new size is still scaled for the face.
void TextLook::change(const TextLook& by) {
    if (!by.font.empty()) {
        *this = by;
        return;
    }
    if (by.size) size = by.size;
    if (by.leading) leading = by.leading;
    if (by.colour) colour = by.colour;
    if (by.alpha) alpha = by.alpha;
    if (by.align) align = by.align;
    if (!by.filters.empty()) filters = by.filters;
    for (const auto& [name, flag] : FLAGS) this->*flag |= by.*flag;
}

// With a packScale of 0.9, 25 pixels become 22.5 and then 23. Without a size the result is 0.
double TextLook::pixelSize(const LookScale& scale) const {
    return size ? base::roundHalfUp(size->pixels(scale) * packScale) : 0;
}

}  // namespace poker
