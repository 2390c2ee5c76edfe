#include "platform/device/SocialNetwork.h"

#include "platform/base/Convert.h"
#include "platform/base/Texts.h"
#include "platform/device/DeviceServer.h"
#include "platform/loop/Loop.h"

namespace device {

SocialNetwork& SocialNetwork::current() { return loop::shared<SocialNetwork>(); }

void SocialNetwork::initialize(std::string_view applicationId, const Handler& ready) {
    record("initialize", applicationId);
    loop::after(0, on(this, &SocialNetwork::isReady));
    loop::after(0, ready);
}

void SocialNetwork::logIn(const std::vector<std::string>& permissions, const Handler& answer) {
    if (!ready_) return;
    record("logIn", base::join(permissions, ","));
    askServer("social", {{"do", "sign_in"}}, on(this, &SocialNetwork::loggedIn).with(answer));
}

void SocialNetwork::loggedIn(Value answer, Handler asker) {
    token_ = base::text(answer, "token");
    const std::string error = base::text(answer, "error").value_or(token_ ? "" : "The network does not answer.");
    const bool isCancelled = error == "cancelled";
    asker(std::make_shared<const LogInAnswer>(LogInAnswer{token_.has_value(), isCancelled, isCancelled ? "" : error}));
}

void SocialNetwork::logOut() {
    record("logOut");
    token_.reset();
}

void SocialNetwork::graph(std::string_view path, const Value& fields, std::string_view method, const Handler& answer) {
    if (!ready_) return;
    record("graph", method, path);
    askServer("social",
              {{"do", "graph"},
               {"token", token_.value_or("")},
               {"path", std::string(path)},
               {"method", std::string(method)},
               {"fields", fields.write()}},
              answer);
}

void SocialNetwork::requestDialog(const Value& content, const Handler& answer) {
    if (!ready_) return;
    record("requestDialog");
    askServer("social", {{"do", "dialog"}, {"token", token_.value_or("")}, {"fields", content.write()}}, answer);
}

}  // namespace device
