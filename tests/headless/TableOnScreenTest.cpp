/*
 * Plays on a drawn table and checks at each of eight turns that the picture built up by following
 * the hand equals the one drawn from a fresh state. The picture is a sorted text of the visible
 * images and labels with their places. At a turn the player is held back, the text is taken, then
 * taken again after a snapshot from the server and once more after the table is set anew in the
 * view. Only then may he act.
 */
#include "GameWorld.h"
#include "backend/Backend.h"
#include "headless/NewDevice.h"
#include "headless/PlayedTable.h"
#include "platform/base/Numbers.h"
#include "platform/base/Random.h"
#include "poker/model/SettingsModel.h"
#include "poker/panel/WirePanel.h"
#include "poker/tableview/TableTextures.h"
#include "poker/tableview/WireTableView.h"

namespace poker::tableOnScreenTest {
namespace {

struct TableOnScreenTest : NewDevice, ScreenWorld {
    TableOnScreenTest() : ScreenWorld(960, 640) {
        // Seeded before the player and the views are made, so that what they draw from this source
        // repeats from run to run.
        base::random().seed(3);
        player = make<HeadlessPlayer>(deployment());
        Injector& injector = *Injector::current();
        const auto assets = make<AssetsProxy>();
        addTableTextures(*assets);
        wireViews(injector, assets);
        wirePanel(injector);
        wireTableView(injector);
        // What belongs to the moment and not to the table.
        inject<SettingsModel>()->highlightCombinations = false;
        inject<SettingsModel>()->handStrength = false;
    }
    // A destructor's body runs before the members are destroyed, so the table leaves the stage
    // while the player and the backend still exist.
    ~TableOnScreenTest() override { stage->removeChildren(true); }

    // Every picture and text that can be seen, with its place.
    static void write(const display::DisplayObject& object, double alpha, std::multiset<std::string>& seen) {
        // Opacity multiplies on the way down: 0.5 inside 0.5 counts as 0.25. Below 0.01 the object
        // is left out with all its children.
        alpha *= object.alpha();
        if (!object.visible() || alpha < 0.01 || dynamic_cast<const RoundedRectTimer*>(&object)) return;
        const auto* image = dynamic_cast<const display::Image*>(&object);
        const auto* label = dynamic_cast<const kit::Label*>(&object);
        const auto box = object.getBounds(nullptr);
        if ((image || label) && box.width > 0) {
            // A picture is named by the address of its texture, which tells textures apart within
            // one run but means nothing in another. Such texts can be compared with each other,
            // not with a stored one.
            std::string line =
                label ? label->text() : std::to_string(std::bit_cast<std::size_t>(image->texture().get()));
            for (const double number : {box.x, box.y, box.width, box.height, alpha})
                line += " " + base::fixedText(number, 1);
            seen.insert(line);
        }
        const auto* container = dynamic_cast<const display::Container*>(&object);
        for (std::size_t i = 0; container && i < container->numChildren(); ++i)
            write(*container->getChildAt(i), alpha, seen);
    }
    std::string picture() const {
        // Sorted, so the order of the children does not matter, but equal lines are kept and a
        // picture drawn twice is noticed.
        std::multiset<std::string> seen;
        write(*table, 1, seen);
        std::string text;
        for (const std::string& line : seen) text += line + "\n";
        return text;
    }
    bool isYourTurn() const {
        const auto now = player->table();
        const auto you = now ? now->getPlayerById(PlayerEntity::YOU) : nullptr;
        return you && you->isActionTimeout();
    }

    backend::Backend backend{Value::map({{"seed", 7}})};
    Ref<HeadlessPlayer> player;
    Ref<PlayedTable> table;
};

// Whoever has seen the whole hand sees the same as who has just come.
TEST_F(TableOnScreenTest, ShowsAtEachTurnWhatTheModelHolds) {
    table = make<PlayedTable>(player);
    stage->addChild(table);
    player->signIn();
    ASSERT_TRUE(runUntil([&] { return player->place() == HeadlessPlayer::Place::LOBBY; }));
    player->playNow();
    for (int turn = 0; turn < 8; ++turn) {
        // He must not act by himself while the pictures are compared: the turn has to stay open
        // for 5000 + 3500 + 3500 = 12000.
        player->plays = false;
        ASSERT_TRUE(runUntil([&] { return isYourTurn(); }));
        advance(5000);  // all animations are over, and there is time left
        const std::string followed = picture();
        player->table()->doState();
        advance(3500);
        EXPECT_EQ(followed, picture()) << "as a snapshot tells it at turn " << turn;
        table->view->setTableEntity(player->table());
        advance(3500);
        EXPECT_EQ(followed, picture()) << "in a new view at turn " << turn;
        player->plays = true;
        // Waits for the end of this turn, or the next round of the loop would find the same one
        // again.
        ASSERT_TRUE(runUntil([&] { return !isYourTurn(); }));
    }
    EXPECT_GE(player->hands(), 1);
    player->leave();
    ASSERT_TRUE(runUntil([&] { return player->place() == HeadlessPlayer::Place::OFFLINE; }));
    EXPECT_FALSE(table->view->dealerView()->visible());
}

}  // namespace
}  // namespace poker::tableOnScreenTest
