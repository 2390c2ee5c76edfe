/*
 * Unpacks a bundle, makes a clip of its first timeline and starts it a given number of times by a
 * timer.
 */
#include "poker/toolkit/pictures/LoadingGAFAnimation.h"

#include "poker/assets/AssetsProxy.h"
#include "poker/core/screen/RelativePlacer.h"

namespace poker {

void LoadingGAFAnimation::init() {
    setTouchable(false);
    if (const std::string* bytes = inject<AssetsProxy>()->assetManager().bytes(name_)) {
        // Listens before converting, so the end of the conversion cannot be missed.
        bundle_->once("complete", on(this, &LoadingGAFAnimation::onConverted));
        bundle_->convert(*bytes);
    }
    Container::init();
}

void LoadingGAFAnimation::onConverted() {
    clip_ = make<clips::Clip>(bundle_->timeline(0));
    clip_->setLoop(false);
    clip_->setScale(RelativePlacer::forTable().scaleFactor() / 2);
    addChild(clip_);
}

void LoadingGAFAnimation::showAnimationTimes(int times, double delayMilliseconds) {
    if (!clip_) return;
    timesLeft_ = times;
    delay_ = delayMilliseconds;
    play();
}

void LoadingGAFAnimation::play() {
    replay_.cancel();
    clip_->goToAndPlay(1);
    // Three times with a delay of 500 start at 0, 500 and 1000. Zero times still plays once, since
    // the count is checked after the start.
    if (--timesLeft_ > 0) replay_.after(delay_, on(this, &LoadingGAFAnimation::play));
}

void LoadingGAFAnimation::dispose() {
    replay_.cancel();
    Container::dispose();
}

}  // namespace poker
