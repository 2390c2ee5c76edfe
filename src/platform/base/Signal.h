// An event of its own type, for those who raise only one or raise it often.
#pragma once

#include "platform/base/HandlerList.h"

namespace base {

// Same rules as events: in the order of adding, an equal handler counts once, everything is allowed meanwhile.
template <class... Args> class Signal {
public:
    virtual ~Signal() = default;
    void add(const Handler& handler) const { handlers_.add({}, handler); }
    void once(const Handler& handler) const { handlers_.add({}, handler, true); }
    void remove(const Handler& handler) const { handlers_.remove({}, handler); }
    virtual void removeAll() const { handlers_.clear(); }
    bool isEmpty() const { return !handlers_.has({}); }
    void dispatch(const Args&... args) const { HandlerList(handlers_).call({}, args...); }
    // Calls through a visitor, for who must shield each handler from the failure of the one before.
    template <class Visitor> void visit(Visitor&& visitor) const {
        HandlerList(handlers_).visit({}, std::forward<Visitor>(visitor));
    }

private:
    HandlerList handlers_;
};

}  // namespace base

using base::Signal;
