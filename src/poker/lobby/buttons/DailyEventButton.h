// The way to the seasonal event of the day.
#pragma once

#include "poker/events/IDailyEventsSystem.h"
#include "poker/lobby/buttons/PictureButton.h"
#include "poker/model/DataModel.h"

namespace poker {

class DailyEventButton : public PictureButton {
public:
    using PictureButton::PictureButton;
    void init() override;

private:
    // Runs from the base's init() too, so both labels must exist before that.
    void refresh() override;
    std::string pictureUrl() const override;
    double leftTime() const override { return dailyEventsSystem_->leftTime(); }
    void onTriggered() override;

    // At most one shows at a time, as each needs a different state of the event system.
    Ref<kit::Label> enabled_, disabled_;
    Inject<IDailyEventsSystem> dailyEventsSystem_;
    Inject<IDataModelReader> dataModel_;
};

}  // namespace poker
