#include "poker/popups/general/ServiceNotificationPopup.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

namespace {

constexpr double MARGIN = 40, ICON_GAP = 12;

}  // namespace

void MessageBoxView::initialize() {
    initBg("popups/_stuff/style5/popup-background-3");
    initTitle("base-popup-view-title-label-5-style");
    for (auto& icon : icons_) icon = addBgDecoration("popups/message-box/title-icon", {}, {.y = 30});
    passiveLayer_->addChild(messageLabel);
    ButtonFactory::prepare(button, {}, {}, "BUTTON_YELLOW_229_92_STYLE");
    contentLayer_->addChild(button);
}

double MessageBoxView::titleRoom() const {
    return BasePopupView::titleRoom() - 2 * (icons_[0]->width() + scaleValue(ICON_GAP));
}

void MessageBoxView::draw() {
    BaseView::draw();
    drawTitle(25);
    const double gap = scaleValue(ICON_GAP);
    icons_[0]->setX(titleLbl_->x() - gap - icons_[0]->width());
    icons_[1]->setX(titleLbl_->x() + titleLbl_->width() + gap);

    messageLabel->setWidth(width() - 2 * scaleValue(MARGIN));
    messageLabel->validate();
    setPosition(*messageLabel, scaleValue(MARGIN), std::trunc(scaleValue(160) - messageLabel->height() / 2));
    centre(*button, width(), 225);
    drawFrame();
}

void ServiceNotificationMediator::initialize() {
    PopupMediator::initialize();
    const auto box = std::static_pointer_cast<MessageBoxView>(view());
    const auto notice = dataModel_->noticeVO();
    box->setTitle(Strings::getString("service_notification_title"));
    if (notice) box->messageLabel->setText(notice->message.value_or(""));
    box->button->setLabel(Strings::getString("service_notification_button_text"));
    box->button->addEventListener(kit::TRIGGERED, on(this, &ServiceNotificationMediator::hideNotify));
}

}  // namespace poker
