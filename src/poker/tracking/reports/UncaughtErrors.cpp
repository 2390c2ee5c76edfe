/*
 * Takes an uncaught exception through three steps: it is tracked, shown to a developer if windows
 * are on, and if it was not shown, passed to the automatic reports unless a configured pattern
 * blocks it. busy_ guards this path against errors raised on the way.
 */
#include "poker/tracking/reports/UncaughtErrors.h"

#include "platform/base/Convert.h"
#include "platform/base/Texts.h"
#include "poker/tracking/Secrets.h"
#include "poker/tracking/Tracker.h"
#include "poker/tracking/reports/ErrorsLogger.h"

namespace poker {

void UncaughtErrors::caught(std::string name, std::string message) {
    if (std::exchange(busy_, true)) return;  // an error about an error ends here
    const ErrorText error{name, message};
    const std::string json = Value::map({{"name", name}, {"message", message}}).write();
    // The cleaned text decides on repeats, so errors that differ only in what clean() takes out
    // count as one.
    if (const std::string clean = Secrets::clean(json); counted_.admits(clean))
        Tracker::track("uncaught_exception", {}, Value::map({{"error", clean}, {"stack_trace", error.stackTrace}}));
    try {
        if (!isShown(error) && !isBlocked(error)) errorsLogger_->uncaughtErrorsLogged(error);
    } catch (const std::exception& failure) {
        base::log("Reports", LogLevel::ERROR, "An uncaught error cannot be reported:", failure.what());
    }
    busy_ = false;
}

bool UncaughtErrors::isShown(const ErrorText& error) {
    if (!ErrorsLogger::activateWindows()) return false;
    // A repeat counts as shown, so it is not sent automatically either.
    if (!shown_.admits(error.name + error.message)) return true;  // a report holds the whole log and a picture
    const auto report = make<FullErrorReport>();
    report->setDefaultInfo(make<UncaughtErrorInfo>(error));
    // False when the window fails, and caught() then tries the automatic report instead.
    return ErrorsLogger::showErrorReport(report);
}

bool UncaughtErrors::isBlocked(const ErrorText& error) const {
    const Value* setting = flashVars_->find("blocked_errors");
    if (!setting) return false;
    const std::string* text = setting->asText();
    // The setting may be a list or text that holds one as JSON. Text that cannot be parsed gives
    // an empty Value, which blocks nothing.
    const Value patterns = text ? Value::tryParse(*text).value_or(Value()) : *setting;
    return std::ranges::any_of(patterns.items(), [&](const Value& pattern) {
        // Patterns see name and message joined, such as "IOError: closed"; entries that are not
        // text are passed over.
        return pattern.isText() && base::containsPattern(error.name + ": " + error.message, *pattern.asText());
    });
}

}  // namespace poker
