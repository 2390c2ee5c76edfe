// The small bubbles that count something on a button.
#pragma once

#include "platform/kit/Label.h"
#include "poker/layout/IPositions.h"
#include "poker/toolkit/controls/TakesTextures.h"

namespace poker {

// Hides at 0 and widens with its number. Its place is the middle of its top edge.
class Badge : public kit::Control, public TakesTextures {
public:
    static constexpr std::string_view STYLE = "Badge.STYLE", LABEL_STYLE = "Badge.LABEL_STYLE";

    explicit Badge(std::string_view styleName = STYLE, std::string_view labelStyleName = LABEL_STYLE);
    ClassNames styleClasses() const override { return {"Badge"}; }
    void setTextures(const std::vector<LookTexture>& textures) override;

    std::uint32_t value() const { return value_; }
    void setValue(std::uint32_t value) { change(value_, value); }
    std::uint32_t maxValue() const { return maxValue_; }
    void setMaxValue(std::uint32_t value) { change(maxValue_, value); }  // the largest number it shows; 0: any

protected:
    void initialize() override;
    void draw() override;
    bool showNumber(double widthRatio);  // in a bubble that is so much wider than its number; false: there is none
    double middleX() const;              // of the number

    Inject<IPositions> positions_;
    Ref<display::DisplayObject> background_;
    Ref<kit::Label> label_;

private:
    void change(std::uint32_t& number, std::uint32_t value) {
        if (changes(number, value)) invalidate(kit::DATA);
    }

    std::string labelStyleName_;
    double leastWidth_ = 0;  // that of the picture
    std::uint32_t value_ = 0, maxValue_ = 0;
};

// Its place is its top left corner, from where it grows to the right.
class BigBadge : public Badge {
public:
    static constexpr std::string_view STYLE = "BigBadge.STYLE", LABEL_STYLE = "BigBadge.LABEL_STYLE";

    BigBadge() : Badge(STYLE, LABEL_STYLE) {}
    ClassNames styleClasses() const override { return {"BigBadge"}; }

protected:
    void draw() override;
};

}  // namespace poker
