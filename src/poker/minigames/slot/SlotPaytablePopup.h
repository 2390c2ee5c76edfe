// What each combination of the slot machine pays, and twice as much during an event.
#pragma once

#include "poker/minigames/ISlotEventsSystem.h"
#include "poker/model/DataModel.h"
#include "poker/popups/PopupManager.h"
#include "poker/popups/PopupMediator.h"
#include "poker/popups/view/BasePopupView.h"

namespace poker {

class SlotPaytableView : public BasePopupView {
public:
    explicit SlotPaytableView(bool isDouble) : isDouble_(isDouble) {}

protected:
    void initialize() override;
    void draw() override;

private:
    void addPlate(const PictureBox& box);
    void addIcons(std::string_view icon, int count, double x, double y, double pitch, double height);
    void addJackpot();
    void addPayouts();
    void addPayout(double payout, double x, double y);

    const bool isDouble_;
    Ref<display::DisplayObject> mark_;  // beside the title, while everything counts twice
    Inject<IDataModelReader> dataModel_;
};

class SlotPaytableMediator : public PopupOf<SlotPaytableView> {
protected:
    Ref<SlotPaytableView> makeView() override { return make<SlotPaytableView>(slotEventsSystem_->enabled()); }
    void initialize() override;

private:
    void reopen();

    Inject<ISlotEventsSystem> slotEventsSystem_;
    Inject<PopupManager> popupManager_;
};

}  // namespace poker
