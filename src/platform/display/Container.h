// Objects that move, show and go together.
#pragma once

#include "platform/display/DisplayObject.h"

namespace display {

// Owns its children; the last one lies on top. The list may change while it is drawn or told anything. A child that
// fails while it reaches or leaves the stage is reported to the loop and holds up nobody.
class Container : public DisplayObject {
public:
    Container();
    ~Container() override;

    void addChild(const Ref<DisplayObject>& child);  // one of its own moves to the top
    virtual void addChildAt(const Ref<DisplayObject>& child, std::size_t index);
    void removeChild(DisplayObject* child, bool dispose = false);
    void removeChild(const Ref<DisplayObject>& child, bool dispose = false) { removeChild(child.get(), dispose); }
    void removeChildren(bool dispose = false);
    // Takes the child out, then puts it in at this place.
    void setChildIndex(const Ref<DisplayObject>& child, std::size_t index);

    std::size_t numChildren() const { return children_->size(); }
    int getChildIndex(const DisplayObject* child) const;  // -1: not here
    int getChildIndex(const Ref<DisplayObject>& child) const { return getChildIndex(child.get()); }
    Ref<DisplayObject> getChildAt(std::size_t index) const;  // none beyond the end
    bool contains(const DisplayObject* object) const;        // itself and everything below
    bool contains(const Ref<DisplayObject>& object) const { return contains(object.get()); }

    // In own units. Outside it nothing is drawn or hit, and the bounds end with it.
    const std::optional<Rectangle>& clipRect() const { return clipRect_; }
    void setClipRect(std::optional<Rectangle> rect) { clipRect_ = rect; }

    // Drawing live is always right, so that this only tells everything below and keeps the flag.
    virtual void flatten(bool ignoreChildOrder = false);
    virtual void unflatten() { flattened_ = false; }
    bool isFlattened() const { return flattened_; }

    Rectangle getBounds(const DisplayObject* space) const override;
    void render(const RenderState& state) override;
    DisplayObject* hitTest(Point point) override;
    void dispose() override;

    // Every object below in drawing order, parents first, as it is now.
    std::vector<Ref<DisplayObject>> descendants() const;

protected:
    using Children = std::vector<Ref<DisplayObject>>;
    void collect(Children& found, std::string_view listeningFor = {}) const;  // everything below, or who listens
    virtual void childrenChanged() {}  // one came, went or moved to another index

private:
    Children& edit();  // whoever walks over the list keeps the old one

    Ref<Children> children_;
    std::optional<Rectangle> clipRect_;
    bool flattened_ = false;
};

}  // namespace display
