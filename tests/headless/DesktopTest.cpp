/*
 * Checks what the game hands over to programs of the desktop. Each test first puts a
 * DesktopProgram under the name of a command, then causes the call, and reads back the arguments,
 * each closed by a bar.
 */
#include "DesktopProgram.h"
#include "headless/GameOnScreen.h"
#include "poker/settings/SupportService.h"

namespace poker::desktopTest {
namespace {

struct DesktopTest : GameOnScreen {
    const std::string folder = files::path(files::Folder::STORAGE);
};

TEST_F(DesktopTest, TheSupportDeskHasAPageWithoutAWebSite) {
    const DesktopProgram browser(folder, "xdg-open");
    inject<SupportService>()->callSupportForm();
    advance(10000);
    EXPECT_EQ(browser.read(), "file://" + files::path(files::Folder::PACKAGE) + "/backend/page.html|");
    EXPECT_FALSE(files::list(folder + "/reports").empty());
}

TEST_F(DesktopTest, AMessageReachesWhoHasMinimisedTheGame) {
    const DesktopProgram notes(folder, "notify-send");
    // The game must be inactive before the message arrives, since the notice is for a player who
    // does not see the window.
    device::Application::current().deactivate();
    backend.set(Value::map({{"push", Value::map({{"title", "Tonight"}, {"text", "A new tournament"}})}}));
    advance(31000);
    // The two dashes end the options, so a title that begins with a dash would still be read as
    // text.
    EXPECT_EQ(notes.read(), "--app-name=Poker|--|Tonight|A new tournament|");
}

}  // namespace
}  // namespace poker::desktopTest
