// The install-tracking service, and the partner who brought the player.
#pragma once

#include "platform/base/EventDispatcher.h"
#include "platform/base/Value.h"

namespace poker {

// One for all starts of the game in place: the service is told of an install once, and asked for its partner once.
class KtrAdapter : public EventDispatcher {
public:
    static constexpr std::string_view PARTNER_INFO = "ktrPartnerInfo";  // who brought the player is known
    void init() override;

    bool isInitialized() const { return isInitialized_; }
    void initTrackerWithGroupId(const std::string& groupId, const std::string& secretKey, const std::string& testUrl);
    void setUserAndSocId(const std::string& userId, const std::string& socId);
    void customEvent(const std::string& parameters);
    void trackPayment(double dollars);

    // "partner", "publisher" and "trackId", and "affiliate" where there is one. Missing until it is known.
    const Value& partnerInfo() const { return partner_; }
    bool isPartnerUntold = false;  // he is known, but not yet to the server

private:
    void onStatus(std::string_view code);
    void readPartner();

    bool isInitialized_ = false;
    Value partner_;
};

}  // namespace poker
