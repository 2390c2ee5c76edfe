/*
 * Opens signed calls and wraps the answers. The signature covers params after form decoding but
 * before base64 decoding, so it is checked first, and the JSON is parsed only when it matches.
 */
#include "backend/transport/Envelope.h"

#include "backend/accounts/Sessions.h"
#include "platform/base/Codecs.h"

namespace backend {

std::optional<net::Fields> readForm(std::string_view form) {
    constexpr std::ptrdiff_t MOST = 20;
    // 19 ampersands make 20 fields and pass; one more is refused before anything is decoded.
    return std::ranges::count(form, '&') < MOST ? std::optional(net::decodeForm(form)) : std::nullopt;
}

std::string signatureOf(std::string_view params, std::string_view salt) {
    return base::md5(std::string(params).append(salt));
}

std::optional<Envelope> openEnvelope(std::string_view form, std::string_view salt) {
    std::string params, signature;
    // Of a name given twice the last one counts; a refused form yields no fields here.
    for (const auto& [name, value] : readForm(form).value_or(net::Fields())) {
        if (name == "params") params = value;
        if (name == "snsig") signature = value;
    }
    if (!isSame(signature, signatureOf(params, salt))) return {};
    const auto fields = Value::tryParse(base::fromBase64(params).value_or(""));
    if (!fields || !fields->isMap()) return {};
    return Envelope{signature, *fields};
}

std::string wrapAnswer(double time, bool success, const Value& response) {
    return Value::map({{"serverInfo", Value::map({{"time", time}})}, {"success", success}, {"response", response}})
        .write();
}

}  // namespace backend
