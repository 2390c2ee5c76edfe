/*
 * Turns the bytes of a packed animation into timelines of keyed layers, and works out where a
 * layer stands between two keys. convert() has the unzipping, parsing and picture decoding done
 * beside the loop; the result comes to read(), which cuts the atlas into textures and builds the
 * timelines. A failure in the first half travels as text in the error field, one in the second as
 * BrokenBundle, and both end in read() as a log line and "error". The old timelines are replaced
 * only once all the new ones are built, so a failed bundle leaves them in place.
 */
#include "platform/clips/Bundle.h"

#include "platform/base/Convert.h"
#include "platform/base/Log.h"
#include "platform/files/Zip.h"
#include "platform/gpu/assets/Atlas.h"
#include "platform/gpu/bitmap/Codec.h"
#include "platform/loop/Loop.h"
#include "platform/motion/Tween.h"

namespace clips {

namespace {

constexpr std::size_t MOST_PARTS = 5000;  // of one timeline with all that it holds

struct BrokenBundle : std::runtime_error {
    using runtime_error::runtime_error;
};

using Pictures = std::map<std::string, Ref<gpu::Texture>, std::less<>>;

// What is read beside the game: most of the time goes into the picture.
struct Unpacked {
    std::string error = {};
    Value description = {};
    Ref<const gpu::Atlas> atlas = {};
    Ref<const gpu::GpuPixels> pixels = {};
    std::string picture = {};  // the pixels are made again from it
};

// A return with a text alone fills the first field, error, and leaves the pointers null. read()
// therefore looks at error before it touches anything else.
Unpacked unpack(const std::string& bytes) {
    const auto files = files::readZip(bytes);
    if (!files || !files->contains("clip.json") || !files->contains("clip.png") || !files->contains("clip.xml"))
        return {"The archive is broken or lacks a file."};
    const auto description = Value::tryParse(files->at("clip.json"));
    if (!description) return {"The description is no JSON."};
    const Ref<const gpu::Atlas> atlas = gpu::readAtlas("clip", files->at("clip.xml"));
    const Ref<const gpu::GpuPixels> pixels = gpu::decodeForGpu(files->at("clip.png"));
    if (!atlas || !pixels) return {"The atlas cannot be read."};
    return {{}, *description, atlas, pixels, files->at("clip.png")};
}

Pictures cutOut(const Unpacked& unpacked) {
    const gpu::GpuPixels& pixels = *unpacked.pixels;
    // The function holds its own copy of the packed picture, because the texture page can outlive
    // the unpacked data.
    const auto again = [picture = unpacked.picture] { return gpu::decodePicture(picture); };
    const auto page = make<gpu::Texture>(make<gpu::TexturePage>(pixels.width, pixels.height, again, unpacked.pixels));
    Pictures pictures;
    // A name that comes twice keeps the later region.
    for (const auto& [name, box, scale] : unpacked.atlas->regions)
        if (!(pictures[name] = page->picture(box, scale))) throw BrokenBundle("A region lies outside the atlas.");
    return pictures;
}

// The place in NAMES is the number in Ease, so both must keep the same order: "out" is found at 2,
// which is Ease::OUT. An unknown or empty name becomes LINEAR.
Ease easeOf(const std::string& name) {
    static constexpr std::string_view NAMES[] = {"linear", "in", "out", "inOut", "bounce", "hold"};
    const auto found = std::ranges::find(NAMES, name);
    return found == std::end(NAMES) ? Ease::LINEAR : static_cast<Ease>(found - NAMES);
}

// A value that a key does not name stays as it was.
std::vector<Key> readKeys(const Value& list) {
    std::vector<Key> keys;
    // One key serves the whole loop and carries its values on: after {"f":1,"x":10} the key
    // {"f":5,"y":3} still has x 10. This follows the order of writing, since sorting comes later.
    Key key;
    for (const Value& item : list.items()) {
        const auto take = [&](const char* name, double& value) {
            if (const auto number = item[name].asNumber()) value = *number;
        };
        take("f", key.frame), take("x", key.x), take("y", key.y), take("r", key.rotation), take("a", key.alpha);
        // "s" is taken first so that the single axes can override it: {"s":2,"sx":3} gives 3
        // across and 2 down.
        take("s", key.scaleX), take("s", key.scaleY), take("sx", key.scaleX), take("sy", key.scaleY);
        if (item.has("v")) key.visible = base::flag(item, "v");
        // Unlike the other values the ease is not carried on; a key without one is linear.
        key.ease = easeOf(base::text(item, "ease").value_or(""));
        keys.push_back(key);
    }
    // Layer::at() reads the first key without asking, so there must be one.
    if (keys.empty()) keys.emplace_back();
    // Keys on the same frame stay in the order of writing, and at() then starts from the last of
    // them.
    std::ranges::stable_sort(keys, {}, &Key::frame);
    return keys;
}

// Timelines may hold each other in any order of writing, but none itself.
struct TimelineReader {
    const Value& description;
    const Pictures& pictures;
    std::vector<Ref<const Timeline>> done;
    // Like done and open it has one place for each timeline of the description. It counts layers,
    // nested ones included.
    std::vector<std::size_t> parts;
    std::vector<bool> open;

    Ref<const Timeline> read(std::size_t index) {
        const List& all = description["timelines"].items();
        if (index >= all.size()) throw BrokenBundle("There is no timeline " + std::to_string(index));
        // This must come before the test of open, which is never reset: only a timeline that is
        // open and not yet done is being read further up the call chain.
        if (done[index]) return done[index];
        if (open[index]) throw BrokenBundle("A timeline holds itself.");
        open[index] = true;
        const auto timeline = std::make_shared<Timeline>();
        // At least 1, because Clip clamps its frame between 1 and this number.
        timeline->frames = std::clamp(base::integer(all[index], "frames"), 1, 100000);
        // Otherwise the default of 24 stays; Clip divides by the rate, so it must be above 0.
        if (const double rate = base::real(description, "fps"); rate > 0)
            timeline->framesPerSecond = std::min(rate, 240.0);
        for (const Value& layer : all[index]["layers"].items())
            timeline->layers.push_back(readLayer(layer, parts[index]));
        return done[index] = timeline;
    }

    // The count is the running total of the timeline that holds this layer. A nested timeline adds
    // its whole total at each place, though it is read once: three layers that each hold a
    // timeline of 10 parts make 3 + 30 = 33.
    Layer readLayer(const Value& value, std::size_t& count) {
        Layer layer{base::text(value, "name").value_or(""), nullptr, nullptr, readKeys(value["keys"])};
        ++count;
        if (value.has("picture")) {
            const auto found = pictures.find(base::linkText(value, "picture"));
            if (found == pictures.end()) throw BrokenBundle("A picture is missing.");
            layer.picture = found->second;
        } else if (const auto index = value["timeline"].asNumber()) {
            if (!(*index >= 0)) throw BrokenBundle("A timeline before the first.");
            // Cut before the conversion, since a double too large for the integer type has no
            // defined result.
            const auto place = static_cast<std::size_t>(std::min(*index, 1e6));
            // read() goes first: it refuses a place beyond the list and completes the total that
            // is added next.
            layer.timeline = read(place);
            count += parts[place];
        }
        if (count > MOST_PARTS) throw BrokenBundle("It has too many parts.");
        return layer;
    }
    using List = base::List;
};

// The names follow the order of Ease. HOLD has none and must be caught before the lookup; its
// share of 0 keeps the values of the earlier key until the next one is reached.
double eased(Ease ease, double share) {
    static constexpr const char* NAMES[] = {"linear", "easeIn", "easeOut", "easeInOut", "easeOutBounce"};
    return ease == Ease::HOLD ? 0 : motion::transition(NAMES[static_cast<std::size_t>(ease)])(share);
}

}  // namespace

// Takes the last key at or before the frame and the first one after it; outside the keys the
// nearest one holds. The ease is that of the later key. With x 0 on frame 1 and x 100 on a linear
// key at frame 5, frame 2 has the share 1/4 and x 25. The divisor is never 0, as the later key
// lies strictly beyond the frame. Visibility is not blended but changes on the key itself.
Key Layer::at(double frame) const {
    const auto next = std::ranges::upper_bound(keys, frame, {}, &Key::frame);
    if (next == keys.begin()) return keys.front();
    const Key& from = *std::prev(next);
    if (next == keys.end()) return from;
    const double share = eased(next->ease, (frame - from.frame) / (next->frame - from.frame));
    const auto between = [&](double Key::*value) { return from.*value + ((*next).*value - from.*value) * share; };
    return {frame,
            between(&Key::x),
            between(&Key::y),
            between(&Key::scaleX),
            between(&Key::scaleY),
            between(&Key::rotation),
            between(&Key::alpha),
            from.visible,
            from.ease};
}

void Bundle::convert(std::string bytes) {
    const auto work = [bytes = std::move(bytes)] { return Any(std::make_shared<const Unpacked>(unpack(bytes))); };
    loop::Loop::current().beside(work, on(this, &Bundle::read));
}

void Bundle::read(Any result) {
    try {
        const auto unpacked = result.as<Ref<const Unpacked>>();
        if (!unpacked) throw BrokenBundle("It cannot be read.");
        if (!unpacked->error.empty()) throw BrokenBundle(unpacked->error);
        const Value& description = unpacked->description;
        const Pictures pictures = cutOut(*unpacked);
        const std::size_t count = description["timelines"].size();
        // The reader only refers to the description and the pictures, so both must outlive it.
        TimelineReader reader{description, pictures, std::vector<Ref<const Timeline>>(count),
                              std::vector<std::size_t>(count), std::vector<bool>(count)};
        for (std::size_t i = 0; i < count; ++i) reader.read(i);
        timelines_ = std::move(reader.done);
    } catch (const std::exception& error) {
        base::log("Clips", LogLevel::ERROR, error.what());
        return emit("error");
    }
    // Outside the try, so that an exception from a listener is not taken for a broken bundle.
    emit("complete");
}

Ref<const Timeline> Bundle::timeline(std::size_t index) const {
    return index < timelines_.size() ? timelines_[index] : nullptr;
}

}  // namespace clips
