// The game session with a game server that says what a test wants and writes down what the game sends.
#pragma once

#include "platform/net/Server.h"
#include "poker/app/ServiceEntity.h"
#include "poker/app/WireGame.h"
#include "poker/core/WireCore.h"
#include "poker/model/ModelWorld.h"
#include "poker/popups/PopupDefinitions.h"
#include "poker/server/WireServer.h"
#include "poker/strings/Strings.h"
#include "poker/table/CroupierEntity.h"
#include "poker/table/PokerModel.h"
#include "poker/table/TableEntity.h"
#include "poker/table/WireTable.h"
#include "poker/tracking/Tracker.h"
#include "poker/tracking/WireTracking.h"

namespace poker {

struct GameServer : net::Server {
    void request(const net::HttpRequest&, const Ref<Promise<net::HttpAnswer>>& promise) override {
        if (!answer.empty()) promise->complete({200, answer});
    }
    void connected(int, const Ref<net::Peer>& opened) override {
        peer = opened;
        peer->addEventListener(net::DATA, on(this, &GameServer::hear));
        reader.clear();
    }
    void hear(const std::string& bytes) {
        reader.add(bytes);
        while (const auto packet = reader.next())
            if (packet->type == GLT_PAYLOAD) heard += packet->to + packet->body.value_or("") + "\n";
    }
    void say(std::string_view from, std::string_view body, char type = GLT_PAYLOAD) {
        peer->write(encodeFrame(from, "7", type, body));
    }
    std::string read() { return std::exchange(heard, {}); }

    Ref<net::Peer> peer;
    FrameReader reader;
    std::string heard;   // a line for each command: receiver and text
    std::string answer;  // to each HTTP request; empty: none
};

struct TableWorld : ModelWorld {
    TableWorld() {
        const Value settings = Value::map(
            {{"server_main", "http://poker.invalid/"}, {"poker_host", "poker.invalid"}, {"erlang_update", true}});
        wireCore(*injector, make<FlashVars>(settings));
        injector->map<IVeltoStorage, MemoryStorage>();
        wireTracking(*injector);
        wireServer(*injector, Value::map());
        wireTable(*injector);
        wireFeatures(*injector);
        injector->map<PopupDefinitions>();  // without a screen none can open
        Strings::init("en");
        Tracker::init([] { return std::string("game"); });
        net::serve("poker.invalid", server);
        session = inject<PokerModel>();
        pushes = make<ServiceEntity>(*session);
        session->onLogin();
        session->gameLinkService()->connect("7", "secret");
        advance(10);
        say(GL_SERVICE, "", GLT_AUTH_OK);
    }

    void say(std::string_view from, std::string_view body, char type = GLT_PAYLOAD) {
        server->say(from, body, type);
        advance(10);
        session->update();
    }
    // What the game has sent since the last time.
    std::string sent() {
        advance(10);
        return server->read();
    }
    // Sits at the table c1 again, as after a loss of the link.
    Ref<TableEntity> restore(std::string_view state) {
        session->restoreTable("m1", "c1");
        const auto table = session->currentCroupier()->table();
        say("c1", state);
        sent();
        return table;
    }

    Ref<GameServer> server = make<GameServer>();
    Ref<PokerModel> session;
    Ref<ServiceEntity> pushes;
};

}  // namespace poker
