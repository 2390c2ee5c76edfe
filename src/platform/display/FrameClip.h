// A picture that moves by showing one texture after the other.
#pragma once

#include "platform/display/Image.h"
#include "platform/loop/Animated.h"

namespace display {

// Advances only while its owner keeps it on a clock. Not looping, it rests on the last frame and raises "complete".
class FrameClip : public Image, public loop::Animated {
public:
    explicit FrameClip(std::vector<Ref<gpu::Texture>> frames, double framesPerSecond = 12);

    void play() { playing_ = true; }
    void stop();  // and back to the first frame
    void pause() { playing_ = false; }
    bool isPlaying() const { return playing_; }
    bool loop() const { return loop_; }
    void setLoop(bool loop) { loop_ = loop; }

    std::size_t numFrames() const { return frames_.size(); }
    std::size_t currentFrame() const { return current_; }  // from 0
    void setCurrentFrame(std::size_t frame);
    void addFrameAt(std::size_t index, const Ref<gpu::Texture>& frame);  // shown as long as the others

    void advance(double seconds) override;

private:
    std::vector<Ref<gpu::Texture>> frames_;
    double period_, passed_ = 0;
    std::size_t current_ = 0;
    bool playing_ = true, loop_ = true;
};

}  // namespace display
