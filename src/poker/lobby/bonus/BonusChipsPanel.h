// Shows how the hourly bonus fills up, and collects it.
#pragma once

#include "platform/kit/Label.h"
#include "poker/core/sound/ISoundManager.h"
#include "poker/lobby/bonus/HourlyBonus.h"
#include "poker/toolkit/controls/MButton.h"

namespace poker {

// Looks again each second, since the bonus only answers.
class BonusChipsPanel : public AutoFlattenControl {
public:
    explicit BonusChipsPanel(Ref<HourlyBonus> hourlyBonus) : hourlyBonus_(std::move(hourlyBonus)) {}

protected:
    void initialize() override;  // after the parts are there
    virtual void refresh() = 0;

    // Places and sizes in design pixels. A label shrinks to the largest width.
    void addButton(std::string_view label, std::string_view style, const display::Point& place);
    Ref<kit::Label> addLabel(std::string_view style, const display::Rectangle& place, double largestWidth);

    const Ref<HourlyBonus> hourlyBonus_;
    Ref<MButton> button_;

private:
    void onGetBonusButton();

    Ref<DeluxeTimer> timer_;
    Inject<ISoundManager> soundManager_;
};

}  // namespace poker
