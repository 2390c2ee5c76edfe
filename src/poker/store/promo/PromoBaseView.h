// What the promotions' popups have in common: an offer that is tapped, and a close button that works at any time.
#pragma once

#include "poker/model/records/Store.h"
#include "poker/popups/view/BasePopupView.h"

namespace poker {

class PromoBaseView : public BasePopupView {
public:
    static constexpr std::string_view BUY = "buyEvent";  // Ref<const PokerPriceVO>

    explicit PromoBaseView(Ref<const PromoVO> promo);
    void setContentEnabled(bool enabled) { contentLayer_->setTouchable(enabled); }
    void setRemainingTime(double seconds);

protected:
    void initialize() final;
    virtual void build() = 0;

    // A centred text in the content, as wide as the design's column.
    struct Column {
        double x, width;
    };
    Ref<MLabel> addLine(const Column& column, const std::string& text, std::string_view style, double y);
    void addStatusPoints(const Column& column, double y);
    void addBuyButton(const std::string& label, const display::Rectangle& place, const display::Rectangle& touchArea);
    struct TimerLook {
        std::string_view title, titleStyle, timeStyle;
    };
    void addTimer(const TimerLook& look, const PictureBox& box);  // its width is the title's

    const Records<PokerPriceVO> prices_;   // the regular offers
    const Ref<const PokerPriceVO> price_;  // the first of them

private:
    Ref<kit::Label> time_;  // of some designs
};

// Smaller parts that several designs share.
std::string chipsWord();
// Touches count in an area round it, which is seen from its corner.
void addPromoButton(display::Container& parent, const Handler& buy, const std::string& label,
                    const display::Rectangle& place, const display::Rectangle& touchArea);
void addCrossedOut(display::Container& parent, const std::string& text, std::string_view style, double middle,
                   double y);

}  // namespace poker
