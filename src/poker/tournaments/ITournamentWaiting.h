// What lies over a tournament table until the tournament begins. This one shows nothing.
#pragma once

#include "poker/shell/Mediator.h"

namespace poker {

class TableEntity;

struct ITournamentWaiting : Object {
    virtual Ref<Mediator> create(const Ref<TableEntity>&) { return nullptr; }  // for its kind of tournament
};

}  // namespace poker
