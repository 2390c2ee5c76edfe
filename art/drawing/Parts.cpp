/*
 * Draws named layers of SVG pictures onto a cairo context through librsvg. A name such as
 * "table/rail+green" is split into the picture and its layers; the picture is opened once per
 * thread and kept. Upright drawing goes straight to the target, other drawing by way of a surface
 * in between. The names of the pictures asked for are gathered until takeUsedPictures() fetches
 * them.
 */
#include "art/drawing/Parts.h"

#include "art/Table.h"
#include "platform/base/Texts.h"

#include <librsvg/rsvg.h>

#include <filesystem>

namespace art {

namespace fs = std::filesystem;

// Drawing programs save the parts that somebody has hidden as hidden.
static constexpr std::string_view ALL_SHOWN = "svg > g { display: inline !important }";

// One set per thread, so it has to be fetched on the thread that did the drawing.
static thread_local std::set<std::string> used;

static void require(bool isDone, GError* error, const std::string& what) {
    if (isDone) return;
    // Copied before the error is freed, since the message belongs to it.
    const std::string reason = error ? error->message : "unreadable";
    g_clear_error(&error);
    throw std::runtime_error(what + ": " + reason);
}

static std::shared_ptr<RsvgHandle> openPicture(const std::string& name) {
    const std::string file = pictureFile(name);
    if (!fs::exists(file)) throw std::invalid_argument("No such picture: " + file);
    GError* error = nullptr;
    const std::shared_ptr<RsvgHandle> handle(rsvg_handle_new_from_file(file.c_str(), &error), [](RsvgHandle* handle) {
        // A shared_ptr made from null with a deleter still calls it, and g_object_unref does not
        // accept null.
        if (handle) g_object_unref(handle);
    });
    require(handle != nullptr, error, file);
    const auto* style = reinterpret_cast<const guint8*>(ALL_SHOWN.data());
    require(rsvg_handle_set_stylesheet(handle.get(), style, ALL_SHOWN.size(), &error), error, file);
    return handle;
}

static RsvgHandle* pictureOf(const std::string& name) {
    thread_local std::map<std::string, std::shared_ptr<RsvgHandle>> open;  // a handle is used by one thread only
    // Noted before the lookup, so a picture that is already open is counted again after the set
    // has been emptied. The map keeps the handle alive; callers only borrow it.
    used.insert(name);
    const auto found = open.find(name);
    return (found != open.end() ? found : open.emplace(name, openPicture(name)).first)->second.get();
}

static void drawUpright(cairo_t* cairo, std::string_view names, const Rectangle& box) {
    // The last slash counts, so a picture's name may contain slashes itself. The layers are drawn
    // in the order written, later ones over earlier ones.
    const std::size_t slash = names.rfind('/');
    if (slash == names.npos) throw std::invalid_argument("No part: " + std::string(names));
    const std::string file(names.substr(0, slash));
    RsvgHandle* picture = pictureOf(file);
    for (const std::string& name : base::split(names.substr(slash + 1), "+")) {
        const std::string id = "#" + name;
        if (!rsvg_handle_has_sub(picture, id.c_str()))
            throw std::invalid_argument("No such part: " + file + "/" + name);
        const RsvgRectangle place = {box.x, box.y, box.width, box.height};
        GError* error = nullptr;
        require(rsvg_handle_render_layer(picture, cairo, id.c_str(), &place, &error), error, file + "/" + name);
    }
}

// The library takes the size of its layers from the turned box, which may be nothing or less. So what is turned or
// mirrored is drawn upright first.
void drawParts(cairo_t* cairo, std::string_view names, const Rectangle& box) {
    cairo_matrix_t at;
    cairo_get_matrix(cairo, &at);
    if (at.xx > 0 && at.yy > 0 && std::abs(at.xy) + std::abs(at.yx) < 1e-9) return drawUpright(cairo, names, box);
    // The root of the area factor: a matrix that turns and doubles gives 2. Mirroring makes the
    // determinant negative, hence the absolute value.
    const double scale = std::sqrt(std::abs(at.xx * at.yy - at.xy * at.yx));
    const double width = std::ceil(box.width * scale), height = std::ceil(box.height * scale);
    // Put this way round so that a size that is not a number returns too.
    if (!(width >= 1 && height >= 1)) return;
    const std::shared_ptr<cairo_surface_t> surface(
        cairo_image_surface_create(CAIRO_FORMAT_ARGB32, static_cast<int>(width), static_cast<int>(height)),
        cairo_surface_destroy);
    const std::shared_ptr<cairo_t> layer(cairo_create(surface.get()), cairo_destroy);
    drawUpright(layer.get(), names, {0, 0, width, height});
    cairo_save(cairo);
    cairo_translate(cairo, box.x, box.y);
    // Takes back the scale and the rounding up: a box 10.3 wide at scale 2 needs 20.6, gets 21
    // pixels, and is shrunk by 10.3 / 21 to its exact width.
    cairo_scale(cairo, box.width / width, box.height / height);
    cairo_set_source_surface(cairo, surface.get(), 0, 0);
    cairo_paint(cairo);
    cairo_restore(cairo);
}

std::string pictureFile(const std::string& name) { return fs::path(artFile("pictures")) / (name + ".svg"); }

// Hands the set over and leaves an empty one, so the next call reports just what was asked for
// since.
std::set<std::string> takeUsedPictures() { return std::exchange(used, {}); }

}  // namespace art
