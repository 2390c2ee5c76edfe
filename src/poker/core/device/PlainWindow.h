// Windows above everything else that need neither theme nor textures: alerts and developer tools.
#pragma once

#include "platform/kit/Label.h"
#include "platform/kit/Layout.h"
#include "platform/kit/TextInput.h"

namespace poker {

// Sizes are units of the smaller design, 480 by 320. Everything is drawn as large as it is shown, so that nothing is
// stretched.
class PlainWindow : public display::Container {
public:
    static constexpr std::uint32_t WHITE = 0xffffff, GOLD = 0xffd774;
    static constexpr double GAP = 10, TEXT = 11, TITLE = 13;

    static double unit();  // in device pixels
    static Ref<const text::TextFormat> format(double size, std::uint32_t colour = WHITE, bool bold = false,
                                              text::Align align = text::Align::LEFT);

    static Ref<kit::Label> label(const std::string& text, const Ref<const text::TextFormat>& format,
                                 double width = NAN);  // none: its own, and lines are no longer than the screen
    static Ref<kit::Button> button(const std::string& text, const Handler& callback, double size = TEXT);
    static Ref<kit::TextInput> input(const std::string& text, double width, double height = 24);  // high: many lines
    static Ref<kit::LayoutGroup> row(const std::vector<Ref<display::DisplayObject>>& children = {}, double gap = GAP);
    static Ref<kit::LayoutGroup> column(const std::vector<Ref<display::DisplayObject>>& children = {},
                                        kit::Place align = kit::Place::BEGIN);

    // In the middle of the screen, above all that is there. Another content takes the place of the first.
    void show(const std::string& title, const Ref<kit::Control>& content);
};

}  // namespace poker
