// What all records of server data share. A record is filled once, by the function that parses it, and held as
// Ref<const ...VO>; a newer answer brings another record.
#pragma once

#include "platform/base/Convert.h"
#include "platform/base/Object.h"

namespace poker {

using Text = std::optional<std::string>;  // none is not the empty text
template <class T> using Records = std::vector<Ref<const T>>;

inline Value orNull(const Text& text) { return text ? Value(*text) : Value(nullptr); }

inline constexpr double UNSET = std::numeric_limits<double>::quiet_NaN();

// One record for each element of a list, in its order; what is no list has no elements.
template <class Parse> auto parseAll(const Value& data, Parse parse) {
    std::vector<decltype(parse(data))> records;
    for (const Value& element : base::list(data)) records.push_back(parse(element));
    return records;
}

}  // namespace poker
