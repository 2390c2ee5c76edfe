// The world of the tests, for benchmarks.
#pragma once

#include <gtest/gtest.h>

#include "Allocations.h"
#include "GameWorld.h"

struct Game : GameWorld {
    using GameWorld::GameWorld;
    void TestBody() override {}
};
