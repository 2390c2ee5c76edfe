/*
 * Checks when the dealer's news reach the table's screen. Server messages go in through say(), the
 * screen collects what it is told, and a popup can be declared open. News that arrive during a
 * hand wait for the next start and are dropped if a popup is open then.
 */
#include "poker/popups/PopupManager.h"
#include "poker/table/IGameScreen.h"
#include "poker/table/TableFrames.h"
#include "poker/table/TableWorld.h"

namespace poker::serviceEntityTest {
namespace {

struct ServiceEntityTest : TableWorld {
    struct Screen : IGameScreen {
        Ref<TableEntity> table() const override { return shown; }
        void showDealerMessage(const std::string& text) override { said += text + "\n"; }
        Ref<TableEntity> shown;
        std::string said;
    };
    struct Popups : PopupManager {
        bool isOpenPopup(std::string_view) const override { return isOpen; }
        bool isOpen = false;
    };
    ServiceEntityTest() {
        injector->map<IGameScreen>(screen);
        injector->map<PopupManager>(popups);
        // The table begins in the middle of a hand, so the first news have to wait.
        screen->shown = restore(frames::snapshot("preflop", SEATS));
    }
    void startHand() {
        say("c1", frames::frame("start", R"("gn":"13","players":[)" + SEATS + "]," + std::string(frames::INFO)));
    }

    const std::string SEATS = frames::seat("you", 1, 900) + "," + frames::seat("b", 2, 900);
    Ref<Screen> screen = make<Screen>();
    Ref<Popups> popups = make<Popups>();
};

TEST_F(ServiceEntityTest, TheDealersNewsComeWithTheNextHandOrNotAtAll) {
    const std::string news = "<font color='#2fdf00'>Ann</font> just won 1.2 millions in the Slot!\n";
    for (const bool isOpen : {false, true}) {
        say("pub", R"({"a":"chat_dealer","textId":"jackpot_won_sum","data":{"first_name":"Ann","amount":1.2}})");
        EXPECT_EQ(screen->said, "") << "in the middle of a hand";
        popups->isOpen = isOpen;
        startHand();
        EXPECT_EQ(screen->said, isOpen ? "" : news);
        // With the popup gone, a second start must neither bring dropped news back nor repeat
        // shown ones.
        popups->isOpen = false;
        startHand();
        // Reading also empties the record for the next round of the loop.
        EXPECT_EQ(std::exchange(screen->said, ""), isOpen ? "" : news) << "it is old by then";
        // A turn puts the table back into a running hand, as the next round expects.
        say("c1", frames::turn("b"));
    }
}

}  // namespace
}  // namespace poker::serviceEntityTest
