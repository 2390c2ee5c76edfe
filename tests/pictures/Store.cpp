// The store's popups, each on a screen of its own, with the local backend's catalogue.
#include "Game.h"
#include "platform/files/Files.h"
#include "platform/kit/ScrollContainer.h"
#include "platform/net/Server.h"
#include "poker/popups/PopupTypes.h"
#include "poker/server/WireServer.h"
#include "poker/server/answers/ServerAnswerProcessor.h"
#include "poker/shell/Context.h"
#include "poker/store/complete/BuyCompleteMediator.h"
#include "poker/store/freechips/FreeChipsMediator.h"
#include "poker/store/menu/BuyChipsMediator.h"
#include "poker/store/promo/PromoMediator.h"
#include "poker/toolkit/format/Scale.h"
#include "poker/tracking/Tracker.h"

namespace {

using namespace poker;

struct Server : net::Server {
    void request(const net::HttpRequest&, const Ref<Promise<net::HttpAnswer>>& answer) override {
        answer->complete({200, R"({"success":true})"});
    }
    void connected(int, const Ref<net::Peer>&) override {}
};

// A popup that has arrived, over a dark room.
struct Page : kit::Control {
    explicit Page(Ref<PopupMediator> shown) : mediator(std::move(shown)) {}
    void initialize() override {
        const auto view = std::dynamic_pointer_cast<BasePopupView>(mediator->view());
        addChild(make<display::Quad>(width(), height(), 0x0C0A18));
        addChild(view);
        setPosition(*view, std::trunc((width() - view->width()) / 2), std::trunc((height() - view->height()) / 2));
        view->completeInitialization();
        view->setWaitingAnimation(false);
    }
    const Ref<PopupMediator> mediator;
};

Value catalogue() {
    return *Value::tryParse(*files::read(files::path(files::Folder::PACKAGE) + "/backend/login.json"));
}

void startStore(const pictures::Setting& setting) {
    pictures::startGame(setting);
    Injector& injector = Context::injector();
    wireServer(injector, Value::map());
    inject<FlashVars>()->merge(Value::map({{"server_main", "http://poker.invalid/"}}));
    net::serve("poker.invalid", make<Server>());
    Tracker::init([] { return std::string("lobby"); });

    const Value login = catalogue();
    Value connected = login["freeChips"][0], invited = login["freeChips"][2];  // they share their content
    connected.set("complete", true);
    invited.set("current_progress", 2);
    inject<ServerAnswerProcessor>()->process(Value::map({{"time", 1000}, {"response", login}}));
    inject<IServerTimeModel>()->setServerTime(1000);
    inject<DataModel>()->statusPoints = 3500;
}

struct Offer {
    std::string_view type;
    std::vector<std::string_view> prices;
};
const Offer OFFERS[] = {{"welcome_offer", {"1101", "1102", "1103"}},
                        {"welcome_sale_x2", {"1111"}},
                        {"welcome_sale_x3", {"1112"}},
                        {"welcome_sale_x5", {"1113"}},
                        {"whale_chips", {"1121"}},
                        {"whale_spins_and_chips", {"1131"}},
                        {"super_sale", {"1123"}}};

Ref<PopupMediator> promo(const Offer& offer) {
    const auto model = inject<DataModel>();
    const auto promo = std::make_shared<PromoVO>();
    promo->type = promo->name = std::string(offer.type);
    promo->expires = 1000 + 7384;
    for (const auto id : offer.prices) promo->priceVOs.push_back(model->getPriceVO(std::stoi(std::string(id))));
    model->superSalePromoVO = promo;
    model->addPromo(promo);
    inject<StoreSystem>()->updatePromos();
    const std::string type = promoPopupType(offer.type);
    return make<PromoMediator>(*std::ranges::find(promoPopups(), type, &PromoPopup::type), PromoPopupParamsVO{"login"});
}

// On a holiday the menu has a picture of its own, a splash and more chips.
Ref<PopupMediator> holidayMenu() {
    const auto model = inject<DataModel>();
    const auto look = std::make_shared<CustomizationVO>();
    look->customBuyMenuId = "wanted", look->buyMenuLabel = true, look->buyMenuLabelId = "";
    model->customizationVO = look;
    const auto event = std::make_shared<DailyEventVO>();
    event->profit = 20, event->statusProfit = 50;
    model->dailyEventVO = event;
    return make<BuyChipsMediator>(BuyChipsPopupParamsVO{true, "auto_login"});
}

Ref<PopupMediator> complete() {
    const auto action = std::make_shared<ZrPaymentCompletePubActionVO>();
    action->payload = Value::map({{"get_chips", 2500000}});
    action->got_status_points = 500;
    return make<BuyCompleteMediator>(BuyCompletePopupParamsVO{action});
}

Ref<display::DisplayObject> draw(const pictures::Setting& setting, const std::vector<Ref<PopupMediator>>& popups) {
    const auto pages = make<kit::ScrollContainer>();
    pages->setWidth(setting.width), pages->setHeight(setting.height);
    double y = 0;
    for (const auto& mediator : popups) {
        const auto page = make<Page>(mediator);
        page->setWidth(setting.width), page->setHeight(setting.height);
        page->setClipRect(display::Rectangle{0, 0, setting.width, setting.height});
        page->setY(std::exchange(y, y + setting.height));
        pages->addChild(page);
    }
    return pages;
}

Ref<display::DisplayObject> drawStore(const pictures::Setting& setting) {
    startStore(setting);
    std::vector<Ref<PopupMediator>> popups{make<BuyChipsMediator>(BuyChipsPopupParamsVO{true, "auto_login"}),
                                           complete(), make<FreeChipsMediator>()};
    for (const Offer& offer : OFFERS) popups.push_back(promo(offer));
    return draw(setting, popups);
}

Ref<display::DisplayObject> drawHoliday(const pictures::Setting& setting) {
    startStore(setting);
    return draw(setting, {holidayMenu()});
}

const pictures::Picture STORE{"store", drawStore}, HOLIDAY{"store-holiday", drawHoliday};

}  // namespace
