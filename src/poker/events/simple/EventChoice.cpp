/*
 * Lays a hint, the pictures of a look and two buttons into one container, then shows those that
 * fit the choice made so far. init() creates the parts and show() switches their visibility, so
 * init() has to run before show() can reach the hint. A click changes nothing here: it bubbles up
 * as "1" or "2", and the picture changes when show() is called.
 */
#include "poker/events/simple/EventChoice.h"

#include "poker/toolkit/controls/Pieces.h"

namespace poker {

namespace {
constexpr PictureBox HINT{.x = 52, .y = 7, .width = 366, .height = 19};
}

void EventChoice::init() {
    hint_ = addEventPicture(*this, HINT, eventPictureUrl("choose_hint"));
    for (const ChoicePicture& picture : look_.pictures)
        pictures_.push_back(addEventPicture(
            *this, {.x = picture.x, .y = picture.y, .width = look_.pictureWidth, .height = look_.pictureHeight},
            eventPictureUrl(picture.name)));
    for (const auto& picture : pictures_) picture->load();
    hint_->load();
    for (std::size_t side = 0; side < buttons_.size(); ++side) {
        const display::Rectangle& area = look_.buttons[side];
        buttons_[side] =
            addButton(*this, bubbling(CLICK_TO_CHOOSE_EVENT, std::to_string(side + 1)), "", "CHOOSE_ITEM_BUTTON_STYLE",
                      {.x = area.x, .y = area.y, .width = area.width, .height = area.height});
    }
    Container::init();
}

void EventChoice::show(std::string_view choice) {
    const std::string_view chosen = choice == "1" || choice == "2" ? choice : "0";
    hint_->image()->setVisible(chosen == "0");
    for (std::size_t i = 0; i < pictures_.size(); ++i)
        pictures_[i]->image()->setVisible(look_.pictures[i].shownAt == chosen);
    // With "1" chosen, side 0 loses its button and side 1 keeps its own, so the player can still
    // change over; with "0" both stay.
    for (std::size_t side = 0; side < buttons_.size(); ++side)
        buttons_[side]->setVisible(chosen != std::to_string(side + 1));
}

}  // namespace poker
