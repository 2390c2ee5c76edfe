/*
 * Lays out the result from top to bottom: title, header, picture of the place, prize if there is
 * one, and the ways on. The constructor only copies what it needs from the result; initialize
 * builds the pieces, with headerScale and addWays as the points where a derived view differs.
 * Buttons raise events and decide nothing. The setters for price and chips change buttons that
 * addWays has made, so they must come after initialize.
 */
#include "poker/tournaments/result/BraceletTournamentResultView.h"

#include "poker/model/records/TableKinds.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

// Column centres lie at 414 - 150 = 264 and 414 + 150 = 564. Buttons 260 wide then leave 40
// between them.
constexpr double COLUMN = 150;  // of two, from the middle; design units
constexpr double RESULT_BUTTON_WIDTH = 260, RESULT_BUTTONS_Y = 488, TOOLTIPS_Y = 434;

std::string resultStyle(std::string_view name) {
    return "BraceletTournamentResultView." + std::string(name) + "_STYLE";
}

}  // namespace

BraceletTournamentResultView::BraceletTournamentResultView(const BraceletTournamentResultPopupParamsVO& params)
    : place_(params.braceletTournamentEndVO->place),
      isSecondRound_(params.braceletManagerVO->round > 1),
      gotChips_(params.braceletTournamentEndVO->gotChips),
      haveBars_(params.braceletTournamentEndVO->remainingGoldBars) {}

void BraceletTournamentResultView::initialize() {
    initBg("popups/bracelet-tournament-result/bg");
    initTitle(resultStyle("TITLE_LABEL"),
              fill(Strings::getString("bracelet_tournament_result_title"), isSecondRound_ ? 2 : 1), 14);
    initRoundCloseButton(CLOSE_INSIDE);
    // Virtual calls like this one and addWays belong here: in the constructor the base versions
    // would run.
    const double size = headerScale();
    // The header stays centred at any scale. At 0.7 it starts at 414 - 374 * 0.7 = 152.2 and is
    // 748 * 0.7 = 523.6 wide, which puts its middle at 414 again; y moves down from 78 to 85.5.
    addLabel(*contentLayer_,
             place_ == 1 ? Strings::getString("bracelet_tournament_result_congrats")
                         : Strings::getRandomString("bracelet_tournament_result_headers"),
             resultStyle("HEADER_LABEL"), {.x = MIDDLE - 374 * size, .y = 78 + 25 * (1 - size), .width = 748}, 748)
        ->setScale(size);
    addImage(*contentLayer_, pictureId(), {.x = MIDDLE - 130, .y = 130});
    if (isPaid()) addPrize();
    addWays();
    hideDuringAnimation();
}

// The last two places are the same in both rounds.
std::string BraceletTournamentResultView::pictureId() const {
    const std::string id = "popups/bracelet-tournament-result/places/" + std::to_string(place_);
    // Second place in round 2 gives "2_r2", fourth place gives "4" in either round.
    return place_ > 3 ? id : id + (isSecondRound_ ? "_r2" : "_r1");
}

void BraceletTournamentResultView::addPrize() {
    const auto won =
        addLabel(*contentLayer_, Strings::getString("bracelet_tournament_result_win"), "WinInfoPanel.WIN_LABEL_STYLE");
    const auto chips = addImage(*contentLayer_, "popups/star-missions/chips");
    const auto amount = addLabel(*contentLayer_, numberToSmartFormat(gotChips_), "WinInfoPanel.WIN_AMOUNT_LABEL_STYLE");
    // Both labels must be laid out before their widths are added up.
    won->validate(), amount->validate();
    const double gap = scaleValue(10), middle = scaleValue(326);
    // At scale 1, with widths of 100, 40 and 160, the row takes 320 with its two gaps and starts
    // at 414 - 160 = 254. Truncation keeps it on whole pixels.
    double x = std::trunc(scaleValue(MIDDLE) - (won->width() + chips->width() + amount->width() + 2 * gap) / 2);
    for (const Ref<display::DisplayObject>& part :
         std::initializer_list<Ref<display::DisplayObject>>{won, chips, amount}) {
        setPosition(*part, x, std::trunc(middle - part->height() / 2));
        x += part->width() + gap;
    }
}

void BraceletTournamentResultView::addWays() {
    bars_->setHaveBars(haveBars_);
    bars_->setBarsCountVisible(!isPaid());
    // The panel sits 14 units lower when a prize is shown above it.
    addPiece(*contentLayer_, bars_, {.x = MIDDLE - BarsPanel::WIDTH / 2, .y = isPaid() ? 372.0 : 358.0});
    leftTooltip_ = addTooltip(1);
    rightTooltip_ = addTooltip(2);
    playAgainButton = addButton("bracelet_tournament_result_play_again", PLAY_AGAIN_EVENT, MIDDLE);
    // Shares its spot with "play again"; setBuyChipsButtonVisible picks which of the two is seen.
    buyChipsButton = addButton("sit_n_go_buy_chips", BUY_CHIPS_EVENT, MIDDLE);
    startAtButton = addButton("bracelet_tournament_result_start_at", BUY_TICKET_EVENT, MIDDLE + COLUMN);
    // The second column stays hidden until a price for round 2 is known.
    rightTooltip_->setVisible(false);
    startAtButton->setVisible(false);
}

Ref<PopupTooltip> BraceletTournamentResultView::addTooltip(int round) {
    // Lines up with the left edge of the button below: 284 for round 1 and 434 for round 2.
    return addPiece(*contentLayer_,
                    make<PopupTooltip>(fill(Strings::getString("bracelet_tournament_result_tooltip"), round)),
                    {.x = MIDDLE - RESULT_BUTTON_WIDTH / 2 + (round - 1) * COLUMN, .y = TOOLTIPS_Y});
}

Ref<MButton> BraceletTournamentResultView::addButton(std::string_view text, std::string_view event, double middle) {
    // The qualifier is needed, as this method hides the free function of the same name.
    return poker::addButton(
        *contentLayer_, emitting(event), Strings::getString(text), resultStyle("BUTTON"),
        {.x = middle - RESULT_BUTTON_WIDTH / 2, .y = RESULT_BUTTONS_Y, .width = RESULT_BUTTON_WIDTH},
        RESULT_BUTTON_WIDTH - 24);
}

// The first column makes room.
void BraceletTournamentResultView::setRound2PriceAndShowButton(double price) {
    startAtButton->setLabel(fill(Strings::getString("bracelet_tournament_result_start_at"), moneyToString(price)));
    // Both buttons of the first column move, even the hidden one, since a later purchase may swap
    // them.
    for (const Ref<display::DisplayObject>& part :
         std::initializer_list<Ref<display::DisplayObject>>{leftTooltip_, playAgainButton, buyChipsButton})
        place(*part, {.x = MIDDLE - COLUMN - RESULT_BUTTON_WIDTH / 2});
    startAtButton->setVisible(true);
    rightTooltip_->setVisible(true);
}

void BraceletTournamentResultView::setBuyChipsButtonVisible(bool visible) {
    // Exactly one of the two is visible after this call.
    buyChipsButton->setVisible(visible);
    playAgainButton->setVisible(!visible);
}

}  // namespace poker
