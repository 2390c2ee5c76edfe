// One mission: what is to be done, how much of it is done, and a bar.
#pragma once

#include "poker/events/missions/EasterDailyEventProgressBar.h"
#include "poker/model/records/DailyEvents.h"

namespace poker {

struct MissionRowLook {
    std::string_view frame = {};  // texture behind it; none: it stands on the event's picture
    std::string_view barBackground = "popups/buy-menu/easter-daily-event/progress-bg";
    double barSize = 464;
    std::string_view title = "LABEL_MULLER_EXTRA_BOLD_16_FFFFFF_LEFT";
    std::string_view progress = "LABEL_MULLER_EXTRA_BOLD_16_FFFFFF_RIGHT";
    bool fillsSlowly = false;  // from where the player saw it last
};

class EasterDailyEventMissionItem : public display::Container {
public:
    explicit EasterDailyEventMissionItem(const MissionRowLook& look) : look_(look) {}
    void init() override;
    void setMissionVO(const EasterDailyEventMissionItemVO& mission, double oldProgress);

private:
    const MissionRowLook& look_;
    Ref<MLabel> title_, progress_;
    Ref<EasterDailyEventProgressBar> bar_;
};

}  // namespace poker
