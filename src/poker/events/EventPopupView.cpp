/*
 * Lays out a popup over a picture of the event and keeps it hidden behind the waiting animation
 * until isReady() agrees. The mediator starts the picture with loadBackground(), and its arrival
 * leads through showWhenReady() to onReady(). Lines of changing width are centred anew at each
 * drawing, and the countdown follows the events of the daily events system.
 */
#include "poker/events/EventPopupView.h"

#include "platform/display/Stage.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Durations.h"

namespace poker {

namespace {
constexpr double BUTTON_WIDTH = 220, BUTTON_GAP = 20;
}

void EventPopupView::initializePopup() {
    initBackground(frame_.width, frame_.height);
    initWaitingAnimationMC();
    setWaitingAnimation(true);
    // The order of adding is the order of drawing: the background lies lowest, then what build()
    // adds, and the close button on top.
    background_ = addEventPicture(*contentLayer_, frame_.background);
    background_->addEventListener(ImageLoader::COMPLETE_LOAD_EVENT, on(this, &EventPopupView::showWhenReady));
    build();
    initCloseButton("BasePurpleStylePopupView.CLOSE_BUTTON_STYLE");
    contentLayer_->addChild(closeBtn_);
}

void EventPopupView::showWhenReady() {
    if (isReady()) onReady();
}

Ref<kit::LayoutGroup> EventPopupView::addLine(double y, double middle) {
    const auto line = make<kit::LayoutGroup>();
    line->setLayout({.kind = kit::Layout::HORIZONTAL, .gap = scaleValue(8), .vertical = kit::Place::MIDDLE});
    line->setY(scaleValue(y));
    line->addEventListener(display::RESIZE, on(this, &EventPopupView::lineChanged));
    contentLayer_->addChild(line);
    lines_.emplace_back(line, middle);
    return line;
}

void EventPopupView::addButtons(const std::vector<EventButton>& buttons, double y) {
    const double count = static_cast<double>(buttons.size());
    // Centres the whole row. In a frame 700 wide, two buttons take 440 and their gap 20, so they
    // begin at 120 and 360.
    double x = (frame_.width - count * BUTTON_WIDTH - (count - 1) * BUTTON_GAP) / 2;
    for (const auto& [button, text, style] : buttons) {
        button->mMaxWidth = scaleValue(BUTTON_WIDTH - 20);
        ButtonFactory::prepare(button, {}, Strings::getString(text), style);
        addPiece(*contentLayer_, button,
                 {.x = std::exchange(x, x + BUTTON_WIDTH + BUTTON_GAP), .y = y, .width = BUTTON_WIDTH});
    }
}

void EventPopupView::drawPopup() {
    BasePurpleStylePopupView::drawPopup();
    for (const auto& [line, middle] : lines_) {
        // Brings the width up to date before half of it is taken from the middle.
        line->validate();
        line->setX(std::trunc(scaleValue(middle) - line->width() / 2));
    }
}

Ref<MLabel> EventPopupView::addCountdown(display::Container& parent, std::string_view style, std::string_view mode) {
    const auto label = addLabel(parent, "", style);
    time_ = label, timeMode_ = mode;
    // There is one label to update, so a view can have one countdown.
    dailyEventsSystem_->addEventListener(IDailyEventsSystem::CHANGE_DAILY_EVENT_TIME,
                                         on(this, &EventPopupView::updateTime));
    updateTime();
    return label;
}

void EventPopupView::updateTime() {
    const double seconds = dailyEventsSystem_->leftTime();
    // Converts seconds to milliseconds, 90 to 90000. A negative time or NaN fails the comparison
    // and shows as 0.
    time_->setText(convertMilliseconds(seconds > 0 ? seconds * 1000 : 0, ":", timeMode_));
}

}  // namespace poker
