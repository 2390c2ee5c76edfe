// Pictures packed into one image, with the description that names their places.
#pragma once

#include "art/drawing/Canvas.h"

namespace art {

inline constexpr int LARGEST_PAGE = 2048;

struct Size {
    int width, height;
};
struct Spot {
    std::size_t page;
    int x, y;
};
struct Layout {
    std::vector<Spot> spots;  // in the order of the sizes
    std::vector<Size> pages;
};
// The first page fills before the second begins. Throws for a picture larger than a page.
Layout pack(const std::vector<Size>& sizes, int width, int height = LARGEST_PAGE);

struct NamedPicture {
    std::string name;
    Picture picture;
};
// Writes folder/name.png and .xml, or name-1, name-2 and so on, about equally full. "finer" pictures are drawn at so
// many times their size. Returns how many bytes the pages take when they are decoded.
std::size_t writeAtlas(std::vector<NamedPicture> pictures, const std::string& folder, const std::string& name,
                       std::size_t numberedPages = 0, int finer = 1);

// Throws when the disk does not take it, as pictures do: a cut file must not count as made.
void writeText(const std::string& file, std::string_view text);

}  // namespace art
