// The player's friends: their lists, and what they send each other.
#include "PopupPages.h"
#include "platform/net/Server.h"
#include "poker/assets/UrlFactory.h"
#include "poker/social/UserSNInfoModel.h"
#include "poker/social/friends/AddToFriendPopups.h"
#include "poker/social/friends/FriendsPopup.h"
#include "poker/social/friends/InvitationPopup.h"
#include "poker/social/friends/PlayWithFriendsPopup.h"
#include "poker/strings/Strings.h"

namespace {

using namespace poker;

// Against this small clock even a recent day lies below zero: Jens, 20 days away, gets 1000 - 20 *
// 86400 = -1727000 as his last game.
constexpr double NOW = 1000, DAY = 86400;  // the catalogue's time

std::string photo() { return inject<UrlFactory>()->getAvatarImageUrl("face_lilly"); }

// At tables, in the lobby, away, and one who only asks.
struct FriendsServer : net::Server {
    // One row of the table below. The level does more than show a number: above 10 it also brings
    // a photo and a gift that can be sent at once, see record().
    struct Friend {
        std::string name, type, manager;
        double chips, level;
        bool isOnline;
        double daysAgo;
        bool isVip;
        int status;
    };
    // The six cover the cases the list tells apart: with and without a manager, online and away,
    // VIP or not, and Piotr alone with status 2. Katharina and Piotr share chips and level, so
    // neither number orders the two.
    const std::vector<Friend> friends{{"Maximilian-Alexander", "fb", "cash_9_15_50000", 1250000, 112, true, 0, true, 1},
                                      {"Ann", "yg", "cash_5_15_2", 84500, 7, true, 0, false, 1},
                                      {"Olga", "fb", "", 912000, 31, true, 0, false, 1},
                                      {"Jens", "yg", "", 500, 2, false, 20, false, 1},
                                      {"Katharina", "fb", "", 23000, 18, false, 1, true, 1},
                                      {"Piotr", "yg", "", 23000, 18, false, 0, false, 2}};
    // Read when a request comes in, so it may still be set after start() has put the server in
    // place.
    bool isEmpty = false;

    // Writes a friend as the server's answer has it. Ann at level 7 gets nextSend 1001, one second
    // ahead of the clock, while Olga at 31 gets 0, which is already past. The croupier is filled
    // in just when there is a manager, so the two fields agree.
    static Value record(const Friend& f) {
        const Value profile = Value::map({{"first_name", f.name},
                                          {"photo", f.level > 10 ? photo() : ""},
                                          {"chips", f.chips},
                                          {"level", f.level},
                                          {"croupier", f.manager.empty() ? "" : "c1"},
                                          {"manager", f.manager},
                                          {"online", f.isOnline},
                                          {"last_game", NOW - f.daysAgo * DAY},
                                          {"lastlog", NOW - f.daysAgo * DAY},
                                          {"croupiers_user", 4},
                                          {"nextSend", f.level > 10 ? 0 : NOW + 1},
                                          {"sitin_allowed", true},
                                          {"payload", Value::map({{"vipExpiration", f.isVip ? NOW + 1 : 0}})}});
        // The name serves as the user id too, so two friends with the same name would share one
        // id.
        return Value::map({{"userId", f.name}, {"status", f.status}, {"type", f.type}, {"profile", profile}});
    }
    // Gives the same answer whatever is asked: the request is not looked at, and the promise is
    // completed before the call returns. With isEmpty set, both the page count and the list say
    // there is nobody.
    void request(const net::HttpRequest&, const Ref<Promise<net::HttpAnswer>>& answer) override {
        Value profiles = Value::list();
        if (!isEmpty)
            for (const Friend& f : friends) profiles.add(record(f));
        const Value response = Value::map({{"pages", isEmpty ? 0 : 1}, {"profiles", profiles}});
        answer->complete({200, Value::map({{"success", true}, {"response", response}}).write()});
    }
    void connected(int, const Ref<net::Peer>&) override {}
};

// The catalogue has to come first, since the managers are built from the managerVOs in its
// DataModel. The server is returned so that a picture can still change what it answers.
Ref<FriendsServer> start(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    inject<Managers>()->initialize(inject<DataModel>()->managerVOs, inject<IDataModelReader>());
    const auto server = make<FriendsServer>();
    net::serve("poker.invalid", server);
    return server;
}

using Act = void (*)(FriendsPopupView&);  // what the player does when the list is there

// The list arrives as a server's answer and not with the popup, so the act waits on a timer of its
// own. The lambda holds the view by Ref, which keeps it alive until the timer fires.
Ref<PopupMediator> friendsPopup(Act act) {
    const auto popup = make<FriendsPopupMediator>(FriendsPopupParamsVO{});
    const auto view = std::static_pointer_cast<FriendsPopupView>(popup->view());
    loop::after(150, base::later([view, act] { act(*view); }));
    return popup;
}

// Asks for a vertical position of 10000, far beyond what six friends fill, and gives no number for
// the horizontal one.
void showRequests(FriendsPopupView& view) { view.friendsListView->list->scrollTo(NAN, 1e4, 0); }
void clearUp(FriendsPopupView& view) { view.friendsListView->deleteFriendsCheck->trigger(); }
// Tabs count from zero, so this is the second one.
void showGifts(FriendsPopupView& view) { view.tabFrame->setTabByIndex(1); }

// Scrolls first, then presses the first visible button whose label is the string table's text for
// "invite". Comparing with the table rather than an English word lets the search work in each
// locale. If no button matches, nothing is pressed.
void invite(FriendsPopupView& view) {
    showRequests(view);
    for (const auto& object : view.friendsListView->list->descendants())
        if (const auto button = std::dynamic_pointer_cast<MButton>(object);
            button && button->visible() && button->label() == Strings::getString("invite"))
            return button->trigger();
}

// The gifts tab is opened first, as the button belongs to the view on that tab.
void sendAll(FriendsPopupView& view) {
    showGifts(view);
    view.sendGiftFriendListView->sendFreeSpinsToAllButton->trigger();
}

// Five popups share one server, each with its own view and timer, so an act in one page does not
// move the list of another. start() must come before them, for their mediators use what it sets
// up.
Ref<display::DisplayObject> drawFriends(const pictures::Setting& setting) {
    start(setting);
    return pictures::pagesOf(setting, {friendsPopup([](FriendsPopupView&) {}), friendsPopup(invite),
                                       friendsPopup(clearUp), friendsPopup(showGifts), friendsPopup(sendAll)});
}

// The flag is set before either popup is made, so no request can still be answered with the six
// friends.
Ref<display::DisplayObject> drawNoFriends(const pictures::Setting& setting) {
    start(setting)->isEmpty = true;
    return pictures::pagesOf(setting, {friendsPopup([](FriendsPopupView&) {}), friendsPopup(showGifts)});
}

// Two friends of the social network do not play yet.
Ref<display::DisplayObject> drawPlayWithFriends(const pictures::Setting& setting) {
    start(setting);
    // Both models get the friend under the same id, once with name and photo and once as a friend.
    for (const std::string name : {"Benedikt", "Zoe"}) {
        const auto user = std::make_shared<UserSNInfoVO>();
        user->uid = user->first_name = name, user->photo_medium_url = photo();
        inject<UserSNInfoModel>()->addUser(user);
        inject<FriendsModel>()->addFriend(name, false);
    }
    // Two mediators for the same popup, since one view has just one scroll position: the upper
    // stays at the start and the lower goes to the end.
    const auto upper = make<PlayWithFriendsPopupMediator>(), lower = make<PlayWithFriendsPopupMediator>();
    const auto view = std::static_pointer_cast<PlayWithFriendsPopupView>(lower->view());
    loop::after(150, base::later([view] { view->list->scrollTo(NAN, 1e4, 0); }));
    return pictures::pagesOf(setting, {upper, lower});
}

// Expires at 1001, one second after the catalogue's time, so the player still counts as VIP. Here
// the expiry lies beside the name, while record() puts it into a nested payload.
Value player(const std::string& name) {
    return Value::map({{"first_name", name}, {"photo", photo()}, {"vipExpiration", NOW + 1}});
}

Ref<display::DisplayObject> drawInvitation(const pictures::Setting& setting) {
    start(setting);
    std::vector<Ref<PopupMediator>> popups;
    // Spelling out the pair in the first element settles the type of the list, so the second needs
    // braces alone.
    for (const auto& [name, table] : {std::pair{"Maximilian-Alexander", "cash_9_15_50000"}, {"Ann", ""}}) {
        const auto invitation = std::make_shared<ZrInvitePubActionVO>();
        invitation->manager = table, invitation->croupiers_user = 3, invitation->payload = player(name);
        popups.push_back(
            make<InvitationMediator>(InvitationPopupParamsVO{make<Invitation>(*inject<PokerModel>(), invitation)}));
    }
    return pictures::pagesOf(setting, popups);
}

// The two sides of a friendship: someone asks the player, and someone has accepted. Both messages
// carry the other person in the payload.
Ref<display::DisplayObject> drawRequests(const pictures::Setting& setting) {
    start(setting);
    inject<DataModel>()->firstName = "Maximiliane S.";
    const auto request = std::make_shared<ZrInviteConfirmPubActionVO>();
    request->payload = player("Maximilian-Alexander");
    const auto accepted = std::make_shared<ZrSysNotificationPubActionVO>();
    accepted->payload = player("Katharina");
    return pictures::pagesOf(setting, {make<AddToFriendConfirmationMediator>(AddToFriendPopupsParamsVO{
                                           std::make_shared<AddToFriendsInvitation>(request)}),
                                       make<AddToFriendCompleteMediator>(AddToFriendCompletePopupsParamsVO{
                                           std::make_shared<AddToFriendsInvitationComplete>(accepted)})});
}

// Each pairs a picture's name with the function that draws it. The functions share no set-up, so
// each calls start() itself and can be drawn alone or in another order.
const pictures::Picture FRIENDS{"friends", drawFriends}, NO_FRIENDS{"friends-empty", drawNoFriends},
    PLAY{"play-with-friends", drawPlayWithFriends}, INVITATION{"table-invitation", drawInvitation},
    REQUESTS{"friend-requests", drawRequests};

}  // namespace
