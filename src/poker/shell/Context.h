// The two things that hold one start of the game together: its services and its event bus.
#pragma once

#include "platform/base/EventDispatcher.h"
#include "platform/base/Injector.h"

namespace poker {

struct Context {
    static Injector& injector() { return *slots().first; }
    static EventDispatcher& eventDispatcher() {
        return *slots().second;
    }  // carries the names of GlobalEvents, no others
    static void begin(Ref<Injector> injector, Ref<EventDispatcher> eventDispatcher) {
        Injector::setCurrent(injector.get());
        slots() = {std::move(injector), std::move(eventDispatcher)};
    }

private:
    using Slots = std::pair<Ref<Injector>, Ref<EventDispatcher>>;
    static Slots& slots() {
        static Slots both;
        return both;
    }
};

constexpr bool hasFlag(std::uint32_t set, std::uint32_t flag) { return (set & flag) == flag; }

}  // namespace poker
