// The server that plays the parts of app store, social network and push service where there are none.
#pragma once

#include "platform/base/Handler.h"
#include "platform/base/Value.h"
#include "platform/net/Address.h"

namespace device {

// Posts the fields with the device's own id to a path of the server. The handler gets the answer as a Value, on a later
// turn in every case: without a server, or without a JSON answer, it is missing.
void askServer(std::string_view path, net::Fields fields, const Handler& answer);

// A random id, made once for each installation.
std::string deviceId();

}  // namespace device
