/*
 * Works on UTF-8 bytes and leaves to ICU what needs knowledge of characters. Counting and cutting
 * both walk the text through nextCharacter(), so they agree on the length of broken bytes too.
 * Replacing, splitting and escaping compare plain bytes, which cannot hit the inside of a
 * character as long as both sides are whole UTF-8.
 */
#include "platform/base/Texts.h"

#include <unicode/locid.h>
#include <unicode/regex.h>
#include <unicode/unistr.h>
#include <unicode/utf8.h>

namespace base {

// The place must be below the size of the text, as in the loops here, since the macro reads a byte
// before it looks for the end.
char32_t nextCharacter(std::string_view text, std::size_t& place) {
    UChar32 character = 0;
    auto next = static_cast<std::int64_t>(place);
    U8_NEXT_OR_FFFD(reinterpret_cast<const std::uint8_t*>(text.data()), next, static_cast<std::int64_t>(text.size()),
                    character);
    place = static_cast<std::size_t>(next);
    return static_cast<char32_t>(character);
}

void append(std::string& text, char32_t character) {
    char bytes[U8_MAX_LENGTH];
    int length = 0;
    UBool failed = false;
    U8_APPEND(reinterpret_cast<std::uint8_t*>(bytes), length, U8_MAX_LENGTH, static_cast<UChar32>(character), failed);
    // What is no valid code point, such as half a surrogate pair, adds nothing.
    if (!failed) text.append(bytes, static_cast<std::size_t>(length));
}

std::size_t utf16Length(std::string_view text) {
    std::size_t length = 0;
    for (std::size_t place = 0; place < text.size();) length += nextCharacter(text, place) > 0xFFFF ? 2 : 1;
    return length;
}

std::string utf16Cut(std::string_view text, std::size_t length) {
    std::size_t place = 0;
    // place stays one character behind next, so a break leaves out the one that did not fit. With
    // a length of 2, a letter takes 1 and an emoji needs 2, so the cut is after the letter.
    for (std::size_t next = 0; next < text.size(); place = next) {
        const std::size_t units = nextCharacter(text, next) > 0xFFFF ? 2 : 1;
        if (units > length) break;
        length -= units;
    }
    return std::string(text.substr(0, place));
}

std::string upperCase(std::string_view text) {
    std::string result;
    const auto size = static_cast<std::int32_t>(text.size());
    icu::UnicodeString::fromUTF8({text.data(), size}).toUpper(icu::Locale::getRoot()).toUTF8String(result);
    return result;
}

bool containsPattern(std::string_view text, std::string_view pattern) {
    constexpr std::int32_t LONGEST = 100;  // some thousand steps each
    const auto unicode = [](std::string_view part) {
        return icu::UnicodeString::fromUTF8({part.data(), static_cast<std::int32_t>(part.size())});
    };
    UErrorCode error = U_ZERO_ERROR;
    // Needs a name of its own: the matcher keeps a reference to its input, not a copy.
    const icu::UnicodeString input = unicode(text);
    icu::RegexMatcher matcher(unicode(pattern), input, 0, error);
    if (U_FAILURE(error)) return false;
    matcher.setTimeLimit(LONGEST, error);
    // A match anywhere is enough. When the time limit strikes, find() sets the error and the
    // answer is false.
    return matcher.find(error) && U_SUCCESS(error);
}

std::string escapeMarkup(std::string_view text) {
    std::string result;
    for (const char c : text) switch (c) {
            case '&': result += "&amp;"; break;
            case '<': result += "&lt;"; break;
            case '>': result += "&gt;"; break;
            case '"': result += "&quot;"; break;
            default: result += c;
        }
    return result;
}

std::string replaceAll(std::string text, std::string_view what, std::string_view with) {
    // An empty text would be found at every place, and the loop would not end.
    if (what.empty()) return text;
    // Goes on behind the inserted text, so putting "aa" for "a" comes to an end.
    for (std::size_t at = 0; (at = text.find(what, at)) != std::string::npos; at += with.size())
        text.replace(at, what.size(), with);
    return text;
}

std::string replaceFirst(std::string text, std::string_view what, std::string_view with) {
    const std::size_t at = text.find(what);
    if (at != std::string::npos) text.replace(at, what.size(), with);
    return text;
}

std::vector<std::string> split(std::string_view text, std::string_view separator) {
    std::vector<std::string> pieces;
    std::size_t begin = 0;
    // Neighbouring separators give an empty piece: "a,,b" gives three. The separator must not be
    // empty, or begin would stand still.
    for (std::size_t at; (at = text.find(separator, begin)) != std::string_view::npos; begin = at + separator.size())
        pieces.emplace_back(text.substr(begin, at - begin));
    pieces.emplace_back(text.substr(begin));
    return pieces;
}

std::string join(const std::vector<std::string>& texts, std::string_view separator) {
    std::string result;
    for (const std::string& text : texts) {
        // By address, not by content: a later text that equals the first still gets its separator.
        if (&text != &texts.front()) result += separator;
        result += text;
    }
    return result;
}

std::string trim(std::string_view text) {
    const auto first = text.find_first_not_of(" \t\r\n");
    if (first == std::string_view::npos) return {};
    return std::string(text.substr(first, text.find_last_not_of(" \t\r\n") - first + 1));
}

}  // namespace base
