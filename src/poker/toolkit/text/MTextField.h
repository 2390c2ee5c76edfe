// A text in a box of fixed size: long HTML above all, in letters of design units.
#pragma once

#include "platform/display/Container.h"
#include "platform/display/Image.h"
#include "platform/kit/TextView.h"
#include "platform/text/BitmapFont.h"

namespace poker {

// A font name that text::BitmapFonts knows composes the plain text of ready glyphs; every other one renders it. Changes
// count from the next frame on, or when textBounds() is asked for.
class MTextField : public display::Container {
public:
    using Align = text::Align;
    using VerticalAlign = text::VerticalAlign;

    MTextField(double width, double height, std::string_view text = {}, std::string_view fontName = "Verdana",
               double fontSize = 12, std::uint32_t colour = 0, bool bold = false);

    void setText(std::string_view text) { change(text_, std::string(text)); }
    void setHtmlText(std::string_view text) { change(htmlText_, std::string(text)); }
    void setIsHtml(bool html) { change(html_, html); }  // shows the HTML text in place of the other one
    void setFontName(std::string_view name);
    void setFontSize(double size) { change(format_.size, size); }  // in design units
    void setBold(bool bold) { change(format_.bold, bold); }
    void setItalic(bool italic) { change(format_.italic, italic); }
    void setUnderline(bool underline) { change(format_.underline, underline); }
    void setKerning(bool kerning) { change(format_.kerning, kerning); }
    void setColor(std::uint32_t colour);
    void setHAlign(Align align) { change(format_.align, align); }
    void setVAlign(VerticalAlign align) { change(vertical_, align); }
    void setAutoScale(bool autoScale) { change(autoScale_, autoScale); }  // smaller letters until the text fits
    void setBorder(bool border);
    // Throws std::logic_error for a bitmap font.
    void setNativeFilters(const text::Filters& filters);

    const std::string& text() const { return text_; }
    const std::string& htmlText() const { return htmlText_; }
    const text::TextFormat& format() const { return format_; }
    bool border() const { return border_ != nullptr; }

    display::Rectangle textBounds();  // may be larger than the field
    double width() const override { return hitArea_->width(); }
    double height() const override { return hitArea_->height(); }
    void setWidth(double width) override;  // lays the text out anew
    void setHeight(double height) override;
    display::Rectangle getBounds(const display::DisplayObject* space) const override {
        return hitArea_->getBounds(space);
    }
    void render(const display::RenderState& state) override;

private:
    template <class T> void change(T& member, const T& value) {
        if (member == value) return;
        member = value;
        requiresRedraw_ = true;
    }
    bool isRendered() const { return !text::BitmapFonts::current().get(format_.font); }
    void redraw();
    void renderText();
    void composeText(const text::BitmapFont& font);
    void updateBorder();

    std::string text_, htmlText_;
    text::TextFormat format_;
    Ref<const text::Filters> filters_;
    VerticalAlign vertical_ = VerticalAlign::CENTER;
    bool html_ = false, autoScale_ = false, requiresRedraw_ = true;
    display::Rectangle textBounds_;
    Ref<display::Quad> hitArea_;
    Ref<display::Container> content_ = make<display::Container>(), border_;
};

}  // namespace poker
