// Opens and closes the table's menu, offers what the table's state allows, and carries out what the user chooses.
#pragma once

#include "platform/base/Injector.h"
#include "platform/base/Listening.h"
#include "poker/core/sound/ISoundManager.h"
#include "poker/panel/GameScreenPart.h"
#include "poker/panel/TableActionView.h"

namespace poker {

class TableActionViewMediator : public GameScreenPart {
public:
    void init() override;
    void show(double x, double y);
    void hide();
    void setTableModel(const Ref<TableEntity>& table) override;

private:
    void onShown();
    void onChoice(Event& event);
    void update();      // by the table's state
    void updateHand();  // by the user's part in the hand

    const Ref<TableActionView> menu_ = make<TableActionView>();
    Ref<TableEntity> table_;
    Listening heard_;
    Inject<ISoundManager> soundManager_;
};

}  // namespace poker
