/*
 * Gathers the files of one failure and hands them to ErrorDataSaver. setDefaultInfo() has to come
 * first: it ties the report to an info and copies the present state into it. sendReport() then
 * calls addFinalInfo(), where subclasses add their page, and starts the sending. The info stays
 * shared with the caller, so what is changed in it between the two steps still counts when the
 * page is built.
 */
#include "poker/tracking/reports/ErrorReport.h"

#include <fmt/format.h>

#include "platform/base/Numbers.h"
#include "platform/gpu/bitmap/Codec.h"
#include "poker/tracking/Secrets.h"
#include "poker/tracking/reports/ErrorDataSaver.h"
#include "poker/tracking/reports/ErrorsLogger.h"

namespace poker {

namespace {

// Blends each channel over white by its alpha, because JPEG keeps no transparency. Adding 127
// before the division by 255 rounds to nearest: black with alpha 128 gives (0 + 255 * 127 + 127) /
// 255 = 127.
Ref<Picture> onWhite(const Picture& picture) {
    const auto result = make<Picture>(picture.width(), picture.height(), 0xffffffff);
    gpu::Argb* pixels = result->edit();
    for (int i = 0; i < picture.width() * picture.height(); ++i) {
        const gpu::Argb above = picture.pixels()[i], alpha = above >> 24;
        pixels[i] = 0xff000000;
        for (const int shift : {0, 8, 16})
            pixels[i] |= ((above >> shift & 255) * alpha + 255 * (255 - alpha) + 127) / 255 << shift;
    }
    return result;
}

}  // namespace

BaseErrorReport::BaseErrorReport()
    : BaseErrorReport(makeId(ErrorsLogger::context().getServerTimeSeconds(), ErrorsLogger::context().getUserId())) {}

std::string BaseErrorReport::makeId(double unixSeconds, const std::optional<std::string>& userId) {
    const std::tm date = loop::localDate(base::toUint32(unixSeconds));
    // tm_year counts from 1900 and tm_mon from 0. The padding makes ids sort by local time, as in
    // 2024-03-05--07-08-09--null when there is no user.
    return fmt::format("{:04}-{:02}-{:02}--{:02}-{:02}-{:02}--{}", date.tm_year + 1900, date.tm_mon + 1, date.tm_mday,
                       date.tm_hour, date.tm_min, date.tm_sec, userId.value_or("null"));
}

void BaseErrorReport::setDefaultInfo(const Ref<IErrorInfo>& info) {
    const ReportContext& context = ErrorsLogger::context();
    info_ = info;
    info->reportId = id_;
    info->userId = context.getUserId();
    info->socId = context.getSocId();
    info->server = context.getServer();
    info->erlang = context.getErlang();
}

void BaseErrorReport::sendReport(const Handler& callback, bool async) {
    // Runs at each send; addFile() replaces by name, so a second send does not double the page.
    addFinalInfo();
    ErrorDataSaver::doSend(*this, callback, async);
}

void BaseErrorReport::addFile(FilePart file) {
    const auto same = std::ranges::find(files_, file.fileName, &FilePart::fileName);
    if (same == files_.end()) files_.push_back(std::move(file));
    else *same = std::move(file);
}

void BaseErrorReport::addPage(std::string_view more) {
    constexpr std::string_view HEAD =
        "<!DOCTYPE HTML PUBLIC \"-//W3C//DTD HTML 4.01 Transitional//EN\" \"http://www.w3.org/TR/html4/loose.dtd\">"
        "<html><head><title> ZO Viriz Error Report </title>"
        "<META http-equiv=\"Content-Type\" content=\"text/html; charset=utf-8\"></head><body>";
    const std::string page = fmt::format("{}{}{}</body></html>", HEAD, info_->getDescriptionHtmlBody(), more);
    // Cleaned here, since the part is FINISHED and only the log kinds are marked for cleaning
    // later.
    addFile({"index.html", Secrets::clean(page)});
}

std::string BaseErrorReport::addressOf(std::string_view fileName) const {
    return ErrorsLogger::pathToErrorStorage() + "log/" + id_ + "/" + std::string(fileName);
}

void BaseErrorReport::attachCompressedLog(std::string log) {
    const std::string name = id_ + ".html.zip";  // a gzip member, whatever the name says
    addFile({name, std::move(log), FilePart::COMPRESSED_LOG});
    info_->logFilePath = addressOf(name);
}

void FullErrorReport::setDefaultInfo(const Ref<IErrorInfo>& info) {
    BaseErrorReport::setDefaultInfo(info);
    addFile({"Log.html", ErrorsLogger::context().getLog(), FilePart::LOG});
    info->logFilePath = addressOf("Log.html");
    // Taken now, while the failure is still on the screen, but encoded only in addFinalInfo(),
    // which would find no picture without this call.
    screen_ = onWhite(*ErrorsLogger::context().getScreenShot());
}

void FullErrorReport::addFinalInfo() {
    constexpr int QUALITY = 80;
    addFile({"ScreenShot.jpg", gpu::encodeJpeg(*screen_, QUALITY)});
    addPage("<img src=\"ScreenShot.jpg\" title=\"Screenshot\"><br>");
}

void CompressErrorReport::setDefaultInfo(const Ref<IErrorInfo>& info) {
    BaseErrorReport::setDefaultInfo(info);
    attachCompressedLog(ErrorsLogger::context().getLog());
}

CrashCompressErrorReport::CrashCompressErrorReport(std::string log, const std::optional<std::string>& userId)
    : BaseErrorReport(makeId(loop::unixTime(), userId)), log_(std::move(log)) {}

void CrashCompressErrorReport::setDefaultInfo(const Ref<IErrorInfo>& info) {
    BaseErrorReport::setDefaultInfo(info);
    // Moves the log out, so a report of this class can be filled in only once.
    attachCompressedLog(std::move(log_));
}

}  // namespace poker
