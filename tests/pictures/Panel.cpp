// The user's controls at the table: each state on a screen of its own.
#include "Game.h"
#include "platform/kit/ScrollContainer.h"
#include "poker/core/screen/Scale.h"
#include "poker/panel/GameControlPanel.h"
#include "poker/panel/TableActionViewMediator.h"
#include "poker/panel/chat/ChatWithDealerMediator.h"
#include "poker/panel/ranking/PlayerCardsCombinationMediator.h"
#include "poker/panel/strength/HandStrengthLiteView.h"
#include "poker/panel/top/TopGameScreenPanelMediator.h"
#include "poker/table/PokerModel.h"
#include "poker/table/TableEntity.h"
#include "poker/table/hand/TimeoutEntity.h"
#include "poker/table/kinds/Managers.h"

namespace {

using namespace poker;

// Shows the controls at the table in six situations, each on a page as large as the screen, one
// below the other. A page is a Controls object with a table of its own, which is filled with
// actions, players and blinds before the panel receives it. What the pages have in common, such as
// the day's event, lies in the injected models and is set before the first page is made. The
// action records are altered between pages and used again, which works because each table keeps a
// copy.
Ref<PlayerEntity> player(std::string_view id, double bet) {
    const auto player = make<PlayerEntity>();
    player->id = id, player->bet = bet;
    return player;
}

struct Controls : kit::Control {
    explicit Controls(const PossibleActionsEntity& can) {
        menu->setTableModel(table);
        *table->possibleActions = can;
        // "you" has to come first: drawPanel() takes the front player to sit out.
        table->players = {player("you", 0), player("2", 1200)};
        ZrInfoVO blinds;
        blinds.smallBlind = 100, blinds.bigBlind = 200;
        ZrBlindsChangeVO change;
        change.info = std::make_shared<const ZrInfoVO>(blinds);
        table->blindsChange(change);
        // Handed over last, when the actions, players and blinds are already in the table.
        panel->setTableEntity(table);
    }
    void init() override {
        // The order of adding is the order of stacking, so the hands lie above the bar and the
        // menu, and the meter on top of them all. The base is initialised at the end, with the
        // children in place.
        addChild(panel);
        addChild(bar->view());
        addChild(menu->view());
        addChild(hands->view());
        const auto& middle = inject<IPositions>()->tableDisplayInfo;
        setPosition(*meter, middle.x + scaleValue(-102), middle.y + scaleValue(135));
        meter->setProgressBars(13);
        addChild(meter);
        Control::init();
    }
    const Ref<TableEntity> table = make<TableEntity>("m1", nullptr, *inject<PokerModel>());
    const Ref<GameControlPanel> panel = make<GameControlPanel>();
    const Ref<HandStrengthLiteView> meter = make<HandStrengthLiteView>();
    const Ref<TableActionViewMediator> menu = make<TableActionViewMediator>();
    // Members are built in the order of their declaration. This one takes menu, so it has to stay
    // below it.
    const Ref<TopGameScreenPanelMediator> bar = make<TopGameScreenPanelMediator>(menu, make<ChatWithDealerMediator>());
    const Ref<PlayerCardsCombinationMediator> hands = make<PlayerCardsCombinationMediator>();
};

// A day with an event and a discount.
void celebrate() {
    EasterDailyEventMissionItemVO mission;
    mission.currentValue = 3, mission.targetValue = 5, mission.minBB = 100;
    DailyEventVO event;
    event.type = "missionBurst", event.imageId = "missionBurst_1", event.profit = 25;
    event.easterDailyEventMissionItemVOs = {std::make_shared<const EasterDailyEventMissionItemVO>(mission)};
    CustomizationVO season;
    season.buyLabel = true;
    ManagerVO kind;
    // The same id and big blind as the tables that Controls makes.
    kind.id = "m1", kind.bigBlind = 200;
    inject<Managers>()->initialize({std::make_shared<const ManagerVO>(kind)}, inject<IDataModelReader>());
    // Set after the kinds are known to Managers, so that the id refers to one of them.
    inject<PokerModel>()->setLastActiveManagerId("m1");
    const auto model = inject<DataModel>();
    model->userId = Text("7");
    model->freeSpins = 12;
    model->customizationVO = std::make_shared<const CustomizationVO>(season);
    model->dailyEventVO = std::make_shared<const DailyEventVO>(event);
}

// The index counts the hands from 1 for the lowest: aces and eights are two pair and get 3, nine
// to five in one suit gets 9, and the royal flush gets 10. It is passed both as the current index
// and within the record, and the two have to agree. The view is returned so that a caller can open
// its table of combinations.
Ref<PlayerCardsCombinationView> showHand(const Controls& page, int index, const Cards& cards,
                                         const Cards& kickers = {}) {
    const auto ranking = std::dynamic_pointer_cast<PlayerCardsCombinationView>(page.hands->view());
    ranking->setCurrentIndex(index, {cards, kickers, {}, index});
    return ranking;
}

Ref<display::DisplayObject> drawPanel(const pictures::Setting& setting) {
    pictures::startGame(setting);
    const auto pages = make<kit::ScrollContainer>();
    pages->setWidth(setting.width), pages->setHeight(setting.height);
    // y lives in the closure, hence mutable. The exchange places the page at the old value and
    // moves on by one height: 0, 640, 1280 on a screen 640 high.
    auto add = [&, y = 0.0](const PossibleActionsEntity& can) mutable {
        const auto page = make<Controls>(can);
        page->setWidth(setting.width), page->setHeight(setting.height);
        // Keeps whatever reaches over a page's edge from showing on its neighbours.
        page->setClipRect(display::Rectangle{0, 0, setting.width, setting.height});
        page->setY(std::exchange(y, y + setting.height));
        pages->addChild(page);
        return page;
    };

    celebrate();
    PossibleActionsEntity turn;
    turn.play = turn.act = turn.showFold = turn.showCall = turn.showRaise = true;
    turn.minAmount = 2400, turn.maxAmount = 48200;
    add(turn)->menu->show(scaleValue(10), scaleValue(80));
    // Set in the shared model once the first page exists and before the second is made.
    inject<DataModel>()->split = Value::map({{"raise", 2}});
    turn.needOpenRaise = true;
    add(turn);

    PossibleActionsEntity before;
    before.play = before.showFoldOption = before.showCallOption = before.showCallAnyOption = true;
    before.selectCallOption = true;
    showHand(*add(before), 3, {"As", "Ad", "8s", "8c"}, {"Kh"})->tableOfCombinations()->setVisible(true);
    // Turns the record of the page before from call to check. The options for folding and for
    // calling any bet stay on, as nothing resets them.
    before.showCallOption = before.selectCallOption = false;
    before.showCheckOption = before.showCheckFoldOption = before.selectCheckFoldOption = true;
    showHand(*add(before), 9, {"9d", "8d", "7d", "6d", "5d"});

    showHand(*add({}), 10, {"Ac", "Kc", "Qc", "Jc", "Tc"});
    const auto away = add({});
    const auto& you = away->table->players.front();
    // The player and the timeout get the same 125, and the event comes last, so that the views
    // find both in place when they hear of it.
    you->sitout(125);
    away->table->sitoutTimeoutEntity()->begin(125);
    away->table->emit(TableToViewEvent::SITOUT, you);
    return pages;
}

const pictures::Picture PANEL{"panel", drawPanel};

}  // namespace
