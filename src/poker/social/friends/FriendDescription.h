// A friend as a row shows him, and what the player has sent him from it.
#pragma once

#include "platform/loop/Loop.h"
#include "poker/core/files/ICoreLoaderFacade.h"
#include "poker/model/records/Inbox.h"
#include "poker/social/ISendRequestsService.h"
#include "poker/table/kinds/Managers.h"

namespace poker {

enum class FriendAction { JOIN, INVITE, DELETE };  // what the button of his row does

// Raises "change" whenever his row is to be drawn anew.
class FriendDescription : public EventDispatcher {
public:
    void setFriendProfileVO(const Ref<const FriendProfileVO>& profile, double serverTime);
    const Ref<const FriendProfileVO>& friendProfileVO() const { return profile_; }

    std::string name, stack;
    Ref<const ManagerVO> managerVO;           // of his table, when it is a cash table
    std::string blinds = "-", players = "-";  // there
    int lastTimeAgo = 0;                      // seconds since he was last here
    bool canSendGift = false, vipActive = false;
    Ref<Picture> photo;
    int index = 0;            // in the list of gifts
    bool isDeleting = false;  // the player is clearing up his list

    FriendAction action() const;
    bool isConfirmed() const { return profile_->statusFriend == FriendsStatus::CONFIRMED; }
    bool isAtTable() const { return profile_->online && !profile_->croupier.empty(); }
    bool isOfSocialNetwork() const { return FriendType::isOfSocialNetwork(profile_->type); }

    // Each is sent once from a list. For five seconds a note says so.
    void setInvited() { send(invitation_); }
    bool invited() const { return invitation_.isSent; }
    bool invitedTimeout() const { return invitation_.note.running(); }
    void setSendedFreeSpins() { send(gift_); }
    bool sendedFreeSpins() const { return gift_.isSent; }
    bool sendedFreeSpinsTimeout() const { return gift_.note.running(); }

    // Who comes first: friends before requests, those online before the others, the dearest table, the latest visitor,
    // and members of the VIP club before their equals.
    using Order = std::tuple<int, bool, int, bool, double>;
    Order order() const;
    std::pair<bool, double> wealthOrder() const;  // the richest first, after the VIP club

protected:
    void changed() { emit("change"); }
    void setPhoto(const Ref<Picture>& picture);
    virtual int placeOrder() const { return managerVO ? 0 : 1; }  // among those online

private:
    struct Sent {
        bool isSent = false;
        loop::Timer note;
    };
    void send(Sent& sent);

    Ref<const FriendProfileVO> profile_ = std::make_shared<const FriendProfileVO>();
    Sent invitation_, gift_;
    Inject<ICoreLoaderFacade> loader_;
    Inject<Managers> managers_;
};

using FriendDescriptions = std::vector<Ref<FriendDescription>>;

std::string blindsOf(const ManagerVO& table);                   // "50 / 100"
std::string playersOf(const ManagerVO& table, double players);  // "3 / 9"

}  // namespace poker
