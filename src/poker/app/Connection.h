// Signs the player in at both servers, keeps him there, and brings him back when the connection is lost.
#pragma once

#include "platform/net/Reachability.h"
#include "poker/popups/PopupManager.h"
#include "poker/popups/ShowWindowsInStartService.h"
#include "poker/server/http/ServerConnector.h"
#include "poker/social/SNBatchController.h"
#include "poker/table/PokerModel.h"
#include "poker/tracking/IDeviceServices.h"

namespace poker {

class PokerApp;
class ServiceEntity;

// The login goes over HTTP, then come the player's data, then the link to the game server.
class Connection : public Object {
public:
    enum class State { NORMAL, GL_ERROR, CONNECTION_LOST, RESTORE_CONNECTION, SWAP_ACCOUNT };
    // What the steps of the start wait for.
    enum Flag : std::uint32_t {
        GOT_APP_FRIENDS = 1,
        CRM_LOGIN = 2,
        GOT_USER_DATA = 4,
        GOT_KTR_PARTNER_INFO = 8,
        DEVICE_INFO_FACTORY_INITIALIZED = 16
    };

    void start();
    void stop();
    void raise(std::uint32_t flag);
    void onLoaderComplete();  // the lobby is there: now the player's data
    void onActivate();        // a link that broke in the background is mended without a word
    State state() const { return state_; }

private:
    void setState(State state);
    void onLinkLost();

    // Each runs once, when all is there that it needs.
    void firstLogin();
    void sendInstallInfo();
    void sendFriends();
    void sendUserData();

    // The way in.
    void login(const Handler& done);
    void onAuthLogin();
    void keepLoginCount();
    void onAuthRelogin();
    void onLoginFailed() { ping_->ping2(false); }
    void swapAccount();
    void onLoginData();
    void startFeatures();
    void afterLogin();
    void connectGameLink();
    void onAuthorized();
    void onLocks(const Ref<const ZrManagerAndCroupierVO>& lock);
    void onServerLoaded() { windows_->onServerIsJustLoaded(); }
    void playLobbyMusic() const;

    // Away and back.
    void leave(bool withPopup);
    void restore() { setState(State::RESTORE_CONNECTION); }
    void relogin() { login(on(this, &Connection::onAuthRelogin)); }
    void onAnswer(const Value& answer);
    void onRequestFailed(std::string type, std::string text, std::string path, std::string response);
    void onLinkError(Event& event, LinkFailure failure);
    void onUnreachable();
    void onUserInfo(Ref<const UserSNInfoVO> user);
    void onFriendsInfo();

    State state_ = State::NORMAL;
    std::uint32_t flags_ = 0;
    std::set<std::uint32_t> done_;
    bool isAfterLoginDone_ = false;
    double activatedAt_ = 0;
    loop::Timer serverLoaded_;
    Ref<net::Reachability> gameServer_;
    Ref<ServiceEntity> pushes_;

    Inject<PokerApp> app_;
    Inject<DataModel> dataModel_;
    Inject<FlashVars> flashVars_;
    Inject<PokerModel> pokerModel_;
    Inject<PopupManager> popupManager_;
    Inject<ServerConnector> serverConnector_;
    Inject<MobileModel> mobileModel_;
    Inject<IVeltoStorage> storage_;
    Inject<IPingService> ping_;
    Inject<SNBatchController> batch_;
    Inject<FriendsModel> friendsModel_;
    Inject<ShowWindowsInStartService> windows_;
};

}  // namespace poker
