// What shines, points and flies on the slot machine.
#pragma once

#include "platform/display/Container.h"
#include "platform/display/Image.h"
#include "platform/display/Touch.h"
#include "platform/loop/Loop.h"

namespace poker {

// One over each reel.
class SlotLamp : public display::Container {
public:
    void init() override;
    void treeSplash();  // three times, half a second each
    void stop();

private:
    void blink();
    void setLit(bool lit);
    void darken() { setLit(false); }

    Ref<display::Image> lit_, unlit_;
    loop::Timer off_, next_;
    int blinks_ = 0;
};

// Three arrows that light up one after the other, the way the lever goes.
class SlotArrowAnimation : public display::Container {
public:
    void init() override;

private:
    void tick();

    std::array<Ref<display::Image>, 3> arrows_;
    int ticks_ = 0;
};

// Coins that leap out of the reels. The more is won, the more of them.
class SlotCoins : public display::Container {
public:
    SlotCoins(double width, double height) : width_(width), height_(height) {}  // of where they come from
    void init() override;
    void burst(double win);
    void stop() { removeChildren(true); }

private:
    void launch(double delay);

    const double width_, height_;
};

// Shown when the last free spin is gone. Any tap takes it away.
class HintPanel : public display::Container {
public:
    void init() override;

private:
    void onTouch(display::TouchEvent& event);
};

}  // namespace poker
