#include "TextCheck.h"

#include "platform/kit/Button.h"
#include "poker/popups/view/BasePopupView.h"

namespace pictures {

namespace {

using display::Rectangle;

// On the stage: a box for each line, as high as its capitals.
struct Written {
    std::string place;
    const kit::TextView* view;
    std::vector<Rectangle> lines;
    const kit::Button* button;
    const poker::BasePopupView* popup;
    std::optional<Rectangle> clip;
};

struct Walk {
    std::vector<Written> texts;
    std::vector<const kit::Button*> buttons;

    void visit(const display::DisplayObject& object, Written above) {
        if (!object.visible() || object.alpha() == 0) return;
        if (const auto* view = dynamic_cast<const kit::TextView*>(&object)) return add(*view, above);
        if (const auto* button = dynamic_cast<const kit::Button*>(&object))
            above.button = button, buttons.push_back(button);
        if (const auto* popup = dynamic_cast<const poker::BasePopupView*>(&object)) above.popup = popup;
        const auto* container = dynamic_cast<const display::Container*>(&object);
        if (!container) return;
        if (const auto& clip = container->clipRect()) {
            const Rectangle box = container->transformTo(nullptr).apply(*clip);
            above.clip = above.clip ? above.clip->intersected(box) : box;
        }
        for (std::size_t i = 0; i < container->numChildren(); ++i) {
            Written below = above;
            below.place += "/" + std::to_string(i);
            visit(*container->getChildAt(i), below);
        }
    }

    void add(const kit::TextView& view, Written written) {
        written.view = &view;
        const display::Matrix matrix = view.transformTo(nullptr);
        for (const text::Line& line : view.lines().lines) {
            const double size = line.height / 1.2, top = line.baseline - 0.7 * size;
            const Rectangle box = matrix.apply(Rectangle{line.x, top, line.width, 0.7 * size});
            if (line.width > 0 && (!written.clip || written.clip->intersected(box).height > 0))
                written.lines.push_back(box);
        }
        if (!written.lines.empty()) texts.push_back(written);
    }
};

double beyond(const Rectangle& line, const Rectangle& box) {
    return std::max({box.x - line.x, line.right() - box.right(), box.y - line.y, line.bottom() - box.bottom(), 0.0});
}

double shared(const Rectangle& a, const Rectangle& b) {
    const Rectangle both = a.intersected(b);
    return std::min(both.width, both.height);
}

Rectangle boxOf(const kit::Control& control) {
    return control.transformTo(nullptr).apply(
        Rectangle{0, 0, control.width() / control.scaleX(), control.height() / control.scaleY()});
}

}  // namespace

std::vector<TextTrouble> textTroubles(const display::Stage& stage) {
    Walk walk;
    walk.visit(stage, {});
    std::vector<TextTrouble> found;
    for (const Written& text : walk.texts) {
        const auto add = [&](std::string_view what, const auto& measure) {
            double most = 0;
            for (const Rectangle& line : text.lines) most = std::max(most, measure(line));
            if (most > 1) found.push_back({text.place, what, most, text.view->text()});
        };
        if (text.button)
            add("leaves its button", [&](const Rectangle& line) { return beyond(line, boxOf(*text.button)); });
        if (text.popup)
            add("leaves its popup", [&](const Rectangle& line) { return beyond(line, boxOf(*text.popup)); });
        if (text.clip)
            add("is cut", [&](const Rectangle& line) {
                return std::max({text.clip->x - line.x, line.right() - text.clip->right(), 0.0});
            });
        add("leaves the screen", [&](const Rectangle& line) {
            return std::max({-line.x, line.right() - stage.width(), 0.0});
        });
        add("lies on another text", [&](const Rectangle& line) {
            double most = 0;
            for (const Written& other : walk.texts)
                if (other.view != text.view)
                    for (const Rectangle& otherLine : other.lines) most = std::max(most, shared(line, otherLine));
            return most;
        });
        add("lies on a button", [&](const Rectangle& line) {
            double most = 0;
            for (const kit::Button* button : walk.buttons) {
                const display::DisplayObject* above = text.view;
                while (above && above != button) above = above->parent();
                if (!above) most = std::max(most, shared(line, boxOf(*button)));
            }
            return most;
        });
    }
    return found;
}

}  // namespace pictures
