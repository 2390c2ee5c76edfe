#include "GameWorld.h"
#include "MemoryStorage.h"
#include "poker/model/SettingsModel.h"
#include "poker/panel/strength/HandStrengthLiteView.h"
#include "poker/panel/strength/HandStrengthServices.h"
#include "poker/shell/GlobalEvents.h"
#include "poker/tableview/TableTextures.h"

namespace poker {
namespace {

TEST(HandStrengthTest, RatesTwoCards) {
    Strings::init("en");
    const HandPreFlopStrengthService service;
    for (const auto& [one, two, bars] : {std::tuple{"As", "Kd", 20},
                                         {"Kd", "As", 20},
                                         {"Ts", "9s", 18},
                                         {"5d", "5c", 16},
                                         {"7h", "2c", 2},
                                         {"4h", "3c", 2},
                                         {"Xh", "3c", 0},
                                         {"", "3c", 0}})
        EXPECT_EQ(service.getHandStrengthByCards(one, two), bars) << one << two;
    std::map<int, int> kinds;  // how many of the 169 have so many bars
    const std::string_view ranks = "23456789TJQKA";
    for (std::size_t i = 0; i < ranks.size(); ++i)
        for (std::size_t j = 0; j < ranks.size(); ++j)  // suited above the diagonal
            ++kinds[service.getHandStrengthByCards(std::string{ranks[i], 's'},
                                                   std::string{ranks[j], i < j ? 's' : 'h'})];
    EXPECT_EQ(kinds,
              (std::map<int, int>{
                  {2, 11}, {4, 13}, {6, 15}, {8, 16}, {10, 18}, {12, 18}, {14, 19}, {16, 18}, {18, 19}, {20, 22}}));
}

TEST(HandStrengthTest, RatesAHandByWhatTheBoardHoldsAlready) {
    Strings::init("en");
    const HandPostFlopStrengthService service;
    for (const auto& [own, board, ebh, bars] : {std::tuple{2, 2, 2.2, 3},
                                                {3, 2, 2.2, 8},
                                                {5, 4, 5.7, 12},
                                                {1, 1, 1.2, 2},
                                                {9, 8, 9.0, 0},
                                                {5, 11, 5.0, 0},
                                                {5, 4, std::nan(""), 0}})
        EXPECT_EQ(service.getHandStrengthByEBH(own, board, ebh), bars) << own << board << ebh;
    for (const auto& [ebh, board, kind, isNuts] : {std::tuple{9.1, 9, "", true},
                                                   {6.4, 1, "3fd", true},
                                                   {4.5, 1, "3fd", false},
                                                   {5.2, 1, "4sd", true},
                                                   {4.5, 1, "", true},
                                                   {9.0, 8, "", false}})
        EXPECT_EQ(service.getIsNuts(ebh, board, kind), isNuts) << ebh << board << kind;
}

TEST(HandStrengthTest, TheMeterGrowsFromBelowAndHidesByTheSetting) {
    struct Screen : GameWorld {
        void TestBody() override {}
    } world;
    world.injector->map<IVeltoStorage, MemoryStorage>();
    world.injector->map<SettingsModel>();
    addTexture(*world.assets, "game/hand-strength/lite/border", 30, 110, 0xFF000000);
    addTexture(*world.assets, "game/hand-strength/lite/progress-bar-bg", 20, 100, 0xFFFF0000);
    const auto meter = make<HandStrengthLiteView>();
    world.stage->addChild(meter);
    const auto reds = [&] {  // from above
        int count = 0;
        const auto picture = world.picture();
        for (int y = 0; y < 110; ++y) count += picture->at(10, y) == 0xFFFF0000;
        return count;
    };
    for (const auto& [bars, shown] : {std::pair{10.0, 50}, {25.0, 100}, {-1.0, 0}}) {
        meter->setProgressBars(bars);
        EXPECT_EQ(reds(), shown);
    }
    EXPECT_EQ(meter->progressBars(), 0);
    meter->setProgressBars(20);
    Context::eventDispatcher().dispatchEventWith(GlobalEvents::SETTINGS_HAND_STRENGTH_CHANGE, false, false);
    EXPECT_EQ(reds(), 0);
}

}  // namespace
}  // namespace poker
