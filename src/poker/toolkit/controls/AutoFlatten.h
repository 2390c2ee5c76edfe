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

// Base of the game's plain views.
class AutoFlattenControl : public kit::Control {
public:
    explicit AutoFlattenControl(bool autoFlatten = false, int autoFlattenStep = 3)
        : auto_(autoFlatten), step_(autoFlattenStep) {}
    ClassNames styleClasses() const override { return {"AutoFlattenControl", "Control"}; }

    bool autoFlatten() const { return auto_; }
    void setAutoFlatten(bool autoFlatten);
    int autoFlattenStep() const { return step_; }
    void setAutoFlattenStep(int step);
    void smartFlatten(int iterations = 3) { count_.arm(iterations, *this); }

    void flatten(bool ignoreChildOrder = false) override;
    void unflatten() override;
    void render(const display::RenderState& state) override;

protected:
    void draw() override;

private:
    bool auto_;
    int step_;
    FlattenCount count_;
};

// Base of every button.
class AutoFlattenToggleButton : public kit::Button {
public:
    explicit AutoFlattenToggleButton(bool autoFlatten = false, int autoFlattenStep = 3)
        : auto_(autoFlatten), step_(autoFlattenStep) {}
    ClassNames styleClasses() const override { return {"AutoFlattenToggleButton", "Button"}; }

    bool autoFlatten() const { return auto_; }
    void setAutoFlatten(bool autoFlatten);
    int autoFlattenStep() const { return step_; }
    void setAutoFlattenStep(int step);

    void setLabel(std::string_view label) override;
    void flatten(bool ignoreChildOrder = false) override;
    void unflatten() override;
    void render(const display::RenderState& state) override;

protected:
    void draw() override;

private:
    bool auto_;
    int step_;
    FlattenCount count_;
};

// A plain layer that its owner flattens again after it has changed it.
class SmartFlattenSprite : public display::Container {
public:
    void smartFlatten(int iterations = 3) { count_.arm(iterations, *this); }
    void render(const display::RenderState& state) override;

private:
    FlattenCount count_;
};

}  // namespace poker
