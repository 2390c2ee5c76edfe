/*
 * Pairs the id of each general popup with the function that builds its mediator when it is opened.
 * Popups that need data from their opener use told with the type of their params, those that need
 * none use plain. The waiting popups and the mini games have no mediator class of their own: local
 * functions put a ready view into a bare PopupMediator.
 */
#include "poker/popups/WirePopups.h"

#include "poker/popups/PopupManager.h"
#include "poker/popups/ShowWindowsInStartService.h"
#include "poker/popups/general/DialogMessageBoxPopup.h"
#include "poker/popups/general/NativeAlertPopups.h"
#include "poker/popups/general/ServiceNotificationPopup.h"
#include "poker/popups/waiting/ConnectionLostPopup.h"
#include "poker/popups/waiting/WaitingPopup.h"
#include "poker/strings/Strings.h"

namespace poker {

namespace {

// The text's key is a template argument, so each instance is an ordinary function that fits
// .build. The text is looked up when the popup is built, not when it is wired.
template <const char* text> Ref<PopupMediator> waitingFor(const PopupOpening&) {
    return make<PopupMediator>(make<WaitingView>(Strings::getString(text)));
}
// Named arrays, because C++ does not take a string literal as a template argument.
constexpr char LOADING[] = "loading", PURCHASE[] = "processing_purchase";

// The plain frame, for the games to come.
Ref<PopupMediator> miniGames(const PopupOpening&) {
    // BasePopupView brings the classic frame itself. The title may be set this early, since
    // initTitle() without a text keeps it.
    const auto view = make<BasePopupView>();
    view->setTitle("Mini Games");
    return make<PopupMediator>(view);
}

}  // namespace

void wirePopups(Injector& injector) {
    injector.map<ShowWindowsInStartService>();
    injector.map<PopupManager>();
    definePopups(injector, {
                               {.type = "connection-lost-popup",
                                .build = told<ConnectionLostMediator, ConnectionLostPopupParamsVO>},
                               {.type = "waiting-popup", .build = waitingFor<LOADING>},
                               {.type = "processing-purchase-popup", .build = waitingFor<PURCHASE>},
                               {.type = "rate-us-popup", .build = plain<RateUsMediator>},
                               {.type = "hd_update", .build = plain<HDUpdateMediator>},
                               {.type = "mini-games-popup", .build = miniGames, .isCentered = false},
                               {.type = "service-notification-popup", .build = plain<ServiceNotificationMediator>},
                               {.type = "dialog-message-box-popup",
                                .build = told<DialogMessageBoxMediator, DialogMessageBoxPopupParamsVO>},
                           });
}

}  // namespace poker
