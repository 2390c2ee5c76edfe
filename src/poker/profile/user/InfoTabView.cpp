/*
 * Fills a vertically scrolling list with the figures of one profile and lays two shadows over its
 * ends. The rows appear in the order of the addRow and addHand calls, and isStriped_ passes from
 * one call to the next to alternate their backgrounds. The shadows come last, because they are
 * placed by the list's position and height and have to lie on top of it. From then on scroll
 * events drive their opacity.
 */
#include "poker/profile/user/InfoTabView.h"

#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

constexpr double TAB_WIDTH = 505, FADE = 30;  // how far from an end the list still shows its shadow

// Without an average yet, the text tells how many hands are still to be played, counting a missing
// number as zero.
std::string averageWin(const Value& lastWins) {
    if (lastWins.has("average_win")) return numberToSmartFormat(base::real(lastWins, "average_win"), 12);
    return fill(Strings::getString("PROFILE_HANDS_LEFT"), realOrZero(lastWins, "hands_left"));
}

// The small blind is taken as half the big one: 200 gives the pair 100 and 200, which are
// formatted in one call and joined by a slash.
std::string highestTable(double bigBlind) {
    const auto blinds = numbersToOneSmartFormat({bigBlind / 2, bigBlind});
    return blinds[0] + "/" + blinds[1];
}

}  // namespace

void InfoTabView::initialize() {
    setMeasuredSize(scaleValue(TAB_WIDTH), scaleValue(443));
    rows_->setLayout({.kind = kit::Layout::VERTICAL});
    rows_->setAxes(kit::Axis::OFF, kit::Axis::AUTOMATIC);
    rows_->setBars(kit::BarDisplay::FIXED, "", "custom_vertical_layout_scroll_bar_style");
    // The list starts below the tab strip and reaches the bottom of the page: 58 + 385 = 443, the
    // measured height set above.
    addPiece(*this, rows_, {.x = 0, .y = 58, .width = 499, .height = 385});

    addRow("PROFILE_TOTAL_CHIPS", numberToString(profile_->chips));
    addRow("PROFILE_HIGHEST_BANKROLL", numberToString(profile_->maxChips));
    addRow("PROFILE_BIGGEST_POT_WON", numberToString(profile_->biggestWin));
    addRow("PROFILE_HANDS_PLAYED", numberToString(profile_->handsPlayed));
    addRow("PROFILE_WIN_RATE", numberToString(profile_->winRation) + " %");
    addRow("PROFILE_AVERAGE_WINNING_HAND", averageWin(profile_->lastWins));
    addRow("PROFILE_HIGHEST_PLAYED_TABLE", highestTable(profile_->maxBb));
    addHand();
    addRow("PROFILE_TOURNAMENT_WINS", numberToString(profile_->tournaments_won));
    addRow("PROFILE_GAME_FRIENDS", numberToString(profile_->friends));
    addRow("PROFILE_IN_GAME_SINCE", Strings::getDateStringFromSeconds(profile_->created));
    addShadows();
}

void InfoTabView::addRow(std::string_view key, const std::string& value) {
    const auto row = addPiece(*rows_, make<kit::Control>(), {.width = TAB_WIDTH, .height = 45});
    // The exchange hands back the old flag and stores its opposite, so the first row gets a
    // background, the second none, the third one again.
    if (std::exchange(isStriped_, !isStriped_))
        addSliced(*row, "popups/user-profile/extension-info/bg-line-statistics-02", display::Grid::nine({2, 2, 2, 2}),
                  {.width = TAB_WIDTH, .height = 45});
    addLabel(*row, Strings::getString(key), "LABEL_MULLER_BOLD_20_FFAA00_LEFT", {.x = 10, .y = 12}, 300);
    addLabel(*row, value, "LABEL_MULLER_EXTRA_BOLD_22_FFFFFF_RIGHT", {.x = 261, .y = 11, .width = 220}, 220);
}

void InfoTabView::addHand() {
    const auto row = addPiece(*rows_, make<kit::Control>(), {.width = TAB_WIDTH, .height = 74});
    addLabel(*row, Strings::getString("PROFILE_BEST_HAND"), "LABEL_MULLER_BOLD_20_FFAA00_LEFT", {.x = 10, .y = 16});
    addLabel(*row, Strings::getString(profile_->bestHandName), "LABEL_MULLER_EXTRA_BOLD_22_FFFFFF_LEFT",
             {.x = 10, .y = 38, .width = 220}, 220);
    const auto& cards = profile_->bestHand;
    // An unknown best hand is drawn as five card backs. A known one shows as many faces as it has
    // cards.
    const std::size_t count = cards.empty() ? 5 : cards.size();
    // Cards are 35 wide and start 39 apart, which leaves gaps of 4. Five of them start at 290,
    // 329, 368, 407 and 446, and the last ends at 481, the right edge of the values in the other
    // rows (261 + 220).
    for (std::size_t i = 0; i < count; ++i) {
        addPiece(*row,
                 cards.empty() ? ImageFactory::createByTextureId("card-back")
                               : ImageFactory::createByTextureWithPrefixId("card-face-prefix", cards[i]),
                 {.x = 290 + 39 * static_cast<double>(i), .y = 13, .width = 35, .height = 49});
    }
    // The hand has no background and takes the place of a plain row. Seven rows come before it,
    // the seventh striped, so the row after it has to be striped again. Recheck this when rows are
    // added or removed above.
    isStriped_ = true;
}

void InfoTabView::addShadows() {
    const auto add = [this](bool isTop) {
        const auto shadow = addSliced(*this, "popups/user-profile/extension-info/shadow-line-gradient",
                                      display::Grid::three(2, 2), {.width = 494});
        shadow->mirror(false, isTop);
        // The top shadow starts where the list starts; the bottom one is moved up by its own
        // height so that it ends where the list ends.
        shadow->setY(rows_->y() + (isTop ? 0 : rows_->height() - shadow->height()));
        return shadow;
    };
    topShadow_ = add(true), bottomShadow_ = add(false);
    // Lays out the rows now, because refreshShadows() reads the maximum scroll position straight
    // away, before the first scroll event.
    rows_->validate();
    rows_->addEventListener(kit::SCROLLED, on(this, &InfoTabView::refreshShadows));
    refreshShadows();
}

void InfoTabView::refreshShadows() {
    const double position = rows_->verticalScrollPosition();
    // Opacity grows with the distance from the end: 0 at the end itself, 0.5 at 15 and 1 at 30,
    // before scaling. If the rows fit without scrolling, position and maximum are both 0 and
    // neither shadow shows.
    topShadow_->setAlpha(position / scaleValue(FADE));
    bottomShadow_->setAlpha((rows_->maxVerticalScrollPosition() - position) / scaleValue(FADE));
}

}  // namespace poker
