#include "poker/entry/waitnexthand/WaitNextHandMediator.h"

#include "poker/entry/waitnexthand/WaitNextHandView.h"
#include "poker/table/TableEntity.h"

namespace poker {

WaitNextHandMediator::WaitNextHandMediator(const WaitNextHandPopupParamsVO& params)
    : PopupMediator(make<WaitNextHandView>()), table_(params.table) {}

void WaitNextHandMediator::initialize() {
    PopupMediator::initialize();
    view()->addEventListener(kit::TRIGGERED, on(this, &WaitNextHandMediator::hideNotify));
    refresh();
    loop::after(SHOW_TIME, on(this, &WaitNextHandMediator::hideNotify));
    for (const auto event :
         {TableToViewEvent::STATE, TableToViewEvent::SITIN, TableToViewEvent::FREE_SEAT, TableToViewEvent::LEAVE})
        table_->addEventListener(event, on(this, &WaitNextHandMediator::refresh));
    table_->addEventListener(TableToViewEvent::START, on(this, &WaitNextHandMediator::onStart));
}

void WaitNextHandMediator::refresh() {
    const auto shown = std::static_pointer_cast<WaitNextHandView>(view());
    shown->setPlayers(table_->participants().size(), table_->numSits());
    shown->setBlinds(table_->smallBlind(), table_->bigBlind());
}

void WaitNextHandMediator::onStart() {
    refresh();
    const auto you = table_->getPlayerById(PlayerEntity::YOU);
    if (you && you->isPlay()) hideNotify();
}

}  // namespace poker
