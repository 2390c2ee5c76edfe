// What the model asks of the screen that shows a table. This one shows none.
#pragma once

#include "platform/base/Object.h"

namespace poker {

class TableEntity;

struct IGameScreen : virtual Object {
    virtual bool isActive() const { return false; }
    virtual Ref<TableEntity> table() const { return nullptr; }
    virtual bool isDealerQueueEmpty() const { return true; }
    virtual void showDealerMessage(const std::string&) {}
};

}  // namespace poker
