/*
 * Checks how the system turns changes of the event in the model into states and a countdown, and
 * what analytics is told after a hand. Events are sent with a short life and time is moved on by
 * hand, while a listener writes down each notice. The order of the notices is part of what is
 * checked.
 */
#include "poker/events/EventsWorld.h"

namespace poker::dailyEventsSystemTest {
namespace {

struct DailyEventsSystemTest : EventsWorld {
    DailyEventsSystemTest() {
        // The listener asks the system for its state and time when a notice comes, so it needs the
        // system before it is registered.
        heard->system = system;
        for (const auto type :
             {IDailyEventsSystem::CHANGE_DAILY_EVENT_STATE, IDailyEventsSystem::CHANGE_DAILY_EVENT_TIME})
            system->addEventListener(type, on(heard.get(), &Heard::write));
    }
    struct Heard : Object {
        // Writes one word for each notice: the seconds left for a change of time, otherwise the
        // state without its common prefix. Reading empties the line, so each check covers what
        // came since the last.
        void write(Event& event) {
            const bool isTime = event.type == IDailyEventsSystem::CHANGE_DAILY_EVENT_TIME;
            lines += (isTime ? base::numberText(system->leftTime())
                             : std::string(system->state().substr(std::string_view("DAILY_EVENT_STATE_").size()))) +
                     " ";
        }
        std::string read() { return std::exchange(lines, {}); }
        Ref<IDailyEventsSystem> system;
        std::string lines;
    };
    auto priceLists() const { return std::ranges::count(server->paths, "/user/getActualPriceList"); }
    const Ref<Heard> heard = make<Heard>();
};

TEST_F(DailyEventsSystemTest, FollowsAnEventToItsEndAndAsksForTheNext) {
    system->initialize();
    advance(1000);
    EXPECT_EQ(heard->read(), "NONE ");
    EXPECT_TRUE(std::isnan(system->leftTime()));

    send("{}", 3);
    EXPECT_EQ(heard->read(), "ENABLE ");
    system->initialize();  // the next login
    advance(1200);
    EXPECT_EQ(heard->read(), "3 2 ");
    send(R"({"isEnabled":false})", 2);
    // The same state sent twice may be told only once.
    send(R"({"isEnabled":false})", 2);
    EXPECT_EQ(heard->read(), "DISABLE ");
    EXPECT_EQ(priceLists(), 0);
    advance(10000);
    EXPECT_EQ(heard->read(), "1 0 NONE ");
    // The end of an event, and not its being disabled, makes the system ask for the price list,
    // and just once.
    EXPECT_EQ(priceLists(), 1);

    send(R"({"id":"2"})");
    EXPECT_EQ(heard->read(), "ENABLE ");
    send(R"({"id":"3","isEnabled":false})");
    // Another id means another event, so the old one is ended before the new one's state is told.
    EXPECT_EQ(heard->read(), "NONE DISABLE ");
    model->dailyEventVO = nullptr;
    EXPECT_EQ(heard->read(), "NONE ");
}

// The facts of a hand wait for the event that the server sends after it.
TEST_F(DailyEventsSystemTest, AnalyticsHearsWhatAHandHasAdded) {
    system->initialize();  // as each login does
    model->chips = 1000;
    // Sends the same event twice after one hand. The second time must add no line, as that hand
    // was already told.
    const auto play = [&](const char* event) {
        inject<TempModel>()->lastHand = {.stack = 200, .gain = 50, .playersCount = 4};
        send(event);
        const std::string hand = diary->readTracked();
        send(event);
        return hand + diary->readTracked();
    };
    constexpr auto MISSIONS =
        R"({"type":"missions","event_step":2,"params":{"missions":[
            {"progress":1,"goal":4},{"progress":0,"goal":10},{"progress":5,"goal":5}]}})";
    const std::string facts =
        R"({"current_block_mission":2,"poker_win_amount":50,"table_players_count":4,"cumulative_mission_progress":)"
        R"({"1":0.25,"2":0,"3":1},"mission_progress":)";
    // Progress is a share of the goal: 1 of 4 is 0.25 and 5 of 5 is 1. The chips are the balance
    // of 1,000 and the stack of 200 at the table.
    EXPECT_EQ(play(MISSIONS), "game_finish_mission" + facts + R"({"1":0.25,"2":0,"3":1},"chips":1200})" + "\n");
    // The totals are as before, but this hand has added nothing to them, so the second list holds
    // zeros.
    EXPECT_EQ(play(MISSIONS), "game_finish_mission" + facts + R"({"1":0,"2":0,"3":0},"chips":1200})" + "\n");
    EXPECT_EQ(play(R"({"type":"missions","view":"halloween2016","params":{"missions":[{"progress":1,"goal":4}]}})"),
              "");
    EXPECT_NE(play(R"({"type":"missionBurst","params":{"missions":[{"progress":1,"goal":4}]}})")
                  .find(R"(game_finish_onemission{"current_block_mission":0)"),
              std::string::npos);
}

}  // namespace
}  // namespace poker::dailyEventsSystemTest
