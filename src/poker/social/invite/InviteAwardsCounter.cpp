/*
 * Shows a number as a row of digits that roll when they change. The counter splits the value from
 * the right and gives each place its digit; a place has two labels, one moving out of the clipped
 * window while the other moves in from above.
 */
#include "poker/social/invite/InviteAwardsCounter.h"

#include "platform/display/Properties.h"
#include "platform/motion/Clock.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

namespace {

constexpr double STEP = 33.6, DIGIT_WIDTH = 30, DIGIT_HEIGHT = 57, ROLL_TIME = 0.3;
constexpr std::string_view STYLE = "LABEL_HELVETICA_NEUE_FONT_CYR_47_000000_BOLD_CENTER";

}  // namespace

void InviteAwardsDigit::init() {
    for (const auto& label : {leaving_, arriving_}) {
        label->addStyleName(STYLE);
        label->setAlpha(0.7);
        addPiece(*this, label, {.width = DIGIT_WIDTH});
    }
    setClipRect(display::Rectangle{0, scaleValue(6), scaleValue(DIGIT_WIDTH), scaleValue(45)});
    Container::init();
}

void InviteAwardsDigit::rollTo(int digit) {
    if (!changes(digit_, digit)) return;
    // The leaving label shows the digit before the new one, not the one last displayed. For 0 that
    // is (0 + 9) % 10 = 9, which moves down from 0 to 57 while the 0 comes from -57.
    roll(leaving_, (digit + 9) % 10, 0, DIGIT_HEIGHT);
    roll(arriving_, digit, -DIGIT_HEIGHT, 0);
}

void InviteAwardsDigit::roll(const Ref<kit::Label>& label, int digit, double from, double to) {
    label->setText(std::to_string(digit));
    label->validate();
    const double rest =
        std::trunc((scaleValue(DIGIT_HEIGHT) - label->height()) / 2);  // languages have sizes of their own
    // A roll still under way would go on moving the label, so it is ended before the new start
    // position is set.
    motion::mainClock().removeTweens(label);
    label->setY(rest + scaleValue(from));
    motion::animate(label, ROLL_TIME, "easeInOutBack").to(display::Y, rest + scaleValue(to));
}

void InviteAwardsCounter::init() {
    for (std::size_t i = 0; i < digits_.size(); ++i) {
        digits_[i] = addPiece(*this, make<InviteAwardsDigit>(), {.x = STEP * static_cast<double>(i)});
        digits_[i]->setVisible(false);
    }
    Container::init();
}

void InviteAwardsCounter::setJackpot(std::int64_t value) {
    value = std::max<std::int64_t>(value, 0);
    // For 1203 the places get 3, 0, 2, 1 from the right. The inner 0 stays visible because 120 is
    // still left there; the other three places see 0 and are hidden.
    for (auto digit = digits_.rbegin(); digit != digits_.rend(); ++digit, value /= 10) {
        (*digit)->rollTo(static_cast<int>(value % 10));
        (*digit)->setVisible(value > 0);
    }
}

}  // namespace poker
