// Chips and spins together, with a countdown.
#pragma once

#include "poker/store/promo/PromoBaseView.h"

namespace poker {

// Everything is drawn once in build(); a product missing from the pack leaves a gap, and the other
// one does not move.
class PromoWhaleChipsAndSpinsView : public PromoBaseView {
public:
    static constexpr std::array<std::string_view, 2> ASSETS{"popups/promo_vip_chips_and_spins/bg",
                                                            "popups/promo_vip_chips_and_spins/btn/up"};
    using PromoBaseView::PromoBaseView;

protected:
    void build() override;

private:
    // The caption is a key for Strings, not the text itself.
    void addProduct(std::string_view product, std::string_view caption, double x, double degrees);
};

}  // namespace poker
