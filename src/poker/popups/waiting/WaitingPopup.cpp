/*
 * Shows an endless animation with a text beside it, the pair centred on the view's origin.
 */
#include "poker/popups/waiting/WaitingPopup.h"

#include "platform/motion/Clock.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

void WaitingView::initialize() {
    clip_ = FrameAnimationFactory::createByTexturesId("popups/waiting/animation/", 24, true);
    motion::mainClock().add(clip_);
    const auto label = LabelFactory::create(text_ + "...", "waiting-label");
    addChild(clip_);
    addChild(label);
    // The label has no measured width until it is validated, and the centring below needs it.
    label->validate();
    const double gap = scaleValue(8), width = clip_->width() + gap + label->width();
    setPosition(*clip_, -width / 2, -clip_->height() / 2);
    setPosition(*label, clip_->x() + clip_->width() + gap, -label->height() / 2);
}

void WaitingView::dispose() {
    // clip_ is null if the view goes before initialize() has run.
    if (clip_) motion::mainClock().remove(clip_);
    BaseView::dispose();
}

}  // namespace poker
