// Bars that show a part of their line: plain pictures, no controls.
#pragma once

#include "poker/toolkit/controls/MLabel.h"
#include "poker/toolkit/pictures/ImageLoader.h"

namespace poker {

// Without a first value the whole line shows. The two build steps belong to those who derive from it.
class MProgressBarBase : public display::Container {
public:
    MProgressBarBase(std::string_view backgroundTextureId, std::string_view lineTextureId)
        : backgroundTextureId_(backgroundTextureId), lineTextureId_(lineTextureId) {}
    void init() override;

    double value() const { return value_; }  // NaN until the first one
    void setValue(double value);             // 0 to 1

protected:
    virtual void initBackground();
    virtual void initLine();
    virtual display::Rectangle visiblePart() const;  // of the line; grows from the left

    const std::string backgroundTextureId_, lineTextureId_;
    const Ref<display::Container> background_ = make<display::Container>();
    const Ref<display::Container> lineContainer_ = make<display::Container>();
    const Ref<display::Container> line_ = make<display::Container>();

private:
    double value_ = std::numeric_limits<double>::quiet_NaN();
};

// The long bar of the player's profile.
class MProgressBarStyle5 : public MProgressBarBase {
public:
    using MProgressBarBase::MProgressBarBase;
    double width() const override { return background_->width(); }
    double height() const override { return background_->height(); }

protected:
    void initBackground() override;
    void initLine() override;
};

// Where the line of a rising bar stands in its picture, in pixels.
struct SliderArea {
    double y = 0, height = 0, width = 0;
};

// Grows from below.
class RisingProgressBar : public MProgressBarBase {
protected:
    RisingProgressBar(std::string_view backgroundTextureId, std::string_view lineTextureId, const SliderArea& area)
        : MProgressBarBase(backgroundTextureId, lineTextureId), area_(area) {}
    display::Rectangle visiblePart() const override;

private:
    SliderArea area_;
};

// The star of the missions button. Its line has a picture for each state; all show until one is chosen.
class MMissionStarProgressBar : public RisingProgressBar {
public:
    MMissionStarProgressBar(std::string_view backgroundTextureId, std::string_view lineUpTextureId,
                            std::string_view lineDownTextureId, std::string_view lineOverTextureId,
                            const SliderArea& area)
        : RisingProgressBar(backgroundTextureId, lineUpTextureId, area),
          lineDownTextureId_(lineDownTextureId),
          lineOverTextureId_(lineOverTextureId) {}
    void setUp() { showOnly(0); }
    void setDown() { showOnly(1); }
    void setOver() { showOnly(2); }

protected:
    void initLine() override;

private:
    void showOnly(std::size_t line);
    std::string lineDownTextureId_, lineOverTextureId_;
};

// The bar of a seasonal event, whose pictures come from the network. Without an event it stays clear.
class MEasterProgressBar : public RisingProgressBar {
public:
    MEasterProgressBar(std::string_view tableProgressId, std::string_view tableProgressBgId,
                       std::string_view dailyEventImageId, const SliderArea& area, double sliderImageHeight,
                       double sliderImageWidth)
        : RisingProgressBar(tableProgressBgId, tableProgressId, area),
          eventImageId_(dailyEventImageId),
          imageHeight_(sliderImageHeight),
          imageWidth_(sliderImageWidth) {}

protected:
    void initBackground() override { backgroundLoader_ = show(*background_, backgroundTextureId_); }
    void initLine() override { lineLoader_ = show(*line_, lineTextureId_); }

private:
    Ref<ImageLoader> show(display::Container& place, const std::string& imageId);

    std::string eventImageId_;
    double imageHeight_, imageWidth_;
    Ref<ImageLoader> backgroundLoader_, lineLoader_;
    Inject<UrlFactory> urlFactory_;
};

// Fills with chips of changing colours and tells the percentage beside them. Chips are only added.
class MChipsStyleProgressBar : public display::Container {
public:
    static constexpr std::string_view LABEL_STYLE = "MChipsStyleProgressBar.LABEL_STYLE";

    MChipsStyleProgressBar(const Ref<gpu::Texture>& background, std::vector<Ref<gpu::Texture>> chips,
                           display::Point fillerOffset = {});
    double value() const { return value_; }  // NaN until the first one
    void setValue(double value);             // 0 to 1

private:
    void addChip();

    std::vector<Ref<gpu::Texture>> chips_;
    Ref<display::Container> background_ = make<display::Container>(), filler_ = make<display::Container>();
    Ref<kit::Label> label_;
    double value_ = std::numeric_limits<double>::quiet_NaN();
    std::size_t lastChip_ = 0;  // which texture it had; the number of textures before the first
};

}  // namespace poker
