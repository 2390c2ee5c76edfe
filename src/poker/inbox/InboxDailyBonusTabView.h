// The second tab of the inbox: what each day in a row brings. The bonus itself waits in the first tab.
#pragma once

#include "poker/model/records/Levels.h"
#include "poker/toolkit/controls/BaseListItem.h"
#include "poker/toolkit/controls/BaseView.h"
#include "poker/toolkit/controls/MLabel.h"
#include "poker/toolkit/controls/MSlider.h"

namespace poker {

struct InboxDailyBonusVO {
    Ref<const DailyBonusConfigItemVO> dailyBonusConfigItemVO;
    int currentStep = 0;
    bool needAnimation = false;  // the player sees this step for the first time
};

class InboxDailyBonusListItem : public BaseListItem {
public:
    static constexpr double WIDTH = 148, HEIGHT = 170;  // design units
    void onPlaced() override;

protected:
    void initialize() override;
    void update() override;

private:
    void showReward(const DailyBonusConfigItemVO& item);

    Ref<display::Image> picture_, shadow_, check_, stroke_;
    Ref<MLabel> step_, chips_, other_;
};

class InboxDailyBonusTabView : public BaseView {
public:
    void setBonus(const DailyBonusVO& bonus, bool needAnimation);

protected:
    void initialize() override;

private:
    const Ref<kit::ListData> days_ = make<kit::ListData>();
};

}  // namespace poker
