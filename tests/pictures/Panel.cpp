// The user's controls at the table: each state on a screen of its own.
#include "Game.h"
#include "platform/kit/ScrollContainer.h"
#include "poker/panel/GameControlPanel.h"
#include "poker/panel/TableActionViewMediator.h"
#include "poker/panel/strength/HandStrengthLiteView.h"
#include "poker/table/PokerModel.h"
#include "poker/table/TableEntity.h"
#include "poker/table/hand/TimeoutEntity.h"
#include "poker/toolkit/format/Scale.h"

namespace {

using namespace poker;

Ref<PlayerEntity> player(std::string_view id, double bet) {
    const auto player = make<PlayerEntity>();
    player->id = id, player->bet = bet;
    return player;
}

struct Controls : kit::Control {
    explicit Controls(const PossibleActionsEntity& can) {
        *table->possibleActions = can;
        table->players = {player("you", 0), player("2", 1200)};
        ZrInfoVO blinds;
        blinds.smallBlind = 100, blinds.bigBlind = 200;
        ZrBlindsChangeVO change;
        change.info = std::make_shared<const ZrInfoVO>(blinds);
        table->blindsChange(change);
        panel->setTableEntity(table);
    }
    void init() override {
        addChild(panel);
        addChild(menu->view());
        const auto& middle = inject<IPositions>()->tableDisplayInfo;
        setPosition(*meter, middle.x + scaleValue(-102), middle.y + scaleValue(135));
        meter->setProgressBars(13);
        addChild(meter);
        Control::init();
    }
    const Ref<TableEntity> table = make<TableEntity>("m1", nullptr, *inject<PokerModel>());
    const Ref<GameControlPanel> panel = make<GameControlPanel>();
    const Ref<HandStrengthLiteView> meter = make<HandStrengthLiteView>();
    const Ref<TableActionViewMediator> menu = make<TableActionViewMediator>(table);
};

Ref<display::DisplayObject> drawPanel(const pictures::Setting& setting) {
    pictures::startGame(setting);
    const auto pages = make<kit::ScrollContainer>();
    pages->setWidth(setting.width), pages->setHeight(setting.height);
    auto add = [&, y = 0.0](const PossibleActionsEntity& can) mutable {
        const auto page = make<Controls>(can);
        page->setWidth(setting.width), page->setHeight(setting.height);
        page->setClipRect(display::Rectangle{0, 0, setting.width, setting.height});
        page->setY(std::exchange(y, y + setting.height));
        pages->addChild(page);
        return page;
    };

    PossibleActionsEntity turn;
    turn.play = turn.act = turn.showFold = turn.showCall = turn.showRaise = true;
    turn.minAmount = 2400, turn.maxAmount = 48200;
    add(turn)->menu->show(scaleValue(10), scaleValue(80));
    inject<DataModel>()->split = Value::map({{"raise", 2}});
    turn.needOpenRaise = true;
    add(turn);

    PossibleActionsEntity before;
    before.play = before.showFoldOption = before.showCallOption = before.showCallAnyOption = true;
    before.selectCallOption = true;
    add(before);
    before.showCallOption = before.selectCallOption = false;
    before.showCheckOption = before.showCheckFoldOption = before.selectCheckFoldOption = true;
    add(before);

    add({});
    const auto away = add({});
    const auto& you = away->table->players.front();
    you->sitout(125);
    away->table->sitoutTimeoutEntity()->begin(125);
    away->table->dispatchEventWith(TableToViewEvent::SITOUT, false, you);
    return pages;
}

const pictures::Picture PANEL{"panel", drawPanel};

}  // namespace
