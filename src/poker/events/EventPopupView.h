// A popup whose face is a picture of the event.
#pragma once

#include "poker/events/EventPictures.h"
#include "poker/events/IDailyEventsSystem.h"
#include "poker/model/DataModel.h"
#include "poker/popups/view/BasePurpleStylePopupView.h"

namespace poker {

struct EventFrame {
    double width, height;
    PictureBox background;  // may reach beyond the frame
};

// Until the pictures that it needs are there, the waiting animation stands in the place of everything.
class EventPopupView : public BasePurpleStylePopupView {
public:
    explicit EventPopupView(const EventFrame& frame) : frame_(frame) {}
    void loadBackground() { background_->loadFromUrl(eventPictureUrl(backgroundName())); }

protected:
    void initializePopup() final;
    virtual void build() = 0;  // everything on the background but the close button
    virtual std::string backgroundName() const { return "event_popup_bg"; }
    virtual bool isReady() const { return background_->isLoaded(); }
    void showWhenReady();

    // Writes the time left on the label from now on.
    void countDownOn(const Ref<kit::Label>& label, std::string_view mode = "hms");

    Inject<IDailyEventsSystem> system_;
    Inject<IDataModelReader> dataModel_;

private:
    void updateTime();

    const EventFrame frame_;
    Ref<ImageLoader> background_;
    Ref<kit::Label> time_;
    std::string_view timeMode_;
};

}  // namespace poker
