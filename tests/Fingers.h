// A stage without a window, and fingers that touch it.
#pragma once

#include "World.h"
#include "platform/device/Application.h"
#include "platform/display/Screen.h"

// Puts a stage of the given size on the current screen for the length of a test and takes it off
// again at the end. Touches all come from one finger, and each moves the world on by 17, so that a
// gesture takes time; tap and drag are built from such touches.
struct FingerWorld : World {
    Ref<display::Stage> stage;

    explicit FingerWorld(int width = 1000, int height = 600) : stage(make<display::Stage>(width, height)) {
        display::Screen::current().setStage(stage);
    }
    ~FingerWorld() override { display::Screen::current().setStage(nullptr); }

    void touch(display::TouchPhase phase, double x, double y) {
        display::Screen::current().touches().add({1, phase, {x, y}});
        advance(17);
    }
    void tap(double x, double y) {
        touch(display::TouchPhase::BEGAN, x, y);
        touch(display::TouchPhase::ENDED, x, y);
    }
    void drag(display::Point from, display::Point to) {  // slow enough not to throw anything
        touch(display::TouchPhase::BEGAN, from.x, from.y);
        // Ten equal steps, the last exactly at the end: from 0 to 100 they go to 10, 20 and so on
        // up to 100. The finger then lifts without moving further.
        for (int i = 1; i <= 10; ++i)
            touch(display::TouchPhase::MOVED, from.x + (to.x - from.x) * i / 10, from.y + (to.y - from.y) * i / 10);
        advance(500);
        touch(display::TouchPhase::ENDED, to.x, to.y);
    }
};

// Writes down what it hears.
struct Diary : Object {
    // Event types in the order heard, with a blank after each, as "ready ready ".
    std::string lines;
    void write(Event& event) { lines += event.type + " "; }
    void listen(const EventDispatcher& source, std::initializer_list<std::string_view> types) {
        for (const std::string_view type : types) source.addEventListener(type, on(this, &Diary::write));
    }
};
