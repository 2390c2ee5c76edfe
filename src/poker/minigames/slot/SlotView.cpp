/*
 * Builds the slot machine's window and shows what it is told to. initialize() puts the parts
 * together in the order in which they overlap: still decoration goes to the passive layer,
 * whatever changes or is pressed to the content layer. Presses on the packs, the pay table and the
 * status button leave as events, while the reels, the lever and the Spin and Stop buttons are
 * handed out for others to drive. The methods that show wins, spins and winners use parts made in
 * initialize(), so they may be called only after it.
 */
#include "poker/minigames/slot/SlotView.h"

#include "poker/assets/AssetID.h"
#include "poker/core/sound/Sounds.h"
#include "poker/layout/IPositions.h"
#include "poker/minigames/slot/SlotBuyButton.h"
#include "poker/store/StatusButton.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/controls/TextFit.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

// Design units. The cabinet as it is drawn fills a phone from top to bottom.
constexpr double SCREEN = 1024;
// ROLLS is the window of the first reel alone. Three of them, 3 * 142 = 426 wide, leave a rim of
// 10 on each side within the 446 of REELS, and 373 leaves the same above and below within 393.
constexpr display::Rectangle CABINET{60, 64, 860, 640}, REELS{102, 205, 446, 393}, ROLLS{112, 215, 142, 373};
constexpr double LOWEST_BUTTON = 80, CABINET_RIM = 9;  // below the window with the Spin button
constexpr double PANEL_X = 601, PANEL_WIDTH = 270, TEXT_WIDTH = 250, LEVER_X = 955, LEVER_Y = 401;
constexpr double JACKPOT_SCALE = 1.2;

Ref<display::Image> picture(std::string_view id) {
    return ImageFactory::createByTextureId("mini-games/slot/" + std::string(id));
}

}  // namespace

// Picks the ids by the same prefix that picture() puts in front, so a picture added under that
// path is listed without a change here.
std::vector<std::string_view> SlotView::getAssets() {
    std::vector<std::string_view> assets;
    std::ranges::copy_if(AssetID::all(), std::back_inserter(assets),
                         [](std::string_view id) { return id.starts_with("mini-games/slot/"); });
    return assets;
}

void SlotView::initialize() {
    initBackground(SCREEN);
    addCabinet();
    addReels();
    addJackpot();
    addLastWinner();
    addCounters();
    addSpinButtons();
    initPayTableButton(isDoublePayTable_);
    // The arrows go in before the handle, so that the lever is drawn over them.
    addPiece(*contentLayer_, arrows_, {.x = LEVER_X, .y = 482});
    addPiece(*contentLayer_, handle_, {.x = LEVER_X, .y = LEVER_Y});
    contentLayer_->addChild(hint_);
    hint_->setVisible(false);
    addPacks();
    // addReels() has made and placed the coins, but they join the layer only here, so that they
    // fly in front of the reels, the buttons and the packs.
    contentLayer_->addChild(coins_);
    initRoundCloseButton({CABINET.right() + 5 - SCREEN, CABINET.y + 5});
}

// Parts.

void SlotView::addCabinet() {
    // The cabinet reaches down as far as the Spin button needs: at a button position of 600 its
    // bottom is 600 + 80 + 9 = 689 and its height 689 - 64 = 625.
    const double bottom = inject<IPositions>()->slotDescription.spinButtonPosY + LOWEST_BUTTON + CABINET_RIM;
    addBgDecoration("mini-games/slot/bg", display::Grid::three(554, 4, true),
                    {.x = CABINET.x, .y = CABINET.y, .width = CABINET.width, .height = bottom - CABINET.y});
    placeToPassiveLayer(picture("lvl/form"), {.x = LEVER_X - 43, .y = LEVER_Y - 78});
    placeToPassiveLayer(picture("drum/back"), {.x = REELS.x, .y = REELS.y});
}

void SlotView::addReels() {
    // The reels reckon in pixels, so their size is scaled here, while the place is given in design
    // units. The gap lets the second reel take in its answer 0.5 seconds after the first, and the
    // third after 1 second.
    rolls_ = addPiece(*contentLayer_,
                      make<SlotRollsView>(3, SlotRollSettings{.width = scaleValue(ROLLS.width),
                                                              .height = scaleValue(ROLLS.height),
                                                              .gapDuration = 0.5}),
                      {.x = ROLLS.x, .y = ROLLS.y});
    addPiece(*contentLayer_, picture("drum/up"), {.x = REELS.x, .y = REELS.y});
    // x runs along the middles of the reels, 183, 325 and 467; std::exchange gives the present one
    // and steps on by a reel's width, so the lamps stand at 153, 295 and 437.
    for (double x = ROLLS.x + ROLLS.width / 2; auto& lamp : lamps_) {
        lamp = addPiece(*contentLayer_, make<SlotLamp>(),
                        {.x = std::exchange(x, x + ROLLS.width) - 30, .y = REELS.y - 34});
    }
    coins_ = make<SlotCoins>(scaleValue(REELS.width), scaleValue(REELS.height));
    place(*coins_, {.x = REELS.x, .y = REELS.y});
}

void SlotView::addJackpot() {
    // The middle of the reels, 102 + 223 = 325. The caption is 160 wide and starts 80 to the left
    // of it, so it is centred there.
    constexpr double MIDDLE = REELS.x + REELS.width / 2, TOP = 96;
    addBgDecoration("mini-games/slot/plate", display::Grid::nine({20, 20, 360, 52}),
                    {.x = MIDDLE - 200, .y = TOP, .height = 84});
    placeToPassiveLayer(picture("jackpot/jackpotr"), {.x = MIDDLE - 188, .y = TOP});
    addText<kit::Label>(*passiveLayer_, Strings::getString("paytable_jackpot"),
                        "LABEL_HELVETICA_NEUE_FONT_CYR_26_C8871E_BOLD_CENTER_GRADIENT", MIDDLE - 80, TOP + 1, 160);
    const auto shadow = picture("jackpot/shadows");
    // Counter and shadow share scale and place so that they cover each other exactly; the shadow
    // comes second and lies on top. Half the width of 216 is scaled as well: 325 - 108 * 1.2 =
    // 195.4.
    for (const Ref<display::DisplayObject>& part :
         {Ref<display::DisplayObject>(jackpot_), Ref<display::DisplayObject>(shadow)}) {
        part->setScale(JACKPOT_SCALE);
        addPiece(*contentLayer_, part, {.x = MIDDLE - 108 * JACKPOT_SCALE, .y = TOP + 30});
    }
}

void SlotView::addLastWinner() {
    constexpr double TEXT_X = 682, WIDTH = 180;
    addBgDecoration("mini-games/slot/paytable/info-plate", display::Grid::nine({15, 15, 469, 49}),
                    {.x = 589, .y = 96, .width = 284, .height = 84});
    addPiece(*contentLayer_, winnerIcon_, {.x = 597, .y = 100});
    winnerIcon_->setTouchable(false);
    const auto caption =
        addText<kit::Label>(*passiveLayer_, Strings::getString("slot_last_winner"),
                            "LABEL_HELVETICA_NEUE_FONT_CYR_22_C8871E_BOLD_LEFT_GRADIENT", TEXT_X, 100, WIDTH);
    caption->validate();
    fontAutoResize(*caption);
    winnerName_ = addText<kit::Label>(*contentLayer_, "", "LABEL_HELVETICA_NEUE_FONT_CYR_20_FFFFFF_BOLD_LEFT", TEXT_X,
                                      126, WIDTH);
    winnerJackpot_ = addText<kit::Label>(*contentLayer_, "", "LABEL_HELVETICA_NEUE_FONT_CYR_20_MEDIUM_OA82DO_LEFT",
                                         TEXT_X, 151, WIDTH);
}

void SlotView::addCounters() {
    // VALUE is how far a number stands below the top of its plate: the total at 213 + 36 = 249,
    // the spins at 349.
    constexpr double FIRST = 213, SECOND = 313, VALUE = 36;
    const auto addPlate = [this](std::string_view key, double y) {
        placeToPassiveLayer(picture("plate-text"), {.x = PANEL_X, .y = y});
        addText(*passiveLayer_, Strings::getString(key), "LABEL_HELVETICA_NEUE_MEDIUM_FONT_CYR_22_C8871E_LEFT",
                PANEL_X + (PANEL_WIDTH - TEXT_WIDTH) / 2, y + 8, TEXT_WIDTH);
    };
    const auto addValue = [this](std::string_view style, double y) {
        return addText<kit::Label>(*contentLayer_, "", style, PANEL_X + (PANEL_WIDTH - TEXT_WIDTH) / 2, y + VALUE,
                                   TEXT_WIDTH);
    };
    addPlate("slot_total_win", FIRST);
    addPlate("slot_spin_left", SECOND);
    addText(*passiveLayer_, Strings::getString("slot_buy_more_spins"), "LABEL_MULLER_BLACK_FONT_24_FFFFFF_CENTER",
            PANEL_X + (PANEL_WIDTH - TEXT_WIDTH) / 2, 440, TEXT_WIDTH);
    constexpr std::string_view WHITE = "LABEL_HELVETICA_NEUE_FONT_CYR_26_FFFFFF_BOLD_LEFT";
    totalWin_ = addValue(WHITE, FIRST);
    // The three labels lie on the same spot. The controller shows one of them at a time, and the
    // total is the one it comes back to.
    win_ = make<SpinWinChipsController>(totalWin_, addValue("LABEL_HELVETICA_NEUE_FONT_CYR_26_C8871E_BOLD_LEFT", FIRST),
                                        addValue(WHITE, FIRST));
    spins_ = make<PokerChipsCounterController>(make<PokerCounter>(10),
                                               addValue("LABEL_HELVETICA_NEUE_FONT_CYR_36_FFFFFF_BOLD_CENTER", SECOND));
}

void SlotView::addSpinButtons() {
    const SlotDescription& description = inject<IPositions>()->slotDescription;
    for (const auto& [button, style] :
         {std::pair(&spinBtn_, "slot-popup-spin-button"), {&stopBtn_, "slot-popup-stop-button"}}) {
        *button = ButtonFactory::create({}, "", style);
        (*button)->setTriggeredSoundId(Sounds::ZRSLOT_SPIN_BUTTON);
        (*button)->setChangedSoundId("");
        place(**button, {.x = description.spinButtonPosX, .y = description.spinButtonPosY});
        // Without the Spin button in the layout both buttons are still made, just not added, so
        // enableLaunchSpin() and disableLaunchSpin() can use them without asking.
        if (description.showSpinButton) contentLayer_->addChild(*button);
    }
}

void SlotView::addPacks() {
    constexpr double PITCH = 86, Y = 486;
    // Centres a row of three, which is two pitches and one button wide. With fewer packs the row
    // still starts at this x and leaves its right end empty.
    double x = PANEL_X + (PANEL_WIDTH - 2 * PITCH - SlotBuyButton::WIDTH) / 2;
    for (std::size_t i = 0; i < std::min<std::size_t>(packs_.size(), 3); ++i) {
        const auto button = make<SlotBuyButton>(packs_[i]);
        button->addStyleName("slot-popup-buy-button-style");
        button->addEventListener(kit::TRIGGERED, on(this, &SlotView::onBuy).with(packs_[i]));
        addPiece(*contentLayer_, button, {.x = std::exchange(x, x + PITCH), .y = Y, .width = SlotBuyButton::WIDTH});
    }
    // Goes in empty; setStatusButton() fills it.
    addPiece(*contentLayer_, status_,
             {.x = PANEL_X + 10, .y = inject<IPositions>()->slotDescription.spinButtonPosY + 11});
}

void SlotView::initPayTableButton(bool isDoublePayTable) {
    constexpr double X = 362, EVENT_SHIFT = -40;
    // May be called again when an event begins or ends: the old button has to go first, or both
    // would be on the layer.
    if (payTableBtn_) payTableBtn_->removeFromParent(true);
    payTableBtn_ = ButtonFactory::create(
        emitting(PAY_TABLE), Strings::getString("slot_pay_table"),
        isDoublePayTable ? "new-year-slot-popup-pay-table-button" : "slot-popup-pay-table-button");
    payTableBtn_->mMaxWidth = scaleValue(isDoublePayTable ? 150 : 176);
    // The event's button starts at 362 - 40 = 322 and may be 150 wide instead of 176.
    place(*payTableBtn_, {.x = X + (isDoublePayTable ? EVENT_SHIFT : 0),
                          .y = inject<IPositions>()->slotDescription.spinButtonPosY + 9});
    contentLayer_->addChildAt(payTableBtn_, 0);  // below the hint
}

void SlotView::setStatusButton(std::size_t statusId, double spinsMultiplier) {
    showStatusButton(*status_, emitting(STATUS_BUTTON_CLICK_EVENT), statusId, spinsMultiplier);
}

void SlotView::onBuy(const Ref<const PokerPriceVO>& pack) {
    hint_->setVisible(false);
    emit(BUY, pack);
}

// What it shows.

void SlotView::setLastWinner(const std::string& name, double jackpot, const std::string& photo) {
    winnerName_->setText(name);
    winnerJackpot_->setText(numberToString(jackpot));
    // Kept in a member so that the loader outlives this call; the next winner takes its place.
    winnerPhoto_ = make<ImageLoader>(winnerIcon_->photo(), photo);
    winnerPhoto_->load();
}

void SlotView::enableLaunchSpin() {
    spinBtn_->setSelected(false);
    spinBtn_->setEnabled(true);
    spinBtn_->setVisible(true);
    stopBtn_->setVisible(false);
    handle_->setSliderEnabled(true);
}

void SlotView::disableLaunchSpin() {
    spinBtn_->setEnabled(false);
    spinBtn_->setVisible(false);
    stopBtn_->setVisible(true);
    handle_->setSliderEnabled(false);
}

void SlotView::showPaySpins(double spins, bool animation) {
    // A count that still runs is ended first, and the duration is set before the value that is to
    // use it. Without animation the duration is 0; a negative number of spins shows as 0.
    spins_->counter()->stop(false);
    spins_->counter()->setDuration(animation ? 1 : 0);
    spins_->setValue(std::max(0.0, spins));
}

// Writes to the label that win_ hides during its count, so a total set meanwhile comes into sight
// when the win has been shown.
void SlotView::setTotalWin(double win) { totalWin_->setText(numberToString(win)); }

void SlotView::celebrate(double win) {
    for (const auto& lamp : lamps_) lamp->treeSplash();
    coins_->burst(win);
    win_->startWinAnimation(win);
}

// Ends all that celebrate() starts, and brings the total back at once.
void SlotView::stopWinAnimation() {
    for (const auto& lamp : lamps_) lamp->stop();
    coins_->stop();
    win_->stopAnimationImmediately();
}

}  // namespace poker
