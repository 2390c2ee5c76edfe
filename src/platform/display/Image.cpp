/*
 * Draws textures and plain colours as four-cornered shapes handed to the batch. An image keeps its
 * corners in its own units; render() copies them, moves them to the target and derives a depth for
 * each, so that moved corners look like a tilted plane. A quad is always a rectangle and borrows a
 * shared white texture. maskedTexture() works on pixels ahead of drawing and gives back a texture
 * for ordinary use.
 */
#include "platform/display/Image.h"

#include "platform/gpu/bitmap/Drawing.h"
#include "platform/loop/Loop.h"

namespace display {

namespace {

// Moved corners show a plane in perspective: each is as deep as the diagonals' crossing tells.
void setDepths(gpu::Corners& corners) {
    // The corners come row by row, so a to d and c to b are the diagonals.
    const Point a = corners[0].position, b = corners[1].position, c = corners[2].position, d = corners[3].position;
    const double ux = d.x - a.x, uy = d.y - a.y, vx = b.x - c.x, vy = b.y - c.y;
    const double crossing = ux * vy - uy * vx;
    // Parallel diagonals never cross, as when the picture has no width or height; the depths stay
    // as they were.
    if (crossing == 0) return;
    const double s = ((c.x - a.x) * vy - (c.y - a.y) * vx) / crossing;  // along a to d
    const double t = ((c.x - a.x) * uy - (c.y - a.y) * ux) / crossing;  // along c to b
    // The diagonals of a convex shape cross within both. For other shapes no depth is worked out.
    if (!(s > 0 && s < 1 && t > 0 && t < 1)) return;
    // In a rectangle s and t are 0.5 and all depths are 2, which means no perspective. With s at
    // 0.25, a gets 1.33 and d gets 4: the corner farther from the crossing has the greater depth.
    corners[0].depth = 1 / (1 - s), corners[3].depth = 1 / s;
    corners[2].depth = 1 / (1 - t), corners[1].depth = 1 / t;
}

// Shared by the quads, whose colour comes in through the paint.
struct White : Object {
    Ref<gpu::Texture> texture = gpu::Texture::fromColour(1, 1, 0xFFFFFFFF);
};

}  // namespace

Image::Image(const Ref<gpu::Texture>& texture) {
    const Point places[] = {{0, 0}, {1, 0}, {0, 1}, {1, 1}};
    for (std::size_t i = 0; i < 4; ++i) corners_[i].coordinates = places[i];
    setTexture(texture);
}

void Image::setTexture(const Ref<gpu::Texture>& texture) {
    // Only a texture that follows none sets the size. Later ones fill the present corners, even
    // moved ones.
    const bool isFirst = !this->texture();
    Picture::setTexture(texture);
    if (isFirst) readjustSize();
}

void Image::readjustSize() {
    if (texture()) setSize(texture()->width(), texture()->height());
}

void Image::setSize(double width, double height) {
    width_ = width, height_ = height;
    // This also puts moved corners back, so readjustSize() undoes setCorner().
    const Point places[] = {{0, 0}, {width, 0}, {0, height}, {width, height}};
    for (std::size_t i = 0; i < 4; ++i) corners_[i].position = places[i];
}

Rectangle Image::getBounds(const DisplayObject* space) const {
    const Matrix matrix = space == this ? Matrix() : transformTo(space);
    // Starts with none, since an empty rectangle at the origin would pull that point into the box.
    // Each corner is taken by itself because moved ones need not form a rectangle.
    std::optional<Rectangle> all;
    for (const gpu::Corner& corner : corners_) {
        const Point at = matrix.apply(corner.position);
        all = all ? all->united({at.x, at.y, 0, 0}) : Rectangle{at.x, at.y, 0, 0};
    }
    return *all;
}

void Image::render(const RenderState& state) {
    if (!texture()) return;
    gpu::Corners corners = corners_;
    for (gpu::Corner& corner : corners) {
        corner.position = state.matrix.apply(corner.position);
        corner.coordinates = mirrored(corner.coordinates);
    }
    // Has to follow the loop, as the depths belong to the positions on the target.
    setDepths(corners);
    state.batch.add(*texture(), corners, paint(state));
}

Rectangle Quad::getBounds(const DisplayObject* space) const {
    return space == this ? size_ : transformTo(space).apply(size_);
}

void Quad::render(const RenderState& state) {
    gpu::Corners corners;
    const Point places[] = {{0, 0}, {size_.width, 0}, {0, size_.height}, {size_.width, size_.height}};
    // All four corners take the middle of the white texture, so its edges never show.
    for (std::size_t i = 0; i < 4; ++i) corners[i] = {state.matrix.apply(places[i]), {0.5, 0.5}};
    state.batch.add(*loop::shared<White>().texture, corners, {colour_, state.alpha});
}

Ref<gpu::Texture> maskedTexture(const Ref<gpu::Texture>& picture, const Ref<gpu::Texture>& mask) {
    const Ref<gpu::Bitmap> pixels = picture->pixels(), shape = mask->pixels();
    // If the pixels of either are not to be had, the picture comes back uncut.
    if (!pixels || !shape) return picture;
    // The picture is brought to the mask's size in pixels, and the result takes over the mask's
    // scale as well.
    const Ref<gpu::Bitmap> fitting = gpu::scaled(*pixels, shape->width(), shape->height());
    gpu::cutByAlpha(*fitting, *shape);
    return gpu::Texture::fromBitmap(fitting, mask->scale());
}

}  // namespace display
