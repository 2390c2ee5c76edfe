/*
 * Feeds the friend popups with profiles from a simulated server and compares what a player could
 * read and press. A test describes its friends as Friend records, serve() turns them into the
 * server's answer, and a popup then loads it; rows() reads the visible list back as text. Presses
 * are checked through the requests, the join callback or the session model. The clock is set to
 * 1e6 seconds and two cash tables exist, which fixes the relative times, blinds and seats in the
 * expected texts.
 */
#include "SlowLoader.h"
#include "poker/popups/PopupWorld.h"
#include "poker/social/FriendsModel.h"
#include "poker/social/UserSNInfoModel.h"
#include "poker/social/friends/AddToFriendPopups.h"
#include "poker/social/friends/FriendsPopup.h"
#include "poker/social/friends/InvitationPopup.h"
#include "poker/social/friends/PlayWithFriendsPopup.h"
#include "poker/table/kinds/Managers.h"
#include "poker/toolkit/controls/BaseListItem.h"

namespace poker::friendsPopupsTest {
namespace {

// At a table, in the lobby, away, and one who only asks.
struct Friend {
    // Tests fill this with designated initializers, so they must name the fields in the order
    // declared here.
    std::string name;
    std::string_view type = "yg";
    // Empty means not at a table; otherwise serve() also gives the friend the croupier "c1".
    std::string manager = "";
    bool isOnline = false;
    // In seconds on the server's clock, which stands at 1e6. The default is therefore "now", and a
    // list shows it as "1 minute ago".
    double lastlog = 1e6;
    // 1 is a settled friendship, 2 a request received and 3 a request sent.
    int status = 1;
    // vip and nextSend are moments on the same clock: 2e6 lies ahead, so the membership still runs
    // or the next gift must wait, while 0 is long past.
    double chips = 500, vip = 0, nextSend = 0;
};

struct FriendsPopupsTest : PopupWorld {
    struct Requests : ISendRequestsService {
        void sendRequests(const std::vector<std::string>& ids, const std::string&, const std::string&) override {
            for (const std::string& id : ids) sent += id + " ";
        }
        std::string sent;
    };
    // Remembers what was asked of each path.
    struct Server : HttpServer {
        void request(const net::HttpRequest& request, const Ref<Promise<net::HttpAnswer>>& promise) override {
            HttpServer::request(request, promise);
            // A later request to the same path replaces the earlier one, so repeats have to be
            // counted in the server's list of paths.
            asked[request.path] = params();
        }
        std::map<std::string, Value> asked;
    };
    struct Join : Object {
        void join(const std::string& manager, const std::string& croupier) { to = manager + "/" + croupier; }
        std::string to;
    };

    FriendsPopupsTest() {
        injector->map<ISendRequestsService>(requests);
        // The fixture's own server takes the place of the inherited one, so server->paths and
        // listening->asked speak of the same requests.
        server = listening;
        net::serve("poker.invalid", server);
        Records<ManagerVO> tables;
        // Makes "cash100" and "cash2000" with nine seats each. Any other manager, such as "sng",
        // is unknown here, and its blinds and players appear as dashes.
        for (const double blind : {100, 2000}) {
            const auto table = std::make_shared<ManagerVO>();
            table->id = "cash" + std::to_string(int(blind)), table->bigBlind = blind, table->numSeats = 9;
            tables.push_back(table);
        }
        inject<IServerTimeModel>()->setServerTime(1e6);
        inject<Managers>()->initialize(tables, inject<IDataModelReader>());
    }

    // Changes only what the server will answer. A popup already open shows it after its next load,
    // so a test must trigger one or wait for it.
    void serve(const std::vector<Friend>& friends) {
        Value profiles = Value::list();
        for (const Friend& f : friends) {
            const Value profile = Value::map({{"first_name", f.name},
                                              {"chips", f.chips},
                                              {"level", 7},
                                              {"croupier", f.manager.empty() ? "" : "c1"},
                                              {"manager", f.manager},
                                              {"online", f.isOnline},
                                              {"last_game", f.lastlog},
                                              {"lastlog", f.lastlog},
                                              {"croupiers_user", 4},
                                              {"nextSend", f.nextSend},
                                              {"socId", "soc" + f.name},
                                              {"sitin_allowed", true},
                                              {"payload", Value::map({{"vipExpiration", f.vip}})}});
            profiles.add(
                Value::map({{"userId", "id" + f.name}, {"status", f.status}, {"type", f.type}, {"profile", profile}}));
        }
        const Value response = Value::map({{"pages", 1}, {"profiles", profiles}});
        server->answer = Value::map({{"success", true}, {"response", response}}).write();
    }
    // From the top to the bottom, with all that can be read and pressed.
    std::string rows() const {
        // The map sorts by vertical position, since the order in which rows are found need not be
        // the order on screen.
        std::map<double, std::string> lines;
        for (const auto& row : find<BaseListItem>()) {
            // Rows scrolled out of the window are left out too, so a long list has to be scrolled
            // before its end can be checked.
            if (!isSeen(*row)) continue;
            std::string& line = lines[row->getBounds(nullptr).y];
            for (const auto& part : row->descendants()) {
                const auto label = std::dynamic_pointer_cast<kit::Label>(part);
                const auto button = std::dynamic_pointer_cast<MButton>(part);
                const std::string text = label ? label->text() : button ? "[" + button->label() + "]" : "";
                // Buttons without a label would read "[]" and are dropped. Every part is followed
                // by a space, which is why expected lines end in one.
                if (!text.empty() && text != "[]" && isSeen(*part)) line += text + " ";
            }
        }
        std::string all;
        for (const auto& [y, line] : lines) all += line + "\n";
        return all;
    }
    // Takes the first word of each line, so it works for names without spaces and while no notice
    // with a line break stands in the list.
    std::string names() const {
        std::string names;
        std::istringstream lines(rows());
        for (std::string line; std::getline(lines, line);) names += line.substr(0, line.find(' ')) + " ";
        return names;
    }
    // None when nobody has asked.
    Value asked(std::string_view path, std::string_view field) {
        // Gives the request time to arrive before the record is read.
        advance(50);
        return listening->asked[std::string(path)][field];
    }
    void openFriends() {
        open<FriendsPopupMediator>(FriendsPopupParamsVO{on(table.get(), &Join::join)});
        advance(500);
    }

    Ref<Server> listening = make<Server>();
    Ref<Requests> requests = make<Requests>();
    Ref<Join> table = make<Join>();
};

TEST_F(FriendsPopupsTest, EachRowOffersWhatCanBeDone) {
    serve({{.name = "Asks", .status = 2},
           {.name = "Yesterday", .lastlog = 1e6 - 86400},
           {.name = "Lobby", .isOnline = true},
           {.name = "Maximilian-Alexander", .manager = "cash100", .isOnline = true, .chips = 1250000},
           {.name = "Tournament", .manager = "sng", .isOnline = true}});
    openFriends();
    // The long name is cut after twelve characters and 1250000 becomes 1.2M. The small blind is
    // half the big one, and the players are the served 4 out of the table's 9 seats. "Asks" is
    // missing because its row lies below the window.
    EXPECT_EQ(rows(),
              "Maximilian-A… 1.2M lvl. 7 Blinds: 50 / 100 Players: 4 / 9 [Join] \n"
              "Lobby 500 lvl. 7 In lobby \n"
              "Tournament 500 lvl. 7 Blinds: - Players: - [Join] \n"
              "Yesterday 500 lvl. 7 Yesterday [Invite] \n");
    buttons("Join").front()->trigger();
    EXPECT_EQ(table->to, "cash100/c1");
    button("Invite")->trigger();
    EXPECT_EQ(asked("/user/inviteFriendInGame", "friendId"), Value("idYesterday"));
    EXPECT_NE(rows().find("The request\nhas been sent!"), std::string::npos);
    // The notice covers the row for a while; when it goes, the row returns without its Invite
    // button.
    advance(5000);
    EXPECT_NE(rows().find("Yesterday 500 lvl. 7 Yesterday \n"), std::string::npos);
    // Scrolls down to the request, whose row shows nothing but the name.
    find<FriendList>().front()->scrollTo(NAN, 1000, 0);
    advance(50);
    EXPECT_TRUE(rows().ends_with("\nAsks \n"));
    EXPECT_NE(diary->readTracked().find(R"(change_tab{"tab":"FRIENDS")"), std::string::npos);
}

TEST_F(FriendsPopupsTest, FriendsStandInTheirOrder) {
    serve({{.name = "Sent", .status = 3},
           {.name = "Received", .status = 2},
           {.name = "Long", .lastlog = 100},
           {.name = "Short", .lastlog = 900},
           {.name = "Member", .lastlog = 0, .vip = 2e6}});
    openFriends();
    // The member leads although last seen longest ago. Then the more recent visit comes first, 900
    // before 100, and requests follow the friends.
    EXPECT_EQ(names(), "Member Short Long Received ");  // the last one is below the window
    serve({{.name = "Lobby", .isOnline = true},
           {.name = "Cheap", .manager = "cash100", .isOnline = true},
           {.name = "Dear", .manager = "cash2000", .isOnline = true},
           {.name = "Member", .manager = "cash100", .isOnline = true, .vip = 2e6}});
    // The open popup follows the model, so reloading the model is enough to reorder the rows.
    inject<GameFriendsModel>()->updateFriendsData();
    advance(100);
    // Membership outweighs the stakes: Member at the 100 table stands before Dear at 2000. Among
    // the others the higher blind wins, and the lobby comes after the tables.
    EXPECT_EQ(names(), "Member Dear Cheap Lobby ");
}

// The list that comes after an ended friendship is still to be cleared up.
TEST_F(FriendsPopupsTest, ClearsUpTheList) {
    serve({{.name = "Network", .type = "fb", .isOnline = true}, {.name = "Game", .isOnline = true}, {.name = "Other"}});
    openFriends();
    inject<FriendsNotifications>()->initFriendsOnlineCount(2);
    // The check box switches the rows over to their Delete buttons.
    find<kit::Check>().front()->trigger();
    advance(50);
    auto enabled = buttons("Delete");
    std::erase_if(enabled, [](const auto& button) { return !button->isEnabled(); });
    // Three friends but two live buttons: the one of type "fb" cannot be deleted here.
    ASSERT_EQ(enabled.size(), 2u);
    // The shorter list must be in place before the press, because the popup loads again after the
    // deletion.
    serve({{.name = "Network", .type = "fb", .isOnline = true}, {.name = "Other"}});
    enabled.front()->trigger();
    EXPECT_EQ(asked("/friendsV2/delete", "friendId"), Value("idGame"));
    advance(500);
    // The button is still there after the reload, so the list has stayed in its clearing mode.
    EXPECT_NE(rows().find("Other 500 lvl. 7 1 minute ago [Delete]"), std::string::npos) << rows();
    EXPECT_EQ(names(), "Network Other ");
}

TEST_F(FriendsPopupsTest, GiftsGoToOneAndToAll) {
    serve({{.name = "Poor", .type = "fb", .chips = 1},
           {.name = "Rich", .type = "fb", .chips = 900},
           {.name = "Tomorrow", .nextSend = 2e6},
           {.name = "Member", .chips = 0, .vip = 2e6},
           {.name = "Asks", .status = 2}});
    openFriends();
    find<TabFrame>().front()->setTabByIndex(1);
    advance(50);
    // The member is first even with no chips, the others go by chips, and the number before the
    // button is the rank. Tomorrow has no button because the next gift is due at 2e6. The pending
    // request is not listed.
    EXPECT_EQ(rows(), "Member 0 1 [Send] \nRich 900 2 [Send] \nTomorrow 500 3 \nPoor 1 4 [Send] \n");
    // The buttons belong to Member, Rich and Poor, so index 1 is Rich.
    buttons("Send").at(1)->trigger();
    EXPECT_EQ(asked("/gifts/sendGift", "giftId"), Value("free_chips"));
    const auto toAll = button("Send free chips to all");
    ASSERT_TRUE(toAll);
    // Forgets what the single gift may have sent, so the next check sees just the gift to all.
    requests->sent.clear();
    toAll->trigger();
    EXPECT_EQ(asked("/gifts/sendGiftAllFriends", "giftId"), Value("free_chips"));
    // Network requests go to the two friends of type "fb"; the member is reached through the
    // server's call alone.
    EXPECT_EQ(requests->sent, "socRich socPoor ");
    // Waits until the notices have left the rows, as the gift buttons must not come back with
    // them.
    advance(5100);
    EXPECT_EQ(rows(), "Member 0 1 \nRich 900 2 \nTomorrow 500 3 \nPoor 1 4 \n");
    EXPECT_FALSE(button("Send free chips to all"));
}

TEST_F(FriendsPopupsTest, PlaysWithFriendsFromBothWorlds) {
    for (const std::string name : {"Zoe", "Lobby"}) {
        const auto user = std::make_shared<UserSNInfoVO>();
        // "socLobby" is also the socId that serve() gives the friend Lobby, so the two are one
        // person and get one row. Zoe is known to the network alone and has neither chips nor a
        // status.
        user->uid = "soc" + name, user->first_name = name;
        inject<UserSNInfoModel>()->addUser(user);
        inject<FriendsModel>()->addFriend(user->uid, false);
    }
    serve({{.name = "Asks", .status = 2}, {.name = "Lobby", .isOnline = true}, {.name = "Away", .lastlog = 1e6 - 600}});
    open<PlayWithFriendsPopupMediator>();
    advance(500);
    EXPECT_EQ(rows(),
              "Lobby 500 In lobby [Invite] \n"
              "Away 500 10 minutes ago [Invite] \n"
              "Zoe [Invite] \n");
    serve({{.name = "Away", .manager = "cash100", .isOnline = true}, {.name = "New"}});
    // Nobody asks for a reload here; the popup fetches the list again by itself within this time.
    // Rows keep their places: Lobby stays though no longer served, Away gains a Join button, and
    // New is not added.
    advance(10100);  // he keeps his row
    EXPECT_EQ(rows(),
              "Lobby 500 In lobby [Invite] \n"
              "Away 500 Table: 50 / 100 [Join] [Invite] \n"
              "Zoe [Invite] \n");
    button("Join")->trigger();
    const auto session = inject<PokerModel>();
    // Joining goes through the session as an accepted invitation, with the croupier taken from the
    // friend's profile.
    ASSERT_TRUE(session->acceptedInvitation);
    EXPECT_EQ(session->acceptedInvitation->VO()->croupier, "c1");
    const auto popup = opened.back();
    popup->free();
    server->paths.clear();
    // Long enough for the repeated fetch to have come round again, so the silence shows that
    // freeing the popup ended it.
    advance(30000);
    EXPECT_TRUE(server->paths.empty());
}

TEST_F(FriendsPopupsTest, AnOldPhotoThatComesLateIsNotShown) {
    const auto loader = make<SlowLoader>();
    // Mapped before the description asks for a photo, so both requests wait in this loader until
    // the test answers them.
    injector->map<ICoreLoaderFacade>(loader);
    const auto who = make<FriendDescription>();
    const auto latest = make<gpu::Bitmap>(1, 1);
    for (const std::string photo : {"old", "new"}) {
        FriendProfileVO profile;
        profile.photo = photo;
        who->setFriendProfileVO(std::make_shared<const FriendProfileVO>(profile), 0);
    }
    // The answers come in the reverse order of the requests. The late "old" one must not overwrite
    // the photo of the current profile.
    loader->answer("new", latest);
    loader->answer("old", make<gpu::Bitmap>(1, 1));
    EXPECT_EQ(who->photo, latest);
}

TEST_F(FriendsPopupsTest, AnInvitationTellsOfTheTable) {
    const auto vo = std::make_shared<ZrInvitePubActionVO>();
    vo->manager = "cash100", vo->croupier = "c7", vo->croupiers_user = 3;
    vo->payload = Value::map({{"first_name", "Maximilian-Alex"}});
    open<InvitationMediator>(InvitationPopupParamsVO{make<Invitation>(*inject<PokerModel>(), vo)});
    // The stakes and the nine seats come from the table "cash100", the three players from the
    // invitation itself.
    EXPECT_EQ(shownTexts(), "JOIN YOUR FRIEND!|Player:|Maximilian-Al…|Stakes:|50 / 100|Players:|3 / 9|Accept|");
    button("Accept")->trigger();
    EXPECT_EQ(inject<PokerModel>()->acceptedInvitation->VO()->croupier, "c7");
    EXPECT_EQ(diary->read(), "hide-view ");
}

TEST_F(FriendsPopupsTest, AFriendRequestIsAnsweredOnce) {
    const auto vo = std::make_shared<ZrInviteConfirmPubActionVO>();
    vo->giftId = "g5", vo->payload = Value::map({{"first_name", "Maximiliane!"}});
    // One request serves all three rounds and is answered in each, so the guard against a second
    // answer belongs to the popup, not to the request.
    const auto request = AddToFriendPopupsParamsVO{std::make_shared<AddToFriendsInvitation>(vo)};
    struct Case {
        std::string_view button, path;
    };
    // Closing the popup counts as a refusal. Its button is looked up by style name instead of by a
    // label.
    for (const Case& c : {Case{"Accept", "/inbox/collectRequest"}, Case{"No", "/inbox/removeRequest"},
                          Case{"base-popup-view-close-button-2-style", "/inbox/removeRequest"}}) {
        // "No" and the close button use the same path, so without this the third round would count
        // two requests.
        server->paths.clear();
        const auto popup = open<AddToFriendConfirmationMediator>(request);
        EXPECT_EQ(shownTexts(), "HI Guest!|Maximili... wants to add\nyou as a friend!|No|Accept|");
        const auto pressed = button(c.button);
        pressed->trigger();
        pressed->trigger();  // while it leaves
        EXPECT_EQ(asked(c.path, "giftIds"), Value("g5")) << c.button;
        // The record by path would hide a repeat, so the second press is ruled out by counting.
        EXPECT_EQ(std::ranges::count(server->paths, c.path), 1) << c.button;
        EXPECT_EQ(diary->read(), "hide-view ");
        // The view is held beyond the popup's end so that it can be taken off the stage; otherwise
        // its texts and buttons would mix with those of the next round.
        const auto view = popup->view();
        popup->free();
        view->removeFromParent(true);
    }
}

}  // namespace
}  // namespace poker::friendsPopupsTest
