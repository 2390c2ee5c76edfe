// What a test of the whole game stands on: a backend, and a player on a new device who tells his road when it fails.
#pragma once

#include "World.h"
#include "backend/Backend.h"
#include "headless/HeadlessPlayer.h"
#include "headless/NewDevice.h"
#include "poker/tracking/LogStore.h"

namespace poker {

struct HeadlessWorld : NewDevice, World {
    using enum HeadlessPlayer::Place;

    HeadlessWorld() { player->told.add(on(road.get(), &Road::write)); }
    void TearDown() override {
        if (HasFailure()) std::cout << road->text;
    }
    void signIn() {
        player->signIn();
        ASSERT_TRUE(runUntil([&] { return player->place() != OFFLINE; })) << road->text;
    }
    void leave() {
        player->leave();
        ASSERT_TRUE(runUntil([&] { return player->place() == OFFLINE; })) << road->text;
    }
    Value account() const { return backend.account(player->model().userId().value()); }
    static std::string loggedErrors() {
        std::string errors;
        for (const LogLine& line : LogStore::current().lines())
            if (line.level >= LogLevel::ERROR) errors += line.write() + "\n";
        return errors;
    }

    struct Road : Object {
        void write(const std::string& line) { text += line + "\n"; }
        std::string text;
    };
    backend::Backend backend{Value::map({{"seed", 7}, {"store", "confirm"}, {"social", "sign_in"}})};
    Ref<Road> road = make<Road>();
    Ref<HeadlessPlayer> player = make<HeadlessPlayer>(deployment());
};

}  // namespace poker
