/*
 * Runs one reel through its states: start() lifts the symbols, run() lets them spin, update()
 * moves them on by the time passed, and settle() drops them beyond their places and back. Wherever
 * the symbols move, setShift() places them all by the one number shift_. An answer is only stored
 * when it comes; update() takes it up in SPIN and lets its symbols in once duration_ has passed.
 * In START and STOP the motions drive shift_, so update() does nothing then.
 */
#include "poker/minigames/slot/SlotRollView.h"

#include "platform/base/Random.h"
#include "platform/kit/Control.h"
#include "platform/loop/Loop.h"
#include "platform/motion/Clock.h"
#include "poker/core/screen/Scale.h"

namespace poker {

namespace {

constexpr double WIND_UP_TIME = 0.5, SETTLE_TIME = 0.5, EARLY_STOP = 0.5;
constexpr double OVERSHOOT = 50;        // pixels below the places of rest
constexpr double LEAST_SPEED = 1 / 4.;  // of the largest: who has hardly started still reaches his symbols
constexpr double BLUR = 1 / 50.;        // seconds of its way in which a symbol smears

}  // namespace

SlotRollView::SlotRollView(Ref<const SlotIconFactory> icons, const SlotRollSettings& settings)
    : icons_(std::move(icons)), settings_(settings), iconHeight_(icons_->height()) {}

void SlotRollView::init() {
    for (std::size_t i = 0; i < SYMBOLS; ++i) {
        ids_[i] = icons_->getRandomIconIdWithout(ids_);
        symbols_[i] = make<SlotSymbol>();
        addChild(symbols_[i]);
    }
    addChild(above_);
    showIds();
    setShift(0);
    setClipRect(display::Rectangle{0, 0, settings_.width, settings_.height});
    setTouchable(false);
    Container::init();
}

double SlotRollView::elapsed() const { return (loop::now() - startTime_) / 1000; }

void SlotRollView::setState(State state) {
    state_ = state;
    emit(kit::CHANGE);
}

void SlotRollView::showIds() {
    for (std::size_t i = 0; i < SYMBOLS; ++i) symbols_[i]->setTexture(icons_->getIconById(ids_[i]));
}

void SlotRollView::setShift(double shift) {
    // At 3000 pixels a second a symbol smears over 3000 / 50 = 60 pixels; the motions at both ends
    // show it sharp, whatever speed_ still holds.
    const bool isFast = state_ == State::SPIN || state_ == State::ANSWER;
    // With a window of 360 and icons of 120, top is 0 and the symbols rest at 0, 120, 240 and 360,
    // the fourth just out of sight.
    const double top = (settings_.height - iconHeight_ * (SYMBOLS - 1)) / 2;
    shift_ = shift;
    above_->setY(top - iconHeight_ + shift);
    for (std::size_t i = 0; i < SYMBOLS; ++i) {
        symbols_[i]->setY(top + iconHeight_ * i + shift);
        symbols_[i]->setBlur(isFast ? speed_ * BLUR : 0);
    }
}

// The player's and the server's part.

void SlotRollView::start() {
    if (!isIdle()) return;
    startTime_ = loop::now();
    duration_ = settings_.duration;
    hasAnswer_ = false;
    setState(State::START);
    const double lift = std::min(scaleValue(base::random().unit() * 100 + 50), iconHeight_);  // more would show a gap
    motion::animate(self(this), WIND_UP_TIME, "easeOut")
        .to(std::pair(&SlotRollView::shift, &SlotRollView::setShift), -lift)
        .onComplete(on(this, &SlotRollView::run));
}

void SlotRollView::answer(const std::vector<int>& column) {
    answer_ = column;
    taken_ = 0;
    hasAnswer_ = true;
    // With a least time of 3 and a gap of 0.5, an answer after 1 second is taken in at 3.5, one
    // after 4 seconds at 4.5.
    duration_ = std::max(duration_, elapsed()) + settings_.gapDuration;
}

void SlotRollView::stopAfterAnswer() {
    const double now = elapsed();
    if (now >= settings_.duration) return;
    // The gap stays in the sum, so the reels still end one after the other: stopped at 1 second
    // while spinning, a gap of 0.5 gives 2.
    duration_ = now + settings_.gapDuration + EARLY_STOP + (state_ == State::START ? WIND_UP_TIME : 0);
}

// The way of the symbols.

void SlotRollView::run() {
    speed_ = 0;
    setState(State::SPIN);
}

void SlotRollView::update(double passedTime) {
    // The state is tested before the flag is cleared, so an answer that comes during the wind-up
    // waits for SPIN.
    if (state_ == State::SPIN && std::exchange(hasAnswer_, false)) return setState(State::ANSWER);
    if (state_ == State::ANSWER && elapsed() >= duration_) return takeAnswer(passedTime);
    if (state_ == State::SPIN || state_ == State::ANSWER) spinFreely(passedTime);
}

void SlotRollView::spinFreely(double passedTime) {
    speed_ = std::min(speed_ + settings_.acceleration * passedTime, settings_.maxSpeed);
    advance(speed_ * passedTime);
    while (isBottomGone()) turn(icons_->getRandomIconIdWithout(std::span(ids_).first(SYMBOLS - 1)));
}

void SlotRollView::takeAnswer(double passedTime) {
    speed_ = std::max(speed_, settings_.maxSpeed * LEAST_SPEED);
    advance(speed_ * passedTime);
    // With an empty answer this holds from the first call, and the reel settles on the symbols it
    // has.
    if (taken_ == answer_.size()) {
        if (shift_ >= 0) settle();
    } else if (isBottomGone()) {
        turn(answer_[taken_++]);
    }
}

// Never further than a symbol, so that none is passed over when frames drop.
void SlotRollView::advance(double distance) { setShift(shift_ + std::min(distance, iconHeight_)); }

bool SlotRollView::isBottomGone() const { return symbols_.back()->y() >= settings_.height; }

// Ids 5, 6, 7, 8 become nextId, 5, 6, 7. Taking one icon height off the shift keeps the three that
// stay where they were on the screen.
void SlotRollView::turn(int nextId) {
    std::ranges::rotate(ids_, ids_.end() - 1);
    ids_.front() = nextId;
    showIds();
    setShift(shift_ - iconHeight_);
}

void SlotRollView::settle() {
    above_->setTexture(icons_->getIconById(icons_->getRandomIconIdWithout(ids_)));
    setState(State::STOP);
    constexpr std::pair SHIFT{&SlotRollView::shift, &SlotRollView::setShift};
    // From a shift of 20 the fall to 50 takes 30 / 3000 = 0.01 seconds; the bounce waits for it,
    // as both move the same shift.
    const double fall = std::max(OVERSHOOT - shift_, 0.0) / settings_.maxSpeed;
    motion::animate(self(this), fall).to(SHIFT, OVERSHOOT);
    motion::animate(self(this), SETTLE_TIME, "easeOutBounce")
        .delay(fall)
        .to(SHIFT, 0)
        .onComplete(on(this, &SlotRollView::rest));
}

}  // namespace poker
