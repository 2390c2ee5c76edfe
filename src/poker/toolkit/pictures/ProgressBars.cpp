/*
 * Draws progress by clipping a full line or by adding chips. The clipped bars build their
 * background and line in init(), through steps that derived bars replace, and setValue() then
 * clips the container to visiblePart(). The chip bar is built in its constructor and fills a
 * clipped row from the left.
 */
#include "poker/toolkit/pictures/ProgressBars.h"

#include "platform/base/Numbers.h"
#include "platform/base/Random.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"

namespace poker {

void MProgressBarBase::init() {
    addChild(background_);
    addChild(lineContainer_);
    lineContainer_->addChild(line_);
    // These are virtual calls, made here and not in the constructor, where the steps of a derived
    // bar would not be reached yet.
    initBackground();
    initLine();
}

void MProgressBarBase::setValue(double value) {
    value_ = std::clamp(value, 0.0, 1.0);
    // The clip is on the container and not on the line, whose own width stays the measure: a line
    // of 200 at 0.25 shows 50. The part is measured now, so the line must have been built before.
    lineContainer_->setClipRect(visiblePart());
}

void MProgressBarBase::initBackground() { addImage(*background_, backgroundTextureId_); }
void MProgressBarBase::initLine() { addImage(*line_, lineTextureId_); }

display::Rectangle MProgressBarBase::visiblePart() const { return {0, 0, line_->width() * value_, line_->height()}; }

void MProgressBarStyle5::initBackground() {
    addSliced(*background_, backgroundTextureId_, display::Grid::three(14, 4), {.width = 240});
}

void MProgressBarStyle5::initLine() {
    addSliced(*line_, lineTextureId_, display::Grid::three(14, 4), {.width = 232});
    place(*lineContainer_, {.x = 5, .y = 5});
}

display::Rectangle RisingProgressBar::visiblePart() const {
    // The lower edge stays fixed while the upper one moves. With y 10, height 80 and value 0.25
    // the part starts at 70 and is 20 high, ending at 90.
    return {0, area_.y + area_.height * (1 - value()), area_.width, area_.height * value()};
}

// The order of adding is the index that showOnly() takes: up, down, over. Without its own texture
// the over state uses the one for up.
void MMissionStarProgressBar::initLine() {
    addImage(*line_, lineTextureId_);
    addImage(*line_, lineDownTextureId_)->setAlpha(0.5);
    addPiece(*line_, ImageFactory::createByTextureIdWithAlternative(lineOverTextureId_, lineTextureId_));
}

void MMissionStarProgressBar::showOnly(std::size_t line) {
    for (std::size_t i = 0; i < line_->numChildren(); ++i) line_->getChildAt(i)->setVisible(i == line);
}

// The clear texture gives the image its size before the picture arrives. The caller has to keep
// the loader, because its destructor stops the waiting.
Ref<ImageLoader> MEasterProgressBar::show(display::Container& place, const std::string& imageId) {
    const auto image =
        addPiece(place, ImageFactory::create(DynamicTextureFactory::getTextureEmpty(imageWidth_, imageHeight_)));
    if (eventImageId_.empty()) return nullptr;
    const auto loader = make<ImageLoader>(image, urlFactory_->getDailyEventsImageUrl(eventImageId_, imageId));
    loader->load();
    return loader;
}

MChipsStyleProgressBar::MChipsStyleProgressBar(const Ref<gpu::Texture>& background,
                                               std::vector<Ref<gpu::Texture>> chips, display::Point fillerOffset)
    : chips_(std::move(chips)) {
    std::erase(chips_, nullptr);  // whose atlas is not loaded
    lastChip_ = chips_.size();
    addPiece(*background_, ImageFactory::create(background));
    addChild(background_);
    addAt(*this, filler_, fillerOffset);
    label_ = addPiece(*this, LabelFactory::create({}, LABEL_STYLE));
}

void MChipsStyleProgressBar::setValue(double value) {
    value = std::clamp(value, 0.0, 1.0);
    // The first value always gets through, because NaN equals nothing.
    if (value == value_) return;
    value_ = value;
    const display::Point chip =
        chips_.empty() ? display::Point{} : display::Point{chips_[0]->width(), chips_[0]->height()};
    const double width = std::max(0.0, background_->width() - 2 * filler_->x());
    filler_->setClipRect(display::Rectangle{0, 0, width, std::max(0.0, background_->height() - 2 * filler_->y())});
    // A width of 200 and chips of 20 make ten places, and 0.55 fills five of them. Without
    // textures the count is 0, so addChip() never has to choose from nothing.
    const double shown = chip.x > 0 ? std::floor(std::round(width / chip.x) * value) : 0;
    while (static_cast<double>(filler_->numChildren()) < shown) addChip();

    label_->setText(base::numberText(std::round(value * 100)) + "%");
    label_->validate();
    // Centers the label on the chips, moved by 15 design units. It was validated just before, so
    // its width belongs to the new text. At 0 it has a fixed place instead.
    const double place = std::trunc((shown * chip.x - label_->width()) / 2 + scaleValue(15));
    setPosition(*label_, value > 0 ? place : scaleValue(260), (chip.y - label_->height()) / 2 + filler_->y());
}

void MChipsStyleProgressBar::addChip() {
    // Any of the textures but the last one's; the only one follows itself.
    const std::size_t choices = lastChip_ < chips_.size() && chips_.size() > 1 ? chips_.size() - 1 : chips_.size();
    std::size_t chip = base::random().below(choices);
    // Steps over the last texture: of four with 1 used last, the draw gives 0 to 2, and 1 and 2
    // become 2 and 3.
    if (choices < chips_.size() && chip >= lastChip_) ++chip;
    lastChip_ = chip;
    const auto image = addPiece(*filler_, ImageFactory::create(chips_[chip]));
    // The new chip is already counted, hence the minus 1: the first one stands at 0.
    image->setX(image->width() * static_cast<double>(filler_->numChildren() - 1));
}

}  // namespace poker
