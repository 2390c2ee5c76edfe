// The whole game as a player has it: how long the way to the lobby is, how much memory it takes, and which calls hold
// up the loop: whole_game_bench [MINUTES at the table, 60]
#include <GLES3/gl3.h>
#include <cxxabi.h>
#include <dlfcn.h>
#include <execinfo.h>
#include <fmt/format.h>
#include <pthread.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <atomic>
#include <csignal>
#include <filesystem>
#include <fstream>
#include <thread>

#include "backend/Backend.h"
#include "platform/device/Application.h"
#include "platform/display/Screen.h"
#include "platform/files/Files.h"
#include "poker/app/Memory.h"
#include "poker/app/PokerApp.h"
#include "poker/app/PokerBase.h"
#include "poker/lobby/LobbyScreen.h"
#include "poker/popups/PopupManager.h"
#include "poker/popups/waiting/DynamicScreen.h"
#include "poker/table/CroupierEntity.h"
#include "poker/table/PokerModel.h"
#include "poker/table/TableEntity.h"

namespace {

using namespace poker;
using Clock = std::chrono::steady_clock;

double seconds(Clock::duration time) { return std::chrono::duration<double>(time).count(); }

double megabytes() {  // resident
    std::size_t all = 0, resident = 0;
    std::ifstream("/proc/self/statm") >> all >> resident;
    return static_cast<double>(resident * static_cast<std::size_t>(sysconf(_SC_PAGESIZE))) / (1 << 20);
}

double processorSeconds() {
    rusage use{};
    getrusage(RUSAGE_SELF, &use);
    const auto in = [](const timeval& time) { return time.tv_sec + time.tv_usec / 1e6; };
    return in(use.ru_utime) + in(use.ru_stime);
}

template <class... Values> void tell(fmt::format_string<Values...> line, Values&&... values) {
    fmt::print("{}\n", fmt::format(line, std::forward<Values>(values)...));
    std::fflush(stdout);
}

// Looks from another thread what the loop is doing when a turn takes longer than half a frame.
class SlowTurns {
public:
    static constexpr double LONGEST = 0.008;

    SlowTurns() {
        std::signal(SIGUSR1, [](int) { depth = backtrace(calls.data(), static_cast<int>(calls.size())); });
        void* first[1];
        backtrace(first, 1);  // loads what it needs, which no signal handler may
        watch_ = std::thread([this, loop = pthread_self()] {
            while (!isOver_) {
                std::this_thread::sleep_for(std::chrono::microseconds(500));
                const Clock::time_point begin{Clock::duration(begin_.load())};
                if (seconds(Clock::now() - begin) < LONGEST || begin_ == asked_) continue;
                asked_ = begin_.load();
                pthread_kill(loop, SIGUSR1);
            }
        });
    }
    ~SlowTurns() {
        isOver_ = true;
        watch_.join();
    }
    void turn() {
        const Clock::time_point now = Clock::now(), begin{Clock::duration(begin_.load())};
        ++turns_;
        if (const double took = seconds(now - begin); took > LONGEST && depth > 0) {
            ++slow_;
            auto& [most, times] = longest_[name()];
            most = std::max(most, took), ++times;
        }
        depth = 0;
        begin_ = Clock::now().time_since_epoch().count();
    }
    void print() const {
        tell("{} of {} turns took more than {} ms", slow_, turns_, LONGEST * 1000);
        std::multimap<double, std::string, std::greater<>> order;
        for (const auto& [name, took] : longest_)
            order.emplace(took.first, fmt::format("{} times: {}", took.second, name));
        int lines = 0;
        for (const auto& [took, line] : order)
            if (++lines <= 12) tell("    {:.0f} ms, {}", took * 1000, line);
    }

private:
    static std::string name() {  // the innermost calls of our own
        std::string names;
        int count = 0;
        for (int i = 0; i < depth && count < 3; ++i) {
            Dl_info about{};
            if (!dladdr(calls[static_cast<std::size_t>(i)], &about) || !about.dli_sname) continue;
            int failed = 0;
            const std::unique_ptr<char, void (*)(void*)> readable(
                abi::__cxa_demangle(about.dli_sname, nullptr, nullptr, &failed), std::free);
            std::string call = readable ? readable.get() : about.dli_sname;
            call.resize(std::min(call.size(), call.find('(')));
            if (call.find("::") == call.npos || call.starts_with("std::") || call.starts_with("void ") ||
                call.starts_with("base::") || call.starts_with("boost::") || call.find("SlowTurns") != call.npos)
                continue;
            names += (count++ ? " < " : "") + call;
        }
        return names.empty() ? "outside the game" : names;
    }

    inline static std::array<void*, 60> calls;
    inline static std::atomic<int> depth = 0;
    std::atomic<Clock::rep> begin_ = Clock::now().time_since_epoch().count(), asked_ = 0;
    std::atomic<bool> isOver_ = false;
    std::thread watch_;
    std::map<std::string, std::pair<double, int>> longest_;
    int turns_ = 0, slow_ = 0;
};

struct Game {
    explicit Game(loop::ClockKind kind) : clock(make<loop::Loop>(kind)) {
        device::Application::current().setSettings(
            {.language = "en", .screenWidth = 1136, .screenHeight = 640, .server = "http://poker.invalid/"});
        display::Screen::current().open({.width = 1136, .height = 640, .offscreen = true});
        backend.emplace(Value::map(
            {{"seed", 7}, {"start", Value::map({{"chips", 1e9}})}, {"split", Value::map({{"tutorial", 0}})}}));
        base = make<PokerBase>(
            *Value::tryParse(*files::read(files::path(files::Folder::PACKAGE) + "/assets/deployment.json")));
    }
    static PokerApp& app() { return *inject<PokerApp>(); }
    static bool isInLobby() {
        return Injector::current()->has<PokerApp>() && app().isShown(ScreenID::LOBBY) &&
               inject<DataModel>()->initState == DataModelState::GL_INITIALIZED;
    }
    void closePopups() const {
        const auto popups = inject<PopupManager>();
        do {
            popups->removeAll();
            clock->runUntil([] { return false; }, 1000);
        } while (popups->isOpenPopup());
    }
    // Checks, calls or folds; who has lost his seat looks for another one.
    void play() {
        const auto croupier = inject<PokerModel>()->currentCroupier();
        const auto table = croupier ? croupier->table() : nullptr;
        if (table && table->getPlayerById(PlayerEntity::YOU)) seenAt = loop::now();
        if (table && table->possibleActions->act) {
            const PossibleActionsEntity& choice = *table->possibleActions;
            if (choice.showCheck) table->doCheck();
            else if (choice.showCall) table->doCall();
            else table->doFold();
        }
        if (loop::now() - seenAt < 20000) return;
        seenAt = loop::now();
        ++seats;
        inject<PopupManager>()->removeAll();
        if (const auto lobby = std::dynamic_pointer_cast<LobbyScreen>(app().navigator()->activeScreen()))
            lobby->playNowBtn->emit(kit::TRIGGERED);
        else app().goToLobby();
    }

    Ref<loop::Loop> clock;
    std::optional<backend::Backend> backend;
    Ref<PokerBase> base;
    double seenAt = -1e9;
    int seats = 0;
};

void start(const char* which) {
    const Clock::time_point begin = Clock::now();
    Game game(loop::ClockKind::REAL);
    SlowTurns turns;
    const bool isThere = game.clock->runUntil([&] {
        turns.turn();
        return Game::isInLobby();
    });
    tell("{}: {:.1f} s to the lobby{}, {:.0f} MB", which, seconds(Clock::now() - begin),
         isThere ? "" : " (not reached)", megabytes());
    turns.print();
    game.closePopups();
    constexpr double STILL = 5;
    const double before = processorSeconds();
    loop::after(STILL * 1000, base::later([&] { game.clock->quit(); }));
    game.clock->run();
    tell("A still lobby: {:.0f} % of a core, {:.0f} MB", (processorSeconds() - before) / STILL * 100, megabytes());
}

void playInRealTime() {
    Game game(loop::ClockKind::REAL);
    game.clock->runUntil(&Game::isInLobby);
    game.closePopups();
    SlowTurns turns;
    constexpr double MINUTE = 60000;
    game.clock->runUntil(
        [&] {
            turns.turn();
            game.play();
            return false;
        },
        MINUTE);
    tell("A minute at the table: {:.0f} MB", megabytes());
    turns.print();
}

void playFor(int minutes) {
    Game game(loop::ClockKind::JUMPING);
    glEnable(GL_RASTERIZER_DISCARD);  // nobody looks
    game.clock->runUntil(&Game::isInLobby);
    game.closePopups();
    for (int minute = 0; minute <= minutes; ++minute) {
        if (minute % 10 == 0) tell("After {} minutes: {:.0f} MB, {} seats", minute, megabytes(), game.seats);
        game.clock->runUntil(
            [&] {
                game.play();
                return false;
            },
            60000);
    }
}

// In a process of its own, so that none finds what another one has left.
void measure(const std::function<void()>& work) {
    const pid_t child = fork();
    if (child == 0) {
        work();
        std::_Exit(0);
    }
    int status = 0;
    waitpid(child, &status, 0);
    if (status != 0) tell("It ended with {}", status);
}

}  // namespace

int main(int count, char** words) {
    keepMemorySmall();
    setenv("SDL_AUDIODRIVER", "dummy", 0);
    const std::string device = std::filesystem::temp_directory_path() / "poker-whole-game";
    files::remove(device);
    files::setRoot(device);
    measure([] { start("First start"); });
    measure([] { start("Second start"); });
    measure(playInRealTime);
    measure([&] { playFor(count > 1 ? std::atoi(words[1]) : 60); });
    files::remove(device);
}
