#include "poker/profile/user/VipItem.h"

#include "poker/profile/user/UserProfileControlEventType.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Durations.h"

namespace poker {

VipItem::VipItem() : active_(addImage(*this, "popups/user-profile/base-info/vip-active")) {
    const auto button = ButtonFactory::create(bubbling(UserProfileControlEventType::OPEN_VIP_EVENT));
    button->setWidth(scaleValue(64)), button->setHeight(scaleValue(78));
    addChild(button);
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
    tick();
}

void PlayerVipItem::tick() {
    const bool isSoon = left_ > 0 && left_ < 3600;
    frame_->setVisible(isSoon);
    timer_->setVisible(isSoon);
    if (isSoon) timer_->setText(convertSeconds(left_--));
    else ticks_.cancel();
}

void PlayerVipItem::dispose() {
    ticks_.cancel();
    VipItem::dispose();
}

}  // namespace poker
