/*
 * Lays out a text and scrolls it by the y of picture_, which is 0 at the top of a long text and
 * height_ - textHeight_ at its end. setText() only stores; redraw() lays out, measures textHeight_
 * and glides to the current scroll. A finger's move() and stop() work on the same y. The string
 * pool drops old lines until test() accepts the text.
 */
#include "poker/toolkit/text/MTextArea.h"

#include "platform/base/Texts.h"
#include "platform/display/Properties.h"
#include "platform/motion/Clock.h"

namespace poker {

namespace {

constexpr double GLIDE_SECONDS = 0.5, THROW = 10;  // how many steps a thrown text goes on
constexpr double GUTTER = 2;                       // that a finished text has around it

}  // namespace

MTextArea::MTextArea() {
    addChild(window_);
    window_->addChild(picture_);
    picture_->addChild(view_);
    picture_->setTouchable(false);
}

void MTextArea::redraw() {
    needRedraw_ = false;
    if (text_.empty()) return;  // leaves the screen as it is
    kit::LabelProperties properties = properties_;
    properties.wrap = width_ > 0;
    view_->setProperties(properties);
    // A gutter on both sides is added so that the text itself wraps at width_: 100 gives a box of
    // 104. Without a width the box is unlimited.
    view_->setBoxWidth(width_ > 0 ? width_ + 2 * GUTTER : std::numeric_limits<double>::quiet_NaN());
    view_->setText(text_);
    if (view_->textHeight() <= 0) return;
    // Takes the view's gutter off again, so that the letters begin at gap_.
    view_->setX(gap_ - GUTTER), view_->setY(gap_ - GUTTER);
    if (textHeight_ <= 0) picture_->setY(height_);  // the first one comes in from below
    textHeight_ = heightOf(view_->lines());
    setScroll(scroll_);
}

// Measures with the same box and wrapping as redraw(), but leaves the view alone. A text exactly
// maxHeight_ high is refused.
bool MTextArea::test() const {
    const auto format = properties_.format ? properties_.format : std::make_shared<const text::TextFormat>();
    const double box = width_ > 0 ? width_ + 2 * GUTTER : std::numeric_limits<double>::quiet_NaN();
    return heightOf(text::layout(
               text_,
               {.format = format, .width = box, .wrap = width_ > 0, .markup = properties_.markup.value_or(false)})) <
           maxHeight_;
}

void MTextArea::clear() {
    view_->setText("");
    textHeight_ = 0;
}

void MTextArea::setScroll(double scroll) {
    scroll_ = std::clamp(scroll, 0.0, 1.0);
    // Window 100, text 300, scroll 0.5: glides to -100.
    if (textHeight_ > 0) glideTo(std::trunc(scroll_ * (height_ - textHeight_)));
}

void MTextArea::move(double dy) {
    if (std::exchange(released_, false)) motion::mainClock().removeTweens(picture_);
    speed_ = dy;
    picture_->setY(boundedY(dy));
}

void MTextArea::stop() {
    released_ = true;
    // Carries the last step ten times further, within the bounds: a step of -6 aims 60 higher. The
    // speed returns to 0, so that it is used once.
    if (textHeight_ > 0) glideTo(boundedY(THROW * std::exchange(speed_, 0)));
}

// Between the top of the text and its end; a short text stays at the bottom.
double MTextArea::boundedY(double step) const {
    // Window 100 and text 300 allow -200 to 0; with a text of 40 both limits are 60.
    const double lowest = height_ - textHeight_;
    return std::round(std::clamp(picture_->y() + step, lowest, std::max(lowest, 0.0)));
}

void MTextArea::glideTo(double y) {
    // An older glide must go first, or two would pull y to different places.
    motion::mainClock().removeTweens(picture_);
    motion::animate(picture_, GLIDE_SECONDS, "easeOut").to(display::Y, y);
}

void MTextArea::render(const display::RenderState& state) {
    if (needRedraw_) redraw();
    Container::render(state);
}

void MTextArea::dispose() {
    motion::mainClock().removeTweens(picture_);
    Container::dispose();
}

void MStringPoolTextArea::addStrings(const std::vector<std::string>& lines) {
    lines_.insert(lines_.end(), lines.begin(), lines.end());
    while (lines_.size() > most_) lines_.erase(lines_.begin());
    setText(base::join(lines_, "\n"));
    // Drops the oldest line and measures again; a single line that is too high leaves the pool
    // empty.
    while (!lines_.empty() && !test()) {
        lines_.erase(lines_.begin());
        setText(base::join(lines_, "\n"));
    }
    if (!text().empty()) setNeedRedraw(true);
}

void MStringPoolTextArea::clear() {
    MTextArea::clear();
    lines_.clear();
    setText("");  // lines that were not drawn yet must not come back
}

}  // namespace poker
