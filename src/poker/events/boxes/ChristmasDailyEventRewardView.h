// Three boxes, of which the player may take one.
#pragma once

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

    std::array<Ref<ChristmasChooseItem>, 3> boxes_;
    Ref<ImageLoader> text_;
};

}  // namespace poker
