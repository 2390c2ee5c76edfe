#include "poker/tournaments/result/TournamentEndMediator.h"

#include "poker/model/DataModel.h"
#include "poker/model/TempModel.h"
#include "poker/model/UpdateControlPanelController.h"
#include "poker/server/http/ServerConnector.h"
#include "poker/tournaments/result/TournamentEndView.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

constexpr std::string_view SNG_PLACE = "tournament_end_popup", LEADERBOARD_PLACE = "leaderboard_congratulation_popup";

}  // namespace

TournamentEndMediator::TournamentEndMediator(const TournamentEndPopupParamsVO& params)
    : TournamentEndMediator(make<TournamentEndView>(), params) {
    Tracker::track("tournament_end_open", SNG_PLACE, {}, Tracker::NOTICE);
}

TournamentEndMediator::TournamentEndMediator(const Ref<TournamentEndView>& view,
                                             const TournamentEndPopupParamsVO& params)
    : PopupMediator(view), params_(params) {}

void TournamentEndMediator::initialize() {
    PopupMediator::initialize();
    const auto shown = std::static_pointer_cast<TournamentEndView>(view());
    const auto user = inject<IDataModelReader>();
    shown->setPlaceAndPrize(params_.rank, params_.prize);
    shown->setUserName(user->firstName().value_or(""));
    shown->addEventListener(TournamentEndView::CONTINUE_EVENT, on(this, &TournamentEndMediator::onContinue));
    shown->setPhoto(user->photo().value_or(""));
}

// The balance in the control panel has waited for this moment.
void TournamentEndMediator::showBalance() {
    inject<TempModel>()->waitAwardForSngTournament = false;
    inject<UpdateControlPanelController>()->setCanUpdateChips(true);
}

void TournamentEndMediator::onContinue() {
    hideNotify();
    showBalance();
    Tracker::track("tournament_end_continue_btn_click", SNG_PLACE, {}, Tracker::NOTICE);
}

void TournamentEndMediator::free() {
    showBalance();  // a lost connection takes the popup away without a tap
    inject<ServerConnector>()->getPoints();
    PopupMediator::free();
}

LeaderboardCongratulationMediator::LeaderboardCongratulationMediator(
    const LeaderboardCongratulationPopupParamsVO& params)
    : TournamentEndMediator(make<TournamentEndView>("leaderboard_congratulation_win_text"), params) {
    Tracker::track("leaderboard_congratulation_open", LEADERBOARD_PLACE);
}

void LeaderboardCongratulationMediator::onContinue() {
    hideNotify();
    Tracker::track("leaderboard_congratulation_continue_btn_click", LEADERBOARD_PLACE);
}

}  // namespace poker
