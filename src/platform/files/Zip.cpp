/*
 * Unpacks a zip archive held in memory into a map from entry name to content. readZip opens it and
 * checks each entry's claimed size against the room left, and readEntry then unpacks exactly that
 * many bytes. A failure at any step gives none, not a part of the entries.
 */
#include "platform/files/Zip.h"

#include <zip.h>

namespace files {

namespace {

using Archive = std::unique_ptr<zip_t, void (*)(zip_t*)>;

std::optional<std::string> readEntry(zip_t* archive, std::uint64_t index, std::size_t size) {
    const std::unique_ptr<zip_file_t, int (*)(zip_file_t*)> entry(zip_fopen_index(archive, index, 0), zip_fclose);
    if (!entry) return {};
    std::string bytes(size, '\0');
    if (zip_fread(entry.get(), bytes.data(), size) != static_cast<zip_int64_t>(size)) return {};
    char more = 0;
    if (zip_fread(entry.get(), &more, 1) != 0) return {};  // it holds more than it claims, or fails its checksum
    return bytes;
}

}  // namespace

std::optional<std::map<std::string, std::string>> readZip(std::string_view bytes, const ZipLimits& limits) {
    if (bytes.empty()) return {};  // not even an empty archive
    // The 0 leaves the bytes with the caller: libzip reads them in place, so they must stay until
    // the archive is closed.
    zip_source_t* source = zip_source_buffer_create(bytes.data(), bytes.size(), 0, nullptr);
    // An opened archive owns the source; if opening fails, the source is still ours and is freed
    // below. zip_discard closes without writing.
    const Archive archive(source ? zip_open_from_source(source, ZIP_RDONLY, nullptr) : nullptr, zip_discard);
    if (!archive) {
        if (source) zip_source_free(source);
        return {};
    }
    const zip_int64_t count = zip_get_num_entries(archive.get(), 0);
    if (count < 0 || static_cast<std::size_t>(count) > limits.entries) return {};
    std::map<std::string, std::string> entries;
    std::size_t room = limits.bytes;
    for (std::uint64_t i = 0; i < static_cast<std::uint64_t>(count); ++i) {
        zip_stat_t about;
        const bool isKnown =
            zip_stat_index(archive.get(), i, 0, &about) == 0 && (about.valid & ZIP_STAT_SIZE) && about.name;
        // With a limit of 100 bytes, an entry of 60 leaves 40, and a next one of 50 is refused
        // before readEntry allocates. Subtracting from the room cannot overflow as a sum of
        // claimed sizes could.
        if (!isKnown || about.size > room) return {};
        room -= about.size;
        const std::string name = about.name;
        auto content = readEntry(archive.get(), i, about.size);
        if (!content) return {};
        // Of two entries with the same name the later one stays, though both have used up room.
        entries[name] = std::move(*content);
    }
    return entries;
}

}  // namespace files
