/*
 * Registers the leaderboard's clock with the injector and ties the popup's type to the mediator
 * that is built with its parameters.
 */
#include "poker/leaderboard/WireLeaderboard.h"

#include "poker/leaderboard/LeaderboardMediator.h"
#include "poker/popups/PopupDefinitions.h"

namespace poker {

void wireLeaderboard(Injector& injector) {
    injector.map<LeaderboardSystem>();
    definePopups(injector,
                 {{.type = "leaderboard-popup", .build = told<LeaderboardMediator, LeaderboardPopupParamsVO>}});
}

}  // namespace poker
