/*
 * Checks the popup in which a player buys gifts for one neighbour or for the whole table. The
 * fixture fills a catalogue of three gifts, sorts their ids onto tabs and gives the player 400
 * chips, just the price of the rose. show() opens the popup anew and clears the records; choose()
 * and press() then act as the player would. The chips are compared with the price both when the
 * buttons are drawn and again when one is pressed.
 */
#include "poker/inbox/gifts/GiftsMediator.h"
#include "poker/popups/PopupWorld.h"

namespace tableGiftsTest {

using namespace poker;

struct TableGiftsTest : PopupWorld {
    TableGiftsTest() {
        // The map is keyed by pointers, so the order of the catalogue is not fixed; the tests
        // count on the order within the tabs instead.
        for (const auto& [id, price] : std::map<const char*, double>{{"beer", 50}, {"rose", 400}, {"ring", 5000}}) {
            TableGiftVO gift;
            gift.id = id, gift.price = price;
            Records<TableGiftVO> all = model->giftVOs;
            all.push_back(std::make_shared<const TableGiftVO>(gift));
            model->giftVOs = all;
        }
        // The id "gone" has no gift in the catalogue and must be left out, which makes the rose
        // number 1 on its tab.
        model->userTableGiftsVO =
            parseUserTableGifts(*Value::tryParse(R"({"popular":["beer","gone","rose"],"luxury":["ring"],"fun":[]})"));
        model->tableGiftsDefaultTab = "popular";
        model->chips = 400;
    }
    // The gift is meant for player 2; the table consists of 1, 2 and 3.
    void show() {
        stage->removeChildren(true);
        mediator = open<GiftsMediator>(GiftPopupParamsVO{"2", {"1", "2", "3"}});
        advance(500);
        view = std::static_pointer_cast<GiftsView>(mediator->view());
        diary->readTracked();
        server->paths.clear();
    }
    // Reads the list as it is now, so after a change of tab it returns the new tab's gifts.
    std::vector<Ref<TableGiftData>> gifts() const {
        std::vector<Ref<TableGiftData>> all;
        for (int i = 0; i < view->giftList()->dataProvider()->length(); ++i)
            all.push_back(view->giftList()->dataProvider()->at(i).as<Ref<TableGiftData>>());
        return all;
    }
    void choose(std::size_t index, std::string_view how = GiftListItem::SELECT) {
        view->emit(how, gifts().at(index));
        advance(50);
    }
    void press(std::string_view label) {
        const auto found = button(label);
        ASSERT_TRUE(found && found->isEnabled()) << label;
        found->trigger();
        advance(50);
    }
    bool isOffered(std::string_view label) const { return button(label) && button(label)->isEnabled(); }

    Ref<GiftsMediator> mediator;
    Ref<GiftsView> view;
};

// Having exactly the price is enough. For the table the price counts three times: beer costs 150
// and goes out, roses cost 1200 and lead to the chips popup, although the button was enabled.
TEST_F(TableGiftsTest, SendsWhatThePlayerCanPay) {
    show();
    ASSERT_EQ(gifts().size(), 2u) << "one is no longer in the catalogue";
    EXPECT_TRUE(gifts()[0]->isSelected());
    choose(1);
    EXPECT_TRUE(isOffered("Send Gift") && isOffered("Send for table")) << "it costs all that he has";
    press("Send Gift");
    EXPECT_EQ(server->paths, std::vector<std::string>{"/simpleGift/send"});
    EXPECT_EQ(server->params()["friendIds"].write(), R"(["2"])");
    EXPECT_EQ(diary->readTracked(),
              "buy_gifts_for_user_btn_click{\"gift_type\":\"popular\",\"chips_amount\":400,"
              "\"name\":\"rose\",\"userId\":\"2\"}\n");
    EXPECT_EQ(diary->read(), "hide-view ");

    show();
    press("Send for table");
    EXPECT_EQ(server->params()["friendIds"].write(), R"(["1","2","3"])");
    show();
    choose(1);
    press("Send for table");
    EXPECT_TRUE(server->paths.empty()) << "three of them are too dear";
    EXPECT_EQ(popups->read(), "buy-chips-popup:btn_click_menu ");
}

TEST_F(TableGiftsTest, OffersChipsForADearGift) {
    show();
    view->emit(GiftsView::CHANGE_TAB_EVENT, "luxury");
    EXPECT_FALSE(isOffered("Send for table"));
    press("Buy Chips");
    EXPECT_EQ(popups->read(), "buy-chips-popup:btn_click_menu ");
    show();
    choose(1);
    // The rose was affordable when it was chosen, so only a second comparison at the press can
    // stop the purchase.
    model->chips = 399;  // lost since then
    press("Send Gift");
    EXPECT_TRUE(server->paths.empty());
    show();
    // Choosing and buying in one step sends the beer at once, without the button.
    choose(0, GiftListItem::SELECT_AND_BUY_EVENT);
    EXPECT_EQ(server->params()["_id"], Value("beer"));
}

// The tab is remembered after closing as well as after sending. Going back to "popular" has to
// replace the remembered "luxury".
TEST_F(TableGiftsTest, OpensWhereThePlayerLeft) {
    show();
    view->emit(GiftsView::CHANGE_TAB_EVENT, "luxury");
    view->emit("close");
    show();
    EXPECT_EQ(gifts().at(0)->tableGiftVO->id, "ring");
    view->emit(GiftsView::CHANGE_TAB_EVENT, "fun");
    EXPECT_FALSE(isOffered("Send Gift")) << "an empty shelf sells nothing";
    view->emit(GiftsView::CHANGE_TAB_EVENT, "popular");
    press("Send Gift");
    show();
    EXPECT_EQ(gifts().at(0)->tableGiftVO->id, "beer");
}

}  // namespace tableGiftsTest
