// Keeps the player's present figures in the data model's snapshot, which travels with each analytics event.
#pragma once

#include "poker/model/DataModel.h"

namespace poker {

class SnapshotSystem : public Object {
public:
    SnapshotSystem();

private:
    void onChange(Event& event);

    Inject<DataModel> dataModel_;
};

}  // namespace poker
