// The lobby: a quiet day, an event with a full bonus at the other end of the row, and a collection.
#include "Game.h"
#include "platform/kit/ScrollContainer.h"
#include "poker/core/Context.h"
#include "poker/events/IDailyEventsSystem.h"
#include "poker/lobby/LobbyScreen.h"
#include "poker/lobby/bonus/BonusSystem.h"
#include "poker/lobby/controlpanel/ControlPanelView.h"
#include "poker/minigames/gacha/GachaSystem.h"

namespace {

using namespace poker;

// Draws three states of the lobby one under another. All pages share one injector and one
// DataModel, so drawLobby changes the bonus, the event and the model between the calls of add, and
// each page is built from what holds at that moment. The server time is set to NOW before the
// first page, and the bonus and the collection are reckoned from it.
constexpr double NOW = 1'000'000;

struct RunningEvent : IDailyEventsSystem {
    void initialize() override {}
    std::string_view state() const override { return now; }
    double leftTime() const override { return 99'000; }
    std::string_view now = NONE;
};

void setBonus(double filled) {
    HourlyBonusVO bonus;
    bonus.time_per_step = 900, bonus.amount_per_step = 250, bonus.max_time = 7200;
    // The time at which the bonus is full. With 0.05 it is 1,006,839, still far ahead of NOW; with
    // 1.1 it is 999,279, already past, which makes the bonus full.
    bonus.time = NOW + bonus.max_time * (1 - filled) - 1;
    inject<DataModel>()->hourlyBonusVO = std::make_shared<const HourlyBonusVO>(bonus);
    inject<BonusSystem>()->hourlyBonus = nullptr;  // each page keeps its own
    inject<BonusSystem>()->initialize();
}

Ref<display::DisplayObject> drawLobby(const pictures::Setting& setting) {
    pictures::startGame(setting);
    Injector& injector = Context::injector();
    const auto event = make<RunningEvent>();
    injector.map<IDailyEventsSystem>(event);
    inject<IServerTimeModel>()->setServerTime(NOW);

    DailyEventVO eventVO;
    eventVO.imageId = "halloween2016_1", eventVO.isActivatable = true;
    const auto data = inject<DataModel>();
    data->chips = 48200.0;
    data->level = 12;
    data->dailyEventVO = std::make_shared<const DailyEventVO>(eventVO);

    const auto pages = make<kit::ScrollContainer>();
    pages->setWidth(setting.width), pages->setHeight(setting.height);
    // y lives in the lambda, hence mutable: the pages stand at 0, at one height and at two.
    auto add = [&, y = 0.0]() mutable {
        const auto page = make<LobbyScreen>();
        page->setWidth(setting.width), page->setHeight(setting.height);
        page->setClipRect(display::Rectangle{0, 0, setting.width, setting.height});
        page->setY(std::exchange(y, y + setting.height));
        pages->addChild(page);
        // Lays the page out now, before the control panel is built on it and before its scroll
        // range is read below.
        page->validate();
        const auto panel = make<ControlPanelView>(page);
        panel->show();
        panel->update();
        return page;
    };
    setBonus(0.05);
    add();

    setBonus(1.1);
    event->now = IDailyEventsSystem::ENABLE;
    data->freeSpins = 12;
    const auto page = add();
    // Moves the rows of the second page to their right end; the page's direct children are enough
    // to find them.
    for (std::size_t i = 0; i < page->numChildren(); ++i)
        if (const auto row = std::dynamic_pointer_cast<kit::ScrollContainer>(page->getChildAt(i)))
            row->setHorizontalScrollPosition(row->maxHorizontalScrollPosition());

    setBonus(0.6);
    event->now = IDailyEventsSystem::NONE;
    // Filled through a pointer that can still write, then handed to the model before the system
    // that is to run it is mapped anew.
    const auto collection = std::make_shared<GachaCollectionVO>();
    collection->id = "halloween", collection->dateTo = NOW + 12'345;
    data->gachaCollectionVO = collection;
    injector.map<GachaSystem>();  // the pages before keep theirs, in which nothing runs
    inject<GachaSystem>()->initialize();
    add();
    return pages;
}

const pictures::Picture LOBBY{"lobby", drawLobby};

}  // namespace
