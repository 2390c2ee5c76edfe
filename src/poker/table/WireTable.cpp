#include "poker/table/WireTable.h"

#include "poker/panel/notices/WireNotices.h"
#include "poker/table/IGameScreen.h"
#include "poker/table/PokerModel.h"
#include "poker/table/TableEntity.h"
#include "poker/table/kinds/Managers.h"
#include "poker/table/kinds/TimeInGameService.h"
#include "poker/tracking/IKtrAdapter.h"

namespace poker {

void wireTable(Injector& injector) {
    injector.map<PokerModel>();
    injector.map<Managers>();
    injector.map<PlayerPool>();
    injector.map<SeenGifts>();
    injector.map<TimeInGameService>();
    wireNotices(injector);

    // Until their features bring better ones.
    injector.map<IGameScreen>();
    injector.map<IKtrAdapter>();
}

}  // namespace poker
