// Controls that flatten themselves again some frames after a change.
#pragma once

#include "platform/kit/Button.h"

namespace poker {

// Counts displayed frames down to the moment of flattening. 0: nothing is pending.
class FlattenCount {
public:
    void arm(int frames, display::Container& container) {
        left_ = frames;
        container.display::Container::unflatten();  // not the override, which would redraw for ever
    }
    void cancel() { left_ = 0; }
    void rendered(display::Container& container) {
        if (left_ > 0 && --left_ == 0 && !container.isFlattened()) container.display::Container::flatten();
    }

private:
    int left_ = 0;
};

// Every redraw begins the count anew.
template <class Base> class AutoFlattening : public Base {
public:
    explicit AutoFlattening(bool autoFlatten = false, int autoFlattenStep = 3)
        : auto_(autoFlatten), step_(autoFlattenStep) {}

    bool autoFlatten() const { return auto_; }
    void setAutoFlatten(bool autoFlatten) {
        if (changes(auto_, autoFlatten)) this->invalidate();
    }
    int autoFlattenStep() const { return step_; }
    void setAutoFlattenStep(int step) {
        if (changes(step_, step)) this->invalidate();
    }
    void smartFlatten(int iterations = 3) { count_.arm(iterations, *this); }

    void flatten(bool ignoreChildOrder = false) override {
        Base::flatten(ignoreChildOrder);
        this->invalidate();
    }
    void unflatten() override {
        Base::unflatten();
        this->invalidate();
    }
    void render(const display::RenderState& state) override {
        Base::render(state);
        count_.rendered(*this);
    }

protected:
    void draw() override {
        Base::draw();
        if (auto_) smartFlatten(step_);
        else count_.cancel();
    }

private:
    bool auto_;
    int step_;
    FlattenCount count_;
};

// Base of the game's plain views.
class AutoFlattenControl : public AutoFlattening<kit::Control> {
public:
    using AutoFlattening::AutoFlattening;
};

// Base of every button.
class AutoFlattenToggleButton : public AutoFlattening<kit::Button> {
public:
    using AutoFlattening::AutoFlattening;
    void setLabel(std::string_view text) override {
        if (text == label()) return;
        Button::setLabel(text);
        if (autoFlatten()) unflatten();
    }
};

// A plain layer that its owner flattens again after it has changed it.
class SmartFlattenSprite : public display::Container {
public:
    void smartFlatten(int iterations = 3) { count_.arm(iterations, *this); }
    void render(const display::RenderState& state) override {
        Container::render(state);
        count_.rendered(*this);
    }

private:
    FlattenCount count_;
};

}  // namespace poker
