// Twice the chips, for who has run out of them.
#pragma once

#include "poker/store/promo/PromoBaseView.h"

namespace poker {

class PromoSuperSaleView : public PromoBaseView {
public:
    static constexpr std::array<std::string_view, 2> ASSETS{"popups/promo-super-sale/bg",
                                                            "popups/promo-super-sale/line-color-ffd800"};
    using PromoBaseView::PromoBaseView;

protected:
    void build() override;
};

}  // namespace poker
