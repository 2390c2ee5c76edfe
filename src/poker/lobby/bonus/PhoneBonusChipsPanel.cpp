/*
 * Builds the phone form of the bonus panel, with a progress bar, one line of text and a button
 * that carries the amount in its own label. The base class calls refresh() at the start, on its
 * timer and when the rules change, and each call writes all the values anew from HourlyBonus.
 */
#include "poker/lobby/bonus/PhoneBonusChipsPanel.h"

#include "poker/assets/AssetID.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Durations.h"

namespace poker {

namespace {

// In a trough, with marks for the steps.
struct PhoneChipsBonusProgressBar : MProgressBarBase {
    PhoneChipsBonusProgressBar()
        : MProgressBarBase(AssetID::LOBBY_PHONE_BONUS_PROGRESS_BAR_EMPTY_TEXTURE,
                           AssetID::LOBBY_PHONE_BONUS_PROGRESS_BAR_FULL_TEXTURE) {}
    void init() override {
        MProgressBarBase::init();
        const auto trough = ImageFactory::createByTextureId(AssetID::LOBBY_PHONE_BONUS_PROGRESS_BAR_BG_TEXTURE);
        setPosition(*trough, scaleValue(-2.5, false), scaleValue(-1.5, false));
        // Index 0 puts the trough beneath what the base has already added, so it must follow the
        // base's init(); the marks are added last and lie on top.
        addChildAt(trough, 0);
        addImage(*this, AssetID::LOBBY_PHONE_BONUS_PROGRESS_BAR_MARKING_8_TEXTURE);
    }
};

}  // namespace

void PhoneBonusChipsPanel::initialize() {
    addImage(*this, AssetID::LOBBY_PHONE_BONUS_PLASCHKA_TEXTURE);
    step_ = addLabel("PHONE_BONUS_CHIPS_PANEL_INTERVAL_BONUS_CHIPS_LABEL", {50, 8, 270}, 265);
    bar_ = addPiece(*this, make<PhoneChipsBonusProgressBar>(), {.x = 59, .y = 44});
    // The label starts empty because refresh() writes the amount into it.
    addButton("", "PHONE_GET_BONUS_CHIPS_BUTTON", {329, 11});
    // The bar, the button and the label must exist by now, as this calls refresh().
    BonusChipsPanel::initialize();
}

void PhoneBonusChipsPanel::refresh() {
    bar_->setValue(hourlyBonus_->bonusTimeRatio());
    button_->setEnabled(hourlyBonus_->canGetBonus());
    button_->setLabel(fill(Strings::getString("bonus_chips_phone_collect"), hourlyBonus_->currentBonusAmount()));
    step_->setText(hourlyBonus_->isFullBonus()
                       ? Strings::getString("bonus_chips_phone_bonus_is_ready")
                       : fill(Strings::getString("bonus_chips_phone_chips_in"), hourlyBonus_->intervalBonusAmount(),
                              convertSeconds(hourlyBonus_->timeForNextBonus())));
}

}  // namespace poker
