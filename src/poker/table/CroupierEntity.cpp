/*
 * Collects the server's actions for one table as packets arrive and applies them in order once a
 * frame. onPacket() drops what comes before the first STATE and queues the rest, and update()
 * empties the queue into the table. leave() starts a timer that later packets push back; when it
 * runs out, onSilence() lets the table announce that the player is gone.
 */
#include "poker/table/CroupierEntity.h"

#include "poker/server/http/ServerConnector.h"
#include "poker/server/protocol/Names.h"
#include "poker/table/PokerModel.h"
#include "poker/table/TableEntity.h"

namespace poker {

constexpr double TIME_FOR_GOODBYE = 5000;  // after the last news

CroupierEntity::CroupierEntity(std::string id, std::string manager, PokerModel& pokerModel)
    : id_(std::move(id)),
      manager_(std::move(manager)),
      link_(pokerModel.gameLinkService()),
      pokerModel_(self(&pokerModel)) {
    link_->addEventListener(GameLinkService::PACKET, on(this, &CroupierEntity::onPacket));
}

// The new table is in place before the old one is freed, so code that runs during free() already
// sees the new state. Setting the same table again frees nothing.
void CroupierEntity::setTable(const Ref<TableEntity>& table) {
    if (const Ref<TableEntity> old = std::exchange(table_, table); old && old != table) old->free();
    if (table_) table_->setCroupier(self(this));
}

void CroupierEntity::onPacket(const Ref<const GameLinkPacket>& packet) {
    if (silence_.running()) silence_.restart();
    // A HANDPARAM packet carries no table id, so every open croupier takes it.
    if (packet->from != id_ && packet->from != HANDPARAM) return;
    const Ref<const ZrActionVO> action = link_->parse(*packet);
    isWaitingForState_ = isWaitingForState_ && action->type != ZrIncomingAction::STATE;
    if (isWaitingForState_) return;
    actions_.push_back(action);
    if (action->type == ZrIncomingAction::BUYIN && table_) table_->emit(TableToViewEvent::BUYIN);
}

// A table's own event may free it, and this with it.
void CroupierEntity::update() {
    const Ref<Object> alive = shared_from_this();
    const Ref<TableEntity> table = table_;
    if (!table) return;
    table->update();
    while (table_ == table && !actions_.empty()) {
        // The action leaves the queue before it is applied, because applying it may call free(),
        // which clears the queue.
        const Ref<const ZrActionVO> action = actions_.front();
        actions_.pop_front();
        loop::Loop::current().guard([&] { action->applyTo(*table); });
    }
}

void CroupierEntity::free() {
    release();
    actions_.clear();
    setTable(nullptr);
}

void CroupierEntity::leave() {
    link_->leave(id_);
    // With the flag still set, the model would take the coming good-bye for an expected move and
    // keep the table open.
    if (const auto model = pokerModel_.lock()) model->setIsNowDashFlag(false);
    if (!isAllIn()) silence_.after(isWaitingForState_ ? 0 : TIME_FOR_GOODBYE, on(this, &CroupierEntity::onSilence));
}

// Then the good-bye comes only after the hand.
bool CroupierEntity::isAllIn() const {
    const auto you = table_ ? table_->getPlayerById(PlayerEntity::YOU) : nullptr;
    return you && you->isPlay() && you->stack == 0;
}

// A table that has closed meanwhile, or whose server hangs, never says good-bye.
void CroupierEntity::onSilence() {
    if (table_ && !isAllIn()) table_->emit(PokerEvent::YOU_PLAYER_LEAVE_TABLE);
}

void CroupierEntity::inviteFriend(const std::string& userId, const Handler& callback) {
    inject<ServerConnector>()->inviteFriend(userId, manager_, id_, {.callback = callback});
}

}  // namespace poker
