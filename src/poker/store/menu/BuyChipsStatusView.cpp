/*
 * Lays out the buy menu once and fills it again with each setDataProvider call, which makes new
 * rows from the offers and the daily event, then refreshes the status button and the badge. The
 * rows share one container, so setListEnabled can block and fade them together.
 */
#include "poker/store/menu/BuyChipsStatusView.h"

#include "platform/display/Properties.h"
#include "platform/motion/Clock.h"
#include "poker/store/StatusButton.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

namespace {

constexpr double FRAME_HEIGHT = 600, FIRST_ROW = 71, FIRST_DIAMOND_STATUS = 3;

}  // namespace

void BuyChipsStatusView::initializePopup() {
    BaseTitlePurpleStylePopupView::initializePopup();
    bg_->setHeight(scaleValue(FRAME_HEIGHT));
    setHeight(bg_->height());
    setTitle(Strings::getString("buy_menu_header"));
    initWaitingAnimationMC();

    // Six rows end at 71 + 6 * 76 = 527, where the panel begins. It is added before the rows, so
    // what sticks out of the last row lies over it.
    addPiece(*contentLayer_, vipPanel_, {.y = FIRST_ROW + 6 * PriceListItem::HEIGHT});
    addPiece(*contentLayer_, rows_, {.x = 20, .y = FIRST_ROW});
    addPiece(*contentLayer_, status_, {.x = 512, .y = 5});
    addPiece(*contentLayer_, badge_, {.x = 4, .y = -46});
}

// The title leaves the right half of its strip to the status.
double BuyChipsStatusView::titleRoom() const { return scaleValue(370); }

void BuyChipsStatusView::drawPopup() {
    BaseTitlePurpleStylePopupView::drawPopup();
    // Centres the title on 320, which takes its width and so comes after the base has drawn it.
    titleLbl_->setX(std::trunc(scaleValue(320) - titleLbl_->width() / 2));
}

void BuyChipsStatusView::setDataProvider(const std::vector<BuyMenuItemDataVO>& items, std::size_t statusId,
                                         double chipsMultiplier) {
    // Status ids from 3 up count as diamond, which gives the totals another style.
    addRows(items, statusId >= FIRST_DIAMOND_STATUS);
    showStatusButton(*status_, emitting(OPEN_STATUS_POPUP), statusId, chipsMultiplier);
    badge_->update();
}

void BuyChipsStatusView::addRows(const std::vector<BuyMenuItemDataVO>& items, bool isDiamondStatus) {
    const auto& event = dataModel_->dailyEventVO();
    const auto share = [&](double DailyEventVO::*percent) {
        // No event and a NaN percentage both count as 0, so that no NaN gets into the rows' sums.
        return event && !std::isnan((*event).*percent) ? (*event).*percent : 0;
    };
    const double profit = share(&DailyEventVO::profit), statusProfit = share(&DailyEventVO::statusProfit);
    rows_->removeChildren(true);
    for (const BuyMenuItemDataVO& item : items) {
        Ref<IPriceListItemComponent> points;
        // Any status profit other than 0 brings the form with a factor: 50 makes it 1.5.
        if (statusProfit) points = make<ActionStatusPointsComponent>(statusProfit);
        else points = make<NormalStatusPointsComponent>();
        // The percentage becomes a share here, as the row expects: 25 is passed as 0.25.
        const auto row = make<PriceListItem>(isDiamondStatus, profit / 100, points);
        row->setData(item);
        // The place comes from listPosition and not from the order of the items, so position 2
        // sits at 152 even if it comes first.
        addPiece(*rows_, row, {.y = PriceListItem::HEIGHT * item.listPosition});
    }
}

void BuyChipsStatusView::setListEnabled(bool enabled) {
    rows_->setTouchable(enabled);
    // Ends a fade that is still running, or two quick calls would pull the alpha both ways.
    motion::mainClock().removeTweens(rows_);
    motion::animate(rows_, 0.3).to(display::ALPHA, enabled ? 1 : 0.7);
}

}  // namespace poker
