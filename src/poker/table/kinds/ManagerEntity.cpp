#include "poker/table/kinds/ManagerEntity.h"

#include "poker/server/actions/LobbyActions.h"

namespace poker {

// A hand-off to a table comes from that table; that there is no place comes from the manager. With a table to watch it
// is the other way round.
void ManagerEntity::onPacket(const Ref<const GameLinkPacket>& packet) {
    const Ref<const ZrActionVO> action = link_->parse(*packet);
    const bool isOwn = packet->from == id;
    if (const auto* handoff = dynamic_cast<const ZrHandoffActionVO*>(action.get())) {
        kindOfTable_ = handoff->from;
        if (handoff->to.empty() && isOwn) emit(NO_PLACE);
        if (!handoff->to.empty() && !isOwn) emit(HANDOFF, handoff->to);
    } else if (const auto* hotTable = dynamic_cast<const ZrHotTableActionVO*>(action.get())) {
        if (hotTable->to.empty() && !isOwn) emit(NO_PLACE);
        if (!hotTable->to.empty() && isOwn) emit(HOT_TABLE, hotTable->to);
    } else if (const auto* dash = dynamic_cast<const ZrDashActionVO*>(action.get())) {
        if (!dash->to.empty()) emit(DASH, dash->to);
    } else if (const auto* nowDash = dynamic_cast<const ZrNowDashActionVO*>(action.get())) {
        emit(NOW_DASH, nowDash->timeout);
    }
}

}  // namespace poker
