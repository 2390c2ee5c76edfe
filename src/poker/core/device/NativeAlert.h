// Alerts that need neither the popups nor the theme: they work before the game does.
#pragma once

#include "platform/base/Handler.h"

namespace poker {

// A tap closes the alert, then runs the handler of that button and no other. Without a second label there is one
// button.
struct NativeAlert {  // the system's own, where the device has one
    static void show(const std::string& title, const std::string& message = {}, const std::string& button1 = "OK",
                     const Handler& callback1 = {}, const std::string& button2 = {}, const Handler& callback2 = {});
};

struct Alert {  // the one that the game draws, above everything else
    static void show(const std::string& title, const std::string& message = {}, const std::string& button1 = "OK",
                     const Handler& callback1 = {}, const std::string& button2 = {}, const Handler& callback2 = {});
};

// Covers the whole screen until the game ends.
struct ServiceAlert {
    static void show(const std::string& text);
};

}  // namespace poker
