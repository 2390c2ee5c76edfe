/*
 * Draws one mission as a row: title on the left, progress on the right, a bar below. setMissionVO
 * can be called again at any time after init, and each call lays out the texts anew and restarts
 * the bar.
 */
#include "poker/events/missions/EasterDailyEventMissionItem.h"

#include "platform/motion/Clock.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {
constexpr double ROW_HEIGHT = 64, INDENT = 16, TEXT_Y = 9, BAR_Y = 33, GAP = 12, FILL_TIME = 1;
constexpr std::pair BAR_VALUE{&EasterDailyEventProgressBar::value, &EasterDailyEventProgressBar::setValue};
}  // namespace

void EasterDailyEventMissionItem::init() {
    if (!look_.frame.empty()) {
        addSliced(*this, look_.frame, display::Grid::nine({11, 11, 2, 42}),
                  {.width = look_.barSize + 2 * INDENT - 1, .height = ROW_HEIGHT});
    }
    title_ = addLabel(*this, {}, look_.title, {.x = INDENT, .y = TEXT_Y});
    progress_ = addLabel(*this, {}, look_.progress, {.y = TEXT_Y});
    bar_ = addPiece(*this,
                    make<EasterDailyEventProgressBar>(look_.barBackground,
                                                      "popups/buy-menu/easter-daily-event/progress", look_.barSize),
                    {.x = INDENT, .y = BAR_Y});
    Container::init();
}

void EasterDailyEventMissionItem::setMissionVO(const EasterDailyEventMissionItemVO& mission, double oldProgress) {
    progress_->setText(numberToString(mission.currentValue) + "/" + numberToSmartFormat(mission.targetValue, 10));
    // Brings the label's width up to date with the new text before it is read below.
    progress_->validate();
    // Unscaled, a bar of 440 and a progress text of 100 leave 340: the text starts at 356, and the
    // title may take 328.
    const double room = scaleValue(look_.barSize) - progress_->width();
    progress_->setX(scaleValue(INDENT) + room);
    title_->mMaxWidth = room - scaleValue(GAP);
    title_->setText(Strings::getString(mission.textId.value_or("")));
    // Otherwise an earlier fill would keep moving the bar away from the new value.
    motion::mainClock().removeTweens(bar_);
    bar_->setValue(look_.fillsSlowly ? oldProgress : mission.progress());
    if (look_.fillsSlowly) motion::animate(bar_, FILL_TIME).to(BAR_VALUE, std::clamp(mission.progress(), 0.0, 1.0));
}

}  // namespace poker
