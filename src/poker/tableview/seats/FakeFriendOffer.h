// Suggests a friend on an empty chair when the user has waited long for a hand.
#pragma once

#include "platform/loop/Loop.h"
#include "poker/tableview/seats/SeatViewsManager.h"

namespace poker {

class FakeFriendOffer : public Object {
public:
    explicit FakeFriendOffer(const Ref<SeatViewsManager>& seats)
        : seats_(seats), isAvailable_(invitations_->isCanShowFakeFriend()) {}

    void restart();  // the wait: 5 to 10 minutes
    void cancel() { wait_.cancel(); }
    void check();  // whenever seats have changed

private:
    void onWaited();

    Inject<InviteSNFriendToGameService> invitations_;
    Inject<FriendsModel> friendsModel_;
    Ref<SeatViewsManager> seats_;
    bool isAvailable_, hasWaited_ = false;
    loop::Timer wait_;
};

}  // namespace poker
