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

    const Value& values() const { return values_; }  // a map without keys when there is no file
    Signal<Value> changed;                           // all values, defaults for those that are gone

private:
    void look();
    bool read();

    std::string path_, text_;
    Value values_ = Value::map();
};

}  // namespace backend
