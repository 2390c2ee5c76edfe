// The globe of the journey and what surrounds it.
#include "art/scenes/Scenes.h"

namespace art {

// In the colour of the popup's lower part, with a quarter of a disc left clear.
void corner(Canvas& canvas, const Recipe&) {
    canvas.fill(box(canvas.box()), Colour(0x160E32));
    canvas.cut(disc({canvas.width(), 0}, canvas.width()));
}

}  // namespace art
