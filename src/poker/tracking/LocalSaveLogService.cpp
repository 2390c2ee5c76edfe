#include "poker/tracking/LocalSaveLogService.h"

#include "platform/files/Files.h"

namespace poker {

namespace {

std::string pathOfLog() { return files::inside(files::Folder::STORAGE, "logs/current_log.html"); }

struct LogFile : Object {  // outlives the services of one start
    void follow() {
        std::string fresh;
        const auto& lines = LogStore::current().lines();
        const auto first = std::ranges::upper_bound(lines, written, {}, &LogLine::number);
        for (auto line = first; line != lines.end(); ++line) fresh += line->write() + "\r\n";
        if (!lines.empty()) written = lines.back().number;
        files::append(pathOfLog(), fresh);  // a failure here is not logged: it would log itself again
    }

    std::uint64_t written = 0;  // the number of the last line in the file
    bool isStarted = false;
};

}  // namespace

void LocalSaveLogService::onStartApp(bool sendErrorMessage) {
    auto& file = loop::shared<LogFile>();
    if (std::exchange(file.isStarted, true)) return;
    const auto before = sendErrorMessage ? files::read(pathOfLog()) : std::nullopt;
    if (before) errorsLogger_->exitEventLogged(*before);
    files::write(pathOfLog(), "");
    LogStore::current().addEventListener("change", on(&file, &LogFile::follow));
    file.follow();
}

void LocalSaveLogService::onCloseApp() {
    LogStore::current().removeEventListener("change", on(&loop::shared<LogFile>(), &LogFile::follow));
}

}  // namespace poker
