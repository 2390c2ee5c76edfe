// Where the player stood yesterday.
#pragma once

#include "platform/kit/Label.h"
#include "poker/model/records/Notices.h"

namespace poker {

class LastWinnersComponent : public display::Container {
public:
    explicit LastWinnersComponent(std::string_view captionKey) : captionKey_(captionKey) {}  // of his rating
    void init() override;
    void setYesterdayLeadersVO(const YesterdayLeadersVO& yesterday);

private:
    const std::string captionKey_;
    Ref<kit::Label> place_, rating_;
};

}  // namespace poker
