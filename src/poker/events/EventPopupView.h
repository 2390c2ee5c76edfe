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

struct EventButton {
    const Ref<MButton>& button;
    std::string_view text, style;  // the text is a key
};

// Until the pictures that it needs are there, the waiting animation stands in the place of everything.
class EventPopupView : public BasePurpleStylePopupView {
public:
    explicit EventPopupView(const EventFrame& frame) : frame_(frame) {}
    void loadBackground() { background_->loadFromUrl(eventPictureUrl(backgroundName())); }

protected:
    void initializePopup() final;
    void drawPopup() override;
    virtual void build() = 0;  // everything on the background but the close button
    virtual std::string backgroundName() const { return "event_popup_bg"; }
    virtual bool isReady() const { return background_->isLoaded(); }
    void showWhenReady();
    virtual void onReady() { setWaitingAnimation(false); }

    Ref<kit::LayoutGroup> addLine(double y, double middle);  // stays there whatever is written on it
    Ref<kit::LayoutGroup> addLine(double y) { return addLine(y, frame_.width / 2); }
    void addButtons(const std::vector<EventButton>& buttons, double y);  // side by side in the middle

    // A label that shows the time left from now on.
    Ref<MLabel> addCountdown(display::Container& parent, std::string_view style, std::string_view mode = "hms");

    Inject<IDailyEventsSystem> dailyEventsSystem_;
    Inject<IDataModelReader> dataModel_;

private:
    void lineChanged() { invalidate(); }  // moves it back to its middle
    void updateTime();

    const EventFrame frame_;
    Ref<ImageLoader> background_;
    Ref<kit::Label> time_;
    std::string_view timeMode_;
    std::vector<std::pair<Ref<kit::LayoutGroup>, double>> lines_;  // with their middles
};

}  // namespace poker
