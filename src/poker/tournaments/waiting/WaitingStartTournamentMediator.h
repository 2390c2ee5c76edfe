// Tells the players at a tournament table what they wait for. The table's view opens and closes it.
#pragma once

#include "poker/popups/PopupMediator.h"
#include "poker/tournaments/waiting/WaitingStartTournamentView.h"

namespace poker {

class TableEntity;

class WaitingStartTournamentMediator : public PopupOf<WaitingStartTournamentView> {
public:
    explicit WaitingStartTournamentMediator(Ref<TableEntity> table) : table_(std::move(table)) {}

protected:
    Ref<WaitingStartTournamentView> makeView() override;
    void initialize() override;

private:
    void refreshPlayers();

    const Ref<TableEntity> table_;
};

}  // namespace poker
