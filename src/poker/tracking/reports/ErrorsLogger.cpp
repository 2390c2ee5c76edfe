/*
 * Keeps the shared state of error reporting in one Hub: the context that reports read, the window
 * function, the switch for windows and the queue behind an open window. A report goes to
 * Hub::show(), which opens the window or lets the report wait; closing the window unlocks the app
 * and brings up the next one. setWindow() has to come first, as without a window function a report
 * is refused even when asked for by hand.
 */
#include "poker/tracking/reports/ErrorsLogger.h"

#include "platform/base/Injector.h"
#include "platform/base/Log.h"
#include "platform/gpu/bitmap/Bitmap.h"
#include "platform/net/Address.h"
#include "poker/core/FlashVars.h"

namespace poker {

Ref<Picture> ReportContext::getScreenShot() const {
    constexpr int SIDE = 500;
    // Alpha is 0 here, so onWhite() in the full report turns this green into plain white.
    return make<Picture>(SIDE, SIDE, 0x0000ff00);
}

namespace {

struct Hub : Object {
    bool show(const Ref<IErrorReport>& report, bool manual) {
        if (!window || !(windowsActive || manual)) return false;
        if (isOpen) {
            waiting.push_back(report);
            return true;
        }
        // Set before the window is made, so that a report raised meanwhile joins the queue instead
        // of opening a second window.
        isOpen = true;
        try {
            locked = context->lockApp();
            window(report, on(this, &Hub::closed));
        } catch (const std::exception& error) {  // makes no report of its own
            base::log("Reports", LogLevel::ERROR, "The report window cannot be shown:", error.what());
            // If lockApp() itself threw, locked is still null and unlockApp() gets null.
            unlock();
        }
        return isOpen;
    }
    void unlock() {
        isOpen = false;
        context->unlockApp(std::exchange(locked, nullptr));
    }
    void closed() {
        unlock();
        showNext();
    }
    void showNext() {
        // Goes on past a report whose window fails, because show() then leaves isOpen false. Each
        // report leaves the queue before it is shown, so none is tried twice.
        while (!isOpen && !waiting.empty()) {
            const Ref<IErrorReport> next = waiting.front();
            waiting.pop_front();
            show(next, false);
        }
    }
    void restart(const Ref<ReportContext>& fresh) {
        // The new context has to be in place before showNext(), which locks the app through it.
        context = fresh;
        isOpen = false, locked = nullptr;  // both went with the screen of the last start
        showNext();
    }

    Ref<ReportContext> context = make<ReportContext>();
    ErrorsLogger::Window window;
    std::deque<Ref<IErrorReport>> waiting;
    Ref<Object> locked;
    bool windowsActive = false, isOpen = false;
};

Hub& hub() { return loop::shared<Hub>(); }

// On the host of the game's server where the configuration names no other.
std::string addressOf(std::string_view key, std::string_view missing) {
    const auto flashVars = inject<FlashVars>();
    const std::string address = flashVars->text(key);
    // A configured address is used as it stands. BaseErrorReport::addressOf() appends "log/"
    // directly, so a configured pathToErrorStorage has to end with a slash.
    return address.empty() ? net::resolve(flashVars->text("server_main"), missing) : address;
}

}  // namespace

void ErrorsLogger::setContext(const Ref<ReportContext>& context) { hub().restart(context); }
// The reference is not for keeping: setContext() puts another object in its place.
ReportContext& ErrorsLogger::context() { return *hub().context; }
std::string ErrorsLogger::pathToErrorStorage() { return addressOf("pathToErrorStorage", "/tools/error/"); }
std::string ErrorsLogger::pathToErrorStorageFile() {
    return addressOf("pathToErrorStorageFile", "/tools/error/loadErrorReportFiles.php");
}
void ErrorsLogger::setWindow(Window window) { hub().window = std::move(window); }
void ErrorsLogger::setActivateWindows(bool active) { hub().windowsActive = active; }
bool ErrorsLogger::activateWindows() { return hub().windowsActive; }
bool ErrorsLogger::showErrorReport(const Ref<IErrorReport>& report, bool manual) { return hub().show(report, manual); }

void ErrorsManager::callTest(const std::function<Ref<IErrorReport>()>& report,
                             const std::function<Ref<IErrorInfo>()>& test) {
    if (!ErrorsLogger::activateWindows()) return;  // a report draws the stage again and writes the whole log
    const Ref<IErrorInfo> found = test();
    if (!found) return;
    // Made only after a finding, so a test that passes costs no report.
    const Ref<IErrorReport> made = report();
    made->setDefaultInfo(found);
    ErrorsLogger::showErrorReport(made);
}

Ref<IErrorInfo> TestingFunctionsForCatchErrors::wrongSpinsCount(int freeSpins, int spins) {
    return freeSpins < 0 || spins < 0 ? make<CountSpinsErrorsInfo>(freeSpins, spins) : nullptr;
}
Ref<IErrorInfo> TestingFunctionsForCatchErrors::isEqualStrings(std::string_view a, std::string_view b,
                                                               const Ref<IErrorInfo>& info) {
    // Here equality is the finding: "a" and "a" return the info, "a" and "b" return null.
    return a == b ? info : nullptr;
}
Ref<IErrorInfo> TestingFunctionsForCatchErrors::checkFbLogin(bool fbConnect, const Text& socId) {
    return fbConnect && socId.value_or("").empty() ? make<FbLoginErrorsInfo>() : nullptr;
}
Ref<IErrorInfo> TestingFunctionsForCatchErrors::checkFbLoginAndGuestState(bool fbConnect, bool guest) {
    // Exactly one of the two has to hold; both true or both false is a conflict.
    return fbConnect == guest ? make<FbLoginGuestStateConflictErrorsInfo>(fbConnect, guest) : nullptr;
}
Ref<IErrorInfo> TestingFunctionsForCatchErrors::checkSocId(const Text& socId) {
    return socId.value_or("").empty() ? make<SocIdErrorsInfo>() : nullptr;
}

bool CheckErrorUtils::checkOnInterval(double value, double min, double max) {
    // Written as a negation so that NaN, for which both comparisons are false, throws too. The
    // bounds belong to the interval: 0 and 9 pass as digits, 9.5 does not.
    if (!(value >= min && value <= max)) throwError("Out of interval");
    return true;
}

}  // namespace poker
