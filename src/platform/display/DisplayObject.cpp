/*
 * Places an object within its parent, relates it to other spaces in the tree and carries its
 * events upward. Position, pivot, scale and rotation are kept as plain numbers and become a matrix
 * only when asked for, so a changed number counts from the next question on. transformTo() chains
 * these matrices along the parents, and the default hit test rests on getBounds() of the derived
 * class. Joining and leaving the stage hang on one flag, which keeps the two events in pairs.
 */
#include "platform/display/DisplayObject.h"

#include "platform/display/Stage.h"

namespace display {

DisplayObject::~DisplayObject() = default;

void DisplayObject::setRotation(double radians) {
    // The angle is wrapped to the nearest turn: 3π/2 reads back as -π/2. Infinity and NaN leave
    // the old angle.
    if (std::isfinite(radians)) rotation_ = std::remainder(radians, 2 * std::numbers::pi);
}

void DisplayObject::setAlpha(double alpha) {
    // std::clamp would let NaN through, because every comparison with it is false.
    if (!std::isnan(alpha)) alpha_ = std::clamp(alpha, 0.0, 1.0);
}

void DisplayObject::setWidth(double width) {
    // The measurement below includes the scale, so it has to be 1 first. An object 200 wide that
    // is to be 50 gets 0.25; one without width stays at 1.
    scaleX_ = 1;
    const double natural = DisplayObject::width();
    if (natural > 0) scaleX_ = width / natural;
}

void DisplayObject::setHeight(double height) {
    scaleY_ = 1;
    const double natural = DisplayObject::height();
    if (natural > 0) scaleY_ = height / natural;
}

Matrix DisplayObject::transform() const {
    Matrix matrix;
    matrix.translate(-pivotX_, -pivotY_);
    matrix.scale(scaleX_, scaleY_);
    if (rotation_ != 0) matrix.rotate(rotation_);
    matrix.translate(x_, y_);
    return matrix;
}

Matrix DisplayObject::transformTo(const DisplayObject* space) const {
    Matrix matrix;
    const DisplayObject* object = this;
    for (; object && object != space; object = object->parent_) matrix.concat(object->transform());
    // The walk ended at the top without meeting the space, so the way goes up to the top and from
    // there down into the space, by the inverse of its own path.
    if (object != space) matrix.concat(space->transformTo(nullptr).inverted());
    return matrix;
}

const DisplayObject* DisplayObject::parentObject() const { return parent_; }

DisplayObject* DisplayObject::root() const {
    const DisplayObject* object = this;
    while (object->parent_ && object->parent_->parent()) object = object->parent_;
    // The loop stops one step below the topmost object. If that one is a stage, the object is the
    // answer, otherwise the topmost itself.
    const bool isBelowStage = !object->parent_ || dynamic_cast<Stage*>(object->parent_);
    return const_cast<DisplayObject*>(isBelowStage ? object : object->parent_);
}

Stage* DisplayObject::stage() const {
    const DisplayObject* object = this;
    while (object->parent_) object = object->parent_;
    return const_cast<Stage*>(dynamic_cast<const Stage*>(object));
}

void DisplayObject::removeFromParent(bool dispose) {
    if (parent_) parent_->removeChild(this, dispose);
    else if (dispose) this->dispose();
}

DisplayObject* DisplayObject::hitTest(Point point) {
    return visible_ && touchable_ && getBounds(this).contains(point) ? this : nullptr;
}

void DisplayObject::dispose() {
    // Has to come before removeEventListeners(), which would otherwise call listen() again.
    disposed_ = true;
    release();
    removeEventListeners();
}

void DisplayObject::removeEventListeners(std::string_view type) {
    EventDispatcher::removeEventListeners(type);
    if (!disposed_) listen();
}

void DisplayObject::removeEventListeners() {
    EventDispatcher::removeEventListeners();
    if (!disposed_) listen();
}

void DisplayObject::dispatchEvent(Event& event) {
    event.target = this;
    if (!event.bubbles) return callListeners(event);
    // The path is fixed and its objects are held before the first listener runs, so a listener may
    // take objects out of the tree without changing who hears the event.
    std::vector<Ref<Object>> path;
    for (DisplayObject* object = this; object; object = object->parent_)
        path.push_back(object->weak_from_this().lock());
    base::FirstError error;
    for (const Ref<Object>& object : path)
        if (object) error.guard([&] { static_cast<DisplayObject&>(*object).callListeners(event); });
    error.passOn();
}

void DisplayObject::joinedStage() {
    if (onStage_ || !stage()) return;
    // Set before enterStage(), which may take the object off the stage again; leavesStage() then
    // clears the flag and ADDED_TO_STAGE is not raised.
    onStage_ = true;
    enterStage();
    if (onStage_) emit(ADDED_TO_STAGE);
}

void DisplayObject::leavesStage() {
    // The flag falls before the listeners run, so leaving again from within one raises nothing
    // more.
    if (std::exchange(onStage_, false)) emit(REMOVED_FROM_STAGE);
}

}  // namespace display
