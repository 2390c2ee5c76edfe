/*
 * Builds the reward popup: a background picture, then the prize and the amount if the look has
 * them, then the button. initializePopup() sets event_ and lastStep_ before anything else, because
 * backgroundName(), addPrize() and addAmount() read them. Subclasses can replace the background's
 * name and the amount and leave the rest of the sequence as it is.
 */
#include "poker/events/rewards/EasterDailyEventRewardView.h"

#include "poker/core/sound/ISoundManager.h"
#include "poker/events/missions/GachaPicturesItem.h"
#include "poker/model/DataModel.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {
constexpr double EASTER_PATIENCE = 5000;                                                  // with pictures
constexpr double EASTER_BUTTON_WIDTH = 230, EASTER_BUTTON_Y = 72, EASTER_AMOUNT_Y = 122;  // from below
constexpr PictureBox PRIZE{.x = 68, .y = 96, .width = 202, .height = 250},
    EASTER_TEXT{.x = 22, .y = 302, .width = 293, .height = 95};
}  // namespace

void EasterDailyEventRewardView::initializePopup() {
    event_ = inject<DataModel>()->dailyEventVO();
    // The event's step is the one in progress, so step 4 gives 3 here. No event, or step 0, gives
    // 0.
    lastStep_ = event_ ? std::max(0, static_cast<int>(event_->step) - 1) : 0;
    initBackground(look_.width, look_.height);
    initWaitingAnimationMC();
    const auto background = addEventPicture(*contentLayer_, {.width = look_.width, .height = look_.height},
                                            eventPictureUrl(backgroundName()));
    // The sound goes with the arrival of the background and not with the opening of the popup.
    background->addEventListener(ImageLoader::COMPLETE_LOAD_EVENT, on(this, &EasterDailyEventRewardView::sound));
    if (look_.hasPrize) addPrize();
    if (look_.hasAmount) addAmount();
    ButtonFactory::prepare(yesButton, {}, Strings::getString("notice_collect"), GREEN);
    addPiece(*contentLayer_, yesButton,
             {.x = (look_.width - EASTER_BUTTON_WIDTH) / 2,
              .y = look_.height - EASTER_BUTTON_Y,
              .width = EASTER_BUTTON_WIDTH});
    // Only the background is waited for; the prize and its text may appear later.
    waitFor({background}, EASTER_PATIENCE);
}

std::string EasterDailyEventRewardView::backgroundName() const {
    const std::string name(look_.background);
    // With lastStep_ 3, "winning_image_" becomes "winning_image_3", while "win_popup_bg" stays as
    // it is.
    return name.ends_with('_') ? name + std::to_string(lastStep_) : name;
}

void EasterDailyEventRewardView::addPrize() {
    const auto prize =
        addPiece(*contentLayer_, make<GachaPicturesItem>(*PRIZE.width, *PRIZE.height), {.x = *PRIZE.x, .y = *PRIZE.y});
    const auto url = [](int step) { return eventPictureUrl("winning_image_" + std::to_string(step)); };
    // Step 3 fades picture 2 into 3. At step 1 both addresses are the same, so the picture stands
    // without a fade.
    prize->startLoadByUrl(true, url(std::max(1, lastStep_ - 1)), url(lastStep_));
    text_ =
        addEventPicture(*contentLayer_, EASTER_TEXT, eventPictureUrl("win_popup_text_" + std::to_string(lastStep_)));
    text_->load();
}

void EasterDailyEventRewardView::addAmount() {
    // A missing event is treated like an unset amount: the label stays empty and shows no number.
    const double reward = event_ ? event_->pendingReward : UNSET;
    addText(*contentLayer_, std::isnan(reward) ? "" : numberToSmartFormat(reward, 15),
            "LABEL_MULLER_BLACK_40_FFFFFF_CENTER", 4, look_.height - EASTER_AMOUNT_Y, look_.width - 8);
}

void EasterDailyEventRewardView::sound() {
    if (!look_.sound.empty()) inject<ISoundManager>()->play(look_.sound);
}

}  // namespace poker
