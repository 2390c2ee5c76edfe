/*
 * Replaces places in braces by values in one pass from left to right. filled() does the scanning
 * and asks a callback for each name; fillAll() answers by number, fillNamed() by field.
 */
#include "poker/strings/Fill.h"

#include "platform/base/Convert.h"
#include "platform/base/Texts.h"

namespace poker {

namespace {

template <class Find> std::string filled(std::string_view text, Find&& find) {
    std::string result;
    while (!text.empty()) {
        // Without a brace, open is the length of the text and close is npos, so the rest is copied
        // and the loop ends.
        const std::size_t open = std::min(text.find('{'), text.size()), close = text.find_first_of("{}", open + 1);
        result += text.substr(0, open);
        if (close == std::string_view::npos) return result.append(text.substr(open));
        const std::string_view name = text.substr(open + 1, close - open - 1);
        // A second { before any } makes the first one plain text: "a{b{0}" filled with X gives
        // "a{bX".
        const std::optional<std::string> value = text[close] == '}' ? find(name) : std::nullopt;
        result += value ? *value : "{";
        text.remove_prefix(value ? close + 1 : open + 1);
    }
    return result;
}

}  // namespace

std::string fillAll(std::string_view text, std::span<const std::string> values) {
    return filled(text, [&](std::string_view name) -> std::optional<std::string> {
        std::size_t index = 0;
        const auto [end, error] = std::from_chars(name.data(), name.data() + name.size(), index);
        // The whole name has to be a number within the values; {1x}, {} or {5} with two values
        // stay as written.
        const bool isPlace = error == std::errc() && end == name.data() + name.size() && index < values.size();
        return isPlace ? std::optional(values[index]) : std::nullopt;
    });
}

std::string markupOf(std::string_view value) { return base::escapeMarkup(value); }

std::string fillNamed(std::string_view text, const Value& record) {
    return filled(text, [&](std::string_view name) { return base::text(record, name); });
}

}  // namespace poker
