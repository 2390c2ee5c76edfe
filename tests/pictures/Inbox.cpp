// The inbox, the gifts at the table and the avatar shop, as the server fills them.
#include "PopupPages.h"
#include "platform/net/Server.h"
#include "poker/inbox/InboxMediator.h"
#include "poker/inbox/gifts/GiftsMediator.h"
#include "poker/profile/avatars/ChangeAvatarMediator.h"
#include "poker/server/answers/ServerAnswerProcessor.h"

namespace {

using namespace poker;

// Shows the inbox, gift and avatar popups with answers from a server inside the process. Each
// drawing function calls start first, which maps the services, serves an Inbox and connects the
// answer processor; then it sets the DataModel, makes the mediators and hands them to pagesOf.
// Tabs and scroll positions are changed by timers, after the popups have been made. The requests
// below cover the kinds of row, with collect_gift twice: once as chips with a photo, once as spins
// without.
constexpr std::string_view REQUESTS = R"([
{"id":"1","userId":"me","type":"collect_gift","attributes":{"amount":100,"product":"chips","payload":{"id":"7",
 "photo":"$PHOTO","vipExpiration":9000000000}}},
{"id":"2","userId":"me","type":"collect_dayli_bonus","attributes":{"amount":5,"product":"spins"}},
{"id":"3","userId":"me","type":"share_system","attributes":{"amount":2500,"product":"chips","action":"hand_id",
 "userdata":{"hand_id":7},"event_pub":{"image":"card_full_house.png"}}},
{"id":"4","userId":"me","type":"collect_gift","attributes":{"amount":1,"product":"spins","payload":{"id":"8"}}},
{"id":"5","userId":"me","type":"leaderboard","attributes":{"amount":100000,"product":"chips","place":1}},
{"id":"6","userId":"me","type":"velto_user_gift","attributes":{"amount":3,"product":"vip"}},
{"id":"7","userId":"me","type":"bonus_autorecharge","attributes":{"amount":1500,"product":"chips"}},
{"id":"8","userId":"me","type":"confirm_you","attributes":{"payload":{"id":"7"}}},
{"id":"9","userId":"me","type":"collect_freespins","attributes":{"amount":1,"product":"spins"}}])";

struct Inbox : net::Server {
    explicit Inbox(bool isFull) : requests(isFull ? REQUESTS : "[]") {
        const std::string_view photo = "$PHOTO";
        // Only the full list holds the mark. In "[]" find would give npos, and replace would throw
        // out_of_range.
        if (isFull)
            requests.replace(requests.find(photo), photo.size(), inject<UrlFactory>()->getAvatarImageUrl("face_lilly"));
    }
    // Answers at once, with status 200 and success. A path that is neither of the two below gets
    // an empty map as its response, so other calls complete too.
    void request(const net::HttpRequest& request, const Ref<Promise<net::HttpAnswer>>& answer) override {
        Value response = Value::map();
        if (request.path == "/inbox/getAllRequests") response.set("requests", *Value::tryParse(requests));
        // The profile has id 7, the same as the sender in the payload of requests 1 and 8.
        if (request.path == "/friendsV2/getFriendProfiles")
            response = *Value::tryParse(R"({"pages":1,"profiles":[{"userId":"7","profile":{"nextSend":5}}]})");
        answer->complete({200, Value::map({{"success", true}, {"response", response}}).write()});
    }
    void connected(int, const Ref<net::Peer>&) override {}
    std::string requests;
};

void start(const pictures::Setting& setting, bool isFull) {
    pictures::startWithCatalogue(setting, [](Value& login) {
        Value bonus = login["bonuses"]["daily_bonus"];  // they share their content
        bonus.set("step", 3);
    });
    // Made after startWithCatalogue, because the constructor of a full Inbox injects the
    // UrlFactory.
    net::serve("poker.invalid", make<Inbox>(isFull));
    inject<ServerConnector>()->dataHandler = on(inject<ServerAnswerProcessor>().get(), &ServerAnswerProcessor::process);
    // The animation step is 3, like the step set in the login's daily bonus above; change both
    // together.
    inject<FlashParamsService>()->setFlashParams(
        Value::map({{std::string(InboxMediator::DAILY_BONUS_ANIMATION_STEP), 3}}));
}

Ref<PopupMediator> inbox(int tab, bool isScrolled = false) {
    const auto popup = make<InboxMediator>();
    const auto view = std::static_pointer_cast<InboxView>(popup->view());
    // The callback holds the view by reference count, so it is still there when the timer fires.
    // Tab and scroll position are left until then, as the popup's content has to exist before it
    // can be moved.
    loop::after(300, base::later([view, tab, isScrolled] {
                    view->tabFrame()->setTabByIndex(tab);
                    for (const auto& object : view->freeGiftsTab()->descendants())
                        if (const auto list = std::dynamic_pointer_cast<MList>(object); list && isScrolled)
                            list->setVerticalScrollPosition(1e6);
                }));
    return popup;
}

Ref<display::DisplayObject> drawInbox(const pictures::Setting& setting) {
    start(setting, true);
    // The price is looked up by its number in the model, so this has to follow start.
    PromoInboxVO offer;
    offer.id = "USA_promo_2015";
    offer.priceVOs = {inject<DataModel>()->getPriceVO(103)};
    inject<DataModel>()->promoInboxVO = std::make_shared<const PromoInboxVO>(offer);
    // The first tab from its top, the same tab scrolled down, and the second tab.
    return pictures::pagesOf(setting, {inbox(0), inbox(0, true), inbox(1)});
}

Ref<display::DisplayObject> drawEmptyInbox(const pictures::Setting& setting) {
    start(setting, false);
    return pictures::pagesOf(setting, {inbox(0)});
}

Ref<display::DisplayObject> drawGifts(const pictures::Setting& setting) {
    start(setting, true);
    // Both popups have the same 1000 chips and the same parameters. They differ only in the tab:
    // the second one is sent to luxury.
    inject<DataModel>()->chips = 1000;
    const auto rich = make<GiftsMediator>(GiftPopupParamsVO{"7", {"1", "7"}});
    const auto poor = make<GiftsMediator>(GiftPopupParamsVO{"7", {"1", "7"}});
    const auto luxury = std::static_pointer_cast<GiftsView>(poor->view());
    // Emitting the view's own event takes the same way as a change of tab from inside the view, so
    // its listeners do the work.
    loop::after(300, base::later([luxury] { luxury->emit(GiftsView::CHANGE_TAB_EVENT, "luxury"); }));
    return pictures::pagesOf(setting, {rich, poor});
}

// Each shelf, and a card that is still locked.
Ref<display::DisplayObject> drawAvatars(const pictures::Setting& setting) {
    start(setting, true);
    // Chips and level are set before the popups are made, so that all three start from the same
    // player.
    inject<DataModel>()->chips = 21500;
    inject<DataModel>()->level = 4;
    std::vector<Ref<PopupMediator>> popups;
    for (int tab = 0; tab < 3; ++tab) {
        popups.push_back(make<ChangeAvatarMediator>());
        const auto view = popups.back()->view();
        loop::after(300, base::later([view, tab] {
                        // The descendants are collected once, before the tab changes, and gone
                        // through twice, so that the tab bars are set before a row moves.
                        const auto all = std::static_pointer_cast<ChangeAvatarView>(view)->descendants();
                        for (const auto& object : all)
                            if (const auto bar = std::dynamic_pointer_cast<MTabBar>(object)) bar->setSelectedIndex(tab);
                        // Tab 0 shows item 0, tab 1 item 3 and tab 2 item 6, so each page stands
                        // at another part of its row.
                        for (const auto& object : all)
                            if (const auto row = std::dynamic_pointer_cast<Carousel>(object)) row->showItem(3 * tab);
                    }));
    }
    return pictures::pagesOf(setting, popups);
}

const pictures::Picture INBOX{"inbox", drawInbox}, EMPTY_INBOX{"inbox-empty", drawEmptyInbox},
    GIFTS{"table-gifts", drawGifts}, AVATARS{"avatar-shop", drawAvatars};

}  // namespace
