/*
 * Builds the members' popup in one pass from the model and the VIP system. The offers are found
 * first, because their number picks the background; then picture, offers, top line and reward are
 * laid down from back to front. Two flags read at construction decide what the reward looks like:
 * a collect button, the same button disabled when there is no membership, or a countdown. Taps on
 * an offer or on the collect button leave as events for the mediator.
 */
#include "poker/vip/VipClubCabinetView.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Durations.h"
#include "poker/toolkit/format/Numbers.h"
#include "poker/vip/LeftDaysPanel.h"
#include "poker/vip/VipBuyComponent.h"

namespace poker {

namespace {

constexpr double WIDTH = 388, HEIGHT = 508, LAST_DAYS = 3;
constexpr double PATIENCE = 10000;  // texts and buttons do without the picture
constexpr double SIDE = 237;        // what the picture adds for an offer

// By the number of offers beside the panel.
struct Background {
    std::string_view name;
    double x, width, height;
};
// The picture stands out by SIDE on the left, and with two offers on the right as well: -237 + 862
// = 625 = 388 + 237.
constexpr Background BACKGROUNDS[] = {{"collect/normal_bg", 0, WIDTH, HEIGHT},
                                      {"collect/last_days_last_level_bg", -SIDE, 600, 514},
                                      {"collect/last_days_bg", -SIDE, 862, 514}};

}  // namespace

void VipClubCabinetView::initialize() {
    initBackground(WIDTH, HEIGHT);
    initWaitingAnimationMC();
    initCloseButton("BasePurpleStylePopupView.CLOSE_BUTTON_STYLE", display::Point{-16, -10});
    const Records<PokerPriceVO> offers = this->offers();
    // offers() gives at most two prices, so the index stays within the three entries.
    const Background& background = BACKGROUNDS[offers.size()];
    const auto picture = addWebPicture(*contentLayer_, inject<UrlFactory>()->getVipImageUrl(background.name),
                                       {.x = background.x,
                                        .y = (HEIGHT - background.height) / 2,
                                        .width = background.width,
                                        .height = background.height});
    picture->image()->setTouchable(true);  // a tap beside an offer is no tap beside the popup
    addOffers(offers);
    if (!isMember_ || vipClubSystem_->leftDays() <= LAST_DAYS) addTop();
    addReward();
    closeBtn_->setVisible(!hasReward_);
    // Added last, so that it lies in front of the picture and the offers.
    contentLayer_->addChild(closeBtn_);

    waitFor({picture}, PATIENCE);
    hideDuringAnimation();
}

// To go on at the same level or at the next one.
Records<PokerPriceVO> VipClubCabinetView::offers() const {
    Records<PokerPriceVO> offers;
    const auto& config = dataModel_->vipConfig();
    if (!config || (isMember_ && vipClubSystem_->leftDays() > LAST_DAYS)) return offers;
    const auto& levels = config->vipConfigVOs;
    // Levels count from 1 and the list from 0; a level of 0 is taken as 1. With three levels in
    // the list, level 1 looks at indices 0 and 1, level 3 at index 2 alone.
    const auto current = static_cast<std::size_t>(std::max(1, dataModel_->vipLevel())) - 1;
    for (std::size_t level = current; level < std::min(current + 2, levels.size()); ++level)
        if (const auto price = dataModel_->getPriceVO(base::toInt32(levels[level]->subscriptionId)))
            offers.push_back(price);
    return offers;
}

void VipClubCabinetView::addOffers(const Records<PokerPriceVO>& offers) {
    constexpr double MARGIN = 26;
    // The first offer runs from 26 - 237 = -211 to -1, left of the panel; the second starts at 388
    // + 237 - 26 - 210 = 389, right of it.
    double x = MARGIN - SIDE;
    for (const auto& price : offers) {
        addPiece(*contentLayer_, make<VipBuyComponent>(price), {.x = x, .y = 176});
        x = WIDTH + SIDE - MARGIN - VipBuyComponent::WIDTH;
    }
}

void VipClubCabinetView::addTop() {
    if (!isMember_) {
        addText(*contentLayer_, Strings::getString("VIP_END_SUBSCRIBE"), "LABEL_MULLER_EXTRA_BOLD_22_VIP_FFFFFF_CENTER",
                60, 16, WIDTH - 120);
        return;
    }
    const auto days = make<LeftDaysPanel>();
    days->setValue(vipClubSystem_->leftDays());
    addPiece(*contentLayer_, days, {.x = (WIDTH - LeftDaysPanel::WIDTH) / 2, .y = 20});
}

void VipClubCabinetView::addReward() {
    if (isMember_)
        addText(*contentLayer_, numberToString(dataModel_->vipDailyBonus), "LABEL_MULLER_BLACK_50_FFFFFF_CENTER", 40,
                244, WIDTH - 80);
    // hasReward_ implies a membership, so those who go on to the button are members with chips to
    // take and people without a membership, for whom it is disabled.
    if (isMember_ && !hasReward_) return addCountdown();
    addButton(*contentLayer_, emitting(COLLECT_EVENT), Strings::getString("notice_collect"),
              "BasePurpleStylePopupView.GREEN_H55PX_BUTTON_STYLE", {.x = (WIDTH - 220) / 2, .y = 362, .width = 220},
              200)
        ->setEnabled(isMember_);
}

void VipClubCabinetView::addCountdown() {
    constexpr double FRAME_WIDTH = 199, X = (WIDTH - FRAME_WIDTH) / 2, Y = 352;
    addSliced(*contentLayer_, "popups/vip-club-cabinet/next_bonus_frame", display::Grid::nine({11, 11, 2, 2}),
              {.x = X, .y = Y, .width = FRAME_WIDTH, .height = 92});
    addText(
        *contentLayer_, Strings::getString("VIP_NEXT_BONUS"),
        Strings::isRuLocale() ? "LABEL_MULLER_EXTRA_BOLD_16_260243_CENTER" : "LABEL_MULLER_EXTRA_BOLD_22_260243_CENTER",
        X, Y + 10, FRAME_WIDTH);
    countdown_ = addText(*contentLayer_, "", "LABEL_MULLER_BOLD_42_FFFFFF_CENTER", X, Y + 36, FRAME_WIDTH);
    // Fills the label at once instead of leaving it empty until the timer's first call; countdown_
    // must be set by then.
    onUpdateTime();
    loop::every(1000, on(this, &VipClubCabinetView::onUpdateTime));
}

void VipClubCabinetView::onUpdateTime() {
    // From seconds to milliseconds: 90 becomes 90000. Below zero the bonus is complete, and the
    // system's event makes the mediator replace this popup.
    countdown_->setText(convertMilliseconds(vipClubSystem_->timeToBonusComplete() * 1000));
}

void VipClubCabinetView::overlayClickHandler() {
    if (!hasReward_) BasePopupView::overlayClickHandler();
}

}  // namespace poker
