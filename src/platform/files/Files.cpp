/*
 * Finds the folders of the program and reads, writes and locks files through std::filesystem and
 * POSIX calls. paths() works the folders out at first use; setPath() and setRoot() replace them in
 * the same static array, which has no lock, so they must not run while other threads ask for a
 * path. inside() joins a checked name to a folder, while the other functions take paths as they
 * are. write() fills a temporary file and renames it; append() and truncate() change the file in
 * place.
 */
#include "platform/files/Files.h"

#include <fcntl.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

#include <filesystem>
#include <fstream>

#include "platform/base/Texts.h"

namespace files {

namespace fs = std::filesystem;

namespace {

// An empty variable counts as unset, and without HOME the place is below /tmp. XDG_DATA_HOME=/d
// gives /d/poker; with HOME=/h alone it is /h/.local/share/poker.
fs::path fromEnvironment(const char* name, const char* belowHome) {
    const char* home = std::getenv("HOME");
    const char* value = std::getenv(name);
    return (value && *value ? fs::path(value) : fs::path(home ? home : "/tmp") / belowHome) / "poker";
}

std::array<std::string, 4>& paths() {
    static std::array<std::string, 4> all = [] {
        const fs::path data = fromEnvironment("XDG_DATA_HOME", ".local/share");
        const fs::path program = fs::read_symlink("/proc/self/exe").parent_path();
        // path() uses the value of Folder as the index, so the order here must be that of the
        // enum.
        return std::array<std::string, 4>{program / "package", fromEnvironment("XDG_CACHE_HOME", ".cache") / "files",
                                          data / "documents", data / "storage"};
    }();
    return all;
}

struct Descriptor {
    explicit Descriptor(int opened) : number(opened) {}
    ~Descriptor() { close(); }
    // Some write errors show only on closing, so the result counts. The number becomes -1 first,
    // and the destructor does not close it again.
    bool close() { return number < 0 || ::close(std::exchange(number, -1)) == 0; }
    int number;
};

bool writeAll(int file, std::string_view bytes) {
    while (!bytes.empty()) {
        // The system may take only a part; the loop goes on with the rest.
        const ssize_t written = ::write(file, bytes.data(), bytes.size());
        if (written <= 0) return false;
        bytes.remove_prefix(static_cast<std::size_t>(written));
    }
    return true;
}

bool makeFolder(const std::string& path) {
    std::error_code error;
    // Makes the folders above the path, not the path itself. A folder that exists is no error,
    // though the call then returns false, so only the error is asked.
    fs::create_directories(fs::path(path).parent_path(), error);
    return !error;
}

}  // namespace

std::string path(Folder folder) { return paths()[static_cast<std::size_t>(folder)]; }
std::string address(Folder folder) { return "file://" + path(folder); }
void setPath(Folder folder, std::string path) { paths()[static_cast<std::size_t>(folder)] = std::move(path); }

void setRoot(const std::string& path) {
    setPath(Folder::CACHE, path + "/cache");
    setPath(Folder::DOCUMENTS, path + "/documents");
    setPath(Folder::STORAGE, path + "/storage");
}

bool isSafeName(std::string_view name) {
    // A zero byte would end the name early in the C calls.
    if (name.empty() || name.starts_with('/') || name.find('\0') != name.npos || name.find('\\') != name.npos)
        return false;
    // Only a whole piece counts: "a/../b" is refused, "a..b" is allowed.
    return std::ranges::none_of(base::split(name, "/"), [](const std::string& piece) { return piece == ".."; });
}

bool isSafeSegment(std::string_view name) { return isSafeName(name) && name != "." && name.find('/') == name.npos; }

std::string inside(Folder folder, std::string_view name) {
    if (!isSafeName(name)) throw NameError(name);
    return path(folder) + '/' + std::string(name);
}

bool exists(const std::string& path) {
    std::error_code error;
    return fs::exists(path, error);
}

bool isFolder(const std::string& path) {
    std::error_code error;
    return fs::is_directory(path, error);
}

std::uint64_t size(const std::string& path) {
    std::error_code error;
    const std::uintmax_t bytes = fs::file_size(path, error);
    // On an error the library returns the largest number, not 0.
    return error ? 0 : bytes;
}

std::uint64_t freeSpace(const std::string& path) {
    // Climbs to the nearest folder that exists: for /a/b/c with only /a there, the disk of /a is
    // asked.
    fs::path place = path;
    while (!exists(place) && place.has_relative_path()) place = place.parent_path();
    std::error_code error;
    return fs::space(place, error).available;  // all there can be, when nobody knows
}

std::int64_t creationTime(const std::string& path) {
    struct statx about {};
    if (statx(AT_FDCWD, path.c_str(), 0, STATX_BTIME | STATX_MTIME, &about)) return 0;
    // Not every file system records the birth of a file; the mask tells, and the last change
    // stands in for it.
    return about.stx_mask & STATX_BTIME ? about.stx_btime.tv_sec : about.stx_mtime.tv_sec;
}

std::vector<std::string> list(const std::string& folder) {
    std::vector<std::string> names;
    std::error_code error;
    // A folder that cannot be opened gives an iterator at its end, and so an empty list.
    for (const auto& entry : fs::directory_iterator(folder, error)) names.push_back(entry.path().filename());
    std::ranges::sort(names);
    return names;
}

std::optional<std::string> read(const std::string& path) {
    std::ifstream file(path, std::ios::binary);
    // On Linux a folder can be opened as a stream, so it is ruled out separately.
    if (!file || isFolder(path)) return {};
    std::string bytes(size(path), '\0');
    file.read(bytes.data(), static_cast<std::streamsize>(bytes.size()));
    // If the file has shrunk since its size was taken, the stream fails and nothing is returned,
    // not a part padded with zeros.
    return file ? std::optional(std::move(bytes)) : std::nullopt;
}

bool write(const std::string& path, std::string_view bytes, bool waits) {
    if (!makeFolder(path)) return false;
    // Beside the target, because a rename replaces a file in one step only within one file system.
    std::string temporary = path + ".XXXXXX";
    Descriptor file(mkostemp(temporary.data(), O_CLOEXEC));
    // The bytes must reach the disk before the rename, or a crash could leave the new name on
    // unfinished content. Without waiting, that holds only after sync().
    const bool isWritten =
        file.number >= 0 && writeAll(file.number, bytes) && (!waits || fsync(file.number) == 0) && file.close();
    if (isWritten && std::rename(temporary.c_str(), path.c_str()) == 0) return true;
    unlink(temporary.c_str());
    return false;
}

bool sync(const std::string& folder) {
    const Descriptor opened(open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC));
    // Flushes the whole file system on which the folder lies, and with it the files written
    // without waiting.
    return opened.number >= 0 && syncfs(opened.number) == 0;
}

bool append(const std::string& path, std::string_view bytes) {
    if (!makeFolder(path)) return false;
    Descriptor file(open(path.c_str(), O_WRONLY | O_CREAT | O_APPEND | O_CLOEXEC, 0600));
    // A failure may leave a part of the bytes at the end of the file.
    return file.number >= 0 && writeAll(file.number, bytes) && file.close();
}

bool truncate(const std::string& path, std::uint64_t length) {
    return ::truncate(path.c_str(), static_cast<off_t>(length)) == 0;
}

bool remove(const std::string& path) {
    std::error_code error;
    // False also when there was nothing to remove. On an error the count is the largest number, so
    // the error must be asked as well.
    return fs::remove_all(path, error) > 0 && !error;
}

std::shared_ptr<void> lock(const std::string& folder) {
    // The last piece is left out by makeFolder(), so this makes the folder itself.
    makeFolder(folder + "/lock");
    auto file = std::make_shared<Descriptor>(open((folder + "/lock").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0600));
    // The lock belongs to the open file and goes when the last pointer closes it. Only EWOULDBLOCK
    // means that another holds it; after any other failure the caller still gets a pointer.
    const bool isTaken = file->number >= 0 && flock(file->number, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK;
    return isTaken ? nullptr : file;
}

}  // namespace files
