/*
 * Packs pictures into as few and small pages as asked for, and writes each page as a PNG with an
 * XML description of what lies where. writeAtlas sorts the pictures, finds equal ones and lets
 * packTightly try growing squares; pack fills these with one Skyline a page. Places are reckoned
 * in plain pixels and multiplied by finer only when the pages are drawn.
 */
#include "art/textures/Atlas.h"

#include <fmt/format.h>

#include <fstream>

namespace art {

namespace {

// Counted in plain pixels: in a page twice as fine the gap is 4 wide, and each neighbour fills 2
// of them.
constexpr int GAP = 2;  // between two pictures; each repeats its edge into its half

// One page, filled from the top: the skyline is the lower edge of what lies on it.
class Skyline {
public:
    // The steps lie from left to right and cover the whole width without holes; cover keeps it so,
    // and restingPlace relies on it.
    Skyline(int width, int height) : steps_{{0, 0, width}}, height_(height) {}

    std::optional<Spot> add(Size size) {
        std::optional<Step> best;
        for (std::size_t i = 0; i < steps_.size(); ++i)
            if (const auto y = restingPlace(i, size); y && (!best || *y < best->y))
                best = Step{steps_[i].x, *y, size.width};
        if (!best) return std::nullopt;
        cover({best->x, best->y + size.height, size.width});
        used_.width = std::max(used_.width, best->x + size.width);
        used_.height = std::max(used_.height, best->y + size.height);
        // The skyline does not know which page it is, so the 0 is only a filler; pack puts in the
        // right number.
        return Spot{0, best->x, best->y};
    }
    Size used() const { return used_; }

private:
    struct Step {
        int x, y, width;
        int right() const { return x + width; }
    };

    std::optional<int> restingPlace(std::size_t first, Size size) const {
        const int right = steps_[first].x + size.width;
        if (right > steps_.back().right()) return std::nullopt;
        int y = 0;
        // A picture rests on the deepest edge below its whole width. With edges at 10 for x from 0
        // to 20 and at 4 from 20 to 50, a width of 30 rests at 10 from the first step and at 4
        // from the second.
        for (std::size_t i = first; i < steps_.size() && steps_[i].x < right; ++i) y = std::max(y, steps_[i].y);
        if (y + size.height > height_) return std::nullopt;
        return y;
    }

    void cover(const Step& added) {
        std::vector<Step> steps;
        for (const Step& step : steps_) {
            // Each old step keeps what sticks out to the left and right of the added one. Steps
            // {0, 0, 100} and an added {0, 20, 30} give {0, 20, 30} and {30, 0, 70}. Free space
            // beneath the added one is given up.
            if (const int width = std::min(step.right(), added.x) - step.x; width > 0)
                steps.push_back({step.x, step.y, width});
            if (step.x <= added.x && added.x < step.right()) steps.push_back(added);
            if (const int x = std::max(step.x, added.right()); x < step.right())
                steps.push_back({x, step.y, step.right() - x});
        }
        steps_ = std::move(steps);
    }

    std::vector<Step> steps_;
    Size used_ = {0, 0};
    int height_;
};

}  // namespace

Layout pack(const std::vector<Size>& sizes, int width, int height) {
    std::vector<std::size_t> order(sizes.size());
    std::iota(order.begin(), order.end(), 0);
    // Tall pictures go first, so that low ones fill the rest. The stable sort leaves equal sizes
    // in their order, so the same input gives the same layout.
    std::ranges::stable_sort(order, [&](std::size_t a, std::size_t b) {
        return std::pair(sizes[a].height, sizes[a].width) > std::pair(sizes[b].height, sizes[b].width);
    });
    // The outer rim holds the repeated edge of the pictures next to it.
    std::vector<Skyline> pages;
    Layout layout;
    layout.spots.resize(sizes.size());
    for (const std::size_t index : order) {
        const Size cell = {sizes[index].width + GAP, sizes[index].height + GAP};
        // Without this check the loop below would open new pages for ever; what passes it fits on
        // an empty page.
        if (cell.width > width - GAP || cell.height > height - GAP) throw std::length_error("Larger than an atlas");
        // Earlier pages are tried again for each picture, so small ones still fill the holes
        // there.
        for (std::size_t page = 0;; ++page) {
            if (page == pages.size()) pages.emplace_back(width - GAP, height - GAP);
            const auto spot = pages[page].add(cell);
            if (!spot) continue;
            // A cell holds its gap to the left and above. On a page of 64 a picture 30 wide gets a
            // cell of 32 and lies from 2 to 32; one of 28 next to it ends at 62, and the last 2
            // remain as rim.
            layout.spots[index] = {page, spot->x + GAP, spot->y + GAP};
            break;
        }
    }
    for (const Skyline& page : pages) layout.pages.push_back({page.used().width + GAP, page.used().height + GAP});
    return layout;
}

// The smallest square pages that hold everything.
static Layout packTightly(const std::vector<Size>& sizes, std::size_t pages, int largest) {
    // A picture of 100 by 20 needs a side of 104 or more, so pack throws at 32, 64 and 96, and 128
    // is the first that works. Too many pages also lead to the next side; pack has already trimmed
    // the pages it returns.
    for (int side = 32; side <= largest; side += 32) try {
            Layout layout = pack(sizes, side, side);
            if (layout.pages.size() <= pages) return layout;
        } catch (const std::length_error&) {  // one of them is larger than this
        }
    throw std::length_error("More than the atlas can hold");
}

// With its edge pixels repeated around it, so that stretched pieces have clean seams.
static void copyIn(Picture& page, const Picture& picture, int left, int top, int edge) {
    for (int y = -edge; y < picture.height() + edge; ++y) {
        // Clamping repeats the first and last row above and below, and the fills then widen these
        // rows too, so the corners are covered. The gap around each place must be at least edge
        // wide.
        const auto from = picture.row(std::clamp(y, 0, picture.height() - 1));
        const auto to = page.row(top + y).subspan(left - edge, from.size() + 2 * edge);
        std::ranges::copy(from, to.begin() + edge);
        std::ranges::fill(to.first(edge), from.front());
        std::ranges::fill(to.last(edge), from.back());
    }
}

std::size_t writeAtlas(std::vector<NamedPicture> pictures, const std::string& folder, const std::string& name,
                       std::size_t numberedPages, int finer) {
    std::ranges::sort(pictures, {}, &NamedPicture::name);
    // unique holds places in pictures, sameAs places in unique. For A, B and a copy of A they are
    // {0, 1} and {0, 1, 0}.
    std::vector<std::size_t> sameAs(pictures.size()), unique;  // equal pictures share one place
    std::vector<Size> sizes;
    for (std::size_t i = 0; i < pictures.size(); ++i) {
        const auto same = std::ranges::find_if(
            unique, [&](std::size_t other) { return pictures[other].picture == pictures[i].picture; });
        // For a new picture this is the size of unique, the very place that it gets two lines on.
        sameAs[i] = same - unique.begin();
        if (same != unique.end()) continue;
        unique.push_back(i);
        // Rounds up, so that 33 pixels at finer 2 take 17 plain ones and nothing is cut off.
        const auto plain = [&](int pixels) { return (pixels + finer - 1) / finer; };
        sizes.push_back({plain(pictures[i].picture.width()), plain(pictures[i].picture.height())});
    }
    // Laid out in plain size, so that a game which keeps only half of a finer page mixes no two pictures.
    const Layout layout = packTightly(sizes, std::max<std::size_t>(numberedPages, 1), LARGEST_PAGE / finer);
    std::size_t memory = 0;
    for (std::size_t number = 0; number < layout.pages.size(); ++number) {
        const std::string file = numberedPages ? fmt::format("{}-{}", name, number + 1) : name;
        Picture page(layout.pages[number].width * finer, layout.pages[number].height * finer);
        std::string description = fmt::format("<atlas imagePath=\"{}.png\">\n", file);
        for (std::size_t i = 0; i < pictures.size(); ++i) {
            const Spot& spot = layout.spots[sameAs[i]];
            if (spot.page != number) continue;
            const Picture& picture = pictures[i].picture;
            const int x = spot.x * finer, y = spot.y * finer;
            // Equal pictures are drawn once, but each name gets its own entry with the same place.
            if (unique[sameAs[i]] == i) copyIn(page, picture, x, y, finer);
            description += fmt::format("  <picture name=\"{}\" x=\"{}\" y=\"{}\" width=\"{}\" height=\"{}\"{}/>\n",
                                       pictures[i].name, x, y, picture.width(), picture.height(),
                                       finer > 1 ? fmt::format(" scale=\"{}\"", finer) : "");
        }
        // Four bytes a pixel, unpacked. Starting with a size_t keeps the product from overflowing
        // an int.
        memory += std::size_t{4} * page.width() * page.height();
        page.write(folder + "/" + file + ".png");
        writeText(folder + "/" + file + ".xml", description + "</atlas>\n");
    }
    return memory;
}

void writeText(const std::string& file, std::string_view text) {
    std::ofstream stream(file, std::ios::binary);
    stream << text;
    // Closing writes out what is still buffered, so only the check after it also sees a failure
    // there, such as a full disk.
    stream.close();
    if (!stream) throw std::runtime_error("Cannot write " + file);
}

}  // namespace art
