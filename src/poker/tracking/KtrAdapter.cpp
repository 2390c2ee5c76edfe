/*
 * Passes calls on to the platform's install tracking and remembers the partner it names. The
 * partner is read right after tracking starts and again at each PARTNER_SAVED status, until one
 * reading gets a text.
 */
#include "poker/tracking/KtrAdapter.h"

#include "platform/device/Trackers.h"

namespace poker {

namespace {

device::InstallTracking& installs() { return device::InstallTracking::current(); }

}  // namespace

void KtrAdapter::init() {
    installs().addEventListener(device::InstallTracking::STATUS, on(this, &KtrAdapter::onStatus));
}

void KtrAdapter::initTrackerWithGroupId(const std::string& groupId, const std::string& secretKey,
                                        const std::string& testUrl) {
    isInitialized_ = true;
    installs().initTrackerWithGroupId(groupId, secretKey);
    if (!testUrl.empty()) installs().setTestURL(testUrl);
    installs().track();
    readPartner();
}

void KtrAdapter::setUserAndSocId(const std::string& userId, const std::string& socId) {
    installs().setUserAndSocId(userId, socId);
}

void KtrAdapter::customEvent(const std::string& parameters) { installs().customEvent(parameters); }

void KtrAdapter::trackPayment(double dollars) { installs().trackPayment(dollars); }

void KtrAdapter::onStatus(std::string_view code) {
    if (code == device::InstallTracking::PARTNER_SAVED) readPartner();
}

// A partner who cannot be read is nobody, and is not asked for again.
void KtrAdapter::readPartner() {
    // A map marks the question as answered, even when it holds only nulls.
    if (partner_.isMap()) return;
    const std::string json = installs().getPartner();
    if (json.empty()) return;
    const auto told = Value::tryParse(json);
    // Stored before the parse result is checked, so a text that does not parse ends the asking
    // too: three nulls, and no event.
    partner_ = Value::map();
    for (const std::string_view key : {"partner", "publisher", "trackId"})
        partner_.set(key, told && told->has(key) ? (*told)[key] : Value(nullptr));
    if (!told) return;
    if (told->has("affiliate")) partner_.set("affiliate", (*told)["affiliate"]);
    // Set before the event, so that its listeners already see it.
    isPartnerUntold = true;
    emit(PARTNER_INFO);
}

}  // namespace poker
