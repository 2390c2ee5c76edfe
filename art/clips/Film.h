// An animation while it is made: its pictures, and timelines that move them. The game's clip player plays the result.
#pragma once

#include "art/drawing/Canvas.h"

namespace art {

// From this frame on; what is not given stays as it was. The ease tells how it gets here from the key before: linear,
// in, out, inOut, bounce or hold.
struct Key {
    using Maybe = std::optional<double>;
    int f = 1;
    Maybe x = {}, y = {}, s = {}, sx = {}, sy = {}, r = {}, a = {};
    std::optional<bool> v = {};
    std::string_view ease = {};
};
using Keys = std::vector<Key>;

class Timeline {
public:
    explicit Timeline(int frames) : frames_(frames) {}

    // Layers, from bottom to top. A picture has its middle at the place of its keys.
    void show(const std::string& picture, Keys keys) { layers_.push_back({"", picture, -1, std::move(keys)}); }
    void play(int timeline, Keys keys, const std::string& name = "") {
        layers_.push_back({name, "", timeline, std::move(keys)});
    }
    void carry(const std::string& name, Keys keys) { layers_.push_back({name, "", -1, std::move(keys)}); }  // a control

private:
    friend class Film;
    struct Layer {
        std::string name, picture;
        int timeline;
        Keys keys;
    };
    int frames_;
    std::vector<Layer> layers_;
};

class Film {
public:
    // Soft pictures need fewer pixels than one for each unit of the stage, sharp ones sometimes more.
    void picture(const std::string& name, double width, double height, const Canvas::Drawing& draw, double detail = 1);
    Timeline& timeline(int frames) { return timelines_.emplace_back(frames); }  // counted from 0

    void write(const std::string& file) const;  // as a zip

private:
    struct Sprite {
        std::string name;
        Picture picture;
        double detail;
    };
    std::string describe() const;

    std::vector<Sprite> sprites_;
    std::deque<Timeline> timelines_;
};

}  // namespace art
