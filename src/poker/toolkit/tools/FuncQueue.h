// Calls one after the other, each of which may finish later than it returns.
#pragma once

#include "platform/loop/Loop.h"

namespace poker {

// What runs side by side, or is spliced into a queue.
class FuncQueueGroup {
public:
    struct Item {
        Handler call;
        double delay = 0;
        bool sync = false;  // finished when it returns; the others say next() themselves
    };
    void append(const Handler& call, double delay = 0) { items_.push_back({call, delay, false}); }
    void appendSync(const Handler& call, double delay = 0) { items_.push_back({call, delay, true}); }
    void prepend(const Handler& call, double delay = 0) { items_.insert(items_.begin(), {call, delay, false}); }
    void prependSync(const Handler& call, double delay = 0) { items_.insert(items_.begin(), {call, delay, true}); }
    void clear() { items_.clear(); }
    const std::vector<Item>& getItems() const { return items_; }
    std::size_t length() const { return items_.size(); }

private:
    std::vector<Item> items_;
};

// Goes on only when somebody calls next(): that starts it, and ends a running entry.
class FuncQueue : public Object {
public:
    using Guard = std::function<bool()>;  // asked when the entry comes up; false skips it
    enum Place { TAIL, HEAD };

    void append(const Handler& call, double delay = 0, Guard guard = {}, Place place = TAIL);
    void appendSync(const Handler& call, double delay = 0, Guard guard = {}, Place place = TAIL);
    void appendDelay(double delay, Guard guard = {}, Place place = TAIL);
    void appendPause(Guard guard = {}, Place place = TAIL);       // until next() is called
    void appendTrace(std::string_view line, Place place = TAIL);  // into the log
    void appendMultiple(const FuncQueueGroup& group, double delay = 0, Guard guard = {},
                        Place place = TAIL);  // side by side
    void appendQueue(const FuncQueueGroup& group, double delay = 0, Guard guard = {}, Place place = TAIL);  // in front

    void next();
    void clear() { entries_.clear(); }  // what already runs goes on
    void reset();                       // delayed calls too
    std::size_t length() const { return entries_.size(); }
    bool isWaitingResponse() const { return waiting_; }
    bool paused() const { return paused_; }

private:
    enum class Kind { CALL, SYNC, PAUSE, TOGETHER, SPLICE };
    struct Entry {
        Kind kind;
        Handler call;
        FuncQueueGroup group;
        double delay;
        Guard guard;
    };
    void add(Entry entry, Place place);
    void step();
    void run(Entry entry);
    void runMember(const FuncQueueGroup::Item& item);
    void later(double delay, std::function<void()> call);

    std::deque<Entry> entries_;
    std::vector<loop::Timer> timers_;
    std::size_t awaited_ = 0;  // members of a running group
    int asked_ = 0;            // calls of next() that came during next()
    bool waiting_ = false, paused_ = false;
};

}  // namespace poker
