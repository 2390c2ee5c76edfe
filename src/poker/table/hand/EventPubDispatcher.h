// News that the game makes itself.
#pragma once

#include "poker/model/DataModel.h"

namespace poker {

class TableEntity;

class EventPubDispatcher : public Object {
public:
    void dispatchChangedBlindsEventPub(const TableEntity& table);

private:
    Inject<DataModel> dataModel_;
};

}  // namespace poker
