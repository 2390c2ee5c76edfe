/*
 * Makes the parts that a row is put together from. Each changing part creates its labels in init
 * and gets their contents in draw, so init must have run before the first draw. The stickers carry
 * fixed words and are finished after init.
 */
#include "poker/store/menu/PriceListItemParts.h"

#include "platform/base/Numbers.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

constexpr int SHORT_FROM = 15;
constexpr std::string_view AMOUNT = "price-list-item-chips-style", PREVIOUS = "price-list-item-prev-chips-style",
                           GREEN = "LABEL_MULLER_BOLD_17_55E200_LEFT", YELLOW = "LABEL_MULLER_BOLD_17_FFD200_LEFT";

// A sticker's words go up to the right.
void addSlanted(display::Container& sticker, const std::string& text, std::string_view style, double y) {
    constexpr double WIDTH = 90, MIDDLE = 72;
    const auto label = addText(sticker, text, style, MIDDLE, y, WIDTH);
    // The pivot moves to half the width, so MIDDLE is where the text's centre goes and the point
    // it turns about.
    label->setPivotX(scaleValue(WIDTH / 2));
    label->setRotation(gradeToRadians(-16));
}

}  // namespace

void NormalAmountChipsComponent::init() {
    amount_ = addText(*this, "", AMOUNT, 0, 24, WIDTH);
    IPriceListItemComponent::init();
}

void NormalAmountChipsComponent::draw(const PokerPriceVO& price) {
    amount_->setText(numberToSmartFormat(price.amount, SHORT_FROM));
}

void ActionAmountChipsComponent::init() {
    amount_ = addText(*this, "", AMOUNT, 0, 12, NormalAmountChipsComponent::WIDTH);
    previous_ = addLabel(*this, "", PREVIOUS, {.y = 40}, NormalAmountChipsComponent::WIDTH);
    // The width of 1 is a start only; draw stretches the line to suit the text.
    line_ = addPiece(*this, make<display::Quad>(1, scaleValue(2), 0x6E399C));
    IPriceListItemComponent::init();
}

void ActionAmountChipsComponent::draw(const PokerPriceVO& price) {
    // The amount already contains the event's share, so the division takes it out: 1500 with a
    // share of 0.5 gives 1000.
    const double before = price.amount / (1 + profit_);
    // The two extras are added together, not multiplied: with 1000 before, an own profit of 0.2
    // and a share of 0.5 give 1000 * 1.7 = 1700.
    amount_->setText(numberToSmartFormat(base::roundHalfUp(before * (1 + price.ownProfit + profit_)), SHORT_FROM));
    previous_->setText(numberToSmartFormat(base::roundHalfUp(before), SHORT_FROM));
    // The new text must be measured first, as its width sets both its own place at the column's
    // right edge and the line's length.
    previous_->validate();
    previous_->setX(scaleValue(NormalAmountChipsComponent::WIDTH) - previous_->width());
    const double beyond = scaleValue(5);
    // The line goes 5 beyond the text at each end, so at a scale of 1 a text 80 wide gets a line
    // of 90.
    line_->setWidth(previous_->width() + 2 * beyond);
    setPosition(*line_, previous_->x() - beyond, std::round(previous_->y() + previous_->height() / 2));
}

void NormalStatusPointsComponent::init() {
    points_ = addText(*this, "", GREEN, 0, 0, 200);
    IPriceListItemComponent::init();
}

void NormalStatusPointsComponent::draw(const PokerPriceVO& price) {
    points_->setText(fill(Strings::getString("buy_menu_status_points"), numberToString(price.statusPoints)));
}

void ActionStatusPointsComponent::init() {
    // Separate labels allow a second colour for the factor in the middle. Their order must match
    // the texts in draw, which are paired with them by index.
    for (const std::string_view style : {GREEN, YELLOW, GREEN}) labels_.push_back(addLabel(*this, "", style));
    IPriceListItemComponent::init();
}

void ActionStatusPointsComponent::draw(const PokerPriceVO& price) {
    // The points already contain the factor, so they are divided by it: 150 points at a factor of
    // 1.5 read as 100, followed by the 1.5.
    const std::string texts[]{fill(Strings::getString("buy_menu_action_status_points1"),
                                   numberToString(base::roundHalfUp(price.statusPoints / factor_))),
                              fill(Strings::getString("buy_menu_action_status_points2"), factor_),
                              Strings::getString("buy_menu_action_status_points3")};
    double x = 0;
    for (std::size_t i = 0; i < labels_.size(); ++i) {
        labels_[i]->setText(texts[i]);
        labels_[i]->setX(x);
        // The next label starts where this one ends, so its width has to be up to date before it
        // is added.
        labels_[i]->validate();
        x += labels_[i]->width();
    }
    // Shrinks but never enlarges: at a scale of 1, texts 245 wide together are drawn at 196 / 245
    // = 0.8. The sum uses the labels' own widths, so the scale of an earlier draw doesn't enter
    // into it.
    setScale(std::min(1.0, scaleValue(196) / x));  // the quotient may have many decimals
}

void BestValueComponent::init() {
    addImage(*this, "popups/buy-menu/stickers/best-sticker");
    addSlanted(*this, Strings::getUpperCaseString("buy_menu_best_value"), "LABEL_MULLER_BLACK_20_FFFFFF_CENTER", 36);
    Container::init();
}

void MostPopularComponent::init() {
    addImage(*this, "popups/buy-menu/stickers/most-sticker");
    addSlanted(*this, Strings::getUpperCaseString("buy_menu_most"), "LABEL_MULLER_BLACK_20_FFFFFF_CENTER", 36);
    addSlanted(*this, Strings::getUpperCaseString("buy_menu_most_popular"), "LABEL_MULLER_BLACK_16_FFFFFF_CENTER", 58);
    Container::init();
}

}  // namespace poker
