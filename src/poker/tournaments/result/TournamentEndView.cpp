/*
 * Shows how a tournament ended: the player's photo and name, his place and prize, and one button.
 * The constructor makes the controls, initialize() attaches them and creates the two plates, and
 * draw() puts them in position. The setters only change texts and call invalidate(), because a new
 * text has a new width and must be centred again. The plates are null until initialize() has run,
 * and draw() dereferences them.
 */
#include "poker/tournaments/result/TournamentEndView.h"

#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/format/Numbers.h"
#include "poker/toolkit/format/Texts.h"

namespace poker {

namespace {

constexpr int LONGEST_NAME = 10, SHORT_PRIZE = 6;  // characters

std::string styleOf(std::string_view part) { return "TournamentEndView." + std::string(part) + "_LABEL_STYLE"; }

// The names of the first three; leaderboards have more places.
std::string placeName(int place) {
    static constexpr std::string_view KEYS[] = {"sit_n_go_win_1st", "sit_n_go_win_2nd", "sit_n_go_win_3rd"};
    // Places count from 1 and the keys from 0, so place 2 takes KEYS[1], while place 4 becomes the
    // plain text "4".
    return place >= 1 && place <= 3 ? Strings::getString(KEYS[place - 1]) : numberToString(place);
}

}  // namespace

TournamentEndView::TournamentEndView(std::string_view text)
    : text_(text),
      icon_(make<UserIcon>(scaleValue(106))),
      photo_(make<ImageLoader>(icon_->photo(), "")),
      name_(LabelFactory::create({}, styleOf("TEXT"))),
      place_(createColumn("sit_n_go_win_place_title")),
      prize_(createColumn("sit_n_go_win_prize_title")),
      continueBtn_(ButtonFactory::create(emitting(CONTINUE_EVENT), Strings::getString("sit_n_go_win_continue"),
                                         "BUTTON_YELLOW_386_136_STYLE")) {}

TournamentEndView::Column TournamentEndView::createColumn(std::string_view title) const {
    // The plate stays null here, since initialize() creates it together with the background.
    return {nullptr, LabelFactory::create(Strings::getString(title), styleOf("PLACE_AND_PRIZE_TITLE")),
            LabelFactory::create({}, styleOf("PLACE_AND_PRIZE"))};
}

void TournamentEndView::initialize() {
    initBg("popups/tournament-end/bg");
    initTitle("base-popup-view-title-label-5-style", Strings::getString("sit_n_go_win_title"), 26);
    place_.plate = addBgDecoration("popups/tournament-end/left-plate", {}, {.x = 45, .y = 337});
    prize_.plate = addBgDecoration("popups/tournament-end/right-plate", {}, {.x = 180, .y = 337});
    icon_->setTouchable(false);
    for (const Ref<display::DisplayObject>& part : std::initializer_list<Ref<display::DisplayObject>>{
             icon_, name_, place_.title, place_.value, prize_.title, prize_.value, continueBtn_})
        contentLayer_->addChild(part);
    place(*continueBtn_, {.width = 366});
    hideDuringAnimation();
}

void TournamentEndView::draw() {
    BasePopupView::draw();
    const auto centre = [](display::DisplayObject& part, const display::DisplayObject& over, double y) {
        // A control has its final size only after validate(); without it, the width of a text just
        // set could be an old one.
        if (auto* control = dynamic_cast<kit::Control*>(&part)) control->validate();
        // The x is computed from sizes that are already scaled, while y is in design units.
        // Cutting the fraction keeps the offset whole: a part 91 wide over a plate 120 wide moves
        // by 14, not 14.5.
        setPosition(part, over.x() + std::trunc((over.width() - part.width()) / 2), scaleValue(y));
    };
    centre(*icon_, *bg_, 100);
    centre(*name_, *bg_, 220);
    for (const Column& column : {place_, prize_}) {
        centre(*column.title, *column.plate, 303);
        centre(*column.value, *column.plate, 341);
    }
    centre(*continueBtn_, *bg_, 410);
}

void TournamentEndView::setPlaceAndPrize(int place, double prize) {
    place_.value->setText(placeName(place));
    prize_.value->setText(numberToSmartFormat(prize, SHORT_PRIZE));
    invalidate();
}

void TournamentEndView::setUserName(std::string_view name) {
    // The name is limited before it is filled in, so the words around it are never cut.
    name_->setText(fill(Strings::getString(text_), limit(name, LONGEST_NAME, "…")));
    invalidate();
}

}  // namespace poker
