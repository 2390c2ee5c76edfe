// Pictures of controls, screens and popups, to look at: tests/shots NAME OUT.png.
#pragma once

#include "platform/display/DisplayObject.h"

namespace pictures {

struct Setting {
    double width = 1136, height = 640;
    bool tablet = false;
    std::string locale = "en";
};

// A feature registers its picture in one line: const pictures::Picture lobby{"lobby", drawLobby};
struct Picture {
    using Draw = Ref<display::DisplayObject> (*)(const Setting&);
    Picture(std::string name, Draw draw) { all()[std::move(name)] = draw; }
    static std::map<std::string, Draw>& all() {
        static std::map<std::string, Draw> registered;
        return registered;
    }
};

}  // namespace pictures
