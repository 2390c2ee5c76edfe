// How a call of the game is wrapped: a signed form around JSON.
#pragma once

#include "platform/base/Value.h"
#include "platform/net/Address.h"

namespace backend {

struct Envelope {
    std::string signature;  // the same for a repeated call
    Value fields;
};

std::optional<net::Fields> readForm(std::string_view form);  // none: no honest client sends so many fields
std::string signatureOf(std::string_view params, std::string_view salt);
// None for a form that is wrongly signed or cannot be read.
std::optional<Envelope> openEnvelope(std::string_view form, std::string_view salt);
// "error" inside the response tells why nothing was done.
std::string wrapAnswer(double time, bool success, const Value& response);

}  // namespace backend
