// A bubble that points at something.
#pragma once

#include "platform/display/Touch.h"
#include "platform/kit/PopUps.h"

namespace kit {

enum class Direction { UP, DOWN, LEFT, RIGHT };  // where the bubble lies, seen from its origin

// Stays inside the stage; its arrow stays at the origin's middle. Closes on a touch outside, and when its origin leaves
// the stage. The touch that opened it does not count.
class Callout : public Control {
public:
    using Factory = std::function<Ref<Callout>()>;
    // The directions are set before the look runs, which reads them.
    static Ref<Callout> show(const Ref<display::DisplayObject>& content, const Ref<display::DisplayObject>& origin,
                             std::vector<Direction> directions, bool modal = false, const Factory& factory = {});

    ClassNames styleClasses() const override { return {"Callout"}; }
    void close(bool dispose = true);  // raises "close" once

    const std::vector<Direction>& directions() const { return directions_; }
    Direction direction() const { return direction_; }  // the one that had room
    void setBackground(const Ref<display::DisplayObject>& background) { background_ = background; }
    void setArrow(Direction callout, const Ref<display::DisplayObject>& arrow) { arrows_[index(callout)] = arrow; }
    void setArrowGap(Direction callout, double gap) { gaps_[index(callout)] = gap; }  // negative ones overlap
    void setPadding(double top, double right, double bottom, double left);
    void setClosesOnTouchBeganOutside(bool closes) { closesOnBegan_ = closes; }
    void setClosesOnTouchEndedOutside(bool closes) { closesOnEnded_ = closes; }

protected:
    void initialize() override;
    void draw() override;

private:
    static std::size_t index(Direction direction) { return static_cast<std::size_t>(direction); }
    void onStageTouch(display::TouchEvent& event);
    void originLeft() { close(); }
    void opened() { opening_ = false; }
    void contentChanged() { invalidate(SIZE); }
    void placeAt(const display::Rectangle& origin);
    Direction choose(const display::Rectangle& origin) const;

    Ref<display::DisplayObject> content_, origin_, background_;
    std::array<Ref<display::DisplayObject>, 4> arrows_;
    std::array<double, 4> gaps_{};
    std::vector<Direction> directions_;
    Direction direction_ = Direction::UP;
    double top_ = 0, right_ = 0, bottom_ = 0, left_ = 0;
    display::Point smallest_;
    bool opening_ = true;      // in the turn of the touch that opened it
    bool touchBegan_ = false;  // since then
    bool closesOnBegan_ = true, closesOnEnded_ = true, closed_ = false;
};

}  // namespace kit
