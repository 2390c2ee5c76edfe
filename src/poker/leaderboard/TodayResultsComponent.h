// What the day's best players win, and how long they still have.
#pragma once

#include "platform/base/Value.h"
#include "platform/kit/Label.h"

namespace poker {

class TodayResultsComponent : public display::Container {
public:
    void init() override;
    void setBonus(const Value& bonus);  // by place, from "1"
    void setRemainingTime(double seconds);

private:
    std::vector<Ref<kit::Label>> prizes_;
    Ref<kit::Label> timeLeft_;
};

}  // namespace poker
