#include "backend/content/Content.h"

#include "platform/base/Texts.h"
#include "platform/files/Files.h"

namespace backend {

std::string besideProgram(const std::string& path) {
    if (path.starts_with('/')) return path;
    const std::string package = files::path(files::Folder::PACKAGE);
    return package.substr(0, package.rfind('/') + 1) + path;
}

// Each piece is decoded after the split and before the check, so the check sees the very name that
// the disk will get, and a "%2F" cannot split a name later. Empty pieces vanish: "a//b/" becomes
// "a/b", and an empty path gives an empty text, not none.
std::optional<std::string> safePath(std::string_view path) {
    std::vector<std::string> pieces;
    for (const std::string& piece : base::split(path, "/")) {
        if (piece.empty()) continue;
        const std::string name = net::percentDecode(piece);
        if (!files::isSafeSegment(name)) return {};
        pieces.push_back(name);
    }
    return base::join(pieces, "/");
}

std::string contentType(std::string_view path) {
    constexpr std::array<std::pair<std::string_view, std::string_view>, 5> TYPES{{{".png", "image/png"},
                                                                                  {".jpg", "image/jpeg"},
                                                                                  {".json", "application/json"},
                                                                                  {".xml", "text/xml"},
                                                                                  {".html", "text/html"}}};
    for (const auto& [ending, type] : TYPES)
        if (path.ends_with(ending)) return std::string(type);
    return "application/octet-stream";
}

std::optional<std::string> Content::made(const std::string& path) const {
    constexpr std::string_view SETTINGS = "poker-fb/settings/";
    if (path.starts_with(SETTINGS) && path.ends_with("release.json"))  // the same for every system and version
        return settings_.flag("hd") ? "{}" : R"({"hd_enabled":false})";
    if (path == "poker-fb/settings/details.json") return R"({"google":{"version":")" VERSION R"("}})";
    constexpr std::string_view TEXTS = "poker-fb/strings/text_";
    if (!path.starts_with(TEXTS)) return {};
    const std::string file = path.substr(TEXTS.size());  // "de.xml"
    // "de.xml" leads to "texts-de.xml" and "en.xml" to plain "texts.xml".
    return files::read(files::path(files::Folder::PACKAGE) + "/backend/texts" +
                       (file == "en.xml" ? ".xml" : "-" + file));
}

net::HttpAnswer Content::get(std::string_view wanted) {
    const std::optional<std::string> path = safePath(wanted);
    std::optional<std::string> file;
    if (path) file = made(*path);
    if (path && !file) file = files::read(besideProgram(settings_.text("content")) + "/" + *path);
    if (path && !file) file = panels_.get(*path);
    return file ? net::HttpAnswer{200, *file, contentType(*path)} : net::HttpAnswer{404, "", "text/plain"};
}

}  // namespace backend
