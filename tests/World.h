// What a test stands on: the loop with the jumping clock, which moves to the next due moment by itself.
#pragma once

#include "platform/loop/Loop.h"

struct World : testing::Test {
    Ref<loop::Loop> clock = make<loop::Loop>(loop::ClockKind::JUMPING);
    void advance(double ms) { clock->advance(ms); }
    bool runUntil(const std::function<bool()>& test) { return clock->runUntil(test); }
};
