// Signs the player in at the social network. This one signs nobody in.
#pragma once

#include "platform/base/EventDispatcher.h"

namespace poker {

namespace MobileLoginEventType {
inline constexpr std::string_view SUCCESS_LOGIN = "core.sn.controller.events.MobileLoginEventType.SUCCESS_LOGIN";
inline constexpr std::string_view CANCELED_LOGIN = "core.sn.controller.events.MobileLoginEventType.CANCELED_LOGIN";
inline constexpr std::string_view ERROR = "core.sn.controller.events.MobileLoginEventType.ERROR";
inline constexpr std::string_view LOGOUT = "core.sn.controller.events.MobileLoginEventType.LOGOUT";
}  // namespace MobileLoginEventType

struct IMobileLoginManager : EventDispatcher {
    virtual void login() {}
    virtual void logout() {}
};

}  // namespace poker
