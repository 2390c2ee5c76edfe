// Friendships that begin: somebody asks the player, or somebody whom he has asked agrees.
#pragma once

#include "poker/model/Notifications.h"
#include "poker/popups/PopupMediator.h"
#include "poker/popups/PopupParams.h"
#include "poker/server/http/ServerConnector.h"
#include "poker/social/GameFriendsModel.h"
#include "poker/social/friends/PlayerNewsView.h"

namespace poker {

class AddToFriendConfirmationView : public PlayerNewsView {
public:
    static constexpr std::string_view ACCEPT_INVITATION = "accept-invitation", CANCEL_INVITATION = "cancel-invitation";
    explicit AddToFriendConfirmationView(const Value& player);

protected:
    void initialize() override;
    void clickHandler(Event& event) override;
    virtual std::string infoText() const;
    virtual void initButtons();
};

class AddToFriendCompleteView : public AddToFriendConfirmationView {
public:
    static constexpr std::string_view OK = "ok";
    using AddToFriendConfirmationView::AddToFriendConfirmationView;

protected:
    void clickHandler(Event& event) override { BasePopupView::clickHandler(event); }
    std::string infoText() const override;
    void initButtons() override;
};

class AddToFriendConfirmationMediator : public PopupMediator {
public:
    explicit AddToFriendConfirmationMediator(const AddToFriendPopupsParamsVO& params)
        : request_(params.invitation->VO) {}
    void init() override;

private:
    void onAccept();
    void onCancel();
    void answered();

    const Ref<const ZrInviteConfirmPubActionVO> request_;
    Inject<ServerConnector> serverConnector_;
    Inject<GameFriendsModel> gameFriends_;
    Inject<InboxNotifications> inboxNotifications_;
};

class AddToFriendCompleteMediator : public PopupMediator {
public:
    explicit AddToFriendCompleteMediator(const AddToFriendCompletePopupsParamsVO& params)
        : player_(params.invitation->VO->payload) {}
    void init() override;

private:
    void onOk();
    const Value player_;
};

}  // namespace poker
