/*
 * Lays out the blinds invitation with three labels, of which either title and message or the
 * single group message is filled. Places come from the layout of the device, and the plate,
 * picture and button from the base class.
 */
#include "poker/panel/notices/NotificationBlindsUpView.h"

#include "poker/layout/IPositions.h"
#include "poker/strings/Keys.h"
#include "poker/strings/Strings.h"

namespace poker {

namespace {

const NotificationBlindsUpExtra& places() { return inject<IPositions>()->notificationBlindsUpDisplayInfo.extra; }

}  // namespace

NotificationBlindsUpView::NotificationBlindsUpView()
    : NotificationOfferView(places(), "notification-blinds-up-button-style"),
      title_(addText("FFAA00", places().titleLabelRect)),
      message_(addText("FFFFFF", places().messageLabelRect)),
      groupMessage_(addText("FFFFFF", places().messageGroupUpRect)) {}

void NotificationBlindsUpView::setData(const std::string& title, const std::string& message,
                                       const Ref<Picture>& picture, int style) {
    // Labels that the style does not use are emptied, so nothing of an earlier invitation stays
    // visible. For the next group the title passed in is ignored.
    const bool isNextGroup = style == NEXT_GROUP;
    title_->setText(isNextGroup ? "" : title);
    message_->setText(isNextGroup ? "" : message);
    groupMessage_->setText(isNextGroup ? message : "");
    setOffer(picture, Strings::getString(keys::RAISE_BLINDS));
}

}  // namespace poker
