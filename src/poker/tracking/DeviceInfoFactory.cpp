/*
 * Collects what the device tells of itself once, waits a limited time for the advertising id where
 * the platform has one, and then emits INITIALIZED. create() builds a new map at each call from
 * those stored parameters, the partner that the KtrAdapter holds and the id, so a later
 * description can hold more than an earlier one.
 */
#include "poker/tracking/DeviceInfoFactory.h"

#include "platform/base/Convert.h"
#include "platform/device/DeviceServer.h"
#include "platform/device/Trackers.h"
#include "poker/core/device/DeviceClass.h"
#include "poker/tracking/BuildInfo.h"
#include "poker/tracking/Secrets.h"

namespace poker {

void DeviceInfoFactory::init() {
    constexpr double LONGEST_WAIT = 3000;
    Secrets::keep(device::deviceId());  // a guest signs in with nothing else
    device_ = Value::tryParse(device::deviceParameters()).value_or(Value());
    auto& advertisers = device::AdvertisingId::current();
    if (!MobileUtil::isAndroid() || !advertisers.isSupported) return complete();
    // Set before the question, so that an answer given at once finds a timer to cancel.
    patience_.after(LONGEST_WAIT, on(this, &DeviceInfoFactory::complete));
    advertisers.ask(on(this, &DeviceInfoFactory::onAdvertisingId));
}

// However late it comes: later descriptions have it.
void DeviceInfoFactory::onAdvertisingId(std::string id) {
    advertisingId_ = std::move(id);
    complete();
}

// An id that comes after the wait has ended leads here again, so listeners may hear INITIALIZED
// twice.
void DeviceInfoFactory::complete() {
    isInitialized_ = true;
    patience_.cancel();
    emit(INITIALIZED);
}

Value DeviceInfoFactory::create() {
    constexpr std::pair<std::string_view, std::string_view> OWN_WORDS[] = {
        {"deviceType", "deviceType"},     {"OpenUDID", "UDID"}, {"deviceModel", "deviceModel"}, {"UDID", "UDID"},
        {"ID_TELEFONIA", "ID_TELEFONIA"}, {"MAC", "MAC"}};
    Value info = Value::map({{"isTest", 0},
                             {"OS", "Android"},
                             {"deviceType", "android"},
                             {"app_version", BuildInfo::appVersion()},
                             {"deviceTime", std::floor(loop::unixTime() * 1000) / 1000},
                             {"UID", device::deviceId()}});
    if (!device_.isMap()) return info;  // it tells nothing of itself
    // The second word of a pair is looked up in the device's parameters and stored under the
    // first. A missing one becomes null, and deviceType replaces the value set above.
    for (const auto& [name, word] : OWN_WORDS) info.set(name, device_.has(word) ? device_[word] : Value(nullptr));
    const Value& partner = ktrAdapter_->partnerInfo();
    if (partner.isMap()) info.set("partner", partner["partner"]).set("publisher", partner["publisher"]);
    if (!advertisingId_.empty()) info.set("advertisingIdentifier", advertisingId_);
    return info;
}

}  // namespace poker
