// The names that travel on the app-wide event bus. Nothing else does, and none of them bubbles.
#pragma once

namespace poker {

struct GlobalEvents {
    using Name = std::string_view;
    static constexpr Name CLOSE_SETTINGS_POPUP = "CLOSE_SETTINGS_POPUP";  // nobody listens
    static constexpr Name ADD_USERS_XP = "ADD_USERS_XP";                  // data: the points won, below 0 when lost
    static constexpr Name PLAYER_FOLDER_FOR_SLOT_BUTTON_ANIMATION =
        "PLAYER_FOLDER_FOR_SLOT_BUTTON_ANIMATION";  // the user has folded early, and the slot machine winks
    static constexpr Name PLAYER_FOLDER_FOR_SHOW_PROMO_NOTIFICATION =
        "PLAYER_FOLDER_FOR_SHOW_PROMO_NOTIFICATION";  // the same, while there is an offer to show
    static constexpr Name AUTO_RESIZE_EVENT_TIMEOUT = "AUTO_RESIZE_EVENT_TIMEOUT";  // the user's time is nearly over
    static constexpr Name SHOW_RISE_PANEL = "SHOW_RISE_PANEL";      // the user chooses the amount of a raise
    static constexpr Name HIDE_RISE_PANEL = "HIDE_RISE_PANEL";      // he has chosen, or may no more
    static constexpr Name SHOW_NOTIFICATION = "SHOW_NOTIFICATION";  // a notice or a popup has opened
    static constexpr Name SHOW_POPUP = "SHOW_POPUP";                // nobody raises it
    static constexpr Name PLAYER_DO_ACT = "PLAYER_DO_ACT";          // the user's turn begins, or he decides
    static constexpr Name UPDATE_CARDS_COMBINATION = "UPDATE_CARDS_COMBINATION";  // data: the best hand so far, or none
    static constexpr Name SETTINGS_HIGH_LIGHT_CHANGE = "SETTINGS_HIGH_LIGHT_CHANGE";        // of the best hand's cards
    static constexpr Name CLOSE_DAILY_REWARD_POPUP = "CLOSE_DAILY_REWARD_POPUP";            // a reward has been seen
    static constexpr Name CLOSE_BUY_COMPLETE_POPUP = "CLOSE_BUY_COMPLETE_POPUP";            // a purchase has been seen
    static constexpr Name SETTINGS_HAND_STRENGTH_CHANGE = "SETTINGS_HAND_STRENGTH_CHANGE";  // data: the new setting
    static constexpr Name SIT_AS_WATCHER = "SIT_AS_WATCHER";                                // data: the wanted table
    static constexpr Name SIT_AS_WATCHER_WITH_AUTO_RESERVE =
        "SIT_AS_WATCHER_WITH_AUTO_RESERVE";                     // data: the wanted table
    static constexpr Name SIT_BY_PLAY_NOW = "SIT_BY_PLAY_NOW";  // at the table that the game proposes
    static constexpr Name RESTART = "RESTART";  // the whole game starts anew, for a new language or other textures
};

}  // namespace poker
