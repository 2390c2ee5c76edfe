/*
 * Shows a count in a bubble that widens with its number. initialize() builds the hidden parts
 * once, and each draw() calls showNumber() for text, visibility and size before it places the
 * label, because the places depend on the measured sizes. At 0 a draw ends there.
 */
#include "poker/toolkit/controls/Badge.h"

#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

Badge::Badge(std::string_view styleName, std::string_view labelStyleName) : labelStyleName_(labelStyleName) {
    addStyleName(styleName);
}

// Takes the first picture only. It has to come before initialize(), which measures the picture and
// adds it as a child.
void Badge::setTextures(const std::vector<LookTexture>& textures) {
    background_ = textures.empty() ? nullptr : textures.front().image();
}

void Badge::initialize() {
    if (!background_) background_ = make<display::Container>();  // no atlas holds the picture
    // Read before a draw can stretch the picture, since this is the lower limit for all later
    // widths.
    leastWidth_ = background_->width();
    label_ = LabelFactory::create("", labelStyleName_);
    // The background goes in first so that the number lies on top of it.
    for (const Ref<display::DisplayObject>& part : {background_, Ref<display::DisplayObject>(label_)}) {
        part->setVisible(false);
        addChild(part);
    }
}

bool Badge::showNumber(double widthRatio) {
    background_->setVisible(value_ > 0);
    label_->setVisible(value_ > 0);
    if (value_ == 0) return false;
    label_->setText(numberToShortString(maxValue_ == 0 ? value_ : std::min(value_, maxValue_)));
    // Brings the label's width up to date with the new text, as the next line measures it.
    label_->validate();
    // With a picture 50 wide and a ratio of 1.75, a label of 40 gives a bubble of 70, while one of
    // 20 would give 35 and so gets 50.
    background_->setWidth(std::max(std::trunc(label_->width() * widthRatio), leastWidth_));
    setMeasuredSize(background_->width(), background_->height());
    return true;
}

// A bubble of 70 and a label of 40 give 15, and 16 at scale factors up to 1, before the design's
// own shift is added.
double Badge::middleX() const {
    const double nudge = RelativePlacer::forTable().scaleFactor() <= 1 ? 1 : 0;
    return std::trunc((background_->width() - label_->width()) / 2) + nudge +
           scaleValue(positions_->badgeDescription.x_shift);
}

void Badge::draw() {
    if (!showNumber(1.75)) return;
    const BadgeDescription& place = positions_->badgeDescription;
    const double height = label_->height();
    setPosition(*label_, middleX(),
                std::trunc((background_->height() - height) / 4) + scaleValue(place.y_shift) -
                    (height - scaleValue(place.height_label)) / 2);
    setPivotX(std::trunc(width() / 2));
}

void BigBadge::draw() {
    if (!showNumber(1.45)) return;
    // Rounds the scale factor and takes 1 off: 1 gives 0, while 1.5 and 2 give 1 pixel more.
    const double finer = std::floor(RelativePlacer::forTable().scaleFactor() + 0.5) - 1;
    // Up to 99 the number starts at a fixed place; longer ones are centred. The test uses the
    // value itself, not the one cut to the maximum.
    setPosition(*label_, value() > 99 ? middleX() : scaleValue(7) + finer,
                scaleValue(-1) + finer - (label_->height() - scaleValue(38)) / 2);
}

}  // namespace poker
