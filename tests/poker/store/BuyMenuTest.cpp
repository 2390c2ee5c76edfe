/*
 * Checks the menu that sells chips: what a row says, which offers are listed, how a purchase locks
 * the others out and what follows when the menu is closed. The fixture opens the menu, and the
 * tests put prices into the store with sell and emit store events in place of the real shop. What
 * was bought is read from the paths the server was asked for, and what was opened from the popups
 * log.
 */
#include "poker/model/IVipClubSystem.h"
#include "poker/popups/PopupWorld.h"
#include "poker/store/menu/BuyChipsMediator.h"

namespace poker::buyMenuTest {
namespace {

struct BuyMenuTest : PopupWorld {
    // Reads the popups log once after opening, so that a later read shows just what the menu
    // itself has opened.
    Ref<BuyChipsMediator> openMenu(std::string_view reason = "btn_click_menu", bool offersPromo = true) {
        const auto menu = open<BuyChipsMediator>(BuyChipsPopupParamsVO{offersPromo, std::string(reason)});
        popups->read();
        return menu;
    }
    // What the buttons of the rows say, from the top.
    std::string rows() const {
        std::vector<Ref<PriceListItem>> items = find<PriceListItem>();
        // find need not return the rows in the order they are shown, so they are sorted by their
        // place in the list.
        std::ranges::sort(items, {}, [](const auto& item) { return item->data().listPosition; });
        std::string all;
        for (const auto& item : items) all += base::numberText(item->data().pokerPriceVO->price) + " ";
        return all;
    }
    // Counts the rows in the order of find, not by listPosition as rows() does. The event is
    // bubbled straight from the row, without a touch, so it also arrives when the list cannot be
    // touched.
    void tap(std::size_t row) { find<PriceListItem>().at(row)->bubble(PriceListItem::BUY, item(row)); }
    BuyMenuItemDataVO item(std::size_t row) const { return find<PriceListItem>().at(row)->data(); }
};

TEST_F(BuyMenuTest, ARowTellsWhatAnOfferGives) {
    struct Case {
        double amount, bonus, ownProfit, eventProfit, statusProfit;
        std::string_view texts;
    };
    // The own profit comes on top of the amount, while the event profit is already inside it. 100
    // with an own profit of 0.5 becomes 150, with the plain 100 beside it. 120 with an event
    // profit of 0.2 shows 120 / 1.2 = 100 as the plain amount. The bonus then multiplies the
    // larger number: 120 x 2 = 240.
    for (const Case& c : {Case{100, 0, 0, 0, 0, "100|$4.99|x 1|100|+ 1,000 Status Points|"},
                          Case{120, 1, 0, 0.2, 0, "120|100|$4.99|x 2|240|+ 1,000 Status Points|"},
                          Case{100, 0, 0.5, 0, 0, "150|100|$4.99|x 1|150|+ 1,000 Status Points|"},
                          Case{100, 0.5, 0, 0, 25, "100|$4.99|x 1.5|150|+ 800| X1.25 |Status Points|"},
                          Case{55000, 0, 0, 0.1, 0, "55,000|50,000|$4.99|x 1|55,000|+ 1,000 Status Points|"},
                          Case{2e12, 0, 0, 0, 0, "2T|$4.99|x 1|2T|+ 1,000 Status Points|"}}) {
        const auto offer = price(1, 4.99, c.amount);
        offer->bonus = c.bonus, offer->ownProfit = c.ownProfit, offer->statusPoints = 1000;
        Ref<IPriceListItemComponent> points;
        // The status points already contain their profit too: with 25 percent, 1000 is shown as
        // 1000 / 1.25 = 800 and "X1.25". Without a profit the other component shows the full
        // 1,000.
        if (c.statusProfit) points = make<ActionStatusPointsComponent>(c.statusProfit);
        else points = make<NormalStatusPointsComponent>();
        const auto row = make<PriceListItem>(false, c.eventProfit, points);
        row->setData({offer, 0});
        row->validate();
        EXPECT_EQ(shownTexts(*row), c.texts);
    }
}

TEST_F(BuyMenuTest, ARowIsBoughtWhereverItIsTapped) {
    sell({price(1, 4.99, 100)});
    openMenu();
    const auto row = find<PriceListItem>().front();
    // Three places across the row, from its left edge to its right. Each has to lead to a button;
    // the cast also fails if nothing is hit.
    for (const display::Point place : {display::Point{5, 5}, {550, 40}, {780, 70}}) {
        const auto* hit = row->hitTest(place);
        EXPECT_TRUE(dynamic_cast<const MButton*>(hit)) << place.x;
    }
}

TEST_F(BuyMenuTest, ListsTheFirstSixOffersTheLastOfThemOnTop) {
    Records<PokerPriceVO> prices;
    for (int i = 1; i <= 8; ++i) prices.push_back(price(i, i, 100));
    const auto hidden = price(9, 99, 100);
    hidden->inMenu = false;
    // The hidden offer goes to the front, where it would take one of the six places if it were
    // counted. The rows still show the offers 1 to 6.
    prices.insert(prices.begin(), hidden);
    sell(prices);
    openMenu();
    EXPECT_EQ(rows(), "6 5 4 3 2 1 ");

    const auto list = find<PriceListItem>().front()->parent();
    store->emit(StoreSystemEventType::PRICES_EXPIRED);
    // Expired prices must not be bought, so the list is locked until new ones arrive.
    EXPECT_FALSE(list->touchable());
    // The new prices have to be in the store before the event, because the menu reads them when it
    // hears it.
    sell({price(1, 1, 100)});
    store->emit(StoreSystemEventType::PRICES_UPDATED);
    EXPECT_TRUE(list->touchable());
    EXPECT_EQ(rows(), "1 ");
}

TEST_F(BuyMenuTest, BuysOneThingAtATime) {
    sell({price(1, 4.99, 100), price(2, 9.99, 100)});
    openMenu("auto");
    const auto purchases = [&] { return std::ranges::count(server->paths, std::string("/product/select")); };
    tap(0);
    // This tap comes while the first purchase is still open and must not reach the server.
    tap(1);
    advance(20);
    EXPECT_EQ(purchases(), 1);
    EXPECT_EQ(store->reason, "auto");
    store->emit(StoreSystemEventType::PAYMENT_COMPLETED, false);
    // The failed payment has ended the purchase, but a tap in the same moment is still ignored.
    // After a pause of 600 ms the same row can be bought.
    tap(1);
    advance(600);
    EXPECT_EQ(purchases(), 1);
    tap(1);
    advance(20);
    EXPECT_EQ(purchases(), 2);
    // The tracked position counts from 1, so the row tapped as 1 is told as 2.
    EXPECT_NE(diary->tracked.find(R"(buy_chips_btn_click{"position":2,"price":9.99,"amount_chips":100)"),
              std::string::npos);
}

TEST_F(BuyMenuTest, WhoLeavesWithoutBuyingIsOfferedHisPromotion) {
    struct Case {
        std::string_view reason, promo;
        bool offersPromo, buys;
        std::string_view opened;
    };
    // The first two cases open the promotion, and the others differ from them in one point or two.
    // "whale_chips" is not offered on leaving, and neither is anything when the menu came from
    // "btn_click_game_event", was opened with offersPromo off, or was used to buy. The reason of
    // the new popup is the same for both doors that do offer.
    for (const Case& c :
         {Case{"btn_click_menu", "welcome_offer", true, false, "welcome-offer-popup:buy_menu_closed_night "},
          {"table_btn_click_game_event", "paid_pack", true, false, "paid-pack-popup:buy_menu_closed_night "},
          {"btn_click_menu", "whale_chips", true, false, ""},
          {"btn_click_game_event", "welcome_offer", true, false, ""},
          {"auto_nomoney", "welcome_offer", false, false, ""},
          {"btn_click_menu", "welcome_offer", true, true, ""}}) {
        sell({price(1, 4.99, 100)}, promo(c.promo, 0));
        const auto menu = openMenu(c.reason, c.offersPromo);
        if (c.buys) tap(0);
        popups->read();
        menu->view()->emit(kit::CLOSE);
        EXPECT_EQ(popups->read(), c.opened) << c.reason << " " << c.promo;
        // Kept before the mediator is freed, since the view has to leave the stage afterwards.
        // Otherwise tap(0) in a later case could find a row of this menu.
        const auto view = menu->view();
        menu->free();
        view->removeFromParent(true);
    }
}

TEST_F(BuyMenuTest, OpensWithoutAPictureThatDoesNotCome) {
    const auto look = std::make_shared<CustomizationVO>();
    look->customBuyMenuId = "winter";
    model->customizationVO = look;
    sell({price(1, 5, 100)});
    openMenu();
    // The rows wait for the picture of the "winter" look. After five seconds at the latest the
    // menu shows them without it.
    EXPECT_EQ(rows(), "");
    advance(5000);
    EXPECT_EQ(rows(), "5 ");
}

TEST_F(BuyMenuTest, MakesRoomForOneNewMenuWhenItsLookChanges) {
    openMenu("auto");
    const auto look = std::make_shared<CustomizationVO>();
    look->customBuyMenuId = "winter";
    model->customizationVO = look;
    store->emit(StoreSystemEventType::PRICES_UPDATED);
    // The second event comes while the menu is already making room. It must not open another one,
    // so the log holds a single entry, with "_reopen" added to the old reason.
    store->emit(StoreSystemEventType::PRICES_UPDATED);
    EXPECT_EQ(popups->read(), "buy-chips-popup:auto_reopen ");
}

}  // namespace
}  // namespace poker::buyMenuTest
