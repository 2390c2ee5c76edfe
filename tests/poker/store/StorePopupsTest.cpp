/*
 * Checks the popups around the store: the promotions in their designs, the thanks after a purchase
 * and the free chips tasks. The fixture makes a mediator, puts its view on the stage and records
 * when it wants to be hidden, while the popups log tells what was opened next. Several tests
 * depend on what is left in shared models between two popups, such as a waiting action or a puzzle
 * piece, so the order of their steps must be kept.
 */
#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"
#include "poker/minigames/gacha/GachaSystem.h"
#include "poker/popups/PopupTypes.h"
#include "poker/popups/PopupWorld.h"
#include "poker/social/IMobileLoginManager.h"
#include "poker/store/complete/BuyCompleteMediator.h"
#include "poker/store/freechips/FreeChipsMediator.h"
#include "poker/store/promo/PromoMediator.h"

namespace poker::storePopupsTest {
namespace {

struct StorePopupsTest : PopupWorld {
    // Looks up the popup for a kind of promotion and opens it with the reason "login", which the
    // store keeps when something is bought. The type has to be listed in promoPopups(), since the
    // search result is used without a check. The result is null when there is nothing to offer.
    Ref<PromoMediator> openPromo(std::string_view promoType) {
        const std::string type = promoPopupType(promoType);
        return PromoMediator::open(*std::ranges::find(promoPopups(), type, &PromoPopup::type), {"login"});
    }
    // Listens before the view reaches the stage, so that a popup which closes at once is heard as
    // well. Views built on BasePopupView have their initialization completed by hand.
    void show(const Ref<PopupMediator>& popup) {
        diary->listen(*popup, PopupMediator::HIDE_VIEW);
        stage->addChild(popup->view());
        if (const auto view = std::dynamic_pointer_cast<BasePopupView>(popup->view())) view->completeInitialization();
        advance(20);
    }
    void close(const Ref<PopupMediator>& popup) { popup->view()->emit(kit::CLOSE); }
};

// What each design says of the same offer.
TEST_F(StorePopupsTest, PromotionsTellTheirOffer) {
    struct Case {
        std::string_view promo, said;
    };
    const auto offer = price(1, 4.99, 999);
    offer->profit = 50;
    // The attachments are what "paid_pack" shows: 2.5e6 chips, shortened to 2.5M, and 100 spins.
    // The other designs tell of the 999 chips of the offer itself.
    for (const auto& [product, amount] : {std::pair{"chips", 2.5e6}, {"spins", 100.0}}) {
        const auto part = std::make_shared<PokerPriceAttachmentVO>();
        part->product = product, part->amount = amount;
        offer->attachmentVOs.push_back(part);
    }
    // The designs reckon differently with the same 999 chips and profit of 50. "super_sale" takes
    // half off for its old amount, 499.5, while "welcome_offer" divides by 1.5 and gets 666. The
    // sales name a factor instead: 999 / 2 = 499.5 and 999 / 3 = 333. The time left is given in
    // hours even beyond a day, as in 74:00:00.
    for (const Case& c : {Case{"whale_chips", "|999|CHIPS|+ 10 Status Points|FOR ONLY|$4.99|Time left:|74:00:00|"},
                          {"paid_pack", "2.5M|GET CHIPS|100|GET SPINS|"},
                          {"super_sale", "WAS 499.5|999|CHIPS|"},
                          {"welcome_offer", "WAS 666|999|CHIPS|"},
                          {"welcome_sale_x2", "499.5 x 2 =|999|CHIPS|+ 10 Status Points|FOR ONLY|BUY $4.99|"},
                          {"welcome_sale_x3", "333 x 3 =|999|"}}) {
        const auto promo = this->promo(c.promo, 1000 + 74 * 3600, {offer});
        // The super sale is read from a field of its own, the other promotions from the store, so
        // the same promotion is put in both.
        model->superSalePromoVO = promo;
        sell({}, promo);
        const auto popup = openPromo(c.promo);
        show(popup);
        const std::string texts = shownTexts(*popup->view());
        EXPECT_NE(texts.find(c.said), std::string::npos) << c.promo << ": " << texts;
        const auto view = popup->view();
        popup->free();
        view->removeFromParent(true);
    }
}

TEST_F(StorePopupsTest, TheWelcomeOfferBeginsWithTheCheapest) {
    sell({}, promo("welcome_offer", 0, {price(1, 9.99, 10), price(2, 4.99, 10), price(3, 19.99, 10)}));
    const auto popup = openPromo("welcome_offer");
    show(popup);
    std::vector<std::pair<double, std::string>> cards;
    // The label sits on the button but the place belongs to the card around it, so the x of the
    // parent is taken. Sorting by it gives the cards from left to right.
    for (const auto& button : find<MCustomHitAreaButton>()) cards.emplace_back(button->parent()->x(), button->label());
    std::ranges::sort(cards);
    ASSERT_EQ(cards.size(), 3u);
    // The offers were sold as 9.99, 4.99, 19.99, so the popup has put them in order of price
    // itself.
    EXPECT_EQ(cards[0].second + cards[1].second + cards[2].second, "$4.99$9.99$19.99");
}

TEST_F(StorePopupsTest, APromotionClosesWhenItIsOverOrBought) {
    sell({}, promo("whale_chips", 1010));
    const auto popup = openPromo("whale_chips");
    show(popup);
    find<MCustomHitAreaButton>().front()->trigger();
    EXPECT_EQ(store->reason, "login");
    const auto isEnabled = [&] { return find<MCustomHitAreaButton>().front()->parent()->touchable(); };
    // While a purchase is under way the card cannot be touched. A failed payment unlocks it again
    // and leaves the popup open.
    EXPECT_FALSE(isEnabled());
    store->emit(StoreSystemEventType::PAYMENT_COMPLETED, false);
    EXPECT_TRUE(isEnabled());
    EXPECT_EQ(diary->read(), "");
    // The promotion ends at 1010, and reaching that second is already enough. The popup closes
    // once the store has looked at the time in update().
    inject<IServerTimeModel>()->setServerTime(1010);
    store->update();
    EXPECT_EQ(diary->read(), "hide-view ");
    show(openPromo("whale_chips"));  // too late
    EXPECT_EQ(diary->read(), "hide-view ");
    model->storeVO = nullptr;
    EXPECT_FALSE(openPromo("whale_chips")) << "nothing to offer";
}

TEST_F(StorePopupsTest, TheSuperSaleLeadsToTheMenuUnlessAPriceWasTapped) {
    model->superSalePromoVO = promo("super_sale", 5000);
    // Opens the super sale, taps a price if asked to, and tells which popups closing it has
    // opened. The log is emptied just before the close.
    const auto closeAfter = [&](bool isTapped) {
        const auto popup = openPromo("super_sale");
        show(popup);
        if (isTapped) find<MCustomHitAreaButton>().back()->trigger();
        popups->read();
        close(popup);
        close(popup);  // while it leaves
        return popups->read();
    };
    // One entry although the popup was closed twice: the second close, while it leaves, must not
    // open another menu.
    EXPECT_EQ(closeAfter(false), "buy-chips-popup:auto_nomoney ");
    EXPECT_EQ(closeAfter(true), "");
}

// Stands for the step into a game that was put off until after a purchase. Counting the calls
// shows whether the action is used more than once.
struct Entrance : Object {
    void enter(const Ref<const PresetsVO>& presets) { ++entered, chips = presets->bigBlind; }
    int entered = 0;
    double chips = 0;
};

TEST_F(StorePopupsTest, AfterThePurchaseThePlayerGoesOn) {
    Context::eventDispatcher().addEventListener(GlobalEvents::CLOSE_BUY_COMPLETE_POPUP,
                                                on(diary.get(), &ModelDiary::onEvent));
    const auto gacha = inject<GachaSystem>();
    gacha->initialize();
    diary->listen(*gacha, GachaSystem::ADD_PUZZLE);
    // Shows the popup for a new purchase, closes it and tells what followed. The diary is emptied
    // before the close. The result has the events first and the opened popups after them, whatever
    // their order in time.
    const auto buyAndClose = [&] {
        const auto action = std::make_shared<ZrPaymentCompletePubActionVO>();
        action->payload = Value::map({{"get_chips", 12345}});
        action->got_status_points = 1500;
        const auto popup = make<BuyCompleteMediator>(BuyCompletePopupParamsVO{action});
        show(popup);
        advance(2100);
        const std::string texts = shownTexts(*popup->view());
        EXPECT_NE(texts.find("12,345|CHIPS|+ 1,500 Status Points|"), std::string::npos) << texts;
        diary->read();
        close(popup);
        return diary->read() + popups->read();
    };
    const std::string told = "CLOSE_BUY_COMPLETE_POPUP ", gone = "hide-view ";
    // With no action waiting and no puzzle piece, closing simply tells the rest of the game.
    EXPECT_EQ(buyAndClose(), gone + told);

    const auto puzzle = std::make_shared<PuzzleVO>();
    puzzle->gachaItemVOs = {std::make_shared<const GachaItemVO>()};
    gacha->puzzleVO = puzzle;
    const auto entrance = make<Entrance>();
    const auto presets = std::make_shared<PresetsVO>();
    presets->bigBlind = 200;
    // The waiting action takes the place of the closing event, so CLOSE_BUY_COMPLETE_POPUP is
    // missing from the next result. It receives the presets stored next to it, with a bigBlind of
    // 200.
    inject<TempModel>()->buyCompleteSelectManagerAction = on(entrance.get(), &Entrance::enter);
    inject<TempModel>()->buyCompleteSelectManagerActionPresetsVO = presets;
    EXPECT_EQ(buyAndClose(), gone);
    EXPECT_EQ(entrance->chips, 200);

    // The action was used up by the close before, so this time the event is told again and entered
    // stays at 1.
    EXPECT_EQ(buyAndClose(), gone + told);
    EXPECT_EQ(entrance->entered, 1);
    advance(600);
    // The piece is not handed over together with the close. It is still waiting after 600 ms and
    // has been told by 800 ms.
    EXPECT_TRUE(gacha->puzzleVO);
    advance(200);
    EXPECT_EQ(diary->read(), "added_puzzle=0 ");

    // With displaySlot set, the closing opens the popup of the gacha machine as well.
    puzzle->displaySlot = true;
    gacha->puzzleVO = puzzle;
    EXPECT_EQ(buyAndClose(), gone + told + "gacha-machine-animation-popup ");
}

struct FreeChipsTest : StorePopupsTest {
    FreeChipsTest() {
        // Makes one task. The last two numbers are the steps done and the steps needed, and are
        // independent of the flag for being complete: "video" is complete at 0 of 1.
        const auto task = [](std::string_view type, bool isComplete, int done, int all) {
            FreeChipsVO task;
            task.type = std::string(type), task.amount = 500, task.complete = isComplete;
            task.currentProgress = done, task.totalProgress = all;
            return std::make_shared<const FreeChipsVO>(task);
        };
        model->freeChipsVOs = {task("fbConnect", true, 1, 1),      task("like", false, 0, 1),
                               task("inviteFriends", false, 2, 5), task("sendEmail", true, 1, 1),
                               task("rateUs", false, 0, 1),        task("video", true, 0, 1)};
        CollectAllVO all;
        all.amount = 5000;
        model->collectAllVO = std::make_shared<const CollectAllVO>(all);
    }
};

TEST_F(FreeChipsTest, ShowsTheTasksAndWhatIsLeftOfThem) {
    open<FreeChipsMediator>();
    advance(500);
    // "rateUs" and "video" get no row. A finished task says "Complete" in place of its reward, and
    // the invitation takes both its title and its "2/5" from the steps.
    EXPECT_EQ(shownTexts(),
              "EARN FREE CHIPS|FB Connect|Complete|Like us|Get 500|Invite 5 Friends|2/5|Get 500|Send email to "
              "Friends|Complete|Complete all tasks and tap the button to get your bonus!|50%|5,000\nCollect|");
}

struct Answers : Object {
    void count() { ++number; }
    int number = 0;
};

TEST_F(FreeChipsTest, OnlyTheLatestAnswerCounts) {
    const auto popup = open<FreeChipsMediator>();
    advance(500);
    const auto answers = make<Answers>();
    // Set after the popup has opened and its own answers are through, so that the count begins
    // with the two taps below.
    inject<ServerConnector>()->dataHandler = on(answers.get(), &Answers::count);
    popup->view()->emit(FreeChipsView::COLLECT);
    popup->view()->emit(FreeChipsView::COLLECT);
    advance(100);
    EXPECT_EQ(server->paths.back(), "/freeChips/collectAll");
    // Both taps ask the server to collect, but the answer to the first is dropped once the second
    // is under way, and one answer reaches the handler.
    EXPECT_EQ(answers->number, 1);
}

TEST_F(FreeChipsTest, LooksAgainWhenThePlayerComesBackAndLeavesWithHisAccount) {
    const auto popup = open<FreeChipsMediator>();
    diary->listen(*popup, PopupMediator::HIDE_VIEW);
    advance(500);
    // Forgets the requests made on opening, so the list below holds just the one caused by coming
    // back to the app.
    server->paths.clear();
    device::Application::current().deactivate();
    device::Application::current().activate();
    advance(100);
    EXPECT_EQ(server->paths, (std::vector<std::string>{"/freeChips/getAllItemUser"}));
    model->freeChipsVOs = {};
    // Emitted by hand, without a login being played. The tasks belong to the account, so the popup
    // closes when another one may have signed in.
    inject<IMobileLoginManager>()->emit(MobileLoginEventType::SUCCESS_LOGIN);
    EXPECT_EQ(diary->read(), "hide-view ");
}

}  // namespace
}  // namespace poker::storePopupsTest
