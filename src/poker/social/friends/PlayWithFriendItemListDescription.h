// A friend whom the player at a table may want beside him: one from the game, or one from the social network who does
// not play yet.
#pragma once

#include "poker/social/FbFriendDescriptionList.h"
#include "poker/social/friends/FriendDescription.h"
#include "poker/table/PokerModel.h"

namespace poker {

enum class PlayWithFriendType { ON_TABLE, ON_LOBBY, OFFLINE, NOT_IN_GAME };

class PlayWithFriendItemListDescription : public FriendDescription {
public:
    PlayWithFriendItemListDescription() = default;
    PlayWithFriendItemListDescription(int socUserOrderNumber, std::string id)
        : socUserId(std::move(id)), socUserOrderNumber_(socUserOrderNumber) {}

    const std::string socUserId;  // only of who does not play
    PlayWithFriendType playWithFriendType() const;
    bool canJoin() const;   // a seat at another table
    void loadSocialUser();  // when he comes into sight

protected:
    int placeOrder() const override { return managerVO ? 0 : isAtTable() ? 1 : 2; }

private:
    void onName(const std::string& firstName);

    const int socUserOrderNumber_ = -1;
    Ref<FbFriendDescription> socialUser_;
    Inject<FbFriendDescriptionList> friendDescriptions_;
    Inject<PokerModel> pokerModel_;
};

}  // namespace poker
