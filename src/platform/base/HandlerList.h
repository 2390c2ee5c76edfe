// Handlers in the order of listening, each under a name. What events and signals have in common.
#pragma once

#include "platform/base/FirstError.h"
#include "platform/base/Handler.h"

namespace base {

// While it calls them, handlers may join, leave, call again and free the owner of the list. All are called, also when
// one fails; then the first error goes on to the caller.
class HandlerList {
public:
    void add(std::string_view name, const Handler& handler, bool once = false) const {
        if (entries_.use_count() == 1)  // nobody is calling
            std::erase_if(*entries_, [](const Entry& entry) { return entry.handler.isDead(); });
        if (!find(name, handler)) entries_->push_back({std::string(name), handler, once});
    }

    void remove(std::string_view name, const Handler& handler) const {
        if (Entry* entry = find(name, handler)) entry->handler = {};  // the empty place goes at a later add
    }

    void removeAll(std::string_view name) const {
        for (Entry& entry : *entries_)
            if (entry.name == name) entry.handler = {};
    }

    void clear() const {
        for (Entry& entry : *entries_) entry.handler = {};
    }

    bool has(std::string_view name) const {
        return std::ranges::any_of(*entries_, [&](const Entry& e) { return e.name == name && !e.handler.isDead(); });
    }

    template <class... Args> void call(std::string_view name, const Args&... args) const {
        visit(name, [&](const Handler& handler) { handler(args...); });
    }

    template <class Visitor> void visit(std::string_view name, Visitor&& visitor) const {
        const auto entries = entries_;
        FirstError error;
        for (std::size_t i = 0, end = entries->size(); i < end; ++i) {  // who joins now hears the next call
            if ((*entries)[i].name != name) continue;
            const Handler handler =
                (*entries)[i].once ? std::exchange((*entries)[i].handler, {}) : (*entries)[i].handler;
            error.guard([&] { visitor(handler); });
        }
        error.passOn();
    }

private:
    struct Entry {
        std::string name;
        Handler handler;
        bool once;
    };
    Entry* find(std::string_view name, const Handler& handler) const {
        const auto same = [&](const Entry& entry) { return entry.name == name && entry.handler == handler; };
        const auto found = std::ranges::find_if(*entries_, same);
        return found == entries_->end() ? nullptr : &*found;
    }

    Ref<std::vector<Entry>> entries_ = std::make_shared<std::vector<Entry>>();
};

}  // namespace base
