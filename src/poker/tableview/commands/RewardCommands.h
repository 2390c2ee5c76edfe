// What players get at the table: points, gifts, respect.
#pragma once

#include "poker/server/http/ServerConnector.h"
#include "poker/tableview/commands/AnimationCommand.h"
#include "poker/tableview/player/PlayerViewsManager.h"
#include "poker/tableview/player/TableGiftsView.h"

namespace poker {

// Asks for the user's points, whatever happens to the command: once, when the hand has been shown.
class GetPointsAnimationCommand : public AnimationCommand {
public:
    explicit GetPointsAnimationCommand(const Ref<ServerConnector>& serverConnector);  // reports a missing one
    void execute() override;
    void clear() override { execute(); }
    bool outlivesTable() const override { return true; }

private:
    Ref<ServerConnector> serverConnector_;
};

// The points that the user has won rise from his seat.
class AddXPAnimationCommand : public AnimationCommand {
public:
    AddXPAnimationCommand(double points, const Ref<PlayerViewsManager>& players) : points_(points), players_(players) {}
    void executeWithAnimation() override;
    void clear() override;

private:
    double points_;
    Ref<PlayerViewsManager> players_;
    Ref<MLabel> label_;
};

// A gift flies from one player to another and stays with him, also when nobody sees it fly.
class FlyReceivedGiftAnimationCommand : public AnimationCommand {
public:
    FlyReceivedGiftAnimationCommand(const Ref<PlayerEntity>& sender, const Ref<PlayerEntity>& receiver,
                                    const Ref<const TableGiftVO>& gift, const Ref<PlayerViewsManager>& players)
        : sender_(sender), receiver_(receiver), gift_(gift), players_(players) {}
    void executeWithAnimation() override;
    void clear() override { stop(), land(); }

private:
    void fly();
    void land();

    Ref<PlayerEntity> sender_, receiver_;
    Ref<const TableGiftVO> gift_;
    Ref<PlayerViewsManager> players_;
    Ref<TableGiftsView> flying_;
    Inject<TableGiftViewFactory> gifts_;
};

class FlyReceivedRespectAnimationCommand : public AnimationCommand {
public:
    FlyReceivedRespectAnimationCommand(const Ref<PlayerEntity>& giver, const Ref<PlayerEntity>& receiver,
                                       const Ref<PlayerViewsManager>& players)
        : giver_(giver), receiver_(receiver), players_(players) {}
    void executeWithAnimation() override;
    void clear() override { stop(), icon_->removeFromParent(true); }

private:
    Ref<PlayerEntity> giver_, receiver_;
    Ref<PlayerViewsManager> players_;
    Ref<display::Image> icon_;
};

}  // namespace poker
