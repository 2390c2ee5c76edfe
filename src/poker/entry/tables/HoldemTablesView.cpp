/*
 * Builds and places the pieces of the table chooser and leaves their content to the mediator,
 * which reaches them through the public members.
 */
#include "poker/entry/tables/HoldemTablesView.h"

#include "poker/strings/Keys.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

// The toggles' last two arguments are the values the mediator works with: 5 and 9 are read back
// directly as seats, while 0 and 1 match the flag for fast speed. The speed toggle gets no
// position here because it depends on the other's width.
HoldemTablesView::HoldemTablesView()
    : BaseTitlePurpleStylePopupView(false),
      blindsInfo(addPiece(*contentLayer_, make<HoldemTablesBlindsInfo>())),
      grid(addPiece(*contentLayer_, make<HoldemTablesGrid>())),
      progressBar(addPiece(*contentLayer_, make<HoldemTablesXPProgressBar>(), {.x = 732, .y = 222})),
      actionButton(addButton(*contentLayer_, emitting(ACTION_EVENT), "", "HoldemTablesView.ACTION_BUTTON_STYLE",
                             {.x = 614, .y = 432, .width = 182}, 150)),
      slider(addPiece(*contentLayer_, make<HoldemTablesSliderGroup>())),
      playersToggle(addPiece(
          *contentLayer_,
          make<PurpleStylePreferenceToggle>(Strings::getString("user_table_preferences_players"), "5", "9", 5, 9),
          {.x = 34, .y = 428})),
      speedToggle(addPiece(
          *contentLayer_, make<PurpleStylePreferenceToggle>(Strings::getString("user_table_preferences_speed"),
                                                            Strings::getString("user_table_preferences_normal"),
                                                            Strings::getString("user_table_preferences_fast"), 0, 1))) {
}

void HoldemTablesView::initializePopup() {
    BaseTitlePurpleStylePopupView::initializePopup();
    setTitle(Strings::getString(keys::HOLDEM_TABLES_TITLE));
}

void HoldemTablesView::drawPopup() {
    BaseTitlePurpleStylePopupView::drawPopup();
    centre(*blindsInfo, width(), 78);
    centre(*grid, width(), 177);
    centre(*slider, width(), 347);
    // The players toggle must have its final width before the speed toggle is set 25 scaled units
    // to its right.
    playersToggle->validate();
    setPosition(*speedToggle, playersToggle->x() + playersToggle->width() + scaleValue(25), playersToggle->y());
}

}  // namespace poker
