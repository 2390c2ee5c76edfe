// What the missions of an event bring: chips, and more chips for the same money.
#pragma once

#include "poker/events/EventPictures.h"
#include "poker/model/records/DailyEvents.h"
#include "poker/toolkit/controls/MLabel.h"

namespace poker {

// Shows only when there is such a reward.
struct RewardLine {
    enum About { CHIPS, PROFIT };
    About about;
    std::string_view style;
    double x, y, width;
    std::string_view caption = {};  // key; none: the number itself
};

struct RewardLook {
    std::string_view plate;  // texture behind some of the lines
    double plateX, plateY;
    std::vector<RewardLine> lines;
    int shortFrom = 12;             // characters of the chips
    std::string_view picture = {};  // of the event, above the lines
    PictureBox pictureBox = {};
};

class DailyRewardComponent : public display::Container {
public:
    explicit DailyRewardComponent(const RewardLook& look) : look_(look) { setTouchable(false); }
    void init() override;
    void setMissionReward(const EasterDailyEventMissionRewardVO& reward);

private:
    const RewardLook& look_;
    std::vector<Ref<MLabel>> labels_;  // one for each line
    Ref<ImageLoader> picture_;
};

}  // namespace poker
