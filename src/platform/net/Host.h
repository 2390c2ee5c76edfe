// A host name to which a server of this process answers.
#pragma once

#include "platform/base/Signal.h"
#include "platform/net/Server.h"

namespace net {

struct Host : Object {
    Ref<Server> server;  // none once it has stopped
    double latencyMs = 0;
    Signal<> stopped;
};
Ref<Host> hostOf(std::string_view name);  // none: the host is a real one

}  // namespace net
