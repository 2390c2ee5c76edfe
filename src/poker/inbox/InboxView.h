// The frame of the inbox, with its two tabs.
#pragma once

#include "poker/inbox/InboxDailyBonusTabView.h"
#include "poker/inbox/InboxFreeGiftsTabView.h"
#include "poker/popups/view/BasePopupView.h"
#include "poker/toolkit/controls/Badge.h"
#include "poker/toolkit/widgets/TabFrame.h"

namespace poker {

class InboxView : public BasePopupView {
public:
    enum Tab { REQUESTS, DAILY_BONUS };

    const Ref<TabFrame>& tabFrame() const { return tabFrame_; }  // once it is on the stage, like the next ones
    const Ref<InboxFreeGiftsTabView>& freeGiftsTab() const { return freeGiftsTab_; }
    const Ref<InboxDailyBonusTabView>& dailyBonusTab() const { return dailyBonusTab_; }
    void setRequestCount(int count);  // shown while the other tab is open

protected:
    void initialize() override;

private:
    void showTab();

    Ref<TabFrame> tabFrame_;
    Ref<InboxFreeGiftsTabView> freeGiftsTab_;
    Ref<InboxDailyBonusTabView> dailyBonusTab_;
    Ref<BigBadge> badge_;
};

}  // namespace poker
