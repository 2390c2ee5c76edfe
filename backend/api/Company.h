// What the computer players do with a person besides playing: they ask to be his friends, invite him to their tables
// and send gifts.
#pragma once

#include "backend/dealer/Pots.h"

namespace backend {

class Casino;

class Company {
public:
    explicit Company(Casino& casino) : casino_(casino) {}

    void greet(const std::string& person);  // he has signed in
    void playHand(const std::string& person, const std::string& other);
    void turnTo(const std::string& person);   // he has a moment, in the lobby or between two hands
    void turnToLobby();                       // to all who are there
    void comeIn(const std::string& regular);  // his friends are glad
    void answerGift(const std::string& person, const std::string& regular);

private:
    struct Visit {
        double seen, invitation;           // when he was last here, and when he may be invited; seconds of the loop
        std::map<std::string, int> hands;  // that he has played with each
    };
    bool mayDisturb(const std::string& person) const;
    bool askToBeFriends(const std::string& person, const Visit& visit);
    bool invite(const std::string& person);
    void send(const std::string& person, const std::string& regular);

    Casino& casino_;
    std::unordered_map<std::string, Visit> visits_;
};

}  // namespace backend
