// What nearly every popup looks like: a frame with a title and a cross.
#pragma once

#include "platform/kit/Control.h"

namespace poker {

class BasePopupView : public kit::Control {
public:
    std::string popupType;
    virtual void completeInitialization() {}  // the popup has arrived
};

}  // namespace poker
