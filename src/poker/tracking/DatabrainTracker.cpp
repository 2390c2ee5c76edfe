/*
 * Reports events, purchases and crashes to an outside tracking service. track() turns a game event
 * into an Action, and onCrash() does the same for an error from the loop; both hand it to send(),
 * which writes it out as the parameters of one request. initialize() has to come first, since it
 * stores the two ids that each request carries and subscribes to the errors.
 */
#include "poker/tracking/DatabrainTracker.h"

#include <fmt/format.h>

#include "platform/device/Application.h"
#include "platform/loop/Loop.h"
#include "poker/tracking/Posts.h"
#include "poker/tracking/Secrets.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

// The price goes before the money, even if it is 0, because only a missing or non-numeric value
// falls through. With neither, the result is NAN rather than a made-up amount.
double paidIn(const Value& params) {
    return params["price"].asNumber().value_or(params["money"].asNumber().value_or(NAN));
}

}  // namespace

void DatabrainTracker::initialize(std::uint32_t appId, std::uint32_t configurationId) {
    appId_ = appId;
    configurationId_ = configurationId;
    // Subscribes after the ids are stored, so a crash report carries them.
    loop::Loop::current().onError().add(on(this, &DatabrainTracker::onCrash));
}

void DatabrainTracker::track(const std::string& event, const std::string& room, const std::optional<std::string>& place,
                             Value& params, const Value& specialParams) {
    // An event that names no type of its own counts as a click.
    const double type = specialParams["databrainActionType"].asNumber().value_or(Tracker::CLICK);
    Action action{static_cast<std::uint32_t>(type)};
    // The two start actions keep just their type, with the other fields at their defaults. The
    // others use the event as both content and name.
    if (action.type != Tracker::START && action.type != Tracker::START_DONE)
        action = {action.type, event, event, 0, place.value_or(""), room};
    // Must follow the assignment above, which sets the value to 0.
    if (action.type == Tracker::PURCHASE) action.value = paidIn(params);
    send(action);
    logger_->logch("DatabrainTracker", whereItHappened(event, room, place),
                   Value::map({{"actionType", action.type},
                               {"content", action.content},
                               {"name", action.name},
                               {"value", action.value},
                               {"customAttribute1", action.place},
                               {"customAttribute2", action.room}}));
}

void DatabrainTracker::onCrash(const std::string&, const std::string& message) {
    const std::string text = Secrets::clean(message) + " ";  // a stack would follow
    // The filter gets exactly the text that would be sent, and a message that it does not admit is
    // dropped.
    if (crashes_.admits(text)) send({Tracker::CRASH, text});
}

// The vendor reads the names of all nine values, also of those that this game does not have.
void DatabrainTracker::send(const Action& action) const {
    const std::pair<std::string_view, std::string> values[] = {{"Content", action.content},
                                                               {"Name", action.name},
                                                               {"Value", base::numberText(action.value)},
                                                               {"CustomAttribute1", action.place},
                                                               {"CustomAttribute2", action.room},
                                                               {"CustomAttribute3", ""},
                                                               {"Referrer", ""},
                                                               {"Title", ""},
                                                               {"windowId", ""}};
    std::string text;
    // Joins the pairs in their order, with a comma before all but the first: Content : 'a', Name :
    // 'b'. Empty values keep their label.
    for (const auto& [label, value] : values)
        text += fmt::format("{}{} : '{}'", text.empty() ? "" : ", ", label, value);
    const auto& device = device::Application::current();
    // Without a configured root the address stays empty, and no page name is resolved against it.
    const std::string root = flashVars_->text("vendor_root");
    Posts::send(root.empty() ? "" : net::resolve(root, "Default.aspx"),
                {{"siteid", std::to_string(appId_)},
                 {"ei", ""},
                 {"di", ""},
                 {"cfid", std::to_string(configurationId_)},
                 {"wid", ""},
                 {"sw", base::numberText(device.screenWidth())},
                 {"sh", base::numberText(device.screenHeight())},
                 {"at", std::to_string(action.type)},
                 {"ap", "{ " + text + "   }"}});
}

}  // namespace poker
