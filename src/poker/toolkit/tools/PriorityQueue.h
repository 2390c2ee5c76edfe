// What matters most comes first; equals come in the order of adding.
#pragma once

namespace poker {

template <class T> class PriorityQueue {
public:
    struct Entry {
        T object;
        int priority;
    };
    void add(T object, int priority) {
        const auto place =
            std::ranges::find_if(entries_, [&](const Entry& entry) { return entry.priority < priority; });
        entries_.insert(place, {std::move(object), priority});
    }
    std::optional<Entry> pop() {
        if (entries_.empty()) return {};
        Entry first = std::move(entries_.front());
        entries_.pop_front();
        return first;
    }
    std::size_t length() const { return entries_.size(); }
    void clear() { entries_.clear(); }

private:
    std::deque<Entry> entries_;  // the highest first
};

}  // namespace poker
