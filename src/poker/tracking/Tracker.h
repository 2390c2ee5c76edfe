// Where all features tell what the player does.
#pragma once

#include "platform/base/Value.h"

namespace poker {

enum class TableKind { NONE, CASH, DASH, SIT_AND_GO, BRACELET };

// The room of an active screen, such as "lobby" or "tournament". Throws "Unknown room." for any other screen.
std::string roomOf(std::string_view screenId, TableKind table);

// Adds where the event happened and hands it to the trackers of the present start. What fails in it is logged and stops
// nobody. Parameters never hold a password, a key or a token.
struct Tracker {
    // What an event is for the outside vendor of analytics.
    enum Action : std::uint32_t { CLICK = 2, NOTICE = 3, START = 12, START_DONE = 13, CRASH = 20, PURCHASE = 25 };
    static constexpr std::string_view TOP_PANEL = "top_panel";  // a place: the control panel
    static constexpr std::string_view GAME_TYPE_PLAY_NOW = "GAME_TYPE_PLAY_NOW",
                                      GAME_TYPE_HOLDEM_TABLES = "GAME_TYPE_HOLDEM_TABLES",
                                      GAME_TYPE_JOIN_TO_FRIENDS = "GAME_TYPE_JOIN_TO_FRIENDS";

    // How to learn the present room. Until then nothing is counted.
    static void init(std::function<std::string()> room);

    static void track(std::string_view event, std::string_view place = {}, Value params = {},
                      std::uint32_t action = CLICK);
    static void trackInPopup(std::string_view event, std::string_view popupType, Value params = {},
                             std::uint32_t action = CLICK);
    static std::string_view getPopupPlace(std::string_view popupType);
    static void setCashGameType(std::string_view type);  // before the player goes to a cash table
    // Stages of the start are told here and counted nowhere.
    static void trackForLoadingProcess(std::string_view event, std::string_view stage, std::string_view detail = {});
};

struct TrackersUtils {
    static Value getParamsForUserProfileMenuOpen(Value params, double likes);
};

}  // namespace poker
