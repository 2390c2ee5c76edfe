/*
 * Keeps the popup's figures in step with the table and closes it on the button, after SHOW_TIME,
 * or when a hand starts with the player in it.
 */
#include "poker/entry/waitnexthand/WaitNextHandMediator.h"

#include "poker/table/TableEntity.h"

namespace poker {

void WaitNextHandMediator::initialize() {
    PopupOf::initialize();
    view_->addEventListener(kit::TRIGGERED, on(this, &WaitNextHandMediator::hideNotify));
    refresh();
    loop::after(SHOW_TIME, on(this, &WaitNextHandMediator::hideNotify));
    for (const auto event :
         {TableToViewEvent::STATE, TableToViewEvent::SITIN, TableToViewEvent::FREE_SEAT, TableToViewEvent::LEAVE})
        table_->addEventListener(event, on(this, &WaitNextHandMediator::refresh));
    table_->addEventListener(TableToViewEvent::START, on(this, &WaitNextHandMediator::onStart));
}

void WaitNextHandMediator::refresh() {
    view_->setPlayers(table_->participants().size(), table_->numSits());
    view_->setBlinds(table_->smallBlind(), table_->bigBlind());
}

void WaitNextHandMediator::onStart() {
    refresh();
    const auto you = table_->getPlayerById(PlayerEntity::YOU);
    // A hand can start without the player, who may also be absent from the table; the popup then
    // stays until the button or the timer closes it.
    if (you && you->isPlay()) hideNotify();
}

}  // namespace poker
