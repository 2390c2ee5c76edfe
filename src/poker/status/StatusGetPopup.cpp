/*
 * Hangs ordinary controls into named parts of a clip, so that they move with it, and decides whom
 * the popup addresses and why it opened. The mediator's makeView works out the status, the texts
 * and the opening reason; initialize then plays the sound, tracks the opening and listens for the
 * bonuses button. The view lays out its controls first and starts the clip a little later.
 */
#include "poker/status/StatusGetPopup.h"

#include "poker/core/sound/Sounds.h"
#include "poker/status/StatusCard.h"
#include "poker/status/StatusInfoDataService.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/tracking/Tracker.h"

namespace poker {

void StatusGetView::initialize() {
    clip_->setLoop(false);
    clip_->setScale(scaleValue(1, false) / 2);  // drawn at twice the design's size
    addPiece(*this, clip_, {.x = -258, .y = -285});

    const auto frame = ImageFactory::createSlicedByTextureId("popups/_stuff/purple-style/bg",
                                                             inPixels(display::Grid::nine({11, 11, 1, 537})));
    place(*frame, {.width = 439, .height = 519});
    carry("mcBg", frame);
    carryText("mcTxtCongrats", header_, TITLE_LABEL_STYLE, 353, 345);
    carryText("mcTxtNewStatus", message_, NEW_STATUS_LABEL_STYLE, 385, 375);
    carryCard();
    const auto button = ButtonFactory::create(emitting(SEE_NEW_BONUSES_BUTTON_CLICK_EVENT),
                                              Strings::getString("status_get_see_bonuses"),
                                              "BasePurpleStylePopupView.GREEN_H55PX_BUTTON_STYLE");
    button->setWidth(scaleValue(235));
    carry("mcBtnBonuses", button);
    initCloseButton("BasePurpleStylePopupView.CLOSE_BUTTON_STYLE", {});
    // Has to follow initCloseButton, which provides closeBtn_.
    carry("mcBtnClose", closeBtn_, 3, -3);
    loop::after(200, on(this, &StatusGetView::play));
}

// A control keeps its own size, whatever the animation's is.
void StatusGetView::carry(std::string_view part, const Ref<display::DisplayObject>& control, double x, double y) {
    // Undoes the clip's scale. At a clip scale of 0.5 size is 2: a control of scale 1 gets 2 and
    // an offset of 3 becomes 6, which show as 1 and 3 again.
    const double size = 1 / clip_->scaleX();
    const auto holder = clip_->child(part);
    // A clip without this part goes without the control, and the rest is still built.
    if (!holder) return;
    control->setScale(control->scaleX() * size);
    setPosition(*control, scaleValue(x) * size, scaleValue(y) * size);
    holder->addChild(control);
}

void StatusGetView::carryText(std::string_view part, std::string_view text, std::string_view style, double width,
                              double wrap) {
    const auto label = LabelFactory::createMLabel(text, style);
    label->setWidth(scaleValue(width));
    label->mMaxWidth = scaleValue(wrap);
    carry(part, label);
}

void StatusGetView::carryCard() {
    const auto card = make<StatusCard>();
    card->setCardsType(status_);
    // An unknown or empty status leaves the card with width 0, which must not be divided by. The
    // scale is set before carry, which multiplies it further.
    if (card->width() > 0) card->setScale(scaleValue(340) / card->width());
    carry("mcCard", card);
}

Ref<StatusGetView> StatusGetMediator::makeView() {
    // Empty when the points are below the first tier; the card then stays blank.
    status_ = inject<StatusInfoDataService>()->getStatusInfoViewData(dataModel_->statusPoints).currentStatus;
    const bool isLoyal = params_.firstShow && dataModel_->createdBeforeSs;  // played before there was a status
    // A first show gives old_user_first_status or new_user_first_status, depending on
    // createdBeforeSs. Otherwise the reason is status_update, whatever createdBeforeSs says.
    reason_ = isLoyal ? "old_user_first_status" : params_.firstShow ? "new_user_first_status" : "status_update";
    return make<StatusGetView>(
        status_, isLoyal ? dataModel_->firstName().value_or("") : Strings::getString("status_get_congratulations"),
        Strings::getString(isLoyal ? "status_get_thank_you" : "status_get_got_new_status"), *clips_);
}

void StatusGetMediator::initialize() {
    PopupOf::initialize();
    soundManager_->play(Sounds::ZRPOKER_BIG_WIN_BRASLET);
    muteMusicService_->muteOnTime(10000);
    Tracker::track("status_get_popup_open", {},
                   Value::map({{"opening_reason", reason_},
                               {"status", status_},
                               {"getting_status_reason", params_.getting_status_reason}}));
    // Only logged: the popup opens all the same.
    if (!dataModel_->snapshot().has("status"))
        errorsLogger_->statusErrorsLogged({"Status", "The analytics snapshot has no status."});
    view_->addEventListener(StatusGetView::SEE_NEW_BONUSES_BUTTON_CLICK_EVENT,
                            on(this, &StatusGetMediator::seeBonuses));
}

void StatusGetMediator::seeBonuses() {
    popupManager_->openPopup("status-info-popup", StatusInfoPopupParamsVO{"get_status_popup"});
    hideNotify();
}

void StatusGetMediator::closeHandler() {
    PopupOf::closeHandler();
    Tracker::track("status_get_popup_close");
}

}  // namespace poker
