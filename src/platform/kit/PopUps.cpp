/*
 * Shows views in one container at index 1 of the stage and keeps a record for each, pairing it
 * with its overlay. add() writes the record before the view joins the stage. remove() and the
 * delayed sweep() both go through forget(), which drops the record and takes the overlay off. The
 * container is made on first use by layer() and let go by clear().
 */
#include "platform/kit/PopUps.h"

#include "platform/display/Image.h"
#include "platform/display/Screen.h"

namespace kit {

void PopUps::init() { loop::Loop::current().atDispose().add(on(this, &PopUps::clear)); }

void PopUps::clear() {
    shown_.clear();
    layer_ = nullptr;
    overlayFactory_ = nullptr;
}

display::Container& PopUps::layer() {
    const Ref<display::Stage>& stage = display::Screen::current().stage();
    if (!stage) throw std::logic_error("There is no stage for a popup.");
    if (!layer_) layer_ = make<display::Container>();
    // Also true when the stage has been replaced: the same container moves over to the new one and
    // listens for its resizing.
    if (layer_->parent() != stage.get()) {
        stage->addChildAt(layer_, 1);  // right above the root; what the game adds to the stage itself lies higher
        stage->addEventListener(display::RESIZE, on(this, &PopUps::resized));
    }
    return *layer_;
}

void PopUps::add(const Ref<display::DisplayObject>& view, bool modal, bool centred, const OverlayFactory& overlay) {
    display::Container& all = layer();
    Shown shown{view, nullptr, centred, true};
    if (modal) {
        const OverlayFactory& factory = overlay ? overlay : overlayFactory_;
        shown.overlay = factory ? factory() : make<display::Quad>(1, 1, 0);
        if (!factory) shown.overlay->setAlpha(0.5);
        // An overlay from the default factory, or the plain quad, is disposed with the popup; one
        // from the caller's factory is just taken off.
        shown.ownsOverlay = !overlay;
        shown.overlay->setWidth(all.stage()->width());
        shown.overlay->setHeight(all.stage()->height());
        all.addChild(shown.overlay);
    }
    // The record comes before addChild(), so that code run by the joining already finds the view
    // with contains() and may remove it. That is why place() asks again before it centres.
    shown_.push_back(shown);
    view->addEventListener(display::REMOVED_FROM_STAGE, on(this, &PopUps::viewLeft));
    all.addChild(view);
    const auto place = [&] {
        if (centred && contains(view.get())) centre(*view);
    };
    if (view->hasFailedToJoin() || !loop::Loop::current().guard(place)) remove(view.get());
}

void PopUps::remove(display::DisplayObject* view, bool dispose) {
    if (!contains(view)) return;
    // forget() erases the list's reference, which may be the last one, so another is held until
    // the view is off.
    const Ref<display::DisplayObject> kept = self(view);
    forget(kept);
    kept->removeFromParent(dispose);
}

void PopUps::forget(const Ref<display::DisplayObject>& view) {
    const auto found = std::ranges::find(shown_, view, &Shown::view);
    if (found == shown_.end()) return;  // the end of another popup has taken it along
    // The record is copied and erased, and the listener taken away, before the overlay goes:
    // handlers run by that may change the list and would leave the iterator dangling.
    const Shown gone = *found;
    shown_.erase(found);
    view->removeEventListener(display::REMOVED_FROM_STAGE, on(this, &PopUps::viewLeft));
    if (gone.overlay) gone.overlay->removeFromParent(gone.ownsOverlay);
}

// The look at the parent waits for a zero delay; a view that is back in the layer by then keeps
// its record and overlay.
void PopUps::viewLeft() { loop::after(0, on(this, &PopUps::sweep)); }

// A view that was taken off by other means leaves no overlay behind.
void PopUps::sweep() {
    // Goes through a copy, because forget() erases from the list.
    for (const Shown& shown : std::vector(shown_))
        if (shown.view->parent() != layer_.get()) forget(shown.view);
}

bool PopUps::contains(const display::DisplayObject* view) const {
    return std::ranges::any_of(shown_, [&](const Shown& shown) { return shown.view.get() == view; });
}

Ref<display::DisplayObject> PopUps::overlayOf(const display::DisplayObject* view) const {
    const auto found = std::ranges::find(shown_, view, [](const Shown& shown) { return shown.view.get(); });
    return found == shown_.end() ? nullptr : found->overlay;
}

void PopUps::centre(display::DisplayObject& view) {
    if (auto* control = dynamic_cast<Control*>(&view)) control->validate();
    const display::Stage* stage = view.stage();
    if (!stage) return;
    const display::Rectangle box = view.bounds();
    // Shifts by the distance between wanted and present edge. With a stage 800 wide and a box 200
    // wide at 50, a view at x 50 goes to 50 + 300 - 50 = 300.
    view.setX(std::round(view.x() + (stage->width() - box.width) / 2 - box.x));
    view.setY(std::round(view.y() + (stage->height() - box.height) / 2 - box.y));
}

void PopUps::resized() {
    for (const Shown& shown : std::vector(shown_)) {
        if (shown.overlay && shown.overlay->stage()) {
            shown.overlay->setWidth(shown.overlay->stage()->width());
            shown.overlay->setHeight(shown.overlay->stage()->height());
        }
        if (shown.centred) centre(*shown.view);
    }
}

}  // namespace kit
