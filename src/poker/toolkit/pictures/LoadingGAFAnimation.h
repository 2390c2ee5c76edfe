// A packed animation of the asset manager, which plays when it is asked to.
#pragma once

#include "platform/clips/Clip.h"
#include "platform/loop/Loop.h"

namespace poker {

// Unpacks from the start on; what is asked of it before it is ready is lost.
class LoadingGAFAnimation : public display::Container {
public:
    explicit LoadingGAFAnimation(std::string_view animationZipName) : name_(animationZipName) {}
    void init() override;
    void dispose() override;

    void showAnimationTimes(int times, double delayMilliseconds);  // from one start to the next

private:
    void onConverted();
    void play();

    std::string name_;
    const Ref<clips::Bundle> bundle_ = make<clips::Bundle>();
    Ref<clips::Clip> clip_;
    int timesLeft_ = 0;
    double delay_ = 0;
    loop::Timer replay_;
};

}  // namespace poker
