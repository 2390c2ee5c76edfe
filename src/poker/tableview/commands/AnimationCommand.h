// One thing that the table shows in its turn: a deal, a bet, a popup.
#pragma once

#include "platform/base/EventDispatcher.h"
#include "platform/motion/Clock.h"

namespace poker {

// Knows its end state and the way there. What has no way of its own is complete at once.
class AnimationCommand : public EventDispatcher, public loop::Animated {
public:
    static constexpr std::string_view COMPLETE = "complete";

    AnimationCommand();
    std::uint32_t id() const { return id_; }  // from 1, in the order of building
    // The clock that drives the command, and keeps it until its way has ended.
    virtual void setJuggler(const Ref<motion::Clock>& clock) { juggler_ = clock; }

    virtual void execute() {}  // the end state at once, without "complete"
    virtual void executeWithAnimation() { execute(), complete(); }
    virtual void clear() { stop(); }  // in the middle of the way
    virtual void dispose() { stop(); }
    virtual bool outlivesTable() const { return false; }  // has its end state even when the table goes

    void advance(double seconds) override;
    bool isDone() const override { return steps_.empty(); }

protected:
    using Step = std::function<void()>;

    // A step begins when all that the one before it has started is over. After the last one the command is complete.
    void play(std::initializer_list<Step> steps);
    void stop();
    virtual void complete() { emit(COMPLETE); }

    // What a step may start.
    using Transition = std::string_view;
    template <class T> motion::Tween& move(const Ref<T>& target, double seconds, Transition name = "linear") {
        return *moves_->add(make<motion::Tween>(target, seconds, name));
    }
    template <class List, class Property> void moveAll(const List& targets, double seconds, const Property& property,
                                                       double end, Transition name = "linear") {
        for (const auto& target : targets) move(target, seconds, name).to(property, end);
    }
    void after(double seconds, const Handler& handler) { moves_->delayCall(handler, seconds); }
    void wait(double seconds) { after(seconds, on(this, &AnimationCommand::pass)); }
    Handler arrival();  // for what runs by another clock: the step lasts until this is called

    Ref<motion::Clock> juggler() const { return juggler_.lock(); }

private:
    void goOn();
    void arrive();
    void pass() {}

    const std::uint32_t id_;
    std::weak_ptr<motion::Clock> juggler_ = self(&motion::mainClock());
    const Ref<motion::Clock> moves_ = make<motion::Clock>();
    std::deque<Step> steps_;
    int awaited_ = 0;
};

}  // namespace poker
