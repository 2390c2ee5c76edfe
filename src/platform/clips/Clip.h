// A timeline on the screen.
#pragma once

#include "platform/clips/Bundle.h"
#include "platform/display/Container.h"
#include "platform/loop/Animated.h"

namespace clips {

// Starts stopped on frame 1 and runs by time while it is on the stage. A named child carries live controls: they follow
// its place, scale and alpha and take touches.
class Clip : public display::Container, public loop::Animated {
public:
    explicit Clip(Ref<const Timeline> timeline = nullptr) : timeline_(std::move(timeline)) {}
    void init() override;

    void play() { playing_ = true; }
    void stop() { playing_ = false; }
    void playAll();  // nested ones too
    void goTo(double frame);
    void goToAndPlay(double frame);
    bool isPlaying() const { return playing_; }

    int currentFrame() const { return current_; }  // from 1
    void setCurrentFrame(double frame) { goTo(frame); }
    int frameCount() const { return timeline_ ? timeline_->frames : 1; }
    bool loop() const { return loop_; }
    void setLoop(bool loop) { loop_ = loop; }

    // Direct children that are clips or places for controls. Their visibility is the caller's and holds; a place that
    // the caller writes holds until the timeline moves the part.
    Ref<Clip> child(std::string_view name) const;
    std::vector<std::pair<std::string, Ref<Clip>>> children() const;

    void advance(double seconds) override;

protected:
    void listen() override { addEventListener(display::REMOVED_FROM_STAGE, on(this, &Clip::leaveClock)); }
    void enterStage() override;

private:
    struct Part {
        Ref<display::Container> holder;  // there or not, as the timeline says
        Ref<display::DisplayObject> view;
        std::optional<Key> applied;
    };
    void leaveClock();
    void apply();

    Ref<const Timeline> timeline_;
    std::vector<Part> parts_;
    double passed_ = 0;  // since the present frame
    int current_ = 1;
    bool playing_ = false, loop_ = true;
};

// For a tween: to(clips::FRAME, 24) runs through whole frames.
inline constexpr std::pair FRAME{&Clip::currentFrame, &Clip::setCurrentFrame};

}  // namespace clips
