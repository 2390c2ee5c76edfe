#include "poker/toolkit/pictures/ProgressBars.h"

#include "platform/base/Numbers.h"
#include "platform/base/Random.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

void MProgressBarBase::init() {
    addChild(background_);
    addChild(lineContainer_);
    lineContainer_->addChild(line_);
    initBackground();
    initLine();
}

void MProgressBarBase::setValue(double value) {
    value_ = std::clamp(value, 0.0, 1.0);
    lineContainer_->setClipRect(visiblePart());
}

void MProgressBarBase::initBackground() {
    background_->addChild(ImageFactory::createByTextureId(backgroundTextureId_));
}
void MProgressBarBase::initLine() { line_->addChild(ImageFactory::createByTextureId(lineTextureId_)); }

display::Rectangle MProgressBarBase::visiblePart() const { return {0, 0, line_->width() * value_, line_->height()}; }

namespace {

constexpr double BACKGROUND_WIDTH = 240, LINE_WIDTH = 232, LINE_PLACE = 5;

Ref<display::Sliced> longPicture(std::string_view textureId, double width) {
    const auto grid = display::Grid::three(scaleValue(14), scaleValue(4));
    const auto image = ImageFactory::createSlicedByTextureId(textureId, grid);
    image->setWidth(scaleValue(width));
    return image;
}

}  // namespace

void MProgressBarStyle5::initBackground() {
    background_->addChild(longPicture(backgroundTextureId_, BACKGROUND_WIDTH));
}

void MProgressBarStyle5::initLine() {
    line_->addChild(longPicture(lineTextureId_, LINE_WIDTH));
    setPosition(*lineContainer_, scaleValue(LINE_PLACE), scaleValue(LINE_PLACE));
}

display::Rectangle RisingProgressBar::visiblePart() const {
    return {0, area_.y + area_.height * (1 - value()), area_.width, area_.height * value()};
}

void MMissionStarProgressBar::initLine() {
    line_->addChild(ImageFactory::createByTextureId(lineTextureId_));
    const auto down = ImageFactory::createByTextureId(lineDownTextureId_);
    down->setAlpha(0.5);
    line_->addChild(down);
    line_->addChild(ImageFactory::createByTextureIdWithAlternative(lineOverTextureId_, lineTextureId_));
}

void MMissionStarProgressBar::showOnly(std::size_t line) {
    for (std::size_t i = 0; i < line_->numChildren(); ++i) line_->getChildAt(i)->setVisible(i == line);
}

Ref<ImageLoader> MEasterProgressBar::show(display::Container& place, const std::string& imageId) {
    const auto image = ImageFactory::create(DynamicTextureFactory::getTextureEmpty(imageWidth_, imageHeight_));
    place.addChild(image);
    if (eventImageId_.empty()) return nullptr;
    const auto loader = make<ImageLoader>(image, urlFactory_->getDailyEventsImageUrl(eventImageId_, imageId));
    loader->load();
    return loader;
}

MChipsStyleProgressBar::MChipsStyleProgressBar(const Ref<gpu::Texture>& background,
                                               std::vector<Ref<gpu::Texture>> chips, display::Point fillerOffset)
    : chips_(std::move(chips)), label_(LabelFactory::create({}, LABEL_STYLE)) {
    std::erase(chips_, nullptr);  // whose atlas is not loaded
    lastChip_ = chips_.size();
    background_->addChild(ImageFactory::create(background));
    setPosition(*filler_, fillerOffset.x, fillerOffset.y);
    addChild(background_);
    addChild(filler_);
    addChild(label_);
}

void MChipsStyleProgressBar::setValue(double value) {
    value = std::clamp(value, 0.0, 1.0);
    if (value == value_) return;
    value_ = value;
    const display::Point chip =
        chips_.empty() ? display::Point{} : display::Point{chips_[0]->width(), chips_[0]->height()};
    const double width = std::max(0.0, background_->width() - 2 * filler_->x());
    filler_->setClipRect(display::Rectangle{0, 0, width, std::max(0.0, background_->height() - 2 * filler_->y())});
    const double shown = chip.x > 0 ? std::floor(std::round(width / chip.x) * value) : 0;
    while (static_cast<double>(filler_->numChildren()) < shown) addChip();

    label_->setText(base::numberText(std::round(value * 100)) + "%");
    label_->validate();
    const double place = std::trunc((shown * chip.x - label_->width()) / 2 + scaleValue(15));
    setPosition(*label_, value > 0 ? place : scaleValue(260), (chip.y - label_->height()) / 2 + filler_->y());
}

void MChipsStyleProgressBar::addChip() {
    // Any of the textures but the last one's; the only one follows itself.
    const std::size_t choices = lastChip_ < chips_.size() && chips_.size() > 1 ? chips_.size() - 1 : chips_.size();
    std::size_t chip = base::random().below(choices);
    if (choices < chips_.size() && chip >= lastChip_) ++chip;
    lastChip_ = chip;
    const auto image = ImageFactory::create(chips_[chip]);
    image->setX(image->width() * static_cast<double>(filler_->numChildren()));
    filler_->addChild(image);
}

}  // namespace poker
