/*
 * Connects the table chooser with the services for rating, the VIP club and the server. The item
 * request, a rating and a change of VIP state all end in updateData, which reads the current state
 * afresh and passes it to the view. The view's events come back here to store the chosen table,
 * start a rating or open the VIP popup.
 */
#include "poker/profile/design/ChangeTableMediator.h"

#include "poker/popups/PopupManager.h"
#include "poker/tracking/Tracker.h"

namespace poker {

static constexpr std::string_view PLACE = "change_table_popup";

void ChangeTableMediator::init() {
    PopupOf::init();
    Tracker::track("select_table_show", PLACE, Value::map({{"reason", reason_}}));
}

void ChangeTableMediator::initialize() {
    PopupOf::initialize();
    view_->setWaitingAnimation(true);
    request_ = serverConnector_->freeChips_getAllItemUser({.callback = on(this, &ChangeTableMediator::updateData)});
    view_->addEventListener(ChangeTableView::SELECT_EVENT, on(this, &ChangeTableMediator::onSelectTable));
    view_->addEventListener(ChangeTableView::RATE_EVENT, on(this, &ChangeTableMediator::onRateUs));
    view_->addEventListener(TableItem::EVENT_VIP_OPEN, on(this, &ChangeTableMediator::onVipOpen));
    vipClubSystem_->addEventListener(IVipClubSystem::CHANGE_VIP_STATE_EVENT,
                                     on(this, &ChangeTableMediator::updateData));
}

void ChangeTableMediator::updateData() {
    // An answer can arrive before the view is built; the update is then queued and runs again from
    // the top.
    if (!view_->initialized()) return view_->addToCallAfterInitialise(on(this, &ChangeTableMediator::updateData));
    view_->setLock(!rateUsService_->hasRated(), vipClubSystem_->isActive());
    view_->setWaitingAnimation(false);
    // Must follow setLock, which puts the carousel back to its start. The flag stays set, so later
    // updates move on as well.
    if (needMoveToNext_) view_->next();
}

void ChangeTableMediator::onSelectTable(const TableData& table) {
    Tracker::track("select_table_btn_click", PLACE, Value::map({{"tableId", table.id}}));
    rateUsService_->setCurrentTable(table.id);
    hideNotify();
}

void ChangeTableMediator::onRateUs() {
    Tracker::track("select_table_rate_us_btn_click", PLACE);
    const RequestId rating = rateUsService_->rate({.callback = on(this, &ChangeTableMediator::updateData)});
    if (!rating) return;
    // request_ takes the rating's id, and the id it held before goes to clearResponse.
    serverConnector_->clearResponse(std::exchange(request_, rating));
    if (!vipClubSystem_->isActive()) needMoveToNext_ = true;
}

void ChangeTableMediator::onVipOpen() {
    inject<PopupManager>()->openPopup("vip-club-popup", VipClubPopupVO{"change_table_vip"});
}

}  // namespace poker
