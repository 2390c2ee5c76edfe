// Chips on their way: to a seat, to the bank, to the winners, to the dealer.
#pragma once

#include "poker/core/sound/ISoundManager.h"
#include "poker/model/UpdateControlPanelController.h"
#include "poker/panel/IChatWithDealer.h"
#include "poker/table/TableEntity.h"
#include "poker/table/hand/PotEntities.h"
#include "poker/tableview/bets/PotViewsManager.h"
#include "poker/tableview/cards/CardViewsManager.h"
#include "poker/tableview/commands/AnimationCommand.h"
#include "poker/tableview/dealer/DealerView.h"
#include "poker/tableview/player/PlayerViewsManager.h"
#include "poker/tableview/seats/SeatViewsManager.h"
#include "poker/tracking/ILoggerService.h"

namespace poker {

// Lays down what the player has bet in this street by now.
class PlayerMakeBetAnimationCommand : public AnimationCommand {
public:
    PlayerMakeBetAnimationCommand(const Ref<PlayerView>& player, const Ref<PotViewsManager>& pots,
                                  std::string_view soundId = {})
        : player_(player), pots_(pots), bet_(player ? player->model()->bet : 0), soundId_(soundId) {}
    void execute() override;
    void executeWithAnimation() override;
    void clear() override { stop(), settle(); }

private:
    Ref<BetView> place() const;  // none: he has no seat
    void show();
    void settle();

    Ref<PlayerView> player_;
    Ref<PotViewsManager> pots_;
    double bet_;
    std::string soundId_;
    Inject<BetViewFactory> chips_;
    Inject<ISoundManager> soundManager_;
};

// All bets of the street fly into the bank, which shows its pots when they are there.
class CollectBetsAnimationCommand : public AnimationCommand {
public:
    CollectBetsAnimationCommand(const Ref<TableEntity>& table, const Ref<PotViewsManager>& pots,
                                const Ref<SeatViewsManager>& seats)
        : table_(table), pots_(pots), seats_(seats) {}
    void execute() override;
    void executeWithAnimation() override;
    void clear() override { stop(), execute(); }

private:
    Ref<TableEntity> table_;
    Ref<PotViewsManager> pots_;
    Ref<SeatViewsManager> seats_;
};

// A pot flies to its winners, while the cards that won it stay lit and the chat tells who they are.
class ShowWinPotAnimationCommand : public AnimationCommand {
public:
    using Winners = std::vector<Ref<const PlayerWon>>;  // lines for the chat

    ShowWinPotAnimationCommand(const WinPotEntity& pot, const Ref<PlayerViewsManager>& players,
                               const Ref<CardViewsManager>& board, const Cards& cards, const Ref<PotViewsManager>& pots,
                               const Winners& lines, const Ref<IChatWithDealer>& chat = nullptr)
        : pot_(pot), players_(players), board_(board), cards_(cards), pots_(pots), lines_(lines), chat_(chat) {}
    void execute() override { bank().removePotViewById(pot_.id); }
    void executeWithAnimation() override;
    void clear() override;

private:
    struct Flight {
        Ref<PlayerEntity> winner;
        Ref<PlayerView> view;
        Ref<BetView> chips;
    };
    BankView& bank() const { return *pots_->potsView(); }
    void showCombination();
    void tellChat();
    void takeChips();
    void fly();
    void land();
    void putAway();

    WinPotEntity pot_;
    Ref<PlayerViewsManager> players_;
    Ref<CardViewsManager> board_;
    Cards cards_;
    Ref<PotViewsManager> pots_;
    Winners lines_;
    Ref<IChatWithDealer> chat_;
    std::vector<Flight> flights_;
    Inject<ISoundManager> soundManager_;
    Inject<ILoggerService> logger_;
};

// What nobody has called goes back to the stack. Without an animation the stack is right already.
class MoneyReturnAnimationCommand : public AnimationCommand {
public:
    MoneyReturnAnimationCommand(std::string_view playerId, double amount, const Ref<PlayerViewsManager>& players)
        : playerId_(playerId), amount_(amount), players_(players) {}
    void executeWithAnimation() override {
        if (const auto player = players_->getPlayerById(playerId_)) player->addToStack(amount_);
        complete();
    }

private:
    std::string playerId_;
    double amount_;
    Ref<PlayerViewsManager> players_;
};

// The balance in the control panel waits until the chips have landed.
class LockChipsAnimationCommand : public AnimationCommand {
public:
    explicit LockChipsAnimationCommand(bool lock) : lock_(lock) {}
    void execute() override { controlPanel_->setCanUpdateChips(!lock_); }

private:
    bool lock_;
    Inject<UpdateControlPanelController> controlPanel_;
};

// A tip flies to the dealer, who thanks for it.
class GetDealerTipAnimationCommand : public AnimationCommand {
public:
    // The handler is told true when the user may tip again.
    GetDealerTipAnimationCommand(const Ref<const DealerTipVO>& tip, const Ref<PlayerViewsManager>& players,
                                 const Ref<PotViewsManager>& pots, const Ref<DealerView>& dealer,
                                 const Handler& updateButton)
        : tip_(tip), players_(players), pots_(pots), dealer_(dealer), updateButton_(updateButton) {}
    void executeWithAnimation() override;
    void clear() override;

private:
    bool isYours() const { return tip_->senderId == PlayerEntity::YOU; }
    void land();

    Ref<const DealerTipVO> tip_;
    Ref<PlayerViewsManager> players_;
    Ref<PotViewsManager> pots_;
    Ref<DealerView> dealer_;
    Handler updateButton_;
    Ref<BetView> chips_;
    std::string name_;
};

}  // namespace poker
