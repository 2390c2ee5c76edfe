// The cards of the dealer: to the players, on the board, and away.
#pragma once

#include "poker/core/sound/ISoundManager.h"
#include "poker/layout/IPositions.h"
#include "poker/tableview/cards/CardViewsManager.h"
#include "poker/tableview/commands/BaseCardAnimationCommand.h"
#include "poker/tableview/player/PlayerViewsManager.h"

namespace poker {

// Two cards for everybody who plays, from the small blind on. Deals to whom the seats hold when it runs.
class DistributeCardsAnimationCommand : public AnimationCommand {
public:
    // The user's first card, from the place of his second one.
    static double youCard1XGap() { return scaleValue(-30); }
    static double youCard1YGap() { return scaleValue(4); }
    static constexpr double YOU_CARD_1_ANGLE = -12;  // degrees

    explicit DistributeCardsAnimationCommand(const Ref<PlayerViewsManager>& players) : players_(players) {}
    void execute() override;
    void executeWithAnimation() override;
    static void layAgain(PlayerView& player);  // his chair has changed

private:
    std::vector<Ref<PlayerView>> dealingOrder() const;
    void deal(const Ref<CardView>& card, const PlayerView& player, double delay);

    Ref<PlayerViewsManager> players_;
    Inject<IPositions> positions_;
    Inject<ISoundManager> soundManager_;
};

class FlopAnimationCommand : public BaseCardAnimationCommand {
public:
    using Face = Ref<gpu::Texture>;
    FlopAnimationCommand(const Face& one, const Face& two, const Face& three, const Ref<CardViewsManager>& board);
    void execute() override;
    void executeWithAnimation() override;

private:
    void open(int index);

    std::vector<Ref<CardView>> cards_;
    Inject<ISoundManager> soundManager_;
};

// The turn and the river.
class BoardCardAnimationCommand : public BaseCardAnimationCommand {
public:
    void execute() override;
    void executeWithAnimation() override;

protected:
    BoardCardAnimationCommand(const Ref<CardView>& card, const Ref<gpu::Texture>& face) : card_(card) {
        card_->setFace(face);
    }

private:
    Ref<CardView> card_;
    Inject<ISoundManager> soundManager_;
};
struct TurnAnimationCommand : BoardCardAnimationCommand {
    TurnAnimationCommand(const Ref<gpu::Texture>& four, const Ref<CardViewsManager>& board)
        : BoardCardAnimationCommand(board->four(), four) {}
};
struct RiverAnimationCommand : BoardCardAnimationCommand {
    RiverAnimationCommand(const Ref<gpu::Texture>& five, const Ref<CardViewsManager>& board)
        : BoardCardAnimationCommand(board->five(), five) {}
};

// The whole row fades until the next hand.
class HideCardsOnTableAnimationCommand : public AnimationCommand {
public:
    explicit HideCardsOnTableAnimationCommand(const Ref<CardViewsManager>& board) : board_(board) {}
    void execute() override { board_->setAlpha(0); }
    void executeWithAnimation() override;
    void clear() override { stop(), execute(); }

private:
    Ref<CardViewsManager> board_;
};

}  // namespace poker
