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

// Records a frame and draws it at its end, unless it equals the one before. A draw call ends only at a new clip
// rectangle and after sixteen different textures. Allocates nothing once it is warm.
class Batch {
public:
    void begin(int width, int height, Argb background);
    void setClip(const std::optional<Rectangle>& clip);
    void add(const Texture& texture, const Corners& corners, const Paint& paint);
    bool end();                          // into the window, or what a capture has bound; false: nothing has changed
    void forget() { drawn_.width = 0; }  // what was drawn is gone: the next frame counts as new
    int drawCalls() const { return static_cast<int>(drawn_.calls.size()); }

private:
    struct Vertex {
        float x, y, u, v, q;
        std::uint32_t colour;
        float unit;
        bool operator==(const Vertex&) const = default;
    };
    struct Used {
        std::uint64_t pixels;  // OpenGL's names are given anew, these numbers are not
        bool smooth;
        bool operator==(const Used&) const = default;
    };
    struct Call {
        std::optional<Rectangle> clip;
        std::size_t textures, vertices;  // its first ones
        bool operator==(const Call&) const = default;
    };
    struct Frame {
        int width = 0, height = 0;
        Argb background = 0;
        std::vector<Call> calls;
        std::vector<Used> textures;
        std::vector<Vertex> vertices;
        bool operator==(const Frame&) const = default;
    };
    void startCall() { frame_.calls.push_back({clip_, frame_.textures.size(), frame_.vertices.size()}); }
    std::size_t unitOf(const Texture& texture, bool smooth);
    void draw() const;

    Frame frame_, drawn_;
    std::vector<Ref<TexturePage>> pages_;  // of this frame's textures; their last owner may go before they are drawn
    std::optional<Rectangle> clip_;
};

}  // namespace gpu
