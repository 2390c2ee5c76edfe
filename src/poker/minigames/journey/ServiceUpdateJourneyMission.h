// Holds a mission of the Stars Journey back until the table's notice about it has been seen.
#pragma once

#include "platform/loop/Loop.h"
#include "poker/model/DataModel.h"
#include "poker/server/actions/LobbyActions.h"

namespace poker {

class ServiceUpdateJourneyMission : public Object {
public:
    static constexpr std::string_view SM_PUB = "smPub";  // of the data model: Ref<const ZrSmPubActionVO> that waits

    void init() override;

    virtual void onShowNotificationJourneyMissionVO(double ms);  // the mission counts after that time
    void cleanUpdateStarsJourney();                              // a newer one counts already

private:
    void hold(const Ref<const ZrSmPubActionVO>& action) { pending_ = action->missionVO; }
    void apply();

    Ref<const JourneyMissionVO> pending_;
    loop::Timer timer_;
    Inject<DataModel> dataModel_;
};

}  // namespace poker
