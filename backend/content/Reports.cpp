/*
 * Takes uploaded error reports, stores each in a folder of its own and serves the files again.
 * store puts an upload in a queue, writeNext hands the front one to write beside the loop, and
 * onWritten takes the outcome, starts the next and answers the sender. The space in use travels
 * along: write gets the last known figure and gives back the new one. When a limit is set, old
 * reports make way for new ones.
 */
#include "backend/content/Reports.h"

#include <filesystem>

#include "backend/content/Content.h"
#include "platform/base/Codecs.h"
#include "platform/files/Files.h"
#include "platform/loop/Loop.h"

namespace backend {

namespace {

constexpr std::size_t MOST_FILES = 10, MOST_PARTS = 100;
// For this long the counted space is trusted; then the folder is measured again.
constexpr double MEASURED_FOR_MS = 60000;
constexpr std::uint64_t MEGABYTE = 1 << 20;

// What it takes on the disk, where nothing is smaller than a block.
std::uint64_t spaceFor(std::uint64_t bytes) {
    // An empty file counts 4096 and one of 5000 bytes 8192. An exact multiple gets a block more,
    // so 4096 bytes count 8192 too.
    constexpr std::uint64_t BLOCK = 4096;
    return (bytes / BLOCK + 1) * BLOCK;
}

std::uint64_t spaceOf(const std::string& folder) {
    std::uint64_t all = 0;
    std::error_code error;
    // A folder that cannot be opened counts as 0, and an error on the way ends the sum with what
    // was reached.
    for (std::filesystem::recursive_directory_iterator entry(folder, error), end; !error && entry != end;
         entry.increment(error))
        all += spaceFor(files::size(entry->path()));
    return all;
}

// The oldest reports go until all that lies there takes no more than this. Gives what it takes then.
std::uint64_t makeRoom(const std::string& folder, std::uint64_t most) {
    // Sorted by time, and a multimap because two reports may share one. A time that cannot be read
    // comes out as the earliest possible, so that report goes first.
    std::multimap<std::filesystem::file_time_type, std::string> reports;
    for (const std::string& name : files::list(folder)) {
        const std::string path = folder + "/" + name;
        std::error_code isGone;
        if (files::isFolder(path)) reports.emplace(std::filesystem::last_write_time(path, isGone), path);
    }
    std::uint64_t used = spaceOf(folder);
    for (auto oldest = reports.begin(); used > most && oldest != reports.end(); ++oldest) {
        // Measured before the removal, as nothing is left to measure afterwards. The extra block
        // is the report's own folder, which spaceOf leaves out.
        const std::uint64_t space = spaceFor(0) + spaceOf(oldest->second);
        if (files::remove(oldest->second)) used -= space;
    }
    return used;
}

// Two errors within a second have the same id, so the second one gets a longer one. Empty: the disk refuses.
std::string newFolder(const std::string& folder, const std::string& id) {
    std::error_code error;
    std::filesystem::create_directories(folder, error);
    std::string name = id;
    // create_directory gives false without an error when the folder already exists; only then is a
    // new name tried, such as the id with "--" and eight hex digits.
    while (!std::filesystem::create_directory(folder + "/" + name, error)) {
        if (error) return "";
        name = id + "--" + base::hex(base::secureRandomBytes(4));
    }
    return name;
}

// Empty when the beginning is missing; when only the end is missing, everything up to the end of
// the text.
std::string between(std::string_view text, std::string_view before, std::string_view after) {
    const std::size_t start = text.find(before);
    if (start == text.npos) return {};
    text.remove_prefix(start + before.size());
    return std::string(text.substr(0, text.find(after)));
}

// The status is 200 for refusals too; the outcome stands in the form.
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
        if (parts.size() == MOST_PARTS) return {};
        // The search starts at head + 2 to notice a delimiter that uses up the second line break
        // of the blank line. Such a part is refused, because the length end - head - 4 would wrap
        // around. Empty content is fine: there end is exactly head + 4.
        const std::size_t head = rest.find("\r\n\r\n"), end = rest.find(delimiter, head == rest.npos ? 0 : head + 2);
        if (head == rest.npos || end == rest.npos || end < head + 4) return {};
        const std::string_view header = rest.substr(0, head);
        // The space before name keeps it from matching inside "filename=".
        parts.push_back({between(header, " name=\"", "\""), between(header, "filename=\"", "\""),
                         std::string(rest.substr(head + 4, end - head - 4))});
        start = end;
    }
    // The closing delimiter never came, so a form that was cut off is refused as a whole.
    return {};
}

std::string Reports::folder() const {
    const std::string path = settings_.text("reports");
    return path.starts_with('/') ? path : files::path(files::Folder::STORAGE) + "/" + path;
}

void Reports::store(const net::HttpRequest& request, const Ref<Promise<net::HttpAnswer>>& answer) {
    if (request.body.size() > LARGEST) return answer->complete(result("error", "The report is too large."));
    std::string type;
    for (const auto& [name, value] : request.headers)
        if (std::ranges::equal(name, std::string_view("content-type"), {}, [](char c) { return std::tolower(c); }))
            type = value;
    // The upload stays at the front while it is being written. A size of 1 therefore means that
    // nothing was running; otherwise onWritten will start this one in its turn.
    waiting_.push_back(std::make_shared<const Upload>(Upload{type, request.body, answer}));
    if (waiting_.size() == 1) writeNext();
}

void Reports::writeNext() {
    const bool isKnown = loop::now() < measured_ + MEASURED_FOR_MS;  // somebody may tidy up meanwhile
    if (!isKnown) measured_ = loop::now();
    const auto most = static_cast<std::uint64_t>(settings_.number("limits.reports_mb")) * MEGABYTE;
    const auto used = isKnown ? std::optional(used_) : std::nullopt;
    // The job gets copies and a shared upload, and write is static, so it touches no member while
    // the loop goes on.
    loop::Loop::current().beside(
        [upload = waiting_.front(), to = folder(), most, used] { return Any(write(*upload, to, most, used)); },
        on(this, &Reports::onWritten));
}

void Reports::onWritten(const Outcome& outcome) {
    const Ref<const Upload> done = waiting_.front();
    waiting_.pop_front();
    used_ = outcome.used;
    // used_ has to be set before this, since the next job starts from it. The answer comes last:
    // should completing it lead straight back to store, the queue is already in order and no
    // upload starts twice.
    if (!waiting_.empty()) writeNext();
    done->answer->complete(outcome.answer);
}

Reports::Outcome Reports::write(const Upload& upload, const std::string& folder, std::uint64_t most,
                                std::optional<std::uint64_t> known) {
    std::uint64_t used = known ? *known : spaceOf(folder);
    const auto refuse = [&](const char* why) { return Outcome{result("error", why), used}; };
    const auto parts = readMultipart(upload.contentType, upload.body);
    if (!parts) return refuse("The form cannot be read.");
    const auto id = std::ranges::find(*parts, "reportId", &FormPart::name);
    if (id == parts->end() || !files::isSafeSegment(id->content)) return refuse("This is no report id.");
    std::vector<const FormPart*> attached;
    // One block for the folder, then the files: 100 and 5000 bytes make 4096 + 4096 + 8192 =
    // 16384.
    std::uint64_t space = spaceFor(0);
    for (const FormPart& part : *parts) {
        if (part.name != "Filedata[]") continue;
        if (!files::isSafeSegment(part.fileName)) return refuse("This is no file name.");
        attached.push_back(&part);
        space += spaceFor(part.content.size());
    }
    if (attached.size() > MOST_FILES) return refuse("These are too many files.");
    // A limit of 0 means none. This check must come before makeRoom: most - space would wrap
    // around, and no old report should go for one that can never fit.
    if (most && space > most) return refuse("The report is too large.");
    if (most && used + space > most) used = makeRoom(folder, most - space);
    // Asked again because makeRoom removes only folders, and a removal may fail.
    if (most && used + space > most) return refuse("There is no room for more reports.");

    const std::string name = newFolder(folder, id->content);
    const bool isSafe = !name.empty() && std::ranges::all_of(attached, [&](const FormPart* part) {
        return files::write(folder + "/" + name + "/" + part->fileName, part->content);
    });
    if (isSafe) return {result("ok", "log/" + name), used + space};
    // Half a report is not kept. With an empty name this path would be the folder of all reports,
    // hence the check.
    if (!name.empty()) files::remove(folder + "/" + name);
    return refuse("The disk is full.");
}

std::string Reports::fileOf(std::string_view wanted) const {
    const auto path = safePath(wanted);
    const std::string file = folder() + "/" + path.value_or("");
    return path && files::exists(file) && !files::isFolder(file) ? file : "";
}

// They may tell about players, and whoever sent them may have written anything.
net::HttpAnswer Reports::get(std::string_view wanted, const std::string& address) const {
    if (!address.empty() && !settings_.flag("open_reports")) return {403, "", "text/plain"};
    const std::string path = fileOf(wanted);
    const auto file = path.empty() ? std::nullopt : files::read(path);
    if (!file) return {404, "", "text/plain"};
    // An uploaded page may go out as text/html; the sandbox keeps a browser from running its
    // scripts.
    return {200, *file, contentType(path), {{"Content-Security-Policy", "sandbox"}}};
}

}  // namespace backend
