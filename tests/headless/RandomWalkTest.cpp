/*
 * Lets a player wander through the game by seeded chance and checks after each trip that he can
 * get back to the lobby with all his chips. A step picks one of the moves possible at that moment,
 * reports it and takes it, while a frame listener answers the table whenever it is his turn.
 * Requests for a table set a flag that the table events clear, so he starts no second journey
 * while one is under way. goHome() then leaves table after table and compares his chips with the
 * account.
 */
#include "backend/dealer/Chance.h"
#include "headless/HeadlessWorld.h"
#include "poker/table/CroupierEntity.h"
#include "poker/table/TableEntity.h"
#include "poker/table/hand/BuyinEntity.h"
#include "poker/table/kinds/Catalogues.h"

namespace poker::randomWalkTest {
namespace {

// Does at any time anything that the game offers him there.
struct Wanderer : Object {
    // All choices of the walk, even the latency of the backend, are drawn from this one source, so
    // a failing seed can be run again.
    Wanderer(const Ref<HeadlessPlayer>& who, int seed) : player(who), chance(static_cast<std::uint64_t>(seed)) {}
    void init() override {
        // The player's own play is switched off, so that play() alone decides at the table.
        player->plays = false;
        loop::frame().add(on(this, &Wanderer::play));
        for (const std::string_view event : {PokerEvent::CHANGE_TABLE, PokerEvent::NO_TABLE})
            session().addEventListener(event, on(this, &Wanderer::arrive));
    }
    void arrive() { isOnTheWay = false; }

    PokerModel& session() const { return player->session(); }
    Ref<TableEntity> table() const { return player->table(); }
    bool isCashTable() const { return table() && !table()->isDashPoker() && !table()->buyinFixedAmount(); }
    bool isSeated() const { return table() && table()->getPlayerById(PlayerEntity::YOU); }
    bool isAsked() const { return table() && table()->buyinEntity()->isTimeoutState(); }
    bool isWatching() const { return isCashTable() && table()->isWatchState() && table()->numSits(); }

    // When a call but no check is offered, he goes all in in 30% of cases, calls in 0.7 * 0.8 =
    // 56% and folds or dashes in the other 14%. While he is asleep he lets his time run out.
    void play() {
        if (isAsleep || !table() || !table()->possibleActions->act) return;
        const PossibleActionsEntity& choice = *table()->possibleActions;
        movedAt = loop::now();
        if (chance.happens(0.3)) table()->doAllin();
        else if (choice.showCheck) table()->doCheck();
        else if (choice.showCall && chance.happens(0.8)) table()->doCall();
        else table()->isDashPoker() ? table()->doDash() : table()->doFold();
    }

    // To a table, also from another one.
    template <class... Params, class... Args>
    void go(void (PokerModel::*fromLobby)(Params...), void (PokerModel::*fromTable)(Params...), const Args&... args) {
        (session().*(table() ? fromTable : fromLobby))(args...);
        // Read after the request: with a table still at hand he is not on the way and may go on
        // acting there, and without one he waits for arrive().
        isOnTheWay = !table();
    }
    bool choose() {
        const auto presets = session().findStartTable();
        if (presets) session().tableSettings = *presets;
        return presets != nullptr;
    }
    void sitDown() {
        if (choose()) go(&PokerModel::sitin, &PokerModel::changeTableAndSitin);
    }
    void watch() {
        if (choose()) go(&PokerModel::enterTableAsWatcher, &PokerModel::changeTableAndEnterTableAsWatcher);
    }
    void comeBack() {
        // The table he is at is remembered first, so it can be picked as well. Tables may be
        // listed more than once.
        if (table()) known.emplace_back(table()->managerId(), table()->croupier()->id());
        if (known.empty()) return;
        const auto [manager, croupier] = chance.pick(known);
        go(&PokerModel::watchTable, &PokerModel::changeTableAndWatch, manager, croupier);
    }
    void playDash() {
        const auto kind = session().tableOfDashManagers()->findManagerByBuyIn(5, player->model().chips);
        if (!kind) return;
        session().currentDashManagerVO = kind;
        go(&PokerModel::enterDashPoker, &PokerModel::enterDashPoker);
    }
    void moveUp() {
        const Ref<const ManagerVO> kind = chance.pick(player->model().managerVOs());
        // The minimum is counted in big blinds: 20 of them at a big blind of 50 take 1000 chips,
        // and with less he stays where he is.
        const double chips = kind->minBuyin * kind->bigBlind;
        if (chips <= player->model().chips()) session().enterToHoldemTable(kind->id.value_or(""), chips, false);
    }
    void playTournament() {
        const bool isBracelet = chance.happens(0.5);
        // Has to be reset to null for the other kind, or the bracelet of an earlier step would
        // still be chosen.
        session().currentBraceletManagerVO =
            isBracelet ? session().tableOfBraceletManagers()->getManagerVO(0, 1) : nullptr;
        session().currentSngManagerVO = session().tableOfSngManagers()->findByParams(5, 1000, 100);
        go(&PokerModel::enterTournament, &PokerModel::changeTableAndEnterTournament);
    }

    // At the table.
    void takeSeat() { table()->doReserveSeat(table()->getFirstEmptySeatNumber()); }
    void pay() {
        const double chips = table()->buyinEntity()->minimum();
        // Only a player who still holds his seat and is in the rebuy state buys again; whoever has
        // merely reserved a seat buys in.
        isSeated() && table()->getPlayerById(PlayerEntity::YOU)->state() == PlayerEntity::REBUY_STATE
            ? table()->doRebuy(chips, false, false)
            : table()->doBuyin(chips, false, false);
    }
    void refuse() { isSeated() ? table()->doStandup() : table()->doCancel(); }
    void standUp() { table()->doStandup(); }
    void sitOut() { table()->doSitout(); }
    void back() { table()->doBack(); }
    void leave() { table()->doLeave(); }
    void cut() {
        session().gameLinkService()->close("Cut");
        // The awaited table cannot come over a closed link, so the flag is cleared here without
        // waiting for an event.
        isOnTheWay = false;
    }
    void sleep() { isAsleep = true; }

    bool isFree() const { return !isOnTheWay; }  // else he looks at a picture that says so
    bool isAnywhere() const { return true; }
    bool mayDash() const { return isFree() && (!table() || (table()->isDashPoker() && table()->isWatchState())); }
    bool isAtTable() const { return table() != nullptr; }
    bool mayStandUp() const { return isCashTable() && !table()->isWatchState(); }
    bool mayMoveUp() const { return mayStandUp() && !table()->croupier()->isLeaving(); }
    bool isAllIn() const {
        // Still in the hand with an empty stack, which goHome() accepts as a reason why leaving
        // takes longer.
        const auto you = table() ? table()->getPlayerById(PlayerEntity::YOU) : nullptr;
        return you && you->isPlay() && you->stack == 0;
    }
    bool isOut() const { return table() && table()->tableState() == TableEntity::SITOUT_STATE; }

    // A condition and a deed as member pointers, so that the lists below can be constants shared
    // by all wanderers.
    struct Step {
        bool (Wanderer::*isPossible)() const;
        void (Wanderer::*take)();
        std::string_view name;
    };
    // "cut" here and "sleep" in the next list are possible at any time, so step() has at least one
    // entry to pick from in either list.
    static constexpr Step WAYS[]{{&Wanderer::isFree, &Wanderer::sitDown, "sit down"},
                                 {&Wanderer::isFree, &Wanderer::watch, "watch"},
                                 {&Wanderer::isFree, &Wanderer::comeBack, "come back"},
                                 {&Wanderer::mayDash, &Wanderer::playDash, "dash"},
                                 {&Wanderer::isFree, &Wanderer::playTournament, "tournament"},
                                 {&Wanderer::mayMoveUp, &Wanderer::moveUp, "move up"},
                                 {&Wanderer::isAnywhere, &Wanderer::cut, "cut"}};
    static constexpr Step DEEDS[]{{&Wanderer::isAnywhere, &Wanderer::sleep, "sleep"},
                                  {&Wanderer::isAtTable, &Wanderer::leave, "leave"},
                                  {&Wanderer::isWatching, &Wanderer::takeSeat, "take a seat"},
                                  {&Wanderer::isAsked, &Wanderer::pay, "pay"},
                                  {&Wanderer::isAsked, &Wanderer::refuse, "refuse"},
                                  {&Wanderer::mayStandUp, &Wanderer::standUp, "stand up"},
                                  {&Wanderer::mayStandUp, &Wanderer::sitOut, "sit out"},
                                  {&Wanderer::isOut, &Wanderer::back, "back"}};
    void step() {
        std::vector<Step> possible;
        // At a table four of five steps come from DEEDS and the rest from WAYS; without a table it
        // is WAYS alone.
        for (const Step& step : table() && chance.happens(0.8) ? std::span<const Step>(DEEDS) : WAYS)
            if ((this->*step.isPossible)()) possible.push_back(step);
        const Step step = chance.pick(possible);
        player->told.dispatch(std::to_string(static_cast<long>(loop::now())) + " " + std::string(step.name));
        // Cleared before the deed, not after it, so that "sleep" can set it again and lasts until
        // the next step.
        isAsleep = false;
        (this->*step.take)();
    }

    const Ref<HeadlessPlayer> player;
    backend::Chance chance;
    bool isAsleep = false, isOnTheWay = false;
    // Before the first move the time since then is infinite, so goHome() does not take him for one
    // who has just moved.
    double movedAt = -INFINITY;
    std::vector<std::pair<std::string, std::string>> known;  // tables
};

struct RandomWalkTest : HeadlessWorld, testing::WithParamInterface<int> {
    void goHome(const Wanderer& wanderer) {
        if (player->place() == OFFLINE) signIn();
        ASSERT_TRUE(clock->runUntil([&] { return !wanderer.isOnTheWay; }, 20000)) << "no table comes";
        // Leaving can end at another table instead of the lobby, so the loop takes the current
        // table anew until there is none.
        for (auto table = wanderer.table(); table; table = wanderer.table()) {  // he may just be moving to the next one
            const auto hasGone = [&] { return wanderer.table() != table; };
            // Taken before doLeave(), because the state may change while the answer is awaited.
            const bool isAllIn = wanderer.isAllIn() || loop::now() - wanderer.movedAt < 2000;  // or may be by this move
            table->doLeave();
            const bool hasAnswer = clock->runUntil(hasGone, 4000);
            // Without an answer within 4000 he must be all in, before or after the wait; then the
            // longer wait lets the hand end. Anyone else counts as locked in.
            ASSERT_TRUE(hasAnswer || ((isAllIn || wanderer.isAllIn()) && runUntil(hasGone))) << "locked in";
        }
        EXPECT_EQ(player->place(), LOBBY);
        // The chips of the table have to be back in the account before the totals can be compared.
        ASSERT_TRUE(runUntil([&] { return account()["stack"] == Value(0); })) << "chips at " << account().write();
        advance(3000);
        EXPECT_EQ(player->model().chips(), account()["chips"].asNumber());
    }
};

TEST_P(RandomWalkTest, AlwaysFindsBackToTheLobby) {
    clock->setFrameRate(10);
    const auto wanderer = make<Wanderer>(player, GetParam());
    backend.set(Value::map({{"latency_ms", wanderer->chance.happens(0.5) ? 40 : 1000}}));
    signIn();
    for (int trip = 0; trip < 5; ++trip) {
        for (int i = 0; i < 12; ++i) {
            if (player->place() == OFFLINE) signIn();
            wanderer->step();
            // The exponent spreads the waits over four powers of ten: 1 gives 10, 3 gives 1000 and
            // 5 gives 100000, so steps fall both into open requests and after whole hands.
            advance(std::pow(10, wanderer->chance.between(1, 5)));
        }
        // The last step may have been "sleep", and play() would then ignore his turns on the way
        // home.
        wanderer->isAsleep = false;
        // An ASSERT in goHome() only leaves that function; this wrapper ends the test as well.
        ASSERT_NO_FATAL_FAILURE(goHome(*wanderer));
    }
}

// Three walks of 5 trips with 12 steps each, 180 steps in all.
INSTANTIATE_TEST_SUITE_P(Seeds, RandomWalkTest, testing::Values(3, 8, 30));

}  // namespace
}  // namespace poker::randomWalkTest
