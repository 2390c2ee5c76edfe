// The two pages of the friends popup: a list, and below it what concerns all friends.
#pragma once

#include "poker/social/friends/FriendList.h"

namespace poker {

inline constexpr std::string_view FRIENDS_PLACE = "friends_popup";  // of what happens there, for the analytics

class FriendsListView : public kit::Control {
public:
    const Ref<FriendList> list;
    const Ref<kit::Check> deleteFriendsCheck = make<kit::Check>();
    const Ref<MButton> inviteMoreFriendsButton = make<MButton>();

    FriendsListView();

protected:
    void initialize() override;
};

class SendGiftFriendListView : public kit::Control {
public:
    const Ref<FriendList> list;
    const Ref<MButton> sendFreeSpinsToAllButton = make<MButton>();

    SendGiftFriendListView();

protected:
    void initialize() override;
};

}  // namespace poker
