// The popups that a push of the game server opens. This one opens none.
#pragma once

#include "poker/server/actions/LobbyActions.h"

namespace poker {

struct IPushPopups : Object {
    virtual bool isAnyOpen() const { return false; }

    // At once, on top of what is there.
    virtual void purchaseComplete(const Ref<const ZrPaymentCompletePubActionVO>&) {}
    virtual void vipClub(const std::string& /*reason*/) {}
    virtual void statusReached(const std::string& /*reason*/) {}

    // Into the queue.
    virtual void leaderboardPlace(int /*place*/, double /*amount*/) {}
    virtual void newStar(int /*index*/, double /*amount*/, const Text& /*requestId*/) {}
    virtual void friendAdded(const Ref<const ZrSysNotificationPubActionVO>&) {}
    virtual void braceletResult(const Ref<const ZrBraceletTournamentEndVO>&) {}
};

}  // namespace poker
