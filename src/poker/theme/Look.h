// How one kind of control looks: clauses, each a word with what it sets.
#pragma once

#include "poker/theme/LookValues.h"

namespace poker {

using ClauseValue =
    std::variant<std::monostate, double, std::string, Lengths, TextLook, LookPicture, LookTop, LookFill>;

// One line for each word that may begin a clause.
struct ClauseKind {
    std::string_view word;
    bool (*read)(Words& words, ClauseValue& value);
};

struct Clause {
    const ClauseKind* kind;
    ClauseValue value;
};

std::optional<Clause> readClause(std::string_view text);

// In the order of applying. All texts of one word become one text; the states begin with the finished "text".
std::vector<Clause> joined(std::vector<Clause> clauses);

struct Look {
    std::string className, name;  // without a name: for controls whose names have no look
    std::vector<Clause> clauses;  // in the order in which they are applied
    std::string source;           // the file and line of its highest row
    int layer = 0;                // and that one's layer
    std::size_t place = 0;        // among all looks, as the files have them

    // What the first clause of this word holds; none without one.
    template <class T> const T* get(std::string_view word) const {
        const auto clause = std::ranges::find(clauses, word, [](const Clause& c) { return c.kind->word; });
        return clause == clauses.end() ? nullptr : std::get_if<T>(&clause->value);
    }
};

}  // namespace poker
