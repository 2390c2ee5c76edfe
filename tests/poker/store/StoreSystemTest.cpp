/*
 * Drives the store through purchases and promotions against a simulated server, billing and clock,
 * and checks the trail of events it leaves. The diary and the popup log gather text until they are
 * read, and reading empties them, so an expectation covers just what happened since the last read.
 * Time moves when a test calls advance or setTime, and requests are answered while it moves. An
 * extra or missing read therefore shifts what later expectations see.
 */
#include "platform/device/Billing.h"
#include "poker/popups/PopupWorld.h"

namespace poker::storeSystemTest {
namespace {

using namespace StoreSystemEventType;

struct StoreSystemTest : PopupWorld {
    StoreSystemTest() {
        store->initialize();
        // The diary records the events it was told to listen to. "night" is the name of the
        // promotion under test, and the countdown is sent under that name.
        for (const auto event : {PAYMENT_STARTED, PAYMENT_COMPLETED, PAYMENT_SUCCESS_COMPLETED, PRICES_EXPIRED,
                                 PRICES_UPDATED, NEW_PROMO, std::string_view("night")})
            diary->listen(*store, event);
    }
    static std::string receipt() {
        // The order is written to text and then put as a string into the outer map, so a reader
        // has to parse twice. The "?" receipt in the first test passes the outer parse but holds
        // no order.
        const Value sold = Value::map({{"productId", "chips_7"}, {"orderId", "O-1"}, {"purchaseToken", "token"}});
        return Value::map({{"receipt", Value::map({{"signedData", sold.write()}})}}).write();
    }
    void setTime(double seconds) { inject<IServerTimeModel>()->setServerTime(seconds); }
};

TEST_F(StoreSystemTest, EveryAttemptThatFailsEndsAndFreesTheScreen) {
    const std::string ended = "paymentCompleted=0 ", freed = "processing-purchase-popup -processing-purchase-popup ";
    const auto attempt = [&] {
        store->buy(price(7, 4.99, 100), "why");
        advance(1000);
        return diary->read();
    };
    server->answer = R"({"success":false})";
    EXPECT_EQ(attempt(), ended);
    EXPECT_EQ(popups->read(), freed);
    // The server now lets the purchase begin, so paymentStarted comes first, and the attempt still
    // has to end within the 1000 that advance grants.
    server->answer = R"({"success":true})";
    EXPECT_EQ(attempt(), "paymentStarted " + ended);  // no app store answers here
    EXPECT_EQ(popups->read(), freed);

    device::Billing::current().emit(device::PURCHASE_SUCCESS, R"({"receipt":{"signedData":"?"}})");
    EXPECT_EQ(diary->read(), ended);
    server->answer = R"({"success":true,"response":{"result":false}})";
    device::Billing::current().emit(device::PURCHASE_SUCCESS, receipt());
    advance(100);
    EXPECT_EQ(diary->read(), ended) << "the server has refused it";
    // An unreadable payload or an empty restored purchase causes no event, unlike the receipts
    // above, which end in paymentCompleted=0.
    device::Billing::current().emit(device::PURCHASE_SUCCESS, "?");
    device::Billing::current().emit(device::RESTORE_INFORMATION, R"({"purchases":[{}]})");
    EXPECT_EQ(diary->read(), "");  // nobody waits for these
}

// What the player has paid for stays open at the app store until the server has judged it.
TEST_F(StoreSystemTest, OnlyAVerdictFinishesAnOrder) {
    for (const auto& [answer, isFinished] :
         {std::pair(R"({"success":true,"response":{"result":true}})", true),
          {R"({"success":true,"response":{"result":false}})", true},
          {R"({"success":false,"response":{"error":{"code":1,"message":"Too many calls at once."}}})", false},
          {R"({"success":true,"response":{}})", false},
          {"<html>", false}}) {
        server->answer = answer;
        // This is a reference to a list that grows over the rounds, so the earlier count is
        // subtracted: a finished order adds exactly one removal, an open one none.
        const auto& calls = device::Billing::current().calls();
        const auto before = std::ranges::count(calls, "remove chips_7");
        device::Billing::current().emit(device::PURCHASE_SUCCESS, receipt());
        advance(60000);
        EXPECT_EQ(std::ranges::count(calls, "remove chips_7") - before, isFinished) << answer;
    }
}

TEST_F(StoreSystemTest, WithoutBillingNothingIsBought) {
    device::Billing::current().setSupported(false);
    const auto service = make<MobilePaymentService>();
    diary->listen(*service, PaymentEvent::FAILED);
    service->initialize();
    service->buy(std::make_shared<const PurchaseVO>(PurchaseVO{1, "7", "chips_7"}));
    EXPECT_EQ(diary->read(), "failed ");
}

TEST_F(StoreSystemTest, CountsThePromotionDownAndThenAsksForNewPrices) {
    sell({}, promo("whale_chips", 1010));
    EXPECT_EQ(diary->read(), "newPromo=whale_chips ");
    // The same type again is no news. The diary gets just the countdown from update: 1010 less the
    // server time of 1000 gives 10.
    sell({}, promo("whale_chips", 1010));
    store->update();
    EXPECT_EQ(diary->read(), "night=10 ");
    EXPECT_TRUE(store->isOffered("whale-chips-popup"));

    setTime(1011);
    store->update();
    // The second update must not announce the expiry again while the new prices are awaited.
    store->update();
    EXPECT_EQ(diary->read(), "pricesExpired ");
    EXPECT_FALSE(store->isOffered("whale-chips-popup"));
    // Set straight in the model, so the store finds it when its own request is answered. An expiry
    // of 0 means no end, hence Infinity.
    model->storeVO = std::make_shared<const StoreVO>(Records<PokerPriceVO>(), promo("paid_chips", 0));
    advance(100);
    EXPECT_EQ(diary->read(), "newPromo=paid_chips night=Infinity pricesUpdated ");
    EXPECT_EQ(store->remaining(), std::numeric_limits<double>::infinity());
    EXPECT_EQ(server->paths.back(), "/user/getActualPriceList");
    EXPECT_FALSE(store->isOffered("whale-chips-popup")) << "that was the old one";
}

TEST_F(StoreSystemTest, AsksLessAndLessOftenWhileTheServerListsWhatIsOver) {
    sell({}, promo("whale_chips", 1010));
    setTime(1011);
    server->times.clear();
    for (int second = 0; second < 40; ++second) {
        store->update();
        advance(1000);
    }
    // Asking at every update would give forty requests. The first retry comes quickly, and the
    // later ones lie far enough apart to leave six.
    ASSERT_EQ(server->times.size(), 6u);
    EXPECT_LT(server->times[1] - server->times[0], 1000);
}

// The connection was lost meanwhile; the new login has brought the prices.
TEST_F(StoreSystemTest, ALostAnswerHidesNoPromotionAfterTheNextLogin) {
    store->completePayment();
    // Drops the awaited answer, so the store goes on waiting and hides the promotion until
    // initialize starts it afresh.
    inject<ServerConnector>()->clearResponses();
    sell({}, promo("whale_chips", 0));
    EXPECT_FALSE(store->isOffered("whale-chips-popup"));
    store->initialize();
    EXPECT_TRUE(store->isOffered("whale-chips-popup"));
}

}  // namespace
}  // namespace poker::storeSystemTest
