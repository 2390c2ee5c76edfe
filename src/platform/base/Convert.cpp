/*
 * Turns loosely typed values into numbers, flags, texts, lists and maps by fixed rules. real() is
 * the base of the numeric side: the integer forms and looseEquals() go through it, so a change
 * there reaches them all. Only require() throws on its own account; the others fall back to a
 * default such as NaN, none or an empty map.
 */
#include "platform/base/Convert.h"

#include "platform/base/Numbers.h"

namespace base {

namespace {

constexpr double NOT_KNOWN = std::numeric_limits<double>::quiet_NaN();

}  // namespace

double real(const Value& value) {
    if (const auto number = value.asNumber()) return *number;
    if (const bool* flag = value.asFlag()) return *flag ? 1 : 0;
    if (const std::string* text = value.asText()) return text->empty() ? 0 : toNumber(*text);
    // Null is 0, but a missing value, a list or a map is NaN.
    return value.isNull() ? 0 : NOT_KNOWN;
}

std::int32_t integer(const Value& value) { return toInt32(real(value)); }
std::uint32_t unsignedInteger(const Value& value) { return toUint32(real(value)); }

bool flag(const Value& value) {
    if (const auto number = value.asNumber()) return *number != 0 && !std::isnan(*number);
    if (const bool* flag = value.asFlag()) return *flag;
    if (const std::string* text = value.asText()) return !text->empty();
    return value.isList() || value.isMap();
}

std::optional<std::string> text(const Value& value) {
    return isThere(value) ? std::optional(linkText(value)) : std::nullopt;
}

std::string linkText(const Value& value) {
    if (value.isMissing()) return "undefined";
    if (const std::string* text = value.asText()) return *text;
    // The digits go before the number, because a double cannot hold every integer above 2^53:
    // 9007199254740993 would come out as 9007199254740992.
    if (const std::string* digits = value.longDigits()) return *digits;
    if (const auto number = value.asNumber()) return numberText(*number);
    return value.write();
}

const List& list(const Value& value) { return value.items(); }

Value map(const Value& value) { return value.isMap() ? value : Value::map(); }

Value mapInText(const Value& value) {
    const std::string* json = value.asText();
    const auto decoded = json ? Value::tryParse(*json) : std::nullopt;
    // Broken JSON and a plain null give the empty map; other decoded values are returned as they
    // are, even a list.
    return decoded && !decoded->isNull() ? *decoded : Value::map();
}

const Value& require(const Value& object, std::string_view key) {
    const Value& found = object[key];
    if (!isThere(found)) throw MissingObject(key);
    return found;
}

bool looseEquals(const Value& a, const Value& b) {
    // Null must be settled before the numbers, since real() makes it 0 and it would then equal 0.
    if (!isThere(a) || !isThere(b)) return !isThere(a) && !isThere(b);
    // Two texts are compared by their characters, so "3" and "3.0" differ, though each equals the
    // number 3. What becomes NaN below equals nothing, so two lists are never equal.
    if (a.isText() && b.isText()) return *a.asText() == *b.asText();
    return real(a) == real(b);
}

bool isTrue(const Value& value) {
    // Stricter than flag(): the number 1 and the text "1" are not true here.
    return (value.asFlag() && *value.asFlag()) || (value.asText() && *value.asText() == "true");
}

}  // namespace base
