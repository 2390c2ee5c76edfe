// Forms for services whose answer nobody reads.
#pragma once

#include "platform/base/Handler.h"
#include "platform/net/Address.h"

namespace poker {

struct Posts {
    // No form cancels another, and all go on through a restart in place. An empty address gets nothing. Who wants to
    // know hears the reason after the last repeat.
    static void send(const std::string& address, const net::Fields& form, int repeats = 0, const Handler& failed = {});
};

}  // namespace poker
