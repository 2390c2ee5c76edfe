// Fetches a profile and does what its buttons ask for.
#pragma once

#include "poker/popups/PopupMediator.h"
#include "poker/popups/UsersProfileStartInfoVO.h"
#include "poker/profile/user/UserProfileView.h"
#include "poker/server/http/ServerConnector.h"

namespace poker {

class PopupManager;

class UserProfileMediator : public PopupOf<UserProfileView> {
public:
    explicit UserProfileMediator(const Ref<UsersProfileStartInfoVO>& start);
    void free() override;

protected:
    void initialize() override;

private:
    void onProfile(const Value& answer);
    void listen();
    void refreshTournamentButton();
    void onPhoto();
    void track(std::string_view event, Value params = Value::map()) const;  // with the place of opening

    void onRename();
    void onSaveName(const std::string& name);
    void onRenamed();
    void onChangeAvatar();
    void onAddFriend();
    void onRemoveFriend();
    void removeFriend();
    void onRespect();
    void onReport();
    void onMute(bool isMuted);
    void onSendGift();
    void onTab(const std::string& name);
    void onStatusInfo();
    void onVip();
    void onTournaments();
    void onShowBracelet(bool isShown);

    // Fixed at construction. userId_ is the id asked for, empty for the user's own profile; place_
    // goes into tracking and decides whether giving respect closes the popup.
    const std::string userId_, place_;
    // Null until onProfile() has parsed an answer; the events that need it are connected after
    // that.
    Ref<const UsersProfilePopupParamsVO> profile_;
    // The id from the answer, used in requests about the player shown.
    std::string profileId_;
    // The latest rename, kept so that the next one can cancel its callback.
    RequestId renameRequest_ = 0;

    Inject<IDataModelReader> dataModel_;
    Inject<ServerConnector> serverConnector_;
    Inject<PopupManager> popupManager_;
};

}  // namespace poker
