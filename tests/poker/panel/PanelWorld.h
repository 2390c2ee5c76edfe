// A table at which the user plays with one other, and the places of the phone's five buttons.
#pragma once

#include "poker/table/PokerModel.h"
#include "poker/table/hand/PotEntities.h"
#include "poker/table/hand/TableEventLogger.h"
#include "poker/table/hand/TimeoutEntity.h"
#include "poker/tableview/TableViewWorld.h"

namespace poker {

struct PanelWorld : TableViewWorld {
    PanelWorld() {
        ZrInfoVO blinds;
        blinds.smallBlind = 100, blinds.bigBlind = 200;
        ZrBlindsChangeVO change;
        change.info = std::make_shared<const ZrInfoVO>(blinds);
        table->blindsChange(change);
        table->players = {you, player("2", 2)};
    }
    void tapPlace(int place) { tap(95 + 190 * place, 600); }

    const Ref<PlayerEntity> you = player("you");
    const Ref<TableEntity> table = make<TableEntity>(
        "m1", std::make_shared<TableEventLogger>(nullptr, PresetsVO(), nullptr), *inject<PokerModel>());
};

}  // namespace poker
