// The install-tracking service. This one hears nothing.
#pragma once

#include "platform/base/EventDispatcher.h"

namespace poker {

struct IKtrAdapter : EventDispatcher {
    static constexpr std::string_view PARTNER_INFO = "ktrPartnerInfo";  // who brought the player is known
    virtual bool isSupported() const { return false; }
    virtual bool isInitialized() const { return false; }
    virtual void initTrackerWithGroupId(const std::string& /*groupId*/, const std::string& /*secretKey*/,
                                        const std::string& /*testUrl*/) {}
    virtual void setUserAndSocId(const std::string& /*userId*/, const std::string& /*socId*/) {}
    virtual void customEvent(const std::string&) {}
    virtual void trackPayment(double /*dollars*/) {}
};

}  // namespace poker
