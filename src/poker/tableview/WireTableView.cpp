#include "poker/tableview/WireTableView.h"

#include "poker/shell/sound/NoiseOnTableService.h"
#include "poker/tableview/GameScreen.h"
#include "poker/tableview/bets/BetViewFactory.h"
#include "poker/tableview/player/TableGiftsView.h"
#include "poker/tournaments/ITournamentWaiting.h"

namespace poker {

void wireTableView(Injector& injector) {
    injector.map<BetViewFactory>();
    injector.map<TableGiftViewFactory>();
    injector.map<NoiseOnTableService>();
    injector.map<IGameScreen, GameScreenAccess>();

    // Until their features bring better ones.
    injector.map<ITournamentWaiting>();
}

}  // namespace poker
