// All looks of a theme, as the base, the device and the language make them together.
#pragma once

#include "poker/theme/Look.h"

namespace poker {

struct LookFace {
    std::string_view pack;
    double scale = 1;
    bool bold = false;
};

struct Looks {
    std::map<std::tuple<std::string, std::string>, Look, std::less<>> looks;  // by class and name
    std::map<std::string, std::vector<LookFilter>, std::less<>> filters;
    std::map<std::string, std::string, std::less<>> textures;  // pictures that the device has in its own version
    std::map<std::string_view, LookFace> faces;                // packs that the language shows in another face
    double fontScale = 1;
    double raise = 0;  // labels, not buttons, stand higher by this share of their text size

    // Without a name: the default look of the class. None when there is none.
    const Look* find(std::string_view className, std::string_view name = {}) const;
    std::vector<const Look*> inFileOrder() const;

    std::string_view face(std::string_view pack) const;  // the pack whose face is shown for it
};

}  // namespace poker
