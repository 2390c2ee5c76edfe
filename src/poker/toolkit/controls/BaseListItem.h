// Base of the rows of popup lists.
#pragma once

#include "platform/kit/List.h"

namespace poker {

// Builds its parts in initialize() and shows its record in update(), which comes after it and again for each new
// record. A row that overrides draw() calls this one first.
class BaseListItem : public kit::Row {
public:
protected:
    void draw() override {
        if (isInvalid(kit::DATA) && !data().isEmpty()) update();
    }
    virtual void update() = 0;
};

}  // namespace poker
