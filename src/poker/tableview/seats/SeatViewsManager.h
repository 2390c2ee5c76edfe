// All chairs of a table with their bets. The user always sits at the bottom, whatever seat the server gave.
#pragma once

#include "poker/layout/IPositions.h"
#include "poker/tableview/bets/BetViewFactory.h"
#include "poker/tableview/seats/SeatView.h"

namespace poker {

class TableEntity;

// Seat numbers are those of the server, from 1.
class SeatViewsManager : public display::Container {
public:
    static constexpr std::string_view SIT_STATE = SeatView::SIT_STATE;
    static constexpr std::string_view INVITE_STATE = SeatView::INVITE_STATE;
    static constexpr std::string_view INVITE_FRIEND_IN_GAME = "invite-friend-in-game";  // bubbles
    static constexpr std::string_view RESERVE_SEAT = "reserve-seat";                    // bubbles; the seat number

    void add(int numSits);  // 5 or 9, in place of those before
    void clear();
    void clearBets();

    Ref<SeatView> getSeat(int seatNumber) const;    // none: no such seat
    int getSeatNumber(const SeatView* seat) const;  // -1: not one of these
    void setZero(int seatNumber);                   // who lies at the bottom: the user's, reserved no more
    int numSits() const { return static_cast<int>(seats_.size()); }
    const std::vector<Ref<SeatView>>& seats() const { return seats_; }  // from the bottom, clockwise

    // What empty seats offer.
    const std::string& state() const { return state_; }
    void setState(std::string_view state);
    void sitState() { setState(SIT_STATE); }
    void inviteFriendState() { setState(INVITE_STATE); }
    void refresh();
    void reserve(int seatNumber) { setSeatState(seatNumber, SeatView::RESERVED_STATE); }
    void refreshSeatState(int seatNumber) { setSeatState(seatNumber, state_); }
    void makeSeatInvisible(int seatNumber) { setSeatState(seatNumber, SeatView::INVISIBLE_STATE); }

    bool enable() const { return touchable(); }
    void setEnable(bool enable) { setTouchable(enable); }
    Ref<TableEntity> tableModel() const { return tableModel_; }
    void setTableModel(const Ref<TableEntity>& table) { tableModel_ = table; }
    void dispose() override;

private:
    void setSeatState(int seatNumber, std::string_view state);
    std::string_view stateOf(const SeatView& seat) const;
    void onTriggered(std::size_t index);
    void unlockInvite(const Ref<SeatView>& seat);

    Inject<IPositions> positions_;
    Inject<BetViewFactory> betViews_;
    Ref<TableEntity> tableModel_;
    std::vector<Ref<SeatView>> seats_;
    ObjectPool<SeatView> pool_{9, make<SeatView>};  // as many as a table has
    std::string state_;
    int zero_ = 1;
};

}  // namespace poker
