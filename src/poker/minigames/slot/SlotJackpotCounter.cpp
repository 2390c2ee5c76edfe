/*
 * Works out the jackpot at a given server time and rolls it upward on eight digit places. Each
 * tick adds a step and spreads the value over the places; a place that changes swaps its two
 * pictures, so that the old digit slides out at the top while the new one comes in from below. A
 * roll lasts as long as a tick, so the movement does not pause.
 */
#include "poker/minigames/slot/SlotJackpotCounter.h"

#include "platform/display/Properties.h"
#include "platform/motion/Clock.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

namespace {

constexpr std::string_view FIGURES = "mini-games/slot/jackpot/figures/";
constexpr std::array<double, 8> DIGITS_POSITIONS{34, 55, 83, 104, 125, 153, 174, 195};
constexpr double WINDOW_INDENT = 6;  // above and below a digit
constexpr double MOST_TICKS = 20;    // a second; a faster jackpot takes larger steps

}  // namespace

void SlotJackpotDigit::init() {
    shown_ = ImageFactory::create(textures_->front());
    leaving_ = ImageFactory::create(textures_->front());
    leaving_->setVisible(false);
    addChild(shown_);
    addChild(leaving_);
    const double indent = scaleValue(WINDOW_INDENT);
    // Without the clip, the digits rolling in and out would show above and below the place.
    setClipRect(display::Rectangle{0, indent, shown_->width(), std::max(0.0, shown_->height() - 2 * indent)});
    Container::init();
}

void SlotJackpotDigit::setDigit(int digit) {
    for (const auto& image : {shown_, leaving_}) motion::mainClock().removeTweens(image);
    leaving_->setVisible(false);
    shown_->setVisible(true);
    shown_->setY(0);
    digit_ = digit;
    shown_->setTexture(textures_->at(static_cast<std::size_t>(digit)));
}

void SlotJackpotDigit::setDigitWithAnimation(int digit, double seconds) {
    setDigit(digit_);  // ends a roll that is still under way
    if (digit == digit_) return;
    // The picture with the old digit becomes leaving_. setDigit() then puts the new digit on the
    // other one and hides leaving_, which is why it has to be made visible again.
    std::swap(shown_, leaving_);
    setDigit(digit);
    leaving_->setVisible(true);
    shown_->setY(shown_->height());
    motion::animate(shown_, seconds).to(display::Y, 0);
    motion::animate(leaving_, seconds).to(display::Y, -leaving_->height());
}

void SlotJackpotCounter::init() {
    const auto textures = std::make_shared<SlotJackpotDigit::Textures>();
    for (std::size_t i = 0; i < textures->size(); ++i)
        (*textures)[i] = inject<AssetsProxy>()->getTexture(std::string(FIGURES) + std::to_string(i));
    for (std::size_t i = 0; i < places_.size(); ++i)
        places_[i] = addPiece(*this, make<SlotJackpotDigit>(textures), {.x = DIGITS_POSITIONS[i]});
    for (const auto& [sign, x] : {std::pair("$", 0), {"comma", 76}, {"comma", 146}})
        addImage(*this, std::string(FIGURES) + sign, {.x = x});
    Container::init();
}

void SlotJackpotCounter::startJackpotCounter(const JackpotVO& jackpot, double serverTime) {
    // Numbers that are not finite count as 0, since no digit could be taken from them.
    const auto known = [](double number) { return std::isfinite(number) ? number : 0; };
    const double increment = known(jackpot.increment);
    const double value = known(jackpot.initValue) + increment * known(serverTime - jackpot.resetDate);
    value_ = std::max(0.0, std::trunc(value));
    show(0);
    stopJackpotCounter();
    if (increment <= 0) return;
    // An increment of 50 a second gives steps of 3 every 0.06 s; one of 5 gives steps of 1 every
    // 0.2 s.
    step_ = std::ceil(increment / MOST_TICKS);
    rollTime_ = step_ / increment;
    count();
    tick_.every(rollTime_ * 1000, on(this, &SlotJackpotCounter::count));
}

void SlotJackpotCounter::count() {
    value_ += step_;
    show(rollTime_);
}

void SlotJackpotCounter::show(double rollTime) {
    double rest = value_;
    // From the last place to the first: 1234 gives 4, 3, 2, 1 and then zeros. Digits beyond the
    // eighth are dropped.
    for (std::size_t i = places_.size(); i-- > 0;) {
        const int digit = static_cast<int>(std::fmod(rest, 10));
        rest = std::floor(rest / 10);
        rollTime > 0 ? places_[i]->setDigitWithAnimation(digit, rollTime) : places_[i]->setDigit(digit);
    }
}

std::string SlotJackpotCounter::digits() const {
    std::string all;
    for (const auto& place : places_) all += std::to_string(place->digit());
    return all;
}

}  // namespace poker
