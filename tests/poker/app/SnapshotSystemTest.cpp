/*
 * Checks that the model's snapshot follows its values, loses entries whose source is gone, and is
 * up to date before a popup that depends on it opens. The tests only change the model; the system,
 * held by the fixture, does the rest.
 */
#include "poker/app/SnapshotSystem.h"

#include "poker/popups/PopupManager.h"
#include "poker/status/StatusInfoDataService.h"
#include "poker/table/TableWorld.h"

namespace poker::snapshotSystemTest {
namespace {

struct SnapshotSystemTest : TableWorld {
    struct Popups : PopupManager {
        // Writes down the snapshot as it is at the moment of opening, which is what proves the
        // order.
        Ref<Popup> openPopup(std::string_view id, const Any&) override {
            seen += std::string(id) + " " + inject<DataModel>()->snapshot().write() + " ";
            return nullptr;
        }
        std::string seen;
    };
    std::string read() const { return model->snapshot().write(); }
    const Ref<SnapshotSystem> system = make<SnapshotSystem>();
};

TEST_F(SnapshotSystemTest, ForgetsWhatNoLongerHolds) {
    const auto mission = [&](int step, std::optional<std::pair<double, double>> progress) {
        auto next = std::make_shared<JourneyMissionVO>();
        next->starId = 2, next->stepId = step;
        if (progress) {
            auto part = std::make_shared<JourneySubMissionVO>();
            std::tie(part->identsCurrent, part->identsMust) = *progress;
            next->subMissionVO = part;
        }
        model->missionVO = Ref<const JourneyMissionVO>(next);
        return read();
    };
    // Progress is current by must, 1 / 4 = 0.25. Without a sub-mission the entry disappears, and 0
    // of 0 gives 0 rather than a division by zero.
    EXPECT_EQ(mission(1, std::pair(1, 4)), R"({"starId":2,"stepId":1,"sj_progress":0.25})");
    EXPECT_EQ(mission(2, {}), R"({"starId":2,"stepId":2})");
    EXPECT_EQ(mission(3, std::pair(0, 0)), R"({"starId":2,"stepId":3,"sj_progress":0})");
    model->missionVO = nullptr;
    EXPECT_EQ(read(), "{}");

    auto event = std::make_shared<DailyEventVO>();
    model->dailyEventVO = Ref<const DailyEventVO>(event);
    EXPECT_EQ(read(), R"({"status_game_event":"disabled"})");
    model->dailyEventVO = nullptr;
    model->spins = 0;  // as it was
    EXPECT_EQ(read(), "{}");
}

TEST_F(SnapshotSystemTest, KnowsANewStatusBeforeItsPopupOpens) {
    const auto popups = make<Popups>();
    injector->map<PopupManager>(popups);
    // The result isn't needed; the service only has to exist before the points change.
    inject<StatusInfoDataService>();
    Records<StatusVO> tiers;
    for (const double points : {0, 1000, 3000})
        tiers.push_back(std::make_shared<StatusVO>(StatusVO{{}, points, 1, 1, 1, {}}));
    model->statusesVOs = tiers;
    // With tiers from 0, 1000 and 3000, 900 points are in the first and 1200 in the second. Only
    // the rise opens a popup, and the user is the same both times.
    for (const double points : {900, 1200}) {  // two logins
        model->reset();
        model->userId = "7";
        model->statusPoints = points;
    }
    EXPECT_EQ(popups->seen, R"(status-get-popup {"status":"silver"} )");
}

}  // namespace
}  // namespace poker::snapshotSystemTest
