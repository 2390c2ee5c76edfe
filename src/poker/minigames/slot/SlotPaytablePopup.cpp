/*
 * Builds the pay table popup: a plate for the jackpot above two columns of four winning rows, each
 * with icons and what it pays. With isDouble_ set, the view shows doubled payouts and strikes out
 * the plain ones. The rows are laid out once and not updated in place, so the mediator closes the
 * popup and opens it anew when the slot event changes.
 */
#include "poker/minigames/slot/SlotPaytablePopup.h"

#include "platform/display/Image.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/controls/TextFit.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

constexpr std::string_view POPUP = "slot-paytable-popup", PICTURES = "mini-games/slot/paytable/";
constexpr double PLATE_WIDTH = 367, PLATE_HEIGHT = 79, BAND = 78;  // the middle of the band is that of the icons
constexpr double LEFT = 45, TOP = 179, PAY_COLUMN = 377, ROW = 87, ICON_PITCH = 63, ICON_INDENT = 10;

// Down the left column, then down the right one.
struct Combination {
    std::size_t index;  // in the pay table
    std::string_view icon;
    std::string_view words = {};  // in place of the first icons
};
constexpr std::array<Combination, 8> COMBINATIONS{{{8, "7"},
                                                   {7, "bar_03"},
                                                   {6, "bar_02"},
                                                   {5, "bar_01"},
                                                   {4, "any_bar"},
                                                   {3, "cherry"},
                                                   {2, "cherry", "paytable_any_two"},
                                                   {1, "cherry", "paytable_any_one"}}};

}  // namespace

void SlotPaytableView::initialize() {
    initBg("popups/_stuff/style5/popup_background", display::Grid::nine({20, 62, 666, 424}));
    addBgDecoration("popups/_stuff/style5/popup-background-2");
    initTitle("LABEL_HELVETICA_NEUE_FONT_CYR_36_C8871E_BOLD_CENTER", Strings::getString("paytable_title"), 14);
    if (isDouble_) mark_ = addBgDecoration("mini-games/slot/new-year/icons-paytable/x2-paytable-mark", {}, {.y = 11});
    addJackpot();
    addPayouts();
    initRoundCloseButton();
    hideDuringAnimation();
}

void SlotPaytableView::draw() {
    BasePopupView::draw();
    // The title's width depends on its text, so the mark is put beside it after the base class has
    // drawn.
    if (mark_) mark_->setX(titleLbl_->x() + titleLbl_->width() + scaleValue(12));
}

void SlotPaytableView::addPlate(const PictureBox& box) {
    addBgDecoration(std::string(PICTURES) + "info-plate", display::Grid::nine({15, 15, 469, 49}), box);
}

void SlotPaytableView::addIcons(std::string_view icon, int count, double x, double y, double pitch, double height) {
    for (int i = 0; i < count; ++i) {
        const auto picture = ImageFactory::createByTextureId(std::string(PICTURES) + "icons/" + std::string(icon));
        placeToPassiveLayer(picture, {.x = x + i * pitch});
        // The picture's height is already in screen units, so the band is scaled before the two
        // are compared. At scale 1, a picture 50 high in a band of 78 starts 14 lower.
        picture->setY(scaleValue(y) + std::trunc((scaleValue(height) - picture->height()) / 2));
    }
}

void SlotPaytableView::addJackpot() {
    constexpr double X = 167, Y = 90;
    addPlate({.x = X, .y = Y, .width = 499, .height = PLATE_HEIGHT});
    addIcons("777", 3, X + 13, Y, 90, PLATE_HEIGHT);
    addText(*passiveLayer_, Strings::getString("paytable_jackpot"),
            "LABEL_HELVETICA_NEUE_FONT_CYR_36_FFFFFF_BOLD_CENTER", X + 285, Y + 20, 210)
        ->mMaxWidth = scaleValue(180);
}

void SlotPaytableView::addPayouts() {
    const auto& paytable = dataModel_->paytable();
    for (std::size_t i = 0; i < COMBINATIONS.size(); ++i) {
        const Combination& row = COMBINATIONS[i];
        // Whole division gives the column and the remainder the row: i = 5 lands at x = 45 + 377 =
        // 422 and y = 179 + 87 = 266. The third icon's place, last, is then 422 + 10 + 126 = 558.
        const double x = LEFT + PAY_COLUMN * (i / 4), y = TOP + ROW * (i % 4), last = x + ICON_INDENT + 2 * ICON_PITCH;
        addPlate({.x = x, .y = y, .width = PLATE_WIDTH, .height = PLATE_HEIGHT});
        if (row.words.empty()) {
            addIcons(row.icon, 3, x + ICON_INDENT, y, ICON_PITCH, BAND);
        } else {
            addIcons(row.icon, 1, last, y, ICON_PITCH, BAND);
            const auto words = addText<kit::Label>(*passiveLayer_, Strings::getString(row.words),
                                                   "LABEL_HELVETICA_NEUE_FONT_CYR_24_C8871E_BOLD_LEFT", x + 13, y, 120);
            // The text is laid out before it is fitted, and again afterwards, since a changed font
            // alters the height used for centring.
            words->validate();
            fontAutoResize(*words);
            words->validate();
            words->setY(scaleValue(y) + std::trunc((scaleValue(BAND) - words->height()) / 2));
        }
        // With no pay table, or one too short, the row keeps its icons and goes without a number.
        if (paytable && row.index < paytable->winsSimpleList.size())
            addPayout(paytable->winsSimpleList[row.index], x + 195, y);
    }
}

// A payout of 500 reads as 500, or in the double case as 1000 with a smaller 500 struck out
// beneath it.
void SlotPaytableView::addPayout(double payout, double x, double y) {
    constexpr double WIDTH = 160;
    constexpr std::string_view WHITE = "LABEL_HELVETICA_NEUE_FONT_CYR_24_FFFFFF_BOLD_RIGHT";
    if (!isDouble_) {
        addText<kit::Label>(*passiveLayer_, numberToString(payout), WHITE, x, y + 22, WIDTH);
        return;
    }
    addText<kit::Label>(*passiveLayer_, numberToString(2 * payout), WHITE, x, y + 15, WIDTH);
    const auto plain =
        LabelFactory::create(numberToString(payout), "LABEL_HELVETICA_NEUE_FONT_CYR_20_C0ACBC_BOLD_RIGHT");
    // Validated first, because its width is needed to bring its right edge to x + 160, in line
    // with the number above.
    plain->validate();
    setPosition(*plain, scaleValue(x + WIDTH) - plain->width(), scaleValue(y + 42));
    passiveLayer_->addChild(plain);
    // The line sticks out 4 units on either side of the number and lies at half its height.
    const auto line = make<display::Quad>(plain->width() + scaleValue(8), scaleValue(2), 0xFF1C1C);
    setPosition(*line, plain->x() - scaleValue(4), plain->y() + std::trunc(plain->height() / 2));
    passiveLayer_->addChild(line);
}

void SlotPaytableMediator::initialize() {
    PopupOf::initialize();
    slotEventsSystem_->addEventListener(ISlotEventsSystem::CHANGE_SLOT_EVENT_STATE,
                                        on(this, &SlotPaytableMediator::reopen));
}

void SlotPaytableMediator::reopen() {
    // A popup already on its way out must not be brought back by the event.
    if (isLeaving()) return;
    hideNotify();
    popupManager_->openPopup(POPUP);
}

}  // namespace poker
