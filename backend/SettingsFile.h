// backend.json: read at the start, and again whenever it changes.
#pragma once

#include "platform/base/Signal.h"
#include "platform/base/Value.h"
#include "platform/loop/Loop.h"

namespace backend {

class SettingsFile : public Object {
public:
    explicit SettingsFile(std::string path) : path_(std::move(path)) {}
    void init() override;

    const Value& values() const { return content_.values; }  // a map without keys when there is no file
    // What was wrong in it at the start, a sentence each. The defaults have taken its place.
    const std::vector<std::string>& faults() const { return content_.faults; }
    // All values, defaults for those that are gone. A file with a fault changes nothing, and the log says why.
    Signal<Value> changed;

private:
    struct Content {
        Value values = Value::map();
        std::vector<std::string> faults;
    };
    Content read(const std::string& text) const;
    void look();

    std::string path_, text_;
    Content content_;
};

}  // namespace backend
