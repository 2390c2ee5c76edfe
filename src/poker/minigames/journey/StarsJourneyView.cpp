/*
 * Lays out the popup once in initialize: the globe, and two panels that take turns, the current
 * mission and the completion notice. Each update chooses the panel and, for a mission, fills in
 * its texts. Positions that depend on a text's width wait for draw, which update asks for through
 * invalidate.
 */
#include "poker/minigames/journey/StarsJourneyView.h"

#include "platform/base/Numbers.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

constexpr std::string_view BACKGROUND = "popups/_stuff/style5/popup_background",
                           HEAD = "popups/_stuff/style5/popup-background-2", DONE = "popups/promo_vip_chips/icon",
                           CHIPS = "popups/star-missions/chips", CORNER = "popups/stars-journey/corner",
                           SKY = "popups/stars-journey/image", BAR = "popups/stars-journey/progressbar/empty",
                           BAR_LINE = "popups/stars-journey/progressbar/full", SHADOW = "popups/stars-journey/shadow";

constexpr display::Point GLOBE{23, 168};
// Right edge of the reward, in design units.
constexpr double REWARD_END = 788;

}  // namespace

// The label starts 10 units right of the bar, so the bar's own width must be known first.
void MissionProgressProgressBar::init() {
    MProgressBarBase::init();
    label_ = LabelFactory::create("", "LABEL_HELVETICA_NEUE_FONT_CYR_24_FFBF25_LEFT",
                                  background_->width() + scaleValue(10), scaleValue(-5));
    addChild(label_);
}

std::vector<std::string_view> StarsJourneyView::getAssets() {
    return {BACKGROUND, HEAD, DONE, CHIPS, CORNER, SKY, BAR, SHADOW};
}

void StarsJourneyView::initialize() {
    initBg(BACKGROUND);
    addBgDecoration(HEAD);
    initTitle("base-popup-view-title-label-5-style", Strings::getString("stars_journey_title"), 25);
    initRoundCloseButton();
    initWaitingAnimationMC();
    addBgDecoration(SKY, {}, {.x = GLOBE.x, .y = 74, .width = 782});

    addGlobe();
    addMission();
    addCompletion();
    hideDuringAnimation();
}

// Within the content, whose box would keep the touches to itself.
void StarsJourneyView::addGlobe() {
    addPiece(*contentLayer_, globe_, {.x = GLOBE.x, .y = GLOBE.y});
    // Added after the globe, so the shadow and both corners lie over its edges.
    addImage(*contentLayer_, SHADOW, {.x = GLOBE.x, .y = 286});
    for (const bool isRight : {false, true}) {
        addPiece(*contentLayer_, ImageFactory::createByTextureId(CORNER, isRight),
                 {.x = GLOBE.x + (isRight ? 772 : 0), .y = 528});
    }
}

void StarsJourneyView::addMission() {
    addText(*mission_, Strings::getString("staer_journey_info_title_label"),
            "LABEL_HELVETICA_NEUE_MEDIUM_FONT_CYR_22_C8871E_LEFT", 38, 88, 77);
    number_ = addText(*mission_, "", "StarsJourneyView.MISSION_VALUE_LABEL_STYLE", 36.5, 105, 77);
    description_ = addText(*mission_, "", "StarsJourneyView.MISSION_DESCRIPTION_LABEL_STYLE", 127, 86, 340);
    progressBar_ = addPiece(*mission_, make<MissionProgressProgressBar>(BAR, BAR_LINE), {.x = 128, .y = 149});

    addText<kit::Label>(*mission_, Strings::getString("stars_journey_info_reward_label") + ":",
                        "LABEL_HELVETICA_NEUE_CYR_MEDIUM_FONT_24_C8871E_RIGHT", 535, 92, 250);
    // Gets its place in draw, once the width of the number is known, and the chips follow it.
    reward_ = addLabel(*mission_, "", "LABEL_HELVETICA_NEUE_CYR_BOLD_FONT_47_FFFFFF_LEFT", {}, 200);
    chips_ = addImage(*mission_, CHIPS);

    // Its caption comes with the price in update.
    skipButton_ = addButton(*mission_, emitting(SKIP_EVENT), "", "button_green_225_63", {.y = 435, .width = 242}, 212);
    contentLayer_->addChild(mission_);
}

void StarsJourneyView::addCompletion() {
    addImage(*completion_, DONE, {.x = 38, .y = 95})->setScale(0.8);
    addText(*completion_, Strings::getString("stars_journey_missions_completed"),
            "LABEL_HELVETICA_NEUE_CYR_BOLD_FONT_32_FFFFFF_LEFT", 134, 107, 650);
    contentLayer_->addChild(completion_);
}

void StarsJourneyView::update(const StarsJourneyInfoPopupParamsVO& info) {
    globe_->update();
    // Exactly one of the two panels shows.
    mission_->setVisible(!info.isComplete);
    completion_->setVisible(info.isComplete);
    // The fields read below are unset for a finished chain.
    if (info.isComplete) return;
    progressBar_->setValue(info.missionProgress);
    constexpr double ROUNDING = 1e-9;  // 29 of 100 are 29%
    // Cut, not rounded up, so 100% needs the whole goal: 0.999 gives 99%. The tiny addition
    // matters because 0.29 * 100 comes out just below 29 and would be cut to 28.
    progressBar_->setLabelText(base::numberText(std::trunc(info.missionProgress * 100 + ROUNDING)) + "%");
    number_->setText(std::to_string(info.missionNumber));
    description_->setText(info.missionDescription);
    reward_->setText(numberToString(info.missionPrise));
    // A mission that is not for sale loses its button, which also keeps SKIP_EVENT from coming
    // without a price.
    skipButton_->setVisible(info.pokerPriceVO != nullptr);
    if (info.pokerPriceVO)
        skipButton_->setLabel(Strings::getString("stars_journey_info_skip_button") + " " +
                              moneyToString(info.pokerPriceVO->price));
    invalidate();
}

void StarsJourneyView::draw() {
    BasePopupView::draw();
    // Measures the new text first; the width read next could otherwise still belong to the old
    // one.
    reward_->validate();
    // A reward 120 wide at scale 1 starts at 788 - 120 = 668, and its chips at 618.
    setPosition(*reward_, scaleValue(REWARD_END) - reward_->width(), scaleValue(118));
    setPosition(*chips_, reward_->x() - scaleValue(50), scaleValue(128));
    centre(*skipButton_, width());
}

}  // namespace poker
