// The server that plays the parts of app store, social network and push service where there are none.
#pragma once

#include "platform/base/Handler.h"
#include "platform/base/Value.h"
#include "platform/net/Address.h"

namespace device {

// Posts the fields with the device's own id to a path of the server. The handler gets the answer as a Value, on a later
// turn in every case: without a server, or without a JSON answer, it is missing.
void askServer(std::string_view path, net::Fields fields, const Handler& answer);

// Where a phone would ask the player himself, the server's answer is a "question". The asker gets it, and a handler
// that takes his yes or no. Without an asker it is a no, and the error "cancelled".
void setAsker(const Handler& asker);

// A random id, made once for each installation.
std::string deviceId();

}  // namespace device
