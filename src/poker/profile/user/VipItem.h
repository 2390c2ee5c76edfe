// The badge of the VIP club's members. It leads to the club.
#pragma once

#include "platform/display/Image.h"
#include "platform/loop/Loop.h"
#include "poker/toolkit/controls/MLabel.h"

namespace poker {

class VipItem : public display::Container {
public:
    VipItem();
    virtual void setVipActive(bool active) { setVisible(active); }

protected:
    const Ref<display::Image> active_;
};

// The user's own also shows when he is no member, and counts down to the next bonus in its last hour.
class PlayerVipItem : public VipItem {
public:
    PlayerVipItem();
    void setVipActive(bool active) override;
    void setVipNextBonusTime(double seconds);  // from now
    void dispose() override;

private:
    void tick();

    Ref<display::DisplayObject> notActive_, frame_;
    Ref<MLabel> timer_;
    double left_ = 0;
    loop::Timer ticks_;
};

}  // namespace poker
