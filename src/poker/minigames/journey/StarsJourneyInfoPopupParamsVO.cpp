/*
 * Turns a mission record and the price list into what the popup shows. Without a sub-mission the
 * chain counts as complete and the constructor stops early.
 */
#include "poker/minigames/journey/StarsJourneyInfoPopupParamsVO.h"

#include "poker/model/records/PriceUtil.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

// Four wins give mission number 5.
StarsJourneyInfoPopupParamsVO::StarsJourneyInfoPopupParamsVO(const JourneyMissionVO& journey,
                                                             const IDataModelReader& model)
    : missionNumber(journey.wins + 1), isComplete(!journey.subMissionVO) {
    if (isComplete) return;
    const JourneySubMissionVO& mission = *journey.subMissionVO;
    missionDescription =
        Strings::getJourneyMissionDescription(mission.ident.value_or(""), numberToString(mission.identsMust));
    // A goal of zero gives no progress instead of a division by zero.
    missionProgress = mission.identsMust > 0 ? mission.identsCurrent / mission.identsMust : 0;
    missionPrise = mission.awardAmount;
    pokerPriceVO = PriceUtil::getPriceVO(model.getPriceVOs(ProductType::SKIP), mission.priceServiceId);
}

}  // namespace poker
