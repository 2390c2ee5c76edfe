// Thanks the player, then carries him on to the table that he bought the chips for.
#pragma once

#include "poker/model/TempModel.h"
#include "poker/popups/PopupMediator.h"
#include "poker/popups/PopupParams.h"
#include "poker/store/complete/BuyCompleteView.h"

namespace poker {

class BuyCompleteMediator : public PopupOf<BuyCompleteView> {
public:
    explicit BuyCompleteMediator(BuyCompletePopupParamsVO params) : params_(std::move(params)) {}

protected:
    void initialize() override;
    void closeHandler() override;

private:
    void carryOn();

    const BuyCompletePopupParamsVO params_;
    Inject<TempModel> tempModel_;
};

}  // namespace poker
