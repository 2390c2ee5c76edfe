// Turns what fingers and mouse did in one frame into touch events on the display tree.
#pragma once

#include "platform/display/Stage.h"
#include "platform/display/Touch.h"

namespace display {

// What the device reports: a place and what happened there.
struct RawTouch {
    int id;
    TouchPhase phase;
    Point position;
};

// Gets the whole batch of a frame; a subclass may drop it. The layers are hit-tested from the last to the first.
class TouchProcessor : public Object {
public:
    explicit TouchProcessor(std::vector<Ref<Stage>> layers) : layers_(std::move(layers)) {}
    void init() override;

    void add(const RawTouch& touch) { arrived_.push_back(touch); }
    void setKeys(bool shift, bool control) { shift_ = shift, control_ = control; }
    void wheel(Point position, double notches);  // raised on what lies there
    void advance();
    virtual void processTouches(const std::vector<RawTouch>& touches, bool shiftDown, bool controlDown);

    // The control keeps the touch that it follows: no container takes it over any more.
    void claim(int touchId, const Ref<DisplayObject>& owner);
    // Everything between the touch's target and the new owner hears "cancelled"; what follows reaches the owner alone.
    // False when another one has claimed it.
    bool takeOver(int touchId, const Ref<DisplayObject>& owner);
    // Touches still running end as "cancelled", as when the app goes to the background.
    void cancelAll();

private:
    struct Tap {
        double time;
        Point position;
        int count;
    };
    struct Running {
        Touch touch;
        std::weak_ptr<DisplayObject> owner;
    };
    Ref<Running> find(int id) const;
    void update(const RawTouch& raw);
    void begin(Running& running);
    DisplayObject* hitTest(Point point);
    void aim(Running& running);
    void tell(const std::vector<Ref<Running>>& changed);
    void cancel(Running& running, const DisplayObject* upTo = nullptr);
    void forgetLost();

    std::vector<Ref<Stage>> layers_;
    std::vector<RawTouch> arrived_;
    std::vector<Ref<Running>> running_;
    std::vector<Tap> taps_;
    bool shift_ = false, control_ = false;
};

}  // namespace display
