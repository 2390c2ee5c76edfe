/*
 * Draws the slot machine's effects: blinking lamps, running arrows, flying coins and a hint over a
 * dark shade. Lamps and arrows change on timers, coins move by animations and are removed when
 * they have fallen, and the hint goes at a touch.
 */
#include "poker/minigames/slot/SlotEffects.h"

#include "platform/base/Random.h"
#include "platform/display/Properties.h"
#include "platform/motion/Clock.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

// Lamps.

void SlotLamp::init() {
    unlit_ = addImage(*this, "mini-games/slot/lamp/without-light");
    lit_ = addImage(*this, "mini-games/slot/lamp/with-light");
    darken();
    Container::init();
}

void SlotLamp::setLit(bool lit) {
    lit_->setVisible(lit);
    unlit_->setVisible(!lit);
}

// Stops a running series first, so two never overlap. Three blinks light the lamp at about 0, 1000
// and 2000 ms, for 500 ms each.
void SlotLamp::treeSplash() {
    stop();
    blinks_ = 3;
    blink();
}

void SlotLamp::blink() {
    setLit(true);
    off_.after(500, on(this, &SlotLamp::darken));
    if (--blinks_ > 0) next_.after(1000, on(this, &SlotLamp::blink));
}

// Both timers must go, or a pending blink would light the lamp again.
void SlotLamp::stop() {
    off_.cancel();
    next_.cancel();
    darken();
}

// Arrows.

void SlotArrowAnimation::init() {
    for (std::size_t i = 0; const auto& [y, scale] : {std::pair(0, 0.68), {69, 0.83}, {143, 1.0}}) {
        auto& arrow = arrows_[i++] = addImage(*this, "mini-games/slot/arrow", {.y = y});
        arrow->setScale(scale);
        arrow->setX(-arrow->width() / 2);
    }
    // Sets the first look at once, without waiting for the timer.
    tick();
    loop::every(1000. / 24, on(this, &SlotArrowAnimation::tick));
    setTouchable(false);
    Container::init();
}

void SlotArrowAnimation::tick() {
    constexpr int CYCLE = 29, LIT = 4;  // ticks
    // Ticks 0 to 3 light the first arrow, 4 to 7 the second and 8 to 11 the third; ticks 12 to 28
    // give 3 to 7, which no arrow has, so all stay dim.
    const int lit = ticks_++ % CYCLE / LIT;
    for (int i = 0; const auto& arrow : arrows_) arrow->setAlpha(i++ == lit ? 1 : 0.5);
}

// Coins.

void SlotCoins::init() {
    setTouchable(false);
    Container::init();
}

void SlotCoins::burst(double win) {
    // A win of 1000 gives 6 * 3 = 18 coins; 0 counts as 1 and gets the minimum of 6, and 10
    // million is held at 40.
    const int count = std::clamp(static_cast<int>(6 * std::log10(std::max(win, 1.0))), 6, 40);
    // Spreads the starts over 1.5 seconds.
    for (int i = 0; i < count; ++i) launch(1.5 * i / count);
}

void SlotCoins::launch(double delay) {
    const auto share = [](double from, double to) { return from + (to - from) * base::random().unit(); };
    const auto coin = ImageFactory::createByTextureId("control-panel/chips_fish");
    coin->setPivotX(coin->width() / 2);
    coin->setPivotY(coin->height() / 2);
    coin->setScale(share(0.9, 1.7));
    setPosition(*coin, share(0.1, 0.9) * width_, height_ / 2);
    // Hidden until its delay is over.
    coin->setVisible(false);
    addChild(coin);
    const double rise = share(0.3, 0.5), fall = share(0.5, 0.7), way = share(-0.35, 0.35) * width_;
    // Sideways drift and spin last the whole flight, while height is split into a slowing rise and
    // a quickening fall, which bends the path into an arc.
    motion::animate(coin, rise + fall)
        .delay(delay)
        .to(display::X, coin->x() + way)
        .to(display::ROTATION, share(-3, 3))
        .onStart(on(coin.get(), &display::Image::setVisible).with(true));
    motion::animate(coin, rise, "easeOut").delay(delay).to(display::Y, -share(0.05, 0.3) * height_);
    motion::animate(coin, fall, "easeIn")
        .delay(delay + rise)
        .to(display::Y, height_ * 1.3)
        .to(display::ALPHA, 0)
        .onComplete(on(coin.get(), &display::Image::removeFromParent).with(true));
}

// The hint.

void HintPanel::init() {
    const auto shade = make<display::Quad>(scaleValue(2048), scaleValue(768), 0x000000);  // also beside the machine
    shade->setX(scaleValue(-512));
    shade->setAlpha(0x77 / 255.);
    addChild(shade);
    const auto balloon = addSliced(*this, "mini-games/slot/hint/hint-bg", display::Grid::nine({8, 8, 2, 2}),
                                   {.x = 601, .y = 408, .width = 270, .height = 74});
    const auto arrow = addImage(*this, "mini-games/slot/hint/hint-arrow");
    setPosition(*arrow, balloon->x() + (balloon->width() - arrow->width()) / 2,
                balloon->y() + balloon->height() - scaleValue(2));
    addText(*this, Strings::getString("slot_hint_text"), "LABEL_MULLER_EXTRA_BOLD_FONT_20_140C1E_CENTER", 601, 423,
            270);
    addEventListener(display::TOUCH, on(this, &HintPanel::onTouch));
    Container::init();
}

void HintPanel::onTouch(display::TouchEvent& event) {
    // Hidden, not removed, so the panel can be shown again.
    if (event.touch(this, display::TouchPhase::ENDED)) setVisible(false);
}

}  // namespace poker
