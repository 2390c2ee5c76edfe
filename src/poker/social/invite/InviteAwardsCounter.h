// A whole number whose digits roll into their new places.
#pragma once

#include "platform/display/Container.h"
#include "platform/kit/Label.h"

namespace poker {

// Moves down through its window and always comes from the digit before.
class InviteAwardsDigit : public display::Container {
public:
    void init() override;
    void rollTo(int digit);
    int digit() const { return digit_; }

private:
    void roll(const Ref<kit::Label>& label, int digit, double from, double to);

    int digit_ = -1;  // none yet
    const Ref<kit::Label> leaving_ = make<kit::Label>(), arriving_ = make<kit::Label>();
};

// Seven digits, without zeros in front: of a longer number the last seven, of 0 none.
class InviteAwardsCounter : public display::Container {
public:
    void init() override;
    void setJackpot(std::int64_t value);  // a negative one counts as 0

private:
    std::array<Ref<InviteAwardsDigit>, 7> digits_;  // from the left
};

}  // namespace poker
