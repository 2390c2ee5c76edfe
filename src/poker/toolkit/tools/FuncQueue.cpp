/*
 * Keeps calls in a deque and lets them go one at a time, driven by next() alone; adding an entry
 * starts nothing. step() takes the first entry whose guard agrees, later() holds it back for its
 * delay and run() carries it out. A plain call has to say next() when it is done, while run() says
 * it for the sync ones.
 */
#include "poker/toolkit/tools/FuncQueue.h"

#include "platform/base/Log.h"

namespace poker {

void FuncQueue::add(Entry entry, Place place) {
    if (place == HEAD) entries_.push_front(std::move(entry));
    else entries_.push_back(std::move(entry));
}

void FuncQueue::append(const Handler& call, double delay, Guard guard, Place place) {
    add({Kind::CALL, call, {}, delay, std::move(guard)}, place);
}
void FuncQueue::appendSync(const Handler& call, double delay, Guard guard, Place place) {
    add({Kind::SYNC, call, {}, delay, std::move(guard)}, place);
}
void FuncQueue::appendDelay(double delay, Guard guard, Place place) {
    add({Kind::SYNC, {}, {}, delay, std::move(guard)}, place);
}
void FuncQueue::appendPause(Guard guard, Place place) { add({Kind::PAUSE, {}, {}, 0, std::move(guard)}, place); }
void FuncQueue::appendTrace(std::string_view line, Place place) {
    appendSync(base::later([text = std::string(line)] { base::log("FuncQueue", LogLevel::DEBUG, text); }), 0, {},
               place);
}
void FuncQueue::appendMultiple(const FuncQueueGroup& group, double delay, Guard guard, Place place) {
    add({Kind::TOGETHER, {}, group, delay, std::move(guard)}, place);
}
void FuncQueue::appendQueue(const FuncQueueGroup& group, double delay, Guard guard, Place place) {
    add({Kind::SPLICE, {}, group, delay, std::move(guard)}, place);
}

// Entries that finish at once call next() from inside it: a loop, so that no chain is too long.
void FuncQueue::next() {
    // A nested call only raises the count and leaves the work to the outer loop: a sync entry
    // without delay makes it 2, the loop lowers it to 1 and goes round again.
    if (asked_++ > 0) return;
    // Keeps the queue alive if a handler drops the last other reference to it.
    const Ref<Object> kept = self(this);
    try {
        for (; asked_ > 0; --asked_) step();
    } catch (...) {
        // A count left above 0 would make each later next() return at once.
        asked_ = 0;
        throw;
    }
}

void FuncQueue::step() {
    // With three members running, the first two calls of next() lower this to 2 and 1, and the
    // third moves the queue on.
    if (awaited_ > 1) {
        --awaited_;
        waiting_ = true, paused_ = false;
        return;
    }
    awaited_ = 0;
    waiting_ = paused_ = false;
    while (!entries_.empty()) {
        Entry entry = std::move(entries_.front());
        entries_.pop_front();
        // Asked before the delay begins, so a skipped entry costs no time.
        if (entry.guard && !entry.guard()) continue;
        paused_ = entry.kind == Kind::PAUSE;
        if (paused_) return;
        waiting_ = true;
        const double delay = entry.delay;
        return later(delay, [this, entry = std::move(entry)] { run(entry); });
    }
}

void FuncQueue::later(double delay, std::function<void()> call) {
    if (delay <= 0) return call();
    // The calls hold a bare this, so a timer may run them only while the queue still lives.
    const std::weak_ptr<Object> queue = weak_from_this();
    std::erase_if(timers_, [](const loop::Timer& timer) { return !timer.running(); });
    timers_.push_back(loop::after(delay, base::later([queue, call = std::move(call)] {
                                      if (const auto kept = queue.lock()) call();
                                  })));
}

void FuncQueue::run(Entry entry) {
    if (entry.kind == Kind::TOGETHER) {
        // Set before the members start: in a delayed group, the next() of a sync member without
        // delay takes its step at once and reads this.
        awaited_ = entry.group.length();
        for (const FuncQueueGroup::Item& item : entry.group.getItems())
            later(item.delay, [this, item] { runMember(item); });
        return;
    }
    // Pushed from the last to the first, so that the members come up in their own order, before
    // all that was queued.
    if (entry.kind == Kind::SPLICE)
        for (auto item = entry.group.getItems().rbegin(); item != entry.group.getItems().rend(); ++item)
            entries_.push_front({item->sync ? Kind::SYNC : Kind::CALL, item->call, {}, item->delay, {}});
    entry.call();
    if (entry.kind != Kind::CALL) next();
}

void FuncQueue::runMember(const FuncQueueGroup::Item& item) {
    item.call();
    if (item.sync) next();
}

void FuncQueue::reset() {
    clear();
    for (loop::Timer& timer : timers_) timer.cancel();
    timers_.clear();
    awaited_ = 0;
    waiting_ = paused_ = false;
}

}  // namespace poker
