/*
 * Shows content in a pop-up beside an origin, with an arrow on the side that faces it. show fills
 * in content, origin and directions before handing the callout to PopUps, because initialize and
 * draw use them unchecked. draw measures the callout around its content, then placeAt chooses a
 * side and sets callout and arrow. Touches on the stage outside it lead to close, depending on
 * closesOnBegan_ and closesOnEnded_.
 */
#include "platform/kit/Callout.h"

#include "platform/display/Screen.h"

namespace kit {

using display::TouchPhase;

Ref<Callout> Callout::show(const Ref<display::DisplayObject>& content, const Ref<display::DisplayObject>& origin,
                           std::vector<Direction> directions, bool modal, const Factory& factory) {
    const Ref<Callout> callout = factory ? factory() : make<Callout>();
    callout->content_ = content;
    callout->origin_ = origin;
    // Never left empty, as choose falls back on the first entry. The order is the order of
    // preference.
    callout->directions_ = directions.empty()
                               ? std::vector{Direction::UP, Direction::DOWN, Direction::LEFT, Direction::RIGHT}
                               : std::move(directions);
    callout->direction_ = callout->directions_.front();
    PopUps::current().add(callout, modal, false);
    return callout;
}

void Callout::setPadding(double top, double right, double bottom, double left) {
    top_ = top, right_ = right, bottom_ = bottom, left_ = left;
    invalidate(SIZE);
}

void Callout::initialize() {
    loop::after(0, on(this, &Callout::opened));
    // Children are added from back to front: background, arrows, content.
    if (background_) addChild(background_);
    for (const auto& arrow : arrows_)
        if (arrow) addChild(arrow);
    addChild(content_);
    content_->addEventListener(display::RESIZE, on(this, &Callout::contentChanged));
    origin_->addEventListener(display::REMOVED_FROM_STAGE, on(this, &Callout::originLeft));
    display::Screen::current().stage()->addEventListener(display::TOUCH, on(this, &Callout::onStageTouch));
}

void Callout::onStageTouch(display::TouchEvent& event) {
    if (opening_) return;
    for (const display::Touch& touch : event.touches) {
        // An end without a beginning seen here belongs to the touch that opened the callout, and
        // must not close it at once. The next tap outside sets touchBegan_ first, so its end
        // counts.
        const bool isOpening = touch.phase == TouchPhase::ENDED && !touchBegan_;
        if (touch.phase == TouchPhase::BEGAN) touchBegan_ = true;
        const bool counts = (touch.phase == TouchPhase::BEGAN && closesOnBegan_) ||
                            (touch.phase == TouchPhase::ENDED && closesOnEnded_);
        // Leaves the loop at once, since close may dispose the callout.
        if (counts && !isOpening && !touch.isOn(this)) return close();
    }
}

void Callout::close(bool dispose) {
    // Set before anything else runs, so a listener that calls close again returns here and CLOSE
    // is raised only once.
    if (std::exchange(closed_, true)) return;
    const Ref<Object> kept = self(this);
    PopUps::current().remove(this);
    emit(CLOSE);
    if (dispose) this->dispose();
}

Direction Callout::choose(const display::Rectangle& origin) const {
    const display::Stage* stage = this->stage();
    for (const Direction direction : directions_) {
        // The entries must stand in the order that index gives the directions. With a stage 600
        // high, an origin from 100 to 140 and a callout 200 high, UP has 100 and fails, while DOWN
        // has 460 and is taken.
        const double room[] = {origin.y, stage->height() - origin.bottom(), origin.x, stage->width() - origin.right()};
        const bool isUpright = direction == Direction::UP || direction == Direction::DOWN;
        if (room[index(direction)] >= (isUpright ? height() : width())) return direction;
    }
    return directions_.front();
}

void Callout::draw() {
    if (auto* control = dynamic_cast<Control*>(content_.get())) control->validate();
    // Not smaller than the background as it came, or its corners would be squeezed.
    if (background_ && smallest_.x == 0) smallest_ = {background_->width(), background_->height()};
    // smallest_ is read before the background is first stretched below; read later, it would hold
    // the stretched size and keep the callout from shrinking.
    setMeasuredSize(std::max(smallest_.x, content_->width() + left_ + right_),
                    std::max(smallest_.y, content_->height() + top_ + bottom_));
    content_->setX(left_);
    content_->setY(top_);
    if (background_) background_->setWidth(width()), background_->setHeight(height());
    if (origin_->stage() && stage()) placeAt(origin_->getBounds(stage()));
}

void Callout::placeAt(const display::Rectangle& origin) {
    direction_ = choose(origin);
    const display::Point middle{origin.x + origin.width / 2, origin.y + origin.height / 2};
    const Ref<display::DisplayObject>& arrow = arrows_[index(direction_)];
    const double gap = gaps_[index(direction_)];
    const double arrowWidth = arrow ? arrow->width() : 0, arrowHeight = arrow ? arrow->height() : 0;
    // Starts centred on the origin in both directions; the switch then replaces one of them. For
    // UP, an origin at y 300, a height of 80, an arrow of 10 and a gap of 2 give 208.
    double x = middle.x - width() / 2, y = middle.y - height() / 2;
    switch (direction_) {
        case Direction::UP: y = origin.y - height() - arrowHeight - gap; break;
        case Direction::DOWN: y = origin.bottom() + arrowHeight + gap; break;
        case Direction::LEFT: x = origin.x - width() - arrowWidth - gap; break;
        case Direction::RIGHT: x = origin.right() + arrowWidth + gap; break;
    }
    // The inner max keeps the upper bound from falling below 0, which std::clamp does not allow; a
    // callout wider than the stage starts at 0.
    setX(std::round(std::clamp(x, 0.0, std::max(0.0, stage()->width() - width()))));
    setY(std::round(std::clamp(y, 0.0, std::max(0.0, stage()->height() - height()))));
    for (const auto& other : arrows_)
        if (other) other->setVisible(other == arrow);
    if (!arrow) return;
    // Uses the position after clamping, so the arrow still points at the origin when the stage's
    // edge has pushed the callout aside: middle 20, callout at 0 and arrow width 16 give 12. It
    // stops at the callout's ends.
    const double besideX = std::clamp(middle.x - this->x() - arrowWidth / 2, 0.0, std::max(0.0, width() - arrowWidth));
    const double besideY =
        std::clamp(middle.y - this->y() - arrowHeight / 2, 0.0, std::max(0.0, height() - arrowHeight));
    // The gap lies between callout and arrow, and the arrow's far edge meets the origin unless the
    // callout was shifted or rounded.
    switch (direction_) {  // the arrow lies on the side towards the origin
        case Direction::UP: arrow->setX(besideX), arrow->setY(height() + gap); break;
        case Direction::DOWN: arrow->setX(besideX), arrow->setY(-arrowHeight - gap); break;
        case Direction::LEFT: arrow->setX(width() + gap), arrow->setY(besideY); break;
        case Direction::RIGHT: arrow->setX(-arrowWidth - gap), arrow->setY(besideY); break;
    }
}

}  // namespace kit
