// What friends send: an invitation to their table, and the news that two players are friends now.
#pragma once

#include "poker/server/actions/LobbyActions.h"

namespace poker {

class PokerModel;

class Invitation : public Object {
public:
    Invitation(PokerModel& model, Ref<const ZrInvitePubActionVO> invitationVO);

    const Ref<const ZrInvitePubActionVO>& VO() const { return vo_; }
    double buyin() const { return buyin_; }          // the usual one of the friend's table; 0 when it is no cash table
    bool acceptable() const { return acceptable_; }  // the user had as many chips when it came
    bool isWanted() const;  // not to the table where he is by now, nor replaced by his friend's next one
    bool isReplaced = false;
    void accept();
    void ignore() { free(); }
    void free();

private:
    std::weak_ptr<PokerModel> model_;
    Ref<const ZrInvitePubActionVO> vo_;
    double buyin_ = 0;
    bool acceptable_ = false;
};

// No friend's invitation is shown twice within five minutes.
class InvitationList {
public:
    static constexpr double DELAY_TIME = 300000;
    void setShowInviteTime(const std::string& userId);
    bool isCanShowInviteFromUser(std::string_view userId) const;

private:
    std::map<std::string, double, std::less<>> shown_;  // when, by sender
};

// Somebody has asked the user to be friends.
struct AddToFriendsInvitation {
    Ref<const ZrInviteConfirmPubActionVO> VO;
};
// Somebody whom the user has asked is his friend now.
struct AddToFriendsInvitationComplete {
    Ref<const ZrSysNotificationPubActionVO> VO;
};

}  // namespace poker
