/*
 * Builds the popup from the look and the flags of the event, then keeps its changing parts
 * current. build creates the choice, the prize pool and the state only where they apply, and
 * update fills in those that exist. The mediator calls update again at each refresh and after a
 * choice has been answered.
 */
#include "poker/events/simple/DailyEventView.h"

#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

constexpr std::string_view CAPTION = "LABEL_MULLER_EXTRA_BOLD_22_FDA802_LEFT",
                           VALUE_STYLE = "LABEL_MULLER_EXTRA_BOLD_22_FFFFFF_LEFT",
                           ACTIVE = "LABEL_MULLER_EXTRA_BOLD_22_55E200_LEFT",
                           NOT_ACTIVE = "LABEL_MULLER_EXTRA_BOLD_22_E82C0C_LEFT";

// Pictures with the same last value belong together: "1" marks choose_true_1 and choose_false_2,
// "2" the other two, and "0" both choose_no pictures.
const ChoiceLook CARDS{225,
                       223,
                       {{"choose_no_1", 0, 18, "0"},
                        {"choose_false_1", 0, 18, "2"},
                        {"choose_true_1", 0, 18, "1"},
                        {"choose_no_2", 245, 18, "0"},
                        {"choose_false_2", 245, 18, "1"},
                        {"choose_true_2", 245, 18, "2"}},
                       {{{7, 18, 210, 223}, {252, 18, 210, 223}}}};
// Here one picture covers both sides, so each value has a single entry.
const ChoiceLook MATCH{470,
                       211,
                       {{"choose_no", 0, 24, "0"}, {"choose_1", 0, 24, "1"}, {"choose_2", 0, 24, "2"}},
                       {{{20, 44, 185, 170}, {265, 44, 185, 170}}}};

constexpr double QUARTER = 160;  // four of them fit into a line in every language

}  // namespace

// Stands after CARDS and MATCH, because objects of one file are initialized in the order of their
// definition.
const DailyEventLook DEFAULT_LOOK{false, true, CARDS}, BURST_LOOK{true, true, CARDS},
    EURO_2016_LOOK{false, false, MATCH};

void DailyEventView::build() {
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    if (event && event->displayChose) {
        choice_ = addPiece(*contentLayer_, make<EventChoice>(look_.choice), {.x = 115, .y = 196});
    }
    if (event && event->displayShips) addPrizePool();
    addState();
    std::vector<EventButton> buttons{{yesButton, "daily_event_buy_chips", GREEN}};
    if (look_.hasLobbyButton) buttons.push_back({noButton, "daily_event_lobby", PURPLE});
    addButtons(buttons, 484);
    // The state label is still empty and the choice not yet shown, so this has to follow their
    // creation.
    update();
}

void DailyEventView::addPrizePool() {
    // Takes the place that the state leaves free: with the big countdown at 10 the pool goes to
    // 446, otherwise the state is at 446 and the pool at 22.
    const auto line = addLine(look_.hasBigCountdown ? 446 : 22);
    addLabel(*line, Strings::getString("PRIZE_POOL"), CAPTION);
    const std::string chips = numberToString(dataModel_->dailyEventVO()->displayShipsAmount);
    addLabel(*line, fill(Strings::getString("PRIZE_POOL_CHIPS"), chips), VALUE_STYLE);
}

void DailyEventView::addState() {
    if (look_.hasBigCountdown) {
        addCountdown(*addLine(10), "LABEL_MULLER_EXTRA_BOLD_50_FFFFFF_LEFT", "ms");
        // Leaves state_ null, which update takes as having no state to show.
        return;
    }
    const auto line = addLine(446);
    addLabel(*line, Strings::getString("daily_event_time_left"), CAPTION, {}, QUARTER);
    addCountdown(*line, VALUE_STYLE)->mMaxWidth = scaleValue(QUARTER);
    addLabel(*line, Strings::getString("daily_event_status"), CAPTION, {}, QUARTER);
    state_ = addLabel(*line, "", {}, {}, QUARTER);
}

// An event with states has a picture for each choice, unless the choice stands on it.
std::string DailyEventView::backgroundName() const {
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    const bool hasChosen = event->choose == "1" || event->choose == "2";
    // With a state, no choice on display and "2" chosen, the name is event_popup_bg2. The choice
    // is read only after hasChosen has found it to be "1" or "2", so an unset one is never opened.
    return "event_popup_bg" + (event->hasState && !event->displayChose && hasChosen ? *event->choose : "");
}

void DailyEventView::update() {
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    // An event without a choice passes an empty text; an event that has gone leaves the last
    // choice standing.
    if (choice_ && event) choice_->show(event->choose.value_or(""));
    if (state_) {
        const bool isActive = dailyEventsSystem_->state() == IDailyEventsSystem::ENABLE;
        state_->setStyleName(isActive ? ACTIVE : NOT_ACTIVE);
        state_->setText(Strings::getString(isActive ? "daily_event_enable" : "daily_event_disable"));
    }
    invalidate();
}

}  // namespace poker
