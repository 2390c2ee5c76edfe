// Which files of a texture set belong to this device and this language.
#pragma once

#include "platform/gpu/assets/AssetManager.h"
#include "poker/assets/TextureQueue.h"

namespace poker {

using TextureFiles = std::vector<TextureFile>;  // sorted by name

// Without the other device's files and the other languages'. The pictures of atlases that are loaded on demand count
// only when they are asked for, but for one that is shown too suddenly to wait for.
TextureFiles selectTextureFiles(std::span<const TextureFile> list, bool isTablet, std::string_view locale,
                                bool includeDL = false);
bool isDownloadableImage(std::string_view fileName);

// The same for the running game; hd: the finer set.
TextureFiles getTextureFiles(bool hd = false, bool includeDL = false);
std::vector<std::string> getTextureFileNames(bool hd = false, const std::vector<std::string>& excludeFileNames = {},
                                             bool includeDL = false);
double getTextureFilesSize(bool hd = false, bool includeDL = false);  // in bytes
std::size_t getTextureFilesCount(bool hd = false, bool includeDL = false);
TextureLists textureLists();
std::vector<std::string> getGAFAssets();  // file names

// The atlases that hold these textures and whose description came without the picture, each once.
std::vector<std::string> getDownloadableAtlasesByAssets(const gpu::AssetManager& manager,
                                                        const std::vector<std::string_view>& textureIds);

}  // namespace poker
