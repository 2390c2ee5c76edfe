/*
 * Shows a contest's result and reward beside a pointer at the player's place, and renews them
 * while the popup is open. build() creates the figures empty, and the mediator asks the server for
 * the current event. DAILY_EVENT_UPDATED then leads to onEventUpdated(), which closes the popup or
 * lets update() fill in the figures.
 */
#include "poker/events/simple/FoolsDayDailyEventPopup.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {
constexpr double FIGURES_X = 50, FIGURES_WIDTH = 286, FIRST_ROW = 162, ROW = 35;
constexpr PictureBox LOCK{.x = FIGURES_X, .y = 171, .width = FIGURES_WIDTH, .height = 228},
    POINTER{.x = 376, .y = FIRST_ROW, .width = 283, .height = 69};
}  // namespace

void FoolsDayDailyEventView::build() {
    constexpr std::string_view CAPTION = "LABEL_MULLER_BLACK_24_FED702_CENTER",
                               FIGURE = "LABEL_MULLER_EXTRA_BOLD_35_FFFFFF_CENTER";
    const auto add = [this](std::string_view text, std::string_view style, double y) {
        return addText(*contentLayer_, text, style, FIGURES_X, y, FIGURES_WIDTH);
    };
    add(Strings::getUpperCaseString("GAME_RESULT"), CAPTION, 186);
    result_ = add("", FIGURE, 216);
    add(Strings::getUpperCaseString("easter_reward"), CAPTION, 300);
    reward_ = add("", FIGURE, 330);

    pointer_ = addEventPicture(*contentLayer_, POINTER, eventPictureUrl("pointer"));
    pointer_->image()->setVisible(false);
    pointer_->load();
    // Added after the labels so that it lies over them: its box runs from y 171 to 399, and the
    // captions and figures start between 186 and 330.
    lock_ = addEventPicture(*contentLayer_, LOCK, eventPictureUrl("lock"));
    // isReady() waits for this picture too, so its arrival has to call for another check. The
    // listener goes on before load(), so even a quick load is noticed.
    lock_->addEventListener(ImageLoader::COMPLETE_LOAD_EVENT, on(this, &FoolsDayDailyEventView::showWhenReady));
    lock_->load();

    addCountdown(*addLine(30), "LABEL_MULLER_EXTRA_BOLD_29_FFFFFF_LEFT");
    addButtons({{yesButton, "daily_event_buy_chips", GREEN}, {noButton, "daily_event_continue", PURPLE}}, 478);
}

void FoolsDayDailyEventView::update() {
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    result_->setText(numberToSmartFormat(event->chipsBalance, 12));
    reward_->setText(numberToSmartFormat(event->chipsReward, 12));
    lock_->image()->setVisible(dailyEventsSystem_->state() == IDailyEventsSystem::DISABLE);
    pointer_->image()->setVisible(event->tablePosition > 0);
    // Place 1 puts the pointer at 162 and place 3 at 162 + 35 * 2 = 232. Place 0 would give 127,
    // but the pointer is hidden then.
    place(*pointer_->image(), {.y = FIRST_ROW + ROW * (event->tablePosition - 1)});
}

void FoolsDayDailyEventMediator::initialize() {
    view_->yesButton->addEventListener(kit::TRIGGERED, on(this, &FoolsDayDailyEventMediator::buyChips));
    view_->noButton->addEventListener(kit::TRIGGERED, on(this, &FoolsDayDailyEventMediator::backToLobby));
    PopupOf::initialize();
    // The base step may already have begun to close the popup; then there is nothing left to
    // listen or ask for.
    if (isLeaving()) return;
    dataModel_->addEventListener(DataModelEventType::DAILY_EVENT_UPDATED,
                                 on(this, &FoolsDayDailyEventMediator::onEventUpdated));
    serverConnector_->getCurrentEvent();
}

void FoolsDayDailyEventMediator::onEventUpdated() {
    // update() reads the event without a check of its own and relies on this one.
    if (isLeaving() || !dataModel_->dailyEventVO()) return;
    if (dailyEventsSystem_->state() == IDailyEventsSystem::NONE) closeHandler();
    else view_->update();
}

}  // namespace poker
