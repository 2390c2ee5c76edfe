// Invites friends of the social network who do not play yet, and suggests one of them at the table.
#pragma once

#include "poker/server/answers/FlashParamsService.h"
#include "poker/social/BatchedRequests.h"
#include "poker/social/FbFriendDescriptionList.h"

namespace poker {

class InviteSNFriendToGameService : public Object {
public:
    void sendRequests(const std::vector<std::string>& socIds);  // the server counts them for the player's bonus
    void inviteSNFriendToGameById(const std::string& socId);    // just an invitation

    void updateFakeUserParams();  // suggests another one
    bool isCanShowFakeFriend() const { return canShowFakeFriend_; }
    void onShowFakeFriend() { canShowFakeFriend_ = false; }  // once for each suggestion
    const Ref<FbFriendDescription>& fakeFbFriendDescription() const { return fakeFriend_; }

private:
    void onSent(const std::vector<std::string>& to);
    void onCounted();

    const Ref<BatchedRequests> counted_ = make<BatchedRequests>(on(this, &InviteSNFriendToGameService::onSent)),
                               uncounted_ = make<BatchedRequests>();
    bool canShowFakeFriend_ = false;
    Ref<FbFriendDescription> fakeFriend_;

    Inject<FriendsModel> friendsModel_;
    Inject<FbFriendDescriptionList> friendDescriptions_;
    Inject<ServerConnector> serverConnector_;
    Inject<FlashParamsService> flashParams_;
    Inject<IDataModelReader> dataModel_;
};

}  // namespace poker
