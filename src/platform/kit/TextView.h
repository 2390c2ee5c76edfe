// A text on the screen: the finished picture of the text engine, in the place where it belongs.
#pragma once

#include "platform/display/DisplayObject.h"
#include "platform/text/TextCache.h"

namespace kit {

// How a text looks. What is left open comes from another set: a pressed label that names only an alpha keeps the
// format of the resting one. "No filters" is a value.
struct LabelProperties {
    Ref<const text::TextFormat> format = nullptr;
    std::optional<Ref<const text::Filters>> filters = {};
    std::optional<Ref<const text::Fill>> fill = {};
    std::optional<double> alpha = {};
    std::optional<bool> wrap = {}, markup = {};
    std::optional<double> width = {};  // of the box that alignment and wrapping use
    std::optional<bool> gutter = {};

    LabelProperties over(const LabelProperties& below) const;
    bool isEmpty() const { return !format && !filters && !fill && !alpha && !wrap && !markup && !width && !gutter; }
    bool operator==(const LabelProperties&) const = default;
};

// Lets touches fall through to the control beneath it.
class TextView : public display::DisplayObject {
public:
    TextView() { setTouchable(false); }

    const std::string& text() const { return text_; }
    void setText(std::string_view text);
    const LabelProperties& properties() const { return properties_; }
    void setProperties(const LabelProperties& properties);
    void setBoxWidth(double width);  // NaN: as wide as the text

    double width() const override { return finished().width() * scaleX(); }
    double height() const override { return finished().height() * scaleY(); }
    double baseline() const;  // from the top; of the first line
    const text::Layout& lines() const { return finished().lines(); }
    double textWidth() const { return lines().textWidth; }
    double textHeight() const { return lines().textHeight; }

    display::Rectangle getBounds(const display::DisplayObject* space) const override;
    void render(const display::RenderState& state) override;

private:
    const text::FinishedText& finished() const;

    std::string text_;
    LabelProperties properties_;
    double boxWidth_ = std::numeric_limits<double>::quiet_NaN();
    mutable Ref<const text::FinishedText> finished_;
};

}  // namespace kit
