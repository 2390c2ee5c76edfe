#include "poker/table/WireTable.h"

#include "poker/events/IDailyEventsSystem.h"
#include "poker/events/IEasterDailyEventsTrackerSystem.h"
#include "poker/lobby/notices/WireNotices.h"
#include "poker/minigames/IGachaSystem.h"
#include "poker/minigames/IServiceUpdateJourneyMission.h"
#include "poker/minigames/ISlotEventsSystem.h"
#include "poker/table/PokerModel.h"
#include "poker/table/TableEntity.h"
#include "poker/table/kinds/Managers.h"
#include "poker/table/kinds/TimeInGameService.h"
#include "poker/tableview/IGameScreen.h"
#include "poker/tracking/IKtrAdapter.h"
#include "poker/vip/IVipClubSystem.h"

namespace poker {

void wireTable(Injector& injector) {
    injector.map<PokerModel>();
    injector.map<Managers>();
    injector.map<PlayerPool>();
    injector.map<SeenGifts>();
    injector.map<TimeInGameService>();
    wireNotices(injector);

    // Until their features bring better ones.
    injector.map<IDailyEventsSystem>();
    injector.map<IEasterDailyEventsTrackerSystem>();
    injector.map<IGachaSystem>();
    injector.map<IGameScreen>();
    injector.map<IKtrAdapter>();
    injector.map<IServiceUpdateJourneyMission>();
    injector.map<ISlotEventsSystem>();
    injector.map<IVipClubSystem>();
}

}  // namespace poker
