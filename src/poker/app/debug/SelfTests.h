// Compares the figures of known hands with the tables beside the game. What differs is told by the log.
#pragma once

#include "platform/loop/Loop.h"
#include "poker/server/actions/TableRecords.h"
#include "poker/server/link/GameLinkService.h"

namespace poker {

// Cards are written without a comma between them: "AhKd".
struct TestCaseVO {
    int nn = 0, id = 0, EBH_hand = 0, EBH_level = 0;
    std::string hero_cards, board_cards;
    int CB = 0;
    std::string BD;
    double Bars = 0;
};
struct PreflopTestCaseVO {
    int id = 0;
    Cards hero_cards;
    double bars = 0;
};

// Asks the game server, one hand after the other.
class TestsService : public Object {
public:
    void startErlangTest();  // not while it runs

private:
    void startTestCase();
    void onPacket(Ref<const GameLinkPacket> packet);
    void onSilence();
    void endTestCase();
    void compare(std::string_view what, double answer, int expected);

    std::deque<TestCaseVO> cases_;  // the first one is being asked for
    std::size_t total_ = 0;
    int errors_ = 0;
    bool isRunning_ = false;
    loop::Timer timer_;  // until the answer must be there, or until the next case
};

// The cards in the hand alone, which the game rates by itself.
struct TestsServiceForPreflop : Object {
    void startErlangTest();
};

}  // namespace poker
