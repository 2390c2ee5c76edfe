// One poker table on the screen. Its model runs ahead with the server; the view shows everything in its turn.
#pragma once

#include "platform/base/Listening.h"
#include "poker/core/sound/NoiseOnTableService.h"
#include "poker/model/UpdateControlPanelController.h"
#include "poker/panel/strength/HandStrengthLiteView.h"
#include "poker/popups/PopupManager.h"
#include "poker/table/TableEntity.h"
#include "poker/table/hand/DashStepsAnalise.h"
#include "poker/tableview/TableBackgroundView.h"
#include "poker/tableview/bets/PotViewsManager.h"
#include "poker/tableview/cards/CardViewsManager.h"
#include "poker/tableview/commands/AnimationCommandQueue.h"
#include "poker/tableview/commands/PlayerCardCommands.h"
#include "poker/tableview/dealer/DealerButtonView.h"
#include "poker/tableview/dealer/DealerOffer.h"
#include "poker/tableview/dealer/DealerView.h"
#include "poker/tableview/player/PlayerViewsManager.h"
#include "poker/tableview/seats/FakeFriendOffer.h"

namespace poker {

class ChatWithDealerMediator;
class Mediator;

// Builds itself when it first comes to the stage, and can then show one table after the other.
class TableView : public display::Container, public ITablePopups {
public:
    void setTableEntity(const Ref<TableEntity>& table);  // none: the dealer leaves, the rest stays as it is
    void setChatWithDealerMediator(const Ref<ChatWithDealerMediator>& chat) { chat_ = chat; }
    const Ref<TableBackgroundView>& tableBackground() const { return felt_; }
    const Ref<DealerView>& dealerView() const { return dealer_; }

    void update(double passedTime);  // once a frame while it is on show; seconds
    void clear();                    // an empty felt; the model stays
    void end();                      // another table has taken its place: nothing waits for this one any more
    void hideAllBallons();
    void dispose() override;

    bool opensPopups = true;  // not when another table has taken its place, but for the result of a tournament
    void createPopup(std::string_view type, const Any& params = {}) override;

protected:
    void enterStage() override;

private:
    void build();
    std::vector<Listening::To> listeners();

    // The table as it stands, at once and without a sound.
    void restore();
    void startHand();
    void addPlayers();
    Ref<PlayerView> addPlayer(const Ref<PlayerEntity>& player);
    void seatPlayers();
    void dealAtOnce();
    void showBoard();
    void settleMeter();
    void releaseBalance();
    void applyTableState();

    // What the model tells.
    void onChange() { applyTableState(); }
    void onStart();
    void onState();
    void onBlinds(const BlindsPosted& posted);
    void onCards(const Ref<PlayerEntity>& player);
    void onAct(const Ref<PlayerEntity>& player);
    void onBet(const Ref<PlayerEntity>& player, std::string_view soundId, bool isRaise);
    void onAllin(const Ref<PlayerEntity>& player);
    void onCheck(const Ref<PlayerEntity>& player);
    void onFold(const Ref<PlayerEntity>& player);
    void onFlop() { onStreet(3); }
    void onTurn() { onStreet(4); }
    void onRiver() { onStreet(5); }
    void onStreet(std::size_t cards);
    void onEnd(const HandEnded& ended);
    void onSitin(const Ref<PlayerEntity>& player);
    void onLeave(const Ref<PlayerEntity>& player);
    void onFreeSeat(const SeatFreed& freed);
    void onSitout(const Ref<PlayerEntity>& player);
    void onBr(const Ref<PlayerEntity>& player);
    void onReserved(int seatNumber) { seats_->reserve(seatNumber); }
    void onChat();
    void onDealerChat();
    void onRebuyOffer();
    void onError(const Ref<const ZrErrorActionVO>& error);
    void onSngAward();
    void onBraceletEnd(const Ref<const ZrBraceletTournamentEndVO>& end);
    void onGift(const GiftReceived& gift);
    void onRespect(const RespectReceived& respect);
    void onTip(const Ref<const DealerTipVO>& tip);
    void onHandParam(const Ref<const ZrHandParamVO>& hand);

    // What others tell.
    void onReserveSeat(int seatNumber);
    void onSendGift(const Ref<PlayerEntity>& player);
    void onXP(double points);

    // Commands that come again and again.
    template <class Command, class... Args> std::uint32_t add(Args&&... args) {
        return queue_->add(make<Command>(std::forward<Args>(args)...));
    }
    void deal();
    void turnUp(std::size_t cards);
    void updatePanel(const Cards& board, bool onlyHide = false);
    void highlight(const Cards& board);
    void endHighlight();
    void judgePocket(const PlayerEntity& player);  // before the flop
    void emptyMeter();
    void showHands();
    void runOutBoard();

    Ref<PlayerView> viewOf(const Ref<PlayerEntity>& player) const { return players_->getPlayerById(player->id); }
    Ref<PlayerEntity> you() const { return table_->getPlayerById(PlayerEntity::YOU); }
    Cards board(std::size_t count) const;
    Ref<gpu::Texture> face(std::string_view card) const;
    CardFaces faces(const std::string& one, const std::string& two) const { return {face(one), face(two)}; }
    bool seatsVanish() const;
    void freeSeat(int seatNumber);
    void turnTable();
    void endWaiting();

    Ref<TableEntity> table_;
    Listening heard_, dealerChat_;
    Ref<ChatWithDealerMediator> chat_;
    Ref<Mediator> waiting_;               // for the start of a tournament
    std::uint32_t braceletResultId_ = 0;  // of the command that opens it
    DashStepsAnalise leavers_;            // of a dash table, whose folds are still to be seen

    Ref<AnimationCommandQueue> queue_;
    Ref<TableBackgroundView> felt_;
    Ref<DealerView> dealer_;
    Ref<DealerOffer> offer_;
    Ref<SeatViewsManager> seats_;
    Ref<FakeFriendOffer> friend_;
    Ref<CardViewsManager> board_;
    Ref<DealerButtonView> dealerButton_;
    Ref<PlayerViewsManager> players_;
    Ref<PotViewsManager> pots_;
    Ref<HandStrengthLiteView> meter_;

    Inject<PopupManager> popupManager_;
    Inject<ISoundManager> soundManager_;
    Inject<NoiseOnTableService> noise_;
    Inject<TempModel> tempModel_;
    Inject<IDataModelReader> dataModel_;
    Inject<UpdateControlPanelController> controlPanel_;
};

}  // namespace poker
