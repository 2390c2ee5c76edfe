/*
 * Shows the operators' notice from the data model above a single button that closes the popup. The
 * view builds the frame with an empty title, and the mediator then fills in title, message and
 * button label. The message lies in the passive layer and is there while the popup flies in; the
 * button waits with the content.
 */
#include "poker/popups/general/ServiceNotificationPopup.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

static constexpr double MARGIN = 40;

void MessageBoxView::initialize() {
    initBg("popups/_stuff/style5/popup-background-3");
    initTitle("base-popup-view-title-label-5-style", {}, 25);
    initTitleMarks("popups/message-box/title-icon", 45);
    passiveLayer_->addChild(messageLabel);
    contentLayer_->addChild(ButtonFactory::prepare(button, {}, {}, "BUTTON_YELLOW_229_92_STYLE"));
}

void MessageBoxView::draw() {
    BasePopupView::draw();
    // The width comes first, because the wrapping and so the height follow from it. Then the
    // message is centred on 160, with a margin of 40 on both sides.
    messageLabel->setWidth(width() - 2 * scaleValue(MARGIN));
    messageLabel->validate();
    setPosition(*messageLabel, scaleValue(MARGIN), std::trunc(scaleValue(160) - messageLabel->height() / 2));
    centre(*button, width(), 225);
}

void ServiceNotificationMediator::initialize() {
    PopupOf::initialize();
    const auto notice = dataModel_->noticeVO();
    view_->setTitle(Strings::getString("service_notification_title"));
    // Without a notice the message stays empty, but the popup still has its title and a button to
    // close it.
    if (notice) view_->messageLabel->setText(notice->message.value_or(""));
    view_->button->setLabel(Strings::getString("service_notification_button_text"));
    view_->button->addEventListener(kit::TRIGGERED, on(this, &ServiceNotificationMediator::hideNotify));
}

}  // namespace poker
