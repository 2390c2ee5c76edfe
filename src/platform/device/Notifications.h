// Messages from the server to a sleeping game, and reminders that the game leaves for itself. Both appear on the
// desktop while the game sleeps. What falls due while it is closed is lost.
#pragma once

#include "platform/device/Desktop.h"
#include "platform/device/StandIn.h"
#include "platform/loop/Loop.h"

namespace device {

// Events "token" with a text, "message" with a Value, "status" with a text.
class Notifications : public StandIn {
public:
    struct Local {
        int id;
        std::string message, title;
        double time;         // seconds since 1970
        int recurrence = 0;  // 0 never, 1 daily, 2 weekly, 3 monthly, 4 yearly; here each comes once
    };
    static Notifications& current();
    void init() override;

    void registerDevice(std::string_view sender);
    void schedule(const Local& notification);  // replaces the one with its id
    void cancel(int id);
    void setBadge(int number) { badge_ = number; }
    int badge() const { return badge_; }
    void setForeground(bool inForeground);

    std::vector<Local> scheduled() const;  // in the order of their ids
    // As if the server had sent it. The player taps what came to a sleeping game when he comes back.
    void receive(const Value& message);

private:
    struct Planned {
        Local notification;
        loop::Timer due;
    };
    bool isAwake() const;
    void ask();
    void answered(Value answer);
    void tellToken();
    void onDue(int id);
    void onAwake();

    std::map<int, Planned> scheduled_;
    std::vector<Value> shown_;  // messages that wait for the player
    Ref<Desktop> desktop_ = make<Desktop>();
    loop::Timer timer_;
    int badge_ = 0;
    bool inForeground_ = true;
};

}  // namespace device
