// A picture of the event's present step, into which that of the step before can fade.
#pragma once

#include "platform/display/Container.h"
#include "platform/motion/Clock.h"
#include "poker/events/EventPictures.h"

namespace poker {

class GachaPicturesItem : public display::Container {
public:
    static constexpr std::string_view LOADING_COMPLETE_EVENT = "LOADING_COMPLETE_EVENT";
    // Bubbles: when the pictures are there, and again when they begin to fade.
    static constexpr std::string_view START_ANIMATION_EVENT = "START_ANIMATION_EVENT";

    explicit GachaPicturesItem(double width = 794, double height = 314, bool animationAutoStart = true)
        : box_{0, 0, width, height}, startsByItself_(animationAutoStart) {}
    void init() override;

    // The pictures of the event's steps; the last one done may not count yet.
    void startLoad(bool needAnimation, bool withoutLast = false);
    void startLoadByUrl(bool needAnimation, std::string_view previous, std::string_view current);
    void initStartAnimation();
    bool isLoadPictureComplete() const;
    bool needAnimation() const { return needAnimation_; }
    void dispose() override;

private:
    void onLoaded();
    void showOnly(const Ref<ImageLoader>& picture);
    void stop();

    const PictureBox box_;
    const bool startsByItself_;
    bool needAnimation_ = false, fades_ = false;  // nothing fades into itself
    Ref<ImageLoader> previous_, current_;         // the second lies on top
    Ref<motion::DelayedCall> start_;
};

}  // namespace poker
