// Where the player is, in the game as it ships.
#pragma once

#include "poker/app/PokerApp.h"
#include "poker/popups/waiting/DynamicScreen.h"
#include "poker/table/CroupierEntity.h"
#include "poker/table/PokerModel.h"
#include "poker/table/TableEntity.h"

namespace poker {

struct RunningGame {
    static PokerApp& app() { return *inject<PokerApp>(); }
    static bool isInLobby() {
        // The mapping is asked first, so this can be called before the app exists and is then
        // simply false.
        return Injector::current()->has<PokerApp>() && app().isShown(ScreenID::LOBBY) &&
               inject<DataModel>()->initState == DataModelState::GL_INITIALIZED;
    }
    // Null while there is no current croupier, and also when the croupier has no table, so callers
    // test the result before they use it.
    static Ref<TableEntity> table() {
        const auto croupier = inject<PokerModel>()->currentCroupier();
        return croupier ? croupier->table() : nullptr;
    }
    static bool isSeated() { return table() && table()->getPlayerById(PlayerEntity::YOU); }
};

}  // namespace poker
