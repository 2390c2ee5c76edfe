/*
 * Answers questions about the device by asking the platform anew at each call, so no answer can
 * grow stale.
 */
#include "poker/core/device/DeviceClass.h"

#include "platform/device/Application.h"
#include "platform/gpu/Context.h"

namespace poker {

namespace {

bool runsOn(std::string_view system) {
    return device::Application::current().systemText().find(system) != std::string::npos;
}

}  // namespace

bool PokerDeviceCapabilities::isTablet() {
    constexpr double LEAST_RATIO = 0.75;
    const device::Application& device = device::Application::current();
    // Height over width, for a screen that lies on its side: 768 by 1024 gives 0.75 and passes,
    // 800 by 1280 gives 0.625 and counts as a phone.
    return device.isTablet() && device.screenHeight() / device.screenWidth() >= LEAST_RATIO;
}

std::string MobileUtil::getAppName() { return device::Application::current().settings().name; }
std::string MobileUtil::getAppVersion() { return device::Application::current().settings().version; }
// Android is known by the name of its kernel.
bool MobileUtil::isAndroid() { return runsOn("Linux"); }
bool MobileUtil::isIos() { return runsOn("iPhone"); }
bool MobileUtil::isWindows() { return runsOn("Windows"); }

double GpuProfileUtil::compareProfiles(std::string_view a, std::string_view b) {
    const auto first = std::ranges::find(gpu::TIERS, a), second = std::ranges::find(gpu::TIERS, b);
    const bool areKnown = first != std::end(gpu::TIERS) && second != std::end(gpu::TIERS);
    // The distance in the list of tiers. NaN makes every <, > and == false, so an unknown name
    // passes no such test.
    return areKnown ? static_cast<double>(first - second) : std::numeric_limits<double>::quiet_NaN();
}

std::vector<std::string> GpuProfileUtil::allProfiles() { return {std::begin(gpu::TIERS), std::end(gpu::TIERS)}; }

std::string GpuProfileUtil::profile() {
    const gpu::Context* context = gpu::Context::current();
    return context ? context->tier() : "";
}

}  // namespace poker
