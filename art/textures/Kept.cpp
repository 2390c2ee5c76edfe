/*
 * Keeps drawn pictures on disk and hands them out again while nothing they depend on has changed.
 * A hash of recipe, scale and drawing code names a small file that lists the pictures shown in the
 * result. That hash and the content of the listed files together name the compressed picture.
 * keptOrDrawn follows this path, draws when a step fails, and then writes both files;
 * dropOldPictures later clears by the write time that each hit renews.
 */
#include "art/textures/Kept.h"

#include "art/Table.h"
#include "art/drawing/FontFiles.h"
#include "art/drawing/Glyphs.h"
#include "art/drawing/Parts.h"
#include "art/shapes/Shapes.h"
#include "platform/base/Codecs.h"
#include "platform/base/Texts.h"

#include <fmt/format.h>
#include <unistd.h>

#include <filesystem>
#include <fstream>
#include <iterator>

namespace art {

namespace fs = std::filesystem;

static constexpr std::size_t LARGEST = 64 << 20;

// A file that cannot be opened reads as empty, so a shown picture that has gone changes the hash
// in placeOf instead of throwing.
static std::string read(const fs::path& file) {
    std::ifstream stream(file, std::ios::binary);
    return std::string(std::istreambuf_iterator<char>(stream), {});
}

static void write(const fs::path& file, std::string_view bytes) {
    // The thread's number in the name keeps two threads that write the same file apart. The part
    // lies in the same folder, so the rename swaps it in whole.
    const fs::path part = fmt::format("{}.{}", file.string(), gettid());
    std::ofstream(part, std::ios::binary) << bytes;
    fs::rename(part, file);  // others read at the same time
}

// The folder is made once, on the first call, even when several threads arrive together. Without
// HOME it lies among the temporary files.
static const fs::path& folder() {
    static const fs::path folder = [] {
        const char* home = std::getenv("HOME");
        const fs::path place = (home ? fs::path(home) / ".cache" : fs::temp_directory_path()) / "poker-art/pictures";
        fs::create_directories(place);
        return place;
    }();
    return folder;
}

// The set sorts the paths, since a directory lists its entries in no fixed order and the hash must
// not depend on it. Only contents are hashed, not names.
static std::string codeIn(const std::vector<fs::path>& places) {
    std::set<fs::path> files;
    for (const fs::path& place : places)
        if (fs::is_directory(place))
            for (const auto& entry : fs::recursive_directory_iterator(place)) files.insert(entry.path());
        else files.insert(place);
    std::string hashes;
    for (const fs::path& file : files)
        if (fs::is_regular_file(file)) hashes += base::sha256(read(file));
    return base::sha256(hashes);
}

// Shapes know the drawing, scenes know both.
static const std::string& codeOf(const Recipe& recipe) {
    // The hashes are taken once per process, so code edited during a run counts from the next.
    // Each level includes the one below: a change in scenes redraws scenes only, a change in
    // drawing redraws all. "part" depends on drawing alone, which is why Part.cpp is listed there.
    static const fs::path ART = artFile("");
    static const std::string drawing = [] {
        std::vector<fs::path> places = {ART / "drawing", ART / "shapes/Part.cpp", ART / "textures/Recipe.cpp",
                                        ART / "../src/platform/base"};
        for (const std::string& font : drawnFonts()) places.push_back(fontFile(font));
        return codeIn(places);
    }();
    static const std::string shapes = drawing + codeIn({ART / "shapes"});
    static const std::string scenes = shapes + codeIn({ART / "scenes"});
    return recipe.shape == "part" ? drawing : recipe.shape == "scene" ? scenes : shapes;
}

// Flags and options come sorted from their containers, so the order of these words in a row does
// not change the key.
static std::string keyOf(const Recipe& recipe, double scale) {
    std::string words;
    for (const std::string& flag : recipe.flags) words += flag + " ";
    for (const auto& [option, value] : recipe.options) words += option + "=" + value + " ";
    return base::sha256(fmt::format("{} {}x{} {} {} {} {} {}{}{}", recipe.id, recipe.width, recipe.height,
                                    static_cast<int>(recipe.device), recipe.shape, recipe.subject, recipe.colour, words,
                                    scale, codeOf(recipe)));
}

// What a picture shows is known once it has been drawn: its key leads to the names of those files, their content to it.
static fs::path placeOf(const std::string& key, const std::vector<std::string>& files) {
    std::string content = key;
    for (const std::string& name : files) content += read(pictureFile(name));
    return folder() / (base::sha256(content) + ".gz");
}

// Undoes bytesOf: two 32-bit numbers for width and height, then rows of four bytes a pixel. 10 by
// 5 must give 8 + 200 bytes; any other length counts as not kept, and the picture is drawn again.
static std::optional<Picture> readPicture(const fs::path& file) {
    const auto bytes = base::gunzip(read(file), LARGEST);
    std::int32_t size[2] = {};
    if (!bytes || bytes->size() < sizeof size) return std::nullopt;
    std::memcpy(size, bytes->data(), sizeof size);
    const std::size_t length = 4 * static_cast<std::size_t>(size[0]);
    if (bytes->size() != sizeof size + length * size[1]) return std::nullopt;
    Picture picture(size[0], size[1]);
    for (int y = 0; y < size[1]; ++y)
        std::memcpy(picture.row(y).data(), bytes->data() + sizeof size + y * length, length);
    return picture;
}

static std::string bytesOf(const Picture& picture) {
    const std::int32_t size[2] = {picture.width(), picture.height()};
    std::string bytes(reinterpret_cast<const char*>(size), sizeof size);
    for (int y = 0; y < picture.height(); ++y)
        bytes.append(reinterpret_cast<const char*>(picture.row(y).data()), picture.row(y).size_bytes());
    return base::gzip(bytes);
}

Picture keptOrDrawn(const Recipe& recipe, double scale) {
    const std::string key = keyOf(recipe, scale);
    const fs::path shown = folder() / key;
    if (fs::exists(shown)) {
        const fs::path place = placeOf(key, base::split(read(shown), "\n"));
        if (fs::exists(place))
            if (auto picture = readPicture(place)) {
                // Both files are renewed, because dropOldPictures judges each by itself and one is
                // of no use without the other.
                for (const fs::path& file : {shown, place}) fs::last_write_time(file, fs::file_time_type::clock::now());
                return std::move(*picture);
            }
    }
    // Called for its effect: names noted before this drawing must not count as shown by it.
    takeUsedPictures();
    Picture picture = drawn(recipe, scale);
    const std::set<std::string> files = takeUsedPictures();
    const std::vector<std::string> names(files.begin(), files.end());
    // The picture goes first and the list that leads to it second, so whoever finds a list from
    // this run can find its picture, too.
    write(placeOf(key, names), bytesOf(picture));
    write(shown, fmt::format("{}", fmt::join(names, "\n")));
    return picture;
}

void dropOldPictures() {
    const auto oldest = fs::file_time_type::clock::now() - std::chrono::hours(72);
    for (const auto& entry : fs::directory_iterator(folder()))
        if (entry.last_write_time() < oldest) fs::remove(entry.path());
}

}  // namespace art
