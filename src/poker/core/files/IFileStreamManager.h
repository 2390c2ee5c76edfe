// Files that the game keeps on the device: above all the textures that it has downloaded.
#pragma once

#include "platform/base/Handler.h"

namespace poker {

struct FileStreamFolder {
    static constexpr std::string_view SYSTEM = "system", SCREENS = "screens", IMAGES = "img";
};

// "system" lies among the player's documents, everything else where the device may clean up; an empty folder is the
// whole cache. What the disk refuses and names that lead out of the folder throw; then no handler is called. Files of
// the cache survive a crash of the device after sync() alone.
struct IFileStreamManager : Object {
    virtual void writeToFile(std::string_view bytes, std::string_view fileName, const Handler& callback = {},
                             std::string_view subFolder = FileStreamFolder::SCREENS) = 0;  // gets the file name
    virtual void sync(const Handler& done) = 0;  // beside the loop; gets whether it worked
    virtual void deleteCache(std::optional<std::string_view> subFolder = {}) = 0;  // none: all three
    virtual std::string readFromFile(std::string_view fileName, const Handler& callback = {},
                                     std::string_view subFolder = FileStreamFolder::SCREENS) = 0;  // bytes and name
    virtual bool checkFileExists(std::string_view fileName,
                                 std::string_view subFolder = FileStreamFolder::SCREENS) const = 0;
    virtual double checkFileCreationDate(std::string_view fileName,
                                         std::string_view subFolder = FileStreamFolder::SCREENS) const = 0;  // in ms
    virtual double checkFileSize(std::string_view fileName,
                                 std::string_view subFolder = FileStreamFolder::SCREENS) const = 0;
    virtual void deleteScreenCache(std::string_view screenName) = 0;
    virtual void removeAllFilesFromDirectory(std::string_view subFolder = {}) = 0;  // folders in it stay
    virtual std::string getSubFolderPath(std::string_view subFolder) const = 0;
};

}  // namespace poker
