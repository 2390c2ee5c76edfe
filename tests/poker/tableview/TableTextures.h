// The pictures of a table in their true sizes, one colour each.
#pragma once

#include "platform/gpu/bitmap/Bitmap.h"
#include "poker/assets/AssetsProxy.h"

namespace poker {

// Builds a bitmap filled with one colour and registers it under the id. The size given here is the
// one that layout code reads from the texture, so it has to match the real picture.
inline void addTexture(AssetsProxy& assets, const std::string& id, double width, double height, gpu::Argb colour) {
    assets.assetManager().addTexture(id, gpu::Texture::fromBitmap(make<gpu::Bitmap>(width, height, colour)));
}

inline void addTableTextures(AssetsProxy& assets) {
    struct Picture {
        const char* id;
        double width, height;
        gpu::Argb colour;
    };
    // Only the first entry names its type. That fixes the type of the whole list, and the bare
    // braces after it are converted to it.
    for (const Picture& picture : {Picture{"cards/back", 84, 118, 0xFF0000FF},
                                   {"cards/light-cards", 104, 138, 0xFFFFFF00},
                                   {"game/player/back", 111, 150, 0xFF202020},
                                   {"game/player/back_vip", 111, 150, 0xFF808000},
                                   {"game/player/icon", 92, 98, 0xFF404040},
                                   {"game/player/winner-border", 167, 214, 0xFFFFC000},
                                   {"game/player/bet-bg", 96, 24, 0xFFFFFFFF},
                                   {"game/pot/bg", 104, 24, 0xFF000000},
                                   {"game/dealer-button", 30, 32, 0xFFFFFFFF},
                                   {"popups/gifts/icon_gift", 40, 40, 0xFF00FF00}})
        addTexture(assets, picture.id, picture.width, picture.height, picture.colour);
    // Lowered before each use, so that no two cards share a colour. A step takes 4 from green and
    // 1 from blue: "cards/2s" gets 0xFFFFFBFE and the last of the 52, "cards/Ac", 0xFFFF2FCB.
    // Green ends above zero, so nothing is borrowed from red or alpha.
    gpu::Argb face = 0xFFFFFFFF;
    // A string_view leaves out the closing zero of the literal, which a loop over the bare array
    // would take for another rank.
    for (const char rank : std::string_view("23456789TJQKA"))
        for (const char suit : std::string_view("shdc"))
            addTexture(assets, std::string("cards/") + rank + suit, 84, 118, face -= 0x000401);
    // All chips are the same red, so a test can't tell their kinds apart by a pixel.
    for (const char* colour : {"white", "red", "blue", "green", "black", "purple", "yellow"})
        addTexture(assets, "game/chips/chips_" + std::string(colour), 24, 26, 0xFFFF0000);
}

}  // namespace poker
