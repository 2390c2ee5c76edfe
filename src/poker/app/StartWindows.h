// Decides which windows open when the player comes to the lobby, and shows what the servers send him in between.
#pragma once

#include "poker/popups/PopupManager.h"
#include "poker/popups/ShowWindowsInStartService.h"
#include "poker/store/StoreSystem.h"
#include "poker/table/PokerModel.h"
#include "poker/table/kinds/Invitation.h"

namespace poker {

class PokerApp;
class TempModel;

class StartWindows : public Object {
public:
    void start();
    static void skipNextTime();     // the player has been greeted already
    static void forgetLastLogin();  // its lobby was never shown
    bool isTutorialDue() const;
    void cancelSuperSale();  // the player has left his table

private:
    void show();
    bool isInterrupted() const;  // the service, says a notice
    bool showFirstWindows();     // once a loading; false: nothing else may follow
    void offer();
    void showVipClub();
    void showDailyEvent();
    void showInbox();

    void openPromo(const std::string& type, const std::string& reason, int priority = 0);
    void onNewPromo(std::string type);
    void onScreen();
    void onStartGame();
    void askForSuperSale();
    void onInvitation(Ref<Invitation> invitation);
    void onFriendRequest(AddToFriendsInvitation invitation);
    void showReward(std::string_view popup);
    void onDailyEvent();

    InvitationList invitations_;
    std::map<std::string, Ref<Invitation>> latest_;  // of each friend
    loop::Timer superSale_;

    Inject<PokerApp> app_;
    Inject<PokerModel> pokerModel_;
    Inject<DataModel> dataModel_;
    Inject<TempModel> tempModel_;
    Inject<FlashVars> flashVars_;
    Inject<PopupManager> popupManager_;
    Inject<StoreSystem> storeSystem_;
    Inject<ShowWindowsInStartService> windows_;
};

}  // namespace poker
