// The configuration of one start: named values of any kind.
#pragma once

#include "platform/base/Object.h"
#include "platform/base/Value.h"

namespace poker {

// Defaults, then launch arguments, then remote settings. The first "{cdn}" of every text value becomes the CDN base,
// whichever of base and settings comes first.
class FlashVars : public Object {
public:
    explicit FlashVars(Value defaults = Value::map(), const Value& launchArguments = {});

    const Value* find(std::string_view key) const;  // nullptr: missing
    std::string text(std::string_view key, std::string_view missing = {}) const;
    double number(std::string_view key, double missing) const;  // reads texts too
    bool getBoolean(std::string_view key) const;                // true or "true", nothing else
    void merge(const Value& settings);                          // over what is there
    void setCdnBase(std::string base);
    const Value& all() const { return values_; }

private:
    Value withCdn(const Value& value) const;

    Value values_;
    std::optional<std::string> cdn_;
};

}  // namespace poker
