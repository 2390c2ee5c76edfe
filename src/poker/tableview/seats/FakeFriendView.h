// A card on an empty chair that suggests calling a friend to the table.
#pragma once

#include "platform/base/Injector.h"
#include "platform/base/Picture.h"
#include "platform/kit/Label.h"
#include "poker/social/InviteSNFriendToGameService.h"
#include "poker/toolkit/controls/MButton.h"
#include "poker/toolkit/pictures/PlayerIcon.h"

namespace poker {

class FakeFriendView : public kit::Control {
public:
    static constexpr std::string_view NAME_LABEL = "FAKE_FRIEND_VIEW_NAME_LABEL";
    static constexpr std::string_view ONLINE_LABEL = "FAKE_FRIEND_VIEW_ONLINE_LABEL";
    static constexpr std::string_view CALL_BUTTON = "FAKE_FRIEND_VIEW_CALL_BUTTON";

    FakeFriendView();
    void setFbFriendDescription();  // shows the friend whom the invitation service has chosen

private:
    void setName(const std::string& firstName) { name_->setText(firstName); }
    void setIcon(const Ref<Picture>& photo);
    void onCall();

    Inject<InviteSNFriendToGameService> invitations_;
    Ref<FbFriendDescription> friend_;
    Ref<PlayerIcon> icon_;
    Ref<kit::Label> name_;
};

}  // namespace poker
