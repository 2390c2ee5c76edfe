// What the parts of a profile ask of its mediator. All bubble up to the view.
#pragma once

namespace poker {

struct UserProfileControlEventType {
    static constexpr std::string_view ADD_FRIEND_EVENT = "ADD_FRIEND_EVENT";
    static constexpr std::string_view BANS_USER_EVENT = "BANS_USER_EVENT";                    // data: whether to mute
    static constexpr std::string_view CHANGE_TAB_PROFILE_EVENT = "CHANGE_TAB_PROFILE_EVENT";  // data: its English name
    static constexpr std::string_view EVENT_CHANGE_SHOW_BRACELET = "EVENT_CHANGE_SHOW_BRACELET";  // data: whether
    static constexpr std::string_view EVENT_OPEN_TOURNAMENTS = "EVENT_OPEN_TOURNAMENTS";
    static constexpr std::string_view OPEN_VIP_EVENT = "OPEN_VIP_EVENT";
    static constexpr std::string_view REMOVE_FRIEND_EVENT = "REMOVE_FRIEND_EVENT";
    static constexpr std::string_view REPORT_EVENT = "REPORT_EVENT";
    static constexpr std::string_view RESPECT_EVENT = "RESPECT_EVENT";
    static constexpr std::string_view SEND_GIFT_EVENT = "SEND_GIFT_EVENT";
    static constexpr std::string_view SHOW_CHANGE_AVATAR_INTERFACE_EVENT = "SHOW_CHANGE_AVATAR_INTERFACE_EVENT";
    static constexpr std::string_view SHOW_RENAME_INTERFACE_EVENT = "SHOW_RENAME_INTERFACE_EVENT";
    static constexpr std::string_view SHOW_STATUS_INFO_POPUP_EVENT = "SHOW_STATUS_INFO_POPUP_EVENT";
};

}  // namespace poker
