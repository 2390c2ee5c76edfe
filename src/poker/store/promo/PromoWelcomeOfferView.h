// Several offers side by side, the cheapest first.
#pragma once

#include "poker/store/promo/PromoBaseView.h"

namespace poker {

class PromoWelcomeOfferView : public PromoBaseView {
public:
    static constexpr std::array<std::string_view, 2> ASSETS{"popups/promo/bg-big-violet",
                                                            "popups/promo-welcome-offer/bg"};
    using PromoBaseView::PromoBaseView;

protected:
    void build() override;
};

}  // namespace poker
