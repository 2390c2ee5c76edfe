#include "platform/device/Notifications.h"

#include "platform/device/Application.h"
#include "platform/device/DeviceServer.h"

namespace device {

Notifications& Notifications::current() { return loop::shared<Notifications>(); }

void Notifications::registerDevice(std::string_view sender) {
    constexpr double BETWEEN_QUESTIONS = 30000;
    record("register", sender);
    loop::after(0, on(this, &Notifications::tellToken));
    timer_.cancel();
    timer_ = loop::every(BETWEEN_QUESTIONS, on(this, &Notifications::ask));
}

void Notifications::tellToken() { dispatchEventWith("token", false, deviceId()); }

void Notifications::ask() { askServer("push", {}, on(this, &Notifications::answered)); }

void Notifications::answered(Value answer) {
    for (const Value& message : base::List(answer["messages"].items())) receive(message);
}

void Notifications::receive(const Value& message) {
    if (inForeground_) dispatchEventWith("message", false, message);
    else Application::current().invoke("notification", {message.write()});
}

void Notifications::schedule(const Local& notification) {
    cancel(notification.id);
    record("schedule", notification.id, notification.title);
    scheduled_.push_back(notification);
}

void Notifications::cancel(int id) {
    std::erase_if(scheduled_, [&](const Local& notification) { return notification.id == id; });
}

}  // namespace device
