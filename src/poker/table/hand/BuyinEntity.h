// The user's buy-in at one table: what he may bring, what he has chosen, and the time he has for it.
#pragma once

#include "platform/base/Changes.h"
#include "poker/table/hand/TimeoutEntity.h"

namespace poker {

class BuyinEntity : public TimeoutEntity {
public:
    static constexpr std::string_view BUYIN_TIMEOUT_PROGRESS = "buyin-timeout-progress";  // the progress
    static constexpr std::string_view BOUNDS_CHANGE = "buyin-bounds-change";
    static constexpr double DEFAULT_WAIT = 125;

    BuyinEntity() : TimeoutEntity(BUYIN_TIMEOUT_PROGRESS) {}

    double value = 0;  // chips
    double minimum() const { return minimum_; }
    double maximum() const { return maximum_; }
    void setBounds(double minimum, double maximum) {
        const bool isNew = minimum_ != minimum || maximum_ != maximum;
        minimum_ = minimum;
        value = maximum_ = maximum;
        if (isNew) emit(BOUNDS_CHANGE);
    }
    void begin(double minimum, double maximum, double seconds = DEFAULT_WAIT) {
        setBounds(minimum, maximum);
        TimeoutEntity::begin(seconds);
    }
    bool isTimeoutState() const { return isRunning(); }

    bool autoRebuy() const { return autoRebuy_; }
    void setAutoRebuy(bool isOn) { changed_ |= changes(autoRebuy_, isOn); }
    bool autoFillin() const { return autoFillin_; }
    void setAutoFillin(bool isOn) { changed_ |= changes(autoFillin_, isOn); }
    bool changed() const { return changed_; }  // one of the two, since the last reset()
    void reset() {
        changed_ = false;
        value = 0;
    }

private:
    double minimum_ = 0, maximum_ = 0;
    bool autoRebuy_ = false, autoFillin_ = false, changed_ = false;
};

}  // namespace poker
