// Pictures drawn by hand: SVG files in art/pictures, in which each group directly below the root is a part. All parts
// of a file share its size.
#pragma once

#include "art/drawing/Form.h"

struct _cairo;

namespace art {

// "table/rail+green" draws two parts of table.svg, the second above the first. Throws when there is no such file or
// part.
void drawParts(_cairo* cairo, std::string_view names, const Rectangle& box);

std::string pictureFile(const std::string& name);  // its path
std::set<std::string> takeUsedPictures();          // the files that this thread has drawn from since the last question

}  // namespace art
