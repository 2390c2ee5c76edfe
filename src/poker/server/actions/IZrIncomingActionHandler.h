// Who takes a table's actions: one operation for each kind.
#pragma once

#include "poker/server/actions/ZrActionVO.h"

namespace poker {

// Lets a caller hand an action to a table without asking for its kind. The caller calls applyTo on
// a ZrActionVO; a record built on ToTable overrides it and calls the one operation named in its
// template argument, passing itself as its own type. A record without ToTable keeps the empty
// applyTo of ZrActionVO, so nothing reaches the table. Each operation is pure, so a new one has to
// be written in every concrete table.
class IZrIncomingActionHandler {
public:
    virtual ~IZrIncomingActionHandler() = default;
    // The word struct in the parameter declares the record in this namespace on the spot, so the
    // header needs neither forward declarations nor the records' own headers.
    virtual void act(const struct ZrActActionVO& action) = 0;
    virtual void account(const struct ZrAccountActionVO& action) = 0;
    virtual void allin(const struct ZrAllinActionVO& action) = 0;
    virtual void back(const struct ZrBackActionVO& action) = 0;
    virtual void bet(const struct ZrBetActionVO& action) = 0;
    virtual void blinds(const struct ZrBlindsActionVO& action) = 0;
    virtual void br(const struct ZrBrActionVO& action) = 0;
    virtual void buyin(const struct ZrBuyinActionVO& action) = 0;
    virtual void call(const struct ZrCallActionVO& action) = 0;
    virtual void card(const struct ZrCardActionVO& action) = 0;
    virtual void chat(const struct ZrChatActionVO& action) = 0;
    virtual void check(const struct ZrCheckActionVO& action) = 0;
    virtual void end(const struct ZrEndActionVO& action) = 0;
    virtual void flop(const struct ZrFlopActionVO& action) = 0;
    virtual void fold(const struct ZrFoldActionVO& action) = 0;
    virtual void freeSeat(const struct ZrFreeActionVO& action) = 0;
    virtual void info(const struct ZrInfoActionVO& action) = 0;
    virtual void leave(const struct ZrLeaveActionVO& action) = 0;
    virtual void raise(const struct ZrRaiseActionVO& action) = 0;
    virtual void rebuy(const struct ZrRebuyActionVO& action) = 0;
    virtual void river(const struct ZrRiverActionVO& action) = 0;
    virtual void sitin(const struct ZrSitinActionVO& action) = 0;
    virtual void sitout(const struct ZrSitoutActionVO& action) = 0;
    virtual void start(const struct ZrStartActionVO& action) = 0;
    virtual void state(const struct ZrStateActionVO& action) = 0;
    virtual void turn(const struct ZrTurnActionVO& action) = 0;
    virtual void standup(const struct ZrStandupActionVO& action) = 0;
    virtual void error(const struct ZrErrorActionVO& action) = 0;
    virtual void ping(const struct ZrPingActionVO& action) = 0;
    virtual void reserved(const struct ZrReservedActionVO& action) = 0;
    virtual void blindsChange(const struct ZrBlindsChangeVO& action) = 0;
    virtual void tournamentEnd(const struct ZrTournamentEndVO& action) = 0;
    virtual void braceletTournamentEnd(const struct ZrBraceletTournamentEndVO& action) = 0;
    virtual void payload(const struct ZrPayloadActionVO& action) = 0;
    virtual void handParam(const struct ZrHandParamVO& action) = 0;
};

// An action that a table takes, by its operation.
template <auto OPERATION, class Base = ZrActionVO> struct ToTable : Base {
    // OPERATION is a pointer to a virtual member, so the override of the concrete table runs: a
    // ZrFoldActionVO ends in that table's fold.
    void applyTo(IZrIncomingActionHandler& table) const override { apply(table, OPERATION); }

private:
    // Action is deduced from the operation's parameter. The static_cast down to it isn't checked
    // at run time, so a record must name the operation that takes its own type. If two records
    // named the same operation on the same base, both would compile and one would be read as the
    // other.
    template <class Action>
    void apply(IZrIncomingActionHandler& table, void (IZrIncomingActionHandler::*take)(const Action&)) const {
        (table.*take)(static_cast<const Action&>(*this));
    }
};

}  // namespace poker
