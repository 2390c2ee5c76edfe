// The folders that the game may use, and files in them.
#pragma once

#include "platform/base/Object.h"

namespace files {

enum class Folder { PACKAGE, CACHE, DOCUMENTS, STORAGE };  // the first is read only

std::string path(Folder folder);
std::string address(Folder folder);  // the same as "file://..."
void setPath(Folder folder, std::string path);
// Tests and several players on one machine: everything but the package lies below this folder.
void setRoot(const std::string& path);

// A file below the folder. Throws NameError for an absolute name or one that leaves the folder.
struct NameError : std::runtime_error {
    explicit NameError(std::string_view name) : runtime_error("Not a file name: " + std::string(name)) {}
};
std::string inside(Folder folder, std::string_view name);
bool isSafeName(std::string_view name);     // relative, without ".."
bool isSafeSegment(std::string_view name);  // one piece of a path, for names from outside

bool exists(const std::string& path);  // also a file of size 0
bool isFolder(const std::string& path);
std::uint64_t size(const std::string& path);               // 0 when there is none
std::uint64_t freeSpace(const std::string& path);          // on the disk where it lies, or will lie
std::int64_t creationTime(const std::string& path);        // whole seconds, 0 when there is none
std::vector<std::string> list(const std::string& folder);  // names in ascending order

std::optional<std::string> read(const std::string& path);  // none when there is none
// Makes the folders. A crash leaves the old content or the new one, never a half. False when the disk refuses. Many
// files need not wait for the disk one by one: they are as safe after one sync() of their folder.
bool write(const std::string& path, std::string_view bytes, bool waits = true);
bool sync(const std::string& folder);
bool append(const std::string& path, std::string_view bytes);
bool truncate(const std::string& path, std::uint64_t length);
bool remove(const std::string& path);  // a file or a whole tree

// Holds until it is dropped, and ends with the process. None when another process has the folder; who cannot lock at
// all gets it, too.
std::shared_ptr<void> lock(const std::string& folder);

}  // namespace files
