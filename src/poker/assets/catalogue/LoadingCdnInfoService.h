// Asks the game's server where pictures and settings lie.
#pragma once

#include "platform/base/Handler.h"
#include "platform/base/Value.h"

namespace poker {

// Lives as long as the process: after a restart it gives the known base to the new configuration and calls back before
// load() returns. When nobody answers, the base is "default_cdn_server" of the configuration.
class LoadingCdnInfoService : public Object {
public:
    void load(const Handler& done);
    bool isLoaded() const { return base_.has_value(); }

private:
    void answered(const Value& answer);
    void failed() { answered({}); }

    std::optional<std::string> base_;
    Handler done_;
};

}  // namespace poker
