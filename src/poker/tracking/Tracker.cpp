/*
 * Turns an event of the game into one call of the ITrackingService, with the room, the place, the
 * parameters and the action's number. track() and trackInPopup() differ in how they find the place
 * and whether the way to the table is told; both end in send(), which asks the function given to
 * init() for the room. Until init() has been called no event is counted. Standard exceptions on
 * this path end as a warning in the log.
 */
#include "poker/tracking/Tracker.h"

#include "platform/base/Injector.h"
#include "platform/base/Log.h"
#include "platform/loop/Loop.h"
#include "poker/tracking/ITrackingService.h"

namespace poker {

namespace {

using Row = std::pair<std::string_view, std::string_view>;

// Returns a view, either into the table or of "missing" itself, so the text given as "missing"
// must outlive the result.
template <std::size_t COUNT>
std::string_view find(const Row (&rows)[COUNT], std::string_view key, std::string_view missing) {
    const auto found = std::ranges::find(rows, key, &Row::first);
    return found == std::end(rows) ? missing : found->second;
}

// Money and game events also tell how the player came to the table.
constexpr std::string_view WITH_GAME_PLACE[] = {"buy_chips_btn_click",
                                                "buy_menu_open",
                                                "buy_menu_open_btn_click",
                                                "buy_promo_btn_click",
                                                "buy_spins_btn_click",
                                                "buy_transaction_complete",
                                                "game_finish_event",
                                                "game_start_event",
                                                "promo_popup_open_btn_click",
                                                "promo_popup_open_event",
                                                "take_a_sit",
                                                "removal_chips_event",
                                                "buy_into_game_chips_btn_click",
                                                "get_chips_event",
                                                "player_decision_btn_click",
                                                "jackpot_slot_menu_open",
                                                "managers_change_hint_popup_open",
                                                "managers_change_hint_popup_btn_click",
                                                "inbox_promo_event",
                                                "status_info_popup_open",
                                                "get_status_points_events",
                                                "dealer_tip_btn_click",
                                                "auto_rebuy_btn_click",
                                                "top_off_btn_click",
                                                "buy_into_game_chips",
                                                "onemission_click"};

// The keys are compared with what setCashGameType() was given, the second words are what the
// trackers read.
constexpr Row GAME_PLACES[] = {{Tracker::GAME_TYPE_PLAY_NOW, "PlayNow"},
                               {Tracker::GAME_TYPE_HOLDEM_TABLES, "HoldemTables"},
                               {Tracker::GAME_TYPE_JOIN_TO_FRIENDS, "JoinToFriend"}};

// From the popup's type to the place it is counted as. A type without a row is counted under its
// own name.
constexpr Row POPUP_PLACES[] = {{"settings-popup", "settings_menu"},
                                {"buy-chips-popup", "buy_menu"},
                                {"slot-popup", "slot"},
                                {"user-profile-popup", "user_profile_menu"},
                                {"invite-fb-friends", "invite_friends_menu"},
                                {"free-chips", "free_chips_popup"},
                                {"inbox-popup", "inbox_popup"},
                                {"leaderboard-popup", "leaderboard_popup"},
                                {"confirmation-add-to-friends-popup", "leaderboard_congratulation_popup"},
                                {"tournament-end-popup", "tournament_end_popup"},
                                {"rate-us-popup", "rate_us_popup"}};

struct Place : Object {
    // Throws until init() replaces it, which send() turns into "Not counted".
    std::function<std::string()> room = []() -> std::string { throw std::logic_error("Unknown room."); };
    std::string cashGameType;
};
Place& present() { return loop::shared<Place>(); }

// Counting never stops what the player does: between two screens, say, nobody counts.
void send(std::string_view event, std::string_view place, Value params, std::uint32_t action, bool tellsGamePlace) try {
    // Asked first: when the room is unknown this throws before any tracker has heard of the event.
    const std::string where = present().room();
    // Trackers may add to the parameters, so they get a map even when the caller gave none. A
    // value of another kind is dropped.
    if (!params.isMap()) params = Value::map();
    // Only the room "game" looks at the cash game type: GAME_TYPE_PLAY_NOW gives "PlayNow", and a
    // type that is unset or has no row gives "unknow". The other rooms, "dash_game" and the
    // tournaments among them, give "other".
    if (tellsGamePlace)
        params.set("game_place", where == "game" ? find(GAME_PLACES, present().cashGameType, "unknow") : "other");
    const auto service = inject<ITrackingService>();
    // An empty place is passed as none, so that trackers can leave it out instead of writing an
    // empty step. The action's number travels in the special parameters, apart from those that
    // trackers write out in full.
    service->track(std::string(event), where, place.empty() ? std::nullopt : std::optional(std::string(place)), params,
                   Value::map({{"databrainActionType", action}}));
} catch (const std::exception& error) {
    // The handler belongs to the whole function, so it can still name the parameters but not
    // locals such as the room.
    base::log("Tracker", LogLevel::WARN, "Not counted:", event, error.what());
}

}  // namespace

// The table counts only on the game screen; elsewhere it is ignored. An unknown screen throws, and
// when this runs inside the function given to init(), send() catches it and the event is skipped.
std::string roomOf(std::string_view screenId, TableKind table) {
    if (screenId == "loaderScreen") return "preloader";
    if (screenId == "lobbyScreen") return "lobby";
    if (screenId != "gameScreen") throw std::logic_error("Unknown room.");
    switch (table) {
        case TableKind::DASH: return "dash_game";
        case TableKind::SIT_AND_GO: return "tournament";
        case TableKind::BRACELET: return "bracelet_tournament";
        // A kind without a case of its own is counted as a cash game, and so gets a game_place
        // from the cash game type.
        default: return "game";
    }
}

// The function is kept, not its answer, and runs anew for each event. Whatever it refers to must
// live as long as events are sent.
void Tracker::init(std::function<std::string()> room) { present().room = std::move(room); }
// Stays until the next call, also after the player has left the table; send() reads it only in the
// room "game".
void Tracker::setCashGameType(std::string_view type) { present().cashGameType = type; }
void Tracker::trackForLoadingProcess(std::string_view, std::string_view, std::string_view) {}

// The list is searched by the whole name, so an event that should tell its game_place must stand
// in WITH_GAME_PLACE exactly as it is sent.
void Tracker::track(std::string_view event, std::string_view place, Value params, std::uint32_t action) {
    const bool tellsGamePlace = std::ranges::find(WITH_GAME_PLACE, event) != std::end(WITH_GAME_PLACE);
    send(event, place, std::move(params), action, tellsGamePlace);
}

// Adds no game_place, even for an event in WITH_GAME_PLACE: "buy_menu_open" with the type
// "buy-chips-popup" gets the place "buy_menu" and nothing more.
void Tracker::trackInPopup(std::string_view event, std::string_view popupType, Value params, std::uint32_t action) {
    send(event, getPopupPlace(popupType), std::move(params), action, false);
}

// For a type without a row the result is the caller's own text, valid only as long as that is. An
// empty type stays empty, and send() then passes no place.
std::string_view Tracker::getPopupPlace(std::string_view popupType) { return find(POPUP_PLACES, popupType, popupType); }

Value TrackersUtils::getParamsForUserProfileMenuOpen(Value params, double likes) {
    // The likes are reported under the name "respects", in place of any value the parameters had
    // there.
    params.set("respects", likes);  // a missing value becomes a map by it
    return params;
}

}  // namespace poker
