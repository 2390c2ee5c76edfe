#include "headless/GameOnScreen.h"
#include "poker/leaderboard/LeaderboardView.h"
#include "poker/lobby/controlpanel/ControlPanelView.h"
#include "poker/lobby/controlpanel/StatusComponent.h"
#include "poker/popups/PopupParams.h"
#include "poker/popups/list/LeaderboardListItem.h"
#include "poker/profile/design/RateUsService.h"
#include "poker/profile/user/UserProfileView.h"
#include "poker/status/StatusInfoView.h"
#include "poker/vip/VipClubCabinetView.h"
#include "poker/vip/VipClubPromoView.h"

namespace poker {
namespace {

struct RanksTest : GameOnScreen {
    using GameOnScreen::GameOnScreen;

    Ref<MButton> button(std::string_view name) const {
        for (const auto& button : find<MButton>())
            if (button->label() == name || std::ranges::count(button->styleNames(), name)) return button;
        return nullptr;
    }
    void press(std::string_view name) {
        ASSERT_TRUE(runUntil([&] { return button(name) != nullptr; })) << name;
        advance(1000);
        tap(*button(name));
    }
    static bool reads(std::string_view text) {
        return std::ranges::any_of(find<kit::Label>(), [&](const auto& label) { return label->text() == text; });
    }
    bool comes(std::string_view text) {
        return runUntil([&] { return reads(text); });
    }
};

TEST_F(RanksTest, WhoHasWonAHandSeesHimselfInTheLeaderboard) {
    playNow();
    const std::string id = *inject<DataModel>()->userId();
    ASSERT_TRUE(clock->runUntil(
        [&] {
            const auto now = table();
            if (now && now->possibleActions->act) now->possibleActions->showCheck ? now->doCheck() : now->doCall();
            return backend.account(id)["hands_won"].asNumber().value_or(0) > 0;
        },
        3600000));
    table()->doLeave();
    ASSERT_TRUE(runUntil([&] { return app().isShown(ScreenID::LOBBY); }));
    closePopups();
    press(ControlPanelView::LEADERS_BUTTON_STYLE);

    Ref<LeaderboardListItem> own;
    ASSERT_TRUE(runUntil([&] {
        for (const auto& row : find<LeaderboardListItem>())
            if (row->isShown() && base::text(row->rating()->payload, "id") == id) own = row;
        return own != nullptr;
    }));
    advance(1000);
    EXPECT_GT(find<LeaderboardListItem>().size(), 5U) << "others play too";
    own->dispatchEventWith(BaseLeaderboardListItem::SHOW_FRIEND_INFO_EVENT, true,
                           std::static_pointer_cast<BaseLeaderboardListItem>(own));
    EXPECT_TRUE(runUntil([&] { return !find<UserProfileView>().empty(); }));
}

TEST_F(RanksTest, TheStatusBadgeExplainsTheWayToTheNextStatus) {
    closePopups();
    tap(*find<StatusComponent>().at(0));
    EXPECT_TRUE(comes("0 / 1,000"));
}

// From the profile to the felt of the club, and the first chips of the day.
TEST_F(RanksTest, ANewMemberOfTheClubCollectsHisChips) {
    closePopups();
    inject<PopupManager>()->openPopup("vip-club-popup", VipClubPopupVO{"profile_vip"});
    ASSERT_TRUE(runUntil([&] { return !find<VipClubPromoView>().empty(); }));
    advance(1000);
    const double chips = inject<DataModel>()->chips;
    tap(*find<VipClubPromoView>()[0]->buyButton);
    ASSERT_TRUE(runUntil([&] { return !find<VipClubCabinetView>().empty(); }));
    EXPECT_EQ(inject<RateUsService>()->getCurrentTable(), RateUsService::VIP_TABLE);
    press("Collect");
    ASSERT_TRUE(runUntil([&] { return inject<DataModel>()->chips > chips; }));
    EXPECT_EQ(inject<DataModel>()->chips, chips + inject<DataModel>()->vipDailyBonus);
    EXPECT_TRUE(runUntil([&] { return find<VipClubCabinetView>().empty(); }));
}

}  // namespace
}  // namespace poker
