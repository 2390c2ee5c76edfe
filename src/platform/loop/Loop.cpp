/*
 * Runs arrived socket work, timers and frames on one thread, turn by turn. turn() polls the
 * context, calls the timers that are due and runs a frame when its moment has come; run() sleeps
 * until the next moment, while runUntil() moves a jumping clock there. Timers wait in a heap of
 * Due entries that count only while their number matches the one in the shared State, so
 * cancelling changes the State and leaves the entry to be skipped or swept. Callbacks run under
 * guard(), which turns an exception into a report.
 */
#include "platform/loop/Loop.h"

#include <boost/asio/executor_work_guard.hpp>
#include <boost/asio/io_context.hpp>
#include <boost/asio/post.hpp>
#include <boost/asio/thread_pool.hpp>
#include <ctime>
#include <future>

#include "platform/base/Log.h"

namespace loop {

namespace {

Loop* currentLoop = nullptr;
constexpr double BACKGROUND_FRAME_RATE = 10;
constexpr double TEST_DATE = 1500000000;
constexpr std::size_t FEW_TIMERS = 64;

double secondsOf(clockid_t clock) {
    timespec time{};
    clock_gettime(clock, &time);
    return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) / 1e9;
}

double processTime() {  // goes on while the machine sleeps
    static const double start = secondsOf(CLOCK_BOOTTIME);
    return (secondsOf(CLOCK_BOOTTIME) - start) * 1000;
}

}  // namespace

struct Timer::State {
    Handler handler;
    double ms;
    bool repeats;
    std::uint64_t created;
    std::uint64_t scheduled = 0;  // 0: not waiting
};

// A timer's place in the queue. It counts only while the timer is still scheduled under this number.
struct Loop::Due {
    double at;
    std::uint64_t scheduled;
    Ref<Timer::State> timer;

    bool isAlive() const { return timer->scheduled == scheduled && !timer->handler.isDead(); }
    bool isLaterThan(const Due& other) const {
        // Equal times go by creation, so of two timers due together the one made first is called
        // first, even when it was restarted later.
        return std::pair(at, timer->created) > std::pair(other.at, other.timer->created);
    }
};

struct Loop::Sockets {
    boost::asio::io_context context{1};
    // Without this the context would stop as soon as it ran out of work, and later polls would run
    // nothing.
    boost::asio::executor_work_guard<boost::asio::io_context::executor_type> stayAwake{context.get_executor()};
};

void Timer::after(double ms, const Handler& handler) {
    cancel();
    *this = Loop::current().after(ms, handler);
}

void Timer::every(double ms, const Handler& handler) {
    cancel();
    *this = Loop::current().every(ms, handler);
}

void Timer::cancel() {
    if (state_) state_->scheduled = 0;
}

void Timer::restart() {
    if (state_) Loop::current().schedule(state_, now() + state_->ms);
}

bool Timer::running() const { return state_ && state_->scheduled && !state_->handler.isDead(); }

Loop::Loop(ClockKind clock)
    : previous_(std::exchange(currentLoop, this)), clock_(clock), sockets_(std::make_unique<Sockets>()) {
    unixStart_ = clock == ClockKind::JUMPING ? TEST_DATE : 0;
    running_ = true;  // who quits before run() is heard, too: a window may close while the game loads
    lastFrame_ = now();
    nextFrame_ = lastFrame_ + 1000 / frameRate_;
}

// Whoever goes may still ask for the time, a timer or a neighbour, so the loop answers until all have gone.
Loop::~Loop() {
    // Destructors may add timers, kept objects or shared ones again, so this repeats until all
    // three are empty. Each member is emptied before its old contents end, so such additions find
    // a usable container.
    while (!waiting_.empty() || !kept_.empty() || !shared_.empty()) {
        std::exchange(waiting_, {});
        std::exchange(kept_, {});
        if (!shared_.empty()) shared_.extract(shared_.begin());
    }
    // The context goes after the shared objects: the threads of Workers post into it, and their
    // pool joins them when it ends.
    sockets_ = nullptr;
    currentLoop = previous_;
}

Loop& Loop::current() {
    if (!currentLoop) throw std::logic_error("There is no loop.");
    return *currentLoop;
}

bool Loop::exists() { return currentLoop; }

double Loop::now() const { return clock_ == ClockKind::JUMPING ? jumped_ : processTime(); }

double Loop::unixTime() const {
    return clock_ == ClockKind::JUMPING ? unixStart_ + jumped_ / 1000 : secondsOf(CLOCK_REALTIME);
}

// unixTime() adds jumped_ again, so it is taken off here: after 5000 ms, setting 1000 stores 995.
void Loop::setUnixTime(double seconds) { unixStart_ = seconds - jumped_ / 1000; }

Timer Loop::after(double ms, const Handler& handler) {
    const auto timer = std::make_shared<Timer::State>(Timer::State{handler, ms, false, ++created_});
    schedule(timer, now() + ms);
    return Timer(timer);
}

Timer Loop::every(double ms, const Handler& handler) {
    // A period of 0 would hold a jumping clock at the same moment for ever, so it is at least 1
    // ms. The first call still comes after the ms asked for.
    const auto timer = std::make_shared<Timer::State>(Timer::State{handler, std::max(ms, 1.0), true, ++created_});
    schedule(timer, now() + ms);
    return Timer(timer);
}

// Cancelled timers would keep what they hold until they are due. They go whenever the queue has doubled.
void Loop::sweepTimers() {
    const auto dead = std::ranges::partition(waiting_, &Due::isAlive);
    // What they hold ends last: it may ask for new timers.
    const std::vector<Due> gone(std::move_iterator(dead.begin()), std::move_iterator(dead.end()));
    waiting_.erase(dead.begin(), dead.end());
    std::ranges::make_heap(waiting_, &Due::isLaterThan);
    // With 10 timers left the next sweep comes above 64 entries, with 100 left above 200.
    sweepAt_ = std::max(FEW_TIMERS, 2 * waiting_.size());
}

void Loop::schedule(const Ref<Timer::State>& timer, double due) {
    // The new number voids any older entry of this timer, which is how restart() moves a call
    // without searching the heap.
    timer->scheduled = ++scheduled_;
    // NaN compares false with everything and would break the heap's order, so it counts as due
    // now.
    waiting_.push_back({std::isnan(due) ? now() : due, timer->scheduled, timer});
    std::ranges::push_heap(waiting_, &Due::isLaterThan);
    if (waiting_.size() > sweepAt_) sweepTimers();
}

Signal<double>& Loop::atFrame(FrameStep step) { return frameSteps_[static_cast<std::size_t>(step)]; }

void Loop::runTimers() {
    const double time = now();
    // Everything due is taken out before the first handler runs. What a handler schedules waits
    // for a later turn, so a chain of after(0) cannot hold this one up.
    while (!waiting_.empty() && waiting_.front().at <= time) {
        std::ranges::pop_heap(waiting_, &Due::isLaterThan);
        due_.push_back(std::move(waiting_.back()));
        waiting_.pop_back();
    }
    sweepAt_ = std::min(sweepAt_, std::max(FEW_TIMERS, 2 * waiting_.size()));
    for (std::size_t i = 0; i < due_.size(); ++i) {
        const auto [at, scheduled, timer] = due_[i];
        // A handler called earlier in this turn may have cancelled or restarted this timer; its
        // number differs then.
        if (timer->scheduled != scheduled) continue;
        timer->scheduled = 0;
        if (timer->handler.isDead()) continue;
        // Scheduled before the call, so that the handler can cancel it. A small delay keeps the
        // beat, a gap of a period or more starts afresh: due at 100 with a period of 50, a turn at
        // 120 gives 150, but a turn at 170 gives 220.
        if (timer->repeats) schedule(timer, at + timer->ms > time ? at + timer->ms : time + timer->ms);
        guard([&] { timer->handler(); });
    }
    due_.clear();
}

void Loop::runFrame() {
    const double time = now(), seconds = (time - std::exchange(lastFrame_, time)) / 1000;
    const double pause = 1000 / (inBackground_ ? BACKGROUND_FRAME_RATE : frameRate_);
    nextFrame_ = nextFrame_ + pause > time ? nextFrame_ + pause : time + pause;
    for (Signal<double>& step : frameSteps_) {
        // Relies on DRAWING being the last FrameStep and on the array having exactly one signal
        // for each step.
        if (inBackground_ && &step == &frameSteps_.back()) break;  // nothing is drawn
        step.visit([&](const Handler& handler) { guard([&] { handler(seconds); }); });
    }
}

double Loop::nextMoment() const { return waiting_.empty() ? nextFrame_ : std::min(nextFrame_, waiting_.front().at); }

void Loop::turn() {
    // An exception from a handler leaves poll() early, so it is called again until it returns
    // normally and the other ready handlers have run.
    while (!guard([&] { sockets_->context.poll(); })) {}
    runTimers();
    if (now() >= nextFrame_) runFrame();
    std::exchange(kept_, {});
}

void Loop::run() {
    while (running_) {
        turn();
        const auto pause = std::chrono::duration<double, std::milli>(nextMoment() - now());
        // A quit() during the turn must not wait for the next moment. Arriving work ends the sleep
        // early.
        if (running_ && pause.count() > 0)
            guard([&] { sockets_->context.run_one_for(std::chrono::duration_cast<std::chrono::microseconds>(pause)); });
    }
    running_ = true;
}

void Loop::advance(double ms) {
    const double end = jumped_ + ms;
    // Moments up to and including the end get their turn, then the clock is set to the end itself.
    // From 0 at 60 frames a second, advance(10) runs no turn, as the first frame is due at 16.67.
    runUntil([&] { return nextMoment() > end; }, ms);
    jumped_ = end;
}

bool Loop::runUntil(const std::function<bool()>& test, double longestMs) {
    const double end = now() + longestMs;
    while (!test()) {
        const double next = nextMoment();
        if (next > end) return false;
        // An overdue timer has a moment in the past; the maximum keeps the clock from going back.
        if (clock_ == ClockKind::JUMPING) jumped_ = std::max(jumped_, next);
        else guard([&] { sockets_->context.run_one_for(std::chrono::milliseconds(1)); });
        turn();
    }
    return true;
}

struct Loop::Workers : Object {
    boost::asio::thread_pool threads{2};
};

// Begins and ends on the loop's thread, with all that its handler holds.
struct Loop::Work : Object {
    Work(std::function<Any()> slow, const Handler& asker) : task(std::move(slow)), done(asker) {}
    void end() {
        Any result;
        // What the task threw is thrown again by get(). The guard reports it, and the handler
        // still gets an empty result.
        loop::Loop::current().guard([&] { result = task.get_future().get(); });
        done(result);
    }
    std::packaged_task<Any()> task;
    Handler done;
};

void Loop::beside(std::function<Any()> slow, const Handler& done) {
    auto work = make<Work>(std::move(slow), done);
    const bool isAwaited = clock_ == ClockKind::JUMPING;
    // The result comes as a timer, and get() blocks there until the worker has finished, so the
    // moment of delivery does not depend on the speed of the threads.
    if (isAwaited) after(0, base::later([work] { work->end(); }));
    boost::asio::post(shared<Workers>().threads, [isAwaited, work, &back = sockets_->context]() mutable {
        work->task();
        // Moving the worker's reference into this post lets it go on the loop's thread, also when
        // the timer delivers the result.
        boost::asio::post(back, [isAwaited, work = std::move(work)] {
            if (!isAwaited) work->end();
        });
    });
}

boost::asio::io_context& Loop::sockets() { return sockets_->context; }

void Loop::report(const char* type, const char* text) noexcept {
    try {
        const std::string readable = base::typeText(type);
        const Value error = Value::map({{"name", readable}, {"message", text}});
        base::log("Loop", LogLevel::ERROR, "[UNCAUGHT EXCEPTION]", error, "\n[STACK TRACE]");
        onError_.dispatch(readable, text);
    } catch (...) {  // an error about an error ends here
    }
}

std::tm localDate(std::int64_t unixSeconds) {
    const std::time_t time = unixSeconds;
    std::tm date{};
    localtime_r(&time, &date);
    return date;
}

}  // namespace loop
