// What the system of the phone tells the game: started with a link or a message, sent away, brought back, closed.
#pragma once

#include "platform/base/Injector.h"
#include "platform/base/Listening.h"
#include "platform/device/Application.h"
#include "poker/core/FlashVars.h"

namespace poker {

class Connection;

class AppLifeCycle : public Object {
public:
    void start();
    void onLoginData();
    void checkUpdate();

private:
    void onInvoke(Ref<const device::Invocation> invocation);
    void readArguments(const std::string& pairs);
    void onDeviceInfo();
    void onActivate();
    void onDeactivate();
    void onExiting();
    void onNotification(Value payload);
    void startLocalLog();

    void startInstallTracking();
    void onPartnerInfo();
    void endUpdateCheck() { updateCheck_.end(); }
    void onUpdate(std::string part);

    Listening updateCheck_;
    int invokeCounter_ = 0;

    Inject<Connection> connection_;
    Inject<FlashVars> flashVars_;
};

}  // namespace poker
