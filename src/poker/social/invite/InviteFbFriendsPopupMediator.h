// Lets the player pick friends and invites them. At first all are picked.
#pragma once

#include "poker/popups/PopupMediator.h"
#include "poker/social/InviteSNFriendToGameService.h"
#include "poker/social/invite/InviteFbFriendsPopupView.h"

namespace poker {

class InviteFbFriendsPopupMediator : public PopupOf<InviteFbFriendsPopupView> {
protected:
    Ref<InviteFbFriendsPopupView> makeView() override {
        return make<InviteFbFriendsPopupView>(dataModel_->bonusUserInviteConfirm());
    }
    void initialize() override;

private:
    bool isGuarded() const { return loop::now() < guardedUntil_; }  // lists that move under a finger
    void fill();
    void refresh();
    static void move(kit::ListData& from, kit::ListData& to, int listId);
    static void moveAll(kit::ListData& from, kit::ListData& to);

    void onPick(int listId);
    void onUnpick(int listId);
    void onSelectAll();
    void onSend();

    double guardedUntil_ = 0;
    Inject<IDataModelReader> dataModel_;
    Inject<FbFriendDescriptionList> friendDescriptions_;
    Inject<InviteSNFriendToGameService> invitations_;
};

}  // namespace poker
