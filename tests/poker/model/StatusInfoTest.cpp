#include "poker/popups/PopupManager.h"
#include "poker/popups/PopupParams.h"
#include "poker/status/StatusInfoDataService.h"
#include "poker/table/TableWorld.h"
#include "poker/tracking/ITrackingService.h"

namespace poker::statusInfoTest {
namespace {

struct StatusInfoTest : TableWorld {
    struct Popups : PopupManager {
        Ref<Popup> openPopup(std::string_view, const Any& params) override {
            heard += params.as<StatusGetPopupParamsVO>().getting_status_reason + " ";
            return nullptr;
        }
        std::string heard;
    };
    struct Gains : ITracker {
        void track(const std::string& event, const std::string&, const std::optional<std::string>&, Value& params,
                   const Value&) override {
            if (event == "get_status_points_events") heard += params["points_amount"].write() + " ";
        }
        std::string heard;
    };

    // Each number is the lowest number of points of its tier, given in rising order. The model's
    // whole list is replaced, so a test can change tiers halfway.
    void useTiers(std::initializer_list<double> points) {
        Records<StatusVO> tiers;
        for (const double from : points) tiers.push_back(std::make_shared<StatusVO>(StatusVO{{}, from, 1, 1, 1, {}}));
        model->statusesVOs = tiers;
    }
};

TEST_F(StatusInfoTest, KnowsTheTierOfEveryNumberOfPoints) {
    struct Case {
        double points;
        std::string_view current, next;
        double from, to;
    };
    const auto service = inject<StatusInfoDataService>();
    const auto expect = [&](const Case& test) {
        const auto view = service->getStatusInfoViewData(test.points);
        EXPECT_EQ(view.currentStatus, test.current) << test.points;
        EXPECT_EQ(view.nextStatus, test.next) << test.points;
        EXPECT_EQ(view.prevStatusPoints, test.from) << test.points;
        EXPECT_EQ(view.nextStatusPoints, test.to) << test.points;
    };
    // Without tiers there are no names and both bounds are 0.
    expect({100, "", "", 0, 0});
    useTiers({0, 1000, 3000, 5000, 10000});
    expect({999, "bronze", "silver", 0, 1000});
    // The lower bound belongs to the tier: 999 is still bronze, 1000 is silver.
    expect({1000, "silver", "gold", 1000, 3000});
    expect({60000, "diamond", "diamond", 10000, 10000});
    // UNSET is answered like the highest tier, where the next status is the current one and both
    // bounds are equal.
    expect({UNSET, "diamond", "diamond", 10000, 10000});
    useTiers({10, 1000, 3000, 5000, 10000, 20000});  // more than there are names
    expect({5, "", "bronze", 0, 10});
    // The sixth tier has no name of its own and keeps the last one, diamond, but its own bound of
    // 20000 is used.
    expect({20000, "diamond", "diamond", 20000, 20000});
}

TEST_F(StatusInfoTest, CongratulatesTheSameUserOnly) {
    const auto popups = make<Popups>();
    const auto gains = make<Gains>();
    injector->map<PopupManager>(popups);
    inject<ITrackingService>()->add(gains);
    const auto service = inject<StatusInfoDataService>();
    useTiers({0, 1000, 3000, 5000, 10000});
    // User and reason are set before the points, because the points set off the comparison. User 7
    // gains 300 and passes 1000, then gains 100 within silver. The step to user 8 is no gain; his
    // 1000 more reach 10000 and open the second popup.
    for (const auto& [user, points] : {std::pair("7", 900), {"7", 1200}, {"7", 1300}, {"8", 9000}, {"8", 10000}}) {
        model->userId = user;
        service->setLevelUpReasonChangeStatus(points == 1200);
        model->statusPoints = points;
    }
    EXPECT_EQ(popups->heard, "level_up payment ");
    EXPECT_EQ(gains->heard, "300 100 1000 ");
}

}  // namespace
}  // namespace poker::statusInfoTest
