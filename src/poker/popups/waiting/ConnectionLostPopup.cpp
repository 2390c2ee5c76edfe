#include "poker/popups/waiting/ConnectionLostPopup.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/tracking/Tracker.h"

namespace poker {

void ConnectionLostView::setMessage(std::string_view message) {
    message_ = message;
    invalidate();
}

void ConnectionLostView::initialize() {
    initBg("popups/_stuff/style5/popup_background", display::Grid::nine({20, 62, 666, 424}),
           {.width = 563, .height = 383});
    initTitle("base-popup-view-title-label-5-style");
    label_ = LabelFactory::createMLabel(message_, LABEL_STYLE);
    label_->mMaxWidth = scaleValue(520);
    passiveLayer_->addChild(label_);
    ButtonFactory::prepare(button_, {}, {}, "BUTTON_YELLOW_386_136_STYLE");
    button_->setWidth(scaleValue(376));
    addChild(button_);
}

void ConnectionLostView::draw() {
    BaseView::draw();
    label_->setText(message_);
    drawTitle(26);
    centre(*label_, width(), 126);
    centre(*button_, width(), 230);
    drawFrame();
}

void ConnectionLostMediator::initialize() {
    PopupMediator::initialize();
    const auto popup = std::static_pointer_cast<ConnectionLostView>(view());
    popup->setTitle(Strings::getString("disconnected_title"));
    popup->setMessage(Strings::getString("disconnected_text"));
    popup->button()->setLabel(Strings::getString("disconnected_button_text"));
    popup->button()->addEventListener(kit::TRIGGERED, on(this, &ConnectionLostMediator::onButton));
}

void ConnectionLostMediator::onButton() {
    Tracker::track("try_restore_connection", "lost_connection_popup");
    std::static_pointer_cast<ConnectionLostView>(view())->button()->setEnabled(false);
    restore_();
}

}  // namespace poker
