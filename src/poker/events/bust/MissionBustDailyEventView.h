// One mission, the tables where it counts, and the way there.
#pragma once

#include "poker/events/bust/MissionBustLook.h"

namespace poker {

class MissionBustDailyEventView : public EventPopupView {
public:
    explicit MissionBustDailyEventView(const MissionBustLook& look) : EventPopupView(look.frame), look_(look) {}
    void setMissionVO(const EasterDailyEventMissionItemVO& mission, double oldProgress);

    const Ref<MButton> yesButton = make<MButton>(), noButton = make<MButton>();  // buys chips; goes on

protected:
    void build() override;

private:
    void addCondition(const EasterDailyEventMissionItemVO& mission);
    void addReward(const EasterDailyEventMissionRewardVO& reward);

    const MissionBustLook& look_;
    Ref<EasterDailyEventMissionItem> row_;
};

}  // namespace poker
