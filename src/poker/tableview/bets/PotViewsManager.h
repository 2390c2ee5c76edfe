// Shows the pots of a table, and gives flying chips their layer and their goal.
#pragma once

#include "poker/tableview/bets/BankView.h"
#include "poker/tableview/bets/BetViewFactory.h"

namespace poker {

class TableEntity;

class PotViewsManager : public Object {
public:
    explicit PotViewsManager(const Ref<display::Container>& layer) : layer_(layer), potsView_(make<BankView>(layer)) {}

    void setPots(const TableEntity& table);  // after the hand those that are won
    const Ref<display::Container>& layer() const { return layer_; }
    const Ref<BankView>& potsView() const { return potsView_; }
    double potsPosX() const { return positions_->bankPosX; }
    double potsPosY() const { return positions_->bankPosY; }
    void clear() { potsView_->clear(); }
    void free() { potsView_->free(); }

private:
    Inject<BetViewFactory> betViews_;
    Inject<IPositions> positions_;
    Ref<display::Container> layer_;
    Ref<BankView> potsView_;
};

}  // namespace poker
