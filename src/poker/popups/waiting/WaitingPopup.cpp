#include "poker/popups/waiting/WaitingPopup.h"

#include "platform/motion/Clock.h"
#include "poker/core/screen/Scale.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

void WaitingView::initialize() {
    clip_ = FrameAnimationFactory::createByTexturesId("popups/waiting/animation/", 24, true);
    motion::mainClock().add(clip_);
    const auto label = make<kit::Label>("waiting-label");
    label->setText(text_ + "...");
    addChild(clip_);
    addChild(label);
    label->validate();
    const double gap = scaleValue(8), width = clip_->width() + gap + label->width();
    clip_->setX(-width / 2);
    clip_->setY(-clip_->height() / 2);
    label->setX(clip_->x() + clip_->width() + gap);
    label->setY(-label->height() / 2);
}

void WaitingView::dispose() {
    if (clip_) motion::mainClock().remove(clip_);
    BaseView::dispose();
}

}  // namespace poker
