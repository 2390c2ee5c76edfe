/*
 * Weighs a friend's invitation against the user's chips once, on arrival, and hands it to the
 * model if he accepts. InvitationList separately remembers when each sender was last shown.
 */
#include "poker/table/kinds/Invitation.h"

#include "platform/loop/Loop.h"
#include "poker/table/PokerModel.h"

namespace poker {

Invitation::Invitation(PokerModel& model, Ref<const ZrInvitePubActionVO> invitationVO)
    : model_(self(&model)), vo_(std::move(invitationVO)) {
    const auto manager = model.findManagerInfoById(vo_->manager.value_or(""));
    // Without a manager the buy-in stays 0 and the invitation unacceptable.
    if (!manager) return;
    buyin_ = manager->bigBlind * manager->defBuyin;
    acceptable_ = model.dataModel()->chips >= buyin_;
}

bool Invitation::isWanted() const {
    const auto model = model_.lock();
    // After free() the model is gone, so this stops before dereferencing the null vo_.
    return model && !isReplaced && !model->isAt(*vo_);
}

void Invitation::accept() {
    if (const auto model = model_.lock()) model->acceptInvitation(self(this));
}

void Invitation::free() {
    vo_ = nullptr;
    model_.reset();
}

void InvitationList::setShowInviteTime(const std::string& userId) { shown_[userId] = loop::now(); }

bool InvitationList::isCanShowInviteFromUser(std::string_view userId) const {
    const auto shown = shown_.find(userId);
    // Strictly more: at exactly 300000 ms the sender still waits.
    return shown == shown_.end() || loop::now() - shown->second > DELAY_TIME;
}

}  // namespace poker
