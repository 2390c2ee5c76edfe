// One large offer of chips with a countdown.
#pragma once

#include "poker/store/promo/PromoBaseView.h"

namespace poker {

class PromoWhaleChipsView : public PromoBaseView {
public:
    static constexpr std::array<std::string_view, 3> ASSETS{
        "popups/promo_vip_chips/bg", "popups/promo_vip_chips/fishki", "popups/promo_vip_chips/line"};
    using PromoBaseView::PromoBaseView;

protected:
    void build() override;
};

}  // namespace poker
