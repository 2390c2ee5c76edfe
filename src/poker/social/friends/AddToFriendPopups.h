// Friendships that begin: somebody asks the player, or somebody whom he has asked agrees.
#pragma once

#include "poker/model/Notifications.h"
#include "poker/popups/PopupMediator.h"
#include "poker/popups/PopupParams.h"
#include "poker/server/http/ServerConnector.h"
#include "poker/social/GameFriendsModel.h"
#include "poker/social/friends/PlayerNewsView.h"

namespace poker {

// Offers a choice between two answers and raises one event for either. It knows nothing of the
// request itself; the mediator holds that and sends the answer.
class AddToFriendConfirmationView : public PlayerNewsView {
public:
    // These names tie the buttons to the mediator's listeners, so both sides must use the same
    // constants.
    static constexpr std::string_view ACCEPT_INVITATION = "accept-invitation", CANCEL_INVITATION = "cancel-invitation";
    explicit AddToFriendConfirmationView(const Value& player);

protected:
    void initialize() override;
    void clickHandler(Event& event) override;
};

class AddToFriendCompleteView : public PlayerNewsView {
public:
    static constexpr std::string_view OK = "ok";
    explicit AddToFriendCompleteView(const Value& player);

protected:
    void initialize() override;
};

class AddToFriendConfirmationMediator : public PopupOf<AddToFriendConfirmationView> {
public:
    // The invitation must be set, since its VO is read here at once.
    explicit AddToFriendConfirmationMediator(const AddToFriendPopupsParamsVO& params)
        : request_(params.invitation->VO) {}

protected:
    // The payload describes the player who asks, and the view reads his details from it.
    Ref<AddToFriendConfirmationView> makeView() override {
        return make<AddToFriendConfirmationView>(request_->payload);
    }
    void initialize() override;

private:
    void onAccept();
    void onCancel();
    void answered();

    // Kept for the whole life of the popup: the view is built from its payload, and either answer
    // needs its gift id.
    const Ref<const ZrInviteConfirmPubActionVO> request_;
    Inject<ServerConnector> serverConnector_;
    Inject<GameFriendsModel> gameFriends_;
    Inject<InboxNotifications> inboxNotifications_;
};

class AddToFriendCompleteMediator : public PopupOf<AddToFriendCompleteView> {
public:
    // Only the payload is kept, because this popup sends no answer and so needs no gift id.
    explicit AddToFriendCompleteMediator(const AddToFriendCompletePopupsParamsVO& params)
        : player_(params.invitation->VO->payload) {}
    void init() override;

protected:
    Ref<AddToFriendCompleteView> makeView() override { return make<AddToFriendCompleteView>(player_); }

private:
    void onOk();
    const Value player_;
};

}  // namespace poker
