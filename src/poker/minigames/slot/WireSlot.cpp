/*
 * Registers the slot machine with the injector: the events system behind its interface, and the
 * two popups by the type names under which they are opened.
 */
#include "poker/minigames/slot/WireSlot.h"

#include "poker/minigames/slot/SlotEventsSystem.h"
#include "poker/minigames/slot/SlotMediator.h"
#include "poker/minigames/slot/SlotPaytablePopup.h"
#include "poker/popups/PopupDefinitions.h"

namespace poker {

void wireSlot(Injector& injector) {
    injector.map<ISlotEventsSystem, SlotEventsSystem>();
    definePopups(injector, {
                               {.type = "slot-popup",
                                .build = plain<SlotMediator>,
                                .overlay = 0.9,
                                .motion = PopupMotion::NONE,
                                .assets = SlotView::getAssets()},
                               {.type = "slot-paytable-popup", .build = plain<SlotPaytableMediator>},
                           });
}

}  // namespace poker
