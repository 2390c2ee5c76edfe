// The one thread's event loop: timers, frames, and whatever arrives. Everything that happens later comes from here,
// and nobody else reads a clock.
#pragma once

#include "platform/base/Injector.h"
#include "platform/base/Signal.h"

namespace boost::asio {
class io_context;
}

namespace loop {

// The steps of one displayed frame, in this order. Each room joins its own with atFrame().
enum class FrameStep { INPUT, SIGNAL, ENTER_FRAME, MOTION, VALIDATION, DRAWING };
enum class ClockKind { REAL, JUMPING };  // the second moves to the next due moment by itself, for tests

// A call that is due once or again and again. Dropping it does not cancel the call.
class Timer {
public:
    struct State;
    Timer() = default;
    explicit Timer(Ref<State> state) : state_(std::move(state)) {}
    void after(double ms, const Handler& handler);  // in place of the call that it waited for
    void every(double ms, const Handler& handler);
    void cancel();   // also when it is already due in this turn
    void restart();  // the full time again, whether it still runs or not
    bool running() const;

private:
    Ref<State> state_;
};

class Loop : public Object {
public:
    explicit Loop(ClockKind clock = ClockKind::REAL);
    ~Loop() override;
    static Loop& current();  // the youngest one
    static bool exists();    // for who may outlive it

    double now() const;                // milliseconds since the start, asleep ones too
    double unixTime() const;           // seconds
    void setUnixTime(double seconds);  // jumping clock only

    Timer after(double ms, const Handler& handler);  // a later turn, however short
    Timer every(double ms, const Handler& handler);  // after a long gap one call, not a burst

    // The seconds since the last frame, however many.
    Signal<double>& atFrame(FrameStep step);
    void setFrameRate(double perSecond) { frameRate_ = std::clamp(perSecond, 1.0, 60.0); }  // counters count frames
    void setInBackground(bool inBackground) { inBackground_ = inBackground; }  // nothing is drawn; ten frames a second

    // What leaves a callback is logged and told here with its type and text; the loop goes on.
    Signal<std::string, std::string>& onError() { return onError_; }
    template <class Function> bool guard(Function&& function) noexcept {
        try {
            function();
            return true;
        } catch (const std::exception& error) {
            report(typeid(error).name(), error.what());
        } catch (...) {
            report("", "Unknown exception");
        }
        return false;
    }

    // One object of its kind for the life of this loop: the main clock, the mixer, the cache of finished texts.
    template <std::derived_from<Object> T> T& shared() {
        Ref<Object>& object = shared_[base::Injector::key<T>];
        if (!object) {
            object = std::make_shared<T>();
            object->init();
        }
        return static_cast<T&>(*object);
    }
    // Who keeps lists for the whole process empties them when the display tree is thrown away.
    Signal<>& atDispose() { return atDispose_; }
    // A restart in place runs inside a callback of the world that it replaces.
    void keepUntilTurnEnds(std::shared_ptr<void> object) { kept_.push_back(std::move(object)); }

    // Slow work on one of two threads: it gets bytes and values, never an object of the game, and writes no log. The
    // handler gets the result on a later turn, for which the jumping clock waits; nothing, when the work failed.
    void beside(std::function<Any()> work, const Handler& done);

    void run();
    void quit() { running_ = false; }
    void advance(double ms);  // jumping clock only, like runUntil()
    // Goes on until the test holds. False when it does not within the time.
    bool runUntil(const std::function<bool()>& test, double longestMs = 600000);

    boost::asio::io_context& sockets();

private:
    struct Due;
    struct Work;
    struct Workers;
    struct Sockets;
    friend class Timer;

    void schedule(const Ref<Timer::State>& timer, double due);
    void sweepTimers();
    void turn();
    void runTimers();
    void runFrame();
    double nextMoment() const;
    void report(const char* type, const char* text) noexcept;

    Loop* previous_;
    ClockKind clock_;
    double jumped_ = 0, unixStart_ = 0;
    std::unique_ptr<Sockets> sockets_;
    std::vector<Due> waiting_, due_;
    std::size_t sweepAt_ = 0;
    std::uint64_t created_ = 0, scheduled_ = 0;
    std::array<Signal<double>, 6> frameSteps_;
    double frameRate_ = 60, lastFrame_ = 0, nextFrame_ = 0;
    bool inBackground_ = false, running_ = false;
    Signal<std::string, std::string> onError_;
    Signal<> atDispose_;
    std::vector<std::shared_ptr<void>> kept_;
    std::map<base::Injector::Key, Ref<Object>> shared_;
};

inline double now() { return Loop::current().now(); }
inline double unixTime() { return Loop::current().unixTime(); }
std::tm localDate(std::int64_t unixSeconds);
inline Timer after(double ms, const Handler& handler) { return Loop::current().after(ms, handler); }
inline Timer every(double ms, const Handler& handler) { return Loop::current().every(ms, handler); }
inline Signal<double>& atFrame(FrameStep step) { return Loop::current().atFrame(step); }
inline Signal<double>& frame() { return atFrame(FrameStep::SIGNAL); }
template <std::derived_from<Object> T> T& shared() { return Loop::current().shared<T>(); }

}  // namespace loop
