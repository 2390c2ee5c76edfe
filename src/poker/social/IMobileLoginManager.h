// Signs the player in at the social network.
#pragma once

#include "platform/base/EventDispatcher.h"

namespace poker {

namespace MobileLoginEventType {
inline constexpr std::string_view SUCCESS_LOGIN = "core.sn.controller.events.MobileLoginEventType.SUCCESS_LOGIN";
inline constexpr std::string_view CANCELED_LOGIN = "core.sn.controller.events.MobileLoginEventType.CANCELED_LOGIN";
inline constexpr std::string_view ERROR = "core.sn.controller.events.MobileLoginEventType.ERROR";  // with its text
inline constexpr std::string_view LOGOUT = "core.sn.controller.events.MobileLoginEventType.LOGOUT";
}  // namespace MobileLoginEventType

struct IMobileLoginManager : EventDispatcher {
    virtual void login() = 0;
    virtual void logout() = 0;
};

}  // namespace poker
