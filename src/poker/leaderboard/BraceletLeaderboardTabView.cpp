/*
 * Shows the bracelet ranking together with the player's own place, bracelets and bars.
 * initialize() builds the labels and the button, so the setters, which use them at once, must come
 * after it. setBraceletRatingVOs() refreshes the player's own figures and keeps the list; the rows
 * change only when updateList() runs.
 */
#include "poker/leaderboard/BraceletLeaderboardTabView.h"

#include "poker/leaderboard/LeaderboardListItem.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"
#include "poker/toolkit/widgets/PopupTooltip.h"
#include "poker/tracking/Tracker.h"

namespace poker {

// Rows of this kind read their data as BraceletRatingVO, the type that updateList() hands to
// showRows().
BraceletLeaderboardTabView::BraceletLeaderboardTabView()
    : LeaderboardPage([] { return make<BraceletLeaderboardListItem>(); }) {}

void BraceletLeaderboardTabView::initialize() {
    LeaderboardPage::initialize();
    const auto addCaption = [this](std::string_view key, std::string_view style, double x, double y, double width) {
        addText(*this, Strings::getString(key), style, x, y, width);
    };
    addCaption("leaderboard_your_place", "TodayResultsComponent.TITLE_LABEL_STYLE", COLUMN_X, 176, COLUMN_WIDTH);
    place_ = addText<kit::Label>(*this, "", "LastWinnersComponent.AMOUNT_LABEL_STYLE", COLUMN_X, 216, COLUMN_WIDTH);
    addCaption("leaderboard_you_have", "TodayResultsComponent.TIME_LEFT_LABEL_STYLE", COLUMN_X, 276, COLUMN_WIDTH);
    const auto addAmount = [&](std::string_view captionKey, double x) {
        addCaption(captionKey, "BraceletLeaderboardTabView.SUB_TITLE_LABEL_STYLE", x, 306, 104);
        return addText(*this, "", "BraceletLeaderboardTabView.VALUE_LABEL_STYLE", x, 328, 104);
    };
    bracelets_ = addAmount("leaderboard_bracelets", COLUMN_X);
    // Set back by its own width of 104, so that the box ends flush with the right edge of the
    // column.
    bars_ = addAmount("leaderboard_bars", COLUMN_X + COLUMN_WIDTH - 104);

    addPiece(*this, make<PopupTooltip>(Strings::getString("leaderboard_tooltip")), {.x = COLUMN_X - 20, .y = 424});
    openTournaments_ = addButton(on(this, &BraceletLeaderboardTabView::onOpenTournaments),
                                 "leaderboard_open_tournaments", "BraceletLeaderboardTabView.TOURNAMENTS_BUTTON_STYLE");
}

void BraceletLeaderboardTabView::setBraceletRatingVOs(const Records<BraceletRatingVO>& ratings) {
    ratings_ = ratings;
    // The id is read and wrapped in a Value once, for the whole search.
    const auto isOwn = [id = Value(dataModel_->userId().value_or(""))](const auto& rating) {
        return base::looseEquals(rating->payload["id"], id);
    };
    const auto found = std::ranges::find_if(ratings, isOwn);
    // A player who isn't in the list gets a default record, so the labels show its values and not
    // those left from an earlier call.
    const BraceletRatingVO own = found == ratings.end() ? BraceletRatingVO{} : **found;
    place_->setText(numberToString(own.place));
    bracelets_->setText(numberToString(own.bracelets));
    bars_->setText(numberToString(own.goldBars));
}

void BraceletLeaderboardTabView::onOpenTournaments() {
    bubble(OPEN_TOURNAMENTS_EVENT);
    Tracker::track("click_open_tournaments_btn", PLACE);
}

}  // namespace poker
