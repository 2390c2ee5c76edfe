#include "poker/popups/WirePopups.h"

#include "poker/lobby/LobbyTutorialPopup.h"
#include "poker/lobby/NoticePopup.h"
#include "poker/minigames/journey/GetStarPopup.h"
#include "poker/popups/PopupManager.h"
#include "poker/popups/general/DialogMessageBoxPopup.h"
#include "poker/popups/general/NativeAlertPopups.h"
#include "poker/popups/general/ServiceNotificationPopup.h"
#include "poker/popups/waiting/ConnectionLostPopup.h"
#include "poker/popups/waiting/WaitingPopup.h"
#include "poker/status/StatusGetPopup.h"
#include "poker/strings/Strings.h"

namespace poker {

namespace {

template <const char* text> Ref<PopupMediator> waitingFor(const PopupOpening&) {
    return make<WaitingMediator>(Strings::getString(text));
}
constexpr char LOADING[] = "loading", PURCHASE[] = "processing_purchase";

// The plain frame, for the games to come.
Ref<PopupMediator> miniGames(const PopupOpening&) {
    const auto view = make<BasePopupView>();
    view->setTitle("Mini Games");
    return make<PopupMediator>(view);
}

Ref<PopupMediator> statusGet(const PopupOpening& opening) { return make<StatusGetMediator>(opening); }

}  // namespace

void wirePopups(Injector& injector) {
    injector.map<PopupManager>();
    definePopups(injector, {
                               {.type = "connection-lost-popup",
                                .build = told<ConnectionLostMediator, ConnectionLostPopupParamsVO>},
                               {.type = "waiting-popup", .build = waitingFor<LOADING>},
                               {.type = "processing-purchase-popup", .build = waitingFor<PURCHASE>},
                               {.type = "rate-us-popup", .build = plain<RateUsMediator>},
                               {.type = "hd_update", .build = plain<HDUpdateMediator>},
                               {.type = "mini-games-popup", .build = miniGames, .isCentered = false},
                               {.type = "notice-popup", .build = plain<NoticePopupMediator>},
                               {.type = "service-notification-popup", .build = plain<ServiceNotificationMediator>},
                               {.type = "dialog-message-box-popup",
                                .build = told<DialogMessageBoxMediator, DialogMessageBoxPopupParamsVO>},
                               {.type = "lobby-tutorial",
                                .build = plain<LobbyTutorialMediator>,
                                .overlay = 0.7,
                                .motion = PopupMotion::ONLY_DARKEN,
                                .isCentered = false},
                               {.type = "get-star-popup",
                                .build = told<GetStarMediator, GetStarPopupParamsVO>,
                                .overlay = 0.9,
                                .assets = GetStarView::getAssets()},
                               {.type = "status-get-popup",
                                .build = statusGet,
                                .overlay = 0.6,
                                .motion = PopupMotion::ONLY_SHRINK,
                                .assets = {"popups/status-info/cards/cards_base"},
                                .bundle = "get-status-ani"},
                           });
}

}  // namespace poker
