// The names by which views, looks and layouts ask for pictures. They are compared exactly, case included.
#pragma once

namespace poker::AssetID {

#define TEXTURE(name, id) inline constexpr std::string_view name = id;
#include "poker/assets/AssetID.def"
#undef TEXTURE

inline constexpr std::string_view TABLE_TEXTURES[] = {TABLE_MR_VIP_TEXTURE,  TABLE_MR_GREEN_TEXTURE,
                                                      TABLE_MR_BLUE_TEXTURE, TABLE_MR_ORANGE_TEXTURE,
                                                      TABLE_MR_RED_TEXTURE,  TABLE_MR_BLACK_TEXTURE};

// The felt of a table design, which a server names: an unknown one is black.
constexpr std::string_view tableTexture(int design) { return TABLE_TEXTURES[design >= 0 && design < 5 ? design : 5]; }

inline std::span<const std::string_view> all() {
    static constexpr std::string_view ALL[] = {
#define TEXTURE(name, id) name,
#include "poker/assets/AssetID.def"
#undef TEXTURE
    };
    return ALL;
}

}  // namespace poker::AssetID
