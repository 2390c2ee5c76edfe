// The app store's purchases.
#pragma once

#include "platform/device/StandIn.h"

namespace device {

// The reports, each with a text. A purchase always has an outcome, also without a server.
inline constexpr std::string_view PURCHASE_SUCCESS = "purchaseSuccess";        // JSON of one result with its receipt
inline constexpr std::string_view PURCHASE_ERROR = "purchaseError";            // why
inline constexpr std::string_view RESTORE_INFORMATION = "restoreInformation";  // JSON with all unfinished "purchases"
inline constexpr std::string_view PURCHASE_ENABLED = "purchaseEnabled";
inline constexpr std::string_view PURCHASE_DISABLED = "purchaseDisabled";

class Billing : public StandIn {
public:
    static Billing& current();

    bool isSupported() const { return supported_; }
    void setSupported(bool supported) { supported_ = supported; }
    void initialize(std::string_view key, bool flag);
    void restore();
    void purchase(std::string_view product);
    void remove(std::string_view product, std::string_view receipt);  // finished: never restored again

private:
    void sold(Value answer);
    void restored(Value answer);
    void tellEnabled() { emit(PURCHASE_ENABLED, "enabled"); }

    bool supported_ = true;
};

}  // namespace device
