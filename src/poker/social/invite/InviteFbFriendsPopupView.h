// Two lists of friends, those who stay and those who get an invitation, and the chips that these are worth.
#pragma once

#include "poker/popups/view/BasePopupView.h"
#include "poker/social/invite/InviteAwardsCounter.h"
#include "poker/toolkit/controls/MSlider.h"

namespace poker {

class InviteFbFriendsPopupView : public BasePopupView {
public:
    explicit InviteFbFriendsPopupView(double bonus);  // for each friend; NaN: not known

    void update(double chips);  // after each change of the lists

    // What they show are list ids.
    const Ref<kit::ListData> left = make<kit::ListData>(), right = make<kit::ListData>();
    const Ref<MList> leftList = make<MList>(), rightList = make<MList>();
    const Ref<MButton> selectAllBtn, sendNowButton;

protected:
    void initialize() override;

private:
    void addReward();
    void addList(const Ref<MList>& list, const Ref<kit::ListData>& data, bool isPicked,
                 const display::Rectangle& frame);
    void addHints();

    const double bonus_;
    const Ref<InviteAwardsCounter> counter_ = make<InviteAwardsCounter>();
    const Ref<display::Container> hintLeft_ = make<display::Container>(), hintRight_ = make<display::Container>();
};

}  // namespace poker
