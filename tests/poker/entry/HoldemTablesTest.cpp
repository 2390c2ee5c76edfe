/*
 * Opens the popup for choosing a Holdem table over a small made-up list of tables and drives it by
 * its slider and button. The fixture fills the list and the player's presets, show() opens the
 * popup with a given balance, and step() moves the stake. The tests then read the stake, seats and
 * speed from the view, the chosen presets from a callback, and the tracked events from the diary.
 * The purchase test also follows the action kept in TempModel while a payment is under way.
 */
#include "poker/entry/tables/HoldemTablesMediator.h"
#include "poker/model/TempModel.h"
#include "poker/popups/PopupWorld.h"
#include "poker/store/StoreSystem.h"
#include "poker/table/kinds/Managers.h"

namespace holdemTablesTest {

using namespace poker;

// Takes the place of the store and writes down each purchase as price id and reason, without
// paying. The price must have an id, since it is dereferenced here.
struct Shop : StoreSystem {
    void buy(const Ref<const PokerPriceVO>& price, const std::string& why, const Value&) override {
        sold += *price->id + ":" + why + " ";
    }
    std::string sold;
};

struct HoldemTablesTest : PopupWorld {
    HoldemTablesTest() {
        // The shop has to be mapped before a popup opens, so that the mediator gets this one.
        // Member initializers run before the constructor body, so it already exists here.
        injector->map<StoreSystem>(shop);
        model->status = "gold";
        // Four stakes: 10 has all tables, 20 only fast ones for nine beside the normal one for five.
        addKind(10, "beginner", {{5, 15}, {9, 15}, {5, 9}, {9, 9}});
        addKind(20, "amateur", {{5, 15}, {9, 9}});
        addKind(100, "master", {{5, 15}, {9, 15}});
        addKind(200, "master", {{5, 15}});
        // Comes after the addKind calls, because the list must be complete when it is handed over.
        inject<Managers>()->initialize(kinds, inject<IDataModelReader>());
        PresetsVO& own = inject<PokerModel>()->tableSettings;
        own.numberOfSeats = 9, own.bigBlind = 10, own.autoRebuy = true, own.buyinMultiplier = 100;
    }
    void addKind(double bigBlind, const char* group, const std::vector<std::pair<int, int>>& tables) {
        for (const auto& [seats, timeout] : tables) {
            ManagerVO kind;
            // Ids count on across calls, so each table gets its own: the four of the first stake
            // are 0 to 3 and the next begins at 4. The status matches the player's "gold".
            kind.id = std::to_string(kinds.size()), kind.bigBlind = bigBlind, kind.profGroup = group;
            kind.numSeats = seats, kind.actionTimeout = timeout, kind.statuses = {"gold"};
            kinds.push_back(std::make_shared<const ManagerVO>(kind));
        }
    }
    void show(double chips) {
        model->chips = chips;
        // The callback keeps the presets the popup hands out, so an empty chosen means that
        // nothing has been played yet.
        mediator = open<HoldemTablesMediator>(
            HoldemTablesPopupParamsVO{base::later([this](const Any& presets) { chosen = presets.as<Choice>(); })});
        view = std::static_pointer_cast<HoldemTablesView>(mediator->view());
        // Empties the events tracked while opening, so a test reads only those of its own steps.
        diary->readTracked();
    }
    // Stake, seats and speed, as the popup shows them.
    std::string shown() const {
        const std::string all = shownTexts();
        const std::size_t slash = all.find(" / ");
        // The texts are joined by bars, and the stake is the one around the first " / ": in "x|5 /
        // 10|y" the bars at 1 and 8 enclose the six characters "5 / 10". If no bar stands before
        // it, npos + 1 wraps to 0 and the cut begins at the start.
        return all.substr(all.rfind('|', slash) + 1, all.find('|', slash) - all.rfind('|', slash) - 1) + " for " +
               view->playersToggle->value().write() + (view->speedToggle->isLeftButtonSelected() ? " normal" : " fast");
    }
    void step(std::string_view event) {
        view->slider->emit(event);
        advance(150);
    }
    static constexpr auto PLUS = HoldemTablesSliderGroup::TOUCH_BUTTON_PLUS_EVENT;
    static constexpr auto MINUS = HoldemTablesSliderGroup::TOUCH_BUTTON_MINUS_EVENT;

    using Choice = Ref<const PresetsVO>;
    Ref<Shop> shop = make<Shop>();
    Records<ManagerVO> kinds;
    Ref<HoldemTablesMediator> mediator;
    Ref<HoldemTablesView> view;
    Choice chosen;
};

TEST(HoldemTablesSteps, EachGroupHasAFifthOfTheSlider) {
    using Steps = std::vector<double>;
    // Two stakes share a fifth of the slider, which makes steps of about 0.1, though some in the
    // middle fall just under the even value, such as 0.299. A single group gets the whole slider,
    // so four stakes lie 0.25 apart.
    EXPECT_EQ(HoldemTablesMediator::sliderSteps({2, 2, 2, 2, 2}),
              (Steps{0.1, 0.2, 0.299, 0.399, 0.498, 0.598, 0.697, 0.797, 0.9, 1}));
    // The last step can fall a hair short of 1, so code that compares positions should not count
    // on exactly 1.
    EXPECT_EQ(HoldemTablesMediator::sliderSteps({0, 1, 0, 0, 6}).back(), 0.9999999998);
    EXPECT_EQ(HoldemTablesMediator::sliderSteps({4}), (Steps{0.25, 0.5, 0.75, 1}));
}

TEST_F(HoldemTablesTest, OffersTheSeatsAndSpeedsThatAStakeHas) {
    inject<PokerModel>()->holdemTable = {.bigBlind = 10, .buyin = 0, .numberOfSeats = 9, .fastSpeed = false};
    show(1e6);
    EXPECT_EQ(shown(), "5 / 10 for 9 normal");
    step(MINUS);
    EXPECT_EQ(shown(), "5 / 10 for 9 normal") << "there is no smaller one";
    step(PLUS);
    // The speed is kept here and the seats give way: stake 20 has a normal table for five only.
    EXPECT_EQ(shown(), "10 / 20 for 5 normal") << "nine play only the fast one";
    EXPECT_EQ(diary->readTracked(), "table_ players_count_choice{\"players_count\":5,\"blind_value\":10}\n");
    step(PLUS);
    step(PLUS);
    // The first two of these presses reach 100 and 200; the third finds no larger stake and
    // changes nothing.
    step(PLUS);
    EXPECT_EQ(shown(), "100 / 200 for 5 normal");
    EXPECT_FALSE(view->playersToggle->rightButton->isEnabled() || view->speedToggle->rightButton->isEnabled());
    step(MINUS);
    EXPECT_EQ(shown(), "50 / 100 for 5 normal");
    // Stake 100 has tables for nine again, so the button comes back, but the choice stays at five
    // until the player changes it.
    EXPECT_TRUE(view->playersToggle->rightButton->isEnabled());
}

TEST_F(HoldemTablesTest, AStakeWithoutTablesAtTheChosenSpeedShowsThoseOfTheOther) {
    inject<PokerModel>()->holdemTable = {.bigBlind = 10, .buyin = 0, .numberOfSeats = 9, .fastSpeed = true};
    show(1e6);
    EXPECT_EQ(shown(), "5 / 10 for 9 fast");
    step(PLUS);
    EXPECT_EQ(shown(), "10 / 20 for 9 fast");
    step(PLUS);
    // Stake 100 has no fast table at all, so here the speed gives way and the nine seats stay.
    EXPECT_EQ(shown(), "50 / 100 for 9 normal");
}

TEST_F(HoldemTablesTest, PlaysWithChipsForTheSmallestBuyIn) {
    show(100);
    EXPECT_EQ(view->actionButton->label(), "PLAY");
    view->actionButton->trigger();
    ASSERT_TRUE(chosen);
    // The seats, stake and rebuy option match the presets set in the fixture. The tracked
    // blind_value is 5 because it is the small blind, while bigBlind is 10.
    EXPECT_EQ(std::tuple(chosen->numberOfSeats, chosen->fastSpeed, chosen->autoRebuy, chosen->bigBlind),
              std::tuple(9, false, true, 10));
    EXPECT_EQ(diary->read(), "hide-view ");
    EXPECT_EQ(diary->readTracked(),
              "play_btn_click{\"players_count\":9,\"game_speed\":\"normal\",\"blind_value\":5,\"rebuy_mode\":\"auto\","
              "\"bankroll_mode\":\"default\"}\n");
}

TEST_F(HoldemTablesTest, BuysTheMissingChipsFirst) {
    show(40);
    EXPECT_EQ(view->actionButton->label(), "BUY CHIPS\n& PLAY");
    view->actionButton->trigger();
    // Without a price to offer, the button opens the general chip shop.
    EXPECT_EQ(popups->read(), "buy-chips-popup:btn_click_menu_HoldemTables ");

    const auto offer = std::make_shared<PokerPriceVO>();
    // The 40 chips and these 60 make 100, which the test above shows to be enough, so the button
    // buys this price directly instead of opening the shop popup.
    offer->id = "7", offer->price = 0.99, offer->product = "chips", offer->amount = 60;
    model->storeVO = std::make_shared<const StoreVO>(Records<PokerPriceVO>{offer}, nullptr);
    model->holdemTablesPopupPriceIds = Texts{"7"};
    diary->readTracked();
    view->actionButton->trigger();
    EXPECT_EQ(shop->sold, "7:btn_click_auto_price_HoldemTables ");
    EXPECT_TRUE(diary->readTracked().ends_with("\"reason\":\"btn_click_auto_price_HoldemTables\",\"price\":0.99}\n"));
    const auto temp = inject<TempModel>();
    EXPECT_EQ(temp->buyCompleteSelectManagerActionPresetsVO->bigBlind, 10);
    // Runs the kept action by hand, as would happen after a payment. It hands out the presets but
    // does not hide the view, so the diary stays empty.
    temp->buyCompleteSelectManagerAction(temp->buyCompleteSelectManagerActionPresetsVO);
    EXPECT_TRUE(chosen);
    EXPECT_EQ(diary->read(), "");

    shop->emit(StoreSystemEventType::PAYMENT_COMPLETED, true);
    // A successful payment leaves the action in place for whoever is to run it; a cancelled one
    // clears both the action and its presets, and another press sets them anew.
    EXPECT_TRUE(temp->buyCompleteSelectManagerAction);
    shop->emit(StoreSystemEventType::PAYMENT_COMPLETED, false);  // cancelled
    EXPECT_FALSE(temp->buyCompleteSelectManagerAction || temp->buyCompleteSelectManagerActionPresetsVO);
    view->actionButton->trigger();
    EXPECT_TRUE(temp->buyCompleteSelectManagerAction);

    model->chips = 100.0;
    EXPECT_EQ(view->actionButton->label(), "PLAY");
    // Freeing the mediator must clear the kept action too, or it would outlive the popup it
    // belongs to.
    mediator->free();
    EXPECT_FALSE(temp->buyCompleteSelectManagerAction || temp->buyCompleteSelectManagerActionPresetsVO);
}

}  // namespace holdemTablesTest
