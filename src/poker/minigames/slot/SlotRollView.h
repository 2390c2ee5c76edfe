// One reel: winds up, runs, takes in the server's symbols and settles on them.
#pragma once

#include "poker/minigames/slot/SlotIconFactory.h"
#include "poker/minigames/slot/SlotSymbol.h"

namespace poker {

// Sizes are pixels, times are seconds.
struct SlotRollSettings {
    double width = 0, height = 0;  // of the window
    double acceleration = 2000, maxSpeed = 3000;
    double duration = 3;     // the least time from the start until it takes in the answer
    double gapDuration = 0;  // by which it is later than the first reel
};

// All symbols stand one below the other, so that one number says where they are: how far they are below their places of
// rest. The one that leaves the window at the bottom comes in again at the top.
class SlotRollView : public display::Container {
public:
    enum class State { IDLE, START, SPIN, ANSWER, STOP };
    static constexpr std::size_t SYMBOLS = 4;  // three in the window and the next one

    SlotRollView(Ref<const SlotIconFactory> icons, const SlotRollSettings& settings);
    void init() override;

    void start();
    void update(double passedTime);
    void answer(const std::vector<int>& column);  // comes in from the top: the last one rests in the top row
    void stopAfterAnswer();                       // sooner than the least time

    State state() const { return state_; }  // each change raises "change"
    bool isIdle() const { return state_ == State::IDLE; }
    const std::array<int, SYMBOLS>& symbolIds() const { return ids_; }  // from the top

private:
    double elapsed() const;
    void setState(State state);
    double shift() const { return shift_; }
    void setShift(double shift);
    void showIds();

    void run();
    void spinFreely(double passedTime);
    void takeAnswer(double passedTime);
    void advance(double distance);
    bool isBottomGone() const;
    void turn(int nextId);
    void settle();
    void rest() { setState(State::IDLE); }

    const Ref<const SlotIconFactory> icons_;
    const SlotRollSettings settings_;
    const double iconHeight_;
    std::array<Ref<SlotSymbol>, SYMBOLS> symbols_;
    const Ref<SlotSymbol> above_ = make<SlotSymbol>();  // comes into sight when the reel runs past its end
    std::array<int, SYMBOLS> ids_{-1, -1, -1, -1};
    std::vector<int> answer_;
    std::size_t taken_ = 0;  // of the answer
    bool hasAnswer_ = false;
    State state_ = State::IDLE;
    double shift_ = 0, speed_ = 0, startTime_ = 0, duration_ = 0;
};

}  // namespace poker
