// Messages from the server to a sleeping game, and reminders that the game leaves for itself.
#pragma once

#include "platform/device/StandIn.h"
#include "platform/loop/Loop.h"

namespace device {

// Events "token" with a text, "message" with a Value, "status" with a text.
class Notifications : public StandIn {
public:
    struct Local {
        int id;
        std::string message, title;
        double time;     // seconds since 1970
        int recurrence;  // 0 never, 1 daily, 2 weekly, 3 monthly, 4 yearly
    };
    static Notifications& current();

    void registerDevice(std::string_view sender);
    void schedule(const Local& notification);  // replaces the one with its id
    void cancel(int id);
    void setBadge(int number) { badge_ = number; }
    int badge() const { return badge_; }
    void setForeground(bool inForeground) { inForeground_ = inForeground; }

    const std::vector<Local>& scheduled() const { return scheduled_; }
    void receive(const Value& message);  // as if the server had sent it; in the background the player taps it

private:
    void ask();
    void answered(Value answer);
    void tellToken();

    std::vector<Local> scheduled_;
    loop::Timer timer_;
    int badge_ = 0;
    bool inForeground_ = true;
};

}  // namespace device
