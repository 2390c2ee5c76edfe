// The jackpot, rising before the player's eyes: eight digits that roll like drums.
#pragma once

#include "platform/display/Container.h"
#include "platform/display/Image.h"
#include "platform/loop/Loop.h"
#include "poker/model/records/MiniGames.h"

namespace poker {

// One place. A digit that is rolling in counts as shown.
class SlotJackpotDigit : public display::Container {
public:
    static constexpr int DIGITS = 10;
    using Textures = std::array<Ref<gpu::Texture>, DIGITS>;

    explicit SlotJackpotDigit(Ref<const Textures> textures) : textures_(std::move(textures)) {}
    void init() override;

    void setDigit(int digit);  // at once
    void setDigitWithAnimation(int digit, double seconds);
    int digit() const { return digit_; }

private:
    const Ref<const Textures> textures_;
    Ref<display::Image> shown_, leaving_;
    int digit_ = 0;
};

class SlotJackpotCounter : public display::Container {
public:
    void init() override;

    // From what the record gives at this second of the server. Counts on by itself, also when the record changes.
    void startJackpotCounter(const JackpotVO& jackpot, double serverTime);
    void stopJackpotCounter() { tick_.cancel(); }
    std::string digits() const;

private:
    void count();
    void show(double rollTime);

    std::array<Ref<SlotJackpotDigit>, 8> places_;
    loop::Timer tick_;
    double value_ = 0, step_ = 1, rollTime_ = 0;
};

}  // namespace poker
