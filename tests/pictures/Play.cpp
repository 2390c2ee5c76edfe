// A seat at a table to play at: tests/shots play --window. Start-up and lobby do their part by themselves.
#include "Game.h"
#include "backend/Backend.h"
#include "headless/HeadlessPlayer.h"
#include "platform/files/Files.h"
#include "poker/profile/design/RateUsService.h"
#include "poker/shell/sound/ISoundManager.h"
#include "poker/shell/sound/Sounds.h"
#include "poker/table/TableEntity.h"
#include "poker/tableview/GameScreen.h"

namespace {

using namespace poker;

// Runs a table to play at within one container: a backend, a headless player signed in to it, and
// a screen that shows the player's current table. The player does not act by itself, so the moves
// are left to the user. Each frame checks whether the player is in the lobby and asks once for a
// seat, and a change of table ends that search and gives the screen the new table. GreenFelt fixes
// the current table look at 1 and is mapped before the screen is made.
struct GreenFelt : RateUsService {
    int getCurrentTable() override { return 1; }
};

// Lasts until the window closes. Who leaves a table is led to the next one.
struct Visit : display::Container {
    explicit Visit(const pictures::Setting& screen) : setting(screen) {}

    void init() override {
        Container::init();
        const std::string file = files::inside(files::Folder::PACKAGE, "assets/deployment.json");
        player = make<HeadlessPlayer>(*Value::tryParse(*files::read(file)));
        player->plays = false;
        pictures::startViews(setting);
        Injector::current()->map<RateUsService, GreenFelt>();
        loadSounds();
        screen = make<GameScreen>();
        player->session().addEventListener(PokerEvent::CHANGE_TABLE, on(this, &Visit::sitDown));
        addChild(screen);
        addEventListener(display::ENTER_FRAME, on(this, &Visit::onFrame));
        // Comes last, so that the listeners and the screen are ready for the first table.
        player->signIn();
    }

    static void loadSounds() {
        const std::string folder = files::inside(files::Folder::PACKAGE, "assets/sounds") + '/';
        for (const std::string& file : files::list(folder)) {
            // Sounds go by their file name up to the last dot. The ambience is loaded a second
            // time below, as the table sounds have a manager of their own.
            const std::string name = file.substr(0, file.rfind('.'));
            inject<ISoundManager>()->loadSound(folder + file, name);
            if (name == Sounds::ZRPOKER_AMBIENCE_4_V2) inject<ITableSoundManager>()->loadSound(folder + file, name);
        }
    }

    void onFrame() {
        const bool isFree = player->place() == HeadlessPlayer::Place::LOBBY;
        // The exchange happens only in the lobby and lets just the first frame there through, so
        // later frames do not ask again. sitDown() clears the flag for the next visit to the
        // lobby.
        if (isFree && !std::exchange(looksForSeat, true)) player->playNow();
    }
    void sitDown(const Ref<TableEntity>& table) {
        looksForSeat = false;
        screen->setTableModel(table);
    }

    const pictures::Setting setting;
    // Declared before player, so it is built first and destroyed after it.
    backend::Backend backend;
    Ref<HeadlessPlayer> player;
    Ref<GameScreen> screen;
    bool looksForSeat = false;
};

Ref<display::DisplayObject> draw(const pictures::Setting& setting) { return make<Visit>(setting); }
const pictures::Picture PLAY{"play", draw};

}  // namespace
