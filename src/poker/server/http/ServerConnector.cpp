/*
 * Builds the fields of the calls that need more than their arguments and hands them to load(),
 * which adds the session and sends them. fieldsOf starts each map with the path under "method",
 * where load() looks for it; device and tracking details are added as JSON text. The logins share
 * login(), the store purchases verify(), and the short calls of the header call().
 */
#include "poker/server/http/ServerConnector.h"

#include "platform/base/Texts.h"
#include "platform/loop/Loop.h"
#include "poker/tracking/BuildInfo.h"

namespace poker {

namespace {

// Seconds, east of Greenwich above 0.
double utcOffset() {
    // Worked out for the present moment, so summer time counts: two hours east gives 7200.
    return static_cast<double>(loop::localDate(static_cast<std::int64_t>(loop::unixTime())).tm_gmtoff);
}

Value fieldsOf(std::string_view path) { return Value::map({{"method", path}}); }

}  // namespace

RequestId ServerConnector::authLogin(const Reply& reply) {
    Value fields = fieldsOf("auth/login");
    fields.set("deviceInfo", deviceInfoFactory_->create().write());
    fields.set("utcOffset", utcOffset());
    fields.set("appVersion", BuildInfo::appVersion());
    // Put in before load() takes its copy for the log, while the whole configuration is merged
    // after it.
    if (const Value* sn = flashVars_->find("sn")) fields.set("sn", *sn);
    addTrackingInfo(fields);
    return login(fields, false, reply);
}

RequestId ServerConnector::userGetLoginData(const Reply& reply) {
    Value fields = fieldsOf("user/getLoginData");
    fields.set("deviceInfo", deviceInfoFactory_->create().write());
    return login(fields, true, reply);
}

RequestId ServerConnector::login(const Value& fields, bool sessionKey, const Reply& reply) {
    RequestOptions options;
    options.sessionKey = sessionKey;
    options.socID = mobileModel_->fbLogin && !mobileModel_->socId().empty();
    // Leaves an empty id out altogether, where the default options would send userId as null.
    options.userId = !mobileModel_->userId().empty();
    options.sendFlashVars = true;
    return load(fields, reply, options);
}

RequestId ServerConnector::ping(const Text& id, bool loginSuccess, const Reply& reply) {
    Value fields = fieldsOf("ping");
    // Without an id, login_success stays out too.
    if (id) fields.set("id", *id).set("login_success", loginSuccess);
    return load(fields, reply, {.sessionKey = false, .userId = false, .encrypt = false});
}

RequestId ServerConnector::googlePlayVerifyPurchase(Id orderId, Id productId, const std::string& purchaseToken,
                                                    const Reply& reply) {
    return verify("android/googlePlayVerifyPurchase",
                  {{"orderId", orderId}, {"productId", productId}, {"purchaseToken", purchaseToken}}, reply);
}

RequestId ServerConnector::amazonVerifyPurchase(Id amazonUserId, Id receiptId, const Reply& reply) {
    return verify("android/amazonVerifyPurchaseV2", {{"amazonUserId", amazonUserId}, {"receiptId", receiptId}}, reply);
}

RequestId ServerConnector::verify(std::string_view path, std::initializer_list<base::Entry> receipt,
                                  const Reply& reply) {
    Value fields = fieldsOf(path);
    fields.merge(Value::map(receipt));
    fields.set("deviceInfo", deviceInfoFactory_->create().write());
    addTrackingInfo(fields);
    return load(fields, reply);
}

RequestId ServerConnector::sendRequest(const std::string& url, const Value& params, const Reply& reply) {
    // The url becomes the path, so sendOrRefuse judges it before anything is sent.
    Value fields = fieldsOf(url);
    fields.merge(params);
    return load(fields, reply);
}

RequestId ServerConnector::call(std::string_view path, std::initializer_list<base::Entry> fields, const Reply& reply,
                                const Handler& finished) {
    Value data = fieldsOf(path);
    data.merge(Value::map(fields));
    return load(data, reply, {.finished = finished});
}

void ServerConnector::addTrackingInfo(Value& fields) const {
    const Value info = trackingInfoFactory_->create();
    // Empty details leave no field at all, rather than an empty one.
    if (info.size() > 0) fields.set("trackingInfo", info.write());
}

Value ServerConnector::texts(Ids list) { return Value::list({list.begin(), list.end()}); }

// {"7", "9"} becomes the single text "7,9"; texts() keeps them as a list of two.
std::string ServerConnector::joined(Ids list) { return base::join(list, ","); }

}  // namespace poker
