/*
 * Registers the popups of the tournaments under the type names by which they are opened. An entry
 * ties a type to the way its mediator is built, with told also naming the type of its params, and
 * may add assets, an overlay, a motion or a bundle. The names are plain strings that callers
 * repeat, as the cabinet does to open the info popup, so a name changed here must change there
 * too.
 */
#include "poker/tournaments/WireTournaments.h"

#include "poker/assets/catalogue/TextureFiles.h"
#include "poker/popups/PopupDefinitions.h"
#include "poker/tournaments/BraceletTournamentGetPopup.h"
#include "poker/tournaments/BraceletTournamentsInfoPopup.h"
#include "poker/tournaments/cabinet/BraceletTournamentsCabinetMediator.h"
#include "poker/tournaments/result/BraceletTournamentResult1stR1.h"
#include "poker/tournaments/result/BraceletTournamentResult1stR2.h"
#include "poker/tournaments/result/TournamentEndMediator.h"
#include "poker/tournaments/settings/TournamentSettingsMediator.h"

namespace poker {

namespace {

// Puts the place into the popup's type: "2nd-r1" gives "bracelet-tournament-result-2nd-r1-popup".
// The params type is the same for each result, so just the mediator and the place vary.
template <class Mediator> PopupDefinition result(std::string_view place) {
    return {"bracelet-tournament-result-" + std::string(place) + "-popup",
            told<Mediator, BraceletTournamentResultPopupParamsVO>};
}

}  // namespace

void wireTournaments(Injector& injector) {
    // The winner's results have a mediator of their own for each round, while the other six share
    // one. The bundle of the get popup is needed because its mediator dereferences the clips while
    // it is being built. The cabinet and info entries ask their views for the assets, so a change
    // in getAssets needs none here.
    definePopups(injector,
                 {
                     {"tournament-settings-popup", told<TournamentSettingsMediator, TournamentSettingsPopupParamsVO>},
                     {"tournament-end-popup", told<TournamentEndMediator, TournamentEndPopupParamsVO>},
                     {"leaderboard-congratulation-popup",
                      told<LeaderboardCongratulationMediator, LeaderboardCongratulationPopupParamsVO>},
                     {.type = "bracelet-tournaments-cabinet-popup",
                      .build = told<BraceletTournamentsCabinetMediator, BraceletTournamentSettingsPopupParamsVO>,
                      .assets = BraceletTournamentsCabinetView::getAssets()},
                     {.type = "bracelet-tournaments-info-popup",
                      .build = plain<BraceletTournamentsInfoMediator>,
                      .assets = BraceletTournamentsInfoView::getAssets()},
                     {.type = "bracelet-tournament-get-popup",
                      .build = plain<BraceletTournamentGetMediator>,
                      .overlay = 1,
                      .motion = PopupMotion::ONLY_SHRINK,
                      .bundle = GAFAssets::GET_BRACELET_ANI},
                     result<BraceletTournamentResult1stR1Mediator>("1st-r1"),
                     result<BraceletTournamentResult1stR2Mediator>("1st-r2"),
                     result<BraceletTournamentResultMediator>("2nd-r1"),
                     result<BraceletTournamentResultMediator>("2nd-r2"),
                     result<BraceletTournamentResultMediator>("3rd-r1"),
                     result<BraceletTournamentResultMediator>("3rd-r2"),
                     result<BraceletTournamentResultMediator>("4th"),
                     result<BraceletTournamentResultMediator>("5th"),
                 });
}

}  // namespace poker
