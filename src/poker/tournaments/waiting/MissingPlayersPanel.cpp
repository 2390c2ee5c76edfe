/*
 * Shows the number of missing players and a row of four lights of which one is lit, moving on
 * every half second. The constructor starts the timer and dispose() stops it.
 */
#include "poker/tournaments/waiting/MissingPlayersPanel.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

namespace {

constexpr double MISSING_WIDTH = 277, LIGHTS_X = 164, LIGHTS_Y = 42, LIGHT_GAP = 19;  // design units
constexpr int LIGHTS = 4;

}  // namespace

MissingPlayersPanel::MissingPlayersPanel() {
    addLabel(*this, Strings::getString("MISSING_PLAYERS"), "PLAYER_LEFT_LABEL_STYLE", {.width = MISSING_WIDTH},
             MISSING_WIDTH);
    count_ = addLabel(*this, {}, "PLAYER_LEFT_VAlUE_LABEL_STYLE", {.x = MISSING_WIDTH + 8, .y = -4});
    const auto add = [this](int i, std::string_view picture) {
        const auto light = addImage(*this, picture, {.x = LIGHTS_X + i * LIGHT_GAP, .y = LIGHTS_Y});
        // With the pivot in its middle, a picture is placed by its centre, so the two pictures of
        // a light lie concentrically even if their sizes differ.
        light->setPivotX(light->width() / 2), light->setPivotY(light->height() / 2);
        return light;
    };
    for (int i = 0; i < LIGHTS; ++i) {
        // This picture stays visible underneath; only the one added over it is switched.
        add(i, "popups/waiting_start_bracelet_tournament/pic_02");
        lights_.push_back(add(i, "popups/waiting_start_bracelet_tournament/pic_01"));
    }
    // Called once at the start, otherwise all four would look lit until the first tick.
    step();
    steps_.every(500, on(this, &MissingPlayersPanel::step));
}

void MissingPlayersPanel::step() {
    for (std::size_t i = 0; i < lights_.size(); ++i) lights_[i]->setVisible(i == lit_);
    // lit_ names the light for the next step and runs 0, 1, 2, 3, 0.
    lit_ = (lit_ + 1) % lights_.size();
}

void MissingPlayersPanel::dispose() {
    // The timer calls a method of this panel, so it is cancelled before the panel is taken apart.
    steps_.cancel();
    Container::dispose();
}

}  // namespace poker
