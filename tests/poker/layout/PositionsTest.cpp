/*
 * Checks where the layouts for phones and tablets put seats, buttons and panels on screens of
 * various sizes. made() finds the scale for a screen and hands it to one of the two layout
 * functions; the tests compare the resulting numbers with fixed ones or with rules such as staying
 * on the screen. The last test instead gets its layout through the injector, and so depends on the
 * placers, the current injector and the language being set up first.
 */
#include "World.h"
#include "poker/core/screen/RelativePlacer.h"
#include "poker/core/screen/Scaler.h"
#include "poker/layout/IPositions.h"
#include "poker/strings/Strings.h"

namespace poker::positionsTest {

namespace {

// The scale has to be worked out for the same kind of device as the layout, so it is chosen by
// comparing the function itself. Strings are replaced by their own keys, which lets a test
// recognise a label without any language loaded.
IPositions made(IPositions (*positions)(const LayoutInput&), double width, double height) {
    const double scale = Scaler(width, height, positions == tabletPositions).scaleFactor();
    return positions({width, height, scale, "en", [](std::string_view key) { return std::string(key); }});
}

IPositions phone(double width, double height) { return made(phonePositions, width, height); }
IPositions tablet(double width, double height) { return made(tabletPositions, width, height); }

using Numbers = std::vector<double>;

}  // namespace

// Seats are offsets from the middle of the table, hence the negative numbers. At 960 by 640 they
// appear in the layout's own units; the tablet shows them scaled.
TEST(Positions, SeatsSitWhereTheyAreDrawn) {
    const IPositions plain = phone(960, 640), larger = tablet(1440, 1080);
    Numbers places;
    for (const SeatInfo& seat : plain.getSeatPositions(9)) places.insert(places.end(), {seat.x, seat.y});
    EXPECT_EQ(places, (Numbers{-8, 188, -211, 188, -368, 108, -368, -101, -211, -182, 208, -182, 367, -101, 367, 108,
                               208, 189}));

    const std::vector<SeatInfo>& five = larger.getSeatPositions(5);
    EXPECT_EQ(std::pair(five[0].betX, five[0].betY), std::pair(-55.0, 129.0));
    EXPECT_EQ(std::pair(five[3].x, five[3].y), std::pair(316.0, -257.0));
    EXPECT_EQ(plain.getSeatPositions(5)[0].sitX, -40);
    // A number of seats that has no layout gives an empty list.
    EXPECT_TRUE(plain.getSeatPositions(6).empty());

    EXPECT_EQ(larger.dealerCardPosY, -271);
    EXPECT_EQ(larger.bankInfoPosY, -117);
    EXPECT_EQ(larger.winCombinationInfoPosY, -131);
}

TEST(Positions, PhonesSpreadOverTheWholeScreen) {
    const IPositions common = phone(1136, 640);
    const GameActionPanelDescription& panel = common.gameActionPanelDescription;
    Numbers columns;
    for (const auto* button : {&panel.foldBtn, &panel.checkFoldBtn, &panel.checkBtn, &panel.callBtn, &panel.raiseBtn}) {
        // Rounded to tenths, since the columns are fractions that would not compare exactly.
        columns.push_back(std::round(button->x * 10) / 10);
        EXPECT_EQ((Numbers{button->y, button->width, button->height}), (Numbers{561, 236, 89}));
    }
    // The columns are 225.2 apart. The last one ends at 899.8 + 236 = 1135.8, which fills the
    // screen's width of 1136.
    EXPECT_EQ(columns, (Numbers{-1, 224.2, 449.4, 674.6, 899.8}));
    EXPECT_EQ(panel.foldBtn.labelId, "game_control_panel_for_mobile_fold");
    EXPECT_EQ(panel.foldBtn.style, "poker.view.components.panel.GameControlPanel-PHONE_BUTTON_RED_STYLE");
    EXPECT_NEAR(panel.raise.x, 948.8, 1e-9);
    EXPECT_EQ(panel.raise.y, 78);
    EXPECT_EQ(common.notificationDisplayInfo.x, 583);
    EXPECT_EQ(common.changeAvatarCloseButtonDisplayInfo.x, 141.5);

    const IPositions wide = phone(2436, 1125);
    const ButtonDescription& fold = wide.gameActionPanelDescription.foldBtn;
    EXPECT_EQ((Numbers{fold.width, fold.height}), (Numbers{503, 156}));
    // The table stays in the middle of a very wide screen: 2436 / 2 = 1218.
    EXPECT_EQ((Numbers{wide.tableDisplayInfo.x, wide.tableDisplayInfo.y}), (Numbers{1218, 523}));
    EXPECT_NEAR(wide.changeAvatarCloseButtonDisplayInfo.x, 154.568, 1e-3);
    EXPECT_EQ(phone(1920, 1080).notificationDisplayInfo.x, 986);
}

// The screen may be larger than the layout: what belongs to the action panel moves with it.
TEST(Positions, ATabletsActionPanelKeepsItsPartsTogether) {
    // At 2160 by 1620 the scale is 2 and the layout takes 2048 by 1536. The panel is centred
    // across, (2160 - 2048) / 2 = 56, but keeps to the lower edge, so all 84 spare pixels go above
    // it: 1260 + 84 = 1344.
    struct {
        double width, height, left, top, scale;
    } const cases[] = {{1024, 768, 0, 630, 1}, {2048, 1536, 0, 1260, 2}, {2160, 1620, 56, 1344, 2}};
    for (const auto& [width, height, left, top, scale] : cases) {
        const IPositions p = tablet(width, height);
        const GameActionPanelDescription& panel = p.gameActionPanelDescription;
        // Turns a place within the panel into one on the screen. The fold button at 11 thus lies
        // at 56 + 2 * 11 = 78 on the largest screen. A part that did not move with the panel would
        // fail there, while the two smaller screens have no offset to show it.
        const auto expect = [&](double x, double y, double designX, double designY) {
            EXPECT_EQ(std::pair(x, y), std::pair(left + scale * designX, top + scale * designY)) << width;
        };
        expect(panel.foldBtn.x, panel.foldBtn.y, 11, 0);
        expect(panel.raise.x, panel.raise.y, 867, -394);
        expect(p.chatDescription.smallWindow.bg.x, p.chatDescription.smallWindow.bg.y, 292, 1);
        expect(p.playerCardsCombinationComboBoxDisplayInfo.x, p.playerCardsCombinationComboBoxDisplayInfo.y, 890, -60);
    }
}

// Gathers the box of everything that can be tapped and demands that each lies within the screen. A
// new control has to be added to the lists by hand to be covered.
TEST(Positions, TabletsHaveEverythingToTapOnTheScreen) {
    const std::pair<int, int> sizes[] = {{960, 720}, {1280, 960}, {1280, 1024}, {2048, 1536}, {2160, 1620}};
    for (const auto& [width, height] : sizes) {
        const IPositions p = tablet(width, height);
        const GameActionPanelDescription& panel = p.gameActionPanelDescription;
        const ControlPanelDescription& control = p.controlPanelDescription;
        const RelativePlacer table(DESIGN_WIDTH, DESIGN_HEIGHT, Scaler(width, height, true).scaleFactor());

        std::vector<Rectangle> boxes;
        // For items that bring only a place. Their size is given in the layout's units and scaled
        // here, whereas the panel's buttons already carry their size in pixels.
        const auto add = [&](const auto& item, double itemWidth, double itemHeight) {
            boxes.push_back({item.x, item.y, table.scaleValue(itemWidth), table.scaleValue(itemHeight)});
        };
        for (auto* button :
             {&panel.foldBtn, &panel.raiseBtn, &panel.checkFoldOption, &panel.callAnyOption, &panel.backBtn})
            boxes.push_back({button->x, button->y, button->width, button->height});
        for (auto* button :
             {&control.friendsBtn, &control.leadersBtn, &control.inboxBtn, &control.earnChipsBtn, &control.settingsBtn})
            add(*button, 74, 70);
        add(p.playerCardsCombinationComboBoxDisplayInfo, 134, 60);
        add(p.chatDescription.smallWindow.bg, 448, 137);
        add(panel.raise, 157, 403);

        // The seats are placed relative to the table, so its y is added before comparing with the
        // chat window, which no seat may cover.
        for (const SeatInfo& seat : p.getSeatPositions(9))  // its picture reaches 70 pixels down
            EXPECT_LE(p.tableDisplayInfo.y + seat.y + table.scaleValue(70), p.chatDescription.smallWindow.bg.y);
        // Place and size are rounded separately, which can push a far edge out by one pixel; the
        // near edges get no such allowance.
        for (const Rectangle& box : boxes)  // all places are rounded
            EXPECT_TRUE(box.x >= 0 && box.y >= 0 && box.right() <= width + 1 && box.bottom() <= height + 1)
                << "at " << box.x << ", " << box.y << " on " << width;
    }
}

struct LayoutService : World {};

// The order of the setup counts: first the placers, then the current injector, the wiring and the
// language, and only then the injected positions, which take up all of these.
TEST_F(LayoutService, FollowsDeviceAndLanguage) {
    RelativePlacer::initializeForTable(DESIGN_WIDTH, DESIGN_HEIGHT, 1);
    RelativePlacer::initializeForUI(1024, 768);
    const auto injector = make<Injector>();
    Injector::setCurrent(injector.get());
    wireLayout(*injector, true);
    Strings::init("de");  // here the amount of chips stands higher
    const Inject<IPositions> positions;
    EXPECT_EQ(positions->type, "TABLET");
    EXPECT_EQ(positions->controlPanelDescription.chipsInfoComponent.label.y, 11);
    EXPECT_EQ(positions->gameActionPanelDescription.foldBtn.labelId,
              Strings::getString("game_control_panel_for_mobile_fold"));
    // The same call gives its first value for "de" and its last for "cn"; the two between are left
    // empty.
    EXPECT_EQ(getValueByLocale(47, {}, {}, 44), 47);
    Strings::init("cn");
    EXPECT_EQ(getValueByLocale(47, {}, {}, 44), 44);
    // The injector is local to this test, so later ones must not find it as the current one. A
    // failed EXPECT does not end the test, and this line is still reached.
    Injector::setCurrent(nullptr);
}

}  // namespace poker::positionsTest
