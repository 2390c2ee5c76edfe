// The files of the game on the device's disk.
#pragma once

#include "poker/core/files/IFileStreamManager.h"

namespace poker {

// Carries out the file operations of the interface directly on the disk and keeps no members of
// its own. Apart from sync(), the methods do their work before they return.
class FileStreamManager : public IFileStreamManager {
public:
    void init() override;
    // Default arguments are not inherited by overrides in C++: a call through this class must name
    // callback and subfolder, while a call through the interface may leave them out.
    void writeToFile(std::string_view bytes, std::string_view fileName, const Handler& callback,
                     std::string_view subFolder) override;
    void sync(const Handler& done) override;
    void deleteCache(std::optional<std::string_view> subFolder) override;
    std::string readFromFile(std::string_view fileName, const Handler& callback, std::string_view subFolder) override;
    bool checkFileExists(std::string_view fileName, std::string_view subFolder) const override;
    double checkFileCreationDate(std::string_view fileName, std::string_view subFolder) const override;
    double checkFileSize(std::string_view fileName, std::string_view subFolder) const override;
    void deleteScreenCache(std::string_view screenName) override;
    void removeAllFilesFromDirectory(std::string_view subFolder) override;
    std::string getSubFolderPath(std::string_view subFolder) const override;
};

}  // namespace poker
