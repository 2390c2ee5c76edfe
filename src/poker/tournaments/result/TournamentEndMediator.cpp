/*
 * Shows the player's place and prize, and holds the balance back until he has seen them. Continue
 * closes the popup, releases the balance and tracks the tap; free releases it too, for a popup
 * that goes away by another route. The leaderboard's congratulation uses the same view with its
 * own text and tracking names.
 */
#include "poker/tournaments/result/TournamentEndMediator.h"

#include "poker/model/DataModel.h"
#include "poker/model/TempModel.h"
#include "poker/model/UpdateControlPanelController.h"
#include "poker/server/http/ServerConnector.h"
#include "poker/tracking/Tracker.h"

namespace poker {

void TournamentEndMediator::init() {
    PopupOf::init();
    track("open");
}

void TournamentEndMediator::initialize() {
    PopupOf::initialize();
    const auto user = inject<IDataModelReader>();
    view_->setPlaceAndPrize(params_.rank, params_.prize);
    // A missing name or photo is passed on as empty text.
    view_->setUserName(user->firstName().value_or(""));
    view_->addEventListener(TournamentEndView::CONTINUE_EVENT, on(this, &TournamentEndMediator::onContinue));
    view_->setPhoto(user->photo().value_or(""));
}

// The balance in the control panel has waited for this moment.
void TournamentEndMediator::showBalance() {
    // Both steps set a fixed value instead of toggling, so the second call, from free after
    // Continue, asks for the same state again.
    inject<TempModel>()->waitAwardForSngTournament = false;
    inject<UpdateControlPanelController>()->setCanUpdateChips(true);
}

void TournamentEndMediator::onContinue() {
    hideNotify();
    showBalance();
    track("continue_btn_click");
}

void TournamentEndMediator::track(std::string_view what) const {
    // "open" becomes "tournament_end_open".
    Tracker::track("tournament_end_" + std::string(what), "tournament_end_popup", {}, Tracker::NOTICE);
}

void TournamentEndMediator::free() {
    showBalance();  // a lost connection takes the popup away without a tap
    inject<ServerConnector>()->getPoints();
    PopupOf::free();
}

Ref<TournamentEndView> LeaderboardCongratulationMediator::makeView() {
    return make<TournamentEndView>("leaderboard_congratulation_win_text");
}

void LeaderboardCongratulationMediator::track(std::string_view what) const {
    Tracker::track("leaderboard_congratulation_" + std::string(what), "leaderboard_congratulation_popup");
}

}  // namespace poker
