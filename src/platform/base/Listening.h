// What a view hears of the one table, player or row that it shows just now.
#pragma once

#include "platform/base/EventDispatcher.h"

namespace base {

class Listening {
public:
    struct To {
        std::string_view event;
        Handler handler;
    };

    // Ends what it heard before. The source may be empty, and may go at any time.
    void follow(const Ref<const EventDispatcher>& source, const std::vector<To>& listeners) {
        end();
        source_ = source;
        for (const auto& [event, handler] : listeners) {
            heard_.emplace_back(event, handler);
            if (source) source->addEventListener(event, handler);
        }
    }
    void end() {
        const auto source = source_.lock();
        for (const auto& [event, handler] : std::exchange(heard_, {}))
            if (source) source->removeEventListener(event, handler);
    }

private:
    std::weak_ptr<const EventDispatcher> source_;
    std::vector<std::pair<std::string, Handler>> heard_;
};

}  // namespace base

using base::Listening;
