// The whole game as a player has it: the way to the lobby, memory, a still screen, and the turns of the loop that are
// too long for a smooth picture. whole_game_bench [first | next | rest | table | hours [4]].
#include <GLES3/gl3.h>
#include <malloc.h>
#include <sys/resource.h>
#include <sys/wait.h>

#include <filesystem>

#include "SlowTurns.h"
#include "backend/Backend.h"
#include "headless/RunningGame.h"
#include "platform/device/Application.h"
#include "platform/display/Screen.h"
#include "platform/files/Files.h"
#include "poker/app/Memory.h"
#include "poker/app/PokerBase.h"
#include "poker/lobby/LobbyScreen.h"
#include "poker/popups/PopupManager.h"
#include "poker/popups/waiting/DynamicScreen.h"
#include "poker/table/TableEntity.h"

namespace {

using namespace poker;

constexpr double SECOND = 1000, MINUTE = 60 * SECOND;

template <class... Values> void tell(fmt::format_string<Values...> line, Values&&... values) {
    fmt::print("{}\n", fmt::format(line, std::forward<Values>(values)...));
    // Text left in the buffer would be copied by a later fork() and printed twice.
    std::fflush(stdout);
}

std::string memory() {
    std::size_t all = 0, resident = 0;
    // The numbers are in pages, so they are multiplied by the page size, and the shift by 20 turns
    // bytes into MB.
    std::ifstream("/proc/self/statm") >> all >> resident;
    // What malloc has handed out lies partly in its heaps and partly in blocks mapped on their
    // own, so both are added.
    const auto inUse = mallinfo2();
    return fmt::format("{} MB resident, {} MB of them allocated",
                       resident * static_cast<std::size_t>(sysconf(_SC_PAGESIZE)) >> 20,
                       (inUse.uordblks + inUse.hblkhd) >> 20);
}

double processorTime() {  // ms, all threads
    rusage use{};
    getrusage(RUSAGE_SELF, &use);
    const auto in = [](const timeval& time) { return time.tv_sec * 1e3 + time.tv_usec / 1e3; };
    return in(use.ru_utime) + in(use.ru_stime);
}

// A running game with its own backend and an offscreen display, and a simple player who presses
// its buttons. Time passes only within run(), which the other methods build on.
struct Game : RunningGame {
    // The loop comes first and PokerBase last, when settings, screen and backend are in place.
    explicit Game(loop::ClockKind kind) : clock(make<loop::Loop>(kind)) {
        device::Application::current().setSettings(
            {.language = "en", .screenWidth = 1136, .screenHeight = 640, .server = "http://poker.invalid/"});
        display::Screen::current().open({.width = 1136, .height = 640, .offscreen = true});
        backend.emplace(Value::map(
            {{"seed", 7}, {"start", Value::map({{"chips", 1e9}})}, {"split", Value::map({{"tutorial", 0}})}}));
        base = make<PokerBase>(
            *Value::tryParse(*files::read(files::path(files::Folder::PACKAGE) + "/assets/deployment.json")));
    }
    bool run(const std::function<bool()>& isOver, double longest = 10 * MINUTE) const {
        // What happened since the last run belongs to no turn, so the measurement starts afresh.
        if (turns) turns->forget();
        // The loop asks this once per turn, which makes it the place to mark where one ends and
        // the next begins.
        const auto test = [&] {
            if (turns) turns->turn();
            return isOver();
        };
        return clock->runUntil(test, longest);
    }
    void pass(double ms) const {
        run([] { return false; }, ms);
    }
    void closePopups() const {
        const auto popups = inject<PopupManager>();
        // Another popup may open after the first ones are removed, so this repeats until none is
        // there a second later.
        do {
            popups->removeAll();
            pass(SECOND);
        } while (popups->isOpenPopup());
    }
    // Presses every button of the lobby and looks at what opens.
    void lookAround() {
        leave();
        // Weak, because a press may destroy other buttons of the list. They are collected
        // beforehand, as the tree changes while they are pressed.
        std::vector<std::weak_ptr<kit::Button>> buttons;
        for (const auto& object : display::Screen::current().stage()->descendants())
            if (const auto button = std::dynamic_pointer_cast<kit::Button>(object)) buttons.push_back(button);
        for (const auto& weak : buttons) {
            const auto button = weak.lock();
            // Skips buttons that are gone or no longer shown.
            if (!button || !button->stage()) continue;
            button->emit(kit::TRIGGERED);
            pass(3 * SECOND);
            popups += inject<PopupManager>()->isOpenPopup();
            closePopups();
            // A button may have led to another screen, and the remaining ones belong to the lobby.
            if (!app().isShown(ScreenID::LOBBY)) leave();
        }
    }
    void leave() const {
        if (table()) table()->doLeave();
        // Waits at most 20 seconds, so a screen that does not change cannot hold up the benchmark
        // forever.
        run([] { return app().isShown(ScreenID::LOBBY); }, 20 * SECOND);
        pass(SECOND);
    }
    void play(
        double longest, const std::function<bool()>& isOver = [] { return false; }) {
        // He acts before the end is tested, on each turn.
        const auto test = [&] {
            act();
            return isOver();
        };
        run(test, longest);
    }
    // Checks, calls or folds; who has lost his seat looks for another one.
    void act() {
        if (isSeated()) seenAt = loop::now();
        if (isSeated() && table()->possibleActions->act) {
            const PossibleActionsEntity& choice = *table()->possibleActions;
            // He takes the cheapest way to stay in the hand and never raises.
            if (choice.showCheck) table()->doCheck();
            else if (choice.showCall) table()->doCall();
            else table()->doFold();
        }
        // While he is seated, seenAt moves along. Only 20 seconds without a seat make him look for
        // one, which also gives each attempt that long to succeed.
        if (loop::now() - seenAt < 20 * SECOND) return;
        seenAt = loop::now();
        ++seats;
        inject<PopupManager>()->removeAll();
        // From any other screen he goes to the lobby first, and the button is pressed on the next
        // attempt.
        if (const auto lobby = std::dynamic_pointer_cast<LobbyScreen>(app().navigator()->activeScreen()))
            lobby->playNowBtn->emit(kit::TRIGGERED);
        else app().goToLobby();
    }

    Ref<loop::Loop> clock;
    std::optional<backend::Backend> backend;
    Ref<PokerBase> base;
    // So far in the past that the first act() looks for a seat at once.
    double seenAt = -1e9;
    int seats = 0, popups = 0;
    // Belongs to the caller and must live as long as the game is run with it. Null: nothing is
    // measured.
    SlowTurns* turns = nullptr;  // of what is going on
};

void start(const char* which) {
    // Taken before the game is built, so the time to the lobby includes its construction, while
    // the turns are watched only from the first run.
    const Clock::time_point begin = Clock::now();
    const double waitedBefore = waitedForCore();
    Game game(loop::ClockKind::REAL);
    SlowTurns turns;
    game.turns = &turns;
    const bool isThere = game.run(&Game::isInLobby);
    tell("{} start: {:.1f} s to the lobby{}, {:.1f} s of them without a core; all threads used {:.1f} s; {}", which,
         milliseconds(Clock::now() - begin) / SECOND, isThere ? "" : " (not reached)",
         (waitedForCore() - waitedBefore) / SECOND, processorTime() / SECOND, memory());
    turns.print();
}

void rest() {
    Game game(loop::ClockKind::REAL);
    game.run(&Game::isInLobby);
    game.closePopups();
    game.pass(5 * SECOND);  // pictures and sounds that the lobby did not wait for
    const auto context = display::Screen::current().context();
    constexpr double STILL = 10 * SECOND;
    const double before = processorTime();
    const int presented = context->presented();
    // The loop runs directly here, without a test after each turn that would add work of its own.
    // This event ends it.
    loop::after(STILL, base::later([&] { game.clock->quit(); }));
    game.clock->run();
    // 150 ms of processor time within the 10 seconds would be 1.5 %.
    tell("A still lobby: {:.1f} % of a core, {} pictures of {} draw calls in {} s, {}",
         (processorTime() - before) / STILL * 100, context->presented() - presented,
         display::Screen::current().drawCalls(), STILL / SECOND, memory());
}

void playInRealTime() {
    Game game(loop::ClockKind::REAL);
    game.run(&Game::isInLobby);
    game.closePopups();
    {
        // The block ends this watch, and its thread, before the next one starts, so the way to the
        // seat and the play there are reported apart.
        SlowTurns turns;
        game.turns = &turns;
        game.play(MINUTE, &Game::isSeated);
        tell("From the lobby to a seat: {}", memory());
        turns.print();
    }
    SlowTurns turns;
    game.turns = &turns;
    game.play(MINUTE);
    tell("The first minute at the table: {}", memory());
    turns.print();
}

void playForHours(int hours) {
    Game game(loop::ClockKind::JUMPING);
    // OpenGL still takes every draw call but drops the shapes before they become pixels.
    glEnable(GL_RASTERIZER_DISCARD);  // nobody looks
    game.run(&Game::isInLobby);
    game.closePopups();
    const double start = loop::now();
    // Both live through all rounds, so their figures add up. Which one counts a turn depends on
    // game.turns.
    SlowTurns atTable, amongPopups;
    // Tested only between rounds of play and looking around, so the last round may go beyond the
    // hours asked for.
    while (loop::now() - start < hours * 60 * MINUTE) {
        tell("After {:.0f} minutes, {} seats and {} popups: {}", (loop::now() - start) / MINUTE, game.seats,
             game.popups, memory());
        game.turns = &atTable;
        game.play(8 * MINUTE);
        game.turns = &amongPopups;
        game.lookAround();
    }
    tell("At the tables");
    atTable.print();
    tell("Between them, in the lobby and its popups");
    amongPopups.print();
}

// In a process of its own, so that none finds what another one has left. A part that runs alone stays in this one,
// where a profiler sees it.
void measure(bool isAlone, const std::function<void()>& work) {
    if (isAlone) return work();
    const pid_t child = fork();
    if (child == 0) {
        work();
        std::fflush(stdout);
        // Leaves without running destructors of statics or exit handlers, which the child has
        // inherited from its parent. That does not write out the buffer either, hence the flush
        // before it.
        std::_Exit(0);
    }
    int status = 0;
    waitpid(child, &status, 0);
    // This is the raw status of waitpid(), so an exit code of 1 appears as 256.
    if (status != 0) tell("It ended with {}", status);
}

}  // namespace

int main(int count, char** words) {
    keepMemorySmall();
    // The 0 keeps a driver that the environment already names.
    setenv("SDL_AUDIODRIVER", "dummy", 0);
    const std::vector<std::string> wanted(words + 1, words + count);
    const auto isAlone = [&](const char* part) { return !wanted.empty() && wanted[0] == part; };
    const auto run = [&](const char* part, const std::function<void()>& work) {
        // Without words every part runs, each in its own process. A named one runs alone.
        if (wanted.empty() || isAlone(part)) measure(isAlone(part), work);
    };
    const std::string device = std::filesystem::temp_directory_path() / "poker-whole-game";
    // Leftovers of an earlier run would make the first start look like a later one.
    files::remove(device);
    files::setRoot(device);
    run("first", [] { start("First"); });
    // Must follow "first": the two processes share nothing but this folder, and what the first one
    // stored there is what makes this a next start.
    run("next", [] { start("Next"); });
    run("rest", rest);
    run("table", playInRealTime);
    // Without a number it plays one hour.
    run("hours", [&] { playForHours(wanted.size() > 1 ? std::atoi(wanted[1].c_str()) : 1); });
    files::remove(device);
}
