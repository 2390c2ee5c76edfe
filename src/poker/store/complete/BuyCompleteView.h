// Thanks for a purchase and counts the chips that it brought.
#pragma once

#include "poker/popups/view/BasePurpleStylePopupView.h"
#include "poker/toolkit/controls/MLabel.h"
#include "poker/toolkit/counters/CounterTexts.h"

namespace poker {

class BuyCompleteView : public BasePurpleStylePopupView {
public:
    static constexpr std::array<std::string_view, 3> ASSETS{
        "popups/after-payment/bg", "popups/after-payment/ticket-down", "popups/after-payment/ticket-up"};

    void setBoughtValue(double chips);  // counts up to it
    void setStatusPointsValue(double points);

protected:
    void initializePopup() override;

private:
    Ref<MLabel> bought_, statusPoints_;
    Ref<CounterTextControlController> counter_;
};

}  // namespace poker
