// The two things that hold one start of the game together: its services and its event bus.
#pragma once

#include "platform/base/EventDispatcher.h"
#include "platform/base/Injector.h"
#include "platform/loop/Loop.h"

namespace poker {

class Context {
public:
    static Injector& injector() { return *slots().injector; }
    // Carries the names of GlobalEvents and no others.
    static EventDispatcher& eventDispatcher() { return *slots().eventDispatcher; }
    // The start before lives on until the turn ends: a restart is asked for from within it.
    static void begin(const Ref<Injector>& injector, const Ref<EventDispatcher>& eventDispatcher) {
        Injector::setCurrent(injector.get());
        loop::Loop::current().keepUntilTurnEnds(std::exchange(slots().injector, injector));
        loop::Loop::current().keepUntilTurnEnds(std::exchange(slots().eventDispatcher, eventDispatcher));
    }

private:
    struct Slots : Object {  // end with the loop: services need it to the last
        Ref<Injector> injector;
        Ref<EventDispatcher> eventDispatcher;
    };
    static Slots& slots() { return loop::shared<Slots>(); }
};

constexpr bool hasFlag(std::uint32_t set, std::uint32_t flag) { return (set & flag) == flag; }

}  // namespace poker
