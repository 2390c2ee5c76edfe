/*
 * Turns passing time into steps through a list of textures, all shown for the same period.
 * advance() carries the time left over from one call to the next, while choosing a frame by hand
 * starts its period anew.
 */
#include "platform/display/FrameClip.h"

namespace display {

FrameClip::FrameClip(std::vector<Ref<gpu::Texture>> frames, double framesPerSecond)
    : Image(frames.empty() ? nullptr : frames.front()), frames_(std::move(frames)), period_(1 / framesPerSecond) {}

void FrameClip::stop() {
    pause();
    setCurrentFrame(0);
}

void FrameClip::setCurrentFrame(std::size_t frame) {
    current_ = std::min(frame, frames_.empty() ? 0 : frames_.size() - 1);
    passed_ = 0;
    if (!frames_.empty()) setTexture(frames_[current_]);
}

void FrameClip::addFrameAt(std::size_t index, const Ref<gpu::Texture>& frame) {
    const std::size_t at = std::min(index, frames_.size());
    frames_.insert(frames_.begin() + static_cast<std::ptrdiff_t>(at), frame);
    // Keeps the same picture showing: with frame 2 current, an insertion at 1 makes it frame 3.
    if (at <= current_ && frames_.size() > 1) ++current_;
    else if (frames_.size() == 1) setTexture(frame);
}

void FrameClip::advance(double seconds) {
    if (!playing_ || frames_.empty()) return;
    // Summed fractions may end just short of a whole period, which would delay the step by one
    // call.
    constexpr double ROUNDING = 1e-9;
    passed_ += seconds;
    const auto steps = static_cast<std::size_t>(std::max(0.0, (passed_ + ROUNDING) / period_));
    if (steps == 0) return;
    // At 12 frames a second, 0.2 seconds make 2 steps and leave about 0.033. This is put back
    // below because setCurrentFrame() clears it.
    const double rest = passed_ - static_cast<double>(steps) * period_;
    const std::size_t reached = current_ + steps;
    // Of 5 frames, 2 steps from frame 3 reach 5: looping goes on at 0, otherwise the clip rests on
    // 4.
    const bool isDone = !loop_ && reached >= frames_.size() - 1;
    setCurrentFrame(isDone ? frames_.size() - 1 : reached % frames_.size());
    passed_ = rest;
    if (!isDone) return;
    pause();
    emit("complete");
}

}  // namespace display
