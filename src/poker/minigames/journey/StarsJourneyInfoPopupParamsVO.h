// What the journey's popup tells of a mission.
#pragma once

#include "poker/model/DataModel.h"

namespace poker {

struct StarsJourneyInfoPopupParamsVO {
    StarsJourneyInfoPopupParamsVO(const JourneyMissionVO& journey, const IDataModelReader& model);

    int missionNumber = 0;    // in the whole chain
    bool isComplete = false;  // every mission is done, and the rest stays unset
    std::string missionDescription;
    double missionProgress = UNSET, missionPrise = UNSET;  // a share of the goal; chips
    Ref<const PokerPriceVO> pokerPriceVO;                  // of skipping it; none when it is not for sale
};

}  // namespace poker
