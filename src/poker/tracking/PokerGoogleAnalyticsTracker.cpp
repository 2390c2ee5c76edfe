/*
 * Lets through only the events of a fixed list and reports each of them twice: as a page view and
 * as an event with its parameters. All others return before anything is logged or sent.
 */
#include "poker/tracking/PokerGoogleAnalyticsTracker.h"

#include "platform/device/Trackers.h"

namespace poker {

namespace {

// Compared by the whole name, so a renamed event has to be renamed here as well or it is no longer
// reported.
constexpr std::string_view ROAD_TO_A_TABLE[] = {"gl_auth_ok",
                                                "play_now_btn_click",
                                                "back_to_main_lobby_btn_click",
                                                "play_btn_click",
                                                "bracelet_tournament_play_now_r1_btn_click",
                                                "bracelet_tournament_play_now_r2_btn_click",
                                                "tournament_play_btn_click",
                                                "dash_play_now_btn_click",
                                                "dash_play_btn_click",
                                                "game_start_event",
                                                "game_finish_event"};

device::Trackers& webAnalytics() { return device::Trackers::of(device::Trackers::ANALYTICS); }

}  // namespace

void PokerGoogleAnalyticsTracker::initialize(const std::string& trackId) { webAnalytics().initialize({trackId}); }

void PokerGoogleAnalyticsTracker::track(const std::string& event, const std::string& room,
                                        const std::optional<std::string>& place, Value& params, const Value&) {
    if (std::ranges::find(ROAD_TO_A_TABLE, event) == std::end(ROAD_TO_A_TABLE)) return;
    logger_->logch("PokerGoogleAnalyticsTracker", whereItHappened(event, room, place), params);
    // The room "lobby" with the place "buy_menu" becomes "/lobby/buy_menu"; without a place it is
    // "/lobby".
    webAnalytics().track("pageView", "/" + room + (place ? "/" + *place : ""));
    Value details = Value::map({{"category", room}, {"action", event}});
    // The label is the whole map as text, including what trackers before this one have added.
    if (params.isMap()) details.set("label", params.write());
    webAnalytics().track("event", details);
}

}  // namespace poker
