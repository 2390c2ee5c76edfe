// What other features lay over a table on the game screen. This one adds nothing.
#pragma once

#include "poker/shell/Mediator.h"

namespace poker {

class ChatWithDealerMediator;
class TableActionViewMediator;
class TableEntity;

// A view with its mediator that follows the table on show.
struct GameScreenPart : Mediator {
    using Mediator::Mediator;
    virtual void setTableModel(const Ref<TableEntity>&) {}
};

struct IGameScreenParts : Object {
    using Part = Ref<GameScreenPart>;  // or none
    virtual Part createTopBar(const Ref<TableActionViewMediator>& /*menu*/,
                              const Ref<ChatWithDealerMediator>& /*chat*/) {
        return nullptr;
    }
    virtual Part createCardsCombination() { return nullptr; }  // the list of all hands
};

}  // namespace poker
