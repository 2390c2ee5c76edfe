// Textured quads in drawing order, as few draw calls as they need.
#pragma once

#include "platform/base/Matrix.h"
#include "platform/gpu/Texture.h"

namespace gpu {

struct Corner {
    Point position;     // in pixels of the target
    Point coordinates;  // within the texture, 0 to 1
    double depth = 1;   // divides the coordinates: a card that turns in perspective keeps its picture straight
};
using Corners = std::array<Corner, 4>;  // top left, top right, bottom left, bottom right

inline Corners cornersOf(const Rectangle& box) {  // showing a whole texture
    return {{{{box.x, box.y}, {0, 0}},
             {{box.right(), box.y}, {1, 0}},
             {{box.x, box.bottom()}, {0, 1}},
             {{box.right(), box.bottom()}, {1, 1}}}};
}

struct Paint {
    std::uint32_t tint = 0xFFFFFF;
    double alpha = 1;
    bool smooth = true;
    bool operator==(const Paint&) const = default;
};

// Breaks only at a new clip rectangle and after sixteen different textures. Allocates nothing once it is warm.
class Batch {
public:
    void begin(int width, int height, Argb background);  // the window, or what a capture has bound
    void setClip(const std::optional<Rectangle>& clip);
    void add(const Texture& texture, const Corners& corners, const Paint& paint);
    void end();
    int drawCalls() const { return drawCalls_; }  // since begin()

private:
    struct Vertex {
        float x, y, u, v, q;
        std::uint32_t colour;
        float unit;
    };
    struct Bound {
        unsigned handle;
        bool smooth;
        bool operator==(const Bound&) const = default;
    };
    std::size_t unitOf(const Texture& texture, bool smooth);
    void applyClip() const;
    void flush();

    int width_ = 0, height_ = 0;
    bool isWindow_ = true;
    std::vector<Vertex> vertices_;
    std::vector<Bound> bound_;
    std::vector<Ref<TexturePage>> pages_;  // of this frame; their last owner may go before they are drawn
    std::optional<Rectangle> clip_;
    int drawCalls_ = 0;
};

}  // namespace gpu
