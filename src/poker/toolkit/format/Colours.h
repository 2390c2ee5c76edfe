// Colours by their parts.
#pragma once

namespace poker {

// The shift binds before the mask, here and in the three below.
constexpr int getAlpha(std::uint32_t colour) { return static_cast<int>(colour >> 24 & 255); }
constexpr int getRed(std::uint32_t colour) { return static_cast<int>(colour >> 16 & 255); }
constexpr int getGreen(std::uint32_t colour) { return static_cast<int>(colour >> 8 & 255); }
constexpr int getBlue(std::uint32_t colour) { return static_cast<int>(colour & 255); }
// Parts outside 0 to 255 spill into their neighbours.
constexpr std::uint32_t argb(int alpha, int red, int green, int blue) {
    // Each part is cast before its shift, so an alpha of 128 or more reaches the top bit as
    // unsigned arithmetic.
    return static_cast<std::uint32_t>(alpha) << 24 | static_cast<std::uint32_t>(red) << 16 |
           static_cast<std::uint32_t>(green) << 8 | static_cast<std::uint32_t>(blue);
}
// Alpha is zero, not opaque; use argb where the top byte counts.
constexpr std::uint32_t rgb(int red, int green, int blue) { return argb(0, red, green, blue); }

// The alpha of both colours is dropped. The ratio is not clamped, so keep it between 0 and 1 or
// parts may leave their range.
constexpr std::uint32_t interpolateRGB(std::uint32_t from, std::uint32_t to, double ratio) {
    const auto part = [&](int (*get)(std::uint32_t)) {
        // The cast cuts the fraction: halfway from 0x000000 to 0xFF8000 is 0x7F4000, as 127.5
        // becomes 127.
        return static_cast<int>(get(from) + (get(to) - get(from)) * ratio);
    };
    return rgb(part(getRed), part(getGreen), part(getBlue));
}
std::uint32_t HSBtoRGB(int hue, int saturation, int brightness);  // 0 to 360, and percents

}  // namespace poker
