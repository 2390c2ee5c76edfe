// Web addresses and forms.
#pragma once

namespace net {

// Pieces of an http or https address. A third slash after the scheme is read over: "http:///host/x" is "http://host/x".
struct Address {
    std::string scheme, host, path;  // path: with its slash and query; "/" at least
    int port = 0;
    bool isSecure() const { return scheme == "https"; }
    std::string text() const;
};
std::optional<Address> parseAddress(std::string_view address);  // none for every other scheme

bool isOwnMachine(std::string_view host);

std::string resolve(std::string_view base, std::string_view reference);  // RFC 3986
std::string percentEncode(std::string_view text);                        // all but letters, digits and "-._~"
std::string percentDecode(std::string_view text);                        // never fails: a bad "%" stays
using Fields = std::vector<std::pair<std::string, std::string>>;
std::string encodeForm(const Fields& fields);
Fields decodeForm(std::string_view form);

}  // namespace net
