/*
 * Maps the puzzle system into the injector and defines three popups by their type names. Two
 * builders pass the whole opening to their mediators, while the win popup names the params its
 * mediator takes.
 */
#include "poker/minigames/gacha/WireGacha.h"

#include "poker/minigames/gacha/GachaMachineAnimationPopup.h"
#include "poker/minigames/gacha/GachaMediator.h"
#include "poker/minigames/gacha/GachaWinPopup.h"

namespace poker {

static Ref<PopupMediator> collection(const PopupOpening& opening) { return make<GachaMediator>(opening); }
static Ref<PopupMediator> machine(const PopupOpening& opening) { return make<GachaMachineAnimationMediator>(opening); }

void wireGacha(Injector& injector) {
    injector.map<GachaSystem>();
    // A field left out keeps its default, as the win popup's overlay, motion and bundle do.
    definePopups(injector, {
                               {.type = "gacha-popup", .build = collection, .overlay = 0.7, .bundle = "halloween"},
                               {.type = "gacha-win-popup", .build = told<GachaWinMediator, GachaWinPopupParamsVO>},
                               {.type = "gacha-machine-animation-popup",
                                .build = machine,
                                .overlay = 0.6,
                                .motion = PopupMotion::ONLY_SHRINK,
                                .bundle = "gacha-machine-ani"},
                           });
}

}  // namespace poker
