// A result that comes later, once.
#pragma once

#include "platform/base/Signal.h"

namespace base {

// Completes with a result, fails with an error or is cancelled; later outcomes are ignored. Handlers get the promise.
// One that is added after the outcome runs at once. Cancelled calls nobody.
template <class T> class Promise : public Object {
public:
    void complete(T value = {}) {
        if (!settle(State::COMPLETE)) return;
        value_ = std::move(value);
        done_.dispatch(self(this));
    }
    void fail(std::string reason) {
        if (!settle(State::FAILED)) return;
        error_ = std::move(reason);
        failed_.dispatch(self(this));
    }
    void cancel() { settle(State::CANCELLED); }

    void then(const Handler& done, const Handler& failed = {}) {
        if (state_ == State::COMPLETE) done(self(this));
        if (state_ == State::FAILED) failed(self(this));
        if (state_ != State::WAITING) return;
        done_.add(done);
        failed_.add(failed);
    }

    bool isComplete() const { return state_ == State::COMPLETE; }
    bool isFailed() const { return state_ == State::FAILED; }
    bool isCancelled() const { return state_ == State::CANCELLED; }
    const T& result() const { return value_; }
    const std::string& error() const { return error_; }

private:
    enum class State { WAITING, COMPLETE, FAILED, CANCELLED };
    bool settle(State outcome) { return state_ == State::WAITING && ((state_ = outcome), true); }

    State state_ = State::WAITING;
    T value_{};
    std::string error_;
    Signal<Ref<Object>> done_, failed_;
};

}  // namespace base

using base::Promise;
