/*
 * Drives the menu of table actions through its mediator: states are put on the table and the
 * player, and the buttons are read from the view. The second test follows the menu as it slides in
 * from above the screen, and back out once a choice is made, which also changes the state of the
 * table.
 */
#include "poker/panel/PanelWorld.h"
#include "poker/panel/TableActionViewMediator.h"

namespace poker::tableActionViewTest {
namespace {

struct TableActionViewTest : PanelWorld {};

TEST_F(TableActionViewTest, OffersWhatTheStateOfTheTableAllows) {
    const auto menu = make<TableActionViewMediator>();
    menu->setTableModel(table);
    const auto view = std::dynamic_pointer_cast<TableActionView>(menu->view());
    const struct {
        std::string_view table, player;
        const char* offer;
    } cases[] = {{TableEntity::WATCH_STATE, PlayerEntity::PLAY_NO_GAME_STATE, "lobby"},
                 {TableEntity::IN_GAME_STATE, PlayerEntity::PLAY_WAIT_ACTION_STATE, "sit-out stand-up lobby"},
                 {TableEntity::IN_GAME_STATE, PlayerEntity::READY_STATE, "stand-up lobby"},
                 {TableEntity::SITOUT_STATE, PlayerEntity::SITOUT_STATE, "back stand-up lobby"}};
    for (const auto& [tableState, playerState, offer] : cases) {
        you->setState(playerState);
        table->setTableState(tableState);
        // Both states are set before this event, so that the menu reads them as a pair.
        table->emit(PossibleActionsEntity::CHANGE);
        std::string offered;
        const auto add = [&](const Ref<MButton>& button, const char* name) {
            // A button counts only if it is both visible and enabled, since either way of
            // withholding it will do.
            if (button->visible() && button->isEnabled()) offered += name;
        };
        add(view->sitOutBtn, "sit-out ");
        add(view->backBtn, "back ");
        add(view->standUpBtn, "stand-up ");
        add(view->exitToLobbyBtn, "lobby");
        EXPECT_EQ(offered, offer);
    }
}

TEST_F(TableActionViewTest, SlidesDownAndGoesWithEachChoice) {
    const auto menu = make<TableActionViewMediator>();
    menu->setTableModel(table);
    const auto root = make<display::Container>();
    root->addChild(menu->view());
    stage->addChild(root);
    advance(20);
    // The resting place is measured, not assumed: the whole menu must lie above the top edge, and
    // it must come back to exactly this y.
    const double closed = menu->view()->y();
    EXPECT_LE(closed + menu->view()->height(), 0);
    menu->show(20, 50);
    advance(600);
    EXPECT_EQ(menu->view()->y(), 50);
    std::dynamic_pointer_cast<TableActionView>(menu->view())->standUpBtn->trigger();
    advance(600);
    EXPECT_EQ(menu->view()->y(), closed);
    EXPECT_EQ(table->tableState(), TableEntity::STANDUP_STATE);
}

}  // namespace
}  // namespace poker::tableActionViewTest
