// One poker table that the user watches or sits at, and the hand that runs there. The server's actions change it, its
// events tell the views, its commands are the user's moves.
#pragma once

#include "poker/model/DataModel.h"
#include "poker/server/actions/LobbyActions.h"
#include "poker/server/actions/TableActions.h"
#include "poker/server/protocol/Names.h"
#include "poker/table/TableEvents.h"
#include "poker/table/hand/GameState.h"
#include "poker/table/hand/PlayerEntity.h"
#include "poker/table/hand/PossibleActionsEntity.h"

namespace poker {

// Named here without their definitions, since the table only holds them through pointers or
// mentions them in signatures. A source that uses one has to include its header itself.
class BuyinEntity;
class ChatEntity;
class ChatWithDealerMessageList;
class CroupierEntity;
class PokerCombinationCalculator;
class PokerModel;
class PotEntities;
class TableEventLogger;
class TableLogEntity;
class TempModel;
class TimeoutEntity;
struct BetFactEntity;
struct IServerTimeModel;
struct PotEntity;
struct WinPotEntity;

// Two flows meet here. The server's actions come in through the overrides, change the fields and
// then emit events for the views. The user's moves go out through the croupier and leave stacks,
// bets and cards as they are; at most they change the choices, the buy-in or the table state. Do
// not book chips in a command, as the server's action is what reports the result.
class TableEntity : public EventDispatcher, public IZrIncomingActionHandler {
public:
    static constexpr std::string_view IN_GAME_STATE = "in-game-state";
    static constexpr std::string_view SITOUT_STATE = "sitout-state";
    static constexpr std::string_view WATCH_STATE = "watch-state";
    static constexpr std::string_view STANDUP_STATE = "standup-state";

    // The lists of managers in pokerModel should be filled before this call, because the kind of
    // the table is looked up during construction. A list that is not there leaves its flag false.
    TableEntity(std::string managerId, const Ref<TableEventLogger>& logger, PokerModel& pokerModel);
    ~TableEntity() override;

    // The table as it stands.
    Cards cards;
    std::vector<Ref<PlayerEntity>> players;  // in the order of coming
    Ref<PotEntities> pots;
    Ref<ChatEntity> chatEntity;
    Ref<PossibleActionsEntity> possibleActions;

    const std::string& tableState() const { return tableState_; }
    // Setting the current state again does nothing and emits nothing. Any real change emits
    // PossibleActionsEntity::CHANGE, and STANDUP_STATE also sends the standup command.
    void setTableState(std::string_view state);
    bool isWatchState() const { return tableState_ == WATCH_STATE; }
    // Choices made ahead of the turn are offered only in this state.
    bool isInGameState() const { return tableState_ == IN_GAME_STATE; }
    const std::string& gameState() const { return gameState_; }
    const std::string& gameID() const { return gameID_; }
    const std::string& type() const { return type_; }
    double bigBlind() const { return bigBlind_; }
    double smallBlind() const { return smallBlind_; }
    double sitoutTimeout() const { return sitoutTimeout_; }
    double actionTimeout() const { return actionTimeout_; }
    int numSits() const { return numSits_; }
    bool buyinFixedAmount() const { return buyinFixedAmount_; }
    // True from the start of a running hand. clear() does not reset it, so it can be true while
    // players is empty.
    bool isStart() const { return isStart_; }
    bool isTournamentStart() const { return isTournamentStart_; }
    int tournamentRank() const { return tournamentRank_; }
    // UNSET after clear(), so test for that value and not for 0 to learn whether a prize is known.
    double tournamentPrize() const { return tournamentPrize_; }
    const std::string& managerId() const { return managerId_; }
    bool isDashPoker() const { return isDashPoker_; }
    bool isSngTournamentPoker() const { return isSngTournamentPoker_; }
    bool isBraceletTournamentPoker() const { return isBraceletTournamentPoker_; }
    // A dash table does not count as a tournament.
    bool isTournament() const { return isSngTournamentPoker_ || isBraceletTournamentPoker_; }

    const Ref<BuyinEntity>& buyinEntity() const { return buyinEntity_; }
    const Ref<TableLogEntity>& history() const { return history_; }
    const Ref<ChatWithDealerMessageList>& chatWithDealer() const { return chatWithDealer_; }
    const Ref<PokerCombinationCalculator>& pokerCombinationCalculator() const { return pokerCombinationCalculator_; }
    const Ref<TimeoutEntity>& sitoutTimeoutEntity() const { return sitoutTimeoutEntity_; }
    const Ref<TableEventLogger>& logger() const { return logger_; }
    // Null once the model is gone, so check the result before use.
    Ref<PokerModel> pokerModel() const { return pokerModel_.lock(); }
    // Null before setCroupier(), after free() and once the croupier itself is gone. The user's
    // commands are then dropped without an error.
    Ref<CroupierEntity> croupier() const { return croupier_.lock(); }
    // Only a weak reference is kept: the caller has to keep the croupier alive.
    void setCroupier(const Ref<CroupierEntity>& croupier) { croupier_ = croupier; }

    // Null if nobody has this id. PlayerEntity::YOU as the id finds the user himself, who is
    // absent while he only watches.
    Ref<PlayerEntity> getPlayerById(std::string_view id) const;
    std::vector<Ref<PlayerEntity>> participants() const;
    int getFirstEmptySeatNumber() const;  // -1: none
    int currentTableNumberSits() const;
    int currentTableBackgroundId() const;
    // The bet that has to be matched, not always the highest one on the table: any bet below the
    // big blind is lifted to it.
    double getMaxPlayerBet() const;

    void update();  // once a frame, before the queued actions
    void clear();
    // For the end of the table's use. It drops the listeners and the croupier, so afterwards no
    // one hears its events and no command leaves it.
    void free();

    // The user's moves. Automatic ones come from a pre-selection, auto raises from the end of the time.
    void doState();
    void doSitout();
    void doBack();
    void doLeave();
    void doFold(bool isAuto = false);
    // Sends the same command as a fold, but is logged under its own name and emits none of the
    // global events that a fold can cause.
    void doDash(bool isAuto = false);
    // Sends nothing. Like doCheckAny() and doCallAny() it only notes a choice, which is carried
    // out or dropped when the user's turn comes.
    void doFoldAny();
    void doCheck(bool isAuto = false);
    void doCheckAny();
    void doCall(bool isAuto = false);
    void doCallAny();
    // The flag isAutoRaise changes only the name in the log; the command is the same.
    void doAllin(bool isAuto = false, bool isAutoRaise = false);
    void doRaise(double amount, bool isAutoRaise = false);  // the whole bet of the street
    void doBet(double amount, bool isAutoRaise = false);
    void doChat(const std::string& message);
    void doPong();
    // Takes seats from 1 to numSits() and ignores the rest, so the -1 of getFirstEmptySeatNumber()
    // may be passed straight in.
    void doReserveSeat(int seatNumber);
    void doStandup();
    void doCancel();
    // Stores the values in the buy-in entity, sends them and ends the offer. doRebuy() differs
    // only in the command sent.
    void doBuyin(double buyinValue, bool autoRebuy, bool autoFillin);
    void doRebuy(double buyinValue, bool autoRebuy, bool autoFillin);
    // Does nothing until both of the user's own cards are known.
    void getHandParam(const Cards& board);

    // The server's actions.
    void act(const ZrActActionVO& action) override;
    void account(const ZrAccountActionVO& action) override;
    void allin(const ZrAllinActionVO& action) override;
    void back(const ZrBackActionVO& action) override;
    void bet(const ZrBetActionVO& action) override;
    void blinds(const ZrBlindsActionVO& action) override;
    void br(const ZrBrActionVO& action) override;
    void buyin(const ZrBuyinActionVO& action) override;
    void call(const ZrCallActionVO& action) override;
    void card(const ZrCardActionVO& action) override;
    void chat(const ZrChatActionVO& action) override;
    void check(const ZrCheckActionVO& action) override;
    void end(const ZrEndActionVO& action) override;
    void flop(const ZrFlopActionVO& action) override;
    void fold(const ZrFoldActionVO& action) override;
    void freeSeat(const ZrFreeActionVO& action) override;
    void info(const ZrInfoActionVO& action) override;
    void leave(const ZrLeaveActionVO& action) override;
    void raise(const ZrRaiseActionVO& action) override;
    void rebuy(const ZrRebuyActionVO& action) override;
    void river(const ZrRiverActionVO& action) override;
    void sitin(const ZrSitinActionVO& action) override;
    void sitout(const ZrSitoutActionVO& action) override;
    void start(const ZrStartActionVO& action) override;
    void state(const ZrStateActionVO& action) override;
    void turn(const ZrTurnActionVO& action) override;
    void standup(const ZrStandupActionVO& action) override;
    void error(const ZrErrorActionVO& action) override;
    void ping(const ZrPingActionVO& action) override;
    void reserved(const ZrReservedActionVO& action) override;
    void blindsChange(const ZrBlindsChangeVO& action) override;
    void tournamentEnd(const ZrTournamentEndVO& action) override;
    void braceletTournamentEnd(const ZrBraceletTournamentEndVO& action) override;
    void payload(const ZrPayloadActionVO& action) override;
    void handParam(const ZrHandParamVO& action) override;

private:
    using MoveName = std::string_view;

    // The table.
    void findKind();
    void setIsStart(bool isStart);
    void gameInfo(const ZrInfoVO& info);
    // Call it after gameInfo(), since it multiplies limits that gameInfo() has just stored.
    void setBuyinBounds();
    Ref<PlayerEntity> seat(const ZrPlayerStateVO& state);
    void introduce(PlayerEntity& player, const ZrPlayerStateVO& state);
    void setPosition(PlayerEntity& player, const ZrPlayerGameStateVO& state);
    void giveDealerButton();
    // A null record gives null, so handlers can pass on what the server sent without a check of
    // their own.
    Ref<PlayerEntity> find(const Ref<const ZrPlayerVO>& player) const;
    std::vector<Ref<PlayerEntity>> findAll(const std::vector<std::string>& ids) const;
    Ref<PlayerEntity> findByUserId(const Text& userId) const;
    void onHistory();
    // Handlers get the action by reference; this gives a share in it that may be kept after the
    // handler has returned. The action must already be owned by a shared pointer, as
    // shared_from_this() demands. The cast restores the concrete type.
    template <class Action> static Ref<const Action> shared(const Action& action) {
        return std::static_pointer_cast<const Action>(action.shared_from_this());
    }

    // The hand.
    void book(PlayerEntity& player, double amount, double stack);
    Ref<PlayerEntity> takeMove(const ZrBasePlayerActionVO& action, MoveName status);
    void takeRaise(const PlayerEntity& player);
    void street(const ZrStreetActionVO& action, std::string_view name);
    std::vector<PotEntity> createPotEntities(const Records<ZrPotVO>& pots) const;
    std::vector<WinPotEntity> createWinPotEntities(const Records<ZrWinPotVO>& pots) const;
    void showDown(PlayerEntity& player, const ZrPlayerEndStateVO& state);
    void reportHand() const;
    void beginSitout(const Ref<PlayerEntity>& player, double seconds);
    void leaveTable(const Ref<PlayerEntity>& you);
    void dispatchLeave(const Ref<PlayerEntity>& player);
    void removePlayer(const Ref<PlayerEntity>& player);
    void freeSeatOf(const Ref<PlayerEntity>& player);
    void offerBuyin(std::string_view state, const ZrInfoVO& info, double seconds);
    void receiveLike(const ZrPayloadActionVO& action);
    void receiveGift(const ZrPayloadActionVO& action);
    void receiveTip(const ZrPayloadActionVO& action);

    // The user's choices.
    void offer(const PlayerEntity& you);
    void startTimer(const Ref<PlayerEntity>& player, double timeToAct);
    void onCardAnimationCompleted();
    void changePots();
    void notifyPossibleActionsObservers();
    // The amount is the whole bet of the street, while the command gets only the difference to
    // what already lies there.
    void raiseTo(double amount, void (CroupierEntity::*command)(double), MoveName decision);
    void takeBuyin(void (CroupierEntity::*command)(double, bool, bool), double value, bool autoRebuy, bool autoFillin);
    // Params are the command's own types and Args those of the call, kept apart so that arguments
    // may convert. The body stands in the source with the commands, so calls belong there.
    template <class... Params, class... Args> void send(void (CroupierEntity::*command)(Params...), Args... args);

    // A turn whose clock has not been started because cards were still moving on the screen.
    struct DeferredTurn {
        Ref<PlayerEntity> player;
        // Mixed units: timeToAct is in seconds, since is a loop::now() stamp in milliseconds.
        double timeToAct = 0, since = 0;
    };

    std::string tableState_{IN_GAME_STATE}, gameState_{GameState::NO_GAME};
    std::string gameID_, type_, managerId_;
    // minBuyIn_ and maxBuyIn_ count big blinds, not chips.
    double minBuyIn_ = 0, maxBuyIn_ = 0, bigBlind_ = 0, smallBlind_ = 0, sitoutTimeout_ = 0, actionTimeout_ = 0;
    int numSits_ = 0;
    bool buyinFixedAmount_ = false, isStart_ = false, isTournamentStart_ = false;
    int tournamentRank_ = 0;
    double tournamentPrize_ = UNSET;
    // At most one of the three is true.
    bool isDashPoker_ = false, isSngTournamentPoker_ = false, isBraceletTournamentPoker_ = false;

    Ref<BetFactEntity> betFact_;
    Ref<BuyinEntity> buyinEntity_;
    Ref<TableLogEntity> history_;
    Ref<ChatWithDealerMessageList> chatWithDealer_;
    Ref<PokerCombinationCalculator> pokerCombinationCalculator_;
    // Ended when the user stands up out of the sit-out.
    Ref<TimeoutEntity> sitoutTimeoutEntity_;
    Ref<TableEventLogger> logger_;
    std::optional<DeferredTurn> deferredTurn_;  // waits until the cards have been dealt on the screen
    // Neither clear() nor free() empties these, so they last from hand to hand.
    std::set<std::string> uniqueDealerTipIds_, uniqueProfileIds_;

    std::weak_ptr<CroupierEntity> croupier_;
    std::weak_ptr<PokerModel> pokerModel_;
    Inject<PlayerPool> pool_;
    Inject<IDataModelReader> dataModel_;
    Inject<TempModel> tempModel_;
    Inject<IServerTimeModel> serverTime_;
};

// Gifts that have been shown at any table in this run.
struct SeenGifts : Object {
    // Kept outside the table, so that clearing or freeing one table does not forget what was shown
    // at another.
    std::set<std::string> ids;
};

}  // namespace poker
