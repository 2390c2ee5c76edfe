// What the rows of all friend lists share: his photo, his name and his chips.
#pragma once

#include "platform/base/Listening.h"
#include "poker/social/friends/FriendDescription.h"
#include "poker/toolkit/controls/BaseListItem.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/widgets/UserIcon.h"

namespace poker {

// All events of a row bubble, with its Ref<FriendDescription>.
class BaseFriendListItem : public BaseListItem {
public:
    static constexpr std::string_view SHOW_FRIEND_INFO_EVENT = "show_friend_info_event";  // a tap on photo or name

    void setData(const Any& data) override;

protected:
    struct Look {
        std::string_view background, nameStyle, stackStyle;
        double width = 768, height = 92;
        int nameLength = 0;  // a longer name is cut
        double iconX = 12, iconY = 11, iconSize = 70, nameWidth = 0;
    };
    explicit BaseFriendListItem(const Look& look) : look_(look) {}
    void initialize() override;
    void update() override;

    Ref<MButton> addButton(std::string_view event, std::string_view text, std::string_view style, const PictureBox& box,
                           double maxWidth = 0);

    Ref<FriendDescription> who_;
    Ref<UserIcon> icon_;
    Ref<MLabel> name_, stack_;

private:
    void redraw() { invalidate(kit::DATA); }
    void raise(const std::string& event) { bubble(event, data()); }

    const Look look_;
    Listening heard_;
    Ref<Picture> photo_;
};

// Small tells of what was sent cover the button that sent it.
constexpr double NOTE_WIDTH = 150;

void openFriendProfile(const FriendDescription& who, std::string_view place);

}  // namespace poker
