/*
 * Draws a texture in pieces, so that its borders keep their size while the middle is stretched or
 * repeated. Columns and rows are cut independently by the same rule, and render() draws one
 * four-cornered shape for each pair of them. The cutting is done anew in every render(), from the
 * present size and texture.
 */
#include "platform/display/Slices.h"

namespace display {

namespace {

struct Piece {
    double from, to;       // on the object
    double source, until;  // on the texture, 0 to 1
};

constexpr int MOST_PIECES = 256;

// The pieces of one direction. Their number is bounded, however large the object is.
struct Pieces {
    std::array<Piece, MOST_PIECES> list;
    int count = 0;

    void add(double from, double to, double source, double until) {
        // Pieces without length are dropped here, so the callers need not ask whether a border or
        // a middle exists.
        if (to > from && count < MOST_PIECES) list[static_cast<std::size_t>(count++)] = {from, to, source, until};
    }

    Pieces(const std::optional<Span>& span, bool tiled, double length, double textureLength) {
        // With a border of 10 and a middle of 20 on a texture of 40, an object of 100 has its
        // middle from 10 to 90, taken from 0.25 to 0.75 of the texture. Without a span the whole
        // texture is the middle.
        const double first = span ? std::clamp(span->first, 0.0, textureLength) : 0;
        const double middle = span ? std::clamp(span->middle, 0.0, textureLength - first) : textureLength;
        const double last = textureLength - first - middle;
        // Borders that do not fit shrink together: two of 10 on a length of 10 become 5 each, and
        // no middle is left.
        const double room = first + last > length ? length / (first + last) : 1;
        const double begin = first * room, end = length - last * room;
        const double source = first / textureLength, until = (first + middle) / textureLength;
        add(0, begin, 0, source);
        // Two places are kept for the borders. A middle of 1 over a length of 1000 would need 1000
        // tiles, so each grows to about 3.94 instead.
        const double step = tiled && middle > 0 ? std::max(middle, (end - begin) / (MOST_PIECES - 2)) : end - begin;
        for (double at = begin; at < end && step > 0; at += step) {
            // The last tile is cut, not squeezed: with steps of 20 from 10 to 85, the one at 70
            // has a share of 0.75 and shows only that much of the middle.
            const double share = std::min(1.0, (end - at) / step);
            add(at, at + share * step, source, source + share * (until - source));
        }
        add(end, length, until, 1);
    }
    std::span<const Piece> all() const { return {list.data(), static_cast<std::size_t>(count)}; }
};

}  // namespace

Sliced::Sliced(const Ref<gpu::Texture>& texture, const Grid& grid) : grid_(grid), width_(0), height_(0) {
    // Without a texture the size stays 0 by 0.
    setTexture(texture);
    if (texture) width_ = texture->width(), height_ = texture->height();
}

Rectangle Sliced::getBounds(const DisplayObject* space) const {
    const Rectangle box{0, 0, width_, height_};
    return space == this ? box : transformTo(space).apply(box);
}

void Sliced::render(const RenderState& state) {
    // The cutting below needs the texture's size, so this has to come first.
    if (!texture()) return;
    const Pieces columns(grid_.across, grid_.tiled, width_, texture()->width());
    const Pieces rows(grid_.down, grid_.tiled, height_, texture()->height());
    // This gives 1 in each mirrored direction and 0 otherwise. On a mirrored width of 100, x = 10
    // lands at 90.
    const Point flip = mirrored({0, 0});  // the pieces change places, not the picture within each
    const auto place = [&](double x, double y) {
        return state.matrix.apply(Point{flip.x > 0 ? width_ - x : x, flip.y > 0 ? height_ - y : y});
    };
    for (const Piece& row : rows.all())
        for (const Piece& column : columns.all())
            state.batch.add(*texture(),
                            {gpu::Corner{place(column.from, row.from), {column.source, row.source}},
                             gpu::Corner{place(column.to, row.from), {column.until, row.source}},
                             gpu::Corner{place(column.from, row.to), {column.source, row.until}},
                             gpu::Corner{place(column.to, row.to), {column.until, row.until}}},
                            paint(state));
}

}  // namespace display
