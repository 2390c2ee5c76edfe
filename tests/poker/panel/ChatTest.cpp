/*
 * Checks the chat in two parts: how an entry becomes a line of marked-up text, and how the large
 * chat view closes. A mediator that notes messages instead of sending them is shared by the view
 * and the test, so what the user said can be read from it. The temporary model tells whether
 * balloons are held back while the view is there.
 */
#include "poker/model/TempModel.h"
#include "poker/panel/PanelWorld.h"
#include "poker/panel/chat/ChatAndDealerViewForMobileResize.h"
#include "poker/table/hand/TableLogEntity.h"

namespace poker::chatTest {
namespace {

struct HeardChat : ChatWithDealerMediator {
    void sendMessage(const std::string& message) override { said += message + ";"; }
    std::string said;
};

struct ChatTest : PanelWorld {
    ChatTest() {
        addTexture("game/resize_chat/speech", 180, 84, 0xFFFFFFFF);
        chat->setChatInputEnabled(true);
    }
    const Ref<HeardChat> chat = make<HeardChat>();
};

TEST_F(ChatTest, MakesALineOfWhatWasSaidAndWon) {
    inject<IServerTimeModel>()->setServerTime(1000);
    // The ban ends 7501 seconds after the server time set above. The line shows this as 2h 05m:
    // the minutes have two digits and the odd second is dropped.
    inject<DataModel>()->banChatTime = 1000 + 2 * 3600 + 5 * 60 + 1;
    const auto said = [](const char* name, const char* message, bool isVip) {
        return std::make_shared<const ChatEntryVO>(ChatEntryVO{"7", name, message, isVip});
    };
    const auto won = [](const Cards& cards, const Text& combination) {
        return std::make_shared<const PlayerWon>(PlayerWon{"Ann", 2500, cards, combination});
    };
    // A missing name is replaced by the user id, here 7. Markup in a message is escaped, and "{0}"
    // stays as typed instead of being taken for a placeholder. In the last case the ten, written
    // "Td", is shown as 10.
    const std::pair<ChatWithDealerMessageList::Entry, const char*> cases[] = {
        {said("Ann", "Hi", true), "<font color='#f6a8ff'><b>Ann:</b> Hi</font>"},
        {said("", "<b>{0}", false), "<font color='#f59000'><b>7:</b> &lt;b&gt;{0}</font>"},
        {BanChatEntryVO(), "<font color='#FF0000'><b>Admin:</b> Chatting is prohibited!<br>Time left: 2h 05m</font>"},
        {won({}, {}), "<font color='#09b518'><b>Dealer:</b> Ann won $2,500.</font>"},
        {won({"As", "Td"}, "One Pair"),
         "<font color='#09b518'><b>Dealer:</b> Ann won $2,500 with One Pair: <font color='#09b518' "
         "face='Arial'>A♠</font>,"
         "<font color='#09b518' face='Arial'>10♦</font>.</font>"}};
    for (const auto& [entry, line] : cases) {
        chat->add(entry);
        EXPECT_EQ(chat->messages().back(), line);
    }
}

TEST_F(ChatTest, TheLargeChatGoesOnceSomethingWasSaid) {
    using View = ChatAndDealerViewForMobileResize;
    const std::string smile = inject<UrlFactory>()->getSmileImageUrl("smile3");
    const struct {
        std::function<void(View&)> act;
        // An empty text, the BACK button, the closing event and the end of the mediator close the
        // view with nothing said. Two quick taps on a phrase send it once. The smile's image must
        // be delivered before the tap. The case that frees the shared chat stands last, as the
        // others still need it.
        const char* said;
    } cases[] = {{[](View& view) { findSeen<MTextInput>({}, view)->emit(kit::ENTER); }, ""},
                 {[](View& view) {
                      findSeen<MTextInput>({}, view)->setText("Hello");
                      button("SEND", view)->trigger();
                  },
                  "Hello;"},
                 {[](View& view) {
                      findSeen<MTextInput>({}, view)->setText("Hello");
                      button("BACK", view)->trigger();
                  },
                  ""},
                 {[this](View&) { tap(90, 9 + 88 * 5 + 40), tap(90, 9 + 88 * 5 + 40); }, "Why did I fold?;"},
                 {[&](View&) {
                      loader->answer(smile, make<gpu::Bitmap>(60, 60, 0xFFFFC000));
                      advance(20);
                      tap(960 - 200 + 25 + 30, 10 + 5 + 72 + 30);
                  },
                  "smile3;"},
                 {[this](View&) { chat->emit(ChatWithDealerMediator::CLOSE_VIEW); }, ""},
                 {[this](View&) { chat->free(); }, ""}};
    for (const auto& [act, said] : cases) {
        // Only a weak pointer is kept, so the view lives as long as the program itself holds it,
        // and expired() below proves that closing lets go of it.
        const std::weak_ptr<View> view = make<View>(chat);
        advance(100);
        EXPECT_TRUE(inject<TempModel>()->disableBalloons);
        // The pointer returned by lock() lasts until act() has returned, so the view cannot vanish
        // in the middle of the action that closes it.
        act(*view.lock());
        advance(300);
        EXPECT_EQ(std::exchange(chat->said, {}), said);
        EXPECT_TRUE(view.expired());
        EXPECT_FALSE(inject<TempModel>()->disableBalloons);
    }
}

}  // namespace
}  // namespace poker::chatTest
