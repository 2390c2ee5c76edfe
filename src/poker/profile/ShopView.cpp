/*
 * Gives the shops a full-screen background, a carousel with shaded edges, and the buttons around
 * it. Each movement of the carousel calls refreshButtons(), where a subclass can use
 * refreshArrows() to bring the buttons up to date. Taps on the action button end in act(), and the
 * arrows move the row by one cell. Subclasses have to call addCarousel() and addButtons() before
 * the first draw, which needs the action button.
 */
#include "poker/profile/ShopView.h"

#include "poker/toolkit/controls/Pieces.h"

namespace poker {

void ShopView::initialize() {
    initBg("popups/avatars/bg");
    coverScreen(*bg_);  // the popup itself keeps its size
    initCloseButton("top-game-screen-panel-menu-button-style", {});
    initWaitingAnimationMC();
}

double ShopView::margin() const { return std::max(0.0, (RelativePlacer::getWidth() - width()) / 2); }

void ShopView::addCarousel(double width, double cellWidth, double height, double y) {
    carousel_ = addPiece(*contentLayer_, make<Carousel>(width, cellWidth));
    carousel_->setHeight(height);
    setPosition(*carousel_, std::trunc((this->width() - width) / 2), y);
    carousel_->addEventListener(Carousel::EVENT_CHANGE_CURRENT_ITEM_POSITION, on(this, &ShopView::refreshButtons));
    // Added after the carousel, so that the shadows lie over its cells.
    for (const bool isRight : {false, true}) addShadow(isRight);
}

void ShopView::addShadow(bool isRight) {
    const auto shadow = addPiece(*contentLayer_, ImageFactory::createByTextureId("popups/avatars/bg-shadow", isRight));
    const double beyond = margin() + 1;  // the popup's place is rounded
    // The place is set before the width grows, because the right shadow starts from its own
    // unstretched width. With a margin of 40 both shadows reach 41 beyond the popup, and their
    // inner edges stay where they were.
    shadow->setX(isRight ? width() - shadow->width() : -beyond);
    shadow->setWidth(shadow->width() + beyond);
    shadow->setHeight(height());
}

void ShopView::addButtons(std::string_view label, double y, double arrowsY) {
    actionButton_ = addButton(*contentLayer_, on(this, &ShopView::onAction), label, "ChangeAvatarView.BUTTON_STYLE");
    actionButton_->setY(y);
    const auto addArrow = [&](std::string_view style, int step, double x) {
        const auto arrow = addButton(*contentLayer_, on(this, &ShopView::onArrow).with(step), "", style, {.x = x});
        arrow->setY(arrowsY);
        return arrow;
    };
    backButton_ = addArrow("navigation_back_button", -1, 250);
    nextButton_ = addArrow("navigation_next_button", 1, 1047);
}

void ShopView::draw() {
    BasePopupView::draw();
    centre(*actionButton_, width());
}

void ShopView::refreshArrows(bool isLocked) {
    // Above 0.99 means within 0.005 of a cell: 1.3 pixels if cells are 260 wide.
    const bool isResting = carousel_->nearness() > 0.99;
    for (const auto& button : {actionButton_, backButton_, nextButton_}) button->setTouchable(isResting);
    const int index = carousel_->currentIndex(), count = carousel_->dataProvider()->length();
    // With an empty list, index 0 and count 0 disable both arrows.
    backButton_->setEnabled(!isLocked && index > 0);
    nextButton_->setEnabled(!isLocked && index + 1 < count);
}

void ShopView::onAction() {
    if (!carousel_->isScrolling()) act();
}

void ShopView::onArrow(int step) {
    if (!carousel_->isScrolling()) carousel_->goTo(carousel_->currentIndex() + step);
}

}  // namespace poker
