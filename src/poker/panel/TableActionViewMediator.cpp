/*
 * Links the table menu to the table entity. A chosen button's event is looked up in CHOICES, which
 * pairs it with a log report and a table action; the menu closes before either runs. In the other
 * direction, events from the table and the hand decide which buttons are visible and enabled.
 * setTableModel() supplies the table, and without one a choice merely closes the menu.
 */
#include "poker/panel/TableActionViewMediator.h"

#include "platform/display/Properties.h"
#include "platform/motion/Clock.h"
#include "poker/core/sound/Sounds.h"
#include "poker/table/TableEntity.h"
#include "poker/table/hand/TableEventLogger.h"

namespace poker {

namespace {

// One row for each menu event. Close has no report and no move; the other rows need both, since
// onChoice() tests only the move before calling the two.
constexpr struct {
    std::string_view event;
    void (TableEventLogger::*report)() const;
    void (TableEntity::*move)();
} CHOICES[] = {{TableActionView::CLOSE, nullptr, nullptr},
               {TableActionView::SIT_OUT, &TableEventLogger::sit_out_btn_click, &TableEntity::doSitout},
               {TableActionView::BACK, &TableEventLogger::sit_back_btn_click, &TableEntity::doBack},
               {TableActionView::STAND_UP, &TableEventLogger::stand_up_btn_click, &TableEntity::doStandup},
               {TableActionView::TO_LOBBY, &TableEventLogger::back_to_main_lobby_btn_click, &TableEntity::doLeave}};

}  // namespace

void TableActionViewMediator::init() {
    for (const auto& choice : CHOICES)
        menu_->addEventListener(choice.event, on(this, &TableActionViewMediator::onChoice));
    // The root can be reached only once the menu is on the stage, so the listener on it has to
    // wait for that.
    menu_->once(display::ADDED_TO_STAGE, on(this, &TableActionViewMediator::onShown));
    setView(menu_);
}

void TableActionViewMediator::onShown() {
    // Any TRIGGERED event that reaches the root closes the menu, not just those from its own
    // buttons.
    menu_->root()->addEventListener(kit::TRIGGERED, on(this, &TableActionViewMediator::hide));
    soundManager_->play(Sounds::ZRPOKER_POP_UP_OPEN);
}

void TableActionViewMediator::show(double x, double y) {
    menu_->setX(x);
    // Drops a slide still under way, or the opening and closing animations would both set Y.
    motion::mainClock().removeTweens(menu_);
    motion::animate(menu_, 0.5, "easeOut").to(display::Y, y);
}

void TableActionViewMediator::hide() {
    motion::mainClock().removeTweens(menu_);
    motion::animate(menu_, 0.5, "easeOut").to(display::Y, -menu_->sizeH());
}

void TableActionViewMediator::onChoice(Event& event) {
    // Always finds a row, because init() listens for the events in CHOICES and no others.
    const auto choice = std::ranges::find(CHOICES, event.type, [](const auto& row) { return row.event; });
    hide();
    if (event.type == TableActionView::CLOSE) soundManager_->play(Sounds::ZRPOKER_POP_UP_CLOSE);
    const Ref<TableEntity> table = table_;  // the choice may take it away
    if (!table || !choice->move) return;
    ((*table->logger()).*choice->report)();
    ((*table).*choice->move)();
}

void TableActionViewMediator::setTableModel(const Ref<TableEntity>& table) {
    table_ = table;
    const Handler onHand = on(this, &TableActionViewMediator::updateHand);
    heard_.follow(table, {{PossibleActionsEntity::CHANGE, on(this, &TableActionViewMediator::update)},
                          {TableToViewEvent::START, onHand},
                          {TableToViewEvent::STATE, onHand},
                          {TableToViewEvent::END, onHand}});
    // update() reads the table without a check, so it must not run after the table was cleared.
    if (table) update();
}

// Sets the buttons from the table's state first; during a game, updateHand() then decides sit-out
// anew from the user's part in the hand.
void TableActionViewMediator::update() {
    if (table_->tableState() == TableEntity::STANDUP_STATE) return;  // on its way to another one
    const bool isSitout = table_->tableState() == TableEntity::SITOUT_STATE;
    // The two buttons share one place in the column, and exactly one of them is shown.
    menu_->sitOutBtn->setVisible(!isSitout);
    menu_->backBtn->setVisible(isSitout);
    menu_->standUpBtn->setEnabled(!table_->isWatchState() && !table_->isDashPoker() && !table_->isTournament());
    menu_->sitOutBtn->setEnabled(!table_->isWatchState() && !table_->isDashPoker());
    if (!table_->isInGameState()) return;
    updateHand();
    if (table_->buyinFixedAmount()) menu_->sitOutBtn->setEnabled(false);
}

void TableActionViewMediator::updateHand() {
    // If the user has no player at this table, the button keeps the state it had.
    if (const auto you = table_->getPlayerById(PlayerEntity::YOU))
        menu_->sitOutBtn->setEnabled(you->isPlay() && !table_->isDashPoker());
}

}  // namespace poker
