/*
 * Builds the settings with which the game starts and tells which setting names a link may use.
 * pokerDefaults() begins with the built-in values, lays those of the deployment over them, takes
 * out three keys and fills the app version into the path of the textures. isOpenToInvoke() uses
 * the same built-in values the other way round: a name that has one, or that stands in the closed
 * list, is refused. Adding a built-in value therefore also closes its name to links.
 */
#include "poker/model/PokerFlashVars.h"

#include "platform/base/Convert.h"
#include "platform/base/Texts.h"

namespace poker {

namespace {

// An empty text waits for the deployment. "{cdn}" becomes the address of the CDN, once it is known.
Value builtInValues() {
    // Built anew on each call, so pokerDefaults() can change its map without touching what
    // isOpenToInvoke() looks at. Numbers and flags are stored as such, while lists are stored as
    // their text, like "[]", the same form that pokerDefaults() gives to lists from the
    // deployment.
    return Value::map({
        // Servers and links.
        {"server_main", ""},
        {"poker_host", ""},
        {"poker_port", 5588},
        {"ddd_server", ""},
        {"default_cdn_server", ""},
        {"cdn_server", "{cdn}"},
        {"app_link", ""},
        {"fan_page", ""},
        {"fb_payment_base", ""},
        {"push_tracking_url", ""},
        {"push_sender_id", ""},
        {"gplay_page", ""},
        {"mobile_details", "{cdn}/poker-fb/settings/details.json"},
        {"text_path", "{cdn}/poker-fb/strings/"},
        {"hd_graphics_path", "{cdn}/poker-fb/textures-hd-android/{0}/"},
        {"crossdomain_files_list", "[]"},
        {"add_banner_settings", "[]"},

        // Folders of pictures.
        {"sm_pub_images", "{cdn}/poker-fb/sm-pub/"},
        {"purchase_images", "{cdn}/poker-global/images/purchases/"},
        {"event_pub_images", "{cdn}/poker-fb/event-pub/"},
        {"avatar_images", "{cdn}/poker-global/avatar/"},
        {"SMILES_IMAGES", "{cdn}/poker-global/smiles/"},
        {"FLAGS_IMAGES", "{cdn}/poker-global/flags/"},
        {"gifts_images", "{cdn}/poker-global/gifts/"},
        {"ad_banner_images", "{cdn}/poker-global/ad-banners/"},
        {"ad_banner_lobby_images_new", "{cdn}/poker-global/ad-banners-lobby-new/"},
        {"promo_inbox_images", "{cdn}/poker-global/promo-inbox/"},
        {"promo_notification_images", "{cdn}/poker-global/promo-notification/"},
        {"weekly_events_images", "{cdn}/poker-global/daily-events/"},
        {"gacha_images", "{cdn}/poker-global/gacha/"},
        {"notice_images", "{cdn}/poker-global/notice/"},
        {"custom_buy_menu_images", "{cdn}/poker-global/custom-buy-menu/"},
        {"buy_menu_discount_marks_images", "{cdn}/poker-global/buy-menu-discount-marks/"},
        {"buy_menu_discount_label_images", "{cdn}/poker-global/buy-menu-discount-images/"},
        {"lobby_discount_label_images", "{cdn}/poker-global/lobby-discount-images/"},
        {"game_phone_discount_label_images", "{cdn}/poker-global/game-phone-discount-images/"},
        {"inbox_custom_gift_images", "{cdn}/poker-global/inbox-custom-gift/"},
        {"vip_images", "{cdn}/poker-global/vip_image_new/"},

        // Ids and keys of the services beside the game.
        {"sn", "fb"},
        {"socialNetwork", "fb"},
        {"appID", ""},
        {"track_id", ""},
        {"databrain_app_id", ""},
        {"databrain_config_id", 1},
        {"appsflyer_dev_key", ""},
        {"ktr_appGroupId", ""},
        {"ktr_secretKey", ""},
        {"google_play_key", ""},

        // Protocols, logs and error reports.
        {"preproduction", false},
        {"erlang_update", true},
        {"ping_enabled", true},
        {"gl_server_tracker_enabled", false},
        {"gl_server_errors_tracker_enabled", false},
        {"auto_send_error_report", false},
        {"auto_send_status_error_report", false},
        {"auto_send_exit_event", true},
        {"auto_send_error_report_on_press_support_button", true},
        {"auto_send_php_server_error_report", false},
        {"auto_send_game_link_server_error_report", false},
        {"activate_log_for_crash", false},
        {"blocked_errors", R"(["vertex buffer"])"},
        {"report_mails", ""},
        {"report_mails_server", ""},
        {"report_mails_login", ""},
        {"support_report_field", ""},
        {"hd_enabled", true},

        // Features.
        {"free_spins_enabled", false},
        {"user_name_max_length", 8},
        {"show_change_tables_on_load", true},
        {"show_change_tables_after_game", true},
        {"show_change_tables_days_in", 1},
        {"show_change_tables_button_on_settings", true},
        {"show_rate_us_in_earn_chips", true},
        {"new_year_skin", false},
        {"show_new_year_slot", false},
        {"fb_login_bonus", 5000},
        {"count_sessions_for_wait_next_handler", 10},
        {"promo_hint_timeout", 5},
        {"blinds_up_hint_timeout", 5},
        {"blinds_up_hint_show_question", true},
        {"promo_hint_play_time", 300},
        {"vks_make_task_ships", 1000000},
        {"vks_watch_video_ships", 50000},
        {"send_friends_requests_in_notice", true},
        {"FAKE_FRIENDS_AVIABLE", true},
    });
}

// Without a built-in value, but no business of a link: what the requests fill themselves, other servers, and a text
// that stops the start.
constexpr std::string_view CLOSED[] = {"method",
                                       "access_token",
                                       "socId",
                                       "userId",
                                       "r",
                                       "debug",
                                       "sessionkey",
                                       "deviceInfo",
                                       "utcOffset",
                                       "appVersion",
                                       "trackingInfo",
                                       "pathToErrorStorage",
                                       "assets_url",
                                       "settings_root",
                                       "vendor_root",
                                       "signing_salt",
                                       "console_password",
                                       "panel_sequence",
                                       "ktr_testUrl",
                                       "pathToErrorStorageFile",
                                       "warning",
                                       "report_mails",
                                       "report_mails_server",
                                       "report_mails_login"};

}  // namespace

// The deployment wins over a built-in value and may bring keys of its own. With {"poker_port":
// 6000, "add_banner_settings": ["a"]} the port 5588 becomes 6000 and the list becomes the text
// ["a"]. Only lists are rewritten; numbers, flags and maps are taken over as they are.
Value pokerDefaults(std::string_view appVersion, const Value& deployment) {
    Value values = builtInValues();
    // Must come before the erasing below, because the deployment may itself carry the erased keys.
    // Erased first, they would be back in the result.
    for (const auto& [key, value] : deployment.entries())  // whoever reads a list expects its text
        values.set(key, value.isList() ? Value(value.write()) : value);
    // All of this travels with each login.
    for (const char* secret : {"signing_salt", "console_password", "panel_sequence"}) values.erase(secret);
    // Read after the merge, so a path from the deployment gets its version as well.
    const std::string textures = base::text(values, "hd_graphics_path").value_or("");
    // Fills only the first mark: version 1.2 turns "textures-hd-android/{0}/" into
    // "textures-hd-android/1.2/". A path without the mark stays as it is, and "{cdn}" is still in
    // the returned values.
    values.set("hd_graphics_path", base::replaceFirst(textures, "{0}", appVersion));
    return values;
}

// Names are compared exactly. "warning" is refused by the closed list, "hd_enabled" by its
// built-in value, and a name found in neither, such as "my_test", is accepted. A key that only the
// deployment supplies has no built-in value, so it needs an entry in the closed list to be
// refused.
bool isOpenToInvoke(std::string_view key) {
    // The closed list is searched first; the map of built-in values is built only if the name is
    // not in it.
    return std::ranges::find(CLOSED, key) == std::end(CLOSED) && !builtInValues().has(key);
}

}  // namespace poker
