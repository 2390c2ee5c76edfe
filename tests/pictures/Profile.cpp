// Choosing a table, its felt, and who a player is.
#include "PopupPages.h"
#include "platform/net/Server.h"
#include "poker/entry/tables/HoldemTablesMediator.h"
#include "poker/profile/design/ChangeTableMediator.h"
#include "poker/profile/user/UserProfileEnterNameViewForMobile.h"
#include "poker/profile/user/UserProfileMediator.h"
#include "poker/table/kinds/Managers.h"

namespace {

using namespace poker;

// With its own purse and proposal.
struct TablesFor : HoldemTablesMediator {
    // The purse and the table are only stored here. The mediators are all made before they are
    // handed to the pages, so writing to the shared models at this point would leave the last
    // one's values for all three.
    TablesFor(double ownChips, TableOptionsVO proposedTable)
        : HoldemTablesMediator({}), chips(ownChips), table(proposedTable) {}
    void initialize() override {
        // Written just before the base class initializes, so that it finds this popup's values in
        // the shared models and not those of its neighbour.
        inject<DataModel>()->chips = chips;
        inject<PokerModel>()->holdemTable = table;
        HoldemTablesMediator::initialize();
    }
    const double chips;
    const TableOptionsVO table;
};

Ref<display::DisplayObject> drawTables(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    // Takes the managers from the data model, so the login data must have been processed first.
    inject<Managers>()->initialize(inject<DataModel>()->managerVOs, inject<IDataModelReader>());
    // A small purse, a huge one, and one of 1000 chips whose proposed table starts with 50000.
    return pictures::pagesOf(setting, {make<TablesFor>(300, TableOptionsVO{2, 0, 9, false}),
                                       make<TablesFor>(1e9, TableOptionsVO{400, 0, 5, true}),
                                       make<TablesFor>(1000, TableOptionsVO{50000, 0, 9, true})});
}

// The profiles of the user, of a friend and of a stranger, then the two other tabs of the first two.
struct Profiles : net::Server {
    // Answers with one and the same card, in which just the id and the friendship vary. Any path
    // but the one for the user's own profile counts as a request for somebody else.
    void request(const net::HttpRequest& request, const Ref<Promise<net::HttpAnswer>>& answer) override {
        const auto avatar = inject<UrlFactory>()->getAvatarImageUrl("face_lilly");
        Value card = Value::map({{"first_name", "Maximiliane S."},
                                 {"photo", avatar},
                                 {"country", "DE"},
                                 {"level", 7},
                                 {"points", 3000},
                                 {"likes", 1204},
                                 {"chips", 1048200},
                                 {"max_chips", 31048200},
                                 {"biggest_win", 820000},
                                 {"hands_played", 12480},
                                 {"win_ratio", 45},
                                 {"last_wins", Value::map({{"average_win", 48200}})},
                                 {"max_bb", 2000},
                                 {"best_hand", Value::list({"Ah", "Ad", "Ac", "Kh", "Ks"})},
                                 {"hand_id", 7},
                                 {"tournaments_won", 12},
                                 {"friends_count", 31},
                                 {"created", 1.4e9},
                                 {"bracelets", 3},
                                 {"goldbars", 4},
                                 {"display_bracelets", true},
                                 {"status_points", 3500},
                                 {"vipExpiration", 9e9},
                                 {"vipNextBonus", 4000}});
        const bool isOwn = request.path == "/user/getUser";
        // The own card carries the id the game knows, or an empty one if it has none. All others
        // carry 7, whichever profile was asked for.
        card.set("userId", isOwn ? inject<DataModel>()->userId().value_or("") : "7");
        // Odd requests for others give a friend, even ones a stranger. The popups below ask for 7,
        // 8, 7, 8 in turn, so 7 comes out as the friend and 8 as the stranger. Changing their
        // order, or adding another request, shifts who is who. The counter does not move for the
        // own profile.
        if (!isOwn) card.set("isFriend", ++asked % 2 == 1).set("nextSend", 5);
        const Value response = Value::map({{"profiles", Value::list({card})}});
        answer->complete({200, Value::map({{"success", true}, {"response", response}}).write()});
    }
    void connected(int, const Ref<net::Peer>&) override {}
    int asked = 0;
};

Ref<display::DisplayObject> drawProfile(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    // Takes over the host after startWithCatalogue has served its stub there, and before the
    // mediators are made, so that this server can answer them.
    net::serve("poker.invalid", make<Profiles>());
    std::vector<Ref<PopupMediator>> popups;
    for (const auto& [id, tab] :
         std::vector<std::pair<const char*, int>>{{"", 0}, {"7", 0}, {"8", 0}, {"", 1}, {"7", 1}, {"", 2}, {"8", 2}}) {
        popups.push_back(make<UserProfileMediator>(make<UsersProfileStartInfoVO>(id, "table")));
        const auto view = std::static_pointer_cast<UserProfileView>(popups.back()->view());
        // Waits so that the profile can arrive before its tab is chosen. The tab is copied into
        // the closure, as the list it comes from is gone when the timer fires. The tab frame is
        // found by its type among the descendants.
        loop::after(200, base::later([view, index = tab] {
                        for (const auto& object : view->descendants())
                            if (const auto tabs = std::dynamic_pointer_cast<TabFrame>(object))
                                tabs->setTabByIndex(index);
                    }));
    }
    return pictures::pagesOf(setting, popups);
}

// Locked, open, and with another design in the middle.
Ref<display::DisplayObject> drawDesigns(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    std::vector<Ref<PopupMediator>> popups;
    for (int i = 0; i < 3; ++i) {
        popups.push_back(make<ChangeTableMediator>(ChangeTableVO{}));
        const auto view = std::static_pointer_cast<ChangeTableView>(popups.back()->view());
        // The number is captured by value, so each timer acts on its own popup: 0 is locked, 1 is
        // open, 2 is open and moves on to the next design.
        loop::after(100, base::later([view, i] {
                        view->setWaitingAnimation(false);
                        view->setLock(i == 0, false);
                        if (i == 2) view->next();
                    }));
    }
    return pictures::pagesOf(setting, popups);
}

Ref<display::DisplayObject> drawRename(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    // The view is made by the timer and not added to the container returned below, which stays
    // empty as far as this function goes. It is therefore made after the container has been handed
    // over.
    loop::after(50, base::later([] { make<UserProfileEnterNameViewForMobile>(8, Handler()); }));
    return make<display::Container>();
}

const pictures::Picture RENAME{"rename", drawRename};
const pictures::Picture PROFILE{"profile", drawProfile};
const pictures::Picture DESIGNS{"change-table", drawDesigns};
const pictures::Picture TABLES{"holdem-tables", drawTables};

}  // namespace
