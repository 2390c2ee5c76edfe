/*
 * Draws an amount beside, above or below a stack of chips. The chips are on loan from
 * BetViewFactory: clear() and dispose() hand them back for reuse, whereas setView() discards the
 * picture it replaces. layout() measures both chips and label, so it belongs after setView() and
 * setValue().
 */
#include "poker/tableview/bets/BetView.h"

#include "poker/tableview/bets/BetViewFactory.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

BetView::BetView(std::string_view plateId, std::string_view labelStyle)
    : bg_(ImageFactory::createByTextureId(plateId)), label_(LabelFactory::create({}, labelStyle)) {
    // Half the height, not the width: the pivot sits near one end, so the plate reaches out to one
    // side of the chips.
    bg_->setPivotX(bg_->height() / 2 - scaleValue(2));
    bg_->setPivotY(bg_->height() / 2);
    bg_->setY(-scaleValue(2));
    bg_->setVisible(false);
}

void BetView::initialize() {
    addChildAt(bg_, 0);
    addChild(label_);
}

void BetView::setView(const Ref<display::Image>& chips) {
    if (view_ == chips) return;
    if (view_) view_->removeFromParent(true);
    view_ = chips;
}

void BetView::layout() {
    if (!view_) return;
    validate();
    label_->validate();
    const double width = label_->width(), height = label_->height(), chips = view_->height();
    const double plate = bg_->width() - bg_->pivotX();                          // from the chips to its far end
    // If plate is 100, chips 30 and the scaled gap 1, a label 40 wide starts at 30, but one 80
    // wide starts at 16 instead of 10.
    const double x = std::max((plate - width) / 2, chips / 2 + scaleValue(1));  // a long amount keeps off the chips
    const double y = -height / 2 - scaleValue(2);
    setPosition(*label_, 0, 0);
    if (side_ == UP) setPosition(*label_, -width / 2, -(chips / 2 + height));
    if (side_ == DOWN) setPosition(*label_, -width / 2, chips / 2);
    if (side_ == LEFT) setPosition(*label_, -x - width, y);
    if (side_ == RIGHT) setPosition(*label_, x, y);
    // Half a turn about the pivot sends the plate to the left; the label is a sibling, so its text
    // stays upright.
    if (side_ == LEFT || side_ == RIGHT) bg_->setRotation(side_ == LEFT ? std::numbers::pi : 0);
}

void BetView::returnChips() {
    if (!view_) return;
    view_->removeFromParent();
    // Emptying view_ in the same step keeps a second call from returning the picture twice.
    inject<BetViewFactory>()->removeChipsView(std::exchange(view_, nullptr));
}

void BetView::clear() {
    returnChips();
    setValue({});
    hideBG();
}

void BetView::dispose() {
    returnChips();
    removeFromParent();
    Control::dispose();
}

}  // namespace poker
