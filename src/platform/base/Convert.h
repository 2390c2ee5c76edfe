// Values from outside become fields of records here, once, at the border. Nothing fails but require().
#pragma once

#include "platform/base/Value.h"

namespace base {

inline bool isThere(const Value& value) { return !value.isMissing() && !value.isNull(); }
// A number is itself; null 0; flags 1 and 0; a numeric text its number, the empty text 0; everything else NaN.
double real(const Value& value);
std::int32_t integer(const Value& value);  // the real, cut and wrapped into 32 bits
std::uint32_t unsignedInteger(const Value& value);
// False for missing, null, false, 0, NaN and the empty text; true for all else, "0" and "false" included.
bool flag(const Value& value);
// Records of the HTTP server: missing and null give none.
std::optional<std::string> text(const Value& value);
// The game link: missing gives "undefined", null "null".
std::string linkText(const Value& value);
const List& list(const Value& value);  // empty unless it is a list
Value map(const Value& value);         // a map without keys unless it is a map
Value mapInText(const Value& value);   // JSON inside a text; a map without keys when it does not decode

inline double real(const Value& object, std::string_view key) { return real(object[key]); }
inline std::int32_t integer(const Value& object, std::string_view key) { return integer(object[key]); }
inline std::uint32_t unsignedInteger(const Value& object, std::string_view key) { return unsignedInteger(object[key]); }
inline bool flag(const Value& object, std::string_view key) { return flag(object[key]); }
inline std::optional<std::string> text(const Value& object, std::string_view key) { return text(object[key]); }
inline std::string linkText(const Value& object, std::string_view key) { return linkText(object[key]); }
inline const List& list(const Value& object, std::string_view key) { return list(object[key]); }
inline Value map(const Value& object, std::string_view key) { return map(object[key]); }
inline Value mapInText(const Value& object, std::string_view key) { return mapInText(object[key]); }

// An object that a record cannot be without. The caller decides how much falls with it.
struct MissingObject : std::runtime_error {
    explicit MissingObject(std::string_view key) : runtime_error("Missing object: " + std::string(key)) {}
};
const Value& require(const Value& object, std::string_view key);

// 3 equals "3", "42" equals 42, true equals 1; null equals only null and missing.
bool looseEquals(const Value& a, const Value& b);
// The flag true or the text "true", nothing else.
bool isTrue(const Value& value);

}  // namespace base
