/*
 * Converts hue, saturation and brightness into a packed colour with zero alpha. Without saturation
 * the hue is ignored and all three parts get the same value.
 */
#include "poker/toolkit/format/Colours.h"

#include "platform/base/Numbers.h"

namespace poker {

std::uint32_t HSBtoRGB(int hue, int saturation, int brightness) {
    if (saturation == 0) {
        const int grey = static_cast<int>(brightness * 2.55);
        return rgb(grey, grey, grey);
    }
    const double most = brightness * 0.01 * 255, least = most * (1 - saturation * 0.01);
    // Each part follows the same curve, a third of the circle apart.
    const auto part = [&](int turned) {
        const double place = std::fmod(hue + turned, 360) / 60;
        // Over the circle a part rises for one sixth, stays full for two, falls for one and rests
        // for two. Hue 120 puts green at place 2, red at 4 and blue at 0, which is pure green.
        const double share = place < 1 ? place : place < 3 ? 1 : place < 4 ? 4 - place : 0;
        return static_cast<int>(std::clamp(base::roundHalfUp(least + (most - least) * share), 0.0, 255.0));
    };
    return rgb(part(120), part(0), part(240));
}

}  // namespace poker
