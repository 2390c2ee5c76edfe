// One large offer of chips with a countdown.
#pragma once

#include "poker/store/promo/PromoBaseView.h"
#include "poker/store/promo/PromoTimer.h"

namespace poker {

class PromoWhaleChipsView : public PromoBaseView {
public:
    static constexpr std::array<std::string_view, 3> ASSETS{
        "popups/promo_vip_chips/bg", "popups/promo_vip_chips/fishki", "popups/promo_vip_chips/line"};
    using PromoBaseView::PromoBaseView;
    void setRemainingTime(double seconds) override { timer_->setTime(seconds); }

protected:
    void build() override;

private:
    const Ref<PromoTimer> timer_ = make<PromoTimer>(PromoTimer::Design{
        "left_time_ships_action", "whale-promo-timer-title-text-style", "whale-promo-timer-timer-text-style", 220});
};

}  // namespace poker
