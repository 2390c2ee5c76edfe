// The names that travel on the app-wide event bus. Nothing else does, and none of them bubbles.
#pragma once

namespace poker {

struct GlobalEvents {
    using Name = std::string_view;
    static constexpr Name CLOSE_SETTINGS_POPUP = "CLOSE_SETTINGS_POPUP";
    static constexpr Name ADD_USERS_XP = "ADD_USERS_XP";  // data: the points won, below 0 when lost
    static constexpr Name PLAYER_FOLDER_FOR_SLOT_BUTTON_ANIMATION = "PLAYER_FOLDER_FOR_SLOT_BUTTON_ANIMATION";
    static constexpr Name PLAYER_FOLDER_FOR_SHOW_PROMO_NOTIFICATION = "PLAYER_FOLDER_FOR_SHOW_PROMO_NOTIFICATION";
    static constexpr Name AUTO_RESIZE_EVENT_TIMEOUT = "AUTO_RESIZE_EVENT_TIMEOUT";
    static constexpr Name SHOW_RISE_PANEL = "SHOW_RISE_PANEL";
    static constexpr Name HIDE_RISE_PANEL = "HIDE_RISE_PANEL";
    static constexpr Name SHOW_NOTIFICATION = "SHOW_NOTIFICATION";
    static constexpr Name SHOW_POPUP = "SHOW_POPUP";
    static constexpr Name PLAYER_DO_ACT = "PLAYER_DO_ACT";
    static constexpr Name UPDATE_CARDS_COMBINATION = "UPDATE_CARDS_COMBINATION";  // data: the best hand so far, or none
    static constexpr Name SETTINGS_HIGH_LIGHT_CHANGE = "SETTINGS_HIGH_LIGHT_CHANGE";
    static constexpr Name CLOSE_DAILY_REWARD_POPUP = "CLOSE_DAILY_REWARD_POPUP";
    static constexpr Name CLOSE_BUY_COMPLETE_POPUP = "CLOSE_BUY_COMPLETE_POPUP";
    static constexpr Name SETTINGS_HAND_STRENGTH_CHANGE = "SETTINGS_HAND_STRENGTH_CHANGE";  // data: the new setting
    static constexpr Name SIT_AS_WATCHER = "SIT_AS_WATCHER";                                // data: the wanted table
    static constexpr Name SIT_AS_WATCHER_WITH_AUTO_RESERVE =
        "SIT_AS_WATCHER_WITH_AUTO_RESERVE";  // data: the wanted table
    static constexpr Name SIT_BY_PLAY_NOW = "SIT_BY_PLAY_NOW";
};

}  // namespace poker
