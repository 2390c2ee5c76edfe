/*
 * Turns the text of a clause into a typed value and merges the clauses of a look into the order in
 * which they are applied. The KINDS table drives both: its first word picks the reader, and the
 * position of its row gives the rank. readClause() stores a pointer to that row, and joined()
 * sorts by this pointer.
 */
#include "poker/theme/Look.h"

namespace poker {

namespace {

// The alternative is put into the variant first and then filled in place, so after a failure it
// may be half read; readClause() then drops the clause.
template <class T> bool as(Words& words, ClauseValue& value) { return read(words, value.emplace<T>()); }

// Exactly this many words must follow. A "-" leaves its length empty, which many appliers take as
// "do not touch".
template <std::size_t count> bool lengths(Words& words, ClauseValue& value) {
    Lengths& all = value.emplace<Lengths>();
    for (std::size_t i = 0; i < count; ++i) {
        if (words.atEnd()) return false;
        if (!words.take("-") && !(all[i] = readLength(words.next()))) return false;
    }
    return true;
}

bool pivot(Words& words, ClauseValue& value) {
    if (!words.take("center")) return lengths<2>(words, value);
    const Length center{.unit = Length::Unit::CENTER};
    value = Lengths{center, center};
    return true;
}

bool word(Words& words, ClauseValue& value) {
    value = std::string(words.next());
    return !std::get<std::string>(value).empty();
}

bool number(Words& words, ClauseValue& value) {
    const std::optional<double> number = readNumber(words.next());
    value = number.value_or(0);
    return number.has_value();
}

bool touch(Words& words, ClauseValue& value) {
    // The word alone means a factor of 1; number() overwrites it if something follows.
    value = 1.0;
    return words.atEnd() || number(words, value);
}

bool nothing(Words&, ClauseValue&) { return true; }

// Of the four states, or the four sides.
bool pictures(Words& words, ClauseValue& value) {
    // The applier uses the index of an id as an index into its tables of four states or four
    // sides, so a fifth would run past them.
    return as<LookPicture>(words, value) && std::get<LookPicture>(value).ids.size() <= 4;
}

// Pictures come first: what follows asks for their size. A text comes before its changes in the other states.
constexpr ClauseKind KINDS[] = {
    {"use", word},
    {"skin", pictures},
    {"selected-skin", pictures},
    {"above", as<LookTop>},
    {"icon", pictures},
    {"selected-icon", pictures},
    {"textures", as<LookPicture>},
    {"bg", pictures},
    {"arrows", pictures},
    {"gaps", lengths<4>},
    {"padding", lengths<4>},
    {"padding-up", lengths<4>},
    {"padding-down", lengths<4>},
    {"size", lengths<2>},
    {"min", lengths<2>},
    {"pad", lengths<2>},
    {"toggle", nothing},
    {"text", as<TextLook>},
    {"down", as<TextLook>},
    {"hover", as<TextLook>},
    {"disabled", as<TextLook>},
    {"selected", as<TextLook>},
    {"on", as<TextLook>},
    {"off", as<TextLook>},
    {"input", as<TextLook>},
    {"area", as<TextLook>},
    {"fill", as<LookFill>},
    {"caption", word},
    {"at", lengths<2>},
    {"down-at", lengths<2>},
    {"held-at", lengths<2>},
    {"text-width", lengths<1>},
    {"icon-side", word},
    {"icon-at", lengths<2>},
    {"icon-move", lengths<2>},
    {"down-icon-at", lengths<2>},
    {"held-icon-at", lengths<2>},
    {"thumb", word},
    {"track-name", word},
    {"thumb-at", lengths<2>},
    {"on-at", lengths<2>},
    {"off-at", lengths<2>},
    {"pivot", pivot},
    {"skin-pivot", lengths<2>},
    {"touch", touch},
    {"alpha", number},
};

}  // namespace

std::optional<Clause> readClause(std::string_view text) {
    Words words(text);
    const auto kind = std::ranges::find(KINDS, words.next(), &ClauseKind::word);
    if (kind == std::end(KINDS)) return {};
    Clause clause{kind, {}};
    // Words left over after a successful read also spoil the clause, so "alpha 0.5 2" is refused.
    if (!kind->read(words, clause.value) || !words.atEnd()) return {};
    return clause;
}

std::vector<Clause> joined(std::vector<Clause> clauses) {
    // The pointers all lead into KINDS, so comparing them compares table rows. The sort must be
    // stable: of two clauses with one word, the later must still change the earlier.
    std::ranges::stable_sort(clauses, {}, &Clause::kind);
    std::vector<Clause> result;
    TextLook plain;
    for (Clause& clause : clauses) {
        const auto* changes = std::get_if<TextLook>(&clause.value);
        if (!changes) {
            result.push_back(std::move(clause));
            continue;
        }
        // The first clause of a word starts from a copy of the finished "text", and further ones
        // change that same entry. With a "text" that sets a size and a "down" that sets only a
        // colour, the pressed text has both.
        if (result.empty() || result.back().kind != clause.kind) result.push_back({clause.kind, plain});
        auto& text = std::get<TextLook>(result.back().value);
        text.change(*changes);
        // "text" stands above the other text words in KINDS, so plain is complete before one of
        // them copies it.
        if (clause.kind->word != "text") continue;
        plain = text;
        plain.alpha.reset();  // the other states are opaque unless they say otherwise
    }
    return result;
}

}  // namespace poker
