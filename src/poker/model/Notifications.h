// The numbers on the badges: requests in the inbox, friends online, slot spins. Each tells its subscribers the count.
#pragma once

#include "platform/base/Injector.h"
#include "platform/base/Signal.h"
#include "poker/model/records/Record.h"

namespace poker {

class DataModel;

class BaseNotifications : public Object {
public:
    static constexpr int MIN_COUNT_NOTIFICATIONS = 0, MAX_COUNT_NOTIFICATIONS = 999;

    void addToSignal(const Handler& handler);  // also tells everybody the present count, NaN before the first one
    void removeFromSignal(const Handler& handler) { changed_.remove(handler); }

protected:
    double valueCount() const { return count_; }
    void setValueCount(double count);

private:
    double count_ = UNSET;
    Signal<double> changed_;
};

class InboxNotifications : public BaseNotifications {
public:
    void init() override;
    void initRequestCount(double count);
    void addRequest();
    void removeRequest();

private:
    void countRequests();
    void showCount();  // an offer in the inbox counts, too

    Inject<DataModel> dataModel_;
    double requests_ = 0;
};

class FriendsNotifications : public BaseNotifications {
public:
    void initFriendsOnlineCount(double count) { setValueCount(count); }
    void addOnlineFriend() { setValueCount(valueCount() + 1); }
    void removeOnlineFriend() { setValueCount(valueCount() - 1); }
};

class SlotNotifications : public BaseNotifications {
public:
    void init() override;
    void startUpdate();
    void stopUpdate();  // a notice may hold the count back

private:
    void countSpins();

    Inject<DataModel> dataModel_;
};

}  // namespace poker
