// A friend whom the player can invite, or has picked for it. A tap moves him to the other list.
#pragma once

#include "platform/kit/Label.h"
#include "poker/social/FbFriendDescriptionList.h"
#include "poker/toolkit/controls/BaseListItem.h"
#include "poker/toolkit/controls/MButton.h"
#include "poker/toolkit/widgets/UserIcon.h"

namespace poker {

class InviteFbFriendListItem : public BaseListItem {
public:
    static constexpr std::string_view SELECT = "select";  // bubbles, with the list id

    explicit InviteFbFriendListItem(bool isPicked) : isPicked_(isPicked) {}

protected:
    void initialize() override;
    void update() override;

private:
    void onTap() { bubble(SELECT, data()); }
    // The row may show another friend by now.
    void setName(const std::string& firstName, const std::string& lastName, const std::string& socId);
    void setPhoto(const Ref<Picture>& photo, const std::string& socId);

    const bool isPicked_;
    std::string socId_;
    Ref<MButton> button_;
    Ref<kit::Label> name_;
    Ref<UserIcon> photo_;  // only for those who are not picked
    Inject<FbFriendDescriptionList> friendDescriptions_;
};

}  // namespace poker
