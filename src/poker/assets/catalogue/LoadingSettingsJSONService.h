// Fetches what the makers have changed in the configuration since this version was built.
#pragma once

#include "platform/base/Handler.h"
#include "platform/base/Value.h"

namespace poker {

// Takes the first readable file of three: for this version, for the platform, for all. Lives as long as the process and
// asks only once; a restart applies the same settings to the new configuration, before load() returns.
class LoadingSettingsJSONService : public Object {
public:
    explicit LoadingSettingsJSONService(std::string_view settingsRoot) : root_(settingsRoot) {}  // ends in a slash
    void load(const Handler& done, std::string_view pref, std::string_view os, std::string_view version);
    bool isLoaded() const { return loaded_; }

private:
    void ask();
    void answered(const Value& settings);
    void failed();
    void apply();

    std::string root_;
    std::vector<std::string> names_;  // that are still to be tried
    Value settings_;
    bool loaded_ = false;
    Handler done_;
};

}  // namespace poker
