#include "poker/tracking/LocalSaveLogService.h"

#include "platform/files/Files.h"

namespace poker {

namespace {

std::string pathOfLog() { return files::inside(files::Folder::STORAGE, "logs/current_log.html"); }

}  // namespace

void LocalSaveLogService::onStartApp(bool sendErrorMessage) {
    if (std::exchange(started_, true)) return;
    const auto before = sendErrorMessage ? files::read(pathOfLog()) : std::nullopt;
    if (before) errorsLogger_->exitEventLogged(*before);
    files::write(pathOfLog(), "");
    LogStore::current().addEventListener("change", on(this, &LocalSaveLogService::follow));
    follow();
}

void LocalSaveLogService::onCloseApp() {
    LogStore::current().removeEventListener("change", on(this, &LocalSaveLogService::follow));
}

void LocalSaveLogService::follow() {
    std::string fresh;
    const auto& lines = LogStore::current().lines();
    const auto first = std::ranges::upper_bound(lines, written_, {}, &LogLine::number);
    for (auto line = first; line != lines.end(); ++line) fresh += line->write() + "\r\n";
    if (!lines.empty()) written_ = lines.back().number;
    files::append(pathOfLog(), fresh);  // a failure here is not logged: it would log itself again
}

}  // namespace poker
