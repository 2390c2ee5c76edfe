/*
 * Buys a chip item from a headless game and checks that the money trail ends the same way
 * everywhere: in the popups, in the store's outcome events and in the account. The popup manager
 * is replaced by one that only records, and a listener turns each completed payment into a word,
 * so a test can compare a whole course of events as one string. The backend's "store" setting,
 * where a test sets it before buy(), decides how the app store behaves.
 */
#include "headless/HeadlessWorld.h"
#include "platform/device/Application.h"
#include "platform/device/Billing.h"
#include "platform/device/DeviceServer.h"
#include "poker/core/Context.h"
#include "poker/popups/PopupParams.h"
#include "poker/store/StoreSystem.h"

namespace poker::purchaseTest {
namespace {

struct PurchaseTest : HeadlessWorld {
    struct Popups : PopupManager {
        Ref<Popup> openPopup(std::string_view type, const Any& params) override {
            opened += std::string(type) + " ";
            // Stays at 0 until a popup carries a completed purchase, so the tests wait for a value
            // above 0 as the sign that the chips were announced.
            if (const auto told = params.as<BuyCompletePopupParamsVO>(); told.action) bought += told.countBuy();
            return nullptr;
        }
        void removePopup(std::string_view) override {}
        std::string opened;
        double bought = 0;
    };
    PurchaseTest() {
        device::Application::current().setSettings({.server = "http://poker.invalid/"});
        // The popups member is built before this body runs, and the mapping has to stand before
        // SetUp() signs in and injects the store.
        Context::injector().map<PopupManager>(popups);
    }
    void SetUp() override {
        signIn();
        store = inject<StoreSystem>();
        store->initialize();
        store->addEventListener(StoreSystemEventType::PAYMENT_COMPLETED, on(this->heard.get(), &Heard::onCompleted));
    }
    struct Heard : Object {
        void onCompleted(bool isSold) { outcomes += isSold ? "sold " : "failed "; }
        // Sends 60 requests at a time and calls itself again until an outcome is heard. Without
        // that condition the flood would go on and the retry could not get through.
        void askTooMuch() {  // until the purchase is over
            for (int i = 0; i < 60; ++i) inject<ServerConnector>()->getPoints();
            if (outcomes.empty()) loop::after(20, on(this, &Heard::askTooMuch));
        }
        std::string outcomes;
    };
    void buy() { store->buy(player->model().getPriceVO(102), "test"); }

    Ref<Popups> popups = make<Popups>();
    Ref<Heard> heard = make<Heard>();
    Ref<StoreSystem> store;
};

TEST_F(PurchaseTest, BringsTheChipsAndIsFinishedAtTheAppStore) {
    const double before = player->model().chips();
    buy();
    ASSERT_TRUE(runUntil([&] { return popups->bought > 0; }));
    EXPECT_EQ(player->model().chips(), before + popups->bought);
    EXPECT_EQ(Value(player->model().chips()), account()["chips"]);
    EXPECT_EQ(heard->outcomes, "sold ");
    EXPECT_EQ(popups->opened, "processing-purchase-popup buy-complete-popup ");
    // Starting the store again would bring back an order that is still open, so a second "sold "
    // would show up here if the first purchase had not been finished.
    store->initialize();
    advance(5000);
    EXPECT_EQ(heard->outcomes, "sold ");
    EXPECT_EQ(loggedErrors(), "");
}

TEST_F(PurchaseTest, AsksThePlayerFirst) {
    struct Buyer : Object {
        void decide(const Value& question, const Handler& answer) {
            asked += base::linkText(question, "bundleId") + " ";
            answer(isSure);
        }
        std::string asked;
        bool isSure = false;
    };
    const auto buyer = make<Buyer>();
    device::setAsker(on(buyer.get(), &Buyer::decide));
    backend.set(Value::map({{"store", "ask"}}));
    buy();
    ASSERT_TRUE(runUntil([&] { return heard->outcomes == "failed "; }));
    buyer->isSure = true;
    buy();
    ASSERT_TRUE(runUntil([&] { return popups->bought > 0; }));
    // Each question adds its text and one space, so two spaces mean one question for the refused
    // purchase and one for the accepted purchase.
    EXPECT_EQ(std::ranges::count(buyer->asked, ' '), 2);
}

// The server had no time for the receipt.
TEST_F(PurchaseTest, OneWithoutAVerdictIsShownAgainAndPaidOnce) {
    const double before = player->model().chips();
    advance(2000);  // the login has asked for open orders by then
    store->once(StoreSystemEventType::PAYMENT_STARTED, on(heard.get(), &Heard::askTooMuch));
    buy();
    ASSERT_TRUE(runUntil([&] { return heard->outcomes == "failed "; }));
    advance(20000);
    EXPECT_EQ(popups->bought, 0);
    // There is no second buy() here: the chips must come from the order that already failed once.
    ASSERT_TRUE(runUntil([&] { return popups->bought > 0; }));
    advance(60000);
    const auto& calls = device::Billing::current().calls();
    const std::size_t count = calls.size();
    advance(120000);
    EXPECT_EQ(calls.size(), count) << "nothing is left to show";
    EXPECT_EQ(heard->outcomes, "failed sold ");
    EXPECT_EQ(player->model().chips(), before + popups->bought);
}

// The app store took the money, but its answer never reached the game.
TEST_F(PurchaseTest, OneThatWasLostOnTheWayArrivesAfterTheNextLogin) {
    backend.set(Value::map({{"store", "lose"}}));
    buy();
    ASSERT_TRUE(runUntil([&] { return heard->outcomes == "failed "; }));
    EXPECT_EQ(popups->bought, 0);
    // Only this call leads to the chips, since nothing is bought again, and the same listener then
    // adds "sold " to the earlier "failed ".
    store->initialize();
    ASSERT_TRUE(runUntil([&] { return popups->bought > 0; }));
    EXPECT_EQ(heard->outcomes, "failed sold ");
}

}  // namespace
}  // namespace poker::purchaseTest
