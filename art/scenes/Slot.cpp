// The slot machine.
#include "art/scenes/Scenes.h"

namespace art {

// Sets three stars on each side of the centre, at 102, 132 and 162 from it, shrinking outwards
// from 14 to 11 and 8.
void jackpotTitle(Canvas& canvas, const Recipe&) {
    const Point centre = middle(canvas.box());
    canvas.shadowed(SMALL, [&](Canvas& layer) {
        for (const double side : {-1, 1})
            for (int i = 0; i < 3; ++i)
                layer.fill(star({centre.x + side * (102 + 30 * i), centre.y}, 14 - 3 * i, 5, 0.5),
                           i % 2 ? tone("lilac") : tone("gold"));
    });
}

}  // namespace art
