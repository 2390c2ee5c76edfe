// The layer above the game's root.
#pragma once

#include "platform/kit/Control.h"
#include "platform/loop/Loop.h"

namespace kit {

// Every modal view lies on an overlay that blocks everything below it. Centred views stay centred.
class PopUps : public Object {
public:
    using OverlayFactory = std::function<Ref<display::DisplayObject>()>;
    static PopUps& current() { return loop::shared<PopUps>(); }
    void init() override;

    // A popup that built its own overlay hands it over for the time that it is shown, and keeps it. One that fails
    // meanwhile is reported to the loop and taken off: contains() tells.
    void add(const Ref<display::DisplayObject>& view, bool modal = true, bool centred = true,
             const OverlayFactory& overlay = {});
    void remove(display::DisplayObject* view, bool dispose = false);
    bool contains(const display::DisplayObject* view) const;
    void centre(display::DisplayObject& view);
    Ref<display::DisplayObject> overlayOf(const display::DisplayObject* view) const;  // none when it is not modal

    void setOverlayFactory(OverlayFactory factory) { overlayFactory_ = std::move(factory); }
    display::Container& layer();

private:
    struct Shown {
        Ref<display::DisplayObject> view, overlay;
        bool centred, ownsOverlay;
    };
    void resized();
    void forget(const Ref<display::DisplayObject>& view);
    void viewLeft();
    void sweep();
    void clear();

    std::vector<Shown> shown_;
    Ref<display::Container> layer_;
    OverlayFactory overlayFactory_;
};

}  // namespace kit
