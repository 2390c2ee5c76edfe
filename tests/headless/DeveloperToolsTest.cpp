/*
 * Tests the tools that lie on the overlay above the game: the console, the statistics, the panel
 * and the window for reports. Words typed key by key open them, and the backend's developer flag,
 * read anew after each restart, decides about the panel. One test goes from the panel to a table
 * and through a report up to its page; another runs the game's built-in checks of poker hands and
 * reads their sums from the log.
 */
#include "GameOnScreen.h"
#include "platform/net/UrlLoader.h"
#include "poker/app/debug/DebugTools.h"
#include "poker/app/debug/SelfTests.h"
#include "poker/table/kinds/Invitation.h"
#include "poker/tracking/reports/ErrorsLogger.h"
#include "poker/tracking/reports/SendBugReportWindow.h"

namespace poker::developerToolsTest {
namespace {

struct DeveloperToolsTest : GameOnScreen {
    static DebugTools& tools() { return *inject<DebugTools>(); }
    static display::Stage& overlay() { return *display::Screen::current().overlay(); }
    // The tools listen for keys that are let go, so no key has to be pressed down first.
    static void type(std::string_view word) {
        for (const char key : word) {
            display::KeyEvent event(display::KEY_UP, key, {});
            overlay().dispatchEvent(event);
        }
    }
    template <class T> static std::vector<Ref<T>> above() { return find<T>(overlay()); }  // the game
    // Hides the fixture's own press: in these tests the word means a button on the overlay,
    // triggered directly without a touch. The first one with the label is taken, and the test
    // fails if there is none.
    static void press(std::string_view label) {
        for (const auto& button : above<kit::Button>())
            if (button->label() == label) return button->trigger();
        FAIL() << label;
    }
    // The flag must be set before the reset, because the game learns of it while it starts again.
    void startAgain(bool isDeveloper) {
        backend.set(Value::map({{"developer", isDeveloper}}));
        PokerBase::instance().reset();
        ASSERT_TRUE(runUntil([] { return isInLobby(); }));
    }
};

TEST_F(DeveloperToolsTest, TheServerSaysWhoMayUseThem) {
    // Without the right this word does nothing, while the other one opens the console for anybody.
    type("tamqo737");
    EXPECT_FALSE(tools().isPanelShown());
    type("qolnadst");
    EXPECT_EQ(above<DebugConsole>().size(), 1);
    startAgain(true);
    EXPECT_EQ(above<DebugConsole>().size(), 1);
    EXPECT_EQ(above<Statistics>().size(), 1);
    type("-tamqo737");  // the other word has ended with the first letter of this one
    EXPECT_EQ(above<DebugPanel>().size(), 1);
    startAgain(false);
    EXPECT_TRUE(above<PlainWindow>().empty());
    EXPECT_TRUE(above<Statistics>().empty());
    EXPECT_FALSE(ErrorsLogger::activateWindows());
}

TEST_F(DeveloperToolsTest, ThePanelLeadsToATableAndToAReport) {
    startAgain(true);
    closePopups();
    EXPECT_EQ(above<Statistics>().size(), 1);
    EXPECT_TRUE(runUntil([] { return app().isLobbyFree(); })) << "the statistics cover nothing";
    playNow();
    // Both ids are copied now, since the table goes with the reset.
    const std::string manager = table()->managerId(), croupier = inject<PokerModel>()->currentCroupier()->id();
    PokerBase::instance().reset();  // back to the lobby: a way to the own table leads nowhere
    advance(100);                   // the game before has gone
    // An exception that reaches the loop's guard opens the window for reports.
    loop::Loop::current().guard([] { throw std::runtime_error("Nobody has caught this either."); });
    ASSERT_EQ(above<SendBugReportWindow>().size(), 1);
    above<SendBugReportWindow>()[0]->close();
    ASSERT_TRUE(runUntil([] { return isInLobby(); }));
    type("tamqo737");
    const auto inputs = above<kit::TextInput>();
    ASSERT_EQ(inputs.size(), 3);
    // With the focus in a field, typed keys belong to the field; the loop further down checks that
    // they reach the tools again.
    inputs[0]->setFocus();
    inputs[0]->setText(manager);
    inputs[1]->setText(croupier);
    press("Go to table");
    EXPECT_TRUE(runUntil([&] {
        const auto& accepted = inject<PokerModel>()->acceptedInvitation;
        return accepted && accepted->VO()->croupier == croupier;
    }));

    // The panel is still open after the way to the table, so the word first closes it and then
    // opens it again.
    for (const int panels : {0, 1}) {  // the keys are no longer meant for the field
        type("tamqo737");
        EXPECT_EQ(above<DebugPanel>().size(), panels);
    }
    press("Send Report");
    ASSERT_EQ(above<SendBugReportWindow>().size(), 1);
    // The game below must take no touches as long as the window is open.
    EXPECT_FALSE(app().navigator()->activeScreen()->touchable());
    press("Send report");
    // The address of the finished report appears as a label, and an empty text means that it is
    // not there yet.
    const auto page = [] {
        for (const auto& label : above<kit::Label>())
            if (label->text().ends_with("/index.html")) return label->text();
        return std::string();
    };
    ASSERT_TRUE(runUntil([&] { return !page().empty(); }));
    // Keeps what the loader brings, so that the wait below can look for the screenshot's name in
    // the page.
    struct Reader : Object {
        void read(std::string content) { text = content; }
        std::string text;
    };
    const auto reader = make<Reader>();
    const auto loader = make<net::UrlLoader>();
    loader->addEventListener(net::COMPLETE, on(reader.get(), &Reader::read));
    loader->load({.url = page()});
    EXPECT_TRUE(runUntil([&] { return reader->text.find("ScreenShot.jpg") != std::string::npos; }));

    // A restart takes the window away without closing it, so the screen must be touchable again
    // and the next error must find room for a new window.
    startAgain(true);  // the window is still open
    EXPECT_TRUE(above<SendBugReportWindow>().empty());
    EXPECT_TRUE(app().navigator()->activeScreen()->touchable());
    loop::Loop::current().guard([] { throw std::runtime_error("Nobody has caught this."); });
    EXPECT_EQ(above<SendBugReportWindow>().size(), 1);
}

TEST_F(DeveloperToolsTest, TheTablesOfKnownHandsHold) {
    // The latest line of a channel is enough, as the sum is logged after the cases.
    const auto last = [](std::string_view channel) {
        std::string text;
        for (const LogLine& line : LogStore::current().lines())
            if (line.channel == channel) text = line.text;
        return text;
    };
    inject<TestsService>()->startErlangTest();
    EXPECT_TRUE(runUntil([&] { return last("handparam_test").ends_with("errors"); }));
    EXPECT_EQ(last("handparam_test"), "21 cases, 0 errors");
    inject<TestsServiceForPreflop>()->startErlangTest();
    // Nothing is awaited here: the sum must be in the log as soon as the call returns.
    EXPECT_TRUE(LogStore::current().lines().back().text.ends_with("22 cases, 0 errors"));
}

}  // namespace
}  // namespace poker::developerToolsTest
