/*
 * Shows and pays an event's reward as a chest. The view takes the background from the chest's type
 * and splits the pending reward into a plain amount and the extra part below it. On collecting,
 * the mediator opens the chest and notes under the event's name that the reward was seen.
 */
#include "poker/events/rewards/DailyEventRewardMediator.h"

#include "poker/core/sound/Sounds.h"
#include "poker/model/DataModel.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {
constexpr double AMOUNT_Y = 326, EXTRA_Y = 376;
const RewardPopupLook DAILY_LOOK{.width = 450, .height = 508, .background = "_winning_image"};
}  // namespace

// Events without chests pay in the plainest one.
std::string DailyEventRewardView::backgroundName() const {
    const std::string chest = event_ ? event_->chestType.value_or("") : "";
    // Chest type "gold" would give "gold_winning_image"; a missing or empty one gives
    // "common_winning_image".
    return (chest.empty() ? "common" : chest) + std::string(look_.background);
}

void DailyEventRewardView::addAmount() {
    const auto chips = [&](double DailyEventVO::*part) {
        // A missing event or a NaN counts as 0, which keeps the subtraction below from yielding
        // NaN.
        return event_ && !std::isnan((*event_).*part) ? (*event_).*part : 0;
    };
    const double extra = chips(&DailyEventVO::extraReward);
    // The pending reward contains the extra part: 1500 with 500 extra shows 1000 here and 500 in
    // the counter.
    addText(*contentLayer_, numberToSmartFormat(chips(&DailyEventVO::pendingReward) - extra, 15),
            "LABEL_MULLER_BLACK_36_FFFFFF_CENTER", 0, AMOUNT_Y, look_.width);
    const auto label = addText(*contentLayer_, "0", "LABEL_LASCO_BOLD_FONT_31_f8f241_CENTER", 0, EXTRA_Y, look_.width);
    extra_ = make<PokerChipsCounterController>(make<PokerCounter>(), label);
    extra_->setValue(extra);
}

DailyEventRewardMediator::DailyEventRewardMediator(const DailyEventPopupParamsVO& params)
    : EasterDailyEventRewardMediator(DAILY_LOOK, params) {
    // The name is copied now, so that collect() marks the event this popup was made for even if
    // the model holds another by then.
    if (const Ref<const DailyEventVO> event = inject<DataModel>()->dailyEventVO) eventName_ = event->name.value_or("");
}

void DailyEventRewardMediator::initialize() {
    EasterDailyEventRewardMediator::initialize();
    soundManager_->play(Sounds::ZRPOKER_BIG_WIN_BRASLET);
}

// Replaces the base method entirely, so a collect function in the look would not be called here.
void DailyEventRewardMediator::collect() {
    serverConnector_->openChest();
    seen_->addAnimation(eventName_ + "reward");
}

}  // namespace poker
