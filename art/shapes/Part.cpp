// A part of a drawn picture, or several, one above the other.
#include "art/shapes/Shapes.h"

namespace art {

void part(Canvas& canvas, const Recipe& recipe) {
    const bool isNamed = recipe.subject.find('/') != std::string::npos;
    const std::string names = isNamed ? recipe.subject : recipe.subject + "/" + std::string(recipe.name());
    const std::string_view state = recipe.state();
    const auto draw = [&](Canvas& layer) { layer.part(names, layer.box()); };
    if (state == "disable") return canvas.faded(0.6, [&](Canvas&) { canvas.greyed(draw); });
    draw(canvas);
    if (state == "down") canvas.light(box(canvas.box()), BLACK.with(0.25));
}

}  // namespace art
