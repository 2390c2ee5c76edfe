/*
 * Puts journey missions into the model, directly or through a service, and checks what the popup,
 * the globe and the store make of them. Time is driven by hand: a delayed effect shows only after
 * a test has called advance for long enough. What comes out is read back as text, as a count of
 * icons or as an angle. The popup's mission number and the globe's position both go by the wins,
 * which the fixture derives from star and step.
 */
#include "Fingers.h"
#include "poker/minigames/journey/ServiceUpdateJourneyMission.h"
#include "poker/minigames/journey/StarsJourneyMediator.h"
#include "poker/popups/PopupWorld.h"
#include "poker/popups/ShowWindowsInStartService.h"

namespace poker::starsJourneyTest {
namespace {

struct StarsJourneyTest : PopupWorld {
    // Writes each purchase down as "id:why " instead of making it, so one string shows both what
    // was bought and how often.
    struct Store : StoreSystem {
        void buy(const Ref<const PokerPriceVO>& price, const std::string& why, const Value&) override {
            bought += *price->id + ":" + why + " ";
        }
        std::string bought;
    };

    // Member initializers run before this body, so till already exists when it is mapped. Price
    // 301 is the one journey() names in priceServiceId, and "Skip $1.99" is built from it.
    StarsJourneyTest() {
        injector->map<StoreSystem>(till);
        const auto skip = price(301, 1.99, 1);
        skip->product = "skip", skip->inMenu = false;
        sell({skip});
    }
    // Fills the record without the parser, so wins has to follow the rule of ten steps a star,
    // counted from zero: star 2, step 4 gives 10 + 4 - 1 = 13, shown as mission 14.
    static Ref<JourneyMissionVO> journey(int star, int step, double current, double must) {
        const auto mission = std::make_shared<JourneySubMissionVO>();
        mission->ident = "games", mission->priceServiceId = 301, mission->awardAmount = 2500000;
        mission->identsCurrent = current, mission->identsMust = must;
        const auto vo = std::make_shared<JourneyMissionVO>();
        vo->starId = star, vo->stepId = step, vo->wins = (star - 1) * 10 + step - 1;
        vo->subMissionVO = mission;
        return vo;
    }

    const Ref<Store> till = make<Store>();
};

TEST_F(StarsJourneyTest, TellsTheMissionAndFollowsIt) {
    const auto popup = open<StarsJourneyMediator>();
    EXPECT_EQ(shownTexts(*popup->view()), "") << "the login has not brought it yet";
    EXPECT_EQ(popups->read(), "stars-journey-welcome-popup ");
    // Percentages are cut, not rounded (2 of 3 is 66%), may pass 100, and a goal of zero gives 0%
    // instead of a division by zero.
    const struct {
        int star, step;
        double current, must;
        std::string number, goal, percent;
    } cases[] = {{1, 1, 7, 20, "1", "20", "35%"},
                 {2, 4, 2, 3, "14", "3", "66%"},
                 {3, 10, 29, 100, "30", "100", "29%"},
                 {1, 2, 3000, 2000, "2", "2,000", "150%"},
                 {1, 3, 0, 0, "3", "0", "0%"}};
    for (const auto& c : cases) {
        model->missionVO = journey(c.star, c.step, c.current, c.must);
        advance(20);
        const std::string texts = shownTexts(*popup->view());
        // The bars on both sides demand a whole text, so "1" is not found inside "14".
        for (const std::string& text :
             {c.number, "Play " + c.goal + " hands", c.percent, std::string("2,500,000"), std::string("Skip $1.99")})
            EXPECT_NE(texts.find("|" + text + "|"), std::string::npos) << text << " is not in " << texts;
    }
    const auto done = journey(4, 1, 0, 0);
    done->subMissionVO = nullptr;
    model->missionVO = done;
    advance(20);
    EXPECT_FALSE(sees("Skip", *popup->view()));

    inject<ShowWindowsInStartService>()->onStarsJourneyWelcomePopupShow();
    open<StarsJourneyMediator>();
    EXPECT_EQ(popups->read(), "");
}

TEST_F(StarsJourneyTest, SkipsOneMissionAtATime) {
    model->missionVO = journey(1, 1, 0, 10);
    const auto popup = open<StarsJourneyMediator>();
    diary->tracked.clear();
    const auto skip = [&] { popup->view()->emit(StarsJourneyView::SKIP_EVENT); };
    // Three clicks are tracked three times but buy once; the next purchase has to wait until
    // PAYMENT_COMPLETED arrives, here with false as its data.
    for (int i = 0; i < 3; ++i) skip();
    EXPECT_EQ(till->bought, "301:other ");
    EXPECT_EQ(std::ranges::count(diary->tracked, '{'), 3);
    till->emit(StoreSystemEventType::PAYMENT_COMPLETED, false);
    skip();
    EXPECT_EQ(till->bought, "301:other 301:other ");
}

TEST_F(StarsJourneyTest, TheGlobeTurnsBetweenItsEnds) {
    const auto globe = make<Globe>();
    stage->addChild(globe);
    constexpr double EASTERN = 0.61, WESTERN = -2.17;
    // Between the ends each win turns the globe by about 0.1149: 0.5355 at 3 wins, 0.0761 at 7. At
    // 2 wins that line would give 0.65, beyond EASTERN, so the end holds.
    for (const auto& [wins, angle] :
         {std::pair{0, EASTERN}, {2, EASTERN}, {3, 0.5355}, {7, 0.0761}, {26, -2.1059}, {27, WESTERN}, {30, WESTERN}}) {
        model->missionVO = journey(wins / 10 + 1, wins % 10 + 1, 0, 1);
        globe->update();
        EXPECT_NEAR(globe->angle(), angle, 0.002) << wins;
    }
    model->missionVO = journey(1, 8, 0, 1);
    globe->update();
    const double before = globe->angle();
    const auto drag = [&](double from, double to) {
        // Each phase gets its own advance, so the touches are handled one after another.
        for (const auto& [phase, x] : {std::pair{display::TouchPhase::BEGAN, from},
                                       {display::TouchPhase::MOVED, to},
                                       {display::TouchPhase::ENDED, to}}) {
            display::Screen::current().touches().add({1, phase, {x, 300}});
            advance(17);
        }
    };
    drag(390, 490);
    EXPECT_NEAR(globe->angle(), before + std::atan2(100, 890), 0.001);
    for (int i = 0; i < 5; ++i) drag(50, 750);
    EXPECT_EQ(globe->angle(), EASTERN);
}

// Friends 1 and 2 share a place and get one icon, friend 6 stands where the player is, and friends
// 4 and 5 get none. Repeated updates must not pile icons up.
TEST_F(StarsJourneyTest, OneStandsOnEachPlace) {
    server->answer = R"({"success":true,"response":{"pages":1,"profiles":[)";
    for (const auto& [id, star, step] : {std::tuple{1, 1, 2}, {2, 1, 2}, {3, 1, 5}, {4, 4, 1}, {5, 0, 0}, {6, 1, 1}})
        server->answer += std::string(id > 1 ? "," : "") + R"({"userId":")" + std::to_string(id) +
                          R"(","profile":{"sm_star":)" + std::to_string(star) + R"(,"sm_step":)" +
                          std::to_string(step) + "}}";
    server->answer += "]}}";
    inject<GameFriendsModel>()->updateFriendsData();
    advance(50);
    ASSERT_EQ(inject<GameFriendsModel>()->friendsCount(), 6);
    const auto globe = make<Globe>();
    stage->addChild(globe);
    for (int i = 0; i < 3; ++i) {
        model->missionVO = journey(1, 1, 0, 1);
        globe->update();
        EXPECT_EQ(find<Icon>().size(), 3U) << "he and two friends";
    }
    model->missionVO = journey(4, 1, 0, 1);
    globe->update();
    EXPECT_EQ(find<Icon>().size(), 3U) << "three friends";
}

TEST_F(StarsJourneyTest, AMissionWaitsForItsNotice) {
    const auto service = inject<ServiceUpdateJourneyMission>();
    const auto push = [&] {
        const auto action = std::make_shared<ZrSmPubActionVO>();
        action->missionVO = journey(1, 2, 0, 10);
        model->dispatchProperty(ServiceUpdateJourneyMission::SM_PUB, Ref<const ZrSmPubActionVO>(action));
        service->onShowNotificationJourneyMissionVO(3500);
        return action->missionVO;
    };
    const auto first = push();
    advance(3000);
    // The second push comes at 3000 ms, before the first is due at 3500, and replaces it. Nothing
    // is set at 6000; the second mission arrives at 6500.
    const auto second = push();
    advance(3000);
    EXPECT_FALSE(model->missionVO);
    advance(600);
    EXPECT_EQ(model->missionVO, second);
    push();
    // Cancels the pending mission, so the model keeps the one it has.
    service->cleanUpdateStarsJourney();
    advance(5000);
    EXPECT_EQ(model->missionVO, second);
}

}  // namespace
}  // namespace poker::starsJourneyTest
