/*
 * Flattens views again once they have stopped changing. A draw() with the automatic on arms a
 * counter, which unflattens the view, and render() counts it down after each display until it
 * flattens. Changed settings and explicit calls of flatten() or unflatten() invalidate the view,
 * so that the next draw() decides anew.
 */
#include "poker/toolkit/controls/AutoFlatten.h"

namespace poker {

void AutoFlattenControl::setAutoFlatten(bool autoFlatten) {
    if (std::exchange(auto_, autoFlatten) != autoFlatten) invalidate();
}
void AutoFlattenControl::setAutoFlattenStep(int step) {
    if (std::exchange(step_, step) != step) invalidate();
}
void AutoFlattenControl::flatten(bool ignoreChildOrder) {
    Control::flatten(ignoreChildOrder);
    invalidate();
}
void AutoFlattenControl::unflatten() {
    Control::unflatten();
    invalidate();
}
void AutoFlattenControl::render(const display::RenderState& state) {
    // Draws first and counts second: with a step of 3, the count goes 3, 2, 1 and reaches 0 after
    // the third render, which flattens the view.
    Control::render(state);
    count_.rendered(*this);
}
void AutoFlattenControl::draw() {
    if (auto_) smartFlatten(step_);
    else count_.cancel();
}

void AutoFlattenToggleButton::setAutoFlatten(bool autoFlatten) {
    if (std::exchange(auto_, autoFlatten) != autoFlatten) invalidate();
}
void AutoFlattenToggleButton::setAutoFlattenStep(int step) {
    if (std::exchange(step_, step) != step) invalidate();
}
void AutoFlattenToggleButton::setLabel(std::string_view text) {
    // Must be asked before the base takes the text, and it spares an unchanged label the loss of
    // its flattened state.
    if (text == label()) return;
    Button::setLabel(text);
    if (auto_) unflatten();
}
void AutoFlattenToggleButton::flatten(bool ignoreChildOrder) {
    Button::flatten(ignoreChildOrder);
    invalidate();
}
void AutoFlattenToggleButton::unflatten() {
    Button::unflatten();
    invalidate();
}
void AutoFlattenToggleButton::render(const display::RenderState& state) {
    Button::render(state);
    count_.rendered(*this);
}
void AutoFlattenToggleButton::draw() {
    Button::draw();
    if (auto_) count_.arm(step_, *this);
    else count_.cancel();
}

void SmartFlattenSprite::render(const display::RenderState& state) {
    Container::render(state);
    count_.rendered(*this);
}

}  // namespace poker
