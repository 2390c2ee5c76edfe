/*
 * Starts a game that talks to a stub server instead of a real one, and lays popups out on a column
 * of screen-sized pages. startWithCatalogue has to run before any mediator is made, since it wires
 * the services and feeds the login data through the game's own answer processor. pagesOf then
 * wraps each mediator in a page, which fetches, centres and finishes the view when the page itself
 * is initialized.
 */
#include "PopupPages.h"

#include "Game.h"
#include "platform/files/Files.h"
#include "platform/kit/ScrollContainer.h"
#include "platform/net/Server.h"
#include "poker/core/Context.h"
#include "poker/core/FlashVars.h"
#include "poker/core/screen/Scale.h"
#include "poker/popups/view/BasePopupView.h"
#include "poker/server/WireServer.h"
#include "poker/server/answers/ServerAnswerProcessor.h"
#include "poker/tracking/Tracker.h"

namespace pictures {

using namespace poker;

namespace {

struct Server : net::Server {
    void request(const net::HttpRequest&, const Ref<Promise<net::HttpAnswer>>& answer) override {
        answer->complete({200, R"({"success":true})"});
    }
    void connected(int, const Ref<net::Peer>&) override {}
};

// Holds the mediator as well as its view, so that the mediator lives as long as the page. Its view
// must be a BasePopupView, because the cast result is used at once.
struct Page : kit::Control {
    explicit Page(Ref<PopupMediator> shown) : mediator(std::move(shown)) {}
    void initialize() override {
        const auto view = std::dynamic_pointer_cast<BasePopupView>(mediator->view());
        const auto shade = make<display::Quad>(width(), height(), 0x000000);
        shade->setAlpha(0.5);
        addChild(shade);
        addChild(view);
        setPosition(*view, std::trunc((width() - view->width()) / 2), std::trunc((height() - view->height()) / 2));
        view->completeInitialization();
        view->setWaitingAnimation(false);
    }
    const Ref<PopupMediator> mediator;
};

}  // namespace

void startWithCatalogue(const Setting& setting, const std::function<void(Value&)>& change) {
    startGame(setting);
    wireServer(Context::injector(), Value::map());
    // The same host is served on the next line, so the game's requests end at the stub.
    inject<FlashVars>()->merge(Value::map({{"server_main", "http://poker.invalid/"}}));
    net::serve("poker.invalid", make<Server>());
    Tracker::init([] { return std::string("lobby"); });
    // The file must exist and parse: both results are dereferenced directly.
    Value login = *Value::tryParse(*files::read(files::path(files::Folder::PACKAGE) + "/backend/login.json"));
    if (change) change(login);
    inject<ServerAnswerProcessor>()->process(Value::map({{"time", 1000}, {"response", login}}));
    // The same 1000 as in the answer above. The pictures count their dates from it, such as 1000 +
    // 86400 for one day ahead.
    inject<IServerTimeModel>()->setServerTime(1000);
}

Ref<display::DisplayObject> pagesOf(const Setting& setting, const std::vector<Ref<PopupMediator>>& popups) {
    const auto pages = make<kit::ScrollContainer>();
    pages->setWidth(setting.width), pages->setHeight(setting.height);
    double y = 0;
    for (const auto& popup : popups) {
        const auto page = make<Page>(popup);
        page->setWidth(setting.width), page->setHeight(setting.height);
        // Keeps a popup larger than the screen from spilling onto the neighbouring pages.
        page->setClipRect(display::Rectangle{0, 0, setting.width, setting.height});
        page->setY(std::exchange(y, y + setting.height));
        pages->addChild(page);
    }
    return pages;
}

}  // namespace pictures
