/*
 * Answers an alert by recording its title and scheduling the first handler, as if the first button
 * were pressed; showPlainly() opens a real message box through SDL.
 */
#include "platform/device/Alert.h"

#include <SDL.h>

#include "platform/loop/Loop.h"

namespace device {

Alert& Alert::current() { return loop::shared<Alert>(); }

void Alert::show(std::string_view title, std::string_view, const std::vector<std::string>&,
                 const std::vector<Handler>& handlers) {
    record("show", title);
    if (!handlers.empty()) loop::after(0, handlers.front());
}

bool showPlainly(const std::string& title, const std::string& text) {
    return SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, title.c_str(), text.c_str(), nullptr) == 0;
}

}  // namespace device
