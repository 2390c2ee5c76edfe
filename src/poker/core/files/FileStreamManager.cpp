/*
 * Maps a file name and a subfolder to a path in one of two base folders and reads, writes, checks
 * or deletes there. The methods share no state: each works out its path anew through pathOf() or
 * getSubFolderPath(), which must agree on the layout. Failed reads and writes throw before the
 * callback is reached.
 */
#include "poker/core/files/FileStreamManager.h"

#include <filesystem>

#include "platform/base/Log.h"
#include "platform/files/Files.h"
#include "platform/loop/Loop.h"

namespace poker {

namespace {

using files::Folder;

// In bytes: 32 << 20 is 33554432, or 32 MiB.
constexpr std::uint64_t LEFT_FREE = 32 << 20;  // for accounts and settings, which nobody can download again

template <class... Values> void say(const Values&... values) {
    base::log("FileStreamManager", LogLevel::LOG, values...);
}

Folder baseOf(std::string_view subFolder) {
    return subFolder == FileStreamFolder::SYSTEM ? Folder::DOCUMENTS : Folder::CACHE;
}

// "a.png" in "img" gives "Cache/img/a.png", and with an empty subfolder "Cache/a.png". The "Cache"
// folder comes first under both bases, so "system" files lie in a "Cache" among the documents.
std::string nameOf(std::string_view file, std::string_view subFolder) {
    return "Cache/" + std::string(subFolder) + (subFolder.empty() ? "" : "/") + std::string(file);
}

std::string pathOf(std::string_view file, std::string_view subFolder) {
    return files::inside(baseOf(subFolder), nameOf(file, subFolder));
}

std::string described(std::string_view file, std::string_view subFolder) {  // for the log
    return nameOf(file, subFolder) + " in " + files::address(baseOf(subFolder));
}

}  // namespace

void FileStreamManager::init() {
    say("Environment:", Value::map({{"cacheDirectory", files::path(Folder::CACHE)},
                                    {"documentsDirectory", files::path(Folder::DOCUMENTS)}}));
}

void FileStreamManager::writeToFile(std::string_view bytes, std::string_view fileName, const Handler& callback,
                                    std::string_view subFolder) {
    const std::string path = pathOf(fileName, subFolder), about = described(fileName, subFolder);
    say("Begin write to file", about);
    const bool isCopy = baseOf(subFolder) == Folder::CACHE;
    // Only files of the cache must leave the reserve free: one of 1 MiB needs 33 MiB of space. If
    // there is less, write() is not tried at all. Files of "system" skip this check and may use
    // the reserve.
    if ((isCopy && files::freeSpace(path) < LEFT_FREE + bytes.size()) || !files::write(path, bytes, !isCopy))
        throw std::runtime_error("Cannot write " + about);
    say("End write to file", about);
    callback(fileName);
}

void FileStreamManager::sync(const Handler& done) {
    // The folder's path is worked out here on the loop and moves into the task as a copy, so the
    // task needs nothing of this object.
    loop::Loop::current().beside([folder = files::path(Folder::CACHE)] { return Any(files::sync(folder)); }, done);
}

void FileStreamManager::deleteCache(std::optional<std::string_view> subFolder) {
    // An empty name is a value too: it removes the whole "Cache" folder under the cache base,
    // while "system", which has the other base, stays.
    if (subFolder) {
        files::remove(getSubFolderPath(*subFolder));
        return;
    }
    // Each call passes a name and so takes the branch above, which ends the recursion after one
    // step. Files that lie directly in "Cache" are not touched.
    for (const auto folder : {FileStreamFolder::IMAGES, FileStreamFolder::SCREENS, FileStreamFolder::SYSTEM})
        deleteCache(folder);
}

std::string FileStreamManager::readFromFile(std::string_view fileName, const Handler& callback,
                                            std::string_view subFolder) {
    const std::string path = pathOf(fileName, subFolder);
    say("Begin read from file", fileName);
    const auto bytes = files::read(path);
    if (!bytes) throw std::runtime_error("Cannot read " + described(fileName, subFolder));
    say("End read from file", fileName);
    // The callback runs before the return, so the caller gets the bytes only after it has
    // finished, and not at all if it throws.
    callback(*bytes, fileName);
    return *bytes;
}

bool FileStreamManager::checkFileExists(std::string_view fileName, std::string_view subFolder) const {
    say("check file exists", described(fileName, subFolder));
    return files::exists(pathOf(fileName, subFolder));
}

double FileStreamManager::checkFileCreationDate(std::string_view fileName, std::string_view subFolder) const {
    // The cast comes before the multiplication, so the step from seconds to milliseconds is done
    // in double and cannot overflow an integer.
    return static_cast<double>(files::creationTime(pathOf(fileName, subFolder))) * 1000;
}

double FileStreamManager::checkFileSize(std::string_view fileName, std::string_view subFolder) const {
    say("check file size", described(fileName, subFolder));
    return static_cast<double>(files::size(pathOf(fileName, subFolder)));
}

void FileStreamManager::deleteScreenCache(std::string_view screenName) {
    files::remove(pathOf(screenName, FileStreamFolder::SCREENS));
}

void FileStreamManager::removeAllFilesFromDirectory(std::string_view subFolder) {
    const std::string folder = getSubFolderPath(subFolder) + '/';
    // Names from list() are joined to the folder, which is why it ends with a slash. Folders fail
    // the test and stay with all they hold.
    for (const std::string& name : files::list(folder))
        if (std::filesystem::is_regular_file(folder + name)) files::remove(folder + name);
}

std::string FileStreamManager::getSubFolderPath(std::string_view subFolder) const {
    return files::inside(baseOf(subFolder), subFolder.empty() ? "Cache" : "Cache/" + std::string(subFolder));
}

}  // namespace poker
