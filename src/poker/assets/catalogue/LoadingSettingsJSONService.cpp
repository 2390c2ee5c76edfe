/*
 * Tries settings files from the most specific name to the most general and merges the first that
 * loads into the configuration. ask() requests the front name, failed() drops it and asks for the
 * next, and an exhausted list ends in answered() with an empty value.
 */
#include "poker/assets/catalogue/LoadingSettingsJSONService.h"

#include "platform/base/Injector.h"
#include "platform/base/Log.h"
#include "poker/core/FlashVars.h"
#include "poker/core/files/FileLoader.h"

namespace poker {

void LoadingSettingsJSONService::load(const Handler& done, std::string_view pref, std::string_view os,
                                      std::string_view version) {
    done_ = done;
    if (loaded_) return apply();
    const std::string channel(pref), platform(os);
    // For "os", "1.2" and "shop": "os_1.2_shop", "os_shop", "shop".
    names_ = {platform + "_" + std::string(version) + "_" + channel, platform + "_" + channel, channel};
    ask();
}

void LoadingSettingsJSONService::ask() {
    inject<JSONFileLoader>()->load(root_ + names_.front() + ".json", on(this, &LoadingSettingsJSONService::answered),
                                   on(this, &LoadingSettingsJSONService::failed));
}

void LoadingSettingsJSONService::answered(const Value& settings) {
    // Set even when no file came or the answer is not a map; later calls then only call back.
    loaded_ = true;
    if (settings.isMap()) settings_ = settings;
    apply();
}

void LoadingSettingsJSONService::failed() {
    names_.erase(names_.begin());
    if (names_.empty()) answered({});
    else ask();
}

void LoadingSettingsJSONService::apply() {
    if (settings_.isMap()) {
        inject<FlashVars>()->merge(settings_);
        for (const auto& [key, value] : settings_.entries())  // the values may be secret
            base::log("settings", LogLevel::INFO, "From the server:", key);
    }
    done_();
}

}  // namespace poker
