// Dash tables: who leaves in the middle of a hand folds and frees his seat only when the turn passes it.
#pragma once

#include "platform/base/Object.h"

namespace poker {

class PlayerEntity;
class TableEntity;

class DashStepsAnalise {
public:
    void setModel(const Ref<TableEntity>& table) { table_ = table; }  // the events are raised on it

    void setCurrentStepPlace(const Ref<PlayerEntity>& player);  // whose turn it is
    void showAllFolds();                                        // at the end of the hand
    void addLeavePlayer(const Ref<PlayerEntity>& player);       // never the user
    bool isInLeavePlayersList(const Ref<PlayerEntity>& player) const;
    void clean() { leavers_.clear(); }

private:
    void showFold(TableEntity& table, int seatNumber);

    std::weak_ptr<TableEntity> table_;
    Ref<PlayerEntity> last_;
    std::vector<Ref<PlayerEntity>> leavers_;
};

}  // namespace poker
