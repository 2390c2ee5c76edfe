// Reminders to invite friends: two a day in the lobby, and two after the inbox.
#pragma once

#include "platform/base/Convert.h"
#include "poker/server/answers/FlashParamsService.h"

namespace poker {

// Keeps one counter for each kind of reminder in the flash params, next to the day they belong to.
// Callers run updateDay first, then ask with an isNeed method and, once the reminder is shown,
// call the matching save method. The questions neither check the date nor count, so without
// updateDay the counts of an earlier day would still apply.
class InviteFriendsEventsService : public Object {
public:
    static constexpr std::string_view SAVE_DATE = "SAVE_DATE",
                                      SHOW_INVITE_FRIENDS_IN_LOBBY = "SHOW_INVITE_FRIENDS_IN_LOBBY",
                                      SHOW_INVITE_FRIENDS_AFTER_CLOSE_INBOX = "SHOW_INVITE_FRIENDS_AFTER_CLOSE_INBOX";

    void updateDay() {  // a new day counts from 0
        if (!flashParams_->isToday(SAVE_DATE))
            flashParams_->setFlashParams(Value::map({{std::string(SAVE_DATE), flashParams_->today()},
                                                     {std::string(SHOW_INVITE_FRIENDS_IN_LOBBY), 0},
                                                     {std::string(SHOW_INVITE_FRIENDS_AFTER_CLOSE_INBOX), 0}}));
    }
    bool isNeedShowInviteFriendsOnShowLobby() { return count(SHOW_INVITE_FRIENDS_IN_LOBBY) < MOST; }
    void saveShowInviteFriendsOnShowLobby() { increase(SHOW_INVITE_FRIENDS_IN_LOBBY); }
    bool isNeedShowInviteFriendsOnCloseInbox() { return count(SHOW_INVITE_FRIENDS_AFTER_CLOSE_INBOX) < MOST; }
    void saveShowInviteFriendsCloseInbox() { increase(SHOW_INVITE_FRIENDS_AFTER_CLOSE_INBOX); }

private:
    static constexpr int MOST = 2;
    int count(std::string_view key) { return base::integer(flashParams_->flag(key)); }
    void increase(std::string_view key) {
        // Writes the stored count back one higher, under this key alone. Counts 0 and 1 still
        // allow a reminder, 2 no longer does.
        flashParams_->setFlashParams(Value::map({{std::string(key), count(key) + 1}}));
    }

    Inject<FlashParamsService> flashParams_;
};

}  // namespace poker
