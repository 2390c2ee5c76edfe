/*
 * Ties the name of each popup to the mediator that runs it and to the type of the parameters it is
 * told. Popups are opened by name together with such parameters, as BaseBuyinMediator does with
 * the one for waiting. A changed name or type therefore has to change at its callers too.
 */
#include "poker/entry/WireEntry.h"

#include "poker/entry/buyin/BuyinMediator.h"
#include "poker/entry/buyin/NewBuyinMediator.h"
#include "poker/entry/dash/DashPokerWelcomeMediator.h"
#include "poker/entry/dash/DashSettingsMediator.h"
#include "poker/entry/waitnexthand/WaitNextHandMediator.h"
#include "poker/tournaments/result/TournamentEndMediator.h"
#include "poker/tournaments/settings/TournamentSettingsMediator.h"

namespace poker {

void wireEntry(Injector& injector) {
    // Names are plain strings, some with hyphens and some with underscores, so the compiler does
    // not notice a misspelt one. The four for buying in share one parameter type, as do the two
    // dash ones.
    definePopups(injector,
                 {
                     {"buyin-popup", told<BuyinMediator, BuyinPopupParamsVO>},
                     {"rebuy-popup", told<RebuyMediator, BuyinPopupParamsVO>},
                     {"new-buyin-popup", told<NewBuyinMediator, BuyinPopupParamsVO>},
                     {"new-rebuy-popup", told<NewRebuyMediator, BuyinPopupParamsVO>},
                     {"wait-next-hand-popup", told<WaitNextHandMediator, WaitNextHandPopupParamsVO>},
                     {"tournament-settings-popup", told<TournamentSettingsMediator, TournamentSettingsPopupParamsVO>},
                     {"tournament-end-popup", told<TournamentEndMediator, TournamentEndPopupParamsVO>},
                     {"leaderboard-congratulation-popup",
                      told<LeaderboardCongratulationMediator, LeaderboardCongratulationPopupParamsVO>},
                     {"dash_settings_popup", told<DashSettingsMediator, DashSettingsPopupParamsVO>, 0.9},
                     {"dash_welcome_popup", told<DashPokerWelcomeMediator, DashSettingsPopupParamsVO>, 0.9,
                      PopupMotion::NONE, WelcomePopupView::getAssets(DashPokerWelcomeMediator::PAGE)},
                 });
}

}  // namespace poker
