// What the build has written down about itself.
#pragma once

#include "platform/base/Object.h"
#include "platform/base/Value.h"

namespace poker {

struct BuildInfo : Object {
    static const Value& data();  // all of it
    static std::string appVersion() { return text("appVersion"); }
    static std::string compileDate() { return text("compileDate"); }
    static std::string gitHash() { return text("gitHash"); }
    static std::string gitMessage() { return text("gitMessage"); }
    static std::string gitAuthorDate() { return text("gitAuthorDate"); }
    static std::string gitCommitterDate() { return text("gitCommitterDate"); }

private:
    static std::string text(std::string_view key);
};

}  // namespace poker
