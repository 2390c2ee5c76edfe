/*
 * Builds the tablet form of the bonus panel and fills it from HourlyBonus at each refresh. The
 * dial shows the share of the longest time, two labels show the next step or that the bonus is
 * ready, and the amount is a label of its own laid over the button.
 */
#include "poker/lobby/bonus/PadBonusChipsPanel.h"

#include "poker/assets/AssetID.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Durations.h"

namespace poker {

void PadBonusChipsPanel::initialize() {
    addImage(*this, AssetID::LOBBY_PAD_BONUS_CHIPS_PLASCHKA_TEXTURE);
    stepChips_ = addLabel("BONUS_CHIPS_PANEL_INTERVAL_BONUS_CHIPS_LABEL", {0, 15, 145}, 142);
    stepTime_ = addLabel("BONUS_CHIPS_PANEL_INTERVAL_BONUS_TIME_LABEL", {0, 40, 150}, 150);

    dial_ = addPiece(*this,
                     make<CircleProgressBar>(AssetID::LOBBY_PAD_BONUS_CHIPS_LOADER_EMPTY_TEXTURE,
                                             AssetID::LOBBY_PAD_BONUS_CHIPS_LOADER_FULL_TEXTURE, scaleValue(-70)),
                     {.x = 75, .y = 180});
    // Chosen once, when the panel is built: 14400 s in steps of 3600 s make 4 steps, and any other
    // count gets the marking for 16.
    addImage(*this,
             hourlyBonus_->stepsCount() == 4 ? AssetID::LOBBY_PAD_BONUS_CHIPS_MARKING_4_TEXTURE
                                             : AssetID::LOBBY_PAD_BONUS_CHIPS_MARKING_16_TEXTURE,
             {.x = 5, .y = 110});

    addButton(Strings::getString("bonus_chips_collect"), "GET_BONUS_CHIPS_BUTTON", {15.5, 121.5});
    button_->addEventListener(MButton::STATE_CHANGED, on(this, &PadBonusChipsPanel::onButtonState));
    amount_ = addLabel("BONUS_CHIPS_PANEL_GET_BONUS_CHIPS_BUTTON", {5, 170, 140}, 92);
    // Comes last because it calls refresh(), which uses the dial, the labels and the button.
    BonusChipsPanel::initialize();
}

void PadBonusChipsPanel::refresh() {
    dial_->setProgressValue(hourlyBonus_->bonusTimeRatio());
    amount_->setText(base::numberText(hourlyBonus_->currentBonusAmount()));
    button_->setEnabled(hourlyBonus_->canGetBonus());
    // Asked first, since at the full time timeForNextBonus() starts over: 14400 s in steps of 3600
    // s would show 3600 s to wait.
    if (hourlyBonus_->isFullBonus()) {
        stepChips_->setText(Strings::getString("bonus_chips_bonus_is"));
        stepTime_->setText(Strings::getString("bonus_chips_ready"));
    } else {
        stepChips_->setText(fill(Strings::getString("bonus_chips_chips_in"), hourlyBonus_->intervalBonusAmount()));
        stepTime_->setText(convertSeconds(hourlyBonus_->timeForNextBonus()));
    }
}

// The label is no part of the button, so it has to fade along with it while pressed.
void PadBonusChipsPanel::onButtonState() { amount_->setAlpha(button_->isDownState() ? 0.7 : 1); }

}  // namespace poker
