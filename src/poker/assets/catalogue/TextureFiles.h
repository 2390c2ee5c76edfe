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

}  // namespace poker
