/*
 * Talks to the social network for the rest of the game and turns its answers into the game's own
 * types. A call builds its fields and goes out through graph or showRequestsDialog, which both do
 * nothing until init has led to onInitialized. The caller's handler travels along, bound to a
 * private on... method that parses the answer and then calls it. Answers may therefore come later
 * than the call, and some failed ones never reach the handler.
 */
#include "poker/social/FBMobileController.h"

#include "platform/base/Texts.h"
#include "platform/net/Address.h"

namespace poker {

namespace {

constexpr std::string_view USER_FIELDS =
    "id, first_name, last_name, birthday, locale, gender, email, picture.type(large)";
constexpr std::string_view INVITABLE_FIELDS = "first_name, last_name, id, picture.height(100).width(100)";

Records<UserSNInfoVO> usersIn(const Value& answer) { return parseAll(answer["data"], parseUserSNInfo); }

// The dialog wants a list, while callers pass one string: "11,22" becomes the two entries "11" and
// "22".
Value recipients(const Value& request) {
    Value list = Value::list();
    for (const std::string& uid : base::split(base::text(request, "to").value_or(""), ",")) list.add(uid);
    return list;
}

}  // namespace

void FBMobileController::init() {
    const std::string appId = flashVars_->text("appID");
    device::SocialNetwork& network = device::SocialNetwork::current();
    // On a device without the network, or with an empty appID, initialize is not called and
    // inited_ stays false.
    if (network.isSupported() && !appId.empty())
        network.initialize(appId, on(this, &FBMobileController::onInitialized));
}

// The session.

void FBMobileController::openSession(const Handler& answer) {
    if (!inited_) return;
    device::SocialNetwork& network = device::SocialNetwork::current();
    // With a token at hand no login dialog is needed, so the handler is called before this method
    // returns. Callers must be ready for that as well as for a later answer.
    if (network.accessToken())
        answer(std::make_shared<const device::LogInAnswer>(device::LogInAnswer{true, false, {}}));
    else network.logIn({"email", "user_birthday", "user_friends"}, answer);
}

void FBMobileController::closeSession() {
    if (inited_) device::SocialNetwork::current().logOut();
}

void FBMobileController::getAccessToken(const Handler& token) {
    // The handler gets an empty string when no session is open.
    if (inited_) token(device::SocialNetwork::current().accessToken().value_or(""));
}

void FBMobileController::getUserId(const Handler& uid) {
    graph("/me", Value::map({{"fields", "id"}}), on(this, &FBMobileController::onUserId).with(uid));
}
void FBMobileController::onUserId(const Value& answer, Handler uid) { uid(base::text(answer, "id").value_or("")); }

// People.

void FBMobileController::graph(std::string_view path, const Value& fields, const Handler& answer,
                               std::string_view method) {
    if (inited_) device::SocialNetwork::current().graph(path, fields, method, answer);
}

void FBMobileController::getUserInfo(const std::vector<std::string>& uids, const Handler& users) {
    // Asking for several ids at once gives a map from id to user, not a "data" list, which is why
    // onUserInfo walks the entries.
    graph("/", Value::map({{"ids", base::join(uids, ",")}, {"fields", USER_FIELDS}}),
          on(this, &FBMobileController::onUserInfo).with(users));
}
void FBMobileController::onUserInfo(const Value& answer, Handler users) {
    // An answer that is not a map ends here without a call to users; single entries that are not
    // maps are just skipped.
    if (!answer.isMap()) return;
    Records<UserSNInfoVO> found;
    for (const auto& [uid, user] : answer.entries())
        if (user.isMap()) found.push_back(parseUserSNInfo(user));
    users(found);
}

void FBMobileController::getAppFriends(const Handler& uids) {
    graph("/me/friends", Value::map({{"fields", "id"}}), on(this, &FBMobileController::onAppFriends).with(uids));
}
void FBMobileController::onAppFriends(const Value& answer, Handler uids) {
    uids(parseAll(answer["data"], [](const Value& user) { return base::text(user, "id").value_or(""); }));
}

void FBMobileController::getFriendsInfo(const Handler& users) {
    graph("/me/friends", Value::map({{"fields", USER_FIELDS}}),
          on(this, &FBMobileController::onFriendsInfo).with(users));
}
// Second step of getFriendsInfo: the friends who play are parsed now and bound to the next
// request, so they need no field in this object and two calls under way cannot mix their lists.
void FBMobileController::onFriendsInfo(const Value& answer, Handler users) {
    graph("/me/invitable_friends", Value::map({{"fields", INVITABLE_FIELDS}}),
          on(this, &FBMobileController::onInvitableFriends).with(usersIn(answer), users));
}
void FBMobileController::onInvitableFriends(const Value& answer, Records<UserSNInfoVO> appFriends, Handler users) {
    // Appending keeps those who play in front. The caller hears nothing until both requests are
    // answered.
    std::ranges::move(usersIn(answer), std::back_inserter(appFriends));
    users(appFriends);
}

// Requests.

void FBMobileController::sendRequest(const Value& request, const Handler& sent) {
    showRequestsDialog(request, on(this, &FBMobileController::onRequestSent).with(sent));
}

// "request=1&to[0]=11&to[1]=22"
void FBMobileController::onRequestSent(const Value& answer, Handler sent) {
    const auto params = base::text(answer, "params");
    // No "params" gives an empty optional, which is not the same as an empty list: BatchedRequests
    // reports the ids only when the optional holds a value.
    if (!params) return sent(std::optional<std::vector<std::string>>());
    std::vector<std::string> to;
    // Accepts a plain "to" as well as the indexed form and passes over other names, so the line
    // above gives 11 and 22 and leaves out "request".
    for (const auto& [name, value] : net::decodeForm(*params))
        if (name == "to" || (name.starts_with("to[") && name.ends_with("]"))) to.push_back(value);
    sent(std::optional(to));
}

void FBMobileController::showRequestsDialog(const Value& request, const Handler& answer) {
    if (!inited_) return;
    Value content = Value::map();
    // Only these keys are passed on, and only when present; others in the request are dropped.
    // "to" is handled apart because it has to become a list.
    for (const std::string_view key : {"title", "message", "object_id", "suggestions", "data", "action_type"})
        if (request.has(key)) content.set(key, request[key]);
    if (request.has("to")) content.set("to", recipients(request));
    device::SocialNetwork::current().requestDialog(content, answer);
}

// Goes past sendRequest, so the handler gets the network's raw answer and not the parsed ids.
void FBMobileController::showInviteBox(const std::string& message, const Handler& answer) {
    showRequestsDialog(Value::map({{"message", message}}), answer);
}

void FBMobileController::publishToStream(const Value& post, std::string_view postId, const Handler& answer) {
    // The post id goes into the link, so "7" ends it with "?ref=ret_wallpost_7". app_link has to
    // come without a query of its own.
    const std::string link = flashVars_->text("app_link") + "?ref=ret_wallpost_" + std::string(postId);
    const Value play = Value::map({{"name", "Play"}, {"link", link}});
    Value fields = Value::map({{"caption", " "}, {"action_links", Value::list({play})}});
    // Merged after the defaults, so that a caption or action_links given in the post replaces
    // them.
    fields.merge(post);
    for (const auto& [ours, theirs] :
         {std::pair("title", "name"), {"message", "description"}, {"attachment", "picture"}}) {
        // Renames the game's keys to those of the network: a "title" of "Win" becomes "name", and
        // the old key is erased so that it is not sent too.
        if (fields.has(ours)) fields.set(theirs, fields[ours]);
        fields.erase(ours);
    }
    graph("/me/feed", fields, answer, "POST");
}

}  // namespace poker
