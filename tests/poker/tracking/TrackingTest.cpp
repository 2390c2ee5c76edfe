/*
 * Follows events, log lines and error reports through the tracking code, down to the files
 * unpacked from an upload. The fixture works in a folder of its own, and start() wires a new
 * injector over the same folder, server and recording tracker, so a test can call it again to play
 * a restart. Written keeps each event as a line of text, parts() takes an upload apart into its
 * form fields, and Context supplies the log, time and user that reports contain. The later tests
 * turn to what happens when reports, windows or whole runs fail.
 */
#include <filesystem>

#include "OwnFolder.h"
#include "WebServer.h"
#include "World.h"
#include "platform/base/Codecs.h"
#include "platform/base/Texts.h"
#include "platform/files/Files.h"
#include "poker/core/FlashVars.h"
#include "poker/core/WireCore.h"
#include "poker/tracking/CcLoggerService.h"
#include "poker/tracking/ITrackingService.h"
#include "poker/tracking/LocalSaveLogService.h"
#include "poker/tracking/Secrets.h"
#include "poker/tracking/Tracker.h"
#include "poker/tracking/WireTracking.h"
#include "poker/tracking/reports/ErrorsLogger.h"
#include "poker/tracking/reports/UncaughtErrors.h"

namespace poker::trackingTest {
namespace {

struct Written : ITracker {
    void track(const std::string& event, const std::string& room, const std::optional<std::string>& place,
               Value& params, const Value& special) override {
        // A missing place is written as a dash, and params and special follow each other without a
        // blank.
        lines.push_back(event + " " + room + " " + place.value_or("-") + " " + params.write() + special.write());
    }
    std::vector<std::string> lines;
};

// The user id ends up at the end of the report ids, as in --42, and the empty social id is shown
// in the page as null.
struct Context : ReportContext {
    std::string getLog() const override { return LogStore::current().html(); }
    double getServerTimeSeconds() const override { return loop::unixTime(); }
    std::optional<std::string> getUserId() const override { return "42"; }
    std::optional<std::string> getSocId() const override { return {}; }
};

struct Part {
    std::string head, body;
};

struct TrackingTest : World {
    const OwnFolder folder;
    Ref<Injector> injector = make<Injector>();
    Ref<WebServer> server = make<WebServer>();
    Ref<Written> tracker = make<Written>();

    TrackingTest() {
        Tracker::init({});
        files::setRoot(folder);
        net::serve("report.invalid", server);
        server->pages["/upload"] = {.body = "result=ok&result_text=log%2F1"};
        start();
    }
    // The room function is shared by all tests and often captures a test's local variables, so it
    // must not outlive them.
    ~TrackingTest() override { Tracker::init({}); }
    void start() {
        injector = make<Injector>();
        Injector::setCurrent(injector.get());
        // blocked_errors is a JSON text inside the settings. Once it is read, the first pattern is
        // vertex \w+, which also matches in the middle of a message, as in "no vertex buffer".
        const Value settings = Value::map({{"pathToErrorStorageFile", "http://report.invalid/upload"},
                                           {"pathToErrorStorage", "http://report.invalid/"},
                                           {"auto_send_error_report", true},
                                           {"auto_send_exit_event", true},
                                           {"auto_send_error_report_on_press_support_button", true},
                                           {"blocked_errors", R"(["vertex \\w+", "("])"}});
        wireCore(*injector, make<FlashVars>(settings));
        wireTracking(*injector);
        injector->get<ITrackingService>()->add(tracker);
        // Adding the same tracker again must change nothing, as the tests expect one line for each
        // event.
        injector->get<ITrackingService>()->add(tracker);
        ErrorsLogger::setContext(make<Context>());
    }
    // Splits a multipart body at its first line, the boundary. Each piece starts and ends with a
    // line break, which the offsets cut off: in a piece of 30 characters with the blank line at
    // 10, the head is the 8 characters from 2 and the body the 14 from 14. What stands before the
    // first and after the last boundary has no blank line and is skipped.
    std::vector<Part> parts(std::size_t request) const {
        const std::string& body = server->asked[request].body;
        const std::string line = body.substr(0, body.find("\r\n"));
        std::vector<Part> found;
        for (const std::string& part : base::split(body, line)) {
            const std::size_t end = part.find("\r\n\r\n");
            if (end != part.npos)
                found.push_back({part.substr(2, end - 2), part.substr(end + 4, part.size() - end - 6)});
        }
        return found;
    }
};

TEST_F(TrackingTest, EventsTellWhereTheyHappened) {
    Tracker::track("take_a_sit");  // nobody knows the room yet
    TableKind table = TableKind::CASH;
    std::string screen = "gameScreen";
    // The function is asked at each event and reads the variables by reference, so changing table
    // or screen moves the next event.
    Tracker::init([&] { return roomOf(screen, table); });
    Tracker::track("take_a_sit");
    // The game type shows only at cash tables. game_place is unknow before this call and PlayNow
    // after it, even over the caller's ?, while the dash table gives other.
    Tracker::setCashGameType(Tracker::GAME_TYPE_PLAY_NOW);
    Tracker::track("take_a_sit", "table", Value::map({{"game_place", "?"}}), 3);
    table = TableKind::DASH;
    Tracker::track("take_a_sit");
    screen = "lobbyScreen";
    // The popup is told as the place, with its hyphen turned into an underscore.
    Tracker::trackInPopup("buy_menu_open", "inbox-popup");
    EXPECT_EQ(tracker->lines,
              (std::vector<std::string>{R"(take_a_sit game - {"game_place":"unknow"}{"databrainActionType":2})",
                                        R"(take_a_sit game table {"game_place":"PlayNow"}{"databrainActionType":3})",
                                        R"(take_a_sit dash_game - {"game_place":"other"}{"databrainActionType":2})",
                                        R"(buy_menu_open lobby inbox_popup {}{"databrainActionType":2})"}));
}

TEST_F(TrackingTest, CountingStopsNobody) {
    struct Broken : ITracker {
        void track(const std::string&, const std::string&, const std::optional<std::string>&, Value&,
                   const Value&) override {
            throw std::runtime_error("no device");
        }
    };
    const auto all = injector->get<ITrackingService>();
    // Taken out and added again to come after the broken tracker. Ahead of it, its line would be
    // written before the error and prove nothing.
    all->remove(tracker);
    all->add(make<Broken>());
    all->add(tracker);
    std::string screen = "lobbyScreen";
    Tracker::init([&] { return roomOf(screen, TableKind::NONE); });
    Tracker::track("counted");
    screen = "";  // between two
    Tracker::track("any");
    Tracker::trackInPopup("any", "inbox-popup");
    // Without a screen there is no room, and both later events are dropped.
    EXPECT_EQ(tracker->lines.size(), 1U);
}

TEST_F(TrackingTest, SecretsAreNowhereToBeRead) {
    Secrets::keep("k3y/of the session");
    // This text is also the end of the first secret. Were it replaced first, the beginning of the
    // longer one would stay readable.
    Secrets::keep("the session");
    // A secret this short is not replaced, or each 1 in the log would turn into stars.
    Secrets::keep("1");
    // The first two values are hidden because of their keys, though nobody has kept them. The
    // quote inside a"b must not end the value too early, and the number is replaced without quotes
    // around it.
    const Value object = Value::map({{"sessionKey", "a\"b"}, {"access_token", 5}, {"open", "1"}});
    // Secrets are also found when URL-encoded, in JSON that is itself a text within JSON, and in a
    // value whose closing quote is missing.
    for (const auto& [text, clean] : {std::pair<std::string, std::string>{"x=k3y/of the session, 1", "x=***, 1"},
                                      {"k3y%2Fof%20the%20session", "***"},
                                      {object.write(), R"({"sessionKey":"***","access_token":***,"open":"1"})"},
                                      {Value::map({{"text", object.write()}}).write(),
                                       R"({"text":"{\"sessionKey\":\"***\",\"access_token\":***,\"open\":\"1\"}"})"},
                                      {R"({"sessionKey":"never closed)", R"({"sessionKey":"***)"}})
        EXPECT_EQ(Secrets::clean(text), clean);
    injector->get<ILoggerService>()->logch("net", "asked with", "k3y/of the session", 7, object);
    EXPECT_EQ(LogStore::current().lines().back().text,
              R"(asked with *** 7 {"sessionKey":"***","access_token":***,"open":"1"})");
}

// Takes the answer of a support report: a map of the server's fields if it was stored, a text if
// it failed.
struct Asker : Object {
    void answered(Value what, bool isFailure) { answer = what, failed = isFailure; }
    Value answer;
    bool failed = false;
};

TEST_F(TrackingTest, AReportBringsLogAndPage) {
    Secrets::keep("planted-session-key");
    base::log("Test", LogLevel::WARN, "<script>alert(1)</script>", "planted-session-key");
    const auto asker = make<Asker>();
    injector->get<ErrorsLoggerService>()->supportButtonLogged(on(asker.get(), &Asker::answered));
    EXPECT_TRUE(runUntil([&] { return asker->answer.isMap(); }));
    EXPECT_EQ(asker->answer["result_text"], Value("log/1"));
    EXPECT_FALSE(asker->failed);

    std::string names;
    const std::vector<Part> sent = parts(0);
    // The field's name is the first quoted text in the head of its part.
    for (const Part& part : sent) names += base::split(part.head, "\"")[1] + " ";
    // The numbers used below follow this order: 1 is the id, 2 the subject, 4 the name of the
    // packed log, 5 its content and 7 the page.
    EXPECT_EQ(names, "folder reportId mailSubject mailBody Filename Filedata[] Filename Filedata[] Upload ");
    const std::string& id = sent[1].body;
    EXPECT_TRUE(id.ends_with("--42"));
    EXPECT_EQ(sent[2].body, "Press support log (" + id + ")");
    EXPECT_EQ(sent[4].body, id + ".html.zip");
    // A log that cannot be unpacked becomes an empty text, so the searches below fail instead of
    // throwing.
    const std::string log = base::gunzip(sent[5].body, 1 << 20).value_or(""), &page = sent[7].body;
    EXPECT_NE(log.find("&lt;script&gt;alert(1)&lt;/script&gt; ***"), std::string::npos);
    EXPECT_NE(page.find("Not detail for thisCONFIG::release<br>"), std::string::npos);
    EXPECT_NE(page.find("Soc Id: null"), std::string::npos);
    EXPECT_NE(page.find("<a href=\"http://report.invalid/log/" + id), std::string::npos);
}

TEST_F(TrackingTest, ALongLogIsPackedPieceByPiece) {
    std::string log;
    // Each line has its own number, so a piece that is lost, doubled or swapped in packing shows
    // up in the comparison.
    for (int i = 0; log.size() < 300000; ++i) log += "line " + std::to_string(i) + "\n";
    const auto report = make<CrashCompressErrorReport>(log, "7");
    report->setDefaultInfo(make<ExitEventAutoInfo>());
    report->sendReport();
    EXPECT_TRUE(runUntil([&] { return !server->asked.empty(); }));
    EXPECT_EQ(base::gunzip(parts(0)[5].body, 1 << 20), log);
    // The 7 was handed in together with the log; the context would have given 42.
    EXPECT_TRUE(report->reportId().ends_with("--7"));
}

TEST_F(TrackingTest, UncaughtErrorsAreReportedOnceARun) {
    const auto errors = injector->get<UncaughtErrors>();
    const auto fail = [&](const char* message) {
        clock->guard([&] { throw std::runtime_error(message); });
        advance(1000);
    };
    fail("no vertex buffer");
    EXPECT_EQ(server->asked.size(), 0u);  // blocked; the broken pattern beside it blocks nothing
    fail("first <b>");
    fail("second");
    // The first error that is not blocked uses up the one report of this run, so the second is not
    // sent. The blocked one before it did not count.
    ASSERT_EQ(server->asked.size(), 1u);
    EXPECT_NE(parts(0)[7].body.find("AutoReport :std::runtime_error: first &lt;b&gt;"), std::string::npos);
    // Connection errors are not held to that limit: two calls bring two more uploads, 1 + 2 = 3.
    for (int i = 0; i < 2; ++i) injector->get<ErrorsLoggerService>()->connectionErrorsLogged();
    advance(1000);
    EXPECT_EQ(server->asked.size(), 3u);
}

TEST_F(TrackingTest, AnErrorPageIsNoStoredReport) {
    // Being stored takes both a good status and the expected fields. The first answer lacks the
    // fields, the second has them but comes with status 500.
    for (const net::HttpAnswer& answer :
         {net::HttpAnswer{200, "<html>"}, net::HttpAnswer{500, "result=ok&result_text=1"}}) {
        server->pages["/upload"] = answer;
        const auto asker = make<Asker>();
        injector->get<ErrorsLoggerService>()->supportButtonLogged(on(asker.get(), &Asker::answered));
        advance(1000);
        EXPECT_TRUE(asker->failed && asker->answer.isText());
    }
}

TEST_F(TrackingTest, AReportThatCannotBeMadeMakesNoOther) {
    struct Broken : ReportContext {
        std::optional<std::string> getUserId() const override { throw std::runtime_error("no player"); }
    };
    ErrorsLogger::setContext(make<Broken>());
    injector->get<UncaughtErrors>();
    const auto asker = make<Asker>();
    clock->guard([&] { injector->get<ErrorsLoggerService>()->supportButtonLogged(on(asker.get(), &Asker::answered)); });
    // With a working context back before the loop runs, a report about the failure could be made
    // and sent. That the server stays unasked shows that none was tried.
    ErrorsLogger::setContext(make<Context>());
    advance(1000);
    EXPECT_TRUE(asker->failed && asker->answer == Value("no player"));  // the player gets on to the support
    EXPECT_TRUE(server->asked.empty());
}

TEST_F(TrackingTest, TheLogOfARunThatEndedBadlyIsSent) {
    // Written before the saving begins, yet expected in the file that is sent later.
    injector->get<ILoggerService>()->log("before");
    injector->get<LocalSaveLogService>()->onStartApp(true);
    injector->get<ILoggerService>()->log("last words");
    injector->get<LocalSaveLogService>()->onStartApp(true);  // after a login
    start();                                                 // in place, for another language
    injector->get<LocalSaveLogService>()->onStartApp(true);
    injector->get<ILoggerService>()->log("still the same run");
    advance(1000);
    // Neither a repeated onStartApp() nor a newly wired injector counts as the end of a run.
    EXPECT_TRUE(server->asked.empty());

    // The new loop makes this a new run, which start() alone did not. From here on time has to be
    // moved with nextRun.
    const auto nextRun = make<loop::Loop>(loop::ClockKind::JUMPING);  // without onCloseApp()
    net::serve("report.invalid", server);
    start();
    injector->get<LocalSaveLogService>()->onStartApp(true);
    nextRun->advance(1000);
    ASSERT_EQ(server->asked.size(), 1u);
    const std::string log = base::gunzip(parts(0)[5].body, 1 << 20).value_or("");
    EXPECT_NE(log.find("before\r\n"), std::string::npos);
    EXPECT_NE(log.find("last words\r\n"), std::string::npos);
    EXPECT_NE(log.find("still the same run\r\n"), std::string::npos);
}

TEST_F(TrackingTest, OneWindowShowsOneReportAtATime) {
    std::vector<std::string> shown;
    Handler closed;
    // Takes the place of the window and keeps its close handler, so that the test decides when the
    // window goes.
    ErrorsLogger::setWindow([&](const Ref<IErrorReport>& report, const Handler& close) {
        shown.push_back(report->errorInfo()->errorName.value_or(""));
        closed = close;
    });
    const auto test = [](const Ref<IErrorInfo>& found) {
        ErrorsManager::callTest([] { return make<BaseErrorReport>(); }, [&] { return found; });
    };
    using Tests = TestingFunctionsForCatchErrors;
    test(Tests::checkSocId({}));
    // Windows are not active yet, so nothing is shown.
    EXPECT_TRUE(shown.empty());
    ErrorsLogger::setActivateWindows(true);
    test(Tests::checkSocId(""));
    test(Tests::checkFbLogin(true, "1"));
    test(Tests::wrongSpinsCount(-1, 0));
    // The finding about the spins has to wait for the open window, and closing that one brings it
    // up.
    EXPECT_EQ(shown, std::vector<std::string>{"Social Id don't valid"});
    closed();
    EXPECT_EQ(shown.back(), "Count spins don't valid");
}

TEST_F(TrackingTest, TheGameCanBeTouchedAfterALostWindow) {
    struct Lock : Context {
        Ref<Object> lockApp() override {
            isLocked = true;
            return nullptr;
        }
        void unlockApp(const Ref<Object>&) override { isLocked = false; }
        // Holds the latest of the two calls, so it is true if the app was left locked.
        bool isLocked = false;
    };
    const auto lock = make<Lock>();
    ErrorsLogger::setContext(lock);
    ErrorsLogger::setActivateWindows(true);
    int opened = 0;
    ErrorsLogger::setWindow([](const auto&, const Handler&) { throw std::runtime_error("No window"); });
    injector->get<UncaughtErrors>()->caught("first", "");
    // A window that throws while it opens must not leave the app locked.
    EXPECT_FALSE(lock->isLocked);
    EXPECT_TRUE(runUntil([&] { return server->asked.size() == 1; }));  // sent in its place
    ErrorsLogger::setWindow([&](const auto&, const Handler&) { ++opened; });
    // Nobody closes the first window, so the second report waits.
    for (int i = 0; i < 2; ++i) ErrorsLogger::showErrorReport(make<BaseErrorReport>());
    EXPECT_EQ(opened, 1);
    ErrorsLogger::setContext(make<Context>());  // a restart has taken the window away
    // Setting the new context frees the place, and the waiting report opens within that call,
    // before the loop runs again.
    EXPECT_EQ(opened, 2);
}

}  // namespace
}  // namespace poker::trackingTest
