// The atlas files that the game may load, each with its exact length in bytes. The build writes the lists when it has
// drawn the textures.
#pragma once

#include <span>

namespace poker {

struct TextureFile {
    std::string_view name;  // with its extension, without a folder
    std::uint64_t size;
};

extern const std::span<const TextureFile> Android1xAssetList;  // packaged with the game
extern const std::span<const TextureFile> Mobile1xAssetList;   // the finer set, downloaded

// The animation bundles of the package, without ".zip".
struct GAFAssets {
    static constexpr std::string_view GET_BRACELET_ANI = "get-bracelet-ani", GET_STATUS_ANI = "get-status-ani",
                                      SLOT_BUTTON_BLINK_ANI = "slot-button-blink-ani", HALLOWEEN = "halloween",
                                      GACHA_MACHINE_ANI = "gacha-machine-ani", BLINK = "bling",
                                      CHANGE_CHEST_ANI = "change-chest-ani";
    static constexpr std::array<std::string_view, 7> getAssets() {
        return {GET_BRACELET_ANI,  GET_STATUS_ANI, SLOT_BUTTON_BLINK_ANI, HALLOWEEN,
                GACHA_MACHINE_ANI, BLINK,          CHANGE_CHEST_ANI};
    }
};

}  // namespace poker
