// Fingers and the mouse, as the display tree hears of them.
#pragma once

#include "platform/display/DisplayObject.h"

namespace display {

inline constexpr std::string_view TOUCH = "touch";
inline constexpr std::string_view KEY_DOWN = "keyDown";
inline constexpr std::string_view KEY_UP = "keyUp";
inline constexpr std::string_view TEXT_INPUT = "textInput";  // a KeyEvent with what was written
inline constexpr std::string_view WHEEL = "wheel";           // bubbles; the data are notches, up positive

enum class TouchPhase { BEGAN, MOVED, STATIONARY, ENDED, HOVER, CANCELLED };

struct Touch {
    int id = 0;
    TouchPhase phase = TouchPhase::HOVER;
    Point start, position, before;  // on the stage; before: in the last frame
    int tapCount = 0;               // 2: the second tap within 300 ms and 25 px
    Ref<DisplayObject> target;
    std::vector<std::weak_ptr<DisplayObject>> path = {};  // the target and its ancestors when the touch began

    bool isOn(const DisplayObject* object) const;  // began on it or below it
    Point in(const DisplayObject& space) const { return space.globalToLocal(position); }
    bool isOver(const DisplayObject& object) const;  // the front-most object there is this one or lies in it
};

// Raised on the target of a touch, bubbles up to the stage. Lists every touch on the object, the unchanged ones too.
struct TouchEvent : Event {
    explicit TouchEvent(const std::vector<Touch>& all) : Event(TOUCH, true), touches(all) {}

    std::vector<Touch> touches;
    bool shiftKey = false, controlKey = false;

    // The first touch on the object or below it; with a phase, the first in this phase.
    const Touch* touch(const DisplayObject* object, std::optional<TouchPhase> phase = {}) const;
};

struct KeyEvent : Event {
    KeyEvent(std::string_view type, int keyCode, std::string text)
        : Event(type, true), code(keyCode), character(std::move(text)) {}
    int code;               // SDL's key code; the back key is SDLK_AC_BACK
    std::string character;  // what the key writes, if anything
};

}  // namespace display
