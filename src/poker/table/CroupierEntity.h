// The address of one open table: holds the server's actions back until the next frame, and sends the user's commands.
#pragma once

#include "poker/server/link/GameLinkService.h"

namespace poker {

class PokerModel;
class TableEntity;

class CroupierEntity : public Object {
public:
    CroupierEntity(std::string id, std::string manager, PokerModel& pokerModel);

    const std::string& id() const { return id_; }
    const std::string& manager() const { return manager_; }
    // This is the live queue, not a copy: what a caller removes here, update() will not apply.
    std::deque<Ref<const ZrActionVO>>& actions() { return actions_; }
    const Ref<TableEntity>& table() const { return table_; }
    void setTable(const Ref<TableEntity>& table);  // none frees the old one

    void update();  // once a frame
    void free();

    void inviteFriend(const std::string& userId, const Handler& callback = {});

    // The commands only pass on to the link with this table's id and change nothing here. What the
    // server makes of them comes back through onPacket() and reaches the table in update().
    void call() { link_->call(id_); }
    void fold() { link_->fold(id_); }
    void check() { link_->check(id_); }
    void allin() { link_->allin(id_); }
    void raise(double amount) { link_->raise(id_, amount); }
    void bet(double amount) { link_->bet(id_, amount); }
    void sitout() { link_->sitout(id_); }
    void back() { link_->back(id_); }
    void standup() { link_->standup(id_); }
    void cancel() { link_->cancel(id_); }
    void pong() { link_->pong(id_); }
    void state() { link_->state(id_); }
    void watch() { link_->watch(id_); }
    void rush() { link_->rush(id_); }
    void leave();
    // Stays false for a player who leaves while all-in, since leave() then starts no timer.
    bool isLeaving() const { return silence_.running(); }  // no answer yet
    void chat(std::string_view message) { link_->chat(id_, message); }
    void buyin(double amount) { link_->buyin(id_, amount); }
    void buyinWith(double amount, bool autoRebuy, bool autoFillin) {
        link_->buyinWith(id_, amount, autoRebuy, autoFillin);
    }
    void rebuyWith(double amount, bool autoRebuy, bool autoFillin) {
        link_->rebuyWith(id_, amount, autoFillin, autoRebuy);
    }
    void reserveWith(int seatNumber) { link_->reserveWith(id_, seatNumber); }
    void jumpin() { link_->jumpin(id_); }
    void jumpinToSeat(int seatNumber) { link_->jumpinToSeat(id_, seatNumber); }
    // The chips are unsigned here, while buyin() takes a double. A fraction is cut off, 12.5
    // becoming 12, and the amount must not be negative.
    void jumpinWith(unsigned chips, bool autoRebuy, bool autoFillin) {
        link_->jumpinWith(id_, chips, autoRebuy, autoFillin);
    }
    void jumpinToSeatWith(int seatNumber, unsigned chips, bool autoRebuy, bool autoFillin) {
        link_->jumpinToSeatWith(id_, seatNumber, chips, autoRebuy, autoFillin);
    }
    void tryJumpinToSeatWith(int seatNumber, unsigned chips, bool autoRebuy, bool autoFillin) {
        link_->tryJumpin(id_, seatNumber, chips, autoRebuy, autoFillin);
    }
    // The one command without id_. Its answer cannot name a table, so onPacket() lets it through
    // by its sender HANDPARAM.
    void handparam(std::string_view pocket, std::string_view board) { link_->handparam(pocket, board); }

private:
    void onPacket(const Ref<const GameLinkPacket>& packet);
    bool isAllIn() const;
    void onSilence();

    std::string id_, manager_;
    Ref<GameLinkService> link_;
    // Weak, because the model's list holds the croupiers; a strong reference back would keep both
    // alive for good. Lock it and test the result before use.
    std::weak_ptr<PokerModel> pokerModel_;
    std::deque<Ref<const ZrActionVO>> actions_;
    Ref<TableEntity> table_;
    // True until the first STATE arrives, and never set again. While it is true, leave() waits 0
    // instead of TIME_FOR_GOODBYE.
    bool isWaitingForState_ = true;
    // Runs from leave() until the good-bye, and each packet on the link starts it over.
    loop::Timer silence_;
};

}  // namespace poker
