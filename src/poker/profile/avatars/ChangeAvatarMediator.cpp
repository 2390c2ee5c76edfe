/*
 * Runs the avatar shop between the view, the server and the store. Opening it requests the
 * avatars, and the answer leads to bundles built from the data model and handed to the view. The
 * view's buy event leads to a purchase for chips or for money; either one, when it succeeds,
 * requests the avatars again, so that the new one shows as owned. Selecting is a separate request.
 */
#include "poker/profile/avatars/ChangeAvatarMediator.h"

#include "platform/base/Log.h"
#include "poker/core/Constants.h"
#include "poker/popups/PopupParams.h"
#include "poker/profile/avatars/BundleUtil.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

void track(std::string_view event, const AvatarVO& avatar, const Value& more) {
    Value params = Value::map({{"avatar_id", avatar.id.value_or("")},
                               {"avatar_type", avatar.type.value_or("")},
                               {"avatar_unlocks_level", avatar.level}});
    params.merge(more);
    Tracker::track(event, "change_avatar_popup", params);
}

}  // namespace

void ChangeAvatarMediator::initialize() {
    PopupOf::initialize();
    // Stays on until onGetAllAvatarIds() has filled the view.
    view_->setWaitingAnimation(true);
    dataModel_->addEventListener(DataModelEventType::CHIPS_UPDATED, on(this, &ChangeAvatarMediator::onChipsUpdated));
    storeSystem_->addEventListener(StoreSystemEventType::PAYMENT_COMPLETED,
                                   on(this, &ChangeAvatarMediator::onPaymentCompleted));
    storeSystem_->addEventListener(StoreSystemEventType::PAYMENT_SUCCESS_COMPLETED,
                                   on(this, &ChangeAvatarMediator::requestAvatars));
    view_->addEventListener(ChangeAvatarView::BUY_EVENT, on(this, &ChangeAvatarMediator::onBuyAvatar));
    view_->addEventListener(ChangeAvatarView::SELECT_EVENT, on(this, &ChangeAvatarMediator::onSelectAvatar));
    view_->setLevel(dataModel_->level);
    requestAvatars();
    // Shows the present balance, since the listener hears only of later changes.
    onChipsUpdated();
}

void ChangeAvatarMediator::requestAvatars() {
    // Drops the callback of an earlier request, so that only the latest one refills the view.
    serverConnector_->clearCallback(avatarsRequest_);
    avatarsRequest_ =
        serverConnector_->avatar_getAllAvatarIds({.callback = on(this, &ChangeAvatarMediator::onGetAllAvatarIds)});
}

void ChangeAvatarMediator::onGetAllAvatarIds() {
    // The answer can arrive before the view has built its carousel. The same method is then
    // queued, and runs again once it has.
    if (!view_->initialized())
        return view_->addToCallAfterInitialise(on(this, &ChangeAvatarMediator::onGetAllAvatarIds));
    view_->setAvatarBundleVOs(BundleUtil::getAvatarBundleVOs());
    view_->stopWaiting(0);
}

// Buying does not choose the avatar yet.

void ChangeAvatarMediator::onBuyAvatar(const Avatar& avatar) {
    avatar->buyForChips ? buyForChips(avatar) : buyForMoney(avatar);
}

void ChangeAvatarMediator::buyForChips(const Avatar& avatar) {
    const AvatarVO& vo = *avatar->avatarVO;
    // A price equal to the balance can still be paid: with 5000 chips, 5000 is fine and 5001 opens
    // the chip shop.
    const bool isTooDear = avatar->price > dataModel_->chips;
    const std::string reason(isTooDear ? TrackerEventsReason::BUY_MENU_BTN_CLICK : "");
    if (isTooDear) popupManager_->openPopup("buy-chips-popup", BuyChipsPopupParamsVO{true, reason});
    track(isTooDear ? "buy_chips_btn_click" : "buy_for_chips_avatar_btn_click", vo,
          Value::map({{"avatar_chips", vo.priceChips}, {"reason", reason}}));
    // The click is tracked in both cases, so the way out comes only after that.
    if (isTooDear) return;
    serverConnector_->avatar_buy(vo.id.value_or(""), {.callback = on(this, &ChangeAvatarMediator::onUpdateAvatar)});
}

void ChangeAvatarMediator::onUpdateAvatar(const Value& answer) {
    // A refused purchase leaves the list as it is.
    if (answer["success"] == Value(true)) requestAvatars();
}

void ChangeAvatarMediator::buyForMoney(const Avatar& avatar) {
    const int serviceId = avatar->avatarVO->serviceId;
    const auto price = dataModel_->getPriceVO(serviceId);
    // Without a price there is nothing to hand to the store, so this leaves before the button is
    // disabled.
    if (!price) return base::log("store", LogLevel::ERROR, "Service id=" + std::to_string(serviceId) + " not found.");
    track("buy_for_money_avatar_btn_click", *avatar->avatarVO, Value::map({{"avatar_price", price->price}}));
    // Disabled before the store is called, so that onPaymentCompleted() has the last word even if
    // the payment ends at once.
    view_->setBuyButtonEnabled(false);
    storeSystem_->buy(price, "other");
}

void ChangeAvatarMediator::onSelectAvatar(const Avatar& avatar) {
    const AvatarVO& vo = *avatar->avatarVO;
    const auto price = dataModel_->getPriceVO(vo.serviceId);
    // The cost is rounded to a whole number, 4.99 to 5, and is 0 if the service has no price.
    track("select_avatar_btn_click", vo,
          Value::map({{"avatar_cost", price ? std::floor(price->price + 0.5) : 0},
                      {"avatar_cost_type", avatar->buyForChips ? "chips" : "money"}}));
    // After two quick choices only the answer to the second one reaches hideNotify.
    serverConnector_->clearCallback(changeRequest_);
    changeRequest_ = serverConnector_->avatar_changeAvatar(vo.id.value_or(""),
                                                           {.callback = on(this, &ChangeAvatarMediator::hideNotify)});
}

}  // namespace poker
