/*
 * Builds a stage and hands it to the screen, adds the root on a later turn, and takes both down
 * again in dispose().
 */
#include "platform/display/Framework.h"

#include "platform/loop/Loop.h"

namespace display {

namespace {

struct FirstSize : Object {
    bool isTold = false;
};

}  // namespace

void Framework::init() {
    Screen& screen = Screen::current();
    stage_ = make<Stage>(screen.overlay()->width(), screen.overlay()->height());
    screen.setStage(stage_);
    // Being put off, the factory runs after init() has returned, and whoever made this object can
    // still add listeners for ROOT_CREATED.
    loop::after(0, on(this, &Framework::createRoot));
    loop::after(0, on(this, &Framework::tellContext));
    if (!loop::shared<FirstSize>().isTold) loop::frame().add(on(this, &Framework::tellSize));
    if (screen.context()) screen.context()->addEventListener(gpu::CREATED, on(this, &Framework::tellContext));
}

void Framework::createRoot() {
    root_ = rootFactory_();
    // Index 0 puts the root beneath whatever was added to the stage in the meantime.
    stage_->addChildAt(root_, 0);
    emit(ROOT_CREATED);
}

void Framework::dispose() {
    if (!stage_) return;
    release();
    loop::Loop::current().keepUntilTurnEnds(stage_);  // a restart begins inside one of its callbacks
    // Another stage may have taken the place by now, and that one has to stay.
    if (Screen::current().stage() == stage_) Screen::current().setStage(nullptr);
    stage_->removeChildren(true);
    stage_->dispose();
    stage_ = nullptr, root_ = nullptr;
    loop::Loop::current().atDispose().dispatch();
}

void Framework::tellSize() {
    // Stays on the frame list and asks again each frame until there is a listener.
    if (!stage_->hasEventListener(RESIZE)) return;
    loop::frame().remove(on(this, &Framework::tellSize));
    loop::shared<FirstSize>().isTold = true;
    stage_->emit(RESIZE);
}

}  // namespace display
