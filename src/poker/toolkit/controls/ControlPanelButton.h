// A button that counts something in its corner.
#pragma once

#include "poker/toolkit/controls/Badge.h"
#include "poker/toolkit/controls/MButton.h"

namespace poker {

// The badge sinks and fades with the pressed button.
class ControlPanelButton : public MButton {
public:
    static constexpr std::uint32_t MAX_VALUE = 999;

    // Where the badge stands and how far it sinks, in design pixels.
    explicit ControlPanelButton(Ref<Badge> badge = make<Badge>(), display::Point badgePosition = {95, 5},
                                double badgeSinksBy = 4)
        : badge_(std::move(badge)), badgePosition_(badgePosition), badgeSinksBy_(badgeSinksBy) {}
    ClassNames styleClasses() const override { return {"ControlPanelButton"}; }
    void init() override;

    void updateBadgeValue(double value);  // NaN: nothing is counted yet

protected:
    void layoutContent() override;

private:
    const Ref<Badge> badge_;
    display::Point badgePosition_;
    double badgeSinksBy_;
};

}  // namespace poker
