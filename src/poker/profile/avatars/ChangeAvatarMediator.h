// Sells avatars, and gives the player the one that he chooses.
#pragma once

#include "poker/popups/PopupMediator.h"
#include "poker/profile/avatars/ChangeAvatarView.h"
#include "poker/server/http/ServerConnector.h"
#include "poker/store/StoreSystem.h"

namespace poker {

// Holds no avatars itself: the handlers get theirs with the view's events, and the list is rebuilt
// from the data model.
class ChangeAvatarMediator : public PopupOf<ChangeAvatarView> {
protected:
    void initialize() override;

private:
    using Avatar = ChangeAvatarView::Avatar;

    void requestAvatars();
    void onGetAllAvatarIds();
    void onChipsUpdated() { view_->setChips(dataModel_->chips); }

    void onBuyAvatar(const Avatar& avatar);
    void buyForChips(const Avatar& avatar);
    void buyForMoney(const Avatar& avatar);
    void onUpdateAvatar(const Value& answer);
    // Ends the lock that buyForMoney() puts on the button.
    void onPaymentCompleted() { view_->setBuyButtonEnabled(true); }
    void onSelectAvatar(const Avatar& avatar);

    // Ids of the latest requests, 0 before the first. They are kept so that a repeated request can
    // silence the one before it.
    RequestId avatarsRequest_ = 0, changeRequest_ = 0;

    Inject<IDataModelReader> dataModel_;
    Inject<ServerConnector> serverConnector_;
    Inject<StoreSystem> storeSystem_;
    Inject<PopupManager> popupManager_;
};

}  // namespace poker
