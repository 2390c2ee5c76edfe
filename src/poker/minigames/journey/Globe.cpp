/*
 * Builds a large map that turns behind a small clipped window, with the icons as its children, so
 * that one rotation moves them all. Both update and a dragging finger go through turn, which keeps
 * the rotation within its two limits.
 */
#include "poker/minigames/journey/Globe.h"

#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

using std::numbers::pi;

constexpr double VISIBLE_WIDTH = 781.5, VISIBLE_HEIGHT = 369, MAP_SIZE = 1930;
constexpr display::Point MAP_CENTER{875, 1057};
constexpr double CENTER_Y = 1190;  // in the window, far below it
constexpr double RADIUS = 988;     // of the path
constexpr double START_ANGLE = gradeToRadians(219.6), STEP_ANGLE = gradeToRadians(6.58);
constexpr double MIN_ANGLE = -2.17, MAX_ANGLE = 0.61;            // how far the wheel turns
// The limits' middle is -0.78, and the point opposite it on the circle is about 2.36, equally far
// from both ends.
constexpr double HALF_ANGLE = (MIN_ANGLE + MAX_ANGLE) / 2 + pi;  // beyond it the other end is nearer

constexpr double angleOf(int place) { return START_ANGLE + STEP_ANGLE * place; }
constexpr double tiltOf(int place) { return angleOf(place) + pi / 2; }  // upright at the top

}  // namespace

void Globe::init() {
    addImage(*this, "popups/stars-journey/sky", {.width = VISIBLE_WIDTH, .height = VISIBLE_HEIGHT});
    addImage(*map_, "popups/stars-journey/map", {.width = MAP_SIZE, .height = MAP_SIZE});
    map_->addChild(icons_);
    map_->setTouchable(false);
    // Turns about the hub, not the corner; the path's top lies at 1190 - 988 = 202 in the window.
    map_->setPivotX(scaleValue(MAP_CENTER.x)), map_->setPivotY(scaleValue(MAP_CENTER.y));
    addPiece(*this, map_, {.x = VISIBLE_WIDTH / 2, .y = CENTER_Y});

    place(*this, {.width = VISIBLE_WIDTH, .height = VISIBLE_HEIGHT});
    setClipRect(display::Rectangle{0, 0, explicitWidth(), explicitHeight()});
    addEventListener(display::TOUCH, on(this, &Globe::onTouch));
    Control::init();
}

// One icon a place: the player's own, else that of the first friend.
void Globe::update() {
    icons_->removeChildren(true);
    const int wins = dataModel_->missionVO->wins;
    std::set<int> busy{wins};
    for (int i = 0; i < gameFriends_->friendsCount(); ++i) {
        const auto profile = gameFriends_->getFriendVO(i);
        if (profile->smWins >= 0 && profile->smWins < PLACES && busy.insert(profile->smWins).second)
            put(Icon::Kind::FRIEND, profile->photo, profile->smWins);
    }
    if (wins < PLACES) put(Icon::Kind::YOU, dataModel_->photo, wins);
    // Undoes the tilt of the player's place to bring it to the top, as far as the limits allow. At
    // 30 wins or more the last place, 29, is used.
    turn(-tiltOf(std::min(wins, PLACES - 1)));
}

void Globe::put(Icon::Kind kind, const Text& photoUrl, int place) {
    addPiece(
        *icons_, make<Icon>(kind, photoUrl.value_or("")),
        {.x = MAP_CENTER.x + RADIUS * std::cos(angleOf(place)), .y = MAP_CENTER.y + RADIUS * std::sin(angleOf(place))})
        ->setRotation(tiltOf(place));
}

// Brings the angle to between -pi and pi, then to the nearer limit if it lies outside: 2 gives
// 0.61, 2.5 gives -2.17.
void Globe::turn(double angle) {
    angle = std::remainder(angle, 2 * pi);
    const bool isBelow = angle < MIN_ANGLE || angle >= HALF_ANGLE;
    map_->setRotation(isBelow ? MIN_ANGLE : std::min(angle, MAX_ANGLE));
}

void Globe::onTouch(display::TouchEvent& event) {
    const display::Touch* touch = event.touch(this);
    if (!touch) return;
    const display::Point finger = touch->in(*this);
    const double angle = std::atan2(finger.y - map_->y(), finger.x - map_->x());
    // Keeps the difference between wheel and finger, so the wheel does not jump: at rotation 0.2
    // and finger angle -1.5 the grip is 1.7, and a move to -1.6 turns it to 0.1.
    if (touch->phase == display::TouchPhase::BEGAN) grip_ = map_->rotation() - angle;
    if (touch->phase == display::TouchPhase::MOVED) turn(grip_ + angle);
}

}  // namespace poker
