// A real hand against the backend, at the user's turn after the third or fourth card.
#include "poker/tableview/GameScreen.h"
#include "Game.h"
#include "backend/Backend.h"
#include "headless/HeadlessPlayer.h"
#include "platform/base/Random.h"
#include "platform/display/Screen.h"
#include "platform/display/Stage.h"
#include "platform/files/Files.h"
#include "poker/table/RateUsService.h"
#include "poker/table/TableEntity.h"

namespace {

using namespace poker;

// Plays a seeded hand with a headless player and stops the loop at a moment worth drawing, so the
// picture shows a live table. drawTable seeds the random source, puts an Evening on the current
// stage and calls play. That signs in, waits for the lobby, ties a GameScreen to table changes and
// runs on until a turn of the user passes isInteresting. The views' services have to be started
// before the screen is made.
struct FirstTable : RateUsService {  // at which every new player sits
    int getCurrentTable() override { return 5; }
};

struct Evening : display::Container {
    explicit Evening(const pictures::Setting& screen) : setting(screen) {}
    void init() override {
        const std::string file = files::path(files::Folder::PACKAGE) + "/assets/deployment.json";
        player = make<HeadlessPlayer>(*Value::tryParse(*files::read(file)));
        pictures::startViews(setting);
        Injector::current()->map<RateUsService, FirstTable>();
        Container::init();
    }
    void play() {
        loop::Loop& loop = loop::Loop::current();
        player->signIn();
        loop.runUntil([&] { return player->place() == HeadlessPlayer::Place::LOBBY; });
        screen = make<GameScreen>();
        // The screen listens before playNow, so that it misses no table change while the player is
        // being seated.
        player->session().addEventListener(PokerEvent::CHANGE_TABLE, on(screen.get(), &GameScreen::setTableModel));
        addChild(screen);
        player->playNow();
        loop.runUntil(
            [&] {
                // There may be no table yet, or a table without the user, so both are checked on
                // each pass.
                const auto now = player->table();
                const auto you = now ? now->getPlayerById(PlayerEntity::YOU) : nullptr;
                const bool isTurn = you && you->isActionTimeout(),
                           isGood = isTurn && player->hands() > 0 && isInteresting(*now);
                // Turns that are not wanted are played on. At the good one plays is false, so the
                // hand stays at the user's decision.
                player->plays = isTurn && !isGood;
                return isGood;
            },
            36e5);
    }
    // Three players in, one bet and three cards pass; with two players left, or with five cards,
    // the hand goes on.
    static bool isInteresting(const TableEntity& table) {
        const auto in = std::ranges::count_if(table.players, [](const auto& player) { return player->isPlay(); });
        const auto bets = std::ranges::count_if(table.players, [](const auto& player) { return player->bet > 0; });
        return table.cards.size() >= 3 && table.cards.size() <= 4 && in > 2 && bets > 0;
    }

    const pictures::Setting setting;
    // Declared before the player and the screen, so it is made before them and destroyed after
    // these two references.
    backend::Backend backend{Value::map({{"seed", 14}})};
    Ref<HeadlessPlayer> player;
    Ref<GameScreen> screen;
};

Ref<display::DisplayObject> drawTable(const pictures::Setting& setting) {
    // Seeded before the evening is made, so that set-up and play draw the same numbers in each
    // run.
    base::random().seed(14);
    const auto evening = make<Evening>(setting);
    display::Screen::current().stage()->addChild(evening);
    evening->play();
    return evening;
}

const pictures::Picture TABLE{"table", drawTable};

}  // namespace
