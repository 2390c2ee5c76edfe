// The buy menu over a picture that the server has chosen. Nothing shows before the picture is there,
// unless it takes too long.
#pragma once

#include "poker/store/menu/BuyChipsStatusView.h"

namespace poker {

class BuyChipsStatusCustomView : public BuyChipsStatusView {
public:
    void completeInitialization() override;

protected:
    void initializePopup() override;

private:
    void completeWhenBothAreThere();
    void showWithoutPicture();

    Ref<ImageLoader> background_;
    bool hasArrived_ = false, hasWaited_ = false;
    Inject<IDataModelReader> dataModel_;
    Inject<UrlFactory> urlFactory_;
};

}  // namespace poker
