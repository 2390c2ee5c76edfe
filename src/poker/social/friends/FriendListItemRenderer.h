// A friend, or somebody who would like to be one, with the one thing that the player can do about him now.
#pragma once

#include "poker/social/friends/BaseFriendListItem.h"

namespace poker {

class FriendListItemRenderer : public BaseFriendListItem {
public:
    static constexpr std::string_view FRIEND_ACTION_EVENT = "friend-list-item-renderer-action-event";

    FriendListItemRenderer();

protected:
    void initialize() override;
    void update() override;

private:
    void addTable();
    void addButtons();
    void showState();

    Ref<display::DisplayObject> badge_, separator_;
    const Ref<kit::Control> table_ = make<kit::Control>();  // stakes and players
    Ref<MLabel> level_, blinds_, players_, timeAgo_, inLobby_, note_;
    Ref<MButton> join_, invite_, delete_, cancelRequest_;
};

}  // namespace poker
