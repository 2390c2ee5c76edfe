// Where error reports get what they tell, and the one window that shows them to developers.
#pragma once

#include "poker/tracking/reports/ErrorReport.h"
#include "poker/tracking/reports/ReportContext.h"

namespace poker {

// Outlives restarts in place: each start gives its context anew, and so ends what was open before it.
class ErrorsLogger {
public:
    static void setContext(const Ref<ReportContext>& context);
    static ReportContext& context();
    static std::string pathToErrorStorage();      // where reports can be read
    static std::string pathToErrorStorageFile();  // where they are sent

    // Shows one report at a time and calls the handler when the developer has closed it.
    using Window = std::function<void(const Ref<IErrorReport>&, const Handler& closed)>;
    static void setWindow(Window window);
    static void setActivateWindows(bool active);  // for developers and testers
    static bool activateWindows();

    // Waits for an open window to close. False when nobody will see it: without windows the report is dropped, unless
    // somebody asked for it by hand, and a window may fail.
    static bool showErrorReport(const Ref<IErrorReport>& report, bool manual = false);
};

// Runs a test and shows the report when the test has found something. Without windows neither is made.
struct ErrorsManager {
    static void callTest(const std::function<Ref<IErrorReport>()>& report,
                         const std::function<Ref<IErrorInfo>()>& test);
};

// Tests for it: none when all is well.
struct TestingFunctionsForCatchErrors {
    using Text = std::optional<std::string>;
    static Ref<IErrorInfo> wrongSpinsCount(int freeSpins, int spins);
    static Ref<IErrorInfo> isEqualStrings(std::string_view a, std::string_view b, const Ref<IErrorInfo>& info);
    static Ref<IErrorInfo> checkFbLogin(bool fbConnect, const Text& socId);
    static Ref<IErrorInfo> checkFbLoginAndGuestState(bool fbConnect, bool guest);
    static Ref<IErrorInfo> checkSocId(const Text& socId);
};

struct CheckErrorUtils {
    static bool checkOnInterval(double value, double min, double max);  // true, or it throws
    static bool checkOnDigitsInterval(double value) { return checkOnInterval(value, 0, 9); }
    [[noreturn]] static void throwError(const std::string& message) { throw std::runtime_error(message); }
};

}  // namespace poker
