/*
 * Registers the bonus system with the injector and defines two popups by their type names; the
 * notice leaves the optional settings at their defaults, while the tutorial sets its own overlay,
 * motion and placing.
 */
#include "poker/lobby/WireLobby.h"

#include "poker/lobby/LobbyTutorialPopup.h"
#include "poker/lobby/NoticePopup.h"
#include "poker/lobby/bonus/BonusSystem.h"
#include "poker/popups/PopupDefinitions.h"

namespace poker {

void wireLobby(Injector& injector) {
    injector.map<BonusSystem>();
    definePopups(injector, {
                               {.type = "notice-popup", .build = plain<NoticePopupMediator>},
                               {.type = "lobby-tutorial",
                                .build = plain<LobbyTutorialMediator>,
                                .overlay = 0.7,
                                .motion = PopupMotion::ONLY_DARKEN,
                                .isCentered = false},
                           });
}

}  // namespace poker
