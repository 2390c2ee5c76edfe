/*
 * Drives the bug report window from typed text to stored report, with a local web server answering
 * for the upload address. The fixture puts the addresses into FlashVars, serves the host, sets a
 * report context and gives the report its default info before the window is built on it. The tests
 * then send and run the loop until the window's texts or the server's count show the outcome.
 */
#include "GameWorld.h"
#include "WebServer.h"
#include "poker/tracking/WireTracking.h"
#include "poker/tracking/reports/ErrorsLogger.h"
#include "poker/tracking/reports/SendBugReportWindow.h"

namespace poker::reportWindowTest {
namespace {

struct Closer : Object {
    void closed() { ++times; }
    int times = 0;
};

struct ReportWindowTest : GameWorld {
    ReportWindowTest() {
        injector->map<FlashVars>(make<FlashVars>(Value::map({{"report_mails", "a@report.invalid,b@report.invalid"},
                                                             {"pathToErrorStorageFile", "http://report.invalid/upload"},
                                                             {"pathToErrorStorage", "http://report.invalid/"}})));
        net::serve("report.invalid", server);
        ErrorsLogger::setContext(make<ReportContext>());
        report->setDefaultInfo(make<NewErrorInTestingProcess>());
        window = make<SendBugReportWindow>(report, on(closer.get(), &Closer::closed));
    }
    const Ref<WebServer> server = make<WebServer>();
    const Ref<Closer> closer = make<Closer>();
    const Ref<IErrorReport> report = make<CompressErrorReport>();
    Ref<SendBugReportWindow> window;
};

TEST_F(ReportWindowTest, SendsWhatWasWritten) {
    const auto &name = window->errorName(), &description = window->errorDescription();
    name->setFocus();
    EXPECT_EQ(name->text(), "");
    description->setFocus();
    // An empty name gets its default as soon as the focus moves on.
    EXPECT_EQ(name->text(), "Unregistered bug");
    description->setText("It & that");
    name->setFocus();
    // Put unescaped into the subject, this text would add a cc field to the mail address.
    name->setText("Bug?&cc=other@report.invalid");
    // log%2F1 decodes to log/1, which the window sets between the storage address and /index.html.
    server->pages["/upload"] = {.body = "result=ok&result_text=log%2F1"};
    window->send();
    EXPECT_TRUE(runUntil(
        [&] { return shownTexts(*window).find("http://report.invalid/log/1/index.html") != std::string::npos; }));
    EXPECT_EQ(report->errorInfo()->errorDescription(), "It & that");
    EXPECT_EQ(SendBugReportWindow::mailAddress(*report->errorInfo(), "http://x/?a=1&b"),
              "mailto:a@report.invalid,b@report.invalid?subject=Bug%3F%26cc%3Dother%40report.invalid"
              "&body=http%3A%2F%2Fx%2F%3Fa%3D1%26b");
    window->close();
    window->close();
    EXPECT_EQ(closer->times, 1);
}

TEST_F(ReportWindowTest, TellsWhyNothingWasStored) {
    server->pages["/upload"] = {.body = "result=error&result_text=The+disk+is+full"};
    window->send();
    EXPECT_TRUE(runUntil([&] { return shownTexts(*window).find("The disk is full") != std::string::npos; }));
    // The exact comparison also rules out a link to a report that was not stored.
    EXPECT_EQ(shownTexts(*window), "Error report|The disk is full|Close|");
}

TEST_F(ReportWindowTest, GoesOutAlsoWhenItIsClosedAtOnce) {
    window->send();
    window->close();
    // The fixture still holds the report, but the upload has to finish without the window.
    window = nullptr;
    EXPECT_TRUE(runUntil([&] { return server->countOf("/upload") == 1; }));
}

}  // namespace
}  // namespace poker::reportWindowTest
