// Popups and changes of a seat that wait until the chips and cards before them have come to rest.
#pragma once

#include "poker/model/UpdateControlPanelController.h"
#include "poker/table/TableEntity.h"
#include "poker/tableview/ITablePopups.h"
#include "poker/tableview/commands/AnimationCommand.h"
#include "poker/tableview/player/PlayerViewsManager.h"
#include "poker/tableview/seats/SeatViewsManager.h"

namespace poker {

class ShowPopupAnimationCommand : public AnimationCommand {
public:
    ShowPopupAnimationCommand(const Ref<ITablePopups>& table, std::string_view type, const Any& params = {})
        : table_(table), type_(type), params_(params) {}
    const std::string& type() const { return type_; }
    void execute() override { open(type_, params_); }
    bool outlivesTable() const override { return type_ == "tournament-end-popup"; }

protected:
    explicit ShowPopupAnimationCommand(const Ref<ITablePopups>& table) : table_(table) {}
    void open(std::string_view type, const Any& params = {}) const {
        if (const auto table = table_.lock()) table->createPopup(type, params);
    }

private:
    std::weak_ptr<ITablePopups> table_;  // which holds the commands
    std::string type_;
    Any params_;
};

class ShowRebuyPopupAnimationCommand : public ShowPopupAnimationCommand {
public:
    explicit ShowRebuyPopupAnimationCommand(const Ref<ITablePopups>& table) : ShowPopupAnimationCommand(table) {}
    void execute() override;

private:
    Inject<IDataModelReader> dataModel_;
};

class ShowBuyChipsOrBonusOutOfChipsPopupAnimationCommand : public ShowPopupAnimationCommand {
public:
    explicit ShowBuyChipsOrBonusOutOfChipsPopupAnimationCommand(const Ref<ITablePopups>& table)
        : ShowPopupAnimationCommand(table) {}
    void execute() override;

private:
    Inject<UpdateControlPanelController> controlPanel_;
};

// Holds the queue for ever: what waits behind it comes when the table has gone.
class DoLeaveAnimationCommand : public AnimationCommand {
public:
    explicit DoLeaveAnimationCommand(const Ref<TableEntity>& table) : table_(table) {}
    void execute() override { table_->doLeave(); }
    void executeWithAnimation() override { execute(); }

private:
    Ref<TableEntity> table_;
};

// Free seats can be taken again, unless the user has sat down meanwhile.
class TableGoToWatchStateAnimationCommand : public AnimationCommand {
public:
    explicit TableGoToWatchStateAnimationCommand(const Ref<SeatViewsManager>& seats) : seats_(seats) {}
    void execute() override {
        if (const auto table = seats_->tableModel(); table && !table->isWatchState()) return;
        seats_->sitState(), seats_->setEnable(true);
    }

private:
    Ref<SeatViewsManager> seats_;
};

// Who has taken a seat again in the meantime stays.
class RemovePlayerAnimationCommand : public AnimationCommand {
public:
    RemovePlayerAnimationCommand(const Ref<PlayerViewsManager>& players, const Ref<PlayerEntity>& player)
        : players_(players), player_(player) {}
    void execute() override {
        const auto view = players_->getPlayerById(player_->id);
        if (view && view->model() == player_) players_->remove(player_->id);
    }

private:
    Ref<PlayerViewsManager> players_;
    Ref<PlayerEntity> player_;
};

class PlayerSitoutAnimationCommand : public AnimationCommand {
public:
    PlayerSitoutAnimationCommand(const Ref<PlayerViewsManager>& players, const Ref<PlayerEntity>& player)
        : players_(players), player_(player) {}
    void execute() override {
        if (const auto view = players_->getPlayerById(player_->id)) view->sitout();
    }

private:
    Ref<PlayerViewsManager> players_;
    Ref<PlayerEntity> player_;
};

// The server has set a player's stack anew.
class BrAnimationCommand : public AnimationCommand {
public:
    explicit BrAnimationCommand(const Ref<PlayerView>& player) : player_(player) {}
    void execute() override;

private:
    Ref<PlayerView> player_;  // none: he has no view
    Inject<UpdateControlPanelController> controlPanel_;
};

}  // namespace poker
