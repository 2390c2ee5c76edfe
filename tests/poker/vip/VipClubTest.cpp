/*
 * Drives the VIP club from the timer tick to the purchase and checks the felt it sets, the days it
 * counts, and what its cabinet and promo popups show, sell and close on. The fixture fills the
 * shared model with prices and levels, then creates the club, which reads that model. Tests write
 * the membership's end and the next bonus into it as offsets from NOW, run a tick, a login or a
 * popup, and compare short strings of recorded events, purchases and view messages. Reading such a
 * record mostly empties it, so the order of the checks within a test matters.
 */
#include "platform/base/Texts.h"
#include "poker/popups/PopupWorld.h"
#include "poker/store/StoreSystem.h"
#include "poker/table/RateUsService.h"
#include "poker/vip/VipClubCabinetMediator.h"
#include "poker/vip/VipClubPromoMediator.h"

namespace vipClubTest {

using namespace poker;

struct VipClubTest : PopupWorld {
    static constexpr double NOW = 1420459200, DAY = 86400;

    // Stands in for the real store: a purchase is only written down as price id and reason, and
    // the test itself emits the payment's outcome afterwards.
    struct Store : StoreSystem {
        void buy(const Ref<const PokerPriceVO>& price, const std::string& why, const Value&) override {
            bought += price->id.value_or("") + " " + why + ";";
        }
        std::string bought;
    };

    VipClubTest() {
        injector->map<MobilePaymentService>();
        injector->map<StoreSystem>(store);
        inject<IServerTimeModel>()->setServerTime(NOW);
        inject<MobileModel>()->userId = "7";
        model->vipExpiration = 0;
        model->vipLevel = 1;
        model->vipDailyBonus = 25000;
        Records<PokerPriceVO> prices;
        VipConfigsVO levels;
        // Level and price are tied by id: level 2 gives price 402 at 2 * 5 - 0.01 = 9.99, with a
        // bonus of 20000 for 30 days. The model's own bonus of 25000 matches none of these, so a
        // test can tell which of the two a popup shows.
        for (const int level : {1, 2, 3}) {
            PokerPriceVO price;
            price.id = std::to_string(400 + level), price.price = level * 5 - 0.01;
            price.vipDailyBonus = level * 10000, price.vipDuration = 30 * DAY;
            prices.push_back(std::make_shared<const PokerPriceVO>(price));
            levels.vipConfigVOs.push_back(std::make_shared<const VipConfigVO>(VipConfigVO{level, 400.0 + level}));
        }
        model->storeVO = std::make_shared<const StoreVO>(prices, nullptr);
        model->vipConfig = std::make_shared<const VipConfigsVO>(levels);
        club = inject<VipClubSystem>();
        heard->listen(*club, {VipClubSystem::CHANGE_VIP_STATE_EVENT, VipClubSystem::CHANGE_REWARD_STATE_EVENT});
    }
    // The events, and the felt on which the player plays then.
    std::string look() {
        // One tick by hand. The exchange empties the heard events, so each call reports only what
        // came since the one before.
        club->onTimer();
        return std::exchange(heard->lines, {}) + std::to_string(inject<RateUsService>()->getCurrentTable());
    }
    void join(double days, double bonusIn) {
        // Puts the clock back to NOW, so both offsets count from there even after a test has moved
        // the time.
        inject<IServerTimeModel>()->setServerTime(NOW);
        model->vipExpiration = NOW + days * DAY;
        model->vipNextBonus = NOW + bonusIn;
    }
    template <class Mediator> Ref<Mediator> show() {
        const auto popup = open<Mediator>(VipClubPopupVO{"lobby_vip"});
        advance(10100);  // no picture comes here
        return popup;
    }
    std::string left() const { return diary->read(); }

    Ref<Store> store = make<Store>();
    Ref<::Diary> heard = make<::Diary>();
    Ref<VipClubSystem> club;
};

TEST_F(VipClubTest, ItsFeltComesOnceAndGoesWithTheMembership) {
    EXPECT_EQ(look(), "CHANGE_VIP_STATE_EVENT CHANGE_REWARD_STATE_EVENT 5");
    join(30, 1);
    // Felt 0 belongs to members and 5 to the rest; the reward event is missing because the bonus
    // is still a second away.
    EXPECT_EQ(look(), "CHANGE_VIP_STATE_EVENT 0");
    model->vipNextBonus = NOW;
    EXPECT_EQ(look(), "0") << "a bonus is ready after its second, not in it";
    model->vipNextBonus = NOW - 1;
    EXPECT_EQ(look(), "CHANGE_REWARD_STATE_EVENT 0");
    EXPECT_EQ(look(), "0");
    // A membership is already over in the second it expires, and a ready bonus goes with it, hence
    // both events.
    model->vipExpiration = NOW;
    EXPECT_EQ(look(), "CHANGE_VIP_STATE_EVENT CHANGE_REWARD_STATE_EVENT 5");

    join(30, 1);
    look();
    inject<RateUsService>()->setCurrentTable(3);
    // A second club on the same model acts as a restart: it finds a running membership and must
    // not put felt 0 over the chosen 3. Expiry then leaves the 3 as well, since only the members'
    // felt is taken back.
    const auto nextRun = make<VipClubSystem>();
    nextRun->onTimer();
    EXPECT_EQ(inject<RateUsService>()->getCurrentTable(), 3) << "his own choice stands";
    model->vipExpiration = NOW;
    EXPECT_EQ(look(), "CHANGE_VIP_STATE_EVENT 3");
}

TEST_F(VipClubTest, CountsTheDaysWithoutAMembership) {
    const auto login = [&](int day) {
        inject<IServerTimeModel>()->setServerTime(NOW + day * DAY);
        club->initialize();
        return club->nonActiveDayInCount();
    };
    // Repeated logins on one day count once.
    for (int i = 0; i < 3; ++i) EXPECT_EQ(login(0), 1);
    EXPECT_TRUE(club->needShowPopupInLobby());
    club->popupHasShowInLobby();
    EXPECT_FALSE(club->needShowPopupInLobby());
    EXPECT_EQ(login(1), 2);
    EXPECT_TRUE(club->needShowPopupInLobby());
    // The membership ends exactly at day 3, so the login on day 2 gives 0 and the one on day 3
    // starts again at 1 instead of going on from 2.
    join(3, 1);
    EXPECT_EQ(login(2), 0);
    EXPECT_EQ(login(3), 1);
}

TEST_F(VipClubTest, TheCabinetShowsWhatTheMembershipAllows) {
    struct Case {
        double days, bonusIn;
        int level;
        const char *seen, *hidden;
    };
    // The countdown of days and the offers appear from three days left: 3.01 days is 864 seconds
    // too many, more than the ten that show() uses up. Offers are the own level and the next one,
    // so level 3 has only its own at $14.99. After expiry Collect is still drawn, but disabled.
    for (const Case& test :
         {Case{30, -5, 1, "25,000|Collect", "DAYS LEFT|NEXT BONUS:|Buy $4.99"},
          {30, 3600, 1, "25,000|NEXT BONUS:", "Collect|DAYS LEFT"},
          {3.01, -5, 1, "Collect", "DAYS LEFT"},
          {3, -5, 1, "Collect|3|DAYS LEFT|Buy $4.99|Buy $9.99", "NEXT BONUS:"},
          {1, 3600, 3, "DAY LEFT|NEXT BONUS:|Buy $14.99", "Collect|Buy $9.99"},
          {-1, 3600, 2, "SUBSCRIPTION\nEXPIRED|Collect|Buy $9.99|Buy $14.99", "25,000|NEXT BONUS:"}}) {
        join(test.days, test.bonusIn);
        model->vipLevel = test.level;
        const auto popup = show<VipClubCabinetMediator>();
        for (const std::string& text : base::split(test.seen, "|"))
            EXPECT_TRUE(sees(text)) << text << " after " << test.days << " days: " << shownTexts();
        for (const std::string& text : base::split(test.hidden, "|"))
            EXPECT_FALSE(sees(text)) << text << " after " << test.days << " days";
        // While a member's bonus waits, the popup has no close button and collecting is the way
        // out.
        const bool mustCollect = test.days > 0 && test.bonusIn < 0;
        EXPECT_EQ(!button("BasePurpleStylePopupView.CLOSE_BUTTON_STYLE"), mustCollect);
        EXPECT_EQ(!button("Collect") || !button("Collect")->isEnabled(), !mustCollect);
        popup->view()->removeFromParent(true);
        popup->free();
    }
}

TEST_F(VipClubTest, TheCabinetPaysAndLeavesForGood) {
    join(30, -5);
    // Two equal requests are queued; collecting for the first must also drop the second, so just
    // one opening is tracked.
    for (int i = 0; i < 2; ++i) popups->addRequest("vip-club-popup", VipClubPopupVO{"lobby_vip"});
    advance(11000);
    ASSERT_TRUE(button("Collect"));
    button("Collect")->trigger();
    advance(1000);
    EXPECT_EQ(server->paths.back(), "/vip/collectBonus");
    EXPECT_TRUE(find<VipClubCabinetView>().empty()) << "the second one would have come";
    EXPECT_EQ(diary->readTracked(),
              "popup_collect_vip_open{\"reason\":\"lobby_vip\"}\n"
              "collect _vip{\"chips\":25000,\"reason\":\"lobby_vip\"}\n");
}

TEST_F(VipClubTest, TheCabinetComesAgainWhenItsBonusIsReady) {
    join(30, 20);
    club->initialize();
    advance(200);
    show<VipClubCabinetMediator>();
    // About 10.3 of the 20 seconds have passed by now, and the remainder is shown rounded up.
    EXPECT_TRUE(sees("00:00:10")) << shownTexts();
    popups->opened.clear();
    // Carries the clock past the bonus time: the open cabinet hides and a new one is requested,
    // this time without its animation.
    advance(12000);
    EXPECT_EQ(popups->opened, "vip-club-popup ");
    EXPECT_FALSE(popups->last.as<VipClubPopupVO>().showAnimation);
    EXPECT_EQ(left(), "hide-view ");
}

TEST_F(VipClubTest, TheCabinetSellsOneOfferAtATime) {
    join(2, 3600);
    show<VipClubCabinetMediator>();
    // The first click locks the other offer, so only 402 is bought. Unlike the promo, the cabinet
    // closes even when the payment completes with false.
    for (const char* offer : {"Buy $9.99", "Buy $4.99"}) button(offer)->trigger();
    EXPECT_EQ(store->bought, "402 buy from collect popup;");
    store->emit(StoreSystemEventType::PAYMENT_COMPLETED, false);
    EXPECT_EQ(left(), "hide-view ");
}

TEST_F(VipClubTest, ThePromoSellsWhatItShows) {
    model->vipLevel = 2;
    show<VipClubPromoMediator>();
    // These figures come from price 402, not from the model's bonus of 25,000.
    EXPECT_TRUE(sees("20,000") && sees("30") && sees("DAYS")) << shownTexts();
    const auto buy = button("Buy $9.99");
    ASSERT_TRUE(buy);
    buy->trigger();
    EXPECT_FALSE(buy->isEnabled());
    EXPECT_EQ(store->bought, "402 lobby_vip;");
    // A payment that completes with false gives the button back and keeps the promo open; only the
    // success event closes it.
    store->emit(StoreSystemEventType::PAYMENT_COMPLETED, false);
    EXPECT_TRUE(buy->isEnabled());
    EXPECT_EQ(left(), "");
    store->emit(StoreSystemEventType::PAYMENT_SUCCESS_COMPLETED);
    EXPECT_EQ(left(), "hide-view ");
}

TEST_F(VipClubTest, NothingOpensWhenNothingIsOnSale) {
    model->vipConfig = nullptr;
    popups->addRequest("vip-club-popup", VipClubPopupVO{"lobby_vip"});
    advance(1000);
    EXPECT_FALSE(popups->isOpenPopup());
}

}  // namespace vipClubTest
