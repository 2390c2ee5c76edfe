// A friend whom the player can join, or call to his own table.
#pragma once

#include "poker/social/friends/BaseFriendListItem.h"
#include "poker/social/friends/PlayWithFriendItemListDescription.h"

namespace poker {

class PlayWithFriendsListItemRenderer : public BaseFriendListItem {
public:
    static constexpr std::string_view FRIEND_JOIN_TO_TABLE = "FRIEND_JOIN_TO_TABLE", FRIEND_INVITE = "FRIEND_INVITE";

    PlayWithFriendsListItemRenderer();

protected:
    void initialize() override;
    void update() override;

private:
    void showStatus(const PlayWithFriendItemListDescription& who);

    Ref<display::DisplayObject> separator_;
    Ref<MLabel> status_, lastSeen_, note_;
    Ref<MButton> join_, invite_;
};

}  // namespace poker
