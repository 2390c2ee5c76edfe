// The status of a player and his way to the next one.
#pragma once

#include "poker/profile/user/UsersProfilePopupParamsVO.h"
#include "poker/status/MStatusInfoProgressBar.h"
#include "poker/toolkit/counters/Counter.h"

namespace poker {

class StatusesTabView : public kit::Control {
public:
    explicit StatusesTabView(Ref<const UsersProfilePopupParamsVO> profile) : profile_(std::move(profile)) {}
    void dispose() override;

protected:
    void initialize() override;
    void draw() override;

private:
    void addWay();
    void addTop();
    void showPoints();

    const Ref<const UsersProfilePopupParamsVO> profile_;
    const Ref<PokerCounter> counter_ = make<PokerCounter>();
    Ref<MStatusInfoProgressBar> progress_;
    Ref<MLabel> caption_, points_;
};

}  // namespace poker
