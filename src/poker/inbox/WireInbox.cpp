/*
 * Registers two popups by name: the inbox takes no parameters, while the gifts popup is made from
 * a GiftPopupParamsVO.
 */
#include "poker/inbox/WireInbox.h"

#include "poker/inbox/InboxMediator.h"
#include "poker/inbox/gifts/GiftsMediator.h"
#include "poker/popups/PopupDefinitions.h"

namespace poker {

void wireInbox(Injector& injector) {
    definePopups(injector, {
                               {"inbox-popup", plain<InboxMediator>},
                               {"gifts", told<GiftsMediator, GiftPopupParamsVO>},
                           });
}

}  // namespace poker
