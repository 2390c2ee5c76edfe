// So much a second, and a little more at once. Who asks for more is refused until time has passed.
#pragma once

#include "platform/loop/Loop.h"

namespace backend {

class Allowance {
public:
    Allowance(double perSecond, double atOnce) : perSecond_(perSecond), atOnce_(atOnce), left_(atOnce) {}

    bool isUsedUp() {
        const double now = loop::now() / 1000;
        left_ = std::min(atOnce_, left_ + (now - std::exchange(last_, now)) * perSecond_);
        return left_ < 1;
    }
    bool isWhole() const {  // as if nobody had ever asked
        return left_ + (loop::now() / 1000 - last_) * perSecond_ >= atOnce_;
    }
    bool take() { return !isUsedUp() && (left_ -= 1, true); }

private:
    double perSecond_, atOnce_, left_, last_ = 0;
};

}  // namespace backend
