/*
 * Reads the settings at the start, then compares the file's text every second and passes on a new
 * one only when it has no faults.
 */
#include "backend/SettingsFile.h"

#include "backend/Settings.h"
#include "backend/SettingsCheck.h"
#include "platform/base/Log.h"
#include "platform/files/Files.h"

namespace backend {

namespace {

constexpr double LOOK_MS = 1000;

}  // namespace

void SettingsFile::init() {
    if (const auto text = files::read(path_)) content_ = read(text_ = *text);
    else if (files::exists(path_)) content_.faults = {"Cannot read " + path_ + "."};
    loop::every(LOOK_MS, on(this, &SettingsFile::look));
}

SettingsFile::Content SettingsFile::read(const std::string& text) const {
    std::ptrdiff_t line = 1;
    const auto values = Value::tryParse(text, &line);
    if (!values || !values->isMap())
        return {.faults = {"Cannot read " + path_ + ": line " + std::to_string(line) + "."}};
    Content content{*values, {}};
    for (const std::string& fault : takeFaults(content.values)) content.faults.push_back(path_ + ": " + fault);
    return content;
}

void SettingsFile::look() {
    const auto text = files::read(path_);
    // A file that has been deleted changes nothing; the last settings stay.
    if (!text || *text == text_) return;
    // text_ is replaced even by a faulty text, so its faults are logged once and not every second.
    const Content content = read(text_ = *text);
    for (const std::string& fault : content.faults) base::log("Backend", LogLevel::ERROR, fault);
    // One fault holds back the whole text here, while at the start only the faulty entries are
    // dropped.
    if (!content.faults.empty()) return;
    content_ = content;
    changed.dispatch(Settings(values()).values());  // what is no longer there falls back
}

}  // namespace backend
