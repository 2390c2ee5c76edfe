/*
 * Drives a panel that derived classes draw. They build their parts first and then call
 * initialize() here, which fills them at once through the virtual refresh() and again on each tick
 * or change of rules. A tap reports, claims, plays a sound and refreshes, in that order.
 */
#include "poker/lobby/bonus/BonusChipsPanel.h"

#include "poker/core/sound/Sounds.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/tracking/Tracker.h"

namespace poker {

void BonusChipsPanel::initialize() {
    refresh();
    timer_ = DeluxeTimer::setInterval(1000, on(this, &BonusChipsPanel::refresh));
    hourlyBonus_->addEventListener(HourlyBonus::CHANGE, on(this, &BonusChipsPanel::refresh));
}

void BonusChipsPanel::onGetBonusButton() {
    // Tracked before the claim, because claim() moves the start of the count to now and the amount
    // would then read 0.
    Tracker::track("get_bonus_btn_click", {},
                   Value::map({{"bonus_chips_amount", hourlyBonus_->currentBonusAmount()},
                               {"type", "hourly_bonus"},
                               {"btn_type", "Collect"}}));
    hourlyBonus_->claim();
    soundManager_->play(Sounds::ZRPOKER_BUY_SCRAB_COINS);
    refresh();  // a second tap collects nothing
}

void BonusChipsPanel::addButton(std::string_view label, std::string_view style, const display::Point& place) {
    button_ = addAt(*this, ButtonFactory::create(on(this, &BonusChipsPanel::onGetBonusButton), label, style),
                    {scaleValue(place.x, false), scaleValue(place.y, false)});
}

Ref<kit::Label> BonusChipsPanel::addLabel(std::string_view style, const display::Rectangle& place,
                                          double largestWidth) {
    const auto label = LabelFactory::createMLabel("", style, scaleValue(place.x, false), scaleValue(place.y, false));
    label->setWidth(scaleValue(place.width));
    label->mMaxWidth = scaleValue(largestWidth);
    return addPiece(*this, label);
}

}  // namespace poker
