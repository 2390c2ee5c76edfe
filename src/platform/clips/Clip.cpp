/*
 * Shows a timeline as a tree of display objects and moves them with time. init() builds a holder
 * and a view for each layer in order, so a part and its layer share one index everywhere. goTo()
 * and advance() choose the frame, and apply() writes its values into the views. The main clock has
 * the clip from entering the stage until its removal.
 */
#include "platform/clips/Clip.h"

#include "platform/display/Image.h"
#include "platform/motion/Clock.h"

namespace clips {

void Clip::init() {
    if (timeline_)
        for (const Layer& layer : timeline_->layers) {
            Part part{make<display::Container>(), nullptr, {}};
            if (layer.picture) {
                part.view = make<display::Image>(layer.picture);
                // With the pivot in the middle, x and y place the centre, and the picture turns
                // and scales around it.
                part.view->setPivotX(layer.picture->width() / 2);
                part.view->setPivotY(layer.picture->height() / 2);
                part.view->setTouchable(false);
            } else {
                // Without a timeline this is an empty clip of one frame, the place for a live
                // control.
                part.view = make<Clip>(layer.timeline);
            }
            part.holder->addChild(part.view);
            parts_.push_back(part);
            addChild(part.holder);
        }
    apply();
    Container::init();
}

void Clip::enterStage() { motion::mainClock().add(self(this)); }
void Clip::leaveClock() { motion::mainClock().remove(self(this)); }

void Clip::playAll() {
    play();
    for (const Part& part : parts_)
        if (auto* nested = dynamic_cast<Clip*>(part.view.get())) nested->playAll();
}

void Clip::goTo(double frame) {
    stop();
    current_ = static_cast<int>(std::clamp(std::trunc(frame), 1.0, static_cast<double>(frameCount())));
    passed_ = 0;
    apply();
}

void Clip::goToAndPlay(double frame) {
    goTo(frame);
    play();
}

// Time gathers until it fills whole frames, and the rest is kept: at 24 frames a second, 0.1 s
// makes 2 steps and leaves about 0.017 s. ROUNDING lets a sum just short of a frame count as one.
void Clip::advance(double seconds) {
    if (!playing_ || !timeline_) return;
    constexpr double ROUNDING = 1e-9;
    passed_ += seconds;
    const double steps = std::floor(passed_ * timeline_->framesPerSecond + ROUNDING);
    if (steps < 1) return;
    passed_ -= steps / timeline_->framesPerSecond;
    const bool wasLast = current_ == frameCount();
    if (wasLast && !loop_) return stop();
    // From the last frame one step leads to frame 1.
    const double next = wasLast ? steps : current_ + steps;
    if (next >= frameCount() && frameCount() > 1)
        passed_ = 0;  // the last frame is never skipped: somebody waits for it
    current_ = static_cast<int>(std::min(next, static_cast<double>(frameCount())));
    if (current_ == frameCount() && !loop_) stop();
    apply();
}

void Clip::apply() {
    for (std::size_t i = 0; i < parts_.size(); ++i) {
        Part& part = parts_[i];
        const Key now = timeline_->layers[i].at(current_);
        const auto write = [&](double Key::*value, auto setter) {
            // Compared with what was last written, not with the view, so a value set by the caller
            // survives while the timeline's stays the same.
            if (!part.applied || *part.applied.*value != now.*value) ((*part.view).*setter)(now.*value);
        };
        using View = display::DisplayObject;
        write(&Key::x, &View::setX), write(&Key::y, &View::setY);
        write(&Key::scaleX, &View::setScaleX), write(&Key::scaleY, &View::setScaleY);
        write(&Key::rotation, &View::setRotation), write(&Key::alpha, &View::setAlpha);
        part.holder->setVisible(now.visible);
        part.applied = now;
    }
}

// A picture of the same name is passed over and the search goes on.
Ref<Clip> Clip::child(std::string_view name) const {
    for (std::size_t i = 0; i < parts_.size(); ++i)
        if (timeline_->layers[i].name == name)
            if (auto found = std::dynamic_pointer_cast<Clip>(parts_[i].view)) return found;
    return nullptr;
}

std::vector<std::pair<std::string, Ref<Clip>>> Clip::children() const {
    std::vector<std::pair<std::string, Ref<Clip>>> named;
    for (std::size_t i = 0; i < parts_.size(); ++i)
        if (auto clip = std::dynamic_pointer_cast<Clip>(parts_[i].view); clip && !timeline_->layers[i].name.empty())
            named.emplace_back(timeline_->layers[i].name, clip);
    return named;
}

}  // namespace clips
