// The chat of the table: the latest lines, and a thumb beside them.
#pragma once

#include "platform/display/Image.h"
#include "platform/kit/Slider.h"
#include "poker/toolkit/controls/MButton.h"
#include "poker/toolkit/text/MTextArea.h"

namespace poker {

// A drag moves the text only; the thumb stays where the scroll value puts it. Raises "change", "beginInteraction" and
// "endInteraction".
class MScrollText : public kit::Control {
public:
    static constexpr std::string_view THUMB_STYLE = "m-scroll-text-thumb-style";

    explicit MScrollText(std::string_view thumbStyle = THUMB_STYLE) : thumbStyle_(thumbStyle) {}
    ClassNames styleClasses() const override { return {"MScrollText"}; }

    // To be sized and placed before the control reaches the stage; invalidate the control after a change.
    MStringPoolTextArea& textArea() const { return *textArea_; }
    // Where the text is HTML, whatever a player wrote must have gone through fillHtml() or escapeMarkup().
    void addText(std::string_view line) { addTexts({std::string(line)}); }
    void addTexts(const std::vector<std::string>& lines);
    void clear();
    void setScrollValue(double value);
    double maximumPadding() const { return maximumPadding_; }  // shortens the way of the thumb
    void setMaximumPadding(double padding) { maximumPadding_ = padding; }

protected:
    void initialize() override;
    void draw() override;

private:
    void fitSurface();
    void onTouch(display::TouchEvent& event);

    std::string thumbStyle_;
    Ref<MStringPoolTextArea> textArea_ = make<MStringPoolTextArea>();
    Ref<MButton> thumb_;
    Ref<display::Quad> surface_;
    double maximumPadding_ = 0, scrollValue_ = 1, lastY_ = 0;
    std::optional<int> touch_;
};

}  // namespace poker
