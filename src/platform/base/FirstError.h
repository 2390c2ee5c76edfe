// For who calls several in turn and owes each of them the call.
#pragma once

#include <exception>

namespace base {

// A step that fails stops none after it. The first error goes on to the caller at the end, the others to the log.
class FirstError {
public:
    template <class Step> void guard(Step&& step) {
        try {
            step();
        } catch (...) {
            if (error_) logOther();
            else error_ = std::current_exception();
        }
    }
    void passOn() const {
        if (error_) std::rethrow_exception(error_);
    }

private:
    static void logOther() noexcept;  // the one that is being caught

    std::exception_ptr error_;
};

}  // namespace base
