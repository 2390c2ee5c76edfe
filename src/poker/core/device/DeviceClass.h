// What kind of device this is: its size, its system and its GPU. Nothing here keeps a state.
#pragma once

namespace poker {

struct PokerDeviceCapabilities {
    static bool isTablet();  // large enough, and not too narrow
    static bool isPhone() { return !isTablet(); }
};

struct MobileUtil {
    static std::string getAppName();
    static std::string getAppVersion();  // dotted numbers
    static bool isAndroid();
    static bool isIos();
    static bool isWindows();
};

// The abilities of the GPU have names in rising order.
struct GpuProfileUtil {
    static double compareProfiles(std::string_view a, std::string_view b);  // below 0: a is less; NaN: unknown name
    static double compareCurrentProfileWith(std::string_view name) { return compareProfiles(profile(), name); }
    static std::vector<std::string> allProfiles();
    static std::string profile();
    static bool isBaselineConstrained() { return profile() == "baselineConstrained"; }
    static bool isBaseline() { return profile() == "baseline"; }
    static bool isBaselineExtended() { return profile() == "baselineExtended"; }
    static bool isStandardConstrained() { return profile() == "standardConstrained"; }
    static bool isStandard() { return profile() == "standard"; }
    static bool isStandardExtended() { return profile() == "standardExtended"; }
};

}  // namespace poker
