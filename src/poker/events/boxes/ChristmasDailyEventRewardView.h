// Three boxes, of which the player may take one.
#pragma once

#include "platform/loop/Loop.h"
#include "poker/events/boxes/ChristmasChooseItem.h"
#include "poker/popups/view/BasePurpleStylePopupView.h"

namespace poker {

// Its button comes when the boxes are open, and is the only way out.
class ChristmasDailyEventRewardView : public BasePurpleStylePopupView {
public:
    const Ref<MButton> yesButton = make<MButton>();
    void lockBoxes();                                                           // one was taken
    void showResults(const Ref<const ChristmasDailyEventBoxResultVO>& result);  // without one only the way out

protected:
    void initializePopup() override;

private:
    void addBoxes();
    void showContent();

    std::array<Ref<ChristmasChooseItem>, 3> boxes_;
    Ref<ImageLoader> background_, text_;
    loop::Timer patience_;  // with the background
};

}  // namespace poker
