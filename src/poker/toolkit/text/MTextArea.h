// Many lines of text in one picture, behind a window through which it scrolls.
#pragma once

#include "platform/display/Container.h"
#include "platform/kit/TextView.h"

namespace poker {

// Setting something draws nothing: ask for a redraw. A new text glides to its place.
class MTextArea : public display::Container {
public:
    static constexpr double TALLEST = 2048;

    MTextArea();
    // The window, in pixels. The text wraps at its width.
    double width() const override { return width_; }
    double height() const override { return height_; }
    void setWidth(double width) override { width_ = width; }
    void setHeight(double height) override { height_ = height; }
    void updateClipRect() { window_->setClipRect(display::Rectangle{0, 0, width_, height_}); }

    const std::string& text() const { return text_; }
    void setText(std::string_view text) { text_ = text; }
    // Font, colour, filters and, with markup, HTML.
    const kit::LabelProperties& properties() const { return properties_; }
    void setProperties(const kit::LabelProperties& properties) { properties_ = properties; }
    double maxHeight() const { return maxHeight_; }
    void setMaxHeight(double height) { maxHeight_ = std::min(height, TALLEST); }
    double gap() const { return gap_; }  // around the text
    void setGap(double gap) { gap_ = std::trunc(gap); }

    bool needRedraw() const { return needRedraw_; }
    void setNeedRedraw(bool need) { needRedraw_ = need; }
    void redraw();
    bool test() const;  // whether the text is low enough
    virtual void clear();

    double scroll() const { return scroll_; }  // 0: the top of the text, 1: its end
    void setScroll(double scroll);
    void move(double dy);  // follows a finger
    void stop();           // which lets go and throws the text on
    bool isCanScroll() const { return textHeight_ > height_; }

    void render(const display::RenderState& state) override;
    void dispose() override;

private:
    double heightOf(const text::Layout& lines) const { return lines.textHeight + 2 * gap_; }
    double boundedY(double step) const;
    void glideTo(double y);

    Ref<display::Container> window_ = make<display::Container>(), picture_ = make<display::Container>();
    Ref<kit::TextView> view_ = make<kit::TextView>();
    std::string text_;
    kit::LabelProperties properties_;
    double width_ = 0, height_ = 0, maxHeight_ = TALLEST, gap_ = 2, scroll_ = 0, speed_ = 0;
    double textHeight_ = 0;  // of what is shown; 0: nothing is
    bool needRedraw_ = false, released_ = false;
};

// Keeps the latest lines, as many as are allowed and fit into one picture.
class MStringPoolTextArea : public MTextArea {
public:
    void addString(std::string_view line) { addStrings({std::string(line)}); }
    void addStrings(const std::vector<std::string>& lines);
    std::size_t numberOfString() const { return most_; }
    void setNumberOfString(std::size_t most) { most_ = most; }  // trims at the next addition
    const std::vector<std::string>& lines() const { return lines_; }
    void clear() override;

private:
    std::vector<std::string> lines_;  // the oldest first
    std::size_t most_ = 10;
};

}  // namespace poker
