/*
 * Builds a popup of three columns, each with a heading and a caption, and one button to go on. The
 * view lays the columns out from a table and merely emits an event when the button is tapped. The
 * mediator listens for that event, tracks the tap and closes the popup.
 */
#include "poker/tournaments/BraceletTournamentsInfoPopup.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

// Over and under the picture in the middle of each column.
struct Step {
    double middle;  // design units
    std::string_view heading, caption;
};
// The columns stand 267 units apart. The button takes its place from the second entry, so the
// middle column has to stay second.
constexpr Step STEPS[] = {{147, "bracelet_tournament_round_1", "TOURNAMENT_INFO_PICTURE_BOTTOM_1"},
                          {414, "bracelet_tournament_round_2", "TOURNAMENT_INFO_PICTURE_BOTTOM_2"},
                          {681, "TOURNAMENT_INFO_PICTURE_HEADER_3", "TOURNAMENT_INFO_PICTURE_BOTTOM_3"}};
constexpr double HEADING_WIDTH = 150, CAPTION_WIDTH = 208, TRY_BUTTON_WIDTH = 260;

}  // namespace

void BraceletTournamentsInfoView::initialize() {
    initBg("popups/_stuff/style5/popup_background");
    addBgDecoration("popups/_stuff/style5/popup-background-2");
    addBgDecoration("popups/bracelet-tournaments-info/bg_decoration", {}, {.y = 72});
    initPanel("popups/bracelet-tournaments-info/panel", {}, {.y = 36});
    initTitle("base-popup-view-title-label-5-style", Strings::getString("TOURNAMENT_INFO_TITLE"), 16);
    initRoundCloseButton(CLOSE_INSIDE);
    // Centres a label on its column by taking half of its width from the middle. In the first
    // column a heading begins at 147 - 150 / 2 = 72 and a caption at 147 - 208 / 2 = 43.
    const auto add = [this](std::string_view text, std::string_view look, double middle, double y, double width) {
        addLabel(*contentLayer_, Strings::getString(text), "poker.view.popup.TournamentInfoView-" + std::string(look),
                 {.x = middle - width / 2, .y = y, .width = width}, width);
    };
    for (const Step& step : STEPS) {
        add(step.heading, "PICTURE_TOP_LABEL_STYLE", step.middle, 122, HEADING_WIDTH);
        add(step.caption, "PICTURE_BOTTOM_LABEL_STYLE", step.middle, 344, CAPTION_WIDTH);
    }
    // Centred under the second column: 414 - 260 / 2 = 284.
    tryButton = addButton(*contentLayer_, emitting(TRY_BUTTON_CLICK_EVENT),
                          Strings::getString("TOURNAMENT_INFO_ACTION_BTN_TEXT"),
                          "poker.view.popup.TournamentInfoView-ACTION_BUTTON_STYLE",
                          {.x = STEPS[1].middle - TRY_BUTTON_WIDTH / 2, .y = 446}, TRY_BUTTON_WIDTH - 30);
    hideDuringAnimation();
}

void BraceletTournamentsInfoMediator::initialize() {
    PopupOf::initialize();
    view_->addEventListener(BraceletTournamentsInfoView::TRY_BUTTON_CLICK_EVENT,
                            on(this, &BraceletTournamentsInfoMediator::onTry));
}

void BraceletTournamentsInfoMediator::onTry() {
    // Once the popup is leaving, a further tap is neither tracked nor allowed to close it again.
    if (isLeaving()) return;
    Tracker::track("bracelet_tournament_info_popup_try_btn_click", "bracelet_tournaments_info_popup");
    closeHandler();
}

}  // namespace poker
