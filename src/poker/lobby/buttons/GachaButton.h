// The way to the collection that the player completes piece by piece.
#pragma once

#include "poker/lobby/buttons/PictureButton.h"
#include "poker/minigames/gacha/GachaSystem.h"
#include "poker/model/DataModel.h"

namespace poker {

class GachaButton : public PictureButton {
public:
    using PictureButton::PictureButton;
    void init() override;

private:
    std::string pictureUrl() const override;
    double leftTime() const override { return gachaSystem_->leftTime(); }
    void onTriggered() override;

    Inject<GachaSystem> gachaSystem_;
    Inject<IDataModelReader> dataModel_;
};

}  // namespace poker
