// What lies over a table on the game screen: a view with a mediator that follows the table on show.
#pragma once

#include "poker/core/Mediator.h"

namespace poker {

class TableEntity;

struct GameScreenPart : Mediator {
    using Mediator::Mediator;
    virtual void setTableModel(const Ref<TableEntity>&) {}
    void free() override {
        release();  // hears nothing more
        Mediator::free();
    }
};

}  // namespace poker
