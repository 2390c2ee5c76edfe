/*
 * Plays a whole poker hand on a table of nine and measures its time, the memory it leaves behind,
 * an update with nothing queued, and the parsing of one packet. The constructor wires the game,
 * restores a table and turns the hand's texts into parsed actions, once. play() then queues those
 * actions at the croupier and lets update() work them off, so a hand can be repeated without
 * parsing.
 */
#include <benchmark/benchmark.h>
#include <fmt/format.h>
#include <malloc.h>

#include <filesystem>

#include "Allocations.h"
#include "platform/base/Log.h"
#include "platform/files/Files.h"
#include "poker/core/Context.h"
#include "poker/core/FlashVars.h"
#include "poker/core/WireCore.h"
#include "poker/model/WireModel.h"
#include "poker/server/WireServer.h"
#include "poker/server/actions/ActionParser.h"
#include "poker/strings/Strings.h"
#include "poker/table/CroupierEntity.h"
#include "poker/table/PokerModel.h"
#include "poker/table/TableEntity.h"
#include "poker/table/WireTable.h"
#include "poker/tracking/ITrackingService.h"
#include "poker/tracking/Tracker.h"

namespace {

using namespace poker;

// A table of nine without a server: the actions of a hand are read once and applied again and again.
struct Table {
    Table() {
        files::setRoot(std::filesystem::temp_directory_path() / "poker-bench");
        base::setLogSink([](auto, auto, auto) {});
        Strings::init("en");
        Context::begin(injector, make<EventDispatcher>());
        wireCore(*injector, make<FlashVars>());
        wireModel(*injector);
        wireServer(*injector, {});
        wireTable(*injector);
        injector->map<ITrackingService, TrackingService>();
        Strings::init("en");
        Tracker::init([] { return std::string("game"); });
        const auto session = inject<PokerModel>();
        session->onLogin();
        session->restoreTable("m", "c");
        croupier = session->currentCroupier();

        std::string seats;
        for (int i = 1; i <= 9; ++i)
            seats += (i > 1 ? "," : "") +
                     fmt::format(R"({{{},"sn":{},"br":1000,"state":"play","pos":"null"}})", player(i), i);
        add(R"({"a":"start","gn":"1","players":[)" + seats +
            R"(],"info":{"sb":5,"bb":10,"min_buyin":20,"max_buyin":200,"num_seats":9,"action_timeout":15}})");
        add(fmt::format(R"({{"a":"blinds","sb":{{{},"blind":5,"br":995}},"bb":{{{},"blind":10,"br":990}}}})", player(1),
                        player(2)));
        // Four rounds of betting, the first without a card. Each has 7 * 2 = 14 actions, which
        // makes 56; with three streets, start, blinds and end the hand has 62.
        for (const std::string street : {"", "flop", "turn", "river"}) {
            if (!street.empty()) add(R"({"a":")" + street + R"(","cards":["Ah"],"pots":[{"id":1,"pot_gross":90}]})");
            for (int i = 1; i <= 7; ++i) {
                add(R"({"a":"act","time_to_act":15,)" + player(i) + "}");
                add(R"({"a":"call","bet":10,"br":900,)" + player(i) + "}");
            }
        }
        add(R"({"a":"end","players":[],"pots":[{"id":1,"pot_gross":90,"gain":90,"winners":["2"],"participants":["2"]}]})");
    }
    // Runs before the members are destroyed, so the context lets go of the injector while the
    // table still holds it.
    ~Table() { Context::begin(nullptr, nullptr); }

    // Gives a member without outer braces, to be put into an object. The payload is JSON inside a
    // string, hence the escaped quotes. Seat 3 has the id "you" instead of its number.
    static std::string player(int seat) {
        const std::string id = seat == 3 ? "you" : std::to_string(seat);
        return fmt::format(R"("player":{{"id":"{}","payload":"{{\"id\":\"{}\",\"first_name\":\"Ann\"}}"}})", id, id);
    }
    void add(const std::string& frame) { hand.push_back(parseAction(Value::tryParse(frame).value())); }
    void play() {
        // The queue gets references to the same constant actions, so the hand stays whole for the
        // next play.
        croupier->actions().insert(croupier->actions().end(), hand.begin(), hand.end());
        croupier->update();
    }

    Ref<loop::Loop> clock = make<loop::Loop>(loop::ClockKind::JUMPING);
    Ref<Injector> injector = make<Injector>();
    Ref<CroupierEntity> croupier;
    std::vector<Ref<const ZrActionVO>> hand;
};

void handOfSixtyActions(benchmark::State& state) {
    Table table;
    // One hand beforehand, so that what is created once and kept isn't counted as growth.
    table.play();
    const auto before = mallinfo2().uordblks;
    for (auto _ : state) table.play();
    // Memory asked for and given back within a hand cancels out; what remains is the growth per
    // hand.
    state.counters["bytes a hand"] = static_cast<double>(mallinfo2().uordblks - before) / state.iterations();
}
BENCHMARK(handOfSixtyActions)->Unit(benchmark::kMicrosecond)->Iterations(1000);

// Nothing is queued: no memory may be asked for.
void quietFrame(benchmark::State& state) {
    Table table;
    table.play();
    const Allocations counted(state);
    for (auto _ : state) table.croupier->update();
}
BENCHMARK(quietFrame);

// The table kind, the pushes and the table hear each frame. Only the first of them reads it.
void oneFrame(benchmark::State& state) {
    const Table table;
    const std::string body = table.hand.front()->toString();
    for (auto _ : state) {
        // A new packet each round, so that nothing kept with the last one can shorten the parsing.
        const GameLinkPacket packet{.from = "c", .to = "7", .body = body};
        for (int listener = 0; listener < state.range(); ++listener)
            benchmark::DoNotOptimize(GameLinkService::parse(packet));
    }
}
BENCHMARK(oneFrame)->Arg(1)->Arg(3)->Unit(benchmark::kMicrosecond);

}  // namespace
