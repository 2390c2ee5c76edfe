#include "platform/device/Notifications.h"

#include "platform/base/Convert.h"
#include "platform/device/Application.h"
#include "platform/device/DeviceServer.h"

namespace device {

Notifications& Notifications::current() { return loop::shared<Notifications>(); }

void Notifications::init() { Application::current().addEventListener(ACTIVATE, on(this, &Notifications::onAwake)); }

bool Notifications::isAwake() const { return inForeground_ && Application::current().isActive(); }

// Messages

void Notifications::registerDevice(std::string_view sender) {
    constexpr double BETWEEN_QUESTIONS = 30000;
    record("register", sender);
    loop::after(0, on(this, &Notifications::tellToken));
    timer_.every(BETWEEN_QUESTIONS, on(this, &Notifications::ask));
}

void Notifications::tellToken() { emit("token", deviceId()); }

void Notifications::ask() { askServer("push", {}, on(this, &Notifications::answered)); }

void Notifications::answered(Value answer) {
    for (const Value& message : base::List(answer["messages"].items())) receive(message);
}

void Notifications::receive(const Value& message) {
    if (isAwake()) return emit("message", message);
    shown_.push_back(message);
    desktop_->notify(base::text(message, "title").value_or(""), base::text(message, "text").value_or(""));
}

void Notifications::onAwake() {
    if (!isAwake()) return;
    for (const Value& message : std::exchange(shown_, {}))
        Application::current().invoke("notification", {message.write()});
}

void Notifications::setForeground(bool inForeground) {
    inForeground_ = inForeground;
    onAwake();
}

// Reminders

void Notifications::schedule(const Local& notification) {
    cancel(notification.id);
    const double seconds = std::max(0.0, notification.time - loop::unixTime());
    record("schedule", notification.id, notification.title, "in", std::round(seconds), "s");
    scheduled_[notification.id] = {notification,
                                   loop::after(seconds * 1000, on(this, &Notifications::onDue).with(notification.id))};
}

void Notifications::cancel(int id) {
    const auto planned = scheduled_.extract(id);
    if (planned) planned.mapped().due.cancel();
}

std::vector<Notifications::Local> Notifications::scheduled() const {
    std::vector<Local> all;
    for (const auto& [id, planned] : scheduled_) all.push_back(planned.notification);
    return all;
}

void Notifications::onDue(int id) {
    const Local due = scheduled_.extract(id).mapped().notification;
    record("due", id, due.title, due.message);
    if (!isAwake()) desktop_->notify(due.title, due.message);
}

}  // namespace device
