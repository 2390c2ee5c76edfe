// The two cards before a player, after the deal. A player without a view is skipped.
#pragma once

#include "poker/core/sound/ISoundManager.h"
#include "poker/tableview/commands/BaseCardAnimationCommand.h"
#include "poker/tableview/player/PlayerYouView.h"

namespace poker {

using CardPair = std::vector<Ref<CardView>>;         // empty: there is no player
using CardFaces = std::array<Ref<gpu::Texture>, 2>;  // none: not shown

// The user's cards turn up together.
class PlayerYouShowCardsAnimationCommand : public BaseCardAnimationCommand {
public:
    PlayerYouShowCardsAnimationCommand(const Ref<PlayerView>& playerYou, const CardFaces& faces);
    void setJuggler(const Ref<motion::Clock>&) override {}  // goes on while the table is not on show
    void execute() override;
    void executeWithAnimation() override;

private:
    bool hasSeat() const { return player_ && player_->seat(); }
    void layOpen();
    void squeeze();
    void takeCardsBack();

    Ref<PlayerView> player_;
    CardPair cards_;
    Ref<display::Container> pair_;  // while they turn
};

// At the showdown the user's cards lie open already.
class PlayerYouOpenCardsAnimationCommand : public AnimationCommand {};

// At the showdown an opponent's cards turn up in the middle of his seat.
class PlayerOpenCardsAnimationCommand : public AnimationCommand {
public:
    static double xGap() { return scaleValue(13); }

    explicit PlayerOpenCardsAnimationCommand(const Ref<PlayerView>& player, const CardFaces& faces = {});
    void execute() override;
    void executeWithAnimation() override;
    void clear() override { stop(), execute(); }

private:
    void lay();

    Ref<PlayerView> player_;
    CardPair cards_;  // empty as well when he shows none
    CardFaces faces_;
};

// After the hand.
class PlayerHideCardsAnimationCommand : public AnimationCommand {
public:
    explicit PlayerHideCardsAnimationCommand(const Ref<PlayerView>& player) : player_(player) {}
    void execute() override;
    void executeWithAnimation() override;

private:
    Ref<PlayerView> player_;
};

// An opponent's cards vanish; the user still sees what he has thrown away.
class PlayerFoldAnimationCommand : public AnimationCommand {
public:
    explicit PlayerFoldAnimationCommand(const Ref<PlayerView>& player, double completeDelay = 0)
        : player_(player), isYou_(player && player->model()->isYou()), completeDelay_(completeDelay) {}
    void execute() override;
    void executeWithAnimation() override;

private:
    Ref<PlayerView> player_;
    bool isYou_;
    double completeDelay_;  // milliseconds that the table waits for him
    Inject<ISoundManager> soundManager_;
};

}  // namespace poker
