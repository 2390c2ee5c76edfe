// Several times the chips for a new player.
#pragma once

#include "poker/store/promo/PromoBaseView.h"

namespace poker {

struct WelcomeSale {
    int multiplier;
    std::string_view picture, benefits;  // the texture and the text's key
};

class PromoWelcomeSaleView : public PromoBaseView {
public:
    static constexpr std::array<std::string_view, 4> ASSETS{"popups/promo/bg-big-violet", "popups/promo/bg-mini",
                                                            "popups/promo-welcome-sale/image",
                                                            "popups/promo-welcome-sale/line"};
    PromoWelcomeSaleView(Ref<const PromoVO> promo, const WelcomeSale& sale)
        : PromoBaseView(std::move(promo)), sale_(sale) {}

protected:
    void build() override;

private:
    const WelcomeSale sale_;
};

}  // namespace poker
