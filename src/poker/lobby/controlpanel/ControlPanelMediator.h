// Keeps the control panel as the model is.
#pragma once

#include "poker/core/Mediator.h"
#include "poker/lobby/controlpanel/ControlPanelView.h"
#include "poker/model/UpdateControlPanelController.h"

namespace poker {

class ControlPanelMediator : public Mediator {
public:
    explicit ControlPanelMediator(const Ref<ControlPanelView>& view) : Mediator(view), panel_(view) {}
    void setView(const Ref<display::DisplayObject>& view) override;
    void free() override;

    void show() { panel_->show(); }
    void hide() { panel_->hide(); }
    void update() { panel_->update(); }  // once a second

private:
    // Leaves animate at its default of true, so a change runs the number, while the panel's own
    // first fill passes false.
    void updateChips() { panel_->updateChips(); }
    void onChips() {
        // A change that comes while the controller refuses is not shown here; the callback given
        // in setView() lets the controller bring the number up to date.
        if (controlPanel_->canUpdateChips()) updateChips();
    }
    void onPoints() { panel_->updateProgress(); }
    void onStatusPoints() { panel_->updateStatus(); }
    void onUser() { panel_->updateUserInfo(); }

    const Ref<ControlPanelView> panel_;
    Inject<IDataModelReader> dataModel_;
    Inject<UpdateControlPanelController> controlPanel_;
    Inject<IVipClubSystem> vipClubSystem_;
};

}  // namespace poker
