/*
 * Shows the rung that the player has reached and, when asked to, the climb from the rung below.
 * The mediator's refresh() decides whether the rung has to be drawn anew; addGachaPictureItem()
 * starts to load its pictures, and onReady() starts the sound and the delayed climb.
 */
#include "poker/events/simple/LadderDailyEventPopup.h"

#include "poker/core/sound/Sounds.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {
constexpr double CLIMB_DELAY = 1, LADDER_X = 201, LADDER_Y = 62;
}

void LadderDailyEventView::build() {
    DailyEventView::build();
    ladder_->addEventListener(GachaPicturesItem::LOADING_COMPLETE_EVENT,
                              on(this, &LadderDailyEventView::showWhenReady));
    addPiece(*contentLayer_, ladder_, {.x = LADDER_X, .y = LADDER_Y});
}

void LadderDailyEventView::addGachaPictureItem(bool needAnimation) {
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    const int step = static_cast<int>(event->step);
    // At step 3 these are pictures 2 and 3. At step 0 max() keeps the lower one at 0, so both are
    // the same.
    ladder_->startLoadByUrl(needAnimation, eventPictureUrl(std::max(0, step - 1)), eventPictureUrl(step));
}

void LadderDailyEventView::onReady() {
    DailyEventView::onReady();
    if (!ladder_->needAnimation()) return;
    inject<ISoundManager>()->play(Sounds::ZRPOKER_GLAG_UP);
    climb_ = motion::mainClock().delayCall(on(ladder_.get(), &GachaPicturesItem::initStartAnimation), CLIMB_DELAY);
}

void LadderDailyEventMediator::initialize() {
    for (const auto& button : {ladder_->yesButton, ladder_->noButton})
        button->addEventListener(kit::TRIGGERED, on(this, &LadderDailyEventMediator::onButton));  // before it closes
    DailyEventMediator::initialize();
}

void LadderDailyEventMediator::refresh() {
    DailyEventMediator::refresh();
    const std::string name = seenName();
    // A refresh for the name that is already shown ends here, so it neither loads the pictures
    // again nor repeats the climb.
    if (!changes(shown_, name)) return;
    ladder_->addGachaPictureItem(markSeen(name));
    tempModel_->hasBuyComplete = false;
}

void LadderDailyEventMediator::closeHandler() {
    // The tracked event is null if one of the two buttons was pressed and CLOSE otherwise. This
    // works because initialize() adds onButton() ahead of the base's own listeners, so the flag is
    // set in time.
    Tracker::track("game_event_popup_close_handler", PLACE,
                   Value::map({{"event", isClosedByButton_ ? Value(nullptr) : Value(kit::CLOSE)}}));
    DailyEventMediator::closeHandler();
}

void LadderDailyEventMediator::openBuyMenu(const BuyChipsPopupParamsVO& params) {
    popupManager_->removePopup("buy-complete-popup");
    // A buy menu that is already open stays as it is, and no second one is asked for.
    if (!popupManager_->isOpenPopup("buy-chips-popup")) DailyEventMediator::openBuyMenu(params);
}

void LadderDailyEventMediator::free() {
    Tracker::track("game_event_popup_free", PLACE, trackingData());
    DailyEventMediator::free();
}

}  // namespace poker
