/*
 * Opens popups of several kinds, triggers their buttons and events, and reads what the server was
 * asked, what was tracked and which popup came next. A popup asks to go by sending HIDE_VIEW,
 * which the diary writes down as "hide-view "; taking it away with free() is a separate step, and
 * some duties may fall due only there, such as the close answer of a question. Notices get a
 * fixture of their own, as their behaviour comes from data in the model.
 */
#include "platform/kit/TextView.h"
#include "poker/lobby/NoticePopup.h"
#include "poker/minigames/journey/GetStarPopup.h"
#include "poker/model/UpdateControlPanelController.h"
#include "poker/popups/PopupWorld.h"
#include "poker/popups/general/DialogMessageBoxPopup.h"
#include "poker/popups/general/NativeAlertPopups.h"
#include "poker/social/ISendRequestsService.h"
#include "poker/status/StatusGetPopup.h"

namespace poker::generalPopupsTest {
namespace {

struct Requests : ISendRequestsService {
    void sendRequests(const std::vector<std::string>& ids, const std::string&, const std::string&) override {
        for (const std::string& id : ids) sent += id + " ";
    }
    std::string sent;
};

struct GeneralPopupsTest : PopupWorld {
    GeneralPopupsTest() {
        injector->map<UpdateControlPanelController>();
        injector->map<ISendRequestsService>(requests);
        model->userId = Text("7");
        // At 14 characters this name is too long for a notice, which shows 11 of them and three
        // dots.
        model->firstName = Text("Maximilianus X");
    }
    // Whatever is written on a view, plain or with markup.
    static std::string texts(const PopupMediator& popup) {
        std::string all;
        for (const auto& object : std::dynamic_pointer_cast<display::Container>(popup.view())->descendants())
            if (const auto text = std::dynamic_pointer_cast<kit::TextView>(object)) all += text->text() + "|";
        return all;
    }
    template <class Mediator, class... Args> Ref<Mediator> openHeard(const Args&... args) {
        const auto popup = open<Mediator>(args...);
        diary->listen(*popup, PopupMediator::HIDE_VIEW);
        // What was written up to here is thrown away, so later reads show only what the user's
        // choice caused.
        diary->read();
        return popup;
    }

    const Ref<Requests> requests = make<Requests>();
};

struct NoticeTest : GeneralPopupsTest {
    // The notice is a member, so a test can fill further fields before this call, which overwrites
    // only the id, behaviour, data, button and cross. The copy must be in the model before the
    // mediator is made, which gets no parameters here.
    Ref<NoticePopupMediator> open(std::string_view behaviour, Value data = {}) {
        notice.noticeId = "n1", notice.behaviorType = std::string(behaviour), notice.behaviorData = std::move(data);
        notice.buttonType = "collect", notice.crossType = "hidden";
        model->noticePopup = std::make_shared<const NoticePopupVO>(notice);
        diary->tracked.clear();
        server->paths.clear();
        popups->read();
        return openHeard<NoticePopupMediator>();
    }
    static void press(const PopupMediator& popup) {
        std::static_pointer_cast<NoticePopupView>(popup.view())->yesButton->trigger();
    }
    // The notice holds back chip updates while it is open and must give them free again when it
    // asks to go or is freed.
    bool canCount() const { return inject<UpdateControlPanelController>()->canUpdateChips(); }

    NoticePopupVO notice;
};

TEST_F(NoticeTest, FillsItsTextsAndTellsWhatItGives) {
    Strings::stringStorage().set("twice", "<b>{0}</b> and {0}, {1}");
    // Markup in the string itself stays, but a value put in is escaped: "<i>" arrives as
    // "&lt;i&gt;". $NAME is replaced by the shortened first name.
    notice.headerId = "twice", notice.headerVars = {"$NAME", "<i>"};
    notice.chips = notice.spins = 0;
    const auto popup = open("close");
    EXPECT_NE(texts(*popup).find("<b>Maximilianu...</b> and Maximilianu..., &lt;i&gt;|"), std::string::npos)
        << texts(*popup);
    EXPECT_NE(diary->tracked.find(R"("behavior":"close","present_type":"spins")"), std::string::npos) << diary->tracked;
    EXPECT_EQ(server->paths, std::vector<std::string>{"/notice/displayNotice"});
}

TEST_F(NoticeTest, ItsButtonDoesWhatTheServerSays) {
    const Value request = Value::map({{"url", "gifts/take"}, {"params", Value::map({{"id", 5}})}});
    // Without a request to send, "send_request_and_close" leaves the notice open and opens
    // nothing, just like the unknown "dance".
    const struct {
        std::string_view behaviour;
        Value data;
        std::string_view opened;
        bool isClosed, isSent;
    } cases[] = {{"close", {}, "", true, false},
                 {"close_and_go_to_inbox", {}, "inbox-popup ", true, false},
                 {"close_and_go_to_profile", {}, "user-profile-popup ", true, false},
                 {"send_request_and_close", request, "", true, true},
                 {"send_request_and_close", {}, "", false, false},
                 {"dance", {}, "", false, false}};
    for (const auto& c : cases) {
        const auto popup = open(c.behaviour, c.data);
        EXPECT_FALSE(canCount());
        press(*popup);
        advance(50);
        EXPECT_EQ(popups->read(), c.opened) << c.behaviour;
        EXPECT_EQ(diary->read(), c.isClosed ? "hide-view " : "") << c.behaviour;
        // Opening has already sent one path, so back() is not called on an empty list.
        EXPECT_EQ(server->paths.back() == "/gifts/take", c.isSent) << c.behaviour;
        EXPECT_EQ(canCount(), c.isClosed) << c.behaviour;
        EXPECT_NE(diary->tracked.find("collect_btn_click"), std::string::npos);
        // Freeing must release the chips also for a notice that never asked to go; otherwise they
        // would stay held back.
        popup->free();  // whoever takes it away
        EXPECT_TRUE(canCount());
    }
}

TEST_F(NoticeTest, AsksTheFriendsOfTheNetworkToo) {
    // The switch is set before the notice opens. Of the two friends only the one of type "fb" gets
    // a request, under the socId "a" and not the userId.
    inject<FlashVars>()->merge(Value::map({{"send_friends_requests_in_notice", true}}));
    const Value all = Value::map({{"url", "gifts/sendGiftAllFriends"}});
    server->answer = R"({"success":true,"response":{"pages":1,"profiles":[
        {"userId":"1","type":"fb","profile":{"socId":"a"}},{"userId":"2","type":"mail","profile":{"socId":"b"}}]}})";
    press(*open("send_request_and_close", all));
    advance(100);
    EXPECT_EQ(requests->sent, "a ");
    EXPECT_EQ(diary->read(), "hide-view ");

    // With no list in the answer the notice waits: it has not asked to go after 9 seconds, but has
    // by 11.
    server->answer = "{}";  // no friends come
    press(*open("send_request_and_close", all));
    advance(9000);
    EXPECT_EQ(diary->read(), "");
    advance(2000);
    EXPECT_EQ(diary->read(), "hide-view ");
}

TEST_F(NoticeTest, ShowsItsTextsWhenThePictureStaysAway) {
    const auto popup = open("close");
    const auto isSeen = [&] {
        return std::static_pointer_cast<NoticePopupView>(popup->view())->yesButton->parent()->visible();
    };
    // The texts stay hidden while the picture is awaited, but for no more than 10 seconds, so a
    // picture that never comes cannot leave the popup empty.
    EXPECT_FALSE(isSeen());
    advance(10000);
    EXPECT_TRUE(isSeen());
}

struct Asker : Object {
    void yes() { heard += "yes "; }
    void no() { heard += "no "; }
    void close() { heard += "close "; }
    std::string heard;
};

TEST_F(GeneralPopupsTest, AQuestionTellsItsAnswerAndThenThatItIsGone) {
    const auto asker = make<Asker>();
    DialogMessageBoxPopupParamsVO question;
    question.yesFunction = on(asker.get(), &Asker::yes);
    question.noFunction = on(asker.get(), &Asker::no);
    question.closeFunction = on(asker.get(), &Asker::close);
    // Whatever the choice, free() follows, and "close " must be heard exactly once: after "yes "
    // or "no ", and not a second time when the view has already sent CLOSE.
    const auto answer = [&](const auto& choose) {
        const auto popup = open<DialogMessageBoxMediator>(question);
        choose(*std::static_pointer_cast<DialogMessageBoxView>(popup->view()));
        popup->free();
        return std::exchange(asker->heard, "");
    };
    EXPECT_EQ(answer([](auto& view) { view.yesButton->trigger(); }), "yes close ");
    EXPECT_EQ(answer([](auto& view) { view.noButton->trigger(); }), "no close ");
    EXPECT_EQ(answer([](auto& view) { view.emit(kit::CLOSE); }), "close ");
    EXPECT_EQ(answer([](auto&) {}), "close ") << "the game has taken it away";
}

TEST_F(GeneralPopupsTest, TheRatingCountsOnlyWhenThereIsAPage) {
    const auto answer = [&](std::size_t button) {
        const auto popup = make<RateUsMediator>();
        diary->listen(*popup, PopupMediator::HIDE_VIEW);
        find<kit::Button>(*display::Screen::current().overlay()).at(button)->trigger();
        advance(50);
        // Paths pile up over the calls, so an empty list after the second answer shows that
        // neither button told the server anything without a page.
        return diary->read() + (server->paths.empty() ? "" : server->paths.back());
    };
    EXPECT_EQ(answer(0), "hide-view ");
    EXPECT_EQ(answer(1), "hide-view ");
    inject<FlashVars>()->merge(Value::map({{"gplay_page", "https://store.invalid/poker"}}));
    EXPECT_EQ(answer(1), "hide-view /freeChips/completeItem");
}

TEST_F(GeneralPopupsTest, AStarIsCollectedOnce) {
    const auto popup = openHeard<GetStarMediator>(GetStarPopupParamsVO{2, 50000, "r1"});
    popup->view()->emit(GetStarView::COLLECT_EVENT);
    // The second event comes before any time has passed, and must neither send another request nor
    // hide the popup twice.
    popup->view()->emit(GetStarView::COLLECT_EVENT);
    advance(50);
    EXPECT_EQ(server->paths, std::vector<std::string>{"/inbox/collectRequest"});
    EXPECT_EQ(diary->read(), "hide-view ");
    EXPECT_NE(texts(*popup).find("50,000|"), std::string::npos);
}

TEST_F(GeneralPopupsTest, ANewStatusGreetsLoyalPlayersByName) {
    // Loyalty decides only about a first status: the third player is loyal too, but gets
    // "status_update".
    const struct {
        bool isFirst, isLoyal;
        std::string_view reason;
    } cases[] = {
        {true, true, "old_user_first_status"}, {true, false, "new_user_first_status"}, {false, true, "status_update"}};
    for (const auto& c : cases) {
        model->createdBeforeSs = c.isLoyal;
        diary->tracked.clear();
        const PopupOpening opening{"status-get-popup", StatusGetPopupParamsVO{c.isFirst, "payment"},
                                   make<clips::Bundle>()};
        const auto popup = openHeard<StatusGetMediator>(opening);
        EXPECT_NE(diary->tracked.find(R"("opening_reason":")" + std::string(c.reason)), std::string::npos)
            << diary->tracked;
        popup->view()->emit(StatusGetView::SEE_NEW_BONUSES_BUTTON_CLICK_EVENT);
        EXPECT_EQ(popups->read() + diary->read(), "status-info-popup hide-view ");
        // Leaving through this button leads on to another popup and must not be tracked as a
        // close.
        EXPECT_EQ(diary->tracked.find("status_get_popup_close"), std::string::npos);
    }
}

}  // namespace
}  // namespace poker::generalPopupsTest
