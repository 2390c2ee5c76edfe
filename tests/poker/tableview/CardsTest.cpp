/*
 * Checks cards by the pixels they leave on the screen and by the state of their views. A single
 * CardView is turned, opened and lit, with a two-coloured face that would betray a mirrored
 * picture; a CardViewsManager lays out the row on the table. The light depends on both a request
 * to the card and the user's setting, which reaches the card through a global event.
 */
#include "platform/gpu/bitmap/Drawing.h"
#include "poker/core/GlobalEvents.h"
#include "poker/model/SettingsModel.h"
#include "poker/tableview/TableViewWorld.h"
#include "poker/tableview/cards/CardViewsManager.h"

namespace poker::cardsTest {
namespace {

struct CardsTest : TableViewWorld {
    // Red on its left half, green on its right one.
    static Ref<gpu::Texture> face() {
        const auto bitmap = make<gpu::Bitmap>(84, 118, 0xFF00FF00);
        gpu::fillRectangle(*bitmap, {0, 0, 42, 118}, 0xFFFF0000);
        return gpu::Texture::fromBitmap(bitmap);
    }
    Ref<CardView> card() { return show(make<CardView>(inject<AssetsProxy>()->getTexture("card-back"))); }
    // Blue is the back of the card, red and green are the halves of its face, and a dot is any
    // other colour.
    char colourAt(double x, double y = 300) {
        const gpu::Argb pixel = picture()->at(static_cast<int>(x), static_cast<int>(y));
        return pixel == 0xFF0000FF ? 'b' : pixel == 0xFFFF0000 ? 'r' : pixel == 0xFF00FF00 ? 'g' : '.';
    }
};

TEST_F(CardsTest, TurnsToAFaceThatReadsTheRightWay) {
    const auto view = card();
    view->setFace(face());
    // The card is 84 wide around x = 480, so it reaches from 438 to 522. Turned by 60 degrees it
    // is half as wide, about 459 to 501, and the two outer points miss it.
    const auto row = [&] { return std::string{colourAt(441), colourAt(470), colourAt(490), colourAt(519)}; };
    EXPECT_EQ(row(), "bbbb");
    view->setRotationY(60);  // narrower, and still its back
    EXPECT_EQ(row(), ".bb.");
    // Past a quarter turn the face shows, with red still on the left.
    view->setRotationY(-120);
    EXPECT_EQ(row(), ".rg.");
    view->setRotationY(180);
    EXPECT_EQ(row(), "rrgg");

    view->setRotationY(0);
    bool isOpen = false;
    view->openWith(base::later([&] { isOpen = true; }));
    advance(300);
    // After 300 ms the card is darkened and still on its way; the callback may come only at the
    // end.
    EXPECT_NEAR(view->blackout(), 0.8, 0.1);
    EXPECT_FALSE(isOpen);
    advance(550);
    EXPECT_TRUE(isOpen);
    EXPECT_EQ(row(), "rrgg");
}

TEST_F(CardsTest, LightShowsOnlyWhileTheSettingsAllowIt) {
    const auto view = card();
    // This point lies 3 pixels left of the card's edge, where only the light can reach.
    const auto shines = [&] { return picture()->at(435, 300) == 0xFFFFFF00; };
    const auto settings = inject<SettingsModel>();
    const auto allow = [&](bool isAllowed) {
        settings->highlightCombinations = isAllowed;
        // The new value alone is not enough: the card looks at the setting when it hears this
        // event.
        Context::eventDispatcher().emit(GlobalEvents::SETTINGS_HIGH_LIGHT_CHANGE);
    };
    allow(false);
    view->showHighlight();
    EXPECT_FALSE(shines());
    allow(true);
    EXPECT_TRUE(shines());
    view->hideHighlight();
    // The setting may bring back a light that was asked for, but not one that has been hidden
    // since.
    allow(true);
    EXPECT_FALSE(shines());
}

TEST_F(CardsTest, ANewHandBeginsWithAnEmptyRow) {
    const auto board = show(make<CardViewsManager>());
    board->start();
    board->showCardsOnTable({face(), face(), face()});
    EXPECT_EQ(board->three()->alpha(), 1);
    EXPECT_EQ(board->four()->alpha(), 0);
    // From the first to the fifth card there are four steps of 84 + 5 = 89, thus 356, with the
    // third on the table's own position.
    EXPECT_EQ(board->five()->x() - board->one()->x(), 4 * (84 + 5));
    EXPECT_EQ(board->three()->x(), inject<IPositions>()->tableCardsPosX);
    board->start();
    EXPECT_EQ(board->three()->alpha(), 0);
    EXPECT_EQ(board->three()->rotationY(), 0);
}

}  // namespace
}  // namespace poker::cardsTest
