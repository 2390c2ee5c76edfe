// A test that draws: the jumping clock, an offscreen GPU context and an empty stage.
#pragma once

#include <fstream>

#include "Fingers.h"
#include "platform/display/Capture.h"
#include "platform/display/Framework.h"
#include "platform/gpu/bitmap/Codec.h"

struct ScreenWorld : FingerWorld {
    explicit ScreenWorld(int width = 400, int height = 300) : FingerWorld(width, height) {
        display::Screen::current().open({.width = width, .height = height, .offscreen = true});
    }

    Ref<gpu::Bitmap> picture() {  // after everything is laid out
        advance(20);
        return display::capture(*stage);
    }
    static void save(const gpu::Bitmap& bitmap, const char* path) {  // to look at it
        std::ofstream(path, std::ios::binary) << gpu::encodePng(bitmap);
    }
};
