#include "poker/events/EventPopupView.h"

#include "poker/toolkit/format/Durations.h"

namespace poker {

void EventPopupView::initializePopup() {
    initBackground(frame_.width, frame_.height);
    initWaitingAnimationMC();
    setWaitingAnimation(true);
    background_ = addEventPicture(*contentLayer_, frame_.background);
    background_->addEventListener(ImageLoader::COMPLETE_LOAD_EVENT, on(this, &EventPopupView::showWhenReady));
    build();
    initCloseButton("BasePurpleStylePopupView.CLOSE_BUTTON_STYLE");
    contentLayer_->addChild(closeBtn_);
}

void EventPopupView::showWhenReady() {
    if (isReady()) setWaitingAnimation(false);
}

void EventPopupView::countDownOn(const Ref<kit::Label>& label, std::string_view mode) {
    time_ = label, timeMode_ = mode;
    system_->addEventListener(IDailyEventsSystem::CHANGE_DAILY_EVENT_TIME, on(this, &EventPopupView::updateTime));
    updateTime();
}

void EventPopupView::updateTime() {
    const double seconds = system_->leftTime();
    time_->setText(convertMilliseconds(seconds > 0 ? seconds * 1000 : 0, ":", timeMode_));
    invalidate();  // it may stand in the middle
}

}  // namespace poker
