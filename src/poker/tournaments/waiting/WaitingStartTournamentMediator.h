// Tells the players at a tournament table what they wait for. The table's view opens and closes it.
#pragma once

#include "poker/popups/PopupMediator.h"

namespace poker {

class TableEntity;
class WaitingStartTournamentView;

class WaitingStartTournamentMediator : public PopupMediator {
public:
    explicit WaitingStartTournamentMediator(const Ref<TableEntity>& table);

protected:
    void initialize() override;

private:
    WaitingStartTournamentMediator(const Ref<WaitingStartTournamentView>& view, const Ref<TableEntity>& table);
    void refreshPlayers();

    const Ref<WaitingStartTournamentView> view_;
    const Ref<TableEntity> table_;
};

}  // namespace poker
