// The numbers of a display object that a tween can run: to(display::ALPHA, 1).
#pragma once

#include "platform/display/DisplayObject.h"

namespace display {

inline constexpr std::pair X{&DisplayObject::x, &DisplayObject::setX};
inline constexpr std::pair Y{&DisplayObject::y, &DisplayObject::setY};
inline constexpr std::pair SCALE_X{&DisplayObject::scaleX, &DisplayObject::setScaleX};
inline constexpr std::pair SCALE_Y{&DisplayObject::scaleY, &DisplayObject::setScaleY};
inline constexpr std::pair SCALE{&DisplayObject::scaleX, &DisplayObject::setScale};
inline constexpr std::pair ROTATION{&DisplayObject::rotation, &DisplayObject::setRotation};
inline constexpr std::pair ALPHA{&DisplayObject::alpha, &DisplayObject::setAlpha};

}  // namespace display
