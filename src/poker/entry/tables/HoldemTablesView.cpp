#include "poker/entry/tables/HoldemTablesView.h"

#include "poker/strings/Keys.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

HoldemTablesView::HoldemTablesView()
    : BaseTitlePurpleStylePopupView(false),
      actionButton(
          ButtonFactory::create(on(this, &HoldemTablesView::clickHandler), "", "HoldemTablesView.ACTION_BUTTON_STYLE")),
      playersToggle(
          make<PurpleStylePreferenceToggle>(Strings::getString("user_table_preferences_players"), "5", "9", 5, 9)),
      speedToggle(make<PurpleStylePreferenceToggle>(Strings::getString("user_table_preferences_speed"),
                                                    Strings::getString("user_table_preferences_normal"),
                                                    Strings::getString("user_table_preferences_fast"), 0, 1)) {
    actionButton->setWidth(scaleValue(182));
    actionButton->mMaxWidth = scaleValue(150);
}

void HoldemTablesView::initializePopup() {
    BaseTitlePurpleStylePopupView::initializePopup();
    setTitle(Strings::getString(keys::HOLDEM_TABLES_TITLE));
    for (const Ref<kit::Control>& part : std::initializer_list<Ref<kit::Control>>{
             blindsInfo, grid, progressBar, actionButton, slider, playersToggle, speedToggle})
        contentLayer_->addChild(part);
}

void HoldemTablesView::drawPopup() {
    BaseTitlePurpleStylePopupView::drawPopup();
    centre(*blindsInfo, width(), 78);
    centre(*grid, width(), 177);
    centre(*slider, width(), 347);
    place(*progressBar, {.x = 732, .y = 222});
    place(*actionButton, {.x = 614, .y = 432});
    playersToggle->validate();
    place(*playersToggle, {.x = 34, .y = 428});
    setPosition(*speedToggle, playersToggle->x() + playersToggle->width() + scaleValue(25), playersToggle->y());
}

void HoldemTablesView::clickHandler(Event& event) {
    BaseTitlePurpleStylePopupView::clickHandler(event);
    if (event.currentTarget == actionButton.get()) emit(ACTION_EVENT);
}

}  // namespace poker
