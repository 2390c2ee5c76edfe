/*
 * Ties the panel to the model: setView() subscribes to the changes the panel shows, and free()
 * drops these handlers before the base class cleans up.
 */
#include "poker/lobby/controlpanel/ControlPanelMediator.h"

namespace poker {

void ControlPanelMediator::setView(const Ref<display::DisplayObject>& view) {
    Mediator::setView(view);
    // Serves status, photo and VIP changes alike, as all of them refresh the same user block.
    const Handler onUser = on(this, &ControlPanelMediator::onUser);
    dataModel_->addEventListener(DataModelEventType::CHIPS_UPDATED, on(this, &ControlPanelMediator::onChips));
    dataModel_->addEventListener(DataModelEventType::POINTS_UPDATED, on(this, &ControlPanelMediator::onPoints));
    dataModel_->addEventListener(DataModelEventType::STATUS_POINTS_UPDATED,
                                 on(this, &ControlPanelMediator::onStatusPoints));
    dataModel_->addEventListener(DataModelEventType::USER_STATUS_UPDATED, onUser);
    dataModel_->addEventListener(DataModelEventType::USER_PHOTO_UPDATE, onUser);
    vipClubSystem_->addEventListener(IVipClubSystem::CHANGE_VIP_STATE_EVENT, onUser);
    // Hands over updateChips(), not onChips(), so a call from the controller skips the
    // canUpdateChips() check.
    controlPanel_->setCanUpdateChipsFunction(on(this, &ControlPanelMediator::updateChips));
}

void ControlPanelMediator::free() {
    release();  // hears nothing more
    Mediator::free();
}

}  // namespace poker
