// Compares this version of the game with the one in the store.
#pragma once

#include "platform/base/Injector.h"
#include "poker/core/FlashVars.h"
#include "poker/core/files/FileLoader.h"
#include "poker/tracking/IDeviceServices.h"
#include "poker/tracking/ILoggerService.h"

namespace poker {

// Holds one loader for repeated checks and tells the outcome by events rather than by return
// values, since the answer comes later. Both alerts lead to openStore, whose flag says which of
// them to show again.
class UpdateManager : public IUpdateManager {
public:
    void checkUpdate() override;
    void showRequiredUpdateAlert() override;
    void showOptionalUpdateAlert() override;

private:
    void onDetails(const Value& details);
    void onFailed(const std::string& reason);
    void compareWith(const std::string& storeVersion);
    void openStore(bool isRequired);

    Inject<FlashVars> flashVars_;
    Inject<ILoggerService> logger_;
    Ref<JSONFileLoader> loader_ = make<JSONFileLoader>();
};

}  // namespace poker
