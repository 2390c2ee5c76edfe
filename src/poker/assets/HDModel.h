// Whether the finer textures can be used, are wanted, and lie on the device.
#pragma once

#include "platform/base/Injector.h"
#include "poker/assets/TextureQueue.h"
#include "poker/core/FlashVars.h"
#include "poker/model/MobileModel.h"

namespace poker {

// A new one with every start; what the player chose and what is installed is stored.
class HDModel : public HdState {
public:
    bool isHdEnabled() const override;
    bool isNeedUpdate() const override { return pathToGraphics() != hdGraphicsPath(); }
    bool autoUpdate() const override;
    void setAutoUpdate(bool autoUpdate) { mobileModel_->setParam("autoUpdate", autoUpdate); }
    std::string hdGraphicsPath() const override;  // empty: the configuration has no sound address

    std::optional<std::string> pathToGraphics() const;  // for which the installed ones were complete
    void setPathToGraphics(const std::optional<std::string>& path) override;
    void updatePathToGraphics() { setPathToGraphics(hdGraphicsPath()); }
    void onDownloadSaved(bool isSaved);
    void onShowUpdatePopup() { mobileModel_->setParam("showPopupPathToGraphicsKey", hdGraphicsPath()); }

    // After two downloads in a row that missed a file the coarse textures must do, until the process ends.
    void downloadEnded(bool isComplete);

private:
    Inject<FlashVars> flashVars_;
    Inject<MobileModel> mobileModel_;
};

}  // namespace poker
