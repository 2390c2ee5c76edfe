/*
 * Places the shared parts of a leaderboard page: the list on the left and a button at the foot of
 * the column beside it.
 */
#include "poker/leaderboard/LeaderboardPage.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

LeaderboardPage::LeaderboardPage(kit::List::RowFactory makeRow)
    : list_(makeList(std::move(makeRow), kit::BarDisplay::FIXED)) {}

void LeaderboardPage::initialize() { addPiece(*this, list_, {.x = 26, .y = 94, .width = 512, .height = 444}); }

Ref<MButton> LeaderboardPage::addButton(const Handler& listener, std::string_view textKey, std::string_view style) {
    // The button is 10 units wider than the column on either side: it starts at 559 and is 240
    // wide.
    return poker::addButton(*this, listener, Strings::getString(textKey), style,
                            {.x = COLUMN_X - 10, .y = 482, .width = COLUMN_WIDTH + 20}, 210);
}

}  // namespace poker
