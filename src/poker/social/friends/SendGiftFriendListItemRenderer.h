// A friend to whom the player can send a gift, once a day.
#pragma once

#include "poker/social/friends/BaseFriendListItem.h"

namespace poker {

class SendGiftFriendListItemRenderer : public BaseFriendListItem {
public:
    static constexpr std::string_view SELECT = "select";  // the gift button

    SendGiftFriendListItemRenderer();

protected:
    void initialize() override;
    void update() override;

private:
    Ref<MLabel> number_, note_;
    Ref<MButton> send_;
};

}  // namespace poker
