// Puts values into the places that a text keeps for them.
#pragma once

#include "platform/base/Numbers.h"
#include "platform/base/Value.h"

namespace poker {

// A value that is markup already.
struct Html {
    std::string markup;
};

inline std::string fillText(std::string_view text) { return std::string(text); }
template <class T>
requires std::is_arithmetic_v<T> std::string fillText(T number) {
    return base::numberText(static_cast<double>(number));
}

// {0}, {1} and so on, all in one pass: what comes in with a value is never filled again.
std::string fillAll(std::string_view text, std::span<const std::string> values);
template <class... Values> std::string fill(std::string_view text, const Values&... values) {
    const std::vector<std::string> texts{fillText(values)...};
    return fillAll(text, texts);
}

// The same for a text with markup: escapes & < > " in every value that is not markup itself.
std::string markupOf(std::string_view value);
inline std::string markupOf(const Html& value) { return value.markup; }
template <class T>
requires std::is_arithmetic_v<T> std::string markupOf(T number) { return fillText(number); }
template <class... Values> std::string fillHtml(std::string_view text, const Values&... values) {
    const std::vector<std::string> texts{markupOf(values)...};
    return fillAll(text, texts);
}

// {first_name} and the like, by the fields of a record. Places without a field stay.
std::string fillNamed(std::string_view text, const Value& record);

}  // namespace poker
