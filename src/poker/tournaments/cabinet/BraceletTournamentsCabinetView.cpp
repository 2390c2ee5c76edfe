/*
 * Lays out the cabinet and shows one level of the tournaments at a time, with a slider to move
 * between them. The mediator hands over the list, from which the slider gets its range and
 * startLevel picks the first level to show. showLevel then fills the bars, the buy-in, the prizes
 * and the buttons from data_ at shownIndex_. Taps leave as events, and the mediator reads the
 * level back through currentBuyInTournamentInfo. The list must come after initialize, because
 * showLevel writes to labels that are made there.
 */
#include "poker/tournaments/cabinet/BraceletTournamentsCabinetView.h"

#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"
#include "poker/tournaments/cabinet/BraceletTournamentBraceletAnimation.h"

namespace poker {

namespace {

// Design units. The picture of the rounds has a plate for each, with its title on gold.
constexpr double ROUNDS_X = 20, ROUNDS_Y = 344, ROUND_BUTTONS_Y = ROUNDS_Y + 152;
constexpr double ROUND_1_X = 88, ROUND_1_WIDTH = 270, ROUND_2_X = 404, ROUND_2_WIDTH = 368;
constexpr double ROUND_BUTTON_WIDTH = 236, BUTTON_HEIGHT = 76;
// Centres each button on its plate: 88 + (270 - 236) / 2 = 105 and 404 + (368 - 236) / 2 = 470.
constexpr double BUTTON_1_X = ROUND_1_X + (ROUND_1_WIDTH - ROUND_BUTTON_WIDTH) / 2,
                 BUTTON_2_X = ROUND_2_X + (ROUND_2_WIDTH - ROUND_BUTTON_WIDTH) / 2;
constexpr double AWARD_Y = ROUNDS_Y + 94, HIGHER = 9;

std::string cabinetStyle(std::string_view name) { return "bracelet_tournaments_cabinet_" + std::string(name); }
std::string picture(std::string_view name) { return "popups/bracelet_tournaments_cabinet/" + std::string(name); }

}  // namespace

std::vector<std::string_view> BraceletTournamentsCabinetView::getAssets() {
    return {"popups/bracelet_tournaments_cabinet/bg_popup",
            "popups/status-info/cards/cards_base"};  // with their atlases
}

void BraceletTournamentsCabinetView::initialize() {
    initBg(picture("bg_popup"));
    addHead();
    addBuyIn();
    addRounds();
    initRoundCloseButton(CLOSE_INSIDE);
    initWaitingAnimationMC();
    hideDuringAnimation();
}

void BraceletTournamentsCabinetView::addHead() {
    const PictureBox corner{.x = -30, .y = 1};
    addImage(*contentLayer_, picture("bracelet_pic"), corner);
    // Takes the same corner as the still picture and is added after it, so that the animation lies
    // over the bracelet.
    addPiece(*contentLayer_, make<BraceletTournamentBraceletAnimation>(), corner);

    addLabel(*contentLayer_, Strings::getString("bracelet_tournament_title"), cabinetStyle("view_title_label"),
             {.x = 225, .y = 18, .width = 560}, 560);
    barsMessage_ =
        addLabel(*contentLayer_, {}, cabinetStyle("bars_complete_label"), {.x = 450, .y = 90, .width = 355}, 355);
    bars_->setPanelVisible(true);
    bars_->setBarsCountVisible(true);
    place(*bars_, {.x = 310, .y = 118});
    // Taking the message's index pushes the message one place up, so the bars are drawn behind it.
    contentLayer_->addChildAt(bars_, contentLayer_->getChildIndex(barsMessage_));
}

void BraceletTournamentsCabinetView::addBuyIn() {
    addImage(*contentLayer_, picture("info_panel_hotspot"), {.x = 150, .y = 182});
    addLabel(*contentLayer_, Strings::getString("bracelet_tournament_buy_in"), cabinetStyle("buy_in_label"),
             {.x = 165, .y = 194, .width = 300}, 300);
    // The amount and the word for a free entry share this box. showWays shows one of them and
    // hides the other.
    const PictureBox value{.x = 470, .y = 188, .width = 230};
    buyIn_ = addLabel(*contentLayer_, {}, cabinetStyle("buy_in_value_label"), value, 230);
    free_ = addLabel(*contentLayer_, Strings::getString("bracelet_tournament_free"), cabinetStyle("free_label"), value,
                     230);
    sliderGroup->addEventListener(kit::CHANGE, on(this, &BraceletTournamentsCabinetView::onSlider));
    addPiece(*contentLayer_, sliderGroup, {.x = 190, .y = 286});
}

void BraceletTournamentsCabinetView::addRounds() {
    using Self = BraceletTournamentsCabinetView;
    addImage(*contentLayer_, picture("bg_round"), {.x = ROUNDS_X, .y = ROUNDS_Y});
    // An empty text makes a label that showPrizes fills later. The last argument is 6 units less
    // than the box.
    const auto add = [&](std::string_view text, std::string_view look, double x, double y, double width) {
        return addLabel(*contentLayer_, text.empty() ? "" : Strings::getString(text), cabinetStyle(look),
                        {.x = x, .y = y, .width = width}, width - 6);
    };
    add("bracelet_tournament_round_1", "round_title_label", ROUND_1_X, ROUNDS_Y + 6, ROUND_1_WIDTH);
    add("bracelet_tournament_round_2", "round_title_label", ROUND_2_X, ROUNDS_Y + 6, ROUND_2_WIDTH);

    const double placeY = ROUNDS_Y + 57, inset = 12;
    round1Place_ = add("bracelet_tournament_place_1", "round_place_label", ROUND_1_X + inset, placeY, 246);
    round1Award_ = add("", "round_award_label", ROUND_1_X + inset, AWARD_Y, 246);
    const std::pair<std::string_view, std::string_view> places[] = {
        {"bracelet_tournament_place_1", "round2_award1_label"},
        {"bracelet_tournament_place_2", "round_award_label"},
        {"bracelet_tournament_place_3", "round_award_label"}};
    // The table above has three entries, so round2Awards_ may not hold more than that.
    for (std::size_t i = 0; i < round2Awards_.size(); ++i) {
        // Three equal columns in the plate's 368 units less an inset of 12 on either side. They
        // begin at 416, about 530.7 and about 645.3.
        constexpr double WIDTH = 344.0 / 3;
        const double x = ROUND_2_X + inset + static_cast<double>(i) * WIDTH;
        add(places[i].first, "round_place_label", x, placeY, WIDTH);
        round2Awards_[i] = add("", places[i].second, x, AWARD_Y, WIDTH);
    }

    // Each plate has the x of a round's button, and showWays shows either the plate or the button,
    // never both.
    round1Complete_ = addPlate("bracelet_tournament_round_complete", picture("round_first_complete_bg"), BUTTON_1_X);
    needRound1_ =
        addPlate("bracelet_tournament_need_round_complete", picture("need_round_first_complete_bg"), BUTTON_2_X);
    round1Button = addButton(on(this, &Self::onRound1), "action_button", BUTTON_1_X, ROUND_BUTTONS_Y);
    round2Button = addButton(on(this, &Self::onRound2), "action_button", BUTTON_2_X, ROUND_BUTTONS_Y);
    for (const auto& button : {round1Button, round2Button}) button->mMaxWidth = scaleValue(ROUND_BUTTON_WIDTH - 24);
    addButton(emitting(SHOW_INFO_EVENT), "info_button", ROUNDS_X + 4, ROUND_BUTTONS_Y + 8);
    addButton(emitting(SHOW_RATING_EVENT), "rating_button", ROUNDS_X + 760, ROUND_BUTTONS_Y + 8);

    // Stands in the middle of the gap between the buttons: (105 + 236 + 470) / 2 = 405.5. The
    // arrow's pivot is its own middle, so no half width is taken off.
    addPiece(
        *contentLayer_, arrow_,
        {.x = (BUTTON_1_X + ROUND_BUTTON_WIDTH + BUTTON_2_X) / 2, .y = ROUND_BUTTONS_Y + (BUTTON_HEIGHT - 48) / 2});
    // Puts the pointer over the middle of the first button, at 105 + 236 / 2 = 223, and the hint's
    // lower edge 14 units above the buttons.
    addPiece(*contentLayer_, hint_,
             {.x = BUTTON_1_X + ROUND_BUTTON_WIDTH / 2 - FreeRollHint::POINTER_X,
              .y = ROUND_BUTTONS_Y - 14 - FreeRollHint::HEIGHT});
}

Ref<MButton> BraceletTournamentsCabinetView::addButton(const Handler& tap, std::string_view look, double x, double y) {
    return poker::addButton(*contentLayer_, tap, {}, cabinetStyle(look), {.x = x, .y = y});
}

// In the place of a round's button.
Ref<LabelWithBgImage> BraceletTournamentsCabinetView::addPlate(std::string_view text, std::string_view background,
                                                               double x) {
    const auto plate = make<LabelWithBgImage>(
        ImageFactory::createSlicedByTextureId(background, inPixels(display::Grid::nine({14, 14, 12, 12}))),
        cabinetStyle("round_complete_label"));
    plate->setText(Strings::getString(text));
    return addPiece(*contentLayer_, plate,
                    {.x = x, .y = ROUND_BUTTONS_Y, .width = ROUND_BUTTON_WIDTH, .height = BUTTON_HEIGHT - 8});
}

const BuyInTournamentInfo& BraceletTournamentsCabinetView::currentBuyInTournamentInfo() const {
    // Needs a level on show. shownIndex_ is -1 between the arrival of a list and the first
    // showLevel, and is no valid index then.
    return data_.buyInTournamentInfoList[static_cast<std::size_t>(shownIndex_)];
}

void BraceletTournamentsCabinetView::setBraceletTournamentsCabinetViewData(
    const BraceletTournamentsCabinetViewData& data) {
    data_ = data;
    // Makes showLevel take the starting level for a change even if its index is the same as
    // before. Without this, new chips or a new ticket on the level already shown would not reach
    // the labels.
    shownIndex_ = -1;
    bars_->setHaveBars(data_.haveBars);
    bars_->setMaybeBars(0);
    const int start = startLevel();
    // The slider runs over the indexes of the list: with five levels from 0 to 4, in steps of 1.
    sliderGroup->config(0, static_cast<double>(data_.buyInTournamentInfoList.size()) - 1, start, 1);
    showLevel(start);
}

// The highest with a ticket for round 2, else with a free round, else that the player can pay, else the lowest.
int BraceletTournamentsCabinetView::startLevel() const {
    const auto& levels = data_.buyInTournamentInfoList;
    const std::function<bool(const BuyInTournamentInfo&)> wishes[] = {
        [](const auto& level) { return level.canStartRound2; }, [](const auto& level) { return level.canStartRound0; },
        [this](const auto& level) { return level.buyIn() <= data_.chips; }};
    // Each wish goes through the whole list from the top before the next is tried, so a low level
    // with a ticket for round 2 beats a higher one that can merely be paid for.
    for (const auto& wish : wishes) {
        const auto highest = std::find_if(levels.rbegin(), levels.rend(), wish);
        // Turns the reverse position into an index. In a list of five the last level is 5 steps
        // from rend and gives 4, and the first is 1 step away and gives 0.
        if (highest != levels.rend()) return static_cast<int>(levels.rend() - highest) - 1;
    }
    return 0;
}

void BraceletTournamentsCabinetView::showLevel(int index) {
    // The lines below read the level through shownIndex_, so changes has to store the new index as
    // well as compare it. A repeated index does no work and does not restart the animation of the
    // bars.
    if (!changes(shownIndex_, index)) return;
    const BuyInTournamentInfo& level = currentBuyInTournamentInfo();
    // Round 2 is dereferenced without a check, because the mediator leaves out levels that lack
    // it.
    const int winnable = TournamentUtil::prizeOf(*level.round2, 1).goldBars;
    barsMessage_->setText(barsMessage(winnable));
    bars_->setMaybeBarsWithAnimation(winnable);
    buyIn_->setText(numberToString(level.buyIn()));
    showPrizes(level);
    showWays(level);
}

std::string BraceletTournamentsCabinetView::barsMessage(int winnable) const {
    // The first two texts go by the bars in hand and those to be won together. The last one counts
    // only those to be won.
    const int all = data_.haveBars + winnable;
    if (!all) return Strings::getString("bracelet_tournament_raise_buy_in");
    if (all >= BarsPanel::BARS_FOR_BRACELET) return Strings::getString("bracelet_tournament_get_bracelet");
    return fill(Strings::getCanHaveBarsPlural(winnable), winnable);
}

void BraceletTournamentsCabinetView::showPrizes(const BuyInTournamentInfo& level) {
    const auto chips = [](const BraceletManagerVO& round, std::size_t place) {
        return numberToShortString(TournamentUtil::prizeOf(round, place).chips);
    };
    round1Award_->setText(chips(*level.round1, 1) + Strings::getString("bracelet_tournament_free_round_2"));
    for (std::size_t i = 0; i < round2Awards_.size(); ++i) round2Awards_[i]->setText(chips(*level.round2, i + 1));
    const int bars = TournamentUtil::prizeOf(*level.round2, 1).goldBars;
    // Comes after the loop, which has just set the text anew, so the line with the bars is added
    // once and does not pile up from level to level.
    if (bars) round2Awards_[0]->setText(round2Awards_[0]->text() + "\n" + Strings::getBarsPlural(bars));
    // With two lines the label moves up from 438 to 429. It is set in both cases, as the level
    // before may have moved it.
    round2Awards_[0]->setY(scaleValue(bars ? AWARD_Y - HIGHER : AWARD_Y));
    // Round 1 is dimmed once the player holds a ticket for round 2, when its button gives way to
    // the plate as well.
    for (const auto& label : {round1Place_, round1Award_}) label->setAlpha(level.canStartRound2 ? 0.5 : 1);
}

void BraceletTournamentsCabinetView::showWays(const BuyInTournamentInfo& level) {
    const std::string play = Strings::getString("sit_n_go_play");
    // Asks the same isCovered as onRound1, so that the label and the event sent on a tap agree.
    round1Button->setLabel(isCovered() ? play : Strings::getString("sit_n_go_buy_chips"));
    round1Button->setVisible(!level.canStartRound2);
    round1Complete_->setVisible(level.canStartRound2);
    const std::string price = Strings::getString("bracelet_buy_in") + " " + moneyToString(level.ticketPriceValue());
    round2Button->setLabel(level.canStartRound2 ? play : price);
    round2Button->setVisible(level.canBuyRound2Enter());
    needRound1_->setVisible(!level.canBuyRound2Enter());

    free_->setVisible(level.canStartRound0);
    buyIn_->setVisible(!level.canStartRound0);
    hint_->setVisible(level.canStartRound0);
    // The status id is filled in by the mediator for levels with a round 0, and canStartRound0
    // implies that there is one.
    if (level.canStartRound0) hint_->setStatusId(level.statusId);

    // The arrow shows when a single round is open. A ticket for round 2 makes it point right, and
    // a round 2 that can't be entered makes it point left to round 1. If round 1 is open and round
    // 2 can be bought, there are two ways and the arrow hides.
    const bool hasOneWay = level.canStartRound2 || !level.canBuyRound2Enter();
    hasOneWay ? arrow_->pointTo(level.canStartRound2) : arrow_->hide();
}

void BraceletTournamentsCabinetView::onRound1() {
    const bool isFree = currentBuyInTournamentInfo().canStartRound0;
    // The test for cover comes first, so a level that is not covered leads to the chips. Among
    // covered levels, a ticket for the free round goes before paying for round 1.
    emit(!isCovered() ? BUY_CHIPS_EVENT : isFree ? START_ROUND_0_EVENT : START_ROUND_1_EVENT);
}

}  // namespace poker
