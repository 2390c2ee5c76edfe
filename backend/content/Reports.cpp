#include "backend/content/Reports.h"

#include "backend/content/Content.h"
#include "platform/files/Files.h"

namespace backend {

namespace {

constexpr std::size_t LARGEST = 20 << 20;

std::string between(std::string_view text, std::string_view before, std::string_view after) {
    const std::size_t start = text.find(before);
    if (start == text.npos) return {};
    text.remove_prefix(start + before.size());
    return std::string(text.substr(0, text.find(after)));
}

net::HttpAnswer result(std::string_view outcome, const std::string& text) {
    return {200, net::encodeForm({{"result", std::string(outcome)}, {"result_text", text}}),
            "application/x-www-form-urlencoded"};
}

}  // namespace

std::optional<std::vector<FormPart>> readMultipart(std::string_view contentType, std::string_view body) {
    std::string boundary = between(contentType, "boundary=", ";");
    std::erase(boundary, '"');
    if (boundary.empty()) return {};
    const std::string delimiter = "\r\n--" + boundary;
    const std::string whole = "\r\n" + std::string(body);  // the first delimiter stands at the very beginning
    std::string_view rest = whole;
    std::vector<FormPart> parts;
    std::size_t start = rest.find(delimiter);
    while (start != rest.npos) {
        rest.remove_prefix(start + delimiter.size());
        if (rest.starts_with("--")) return parts;
        const std::size_t head = rest.find("\r\n\r\n"), end = rest.find(delimiter, head == rest.npos ? 0 : head + 2);
        if (head == rest.npos || end == rest.npos || end < head + 4) return {};
        const std::string_view header = rest.substr(0, head);
        parts.push_back({between(header, " name=\"", "\""), between(header, "filename=\"", "\""),
                         std::string(rest.substr(head + 4, end - head - 4))});
        start = end;
    }
    return {};
}

std::string Reports::folder() const {
    const std::string path = settings_.text("reports");
    return path.starts_with('/') ? path : files::path(files::Folder::STORAGE) + "/" + path;
}

net::HttpAnswer Reports::store(const net::HttpRequest& request) const {
    if (request.body.size() > LARGEST) return result("error", "The report is too large.");
    std::string type;
    for (const auto& [name, value] : request.headers)
        if (std::ranges::equal(name, std::string_view("content-type"), {}, [](char c) { return std::tolower(c); }))
            type = value;
    const auto parts = readMultipart(type, request.body);
    if (!parts) return result("error", "The form cannot be read.");
    const auto id = std::ranges::find(*parts, "reportId", &FormPart::name);
    if (id == parts->end() || !files::isSafeSegment(id->content)) return result("error", "This is no report id.");
    for (const FormPart& part : *parts) {
        if (part.name != "Filedata[]") continue;
        if (!files::isSafeSegment(part.fileName)) return result("error", "This is no file name.");
        if (!files::write(folder() + "/" + id->content + "/" + part.fileName, part.content))
            return result("error", "The disk is full.");
    }
    return result("ok", "log/" + id->content);
}

net::HttpAnswer Reports::get(std::string_view wanted) const {
    const auto path = safePath(wanted);
    const auto file = path ? files::read(folder() + "/" + *path) : std::nullopt;
    return file ? net::HttpAnswer{200, *file, contentType(*path)} : net::HttpAnswer{404, "", "text/plain"};
}

}  // namespace backend
