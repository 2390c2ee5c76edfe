// Opens and closes the table's menu, offers what the table's state allows, and carries out what the user chooses.
#pragma once

#include "platform/base/Listening.h"
#include "poker/core/Mediator.h"
#include "poker/core/sound/ISoundManager.h"
#include "poker/panel/TableActionView.h"

namespace poker {

class TableEntity;

class TableActionViewMediator : public Mediator {
public:
    explicit TableActionViewMediator(Ref<TableEntity> table = nullptr) : table_(std::move(table)) {}
    void init() override;
    void free() override;

    void show(double x, double y);
    void hide();
    void setTableEntity(const Ref<TableEntity>& table);

private:
    void onShown();
    void onChoice(Event& event);
    void update();      // by the table's state
    void updateHand();  // by the user's part in the hand

    Ref<TableActionView> menu_;
    Ref<TableEntity> table_;
    Listening heard_;
    Inject<ISoundManager> soundManager_;
};

}  // namespace poker
