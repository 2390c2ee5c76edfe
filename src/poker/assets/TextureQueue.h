// Which texture files this start loads, and from where.
#pragma once

#include "poker/assets/catalogue/TextureFiles.h"
#include "poker/core/files/IFileStreamManager.h"
#include "poker/tracking/ILoggerService.h"

namespace poker {

// Whether the finer textures can be used, are wanted, and lie on the device.
struct HdState : Object {
    virtual bool isHdEnabled() const = 0;                                        // by device and configuration
    virtual bool autoUpdate() const = 0;                                         // the player's choice
    virtual std::string hdGraphicsPath() const = 0;                              // where the configuration has them
    virtual bool isNeedUpdate() const = 0;                                       // the device has others, or none
    virtual void setPathToGraphics(const std::optional<std::string>& path) = 0;  // whence the device has its own

    bool hdMode = false, hdLoadingFromServer = false;  // of this start
};

struct TextureLists {
    std::vector<TextureFile> packaged, hd;  // without the atlases that are loaded on demand
    std::vector<TextureFile> wholeHd;       // with them
};

struct TextureQueue {
    std::vector<std::string> addresses;
    double textureScale = 0.5;  // to be divided by the scaler's factor
};

// Damaged files are fetched again, all others come from the device.
TextureQueue startTextures(HdState& state, const TextureLists& lists, IFileStreamManager& files,
                           ILoggerService& logger);
std::vector<std::string> getCorruptFiles(const std::vector<TextureFile>& expected, const IFileStreamManager& files,
                                         ILoggerService& logger);

}  // namespace poker
