// A table's views with their models. Pictures have their true sizes and one colour each.
#pragma once

#include "GameWorld.h"
#include "MemoryStorage.h"
#include "SlowLoader.h"
#include "poker/model/WireModel.h"
#include "poker/shell/time/ServerTimeModel.h"
#include "poker/table/TableEntity.h"
#include "poker/table/WireTable.h"
#include "poker/tableview/WireTableView.h"
#include "poker/tracking/Tracker.h"
#include "poker/tracking/WireTracking.h"

namespace poker {

struct TableViewWorld : GameWorld {
    Ref<SlowLoader> loader = make<SlowLoader>();

    TableViewWorld() {
        addTexture("cards/back", 84, 118, 0xFF0000FF);
        addTexture("cards/light-cards", 104, 138, 0xFFFFFF00);
        addTexture("game/player/back", 111, 150, 0xFF202020);
        addTexture("game/player/back_vip", 111, 150, 0xFF808000);
        addTexture("game/player/icon", 92, 98, 0xFF404040);
        addTexture("game/player/winner-border", 167, 214, 0xFFFFC000);
        addTexture("game/player/bet-bg", 96, 24, 0xFFFFFFFF);
        addTexture("game/pot/bg", 104, 24, 0xFF000000);
        addTexture("game/dealer-button", 30, 32, 0xFFFFFFFF);
        for (const char* colour : {"white", "red", "blue", "green", "black", "purple", "yellow"})
            addTexture("game/chips/chips_" + std::string(colour), 24, 26, 0xFFFF0000);
        addTexture("popups/gifts/icon_gift", 40, 40, 0xFF00FF00);
        injector->map<IVeltoStorage, MemoryStorage>();
        injector->map<IServerTimeModel, ServerTimeModel>();
        injector->map<ICoreLoaderFacade>(loader);
        wireTracking(*injector);
        Tracker::init([] { return std::string("game"); });
        wireModel(*injector);
        wireTable(*injector);
        wireTableView(*injector);
    }
    void addTexture(const std::string& id, double width, double height, gpu::Argb colour) {
        assets->assetManager().addTexture(id, gpu::Texture::fromBitmap(make<gpu::Bitmap>(width, height, colour)));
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
        player->setState(PlayerEntity::PLAY_WAIT_ACTION_STATE);
        return player;
    }
};

}  // namespace poker
