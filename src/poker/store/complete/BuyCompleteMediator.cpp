#include "poker/store/complete/BuyCompleteMediator.h"

#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"
#include "poker/core/sound/Sounds.h"

namespace poker {

void BuyCompleteMediator::init() {
    setView(make<BuyCompleteView>());
    PopupMediator::init();
}

void BuyCompleteMediator::initialize() {
    PopupMediator::initialize();
    const auto view = std::dynamic_pointer_cast<BuyCompleteView>(this->view());
    view->button()->addEventListener(kit::TRIGGERED, on(this, &BuyCompleteMediator::closeHandler));
    view->setBoughtValue(params_.countBuy());
    view->setStatusPointsValue(params_.statusPoints());
    soundManager_->play(Sounds::ZRPOKER_BUY_COINS);
}

void BuyCompleteMediator::closeHandler() {
    PopupMediator::closeHandler();
    carryOn();
}

void BuyCompleteMediator::carryOn() {
    if (const Handler enter = std::exchange(tempModel_->buyCompleteSelectManagerAction, {}))
        return enter(std::exchange(tempModel_->buyCompleteSelectManagerActionPresetsVO, nullptr));
    Context::eventDispatcher().emit(GlobalEvents::CLOSE_BUY_COMPLETE_POPUP);
}

}  // namespace poker
