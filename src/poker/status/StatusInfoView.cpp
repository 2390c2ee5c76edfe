/*
 * Shows one of two layouts above the table of benefits: the way to the next tier, or the final
 * panel for the diamond tier. On the way, a counter drives the texts: its signals call
 * showProgress(), which divides the counter's value by wayLength_, so the length has to be set
 * before the counter starts.
 */
#include "poker/status/StatusInfoView.h"

#include "platform/base/Numbers.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

constexpr double PAGE_MIDDLE = 414;

}  // namespace

void StatusInfoView::initializePopup() {
    BasePurpleStylePopupView::initializePopup();
    initWaitingAnimationMC();
    way_->addChild(cards_);
    addPiece(*way_, progress_, {.x = 35, .y = 206});
    percentage_ =
        addLabel(*way_, "", "LABEL_MULLER_BOLD_20_FFFFFF_CENTER", {.x = PAGE_MIDDLE - 50, .y = 209, .width = 100});
    caption_ =
        addLabel(*way_, Strings::getString("STATUS_INFO_STATUS_POINTS_TEXT"), "LABEL_MULLER_BOLD_20_FFAA00_CENTER");
    points_ = addLabel(*way_, "", "LABEL_MULLER_BOLD_20_FFFFFF_CENTER");
    addPiece(*contentLayer_, way_, {.y = 18});
    addPiece(*contentLayer_, final_, {.y = 42});
    addPiece(*contentLayer_, table_, {.x = 31, .y = 308});
    counter_->tickSignal().add(on(this, &StatusInfoView::showProgress));
    counter_->endSignal().add(on(this, &StatusInfoView::showProgress));
}

void StatusInfoView::setStatusInfoViewData(const StatusInfoViewData& status) {
    const bool isTop = status.currentStatus == StatusCardType::DIAMOND;
    final_->setVisible(isTop);
    way_->setVisible(!isTop);
    table_->fillTable(status);
    if (isTop) return final_->setCurrentStatusPoints(status.currentStatusPoints);
    cards_->setCards(status.currentStatus, status.nextStatus);
    // Both numbers count from the start of the current tier. With tiers at 100 and 300 and 150
    // points, the way is 200, the counter ends at 50, and the texts read 25% and 50 / 200.
    wayLength_ = status.nextStatusPoints - status.prevStatusPoints;
    showProgress();
    counter_->stop(false);
    counter_->start(status.currentStatusPoints - status.prevStatusPoints);
}

void StatusInfoView::showProgress() {
    const double shown = std::trunc(counter_->currentValue());
    progress_->setValue(wayLength_ > 0 ? shown / wayLength_ : 0);
    // Rounded down, so 199 of 200 reads 99% and a full hundred appears only at the end.
    percentage_->setText(base::numberText(std::floor(progress_->value() * 100)) + "%");
    points_->setText(numberToString(shown) + " / " + numberToString(wayLength_));
    centreRow({caption_, points_}, PAGE_MIDDLE, 241, 5);
}

}  // namespace poker
