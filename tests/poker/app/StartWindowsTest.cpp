/*
 * Checks which popups greet a player in the lobby, in what order of importance, and whether a
 * waiting one is still wanted when its turn comes. The fixture replaces popups, store and club
 * with simple recorders, then starts StartWindows. Tests set the model, walk through the loading
 * steps or change screens, and compare the recorded text. Conditions handed over with a request
 * are kept and called later, after the model has changed.
 */
#include "poker/app/StartWindows.h"

#include "poker/app/Connection.h"
#include "poker/app/PokerApp.h"
#include "poker/events/IDailyEventsSystem.h"
#include "poker/model/IVipClubSystem.h"
#include "poker/model/TempModel.h"
#include "poker/popups/PopupParams.h"
#include "poker/popups/waiting/DynamicScreen.h"
#include "poker/table/RateUsService.h"
#include "poker/table/TableWorld.h"

namespace poker::startWindowsTest {
namespace {

// Records requests as type and priority without a gap, so "buy-chips-popup-2 " is
// "buy-chips-popup" with priority -2. What opens at once, without queueing, is marked "now:".
struct Popups : PopupManager {
    Ref<Popup> openPopup(std::string_view type, const Any&) override {
        all += "now:" + std::string(type) + " ";
        return nullptr;
    }
    Ref<PopupRequest> addRequest(std::string_view type, const Any&, int priority,
                                 const PopupValidation& validation) override {
        all += std::string(type) + base::numberText(priority) + " ";
        isWanted = validation;
        return nullptr;
    }
    std::string all;
    PopupValidation isWanted;  // of the latest one
};
struct Store : StoreSystem {
    Ref<const PromoVO> getCurrentPromoVO() const override { return promo; }
    Ref<PromoVO> promo;
};
// isDue is cleared when the club is told that its popup was shown, so a test can see whether that
// happened.
struct Club : IVipClubSystem {
    bool needShowPopupInLobby() const override { return isDue; }
    void popupHasShowInLobby() override { isDue = false; }
    int nonActiveDayInCount() const override { return days; }
    bool isDue = true;
    int days = 0;
};

struct StartWindowsTest : TableWorld {
    static constexpr double NOW = 1420459200, DAY = 86400;

    StartWindowsTest() {
        injector->map<PopupManager>(popups);
        injector->map<StoreSystem>(store);
        injector->map<IVipClubSystem>(club);
        injector->map<PokerApp>(app);
        injector->map<Connection>();
        injector->map<StartWindows>();
        // Empty containers are enough, since only the change between the screens matters.
        for (const std::string_view screen : {ScreenID::LOBBY, ScreenID::GAME})
            app->navigator()->addScreen(screen, {.make = [] { return make<display::Container>(); }});
        inject<StartWindows>()->start();
        inject<IServerTimeModel>()->setServerTime(NOW);
        // With no bonus and no membership nothing is due, so each test adds just what it is about.
        inject<DataModel>()->dailyBonusVO = nullptr;
        inject<DataModel>()->vipExpiration = 0;
    }
    // Runs the steps of an arrival in order and returns only what they asked for. Without a new
    // loading it is a return from a table, and what was offered before isn't offered again.
    std::string comeToLobby(bool isNewLoading = true) {
        popups->all.clear();
        app->navigator()->showScreen(ScreenID::LOBBY);
        if (isNewLoading) windows->onStartLoading();
        windows->onServerIsJustLoaded();
        windows->onLobbyIsJustLoaded();
        return popups->all;
    }

    const Ref<Popups> popups = make<Popups>();
    const Ref<Store> store = make<Store>();
    const Ref<Club> club = make<Club>();
    const Ref<PokerApp> app = make<PokerApp>();
    const Ref<ShowWindowsInStartService> windows = inject<ShowWindowsInStartService>();
};

TEST_F(StartWindowsTest, OffersOneThingAndRemindsOfTheClub) {
    const auto data = inject<DataModel>();
    EXPECT_EQ(comeToLobby(), "");

    data->payCount = 1;
    EXPECT_EQ(comeToLobby(), "buy-chips-popup-2 ");
    EXPECT_EQ(comeToLobby(false), "");  // back from a table

    store->promo = std::make_shared<PromoVO>();
    store->promo->type = "welcome_offer", store->promo->name = "x";
    // A current promotion takes the place of the plain offer to buy chips.
    EXPECT_EQ(comeToLobby(), "welcome-offer-popup-2 ");

    store->promo = nullptr, data->payCount = 0;
    // Under a day before the end the club is shown even if it isn't due; under three days, or with
    // the next bonus 3599 seconds away, only if it is. Exactly one or three days are already too
    // many.
    const struct {
        double left, bonusIn;
        bool isDue, isShown;
    } memberships[] = {{DAY - 1, DAY, false, true},
                       {DAY, DAY, false, false},
                       {3 * DAY - 1, DAY, true, true},
                       {3 * DAY, DAY, true, false},
                       {9 * DAY, 3599, true, true}};
    for (const auto& [left, bonusIn, isDue, isShown] : memberships) {
        data->vipExpiration = NOW + left, data->vipNextBonus = NOW + bonusIn, club->isDue = isDue;
        EXPECT_EQ(comeToLobby(), isShown ? "vip-club-popup-5 " : "") << left;
        // Only a popup that was really asked for may use up the reminder.
        EXPECT_EQ(club->isDue, isDue && !isShown) << left;
    }
}

TEST_F(StartWindowsTest, AnInterruptedServiceComesBeforeAllElse) {
    const auto data = inject<DataModel>();
    data->loginCount = 1, data->split = Value::map({{"tutorial", 1}});
    EXPECT_TRUE(inject<StartWindows>()->isTutorialDue());
    const auto notice = std::make_shared<NoticeVO>();
    notice->disable = true;
    data->noticeVO = notice;
    EXPECT_FALSE(inject<StartWindows>()->isTutorialDue());  // or nothing could be touched
    // It comes alone: nothing else may be queued beside it.
    EXPECT_EQ(comeToLobby(), "service-notification-popup0 ");
}

TEST_F(StartWindowsTest, TheFirstStatusIsShownOnceAndAlone) {
    inject<DataModel>()->loginCount = 2, inject<DataModel>()->payCount = 1;
    EXPECT_EQ(comeToLobby(), "now:status-get-popup ");
    // The offer held back by the status comes at the next visit, even without a new loading.
    EXPECT_EQ(comeToLobby(false), "buy-chips-popup-2 ");
}

TEST_F(StartWindowsTest, APromotionGreetsWhoComesBackFromATable) {
    store->promo = std::make_shared<PromoVO>();
    store->promo->type = "paid_pack", store->promo->name = "x";
    const auto comeBack = [&] {
        popups->all.clear();
        app->navigator()->showScreen(ScreenID::GAME);
        // Tells the lobby that a table was really open; it has to be set before the lobby is
        // shown.
        inject<TempModel>()->gameScreenHasOpen = true;
        app->navigator()->showScreen(ScreenID::LOBBY);
        return popups->all;
    };
    EXPECT_EQ(comeBack(), "paid-pack-popup0 ");
    EXPECT_TRUE(popups->isWanted());
    // The condition reads the promotion of the moment, not the one for which the popup was
    // requested.
    store->promo->type = "whale_chips";
    EXPECT_FALSE(popups->isWanted()) << "in the dress of another one";
    EXPECT_EQ(comeBack(), "");
}

// They wait while another popup is open.
TEST_F(StartWindowsTest, AnInvitationIsShownWhenItStillLeadsSomewhere) {
    app->navigator()->showScreen(ScreenID::LOBBY);
    // Returns a copy of the condition, because the next request overwrites the recorded one.
    const auto invite = [&](const char* friendId, const char* table) {
        const auto invitation = std::make_shared<ZrInvitePubActionVO>();
        invitation->manager = "cash-100", invitation->croupier = table;
        invitation->payload = Value::map({{"id", friendId}});
        session->emit(PokerEvent::INVITATION, make<Invitation>(*session, invitation));
        advance(300001);
        return popups->isWanted;
    };
    // The three are sent from left to right. Friend 9 writes twice, so his newer invitation ends
    // the older one; friend 8 keeps his, though it names the same table as the old one.
    const auto old = invite("9", "c1"), other = invite("8", "c1"), latest = invite("9", "c2");
    EXPECT_FALSE(old());
    EXPECT_TRUE(other());
    EXPECT_TRUE(latest());
    // Whoever is already at the table needs no invitation to it.
    session->watchTable("cash-100", "c2");
    EXPECT_FALSE(latest());
}

TEST_F(StartWindowsTest, NoSaleFollowsWhoHasLeftHisTables) {
    // Two games are begun, so a question for a sale may be under way when cancelSuperSale is
    // called.
    for (int table = 0; table < 2; ++table) {
        inject<PokerModel>()->emit(PokerEvent::START_GAME);
        advance(1000);
    }
    inject<StartWindows>()->cancelSuperSale();
    inject<DataModel>()->superSalePromoVO = std::make_shared<PromoVO>();  // each question for one ends the last
    // Long enough for a question that was still waiting to be asked. It would have removed the
    // promotion, so finding it unchanged shows that none was.
    advance(10000);
    EXPECT_TRUE(inject<DataModel>()->superSalePromoVO());
}

}  // namespace
}  // namespace poker::startWindowsTest
