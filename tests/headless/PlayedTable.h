// The table of a headless player on the screen, as the game shows it.
#pragma once

#include "headless/HeadlessPlayer.h"
#include "poker/layout/IPositions.h"
#include "poker/tableview/TableView.h"

namespace poker {

// The services of the views are mapped before.
struct PlayedTable : display::Container {
    explicit PlayedTable(const Ref<HeadlessPlayer>& who) : player(who) {}
    void init() override {
        const auto& middle = inject<IPositions>()->tableDisplayInfo;
        setPosition(*this, middle.x, middle.y);
        addChild(view);
        for (const std::string_view event : {PokerEvent::CHANGE_TABLE, PokerEvent::NO_TABLE})
            player->session().addEventListener(event, on(view.get(), &TableView::setTableEntity));
        loop::frame().add(on(view.get(), &TableView::update));
        Container::init();
    }

    const Ref<HeadlessPlayer> player;
    const Ref<TableView> view = make<TableView>();
};

}  // namespace poker
