/*
 * Walks through the avatar popup as a player would and checks what can be selected, bought for
 * chips or bought for money. The fixture fills the model before show() opens the popup. A test
 * then moves the carousel and uses the single action button, whose label depends on the avatar in
 * the middle and on the player's level, chips and avatars. What follows is read from server->paths
 * for requests, popups for opened popups, store->bought for purchases in money and diary for the
 * closing.
 */
#include "poker/popups/PopupWorld.h"
#include "poker/profile/avatars/AvatarItem.h"
#include "poker/profile/avatars/ChangeAvatarMediator.h"

namespace avatarShopTest {

using namespace poker;

// Its store has the same name as the one in PopupWorld and hides it here, while sell() of the base
// still works with the base's store.
struct AvatarShopTest : PopupWorld {
    struct Store : StoreSystem {
        // Writes down the price id and starts no payment. The tests emit the payment events
        // themselves.
        void buy(const Ref<const PokerPriceVO>& price, const std::string&, const Value&) override {
            bought += price->id.value_or("") + " ";
        }
        std::string bought;
    };
    AvatarShopTest() {
        injector->map<StoreSystem>(store);
        assets->assetManager().addTexture("popups/avatars/bg",
                                          gpu::Texture::fromBitmap(make<gpu::Bitmap>(1363, 768, 0xFF202020)));
        // Three of the four faces reach the shelf, since sn_photo is left out. At level 3 with 500
        // chips, face_sage can just be paid, face_lilly costs nothing and is the current photo,
        // and face_wild needs level 9. There are two flags, and the third shelf stays empty.
        model->allAvatarVOs = parseAvatars(*Value::tryParse(R"([
            {"_id":"face_sage","type":"face","price_chips":500,"serviceId":7,"level":1},
            {"_id":"face_lilly","type":"face","price_chips":0,"level":1},
            {"_id":"face_wild","type":"face","price_chips":900,"serviceId":8,"level":9},
            {"_id":"sn_photo","type":"face","price_chips":0,"level":0},
            {"_id":"flags_italy","type":"flag","price_chips":100,"level":1},
            {"_id":"flags_spain","type":"flag","price_chips":100,"level":1}])"));
        PokerPriceVO price;
        // The id matches the serviceId of face_sage, which links that avatar to a price in money.
        price.id = "7", price.price = 1.5;
        model->storeVO = std::make_shared<const StoreVO>(
            Records<PokerPriceVO>{std::make_shared<const PokerPriceVO>(price)}, nullptr);
        model->level = 3;
        model->chips = 500;
        model->photo = inject<UrlFactory>()->getAvatarImageUrl("face_lilly");
    }
    // Takes the group as JSON text, so "null" is a group too. Call it before show().
    void sellFor(const char* group) { model->split = Value::map({{"two_split_50_50", *Value::tryParse(group)}}); }
    void show() {
        open<ChangeAvatarMediator>();
        advance(100);
        carousel = find<Carousel>().at(0);
        // Requests made while the popup opened are dropped, so paths holds what the test causes.
        server->paths.clear();
    }
    void goTo(int index) {
        // Brings the item to the middle within a frame, unlike carousel->goTo(), which slides
        // there.
        carousel->showItem(index);
        advance(20);
    }
    // Looked up at each call, as the button is missing while a shelf is empty.
    static Ref<kit::Button> action() { return button("ChangeAvatarView.BUTTON_STYLE"); }

    Ref<Store> store = make<Store>();
    Ref<Carousel> carousel;
};

TEST_F(AvatarShopTest, SellsForChipsAndLetsThePlayerTakeWhatIsHis) {
    show();
    EXPECT_EQ(carousel->dataProvider()->length(), 3) << "nobody knows his own photo";
    const std::string order = carousel->dataProvider()->at(0).as<ChangeAvatarView::Avatar>()->avatarVO->id.value();
    // face_sage and face_lilly may come in either order, so the test finds out which of the places
    // 0 and 1 is the free one.
    const int free = order == "face_lilly" ? 0 : 1, dear = 1 - free;
    goTo(free);
    EXPECT_EQ(action()->label(), "Select");
    EXPECT_TRUE(sees("SELECTED"));
    goTo(2);
    EXPECT_FALSE(action()->isEnabled()) << "his level is too low";
    EXPECT_TRUE(sees("UNLOCKS LEVEL"));
    goTo(dear);
    EXPECT_EQ(action()->label(), "Buy");
    // One chip short of the price of 500. The label follows the model at once.
    model->chips = 499;
    EXPECT_EQ(action()->label(), "Buy Chips");
    action()->trigger();
    EXPECT_EQ(popups->read(), "buy-chips-popup:btn_click_menu ");

    model->chips = 500;
    action()->trigger();
    // The fake answer does not change the model, so the test enters the new avatar by hand before
    // the answers arrive.
    model->userAvatarObjects = UserAvatars{{"face_sage", "x"}};  // what the next answer tells
    advance(200);
    EXPECT_EQ(server->paths, (std::vector<std::string>{"/avatar/buy", "/avatar/getAllAvatarIds"}));
    EXPECT_EQ(carousel->currentIndex(), dear) << "it stays in the middle";
    EXPECT_EQ(action()->label(), "Select");
    EXPECT_EQ(diary->read(), "") << "bought is not chosen";
    action()->trigger();
    advance(100);
    EXPECT_EQ(server->params()["avatarId"], Value("face_sage"));
    EXPECT_EQ(diary->read(), "hide-view ");
}

TEST_F(AvatarShopTest, SellsForMoney) {
    sellFor("1");
    show();
    while (action()->label() != "Buy") goTo(carousel->currentIndex() + 1);
    action()->trigger();
    EXPECT_EQ(store->bought, "7 ");
    // The button is off while a payment runs. PAYMENT_COMPLETED alone gives it back without a
    // request, and PAYMENT_SUCCESS_COMPLETED fetches the player's avatars.
    EXPECT_FALSE(action()->isEnabled());
    store->emit(StoreSystemEventType::PAYMENT_COMPLETED, false);
    EXPECT_TRUE(action()->isEnabled());
    EXPECT_TRUE(server->paths.empty());
    store->emit(StoreSystemEventType::PAYMENT_SUCCESS_COMPLETED);
    advance(100);
    EXPECT_EQ(server->paths, std::vector<std::string>{"/avatar/getAllAvatarIds"});
}

// A price in chips is never charged in money.
TEST_F(AvatarShopTest, EveryOtherGroupPaysInChips) {
    for (const char* group : {"null", "0", "2"}) {
        sellFor(group);
        server->paths.clear();
        show();
        while (action()->label() != "Buy") goTo(carousel->currentIndex() + 1);
        action()->trigger();
        advance(5);
        EXPECT_EQ(store->bought, "") << group;
        // Takes the popup off the stage, so that show() finds the new carousel in the next round
        // and not the old one.
        stage->removeChildren(true);
    }
}

TEST_F(AvatarShopTest, EachShelfKeepsItsPlace) {
    show();
    goTo(1);
    const auto tabs = find<MTabBar>().at(0);
    tabs->setSelectedIndex(1);
    EXPECT_EQ(carousel->currentIndex(), 0);
    EXPECT_EQ(carousel->dataProvider()->length(), 2);
    EXPECT_FALSE(button("navigation_back_button")->isEnabled());
    tabs->setSelectedIndex(2);
    EXPECT_FALSE(action()) << "an empty shelf sells nothing";
    tabs->setSelectedIndex(0);
    // The first shelf comes back to the place it was left at, though another shelf stood at 0 in
    // between.
    EXPECT_EQ(carousel->currentIndex(), 1);
    carousel->goTo(2);
    advance(100);
    // The slide towards item 2 belongs to the first shelf and must not carry on in the flags.
    tabs->setSelectedIndex(1);  // while they still slide
    advance(1000);
    EXPECT_EQ(carousel->currentIndex(), 0);
}

TEST_F(AvatarShopTest, ASecondTapDoesNotHideThePurchase) {
    show();
    while (action()->label() != "Buy") goTo(carousel->currentIndex() + 1);
    // With a delay of 100 in the server, the second tap at 50 falls into the first purchase. A
    // refusal that arrives later must not take back the avatar that the model already lists.
    net::serve("poker.invalid", server, 100);
    action()->trigger();
    advance(50);
    action()->trigger();
    model->userAvatarObjects = UserAvatars{{"face_sage", "x"}};
    advance(60);  // the first one is on its way back
    server->answer = R"({"success":false})";
    advance(1000);
    EXPECT_EQ(action()->label(), "Select");
}

}  // namespace avatarShopTest
