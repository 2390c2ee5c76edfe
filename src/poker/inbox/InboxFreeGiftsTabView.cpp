/*
 * Lays out the inbox's gift list, its empty message and the button for taking everything. The list
 * is bound once to rows_, and setRows later swaps the contents of that same object, so initialize
 * must have made the pieces first. A tap on the button is tracked and passed on as COLLECT_ALL,
 * and nothing is collected here.
 */
#include "poker/inbox/InboxFreeGiftsTabView.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/tracking/Tracker.h"

namespace poker {

static constexpr double LIST_Y = 10, OFFER_GAP = 4;

void InboxFreeGiftsTabView::initialize() {
    setMeasuredSize(scaleValue(796), scaleValue(462));
    list_ = makeList([] { return make<InboxFreeGiftsListItem>(); }, kit::BarDisplay::FLOATING);
    list_->setDataProvider(rows_);
    addPiece(*this, list_, {.x = 6, .y = LIST_Y, .width = 787, .height = 361});
    nothing_ = addLabel(*this, Strings::getString("gifts_popup_empty_message"),
                        "LABEL_HELVETICA_7_BOLD_FONT_36_fff881_CENTER", {.y = 160}, 740);
    collectAll_ =
        addButton(*this, on(this, &InboxFreeGiftsTabView::onCollectAll), Strings::getString("inbox_collect_all"),
                  "FreeGiftsTabView.COLLECT_ALL_BUTTON_STYLE", {.x = 207, .y = 379}, 340);
    // Stays off until setCollectAllButtonEnabled turns it on.
    collectAll_->setEnabled(false);
}

void InboxFreeGiftsTabView::setRows(const std::vector<Ref<InboxFreeGiftsVO>>& rows) {
    // Only the first row is looked at, as an offer can stand only there. With one, the list starts
    // at 10 + 4 = 14 before scaling, else at 10.
    const bool hasOffer = !rows.empty() && rows.front()->promoInboxVO;
    list_->setY(scaleValue(LIST_Y + (hasOffer ? OFFER_GAP : 0)));
    rows_->replace(std::vector<Any>(rows.begin(), rows.end()));
    nothing_->setVisible(rows.empty());
    centre(*nothing_, width());
}

void InboxFreeGiftsTabView::onCollectAll() {
    Tracker::track("collect_all_button_click", "inbox_popup", Value::map({{"tab", "gifts tab"}}));
    emit(COLLECT_ALL);
}

}  // namespace poker
