// A window on a larger content, moved by a finger.
#pragma once

#include "platform/kit/Layout.h"
#include "platform/kit/ScrollBar.h"
#include "platform/motion/Clock.h"

namespace kit {

inline constexpr std::string_view SCROLL_START = "scrollStart";
inline constexpr std::string_view SCROLLED = "scroll";
inline constexpr std::string_view SCROLL_COMPLETE = "scrollComplete";  // once, at the end of every movement

enum class Axis { OFF, ON, AUTOMATIC };           // the last: only when the content is larger
enum class BarDisplay { FIXED, FLOATING, NONE };  // the first takes room and is always shown

// What is added to it lies in the content. A drag of more than 0.04 inch takes the touch over from rows and buttons;
// sliders and switches keep theirs. After release the content is thrown and slows down.
class ScrollContainer : public Control {
public:
    ScrollContainer() = default;
    void init() override;

    LayoutGroup& content() const { return *content_; }
    const Layout& layout() const { return content_->layout(); }
    virtual void setLayout(const Layout& layout);
    void addChildAt(const Ref<display::DisplayObject>& child, std::size_t index) override;

    double horizontalScrollPosition() const { return x_; }  // never rounded
    double verticalScrollPosition() const { return y_; }
    void setHorizontalScrollPosition(double position) { moveTo(position, y_); }
    void setVerticalScrollPosition(double position) { moveTo(x_, position); }
    double maxHorizontalScrollPosition() const { return std::max(0.0, contentWidth_ - windowWidth()); }
    double maxVerticalScrollPosition() const { return std::max(0.0, contentHeight_ - windowHeight()); }
    // NaN leaves an axis alone; 0 seconds jump.
    void scrollTo(double horizontal, double vertical, double seconds = 0.25);
    void stopScrolling();
    bool isScrolling() const { return scrolling_; }

    void setAxes(Axis horizontal, Axis vertical) { horizontal_ = horizontal, vertical_ = vertical; }
    void setBars(BarDisplay display, std::string_view horizontalName, std::string_view verticalName);

protected:
    void listen() override;
    void draw() override;
    virtual void measureContent(double windowWidth, double windowHeight);  // sets the content's size
    virtual void scrolled() {}                                             // after each step, before the event
    // Places bars, blocker and content, in this order.
    virtual void layoutChildren();

    ScrollBar* horizontalBar() const { return horizontalBar_.get(); }
    ScrollBar* verticalBar() const { return verticalBar_.get(); }
    double windowWidth() const;  // the visible part of the content
    double windowHeight() const;
    double contentWidth_ = 0, contentHeight_ = 0;

private:
    void moveTo(double x, double y);
    void begin();
    void end();
    void onTouch(display::TouchEvent& event);
    void drag(const display::Touch& touch);
    void fly(double seconds);
    void onWheel(double notches);
    void onBar();
    void refreshBars();
    double flownX() const { return x_; }
    double flownY() const { return y_; }
    void flyX(double x) { moveTo(x, y_); }
    void flyY(double y) { moveTo(x_, y); }
    bool isOpen(Axis axis, double most) const { return axis == Axis::ON || (axis == Axis::AUTOMATIC && most > 0); }

    Ref<LayoutGroup> content_ = make<LayoutGroup>();
    Ref<display::Container> window_ = make<display::Container>();  // clips the content
    Ref<display::DisplayObject> blocker_;
    Ref<ScrollBar> horizontalBar_, verticalBar_;
    BarDisplay display_ = BarDisplay::NONE;
    Axis horizontal_ = Axis::AUTOMATIC, vertical_ = Axis::AUTOMATIC;
    double x_ = 0, y_ = 0;
    Ref<motion::Tween> movement_;

    struct Drag {
        int touch;
        display::Point start, scroll;  // where finger and content were
        bool taken = false;
        std::array<std::pair<double, display::Point>, 4> last{};  // times and places, for the throw
        std::size_t steps = 0;
    };
    std::optional<Drag> drag_;
    display::Point speed_;  // pixels a millisecond
    bool scrolling_ = false;
};

}  // namespace kit
