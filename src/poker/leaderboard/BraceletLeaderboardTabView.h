// The players with the most bracelets, and the way to a bracelet of one's own.
#pragma once

#include "poker/leaderboard/LeaderboardPage.h"
#include "poker/model/DataModel.h"
#include "poker/toolkit/controls/MLabel.h"

namespace poker {

class BraceletLeaderboardTabView : public LeaderboardPage {
public:
    static constexpr std::string_view OPEN_TOURNAMENTS_EVENT = "openTournamentsEvent";  // bubbles

    BraceletLeaderboardTabView();

    void setBraceletRatingVOs(const Records<BraceletRatingVO>& ratings);  // the list follows with updateList()
    void updateList() override { showRows(ratings_); }
    void setOpenTournamentsButtonEnabled(bool enabled) { openTournaments_->setEnabled(enabled); }

protected:
    void initialize() override;

private:
    void onOpenTournaments();

    Records<BraceletRatingVO> ratings_;
    Ref<kit::Label> place_;
    Ref<MLabel> bracelets_, bars_;
    Ref<MButton> openTournaments_;
    Inject<IDataModelReader> dataModel_;
};

}  // namespace poker
