// Three missions with what they bring, below a picture of how far the player has come.
#pragma once

#include "poker/events/missions/GachaPicturesItem.h"
#include "poker/events/missions/MissionsLook.h"

namespace poker {

class MissionsDailyEventView : public EventPopupView {
public:
    explicit MissionsDailyEventView(const MissionsLook& look) : EventPopupView(look.frame), look_(look) {}

    void showStep(bool needAnimation, bool withoutLast = false) {
        if (steps_) steps_->startLoad(needAnimation, withoutLast);
    }
    // Rows without a mission hide; missions without a row have no place.
    void setMissions(const Records<EasterDailyEventMissionItemVO>& missions, const std::vector<double>& oldProgress);
    void setMissionsReward(const Ref<const EasterDailyEventMissionRewardVO>& reward);

protected:
    void build() override;
    bool isReady() const override { return EventPopupView::isReady() && (!steps_ || steps_->isLoadPictureComplete()); }
    virtual void addSteps();  // on the background, below everything else

private:
    void addRows();
    void addRewards();

    const MissionsLook& look_;
    Ref<GachaPicturesItem> steps_;  // these and the rewards are not in every look
    std::array<Ref<EasterDailyEventMissionItem>, 3> rows_;
    Ref<DailyRewardComponent> reward_, finalReward_;
};

}  // namespace poker
