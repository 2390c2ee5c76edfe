#include "backend/SettingsFile.h"

#include "backend/Settings.h"
#include "platform/base/Log.h"
#include "platform/files/Files.h"

namespace backend {

namespace {

constexpr double LOOK_MS = 1000;

}  // namespace

void SettingsFile::init() {
    read();
    loop::every(LOOK_MS, on(this, &SettingsFile::look));
}

bool SettingsFile::read() {
    const std::string text = files::read(path_).value_or("");
    if (text == text_) return false;
    text_ = text;
    const auto values = Value::tryParse(text.empty() ? "{}" : text);
    if (values && values->isMap()) return values_ = *values, true;
    base::log("Backend", LogLevel::ERROR, "Cannot read", path_);
    return false;
}

void SettingsFile::look() {
    if (read()) changed.dispatch(Settings(values_).values());  // what is no longer there falls back
}

}  // namespace backend
