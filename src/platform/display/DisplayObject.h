// Whatever has a place on the screen.
#pragma once

#include "platform/base/EventDispatcher.h"
#include "platform/base/Matrix.h"
#include "platform/base/Rectangle.h"

namespace gpu {
class Batch;
}

namespace display {

using gpu::Matrix;
using gpu::Point;
using gpu::Rectangle;

class Container;
class Stage;

inline constexpr std::string_view ADDED_TO_STAGE = "addedToStage";
inline constexpr std::string_view REMOVED_FROM_STAGE = "removedFromStage";
inline constexpr std::string_view ENTER_FRAME = "enterFrame";
inline constexpr std::string_view FLATTEN = "flatten";

// What an object needs to draw itself: its own units on the target, and its share of all the alphas above it.
struct RenderState {
    gpu::Batch& batch;
    Matrix matrix;
    double alpha = 1;
    std::optional<Rectangle> clip = {};  // in units of the target
};

// A place in its parent: the pivot is taken off first, then scale, rotation, position.
class DisplayObject : public EventDispatcher {
public:
    ~DisplayObject() override;
    void init() override { listen(); }

    double x() const { return x_; }
    double y() const { return y_; }
    double pivotX() const { return pivotX_; }
    double pivotY() const { return pivotY_; }
    double scaleX() const { return scaleX_; }  // negative ones mirror
    double scaleY() const { return scaleY_; }
    double rotation() const { return rotation_; }
    double alpha() const { return alpha_; }
    bool visible() const { return visible_; }
    bool touchable() const { return touchable_; }

    virtual void setX(double x) { x_ = x; }
    virtual void setY(double y) { y_ = y; }
    void setPivotX(double x) { pivotX_ = x; }
    void setPivotY(double y) { pivotY_ = y; }
    void setScaleX(double scale) { scaleX_ = scale; }
    void setScaleY(double scale) { scaleY_ = scale; }
    void setScale(double scale) { scaleX_ = scaleY_ = scale; }
    void setRotation(double radians);  // reads back between -π and π
    void setAlpha(double alpha);       // reads back between 0 and 1
    virtual void setVisible(bool visible) { visible_ = visible; }
    void setTouchable(bool touchable) { touchable_ = touchable; }  // if not, the whole subtree lets touches through

    // The size in the parent. Writing it sets the scale; a control sets its box instead.
    virtual double width() const { return bounds().width; }
    virtual double height() const { return bounds().height; }
    virtual void setWidth(double width);
    virtual void setHeight(double height);

    Rectangle bounds() const { return getBounds(parentObject()); }
    virtual Rectangle getBounds(const DisplayObject* space) const = 0;  // none: the object's own units
    Matrix transform() const;                                           // own units to the parent's
    Matrix transformTo(const DisplayObject* space) const;               // none: to the top of the tree
    Point localToGlobal(Point point) const { return transformTo(nullptr).apply(point); }
    Point globalToLocal(Point point) const { return transformTo(nullptr).inverted().apply(point); }

    Container* parent() const { return parent_; }
    Stage* stage() const;
    DisplayObject* root() const;  // the ancestor right below the stage, or the topmost one
    void removeFromParent(bool dispose = false);
    bool hasFailedToJoin() const { return failedToJoin_; }  // an error ended what it did when it last reached the stage

    // Draws the object; once per displayed frame while it is on the stage and visible.
    virtual void render(const RenderState& state) = 0;
    // The front-most touchable object at the point, which is in own units. None when touches fall through.
    virtual DisplayObject* hitTest(Point point);

    // Ends tweens, handlers and listeners. Twice is harmless; a pooled object may live on.
    virtual void dispose();
    bool isDisposed() const { return disposed_; }

    void dispatchEvent(Event& event) override;  // bubbles through the ancestors that it has now
    // Those of others: what the object does by itself goes on.
    void removeEventListeners(std::string_view type);
    void removeEventListeners();

protected:
    // Right after the object reached the stage, parents before children; before the listeners hear of it.
    virtual void enterStage() {}
    // To its own events. Called again whenever somebody has removed all listeners.
    virtual void listen() {}

private:
    friend class Container;
    friend class TouchProcessor;
    const DisplayObject* parentObject() const;
    void joinedStage();
    void leavesStage();

    Container* parent_ = nullptr;
    double x_ = 0, y_ = 0, pivotX_ = 0, pivotY_ = 0, scaleX_ = 1, scaleY_ = 1, rotation_ = 0, alpha_ = 1;
    bool visible_ = true, touchable_ = true, onStage_ = false, disposed_ = false;
    bool failedToJoin_ = false;
};

}  // namespace display
