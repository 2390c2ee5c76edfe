#include "World.h"
#include "poker/core/screen/RelativePlacer.h"
#include "poker/core/screen/Scaler.h"
#include "poker/layout/IPositions.h"
#include "poker/strings/Strings.h"

namespace poker {

namespace {

IPositions made(IPositions (*positions)(const LayoutInput&), double width, double height) {
    const double scale = Scaler(width, height).scaleFactor();
    return positions({width, height, scale, "en", [](std::string_view key) { return std::string(key); }});
}

IPositions phone(double width, double height) { return made(phonePositions, width, height); }
IPositions tablet(double width, double height) { return made(tabletPositions, width, height); }

using Numbers = std::vector<double>;

}  // namespace

TEST(Positions, SeatsSitWhereTheyAreDrawn) {
    const IPositions plain = phone(960, 640), larger = tablet(1440, 1080);
    Numbers places;
    for (const SeatInfo& seat : plain.getSeatPositions(9)) places.insert(places.end(), {seat.x, seat.y});
    EXPECT_EQ(places, (Numbers{-8, 188, -211, 188, -368, 108, -368, -101, -211, -182, 208, -182, 367, -101, 367, 108,
                               208, 189}));

    const std::vector<SeatInfo>& five = larger.getSeatPositions(5);
    EXPECT_EQ(std::pair(five[0].betX, five[0].betY), std::pair(-58.0, 138.0));
    EXPECT_EQ(std::pair(five[3].x, five[3].y), std::pair(338.0, -274.0));
    EXPECT_EQ(plain.getSeatPositions(5)[0].sitX, -40);
    EXPECT_TRUE(plain.getSeatPositions(6).empty());

    EXPECT_EQ(larger.dealerCardPosY, -289);
    EXPECT_EQ(larger.bankInfoPosY, -125);
    EXPECT_EQ(larger.winCombinationInfoPosY, -140);
}

TEST(Positions, PhonesSpreadOverTheWholeScreen) {
    const IPositions common = phone(1136, 640);
    const GameActionPanelDescription& panel = common.gameActionPanelDescription;
    Numbers columns;
    for (const auto* button : {&panel.foldBtn, &panel.checkFoldBtn, &panel.checkBtn, &panel.callBtn, &panel.raiseBtn}) {
        columns.push_back(std::round(button->x * 10) / 10);
        EXPECT_EQ((Numbers{button->y, button->width, button->height}), (Numbers{561, 236, 89}));
    }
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
    EXPECT_EQ((Numbers{wide.tableDisplayInfo.x, wide.tableDisplayInfo.y}), (Numbers{1218, 523}));
    EXPECT_NEAR(wide.changeAvatarCloseButtonDisplayInfo.x, 154.568, 1e-3);
    EXPECT_EQ(phone(1920, 1080).notificationDisplayInfo.x, 986);
}

// What a finger must reach moves onto the screen where the screen is narrower than the layout.
TEST(Positions, NarrowTabletsMoveWhatIsTapped) {
    const IPositions whole = tablet(1024, 768), narrow = tablet(2048, 1536);
    const auto expect = [&](auto value, double onWhole, double onNarrow) {
        EXPECT_EQ(value(whole), onWhole);
        EXPECT_EQ(value(narrow), onNarrow);
    };
    expect([](auto& p) { return p.gameActionPanelDescription.foldBtn.x; }, 11, 0);
    expect([](auto& p) { return p.gameActionPanelDescription.foldBtn.width; }, 132, 236.5);
    expect([](auto& p) { return p.gameActionPanelDescription.raiseBtn.x; }, 881, 1810.5);
    expect([](auto& p) { return p.gameActionPanelDescription.raiseBtn.width; }, 132, 237.5);
    expect([](auto& p) { return p.gameActionPanelDescription.callAnyBtn.width; }, 272, 537.5);
    expect([](auto& p) { return p.gameActionPanelDescription.raise.x; }, 867, 1713);
    expect([](auto& p) { return p.gameActionPanelDescription.raise.y; }, 236, 401);
    expect([](auto& p) { return p.playerCardsCombinationComboBoxDisplayInfo.x; }, 890, 1762);
    expect([](auto& p) { return p.playerCardsCombinationComboBoxDisplayInfo.y; }, 570, 1114);
    expect([](auto& p) { return p.chatDescription.smallWindow.bg.x; }, 292, 554.5);
    expect([](auto& p) { return p.chatDescription.smallWindow.bg.y; }, 631, 1244);
    expect([](auto& p) { return p.controlPanelDescription.friendsBtn.x; }, 658, 1404);
    expect([](auto& p) { return p.controlPanelDescription.leadersBtn.x; }, 731, 1525.5);
    expect([](auto& p) { return p.controlPanelDescription.settingsBtn.x; }, 950, 1890);
    expect([](auto& p) { return p.controlPanelDescription.buttonsSeparator.positions[1].x; }, 656, 1399);
    expect([](auto& p) { return p.controlPanelDescription.buttonsSeparator.positions[2].x; }, 729, 1521.5);
    expect([](auto& p) { return p.controlPanelDescription.buttonsSeparator.positions[5].x; }, 948, 1886);
    expect([](auto& p) { return p.changeAvatarCloseButtonDisplayInfo.x; }, 197, 430);
    expect([](auto& p) { return p.changeTableCloseButtonDisplayInfo.x; }, 197, 430);
}

TEST(Positions, TabletsHaveEverythingToTapOnTheScreen) {
    const std::pair<int, int> sizes[] = {{960, 720},   {1280, 960},  {1280, 1024},
                                         {1600, 1200}, {2160, 1620}, {2224, 1668}};
    for (const auto& [width, height] : sizes) {
        const IPositions p = tablet(width, height);
        const GameActionPanelDescription& panel = p.gameActionPanelDescription;
        const ControlPanelDescription& control = p.controlPanelDescription;
        const RelativePlacer table(DESIGN_WIDTH, DESIGN_HEIGHT, Scaler(width, height).scaleFactor());

        std::vector<Rectangle> boxes;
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

        for (const Rectangle& box : boxes)
            EXPECT_TRUE(box.x >= 0 && box.y >= 0 && box.right() <= width && box.bottom() <= height)
                << "at " << box.x << ", " << box.y << " on " << width;
    }
}

struct LayoutService : World {};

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
    EXPECT_EQ(getValueByLocale(47, {}, {}, 44), 47);
    Strings::init("cn");
    EXPECT_EQ(getValueByLocale(47, {}, {}, 44), 44);
    Injector::setCurrent(nullptr);
}

}  // namespace poker
