// What a form is filled with: a colour or a gradient, which always spans the form.
#pragma once

#include "art/drawing/Palette.h"
#include "platform/base/Rectangle.h"

namespace art {

struct Paint {
    struct Stop {
        double at;
        Colour colour;
    };
    std::vector<Stop> stops;
    gpu::Point from = {0, 0}, to = {0, 1};  // 0 and 1 are the edges of the form
    double radius = 0;                      // above 0: from the point outwards

    Paint(const Colour& colour) : stops{{0, colour}} {}
    Paint(const Tone& tone) : stops{{0, tone.top}, {1, tone.bottom}} {}
    Paint(std::vector<Stop> stops, gpu::Point from, gpu::Point to) : stops(std::move(stops)), from(from), to(to) {}
    Paint(std::vector<Stop> stops, gpu::Point centre, double radius)
        : stops(std::move(stops)), from(centre), radius(radius) {}
};

inline Paint down(const Colour& top, const Colour& bottom) { return {{{0, top}, {1, bottom}}, {0, 0}, {0, 1}}; }
inline Paint across(const Colour& left, const Colour& right) { return {{{0, left}, {1, right}}, {0, 0}, {1, 0}}; }
inline Paint glow(const Colour& colour) {
    return {{{0, colour}, {0.5, colour.with(colour.alpha * 0.4)}, {1, colour.with(0)}}, {0.5, 0.5}, 0.5};
}

// What is raised: light on its upper edge, its own colour in the middle, shade at the foot.
inline Paint face(const Tone& tone) {
    const Colour gloss = tone.top.lighter(0.075);
    return {{{0, tone.top.lighter(tone.isLight ? 0.5 : 0.32)},
             {0.08, gloss},
             {0.3, gloss},
             {0.5, tone.top},
             {1, tone.bottom}},
            {0, 0},
            {0, 1}};
}

// The thin edge of what is raised, and of polished gold.
inline Paint rimLight(double alpha = 0.75) {
    return {{{0, {0xFFFFFF, alpha}}, {0.25, {0xFFFFFF, alpha * 0.24}}, {1, {0xFFFFFF, alpha * 0.13}}}, {0, 0}, {0, 1}};
}
inline Paint gilding() {
    return {{{0, 0xFFFBE0}, {0.12, 0xFFD05A}, {0.5, 0xE79A2C}, {0.86, 0xFFD98A}, {1, 0xA8611A}}, {0, 0}, {0, 1}};
}

// Lamp light. It holds hardly any blue, else it turns violet ground grey.
inline Paint warmth(double alpha) {
    return {
        {{0, {0xFFC05A, alpha}}, {0.3, {0xFFA43A, alpha * 0.6}}, {0.65, {0xE8782C, alpha * 0.2}}, {1, {0xC05A20, 0}}},
        {0.5, 0.5},
        0.5};
}

}  // namespace art
