/*
 * Builds one JSON document per event and posts it as a form field to the log server. track first
 * completes the caller's params with device data and the player's snapshot with session data, then
 * puts both into the document. Unknown values are left out, except for a few fields that say
 * "none" instead. Failed posts come back to onFailed, which only logs them.
 */
#include "poker/tracking/VeltoTracker.h"

#include "platform/base/Convert.h"
#include "platform/device/Application.h"
#include "poker/core/device/DeviceClass.h"
#include "poker/tracking/Posts.h"

namespace poker {

namespace {

constexpr std::string_view EVENT_LOG = "VeltoTracker";
constexpr int REPEATS_OF_EVENTS = 3;

Value orNone(const Value& value) { return base::isThere(value) ? value : Value("none"); }

// What is missing, null or NaN stays out; 0 and false tell something.
Value knownOf(const Value& map) {
    Value known = Value::map();
    // A value that is no number counts as 0 here, so texts and maps pass the NaN test.
    for (const auto& [key, value] : map.entries())
        if (base::isThere(value) && !std::isnan(value.asNumber().value_or(0))) known.set(key, value);
    return known;
}

}  // namespace

void VeltoTracker::track(const std::string& event, const std::string& room, const std::optional<std::string>& place,
                         Value& params, const Value&) {
    // Setting fields needs a map. As params is a reference, the caller gets the new map too.
    if (!params.isMap()) params = Value::map();
    addDevice(params);
    // Must come before the document is built: the session fields are written into the snapshot
    // that is read below as user_state.
    addSession(player_->snapshot());
    const auto id = user_->userId();
    const Value document = Value::map({{"time", serverTime_->getServerTime(IServerTimeModel::MILLISECONDS)},
                                       {"user_id", id ? Value(*id) : Value()},
                                       {"session_number", logins_->loginCount()},
                                       {"session_time", logins_->lastLogin()},
                                       {"room", room},
                                       {"place", place ? Value(*place) : Value()},
                                       {"event", event},
                                       {"params", knownOf(params)},
                                       {"user_state", player_->snapshot()}});
    // knownOf looks at one level only. That is why params were filtered on their own above, while
    // user_state goes out with whatever it holds. An absent user_id or place is dropped here.
    const net::Fields form{{"method", "Logging/log"},
                           {"game", flashVars_->getBoolean("preproduction") ? "test_zrpoker" : "zrpoker"},
                           {"platform", MobileUtil::isAndroid() ? "android" : "ios"},
                           {"doc", knownOf(document).write()}};
    const std::string server = flashVars_->text("ddd_server"), where = whereItHappened(event, room, place);
    // The failure may arrive long after this call, so the handler carries the event's place along
    // for the log line.
    Posts::send(server.empty() ? "" : net::resolve(server, "api.php"), form, REPEATS_OF_EVENTS,
                on(this, &VeltoTracker::onFailed).with(where));
    logger_->logch(EVENT_LOG, where, net::encodeForm(form));
}

// The trackers after this one see it, too.
void VeltoTracker::addDevice(Value& params) const {
    const Value device = deviceInfoFactory_->create();
    params.set("device", orNone(device["deviceModel"]))
        .set("os", orNone(device["OS"]))
        .set("os_add", device::Application::current().systemText())
        .set("app_version", MobileUtil::getAppVersion())
        .set("ref", orNone(device["partner"]))
        .set("subref", orNone(device["publisher"]));
}

void VeltoTracker::addSession(Value& state) const {
    state.set("session_ref", orNone(flashVars_->all()["ref"]))
        .set("session_ref_login", logins_->refLogin())
        .set("session_ref_mkt", logins_->refMKT());
}

void VeltoTracker::onFailed(const std::string& reason, const std::string& where) {
    logger_->errorch(EVENT_LOG, where, reason);
}

}  // namespace poker
