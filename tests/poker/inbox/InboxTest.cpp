/*
 * Checks the inbox: how each request is described, which tab opens, and what collecting, thanking,
 * helping and buying send to the server. The fixture answers every path with prepared JSON and
 * logs each call with its gift and friend ids, so a test can compare whole sequences of calls.
 * show() prepares the requests, opens the inbox and empties the logs; what is read later therefore
 * comes from the test's own presses. Whether a friend may be thanked depends on the profiles set
 * up in the constructor.
 */
#include "poker/inbox/InboxMediator.h"
#include "poker/inbox/RequestUtil.h"
#include "poker/popups/PopupWorld.h"
#include "poker/social/ISendRequestsService.h"

namespace inboxTest {

using namespace poker;

struct InboxTest : PopupWorld {
    // Answers each path with its own content, and keeps what was asked.
    struct Server : HttpServer {
        // The answer must be set before the base class handles the request, and the log is written
        // after it, because params() then holds this request. A path without an answer gets an
        // empty response. Collecting request a and thanking friend 7 reads "inbox/collectRequest a
        // gifts/sendGift 7 free_chips ".
        void request(const net::HttpRequest& request, const Ref<Promise<net::HttpAnswer>>& promise) override {
            const auto found = answers.find(request.path);
            answer = R"({"success":true,"response":)" + (found == answers.end() ? "{}" : found->second) + "}";
            HttpServer::request(request, promise);
            log += request.path.substr(1) + " ";
            for (const char* field : {"giftIds", "friendIds", "giftId"})
                if (params()[field].isText()) log += *params()[field].asText() + " ";
        }
        // Reading empties the log, so the next read starts with later calls.
        std::string read() { return std::exchange(log, {}); }
        std::map<std::string, std::string> answers;
        std::string log;
    };
    struct Social : ISendRequestsService {
        void sendRequests(const std::vector<std::string>& ids, const std::string&, const std::string&) override {
            for (const std::string& id : ids) asked += id + " ";
        }
        std::string asked;
    };

    // The club, the social service and the server are mapped before any inbox is opened. Step 3 of
    // the daily bonus is today's and is marked as seen, which keeps the inbox on its requests
    // unless a test sets an earlier step. Friends are told apart by nextSend: 999 still allows a
    // gift, 1000 does not.
    InboxTest() {
        injector->map<IVipClubSystem>(club);
        injector->map<ISendRequestsService>(social);
        net::serve("poker.invalid", own);
        inject<ServerConnector>()->dataHandler =
            on(inject<ServerAnswerProcessor>().get(), &ServerAnswerProcessor::process);
        DailyBonusVO bonus;
        bonus.step = 3;
        for (int step = 1; step <= 4; ++step) {
            DailyBonusConfigItemVO item;
            // Step 2 brings spins and step 4 a very large sum, to test both the product's name and
            // the shortened number "10B".
            item.step = step, item.product = step == 2 ? "spins" : "chips", item.amount = step == 4 ? 1e10 : 3;
            bonus.config.push_back(std::make_shared<const DailyBonusConfigItemVO>(item));
        }
        model->dailyBonusVO = std::make_shared<const DailyBonusVO>(bonus);
        setSeen("3");
        // Two friends who may get a gift, and one who has had his.
        own->answers["/friendsV2/getFriendProfiles"] = R"({"pages":1,"profiles":[
            {"userId":"7","type":"fb","profile":{"socId":"s7","nextSend":999}},
            {"userId":"8","type":"game","profile":{"socId":"s8","nextSend":5}},
            {"userId":"9","type":"fb","profile":{"socId":"s9","nextSend":1000}}]})";
    }
    // Call it before opening: a seen step lower than the bonus's own makes the inbox open on the
    // daily bonus.
    void setSeen(const char* step) {
        inject<FlashParamsService>()->setFlashParams(Value::map({{"DAILY_BONUS_ANIMATION_STEP", step}}));
    }
    // The sender's id sits in the payload, and it decides whether the button offers to send
    // something back. An empty one means that there is nobody to thank.
    static std::string gift(const char* id, const char* sender, const char* type = "collect_gift",
                            const char* product = "chips") {
        return R"({"id":")" + std::string(id) + R"(","userId":"1","type":")" + type +
               R"(","attributes":{"amount":100,"product":")" + product + R"(","payload":{"id":")" + sender + R"("}}})";
    }
    // The half second lets the friends and requests arrive before the logs are emptied.
    void show(const std::string& requests) {
        own->answers["/inbox/getAllRequests"] = R"({"requests":[)" + requests + "]}";
        mediator = open<InboxMediator>();
        advance(500);
        own->read();
        diary->readTracked();
    }
    // A failed ASSERT here leaves only this helper; the test that called it goes on.
    void press(const Ref<kit::Button>& button) {
        ASSERT_TRUE(button);
        button->trigger();
        advance(50);
    }

    Ref<Club> club = make<Club>();
    Ref<Server> own = make<Server>();
    Ref<Social> social = make<Social>();
    Ref<InboxMediator> mediator;
};

// The label of a gift whose sender may be thanked; others say "Collect". The line break is part of
// the text to search for.
constexpr const char* SEND = "Collect &\nSend";

// The cases pair a known value with one just outside the known ones. Place 2 has a title of its
// own while place 4 falls back to the general one, and so does hand 11 after hand 7. A text
// missing from the table shows its key in brackets, one spin is singular, and a request of unknown
// type cannot be collected.
TEST_F(InboxTest, SaysOfEachRequestWhatItIs) {
    const struct {
        const char *request, *title, *amount, *tracker;
        bool isCollectable;
    } CASES[] = {
        {R"("type":"leaderboard","attributes":{"place":2,"amount":50})",
         "2nd place on the leaderboard! Here is your prize!", "50 chips", "leaderboard", true},
        {R"("type":"leaderboard","attributes":{"place":4})", "Help me out with some free chips!", "", "leaderboard",
         true},
        {R"("type":"collect_gift","attributes":{"product":"spins","amount":1})", "A gift for you! Try your luck!",
         "1 spin", "friend_gift", true},
        {R"("type":"bonus_autorecharge","attributes":{"amount":20})", "ZO Viriz gives you 1500 free chips!", "20 chips",
         "other", true},
        {R"("type":"share_system","attributes":{"action":"hand_id","userdata":{"hand_id":7}})",
         "Your rivals are busted with Full house! Here is your bounty!", "", "combo", true},
        {R"("type":"share_system","attributes":{"action":"hand_id","userdata":{"hand_id":11}})",
         "Help me out with some free chips!", "", "combo", true},
        {R"("type":"share_system","attributes":{"action":"place_sng","userdata":{"place":5}})",
         "[inbox_share_system_win_sng_5]", "", "tournament_win", true},
        {R"("type":"velto_user_gift","attributes":{"product":"vip","amount":2})", "You`ve been awarded with", "2 days",
         "other", true},
        {R"("type":"custom_gift","attributes":{"textId":"inbox_promo_title_OTHER_promo_2015","textVars":["Bo"]})",
         "Hi, Bo! Here is a Special offer of", "", "other", true},
        {R"("type":"of tomorrow","attributes":{})", "Help me out with some free chips!", "", "other", false},
    };
    for (const auto& [json, title, amount, tracker, isCollectable] : CASES) {
        // The cases leave out the outer braces, which are added here.
        const auto request = parseRequest(*Value::tryParse("{" + std::string(json) + "}"), 0);
        EXPECT_EQ(RequestUtil::getTitle(*request), title);
        EXPECT_EQ(RequestUtil::getAmountText(*request), amount) << title;
        EXPECT_EQ(RequestUtil::getTrackerType(*request), tracker) << title;
        EXPECT_EQ(RequestUtil::isCollectable(*request), isCollectable) << title;
    }
    RequestVO pushed;  // it comes without attributes
    pushed.type = "bonus_autorecharge";
    // A missing attributes object must give an empty text.
    EXPECT_EQ(RequestUtil::getAmountText(pushed), "");
}

// The bonus is at step 3 and only 2 has been seen, so the inbox moves on to the daily bonus and
// stores 3. The second opening finds 3 and stays on the requests.
TEST_F(InboxTest, WaitsForTheFriendsAndShowsANewDailyStepOnce) {
    setSeen("2");
    // Two pages are announced, so one answer does not complete the list of friends.
    own->answers["/friendsV2/getFriendProfiles"] = R"({"pages":2,"profiles":[]})";
    own->answers["/inbox/getAllRequests"] = R"({"requests":[)" + gift("a", "7") + "," + gift("b", "7") + "]}";
    const auto first = open<InboxMediator>();
    advance(1000);
    const auto view = std::static_pointer_cast<InboxView>(first->view());
    EXPECT_EQ(view->tabFrame()->selectedTabIndex(), InboxView::DAILY_BONUS);
    EXPECT_EQ(inject<FlashParamsService>()->flag("DAILY_BONUS_ANIMATION_STEP"), Value(3));
    EXPECT_TRUE(sees("2")) << "the badge counts the requests";
    EXPECT_TRUE(sees("+3 SPINS"));
    EXPECT_TRUE(sees("10B")) << shownTexts();
    // The order matters: the inbox opens on its first tab, reports itself open and only then
    // changes to the bonus.
    EXPECT_EQ(diary->readTracked(),
              "change_tab{\"tab\":\"INBOX\"}\ninbox_open{}\nchange_tab{\"tab\":\"DAILY BONUS\"}\n");
    first->free();
    stage->removeChildren(true);

    show(gift("a", "7"));
    EXPECT_EQ(std::static_pointer_cast<InboxView>(mediator->view())->tabFrame()->selectedTabIndex(),
              InboxView::REQUESTS);
}

// Friend 7 sent gifts a and c and may be thanked for either. Gift b comes from friend 9, who must
// wait, and v has no sender, so these two can only be collected.
TEST_F(InboxTest, AGiftIsCollectedOnceAndAnsweredWhenTheFriendMayHaveOne) {
    show(gift("a", "7") + "," + gift("b", "9") + "," + gift("c", "7") + "," + gift("v", "", "velto_user_gift"));
    ASSERT_EQ(buttons(SEND).size(), 2u) << "one has had his gift";
    ASSERT_EQ(buttons("Collect").size(), 2u);
    sounds->names.clear();
    const auto thanks = buttons(SEND)[0];
    thanks->trigger();
    // The second press comes before any time has passed and must not collect, send or sound again.
    thanks->trigger();
    advance(5);
    EXPECT_TRUE(own->read().starts_with("inbox/collectRequest a gifts/sendGift 7 free_chips friendsV2/getFriend"));
    EXPECT_EQ(social->asked, "s7 ");
    EXPECT_EQ(std::ranges::count(sounds->names, "ZRpoker_buy_scrab_coins"), 1);
    EXPECT_EQ(diary->readTracked().find("get_bonus{\"type\":\"friend_gift\",\"bonus_chips_amount\":100,"
                                        "\"btn_type\":\"CollectAndSendBack\"}") != std::string::npos,
              true);
}

// Only a to d are collected in one call; the two requests of friend 5 stay behind. Friend 7 gave
// twice but is thanked once, and friend 9 may not have a gift yet, hence "7,8". The tracked sums
// are kept by product: 100 + 100 chips from a and c, 100 spins from b and 100 from the vip gift d.
TEST_F(InboxTest, CollectsAllAtOnceAndThanksEachFriendOnce) {
    inject<FlashVars>()->merge(Value::map({{"free_spins_enabled", true}}));
    show(gift("a", "7") + "," + gift("b", "7", "collect_gift", "spins") + "," + gift("c", "8") + "," +
         gift("d", "9", "collect_gift", "vip") + "," + gift("e", "5", "confirm_you") + "," +
         gift("f", "5", "invite_confirm"));
    // From now on the server's reply carries no list of requests, so the button has to stay
    // disabled although the friends arrive anew.
    own->answers["/inbox/getAllRequests"] = "{}";
    const auto all = buttons("Collect all").at(0);
    press(all);
    EXPECT_TRUE(own->read().starts_with("inbox/collectRequest a,b,c,d gifts/sendGift 7,8 default friends"));
    EXPECT_FALSE(all->isEnabled()) << "the server has not answered yet, but the friends have";
    EXPECT_NE(diary->readTracked().find(R"("bonus_chips_amount":200,"bonus_spins_amount":100,"bonus_vip_amount":100)"),
              std::string::npos);
}

// The offer and the player's name must be in the model before the inbox opens. A long name is cut
// after eight letters, so Maximiliane becomes "Maximili…". Helping takes two calls: the request is
// collected and its sender gets free chips.
TEST_F(InboxTest, HelpsAFriendAndSellsTheOffer) {
    PokerPriceVO price;
    price.id = "5", price.price = 4.99, price.product = "chips", price.amount = 50000, price.statusPoints = 10;
    PromoInboxVO offer;
    offer.id = "OTHER_promo_2015", offer.priceVOs = {std::make_shared<const PokerPriceVO>(price)};
    model->promoInboxVO = std::make_shared<const PromoInboxVO>(offer);
    model->firstName = "Maximiliane";
    show(gift("a", "7", "confirm_you"));
    EXPECT_NE(shownTexts().find("|Hi, Maximili…! Here is a Special offer of|50,000 chips|+ 10 Status Points|"),
              std::string::npos)
        << shownTexts();
    press(buttons("Help").at(0));
    EXPECT_NE(own->read().find("inbox/collectRequest a gifts/sendGift 7 free_chips "), std::string::npos);
    press(buttons("BUY $4.99").at(0));
    EXPECT_EQ(inject<StoreSystem>()->reason, "inbox_btn_click");
}

// Only the change to active opens the club's popup. After free() the inbox must have stopped
// listening, so a second change adds nothing to the record.
TEST_F(InboxTest, TellsWhenAMembershipBegins) {
    show("");
    EXPECT_TRUE(sees("No gifts yet. Send one to a friend!"));
    club->setActive(true);
    EXPECT_EQ(popups->opened, "vip-club-popup ");
    // Without going back to inactive, the last setActive(true) would be no change and would prove
    // nothing.
    club->setActive(false);
    mediator->free();
    club->setActive(true);
    EXPECT_EQ(popups->opened, "vip-club-popup ");
}

}  // namespace inboxTest
