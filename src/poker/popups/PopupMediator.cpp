/*
 * Ties a popup's view to its mediator: the view reaching the stage starts initialize(), and its
 * "close" event leads to HIDE_VIEW, on which the popup leaves.
 */
#include "poker/popups/PopupMediator.h"

#include "poker/core/sound/Sounds.h"
#include "poker/popups/view/BasePopupView.h"

namespace poker {

void PopupMediator::setView(const Ref<display::DisplayObject>& view) {
    if (view == this->view()) return;
    const Handler close = on(this, &PopupMediator::onClose), stage = on(this, &PopupMediator::onStage);
    // The old view lets go of both handlers before it is replaced, so it can no longer close or
    // initialize this popup.
    if (const auto& old = this->view()) {
        old->removeEventListener("close", close);
        old->removeEventListener(display::ADDED_TO_STAGE, stage);
    }
    Mediator::setView(view);
    setPopupType(popupType_);
    if (!view) return;
    view->addEventListener("close", close);
    view->once(display::ADDED_TO_STAGE, stage);
}

void PopupMediator::setPopupType(const std::string& type) {
    popupType_ = type;
    if (const auto popup = std::dynamic_pointer_cast<BasePopupView>(view())) popup->popupType = type;
}

void PopupMediator::initialize() {
    // Without this, a popup closed before its view was on the stage leaves at once.
    useCloseAnimation = true;
    showNotify();
}

void PopupMediator::showNotify() {
    soundManager_->play(Sounds::ZRPOKER_POP_UP_OPEN);
    emit(SHOW_VIEW);
}

void PopupMediator::hideNotify() {
    // After leave() this is already true, so a popup closed from outside plays no closing sound
    // here.
    if (std::exchange(isLeaving_, true)) return;
    soundManager_->play(Sounds::ZRPOKER_POP_UP_CLOSE);
    emit(HIDE_VIEW);
}

void PopupMediator::free() {
    setView(nullptr);
    Mediator::free();
}

}  // namespace poker
