/*
 * Registers the table's services with the injector, among them SeenGifts and EventPubDispatcher,
 * which the table's code asks for by type when a gift arrives or the blinds change.
 */
#include "poker/table/WireTable.h"

#include "poker/table/IGameScreen.h"
#include "poker/table/PokerModel.h"
#include "poker/table/RateUsService.h"
#include "poker/table/TableEntity.h"
#include "poker/table/hand/EventPubDispatcher.h"
#include "poker/table/kinds/Managers.h"
#include "poker/table/kinds/TimeInGameService.h"

namespace poker {

void wireTable(Injector& injector) {
    injector.map<PokerModel>();
    injector.map<Managers>();
    injector.map<PlayerPool>();
    injector.map<SeenGifts>();
    injector.map<TimeInGameService>();
    injector.map<EventPubDispatcher>();
    injector.map<RateUsService>();
    injector.map<IGameScreen>();  // until there is a screen
}

}  // namespace poker
