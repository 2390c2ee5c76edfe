// What a finished step of an event has brought, ready to be taken.
#pragma once

#include "poker/events/EventPictures.h"
#include "poker/model/records/DailyEvents.h"
#include "poker/popups/view/BasePurpleStylePopupView.h"

namespace poker {

struct DailyEventPopupParamsVO;

struct RewardPopupLook {
    double width, height;
    std::string_view background;  // picture of the event; with "_" at its end a number follows
    bool hasPrize = false;        // a picture of it, and of the step, stand on the background
    bool hasAmount = true;
    std::string_view sound = {};                                // when the background arrives
    void (*collect)(const DailyEventPopupParamsVO&) = nullptr;  // what the button does; none: takes the chips
};

// Shows the event as it was when the popup opened. Its button is the only way out, and comes also when the pictures
// do not.
class EasterDailyEventRewardView : public BasePurpleStylePopupView {
public:
    explicit EasterDailyEventRewardView(const RewardPopupLook& look) : look_(look) {}
    const Ref<MButton> yesButton = make<MButton>();

protected:
    void initializePopup() override;
    virtual std::string backgroundName() const;
    virtual void addAmount();

    const RewardPopupLook& look_;
    Ref<const DailyEventVO> event_;

private:
    void addPrize();
    void sound();

    int lastStep_ = 0;  // that is done; its pictures bear this number
    Ref<ImageLoader> text_;
};

}  // namespace poker
