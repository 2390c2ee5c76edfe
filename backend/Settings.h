// What can be set about the backend: the defaults and whatever was set over them.
#pragma once

#include "platform/base/Value.h"

namespace backend {

Value dataFile(std::string_view name);  // one of the files in data/

class Settings {
public:
    explicit Settings(const Value& changes) : values_(dataFile("settings.json")) { merge(changes); }

    const Value& values() const { return values_; }
    void merge(const Value& changes);  // a map changes only the keys that it has

    // Named by their way, such as "start.chips".
    const Value& operator[](std::string_view path) const;
    double number(std::string_view path) const { return (*this)[path].asNumber().value_or(0); }
    std::string text(std::string_view path) const { return (*this)[path].asText() ? *(*this)[path].asText() : ""; }
    bool flag(std::string_view path) const { return (*this)[path].asFlag() && *(*this)[path].asFlag(); }

private:
    Value values_;
};

}  // namespace backend
