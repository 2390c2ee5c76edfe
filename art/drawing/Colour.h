// A colour with its alpha, and the two ways in which light and shade change it.
#pragma once

namespace art {

// Channels run from 0 to 1 and are not multiplied by alpha. Nothing here clamps them, so a part
// outside 0 to 1 in the mixing methods can leave that range.
struct Colour {
    double red = 0, green = 0, blue = 0, alpha = 1;

    constexpr Colour() = default;
    // Not explicit, so a plain number such as 0xF8C45C serves as a colour: its red is 248 / 255,
    // about 0.97. Bits above the lower 24 are ignored.
    constexpr Colour(std::uint32_t rgb, double alpha = 1)
        : red((rgb >> 16 & 255) / 255.0), green((rgb >> 8 & 255) / 255.0), blue((rgb & 255) / 255.0), alpha(alpha) {}

    constexpr Colour with(double newAlpha) const {
        Colour colour = *this;
        colour.alpha = newAlpha;
        return colour;
    }
    constexpr Colour mixed(const Colour& other, double part) const {
        Colour colour;
        colour.red = red + (other.red - red) * part;
        colour.green = green + (other.green - green) * part;
        colour.blue = blue + (other.blue - blue) * part;
        colour.alpha = alpha + (other.alpha - alpha) * part;
        return colour;
    }
    // The white borrows this colour's alpha, so mixing leaves the alpha as it was.
    constexpr Colour lighter(double part) const { return mixed(Colour(0xFFFFFF, alpha), part); }
    constexpr Colour darker(double part) const { return mixed(Colour(0x000000, alpha), part); }
    bool operator==(const Colour&) const = default;
};

}  // namespace art
