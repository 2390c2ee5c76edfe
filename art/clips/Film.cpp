/*
 * Turns a film into a zip with an atlas of its pictures and a JSON description of its timelines.
 * Pictures are drawn at once when they are added, while layers refer to them by name and are
 * checked only in write. Nested timelines are referred to by number, which is their order of
 * creation. They lie in a deque, so a reference from timeline() stays good while more are added.
 */
#include "art/clips/Film.h"

#include "art/textures/Atlas.h"
#include "platform/base/Value.h"

#include <zip.h>

#include <filesystem>

namespace art {

namespace fs = std::filesystem;

void Film::picture(const std::string& name, double width, double height, const Canvas::Drawing& draw, double detail) {
    Canvas canvas(width, height, detail);
    draw(canvas);
    sprites_.push_back({name, canvas.picture(), detail});
}

// Scales are those of the stage, so that a picture may have any number of pixels.
static Value describeKeys(const Keys& keys, double detail) {
    Value list = Value::list();
    for (const Key& key : keys) {
        Value described = Value::map({{"f", key.f}});
        const auto set = [&](const char* name, const Key::Maybe& value, double factor = 1) {
            // Rounded to thousandths after the factor is applied, so a scale of 1 at detail 0.6 is
            // written as 1.667.
            if (value) described.set(name, std::round(*value * factor * 1000) / 1000);
        };
        // At detail 0.5 a picture has half the pixels, so its scales are doubled. A first key
        // without any scale must then be given one, here 2, or the picture would stand at its size
        // in pixels. Later keys may leave it out, since it stays.
        const bool isFirst = list.size() == 0, hasScale = key.s || key.sx || key.sy;
        set("x", key.x), set("y", key.y);
        set("s", isFirst && detail != 1 && !hasScale ? 1 : key.s, 1 / detail);
        set("sx", key.sx, 1 / detail), set("sy", key.sy, 1 / detail);
        set("r", key.r), set("a", key.a);
        if (key.v) described.set("v", *key.v);
        if (!key.ease.empty()) described.set("ease", key.ease);
        list.add(described);
    }
    return list;
}

std::string Film::describe() const {
    Value timelines = Value::list();
    for (const Timeline& timeline : timelines_) {
        Value layers = Value::list();
        for (const auto& [name, picture, nested, keys] : timeline.layers_) {
            Value layer = Value::map();
            double detail = 1;
            if (!name.empty()) layer.set("name", name);
            if (!picture.empty()) {
                const auto sprite = std::ranges::find(sprites_, picture, &Sprite::name);
                // A layer with a misspelt picture name is accepted by show and stops the film
                // here.
                if (sprite == sprites_.end()) throw std::logic_error("No such picture: " + picture);
                detail = sprite->detail;
                layer.set("picture", picture);
            }
            // -1 stands for no timeline. A layer with neither picture nor timeline has just a name
            // and keys.
            if (nested >= 0) layer.set("timeline", nested);
            layer.set("keys", describeKeys(keys, detail));
            layers.add(layer);
        }
        timelines.add(Value::map({{"frames", timeline.frames_}, {"layers", layers}}));
    }
    return Value::map({{"fps", 24}, {"timelines", timelines}}).write();
}

static void add(zip_t* archive, const char* name, zip_source_t* source) {
    constexpr std::uint16_t FIRST_DAY = 1 << 5 | 1;  // of 1980: the same bytes at any time
    const zip_int64_t index = zip_file_add(archive, name, source, 0);
    // The index is tested first, because a negative one must not reach the cast to an unsigned
    // number.
    if (index < 0 || zip_file_set_dostime(archive, static_cast<zip_uint64_t>(index), 0, FIRST_DAY, 0))
        throw std::runtime_error(zip_strerror(archive));
}

void Film::write(const std::string& file) const {
    std::vector<NamedPicture> pictures;
    for (const Sprite& sprite : sprites_) pictures.push_back({sprite.name, sprite.picture});
    const fs::path parts = file + ".parts";
    fs::create_directories(parts);
    // Leaves clip.png and clip.xml in the folder, from which they are packed below.
    writeAtlas(std::move(pictures), parts, "clip");

    // libzip reads its sources only in zip_close, so this string and the folder of parts must last
    // until then.
    const std::string description = describe();
    zip_t* archive = zip_open(file.c_str(), ZIP_CREATE | ZIP_TRUNCATE, nullptr);
    if (!archive) throw std::runtime_error("Cannot be written: " + file);
    add(archive, "clip.json", zip_source_buffer(archive, description.data(), description.size(), 0));
    for (const char* name : {"clip.png", "clip.xml"})
        add(archive, name, zip_source_file(archive, (parts / name).c_str(), 0, -1));
    if (zip_close(archive)) throw std::runtime_error("Cannot be written: " + file);
    fs::remove_all(parts);
}

}  // namespace art
