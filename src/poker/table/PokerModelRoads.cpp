// The ways to a table, from table to table, and away.
#include "poker/model/TempModel.h"
#include "poker/server/http/ServerConnector.h"
#include "poker/table/CroupierEntity.h"
#include "poker/table/PokerModel.h"
#include "poker/table/TableEntity.h"
#include "poker/table/kinds/Catalogues.h"
#include "poker/table/kinds/Invitation.h"
#include "poker/table/kinds/ManagerEntity.h"
#include "poker/table/kinds/Managers.h"

namespace poker {

constexpr double POINTS_DELAY = 2000;  // until then the server has counted the last hand

// A seat.

void PokerModel::sitin() {
    const Text manager = kindOfPresets();
    if (manager) enterManager(*manager).wannajumpinWith(defaultTable.buyin, tableSettings.autoRebuy);
}

void PokerModel::enterTournament() {
    if (currentBraceletManagerVO) enterManager(currentBraceletManagerVO->id.value_or("")).wannajumpinWith(0);
    else if (currentSngManagerVO) enterManager(currentSngManagerVO->id.value_or("")).wannajumpinWith(0);
}

void PokerModel::enterDashPoker() {
    if (const auto dash = currentDashManagerVO) enterManager(dash->id.value_or("")).wannajumpinWith(dash->buyInValue);
}

void PokerModel::enterToHoldemTable(const std::string& managerId, double buyIn, bool autoRebuy) {
    leavesOnHandoff_ |= currentCroupier() != nullptr;
    enterManager(managerId).wannajumpinWith(buyIn, autoRebuy);
}

// The cash table kind that the presets name. Without one an open table stays; without a table the user goes back to
// the lobby, once the caller is done.
Text PokerModel::kindOfPresets() {
    const int timeout = tableSettings.fastSpeed ? Managers::SMALL_TIMEOUT : Managers::NORMAL_TIMEOUT;
    const Text id = inject<Managers>()->getManagerId(tableSettings.numberOfSeats, timeout, tableSettings.bigBlind);
    if (!id) loop::after(0, on(this, &PokerModel::onNoKind));
    return id;
}

void PokerModel::onNoKind() {
    if (!currentCroupier()) emit(PokerEvent::NO_TABLE);
}

// A look at a table.

void PokerModel::enterTableAsWatcher() {
    if (const Text manager = kindOfPresets()) enterManager(*manager).hotTable();
}

void PokerModel::enterTableAsWatcherByManager(const std::string& managerId) {
    if (currentManager_ && currentManager_->id == managerId) return;
    dropCurrentTable();
    enterManager(managerId).hotTable();
}

void PokerModel::watchTable(const std::string& manager, const std::string& croupier) {
    enterManager(manager);
    watch(croupier);
}

void PokerModel::watch(const std::string& croupierId) {
    const auto table = openTable(croupierId);
    const auto croupier = table->croupier();
    makeLastCurrent();
    table->setTableState(TableEntity::WATCH_STATE);
    croupier->watch();
}

// From one table to the next.

void PokerModel::changeTableAndWatch(const std::string& manager, const std::string& croupier) {
    const auto current = currentCroupier();
    if (current && current->id() == croupier) return;
    dropCurrentTable();
    watchTable(manager, croupier);
}

void PokerModel::changeTableAndSitin() {
    if (!kindOfPresets()) return;
    dropCurrentTable();
    sitin();
}

void PokerModel::changeTableAndEnterTableAsWatcher() {
    if (!kindOfPresets()) return;
    dropCurrentTable();
    enterTableAsWatcher();
}

void PokerModel::changeTableAndEnterTournament() {
    dropCurrentTable();
    enterTournament();
}

// What the table kind answers.

void PokerModel::onHandoff(const std::string& croupier) {
    const Ref<ManagerEntity> manager = currentManager_;
    if (manager->lastQuery() != ManagerEntity::WANNAJUMPIN_QUERY) return giveBack(croupier);
    moveTo(croupier);
    manager->cleanLastQuery();
}

void PokerModel::onHotTable(const std::string& croupier) {
    if (currentManager_->lastQuery() == ManagerEntity::HOT_TABLE_QUERY) watch(croupier);
}

void PokerModel::onNoPlace() { gameLinkService_->close("No Place"); }

// The move is over: who leaves the new table leaves the game.
void PokerModel::onDash(const std::string& croupier) {
    nowDashTimer_.cancel();
    setIsNowDashFlag(false);
    tableOfDashManagers_->findById(currentManager_->id) ? moveTo(croupier) : giveBack(croupier);
}

// The user's leaving the old table is expected for so long.
void PokerModel::onNowDash(double seconds) {
    setIsNowDashFlag(true);
    nowDashTimer_.after(std::max(0.0, seconds) * 1000, on(this, &PokerModel::onNowDashOver));
}

void PokerModel::onNowDashOver() { setIsNowDashFlag(false); }

// Who asks for a tournament while he is in another is led back to that one.
void PokerModel::moveTo(const std::string& croupier) {
    if (const auto current = currentCroupier(); current && current->isLeaving()) {
        giveBack(croupier);
        return onLeaveTable();
    }
    const std::string kind = currentManager_->kindOfTable();
    if (kind != currentManager_->id && getPlayersCountByManagerId(kind)) setKind(kind);
    openTable(croupier);
    currentCroupier() ? removeCurrentCroupier() : makeLastCurrent();
}

// The user has gone elsewhere meanwhile, and must not keep a seat there.
void PokerModel::giveBack(const std::string& croupier) {
    const auto current = currentCroupier();
    if (!current || current->id() != croupier) gameLinkService_->leave(croupier);
}

// Away.

void PokerModel::onLeaveTable() {
    if (std::exchange(isNowDashFlag_, false)) return nowDashTimer_.cancel();
    removeCurrentCroupier();
    unsetCurrentManager();
    loop::after(POINTS_DELAY, on(this, &PokerModel::askForPoints));
}

void PokerModel::askForPoints() { inject<ServerConnector>()->getPoints(); }

// Back to where the user still sits.

void PokerModel::requestManagerAndCroupier(const Handler& callback) {
    lockCallback_ = callback;
    gameLinkService_->account();
}

void PokerModel::responseManagerAndCroupier(const Records<ZrManagerAndCroupierVO>& locks) {
    const auto first = locks.empty() ? nullptr : locks.front();
    std::exchange(lockCallback_, {})(first);
}

void PokerModel::setKind(const std::string& manager) {
    currentSngManagerVO = tableOfSngManagers_->findById(manager);
    currentDashManagerVO = tableOfDashManagers_->findById(manager);
    currentBraceletManagerVO = tableOfBraceletManagers_->findById(manager);
    enterManager(manager);
}

void PokerModel::restoreTable(const std::string& manager, const std::string& croupier) {
    setKind(manager);
    const auto restored = openTable(croupier)->croupier();
    makeLastCurrent();
    restored->state();
}

// Friends.

void PokerModel::invitation(const Ref<const ZrInvitePubActionVO>& invitationVO) {
    if (!isAt(*invitationVO)) emit(PokerEvent::INVITATION, make<Invitation>(*this, invitationVO));
}

bool PokerModel::isAt(const ZrInvitePubActionVO& table) const {
    const auto croupier = currentCroupier();
    return croupier && currentManager_ && table.manager == currentManager_->id && table.croupier == croupier->id();
}

void PokerModel::acceptInvitation(const Ref<Invitation>& invitation) {
    if (isAt(*invitation->VO())) return;  // another friend has brought him here meanwhile
    acceptedInvitation = invitation;
    if (const auto croupier = currentCroupier()) croupier->leave();
    emit(PokerEvent::ACCEPT_INVITATION, false);
}

void PokerModel::inviteAddToFriendConfirm(const Ref<const ZrInviteConfirmPubActionVO>& invitationVO) {
    emit(PokerEvent::INVITE_ADD_TO_FRIEND, AddToFriendsInvitation{invitationVO});
}

void PokerModel::goToBraceletTournament(const Ref<const BraceletManagerVO>& braceletManagerVO) {
    if (const auto croupier = currentCroupier()) croupier->leave();
    emit(PokerEvent::GO_TO_BRACELET_TOURNAMENT, braceletManagerVO);
}

}  // namespace poker
