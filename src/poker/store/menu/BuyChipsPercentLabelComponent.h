// The splash at the buy menu's corner that tells of an event's extra chips.
#pragma once

#include "platform/display/Container.h"
#include "poker/model/DataModel.h"
#include "poker/toolkit/pictures/ImageLoader.h"

namespace poker {

class BuyChipsPercentLabelComponent : public display::Container {
public:
    BuyChipsPercentLabelComponent() { setTouchable(false); }
    void update();

private:
    Ref<ImageLoader> picture_;
    Inject<IDataModelReader> dataModel_;
    Inject<UrlFactory> urlFactory_;
};

}  // namespace poker
