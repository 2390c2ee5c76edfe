/*
 * Masks a text in two passes: first each value that was handed to keep(), then the values of
 * members with certain names, whether or not they were kept.
 */
#include "poker/tracking/Secrets.h"

#include "platform/base/Texts.h"
#include "platform/net/Address.h"

namespace poker {

namespace {

constexpr std::string_view MASK = "***";
constexpr std::size_t SHORTEST = 6;
constexpr std::string_view SPACES = " \t\r\n";
constexpr std::string_view MEMBERS[] = {"sessionKey",    "sessionkey",        "password",
                                        "fbAccessToken", "access_token",      "deviceToken",
                                        "ktr_secretKey", "appsflyer_dev_key", "google_play_key"};

// Sorts by falling length, then by alphabet. With "abcdef" and "abcdefgh" both kept, masking the
// shorter one first would leave "***gh" in the text.
struct LongestFirst {  // a secret may lie within another
    bool operator()(const std::string& a, const std::string& b) const {
        return std::pair(b.size(), std::string_view(a)) < std::pair(a.size(), std::string_view(b));
    }
};

std::set<std::string, LongestFirst>& known() {
    static std::set<std::string, LongestFirst> all;
    return all;
}

// The value of "name":"value", also within a text inside JSON, where each quote has a backslash before it.
std::string maskMember(std::string text, std::string_view name) {
    std::size_t at = 0;
    const auto skip = [&](std::string_view signs) { at = std::min(text.find_first_not_of(signs, at), text.size()); };
    while ((at = text.find(name, at)) != text.npos) {
        at += name.size();
        const std::size_t quote = at;
        skip("\\");
        if (text.substr(at, 1) != "\"") continue;
        // Written as \" inside nested JSON, the value's closing quote must look the same, so this
        // piece, backslashes included, is what ends it.
        const std::string end = text.substr(quote, at + 1 - quote);  // the quote as it is written here
        skip("\"");
        skip(SPACES);
        if (text.substr(at, 1) != ":") continue;
        ++at;
        skip(SPACES);
        // A value without quotes, such as a number, runs to the next comma or brace:
        // "password":12, becomes "password":***,
        const bool isText = text.compare(at, end.size(), end) == 0;
        if (isText) at += end.size();
        std::size_t last = isText ? text.find(end, at) : text.find_first_of(",}", at);
        while (isText && last != text.npos && text[last - 1] == '\\') last = text.find(end, last + 1);
        // A text cut off within the value has no end to find; then all the rest is masked.
        last = std::min(last, text.size());
        text.replace(at, last - at, MASK);
        // Goes on behind the mask, so the same member is not found again.
        at += MASK.size();
    }
    return text;
}

}  // namespace

void Secrets::keep(std::string_view value) {
    if (value.size() < SHORTEST) return;
    known().emplace(value);
    // Addresses and forms carry the encoded spelling. Where both are equal the set keeps one.
    known().insert(net::percentEncode(value));
}

bool Secrets::isSecret(std::string_view name) { return std::ranges::find(MEMBERS, name) != std::end(MEMBERS); }

std::string Secrets::clean(std::string_view text) {
    std::string result(text);
    for (const std::string& secret : known())
        if (result.find(secret) != result.npos) result = base::replaceAll(std::move(result), secret, MASK);
    for (const std::string_view name : MEMBERS) result = maskMember(std::move(result), name);
    return result;
}

}  // namespace poker
