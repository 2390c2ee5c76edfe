// What the shops of avatars and of table designs share. They fill the screen: a carousel, two arrows, and a button for
// what lies in the middle.
#pragma once

#include "poker/layout/IPositions.h"
#include "poker/popups/view/BasePopupView.h"
#include "poker/profile/Carousel.h"

namespace poker {

class ShopView : public BasePopupView {
protected:
    void initialize() override;
    void draw() override;

    void addCarousel(double width, double cellWidth, double height, double y);  // pixels
    void addButtons(std::string_view label, double y, double arrowsY);
    double margin() const;  // on long phones the screen reaches this many pixels further at each side
    void refreshArrows(bool isLocked = false);
    void next() { carousel_->goTo(carousel_->currentIndex() + 1); }

    virtual void refreshButtons() = 0;  // also while the carousel slides: none of them can be tapped then
    virtual void act() = 0;             // the button for what lies in the middle

    Ref<Carousel> carousel_;
    Ref<MButton> actionButton_;
    Inject<IPositions> positions_;

private:
    void addShadow(bool isRight);
    void onAction();
    void onArrow(int step);

    Ref<MButton> backButton_, nextButton_;
};

}  // namespace poker
