/*
 * Draws the VIP badge as a button and, for the user's own badge, a countdown. setVipNextBonusTime
 * stores the seconds left and starts a timer of one second; tick shows the rest, counts it down
 * and cancels the timer when there is nothing to show.
 */
#include "poker/profile/user/VipItem.h"

#include "poker/profile/user/UserProfileControlEventType.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Durations.h"

namespace poker {

VipItem::VipItem() : active_(addImage(*this, "popups/user-profile/base-info/vip-active")) {
    addButton(*this, bubbling(UserProfileControlEventType::OPEN_VIP_EVENT), "", "", {.width = 64, .height = 78});
}

PlayerVipItem::PlayerVipItem() : notActive_(addImage(*this, "popups/user-profile/base-info/vip-not-active")) {
    frame_ = addSliced(*this, "popups/user-profile/base-info/vip-timer-frame", display::Grid::three(5, 2),
                       {.x = 2, .y = 62, .width = 60});
    timer_ = addLabel(*this, "00:00", "LABEL_MULLER_BOLD_15_FFFFFF_CENTER_WITH_SHADOW", {.x = 10, .y = 66});
}

void PlayerVipItem::setVipActive(bool active) {
    active_->setVisible(active);
    notActive_->setVisible(!active);
}

void PlayerVipItem::setVipNextBonusTime(double seconds) {
    left_ = seconds;
    ticks_.every(1000, on(this, &PlayerVipItem::tick));
    // Called at once, so that the label is right before the first second has passed.
    tick();
}

void PlayerVipItem::tick() {
    // 3599 is shown, while 0 or 3600 hides frame and label and stops the timer; after that only a
    // new setVipNextBonusTime starts it again.
    const bool isSoon = left_ > 0 && left_ < 3600;
    frame_->setVisible(isSoon);
    timer_->setVisible(isSoon);
    // Shows the value first and lowers it afterwards: from 2 the label shows 2, then 1, and the
    // third tick hides it.
    if (isSoon) timer_->setText(convertSeconds(left_--));
    else ticks_.cancel();
}

void PlayerVipItem::dispose() {
    ticks_.cancel();
    VipItem::dispose();
}

}  // namespace poker
