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

// The same for a list that may come as an object with one key for each element.
template <class Parse> auto parseEach(const Value& data, Parse parse) {
    auto records = parseAll(data, parse);
    for (const auto& [key, element] : data.entries()) records.push_back(parse(element));
    return records;
}

inline std::vector<std::string> texts(const Value& object, std::string_view key) {
    return parseAll(object[key], [](const Value& element) { return base::text(element).value_or(""); });
}
inline std::vector<int> integers(const Value& object, std::string_view key) {
    return parseAll(object[key], [](const Value& element) { return base::integer(element); });
}
inline std::vector<double> reals(const Value& list) {
    return parseAll(list, [](const Value& element) { return base::real(element); });
}
inline double realOrZero(const Value& object, std::string_view key) {
    const double number = base::real(object, key);
    return std::isnan(number) ? 0 : number;
}

}  // namespace poker
