/*
 * Sends reports without asking, each kind only while its configuration switch is on. A method
 * checks its switch, then gives send() a function that makes the info and the report; send() runs
 * it before it returns, so the lambdas may capture locals by reference. init() has to run before
 * uncaughtErrorsLogged(), which looks for the permission that init() stores.
 */
#include "poker/tracking/reports/ErrorsLoggerService.h"

#include "platform/base/Log.h"
#include "poker/tracking/Secrets.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

constexpr std::string_view CAN_SEND_REPORT = "CAN_SEND_REPORT", MAY_SEND = "can_send_report_true",
                           HAS_SENT = "can_send_report_false", ERROR_REPORTS = "auto_send_error_report";

// The default report, and with it the id, is made anew for each call. setDefaultInfo() has to come
// before the send, as the page is built from the info.
Ref<IErrorReport> about(const Ref<IErrorInfo>& info, const Ref<IErrorReport>& report = make<CompressErrorReport>()) {
    report->setDefaultInfo(info);
    return report;
}

}  // namespace

// Overwrites the mark of an earlier run, so that this run may send an uncaught error again.
void ErrorsLoggerService::init() { storage_->putData(CAN_SEND_REPORT, MAY_SEND); }

void ErrorsLoggerService::send(const std::function<Ref<IErrorReport>()>& report, const Handler& callback,
                               bool async) try {
    // Making the report stands inside the try as well, so a failure to read the log reaches the
    // callback just as a failed start of the upload does.
    report()->sendReport(callback, async);
} catch (const std::exception& error) {  // makes no report of its own
    logger_->error("A report could not be made:", error.what());
    callback(Value(error.what()), true);
}

void ErrorsLoggerService::connectionErrorsLogged() {
    if (!flashVars_->getBoolean(ERROR_REPORTS)) return;
    send([] { return about(make<ConnectionErrorAutoInfo>()); });
    logger_->log("ErrorsLoggerService.connectionErrorsLogged()");
}

void ErrorsLoggerService::phpServerErrorsLogged(std::string typeError, std::string textError, std::string request,
                                                std::string response) {
    if (!flashVars_->getBoolean("auto_send_php_server_error_report")) return;
    const ServerFailure failure{typeError, textError, request, response};
    send([&] { return about(make<PHPServerErrorAutoInfo>(failure)); });
    logger_->log("ErrorsLoggerService.phpServerErrorsLogged()");
}

void ErrorsLoggerService::gameLinkServerErrorsLogged(std::string typeError, std::string textError, std::string request,
                                                     std::string response) {
    // The two switches are independent: the event may be tracked with no report sent, and the
    // other way round. The texts are cleaned here because the event does not pass through
    // addPage().
    if (flashVars_->getBoolean("gl_server_errors_tracker_enabled"))
        Tracker::track("game_link_server_error", {},
                       Value::map({{"typeError", Secrets::clean(typeError)},
                                   {"textError", Secrets::clean(textError)},
                                   {"request", Secrets::clean(request)},
                                   {"response", Secrets::clean(response)}}));
    if (!flashVars_->getBoolean("auto_send_game_link_server_error_report")) return;
    const ServerFailure failure{typeError, textError, request, response};
    send([&] { return about(make<GameLinkServerErrorAutoInfo>(failure)); });
    logger_->log("ErrorsLoggerService.gameLinkServerErrorsLogged()");
}

void ErrorsLoggerService::uncaughtErrorsLogged(const ErrorText& error) {
    if (storage_->getData(CAN_SEND_REPORT) != MAY_SEND || !flashVars_->getBoolean(ERROR_REPORTS)) return;
    // Stored before the send, so an error raised by the send itself cannot start another report. A
    // failed send uses up the run's one chance too; a switch that is off does not.
    storage_->putData(CAN_SEND_REPORT, HAS_SENT);
    send([&] { return about(make<UncaughtErrorAutoInfo>(error)); });
}

void ErrorsLoggerService::supportButtonLogged(const Handler& callback) {
    // With the switch off the callback runs at once, without the failure flag, so the caller is
    // not left waiting.
    if (!flashVars_->getBoolean("auto_send_error_report_on_press_support_button")) return callback(Value::map());
    send([] { return about(make<PressSupportInfo>()); }, callback);
    logger_->log("ErrorsLoggerService.supportButtonLogged", "send report");
}

void ErrorsLoggerService::statusErrorsLogged(const ErrorText& error) {
    if (flashVars_->getBoolean("auto_send_status_error_report"))
        send([&] { return about(make<StatusErrorAutoInfo>(error)); });
}

void ErrorsLoggerService::exitEventLogged(const std::string& log) {
    if (!flashVars_->getBoolean("auto_send_exit_event")) return;
    const auto userId = storage_->getData(VeltoStorageKeys::USER_ID);
    // The user id comes from the storage, because the log belongs to the run before. The false
    // sends all at once instead of in steps.
    send([&] { return about(make<ExitEventAutoInfo>(), make<CrashCompressErrorReport>(log, userId)); }, {}, false);
}

}  // namespace poker
