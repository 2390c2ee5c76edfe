/*
 * Puts the table's factories and services into the injector; bet views and the pot manager obtain
 * their BetViewFactory by injection from there.
 */
#include "poker/tableview/WireTableView.h"

#include "poker/core/sound/NoiseOnTableService.h"
#include "poker/tableview/GameScreen.h"
#include "poker/tableview/bets/BetViewFactory.h"
#include "poker/tableview/player/TableGiftsView.h"

namespace poker {

void wireTableView(Injector& injector) {
    injector.map<BetViewFactory>();
    injector.map<TableGiftViewFactory>();
    injector.map<NoiseOnTableService>();
    injector.map<IGameScreen, GameScreenAccess>();
}

}  // namespace poker
