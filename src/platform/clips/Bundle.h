// A vector animation as the art tool packs it: an atlas, and timelines that move its pictures.
#pragma once

#include "platform/base/EventDispatcher.h"
#include "platform/gpu/Texture.h"

namespace clips {

enum class Ease { LINEAR, IN, OUT, IN_OUT, BOUNCE, HOLD };

// Where a part is from this frame on, and how it gets there from the key before.
struct Key {
    double frame = 1, x = 0, y = 0, scaleX = 1, scaleY = 1, rotation = 0, alpha = 1;
    bool visible = true;
    Ease ease = Ease::LINEAR;
};

struct Timeline;
struct Layer {
    std::string name;           // empty: nobody asks for it
    Ref<gpu::Texture> picture;  // or another timeline, or neither: a place for a live control
    Ref<const Timeline> timeline;
    std::vector<Key> keys;

    Key at(double frame) const;
};
struct Timeline {
    int frames = 1;
    double framesPerSecond = 24;
    std::vector<Layer> layers;  // from bottom to top
};

// Raises "complete" or "error", always on a later turn. A bundle from outside breaks nothing.
class Bundle : public EventDispatcher {
public:
    void convert(std::string bytes);
    std::size_t numTimelines() const { return timelines_.size(); }
    Ref<const Timeline> timeline(std::size_t index) const;  // none beyond the last

private:
    void read(Any unpacked);

    std::vector<Ref<const Timeline>> timelines_;
};

}  // namespace clips
