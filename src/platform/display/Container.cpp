#include "platform/display/Container.h"

#include "platform/display/Stage.h"
#include "platform/gpu/Batch.h"
#include "platform/loop/Loop.h"

namespace display {

Container::Container() : children_(std::make_shared<Children>()) {}

Container::~Container() {
    for (const auto& child : *children_) child->parent_ = nullptr;
}

Container::Children& Container::edit() {
    if (children_.use_count() > 1) children_ = std::make_shared<Children>(*children_);
    return *children_;
}

void Container::addChild(const Ref<DisplayObject>& child) { addChildAt(child, numChildren()); }

void Container::addChildAt(const Ref<DisplayObject>& child, std::size_t index) {
    if (child->parent_ == this) return setChildIndex(child, index);
    if (const auto* container = dynamic_cast<Container*>(child.get()); container && container->contains(this))
        throw std::logic_error("A container cannot lie in itself.");
    const Ref<DisplayObject> kept = child;  // the reference may be the old parent's own
    kept->removeFromParent();
    Children& children = edit();
    children.insert(children.begin() + static_cast<std::ptrdiff_t>(std::min(index, children.size())), kept);
    kept->parent_ = this;
    childrenChanged();
    if (!stage()) return;
    Children joined{kept};
    if (const auto* container = dynamic_cast<Container*>(kept.get())) container->collect(joined);
    for (const auto& object : joined)
        object->failedToJoin_ = !loop::Loop::current().guard([&] { object->joinedStage(); });
}

void Container::removeChild(DisplayObject* child, bool dispose) {
    if (!child || child->parent_ != this) return;
    const Ref<DisplayObject> kept = self(child);
    if (kept->onStage_) {
        Children leaving{kept};
        if (const auto* container = dynamic_cast<Container*>(child)) container->collect(leaving);
        for (const auto& object : leaving) loop::Loop::current().guard([&] { object->leavesStage(); });
    }
    if (kept->parent_ == this) {  // a listener may have moved it already
        std::erase(edit(), kept);
        kept->parent_ = nullptr;
        childrenChanged();
    }
    if (dispose) kept->dispose();
}

void Container::removeChildren(bool dispose) {
    const auto children = children_;
    for (const auto& child : *children) removeChild(child, dispose);
}

void Container::setChildIndex(const Ref<DisplayObject>& child, std::size_t index) {
    if (!child || child->parent_ != this) return;
    const Ref<DisplayObject> kept = child;
    Children& children = edit();
    std::erase(children, kept);
    children.insert(children.begin() + static_cast<std::ptrdiff_t>(std::min(index, children.size())), kept);
    childrenChanged();
}

int Container::getChildIndex(const DisplayObject* child) const {
    const auto found = std::ranges::find(*children_, child, &Ref<DisplayObject>::get);
    return found == children_->end() ? -1 : static_cast<int>(found - children_->begin());
}

Ref<DisplayObject> Container::getChildAt(std::size_t index) const {
    return index < children_->size() ? (*children_)[index] : nullptr;
}

bool Container::contains(const DisplayObject* object) const {
    while (object && object != this) object = object->parent();
    return object;
}

void Container::collect(Children& found, std::string_view listeningFor) const {
    for (const auto& child : *children_) {
        if (listeningFor.empty() || child->hasEventListener(listeningFor)) found.push_back(child);
        if (const auto* container = dynamic_cast<Container*>(child.get())) container->collect(found, listeningFor);
    }
}

std::vector<Ref<DisplayObject>> Container::descendants() const {
    Children found;
    collect(found);
    return found;
}

void Container::flatten(bool) {
    for (const auto& object : descendants()) object->emit(FLATTEN);
    flattened_ = true;
}

Rectangle Container::getBounds(const DisplayObject* space) const {
    const Matrix matrix = space == this ? Matrix() : transformTo(space);
    if (clipRect_) return matrix.apply(*clipRect_);
    std::optional<Rectangle> all;
    for (const auto& child : *children_) {
        const Rectangle bounds = child->getBounds(space);
        all = all ? all->united(bounds) : bounds;
    }
    if (all) return *all;
    const Point origin = matrix.apply(Point{0, 0});
    return {origin.x, origin.y, 0, 0};
}

void Container::render(const RenderState& state) {
    RenderState own = state;
    if (clipRect_) {
        const Rectangle clip = state.matrix.apply(*clipRect_);
        own.clip = state.clip ? state.clip->intersected(clip) : clip;
        if (own.clip->width <= 0 || own.clip->height <= 0) return;
        state.batch.setClip(own.clip);
    }
    const auto children = children_;
    for (const auto& child : *children) {
        if (!child->visible() || child->alpha() == 0) continue;
        Matrix matrix = child->transform();
        matrix.concat(own.matrix);
        const RenderState below{own.batch, matrix, own.alpha * child->alpha(), own.clip};
        loop::Loop::current().guard([&] { child->render(below); });  // one that fails is left out of this frame
    }
    if (clipRect_) state.batch.setClip(state.clip);
}

DisplayObject* Container::hitTest(Point point) {
    if (!visible() || !touchable() || (clipRect_ && !clipRect_->contains(point))) return nullptr;
    for (auto child = children_->rbegin(); child != children_->rend(); ++child) {
        const Matrix matrix = (*child)->transform();
        if (!matrix.isInvertible()) continue;
        if (DisplayObject* hit = (*child)->hitTest(matrix.inverted().apply(point))) return hit;
    }
    return nullptr;
}

void Container::dispose() {
    const auto children = children_;
    for (const auto& child : *children) child->dispose();
    DisplayObject::dispose();
}

}  // namespace display
