// A table's views with their models. Pictures have their true sizes and one colour each.
#pragma once

#include "GameWorld.h"
#include "MemoryStorage.h"
#include "SlowLoader.h"
#include "poker/core/time/ServerTimeModel.h"
#include "poker/model/WireModel.h"
#include "poker/table/TableEntity.h"
#include "poker/table/WireTable.h"
#include "poker/tableview/TableTextures.h"
#include "poker/tableview/WireTableView.h"
#include "poker/tracking/Tracker.h"
#include "poker/tracking/WireTracking.h"

namespace poker {

struct TableViewWorld : GameWorld {
    // Kept as a member and mapped as this very object, so that a test can steer the loading that
    // the views wait for.
    Ref<SlowLoader> loader = make<SlowLoader>();

    // Pictures and services are put in place before the modules are wired, so that whatever these
    // create finds them.
    TableViewWorld() {
        addTableTextures(*assets);
        injector->map<IVeltoStorage, MemoryStorage>();
        injector->map<IServerTimeModel, ServerTimeModel>();
        injector->map<ICoreLoaderFacade>(loader);
        wireTracking(*injector);
        // Names the current screen for whatever is tracked.
        Tracker::init([] { return std::string("game"); });
        wireModel(*injector);
        wireTable(*injector);
        wireTableView(*injector);
    }
    void addTexture(const std::string& id, double width, double height, gpu::Argb colour) {
        // The member hides the free function of the same name, so the call has to name the
        // namespace.
        poker::addTexture(*assets, id, width, height, colour);
    }
    // In the middle of the stage, where the table is.
    template <class T> Ref<T> show(const Ref<T>& view) {
        view->setX(480), view->setY(300);
        stage->addChild(view);
        return view;
    }
    static Ref<PlayerEntity> player(std::string_view id, int seatNumber = 1, double stack = 1000) {
        const auto player = make<PlayerEntity>();
        player->id = id, player->seatNumber = seatNumber, player->stack = stack;
        // A player who takes part in the hand and waits for his turn. A test that needs another
        // state sets it afterwards.
        player->setState(PlayerEntity::PLAY_WAIT_ACTION_STATE);
        return player;
    }
};

}  // namespace poker
