// One of two: the player chooses a side and may change his mind.
#pragma once

#include "poker/events/EventPictures.h"
#include "poker/toolkit/controls/Factories.h"

namespace poker {

// A picture of the event, and the choice that it shows: "0" (none yet), "1" or "2".
struct ChoicePicture {
    std::string_view name;
    double x, y;
    std::string_view shownAt;
};

struct ChoiceLook {
    double pictureWidth, pictureHeight;
    std::vector<ChoicePicture> pictures;
    std::array<display::Rectangle, 2> buttons;  // clear ones, on the sides
};

class EventChoice : public display::Container {
public:
    static constexpr std::string_view CLICK_TO_CHOOSE_EVENT = "CLICK_TO_CHOOSE_EVENT";  // bubbles: "1" or "2"

    explicit EventChoice(const ChoiceLook& look) : look_(look) {}
    void init() override;
    void show(std::string_view choice);  // another text counts as none yet

private:
    const ChoiceLook& look_;
    std::vector<Ref<ImageLoader>> pictures_;
    std::array<Ref<MButton>, 2> buttons_;
    Ref<ImageLoader> hint_;
};

}  // namespace poker
