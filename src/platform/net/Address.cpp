/*
 * Takes http and https addresses apart, puts them together, resolves references against them, and
 * encodes and decodes percent escapes and forms. parseAddress() lowers scheme and host, fills in
 * the usual port, and keeps the query in path but drops the fragment; text() is its counterpart.
 * resolve() builds on both and gives the reference back unchanged when it has a scheme or the base
 * cannot be parsed.
 */
#include "platform/net/Address.h"

#include "platform/base/Texts.h"

namespace net {

namespace {

int digit(char c) {
    if (c >= '0' && c <= '9') return c - '0';
    if (c >= 'a' && c <= 'f') return c - 'a' + 10;
    return c >= 'A' && c <= 'F' ? c - 'A' + 10 : -1;
}

std::string decoded(std::string_view text, bool plusIsBlank) {
    std::string result;
    for (std::size_t i = 0; i < text.size(); ++i) {
        // An escape needs two hex digits after the sign; otherwise the sign is copied like any
        // letter. "%41" becomes "A", while "%4" and "%zz" stay as they are.
        const int high = text[i] == '%' && i + 2 < text.size() ? digit(text[i + 1]) : -1;
        const int low = high >= 0 ? digit(text[i + 2]) : -1;
        if (low >= 0) result += static_cast<char>(high * 16 + low), i += 2;
        else result += plusIsBlank && text[i] == '+' ? ' ' : text[i];
    }
    return result;
}

std::string withoutDots(std::string_view path) {
    std::vector<std::string> kept;
    const std::vector<std::string> pieces = base::split(path, "/");
    for (std::size_t i = 0; i < pieces.size(); ++i) {
        const bool isLast = i + 1 == pieces.size();
        if (pieces[i] == "..") {
            // The first piece is the empty one before the leading slash. It is never dropped, so
            // "/a/../../b" ends as "/b".
            if (kept.size() > 1) kept.pop_back();
            // The empty last piece keeps the closing slash: "/a/b/.." becomes "/a/".
            if (isLast) kept.emplace_back();
        } else if (pieces[i] != "." || isLast) {
            kept.push_back(pieces[i] == "." ? "" : pieces[i]);
        }
    }
    return base::join(kept, "/");
}

std::string lowerCase(std::string_view text) {
    std::string result(text);
    for (char& c : result)
        if (c >= 'A' && c <= 'Z') c += 'a' - 'A';
    return result;
}

bool hasScheme(std::string_view reference) {
    // Only a colon before any slash, question mark or hash can end a scheme: "mailto:x" has one,
    // "a/b:c" has none.
    const std::string_view name = reference.substr(0, reference.find_first_of(":/?#"));
    const auto isAllowed = [](unsigned char c) { return std::isalnum(c) || c == '+' || c == '-' || c == '.'; };
    return reference.substr(name.size()).starts_with(':') && !name.empty() &&
           std::isalpha(static_cast<unsigned char>(name[0])) && std::ranges::all_of(name, isAllowed);
}

// Names are put into addresses as they are; blanks and letters beyond ASCII may not travel like that.
std::string sendable(std::string_view path) {
    std::string result;
    // A percent sign passes unchanged, so "%20" is not encoded twice. Where char is signed, bytes
    // beyond ASCII are negative and fail the first test.
    for (const char& c : path) result += c > ' ' && c < 127 ? std::string(1, c) : percentEncode({&c, 1});
    return result;
}

}  // namespace

std::string Address::text() const {
    const bool isUsual = port == (isSecure() ? 443 : 80);
    return scheme + "://" + host + (isUsual ? "" : ":" + std::to_string(port)) + path;
}

std::optional<Address> parseAddress(std::string_view text) {
    Address address;
    address.scheme = lowerCase(text.substr(0, text.find(':')));
    if (address.scheme != "http" && address.scheme != "https") return {};
    text.remove_prefix(address.scheme.size());
    if (!text.starts_with("://")) return {};
    text.remove_prefix(3);
    if (text.starts_with('/')) text.remove_prefix(1);
    const std::size_t end = std::min(text.find_first_of("/?#"), text.size());
    const std::string_view place = text.substr(0, end);
    // Without a hash, find() gives npos, and the count is still at least the rest of the text, so
    // substr() takes all of it.
    const std::string_view rest = text.substr(end, text.find('#', end) - end);
    address.path = (rest.starts_with('/') ? "" : "/") + sendable(rest);
    const std::size_t colon = place.rfind(':');
    // A colon inside brackets belongs to the host: "[::1]" has no port, "[::1]:8080" has one.
    const bool hasPort = colon != std::string_view::npos && place.find(']', colon) == std::string_view::npos;
    address.host = lowerCase(place.substr(0, hasPort ? colon : place.size()));
    address.port = address.isSecure() ? 443 : 80;
    if (hasPort) {
        const std::string_view digits = place.substr(colon + 1);
        const auto [last, error] = std::from_chars(digits.data(), digits.data() + digits.size(), address.port);
        // The number must use up all the text after the colon, so "80a", an empty port, 0 and
        // 65536 are refused.
        if (error != std::errc() || last != digits.data() + digits.size() || address.port < 1 || address.port > 65535)
            return {};
    }
    const bool isHost = !address.host.empty() && address.host.find_first_of("@\\ \t\r\n") == std::string::npos;
    return isHost ? std::optional(address) : std::nullopt;
}

bool isOwnMachine(std::string_view host) { return host == "localhost" || host == "127.0.0.1" || host == "[::1]"; }

std::string resolve(std::string_view base, std::string_view reference) {
    if (hasScheme(reference)) return std::string(reference);
    auto address = parseAddress(base);
    if (!address) return std::string(reference);
    if (reference.starts_with("//")) return address->scheme + ":" + std::string(reference);
    const std::string path = address->path.substr(0, address->path.find('?'));
    const std::size_t query = std::min(reference.find_first_of("?#"), reference.size());
    // Must come before the next test: query is 0 for an empty reference too, and that branch would
    // drop the base's own query.
    if (reference.empty()) return address->text();
    // "?y=2" against "/a/b?x=1" gives "/a/b?y=2".
    if (query == 0) address->path = path + std::string(reference);
    else {
        const std::string whole = reference.starts_with('/')
                                      ? std::string(reference.substr(0, query))
                                      : path.substr(0, path.rfind('/') + 1) + std::string(reference.substr(0, query));
        // Only the part before the query loses its dots: "../c?d=.." against "/a/b" becomes
        // "/a/../c", then "/c", and gets "?d=.." back.
        address->path = withoutDots(whole) + std::string(reference.substr(query));
    }
    return address->text();
}

std::string percentEncode(std::string_view text) {
    std::string result;
    for (const char c : text) {
        // std::isalnum is undefined for negative values other than EOF, and the two shifts below
        // need a byte from 0 to 255: a blank, 0x20, gives the digits 2 and 0.
        const auto byte = static_cast<unsigned char>(c);
        if (byte < 128 && (std::isalnum(byte) || std::string_view("-._~").find(c) != std::string_view::npos))
            result += c;
        else result += {'%', "0123456789ABCDEF"[byte >> 4], "0123456789ABCDEF"[byte & 15]};
    }
    return result;
}

std::string percentDecode(std::string_view text) { return decoded(text, false); }

std::string encodeForm(const Fields& fields) {
    std::string form;
    // A blank goes out as "%20" and a plus as "%2B", so decodeForm(), which reads a bare plus as a
    // blank, gets the same text back.
    for (const auto& [name, value] : fields)
        form += (form.empty() ? "" : "&") + percentEncode(name) + "=" + percentEncode(value);
    return form;
}

Fields decodeForm(std::string_view form) {
    Fields fields;
    if (form.empty()) return fields;
    for (const std::string& piece : base::split(form, "&")) {
        // Only the first equals sign divides: "a=b=c" gives "a" and "b=c". Without one the whole
        // piece is the name and the value is empty; both minima keep substr() from starting beyond
        // the end, where it would throw.
        const std::size_t equals = std::min(piece.find('='), piece.size());
        const std::string_view value = std::string_view(piece).substr(std::min(equals + 1, piece.size()));
        fields.emplace_back(decoded(std::string_view(piece).substr(0, equals), true), decoded(value, true));
    }
    return fields;
}

}  // namespace net
