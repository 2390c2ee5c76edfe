/*
 * Lays changes over the defaults from settings.json, key by key, and finds each value by its
 * dotted way.
 */
#include "backend/Settings.h"

#include "platform/base/Log.h"
#include "platform/files/Files.h"

namespace backend {

namespace {

// Groups are merged; anything else, lists included, is replaced. After an event of null, a change
// of its progress starts from a copy of the default event, so its other keys are there again.
void mergeInto(Value& values, const Value& changes, const Value& defaults) {
    for (const auto& [key, change] : changes.entries()) {
        Value value = values[key].isMap() ? values[key] : defaults[key].deepCopy();
        if (change.isMap() && value.isMap()) mergeInto(value, change, defaults[key]);
        else value = change;
        values.set(key, value);
    }
}

}  // namespace

Value dataFile(std::string_view name) {
    const std::string path = files::inside(files::Folder::PACKAGE, "backend/" + std::string(name));
    const std::optional<Value> value = Value::tryParse(files::read(path).value_or(""));
    if (!value) throw std::runtime_error("Cannot read " + path);
    return *value;
}

void Settings::merge(const Value& changes) { mergeInto(values_, changes, dataFile("settings.json")); }

const Value& Settings::operator[](std::string_view path) const {
    const Value* value = &values_;
    // For "start.chips" the loop steps into start, and chips is left for the last lookup.
    for (std::size_t dot; (dot = path.find('.')) != path.npos; path.remove_prefix(dot + 1))
        value = &(*value)[path.substr(0, dot)];
    return (*value)[path];
}

}  // namespace backend
