/*
 * Rebuilds the row of pots from the table on each call: the old views go first, even when the
 * table has no pots, and a single layout follows the last addition.
 */
#include "poker/tableview/bets/PotViewsManager.h"

#include "poker/table/TableEntity.h"
#include "poker/table/hand/PotEntities.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

void PotViewsManager::setPots(const TableEntity& table) {
    clear();
    if (!table.pots) return;
    const auto show = [this](const PotEntity& pot) {
        const auto view = betViews_->createPotView(pot.id);
        // Chips come before addPot(), which puts them into the pot.
        view->setView(betViews_->createChipsView(pot.value));
        view->setValue(numberToSmartFormat(pot.value));
        view->setTextPosition(BetView::RIGHT);
        potsView_->addPot(view);
    };
    if (table.gameState() == GameState::END_GAME) std::ranges::for_each(table.pots->winPots(), show);
    else std::ranges::for_each(table.pots->pots(), show);
    potsView_->layout();
}

}  // namespace poker
