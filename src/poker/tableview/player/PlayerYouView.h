// The user on his own seat: his cards lie before his picture, and his time rings when it runs out.
#pragma once

#include "poker/model/DataModel.h"
#include "poker/tableview/player/PlayerView.h"

namespace poker {

class PlayerYouView : public PlayerView {
public:
    PlayerYouView();
    void setChildIndexForPlayCard();

protected:
    Ref<RoundedRectTimer> createProgress() const override;

private:
    void onPhotoUpdate();

    Inject<IDataModelReader> dataModel_;
};

}  // namespace poker
