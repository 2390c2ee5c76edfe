/*
 * Posts calls to the HTTP server and follows each one until it is answered, fails or is dropped.
 * load() builds a Request, keeps it in requests_ under a random id and binds that id to the
 * loader's events, so the later steps find their state by id. Failed transfers go from onFailure
 * through sendAgain back to the loader; answers end in onComplete, hopeless cases in fail. Both
 * leave through remove, which erases the entry and tells finished.
 */
#include "poker/server/http/BaseServerConnector.h"

#include "platform/base/Codecs.h"
#include "platform/base/Log.h"
#include "platform/base/Random.h"
#include "platform/loop/Loop.h"
#include "platform/net/Server.h"
#include "poker/tracking/Secrets.h"

namespace poker {

namespace {

// These come on top of the first attempt: repeats runs 0, 1, 2, 3, so the fourth failure is final.
constexpr int REPEATS = 3;
constexpr double PAUSE_MS = 333;

template <class... Values> void logCall(LogLevel level, const Values&... values) {
    base::log("PhpServer", level, values...);
}

// What the log may show: no key and no password, at any depth.
Value masked(const Value& value) {
    if (!value.isMap() && !value.isList()) return value;
    Value shown = value.isMap() ? Value::map() : Value::list();
    for (const Value& item : value.items()) shown.add(masked(item));
    for (const auto& [key, item] : value.entries())
        shown.set(key, Secrets::isSecret(key) ? Value("***") : masked(item));
    return shown;
}

bool isSafeServer(const std::string& root) {
    const auto server = net::parseAddress(root);
    return server && (server->isSecure() || net::isOwnMachine(server->host) || net::serverOf(server->host));
}

// Paths come from the server's notices, too.
bool isOnServer(const std::string& root, const std::string& path, const std::string& url) {
    // server is used without a test, so root must have passed isSafeServer before.
    const auto server = net::parseAddress(root), target = net::parseAddress(url);
    // The resolved url shows where the call would go, so a path that leads to another host fails
    // here. Backslashes and double dots are sought in the raw path, since resolving can fold them
    // away; even "a..b" is refused.
    return target && target->scheme == server->scheme && target->host == server->host && target->port == server->port &&
           path.find('\\') == path.npos && path.find("..") == path.npos;
}

net::Fields plainFields(const Value& data) {
    net::Fields fields;
    for (const auto& [name, value] : data.entries()) fields.emplace_back(name, base::text(value).value_or(""));
    return fields;
}

}  // namespace

struct BaseServerConnector::Request : Object {
    std::string path;
    // Built once and sent unchanged by each repeat, with the same time and signature.
    net::Request post;
    Value shown;  // the fields, for the log
    Reply reply;
    Handler finished;
    // Set to false by clearResponse. The transfer runs on, and onComplete, onFailure or fail then
    // removes the entry.
    bool isWanted = true;
    int repeats = 0, status = -1;
    Ref<net::UrlLoader> loader = make<net::UrlLoader>();
};

BaseServerConnector::BaseServerConnector() = default;
BaseServerConnector::~BaseServerConnector() = default;

void BaseServerConnector::clearResponses() {
    // clearResponse erases nothing, so the loop over the map stays valid.
    for (const auto& [id, request] : requests_) clearResponse(id);
}

// Lets go of both callbacks at once, but finished is kept and still runs when the entry is
// removed. An id no longer known is passed over.
void BaseServerConnector::clearResponse(RequestId id) {
    const auto request = find(id);
    if (!request) return;
    request->isWanted = false;
    request->reply = {};
}

void BaseServerConnector::clearCallback(RequestId id) {
    if (const auto request = find(id)) request->reply.callback = {};
}

void BaseServerConnector::clearErrorCallback(RequestId id) {
    if (const auto request = find(id)) request->reply.errorCallback = {};
}

RequestId BaseServerConnector::load(Value data, const Reply& reply, const RequestOptions& options) {
    const auto request = make<Request>();
    request->path = base::text(data, "method").value_or("");
    request->reply = reply;
    request->finished = options.finished;
    addSession(data, options);
    // Taken before the configuration is merged, so the log shows the call and its session fields
    // alone.
    request->shown = masked(data);
    if (options.sendFlashVars) data.merge(flashVars_->all());
    data.set("socialNetwork", flashVars_->text("socialNetwork"));

    request->post.url = net::resolve(flashVars_->text("server_main"), request->path);
    request->post.method = "POST";
    request->post.body = net::encodeForm(options.encrypt ? signedFields(data) : plainFields(data));
    request->post.staysOnHost = true;
    logCall(LogLevel::LOG, "[REQUEST::" + request->path + "]" + (options.encrypt ? "*" : ""), request->shown);

    const RequestId id = getUniqueId();
    // The entry must be there before the loader starts, as the handlers look it up without a test
    // for null.
    requests_[id] = request;
    for (const auto& [event, handler] : {std::pair{net::HTTP_STATUS, on(this, &BaseServerConnector::onStatus)},
                                         {net::COMPLETE, on(this, &BaseServerConnector::onComplete)},
                                         {net::IO_ERROR, on(this, &BaseServerConnector::onFailure)},
                                         {net::SECURITY_ERROR, on(this, &BaseServerConnector::onFailure)}})
        request->loader->addEventListener(event, handler.with(id));
    sendOrRefuse(id);
    return id;
}

void BaseServerConnector::addSession(Value& data, const RequestOptions& options) const {
    // An empty id goes out as null, so the key is still sent.
    const auto known = [](const std::string& text) { return text.empty() ? Value(nullptr) : Value(text); };
    const std::string& token = mobileModel_->fbAccessToken;
    if (mobileModel_->fbLogin && !token.empty()) {
        Secrets::keep(token);
        data.set("access_token", token);
    }
    if (options.socID) data.set("socId", known(mobileModel_->socId));
    if (options.userId) data.set("userId", known(mobileModel_->userId));
    if (const double time = serverTime_->getServerTime(); !std::isnan(time)) data.set("r", time);
    if (!options.encrypt) data.set("debug", 1);
    if (options.sessionKey) data.set("sessionkey", orNull(dataModel_->sessionKey));
}

net::Fields BaseServerConnector::signedFields(const Value& data) const {
    // The signature covers the base64 text, not the JSON, so it belongs to exactly the characters
    // in params: md5 of that text with the salt behind it.
    const std::string params = base::base64(data.write());
    return {{"params", params}, {"snsig", base::md5(params + salt_->value)}};
}

RequestId BaseServerConnector::getUniqueId() const {
    // The 1 keeps 0 free. An id still in the map is drawn again; one whose request has ended may
    // come back.
    const auto id = static_cast<RequestId>(1 + base::random().below(std::numeric_limits<RequestId>::max()));
    return requests_.contains(id) ? getUniqueId() : id;
}

Ref<BaseServerConnector::Request> BaseServerConnector::find(RequestId id) const {
    const auto found = requests_.find(id);
    return found == requests_.end() ? nullptr : found->second;
}

void BaseServerConnector::sendOrRefuse(RequestId id) {
    const auto request = find(id);
    const std::string root = flashVars_->text("server_main");
    const bool isSafe = isSafeServer(root);
    if (isSafe && isOnServer(root, request->path, request->post.url)) return request->loader->load(request->post);
    // Here the path alone is refused, so just the caller's error callback hears of it.
    if (isSafe) request->reply.useErrorHandler = false;  // the connection is fine
    // Waits for a later turn of the loop, so that load has returned the id before this error
    // arrives.
    loop::after(0, on(this, &BaseServerConnector::fail).with(net::SECURITY_ERROR, "Not sent to this address.", "", id));
}

void BaseServerConnector::sendAgain(std::string reason, RequestId id) {
    const auto request = find(id);
    request->loader->load(request->post);
    logCall(LogLevel::INFO, "[REPEATED_REQUEST_#" + std::to_string(request->repeats) + "::" + request->path + "]",
            "Code " + std::to_string(request->status) + ".", "Reason: \"" + reason + "\"", request->shown);
}

void BaseServerConnector::onStatus(int status, RequestId id) { find(id)->status = status; }

void BaseServerConnector::onComplete(std::string body, RequestId id) {
    const auto request = find(id);
    if (!request->isWanted) return remove(id);
    const auto answer = Value::tryParse(body);
    // An unreadable answer is not asked for again: repeats are for failed transfers.
    if (!answer)
        return fail("SyntaxError", "The answer is no JSON.", Secrets::clean(body), id);  // it may hold new keys

    logCall(LogLevel::LOG, "[RESPONSE::" + request->path + "]", masked(*answer));
    loop::Loop& loop = loop::Loop::current();
    // The game takes the answer in before the caller sees it. If dataHandler clears this request,
    // callback is already empty in the next line.
    if (request->reply.useDataHandler) loop.guard([&] { dataHandler(*answer); });
    loop.guard([&] { request->reply.callback(*answer); });
    remove(id);
}

void BaseServerConnector::onFailure(Event& event, std::string message, RequestId id) {
    const auto request = find(id);
    // Comes before the count, so a request that was dropped is not repeated.
    if (!request->isWanted) return remove(id);
    if (request->repeats == REPEATS) return fail(event.type, message, "", id);
    ++request->repeats;
    loop::after(PAUSE_MS, on(this, &BaseServerConnector::sendAgain).with(message, id));
}

void BaseServerConnector::fail(std::string kind, std::string message, std::string answer, RequestId id) {
    const auto request = find(id);
    // Needed for the refusal from sendOrRefuse, which arrives a turn later and may have been
    // cleared meanwhile.
    if (!request->isWanted) return remove(id);
    logCall(LogLevel::ERROR, "[RESPONSE::" + request->path + "]", "Code " + std::to_string(request->status) + ".",
            message);
    loop::Loop& loop = loop::Loop::current();
    if (request->reply.useErrorHandler) loop.guard([&] { errorHandler(kind, message, request->path, answer); });
    loop.guard([&] { request->reply.errorCallback(message); });
    remove(id);
}

void BaseServerConnector::remove(RequestId id) {
    // This reference keeps the request alive past the erase, so finished can run with the entry
    // already gone.
    const auto request = find(id);
    requests_.erase(id);
    loop::Loop::current().guard([&] { request->finished(); });
}

}  // namespace poker
